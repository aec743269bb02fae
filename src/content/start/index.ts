// Bundle of the first scene and the interface kit's pictures. It loads before anything is shown.
import pictures from 'virtual:pictures/start';
import type { BundleContent } from '../../engine/bundles';

export default {
  modules: import.meta.glob('./{prefabs,figures,clips,sounds,scenes}/**/*.ts', { eager: true, import: 'default' }),
  pictures,
} satisfies BundleContent;
