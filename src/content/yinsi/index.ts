// The launcher and what the player is asked before the game.
import type { BundleContent } from '../../engine/bundles';

export default {
  modules: import.meta.glob('./yinsi/*.ts', { eager: true, import: 'default' }),
} satisfies BundleContent;
