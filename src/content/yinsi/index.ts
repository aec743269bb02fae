// Bundle of the launcher, the consent dialog and the policy page.
import pictures from 'virtual:pictures/yinsi';
import type { BundleContent } from '../../engine/bundles';

export default {
  modules: import.meta.glob('./yinsi/*.ts', { eager: true, import: 'default' }),
  pictures,
} satisfies BundleContent;
