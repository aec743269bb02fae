// Where each bundle of content comes from. Every one is a chunk of its own that travels when it is first asked for.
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

/** Needed before anything can be shown. */
export const FIRST_BUNDLES = ['start', 'yinsi'];

/** Everything else gets ready while the player looks at the first screens. What fails is fetched again when it is needed. */
export async function prepareTheRest(): Promise<void> {
  for (const name of Object.keys(sources)) await prepareBundle(name);
}
