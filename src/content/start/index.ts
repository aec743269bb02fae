// What must be there before anything can be shown: the first scene and the pictures of the interface kit.
import pictures from 'virtual:pictures/start';
import type { BundleContent } from '../../engine/bundles';

export default {
  modules: import.meta.glob('./{prefabs,figures,clips,sounds,scenes}/**/*.ts', { eager: true, import: 'default' }),
  pictures,
} satisfies BundleContent;
