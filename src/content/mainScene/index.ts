// Bundle of the village.
import pictures from 'virtual:pictures/mainScene';
import type { BundleContent } from '../../engine/bundles';

/**
 * Modules are loaded eagerly and by default export, so a file in these folders needs one. Helpers
 * in families are not matched.
 */
export default {
  modules: import.meta.glob('./{prefabs,figures,clips,sounds,scenes}/**/*.ts', { eager: true, import: 'default' }),
  pictures,
} satisfies BundleContent;
