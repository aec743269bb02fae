// Bundle of the login scene. It creates the managers, so it also contains all classes of the game.
import '../../boot/registerNames';
import type { BundleContent } from '../../engine/bundles';

export default {
  modules: import.meta.glob('./scenes/*.ts', { eager: true, import: 'default' }),
} satisfies BundleContent;
