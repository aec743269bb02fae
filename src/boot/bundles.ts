// Registers the content bundles. Each is a chunk of its own, loaded on first use.
import { type BundleContent, prepareBundle, registerBundle } from '../engine/bundles';

const sources: Record<string, () => Promise<{ default: BundleContent }>> = {
  start: () => import('../content/start'),
  yinsi: () => import('../content/yinsi'),
  loginScene: () => import('../content/loginScene'),
  ui: () => import('../content/ui'),
  mainScene: () => import('../content/mainScene'),
  sound: () => import('../content/sound'),
  bgm: () => import('../content/bgm'),
  character: () => import('../content/character'),
  battleScene: () => import('../content/battleScene'),
};

for (const [name, source] of Object.entries(sources)) registerBundle(name, source);

export const FIRST_BUNDLES = ['start', 'yinsi'];

/** Loads all bundles in the background. Stops at the first failure; what is missing then loads when needed. */
export async function prepareRemainingBundles(): Promise<void> {
  for (const name of Object.keys(sources)) await prepareBundle(name);
}
