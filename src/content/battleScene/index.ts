// Content of battles, except for the fighters.
import pictures from 'virtual:pictures/battleScene';
import type { BundleContent } from '../../engine/bundles';

export default {
  modules: import.meta.glob('./{prefabs,figures,clips,sounds,scenes}/**/*.ts', { eager: true, import: 'default' }),
  pictures,
} satisfies BundleContent;
