// Fighters, and the other figures on the battlefield.
import pictures from 'virtual:pictures/character';
import type { BundleContent } from '../../engine/bundles';

export default {
  modules: import.meta.glob('./{prefabs,figures,clips,sounds,scenes}/**/*.ts', { eager: true, import: 'default' }),
  pictures,
} satisfies BundleContent;
