// Bundle of all panels, dialogs and icons. It loads during the login screen; panels that only open in the village load
// later.
import pictures from 'virtual:pictures/ui';
import type { BundleContent } from '../../engine/bundles';

export default {
  modules: import.meta.glob('./{prefabs,figures,clips,sounds,scenes}/**/*.ts', { eager: true, import: 'default' }),
  // Panels that only open in the village. Code loads them as if they were in `prefabs`.
  later: import.meta.glob('./home/prefabs/*.ts', { import: 'default' }),
  pictures,
} satisfies BundleContent;
