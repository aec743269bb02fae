// The login scene. It makes the managers, so all classes of the game come with it.
import '../../boot/everyName';
import type { BundleContent } from '../../engine/bundles';

export default {
  modules: import.meta.glob('./scenes/*.ts', { eager: true, import: 'default' }),
} satisfies BundleContent;
