// Where each bundle of content comes from. Every one is a chunk of its own that travels when it is first asked for.
import { type BundleContent, registerBundle } from '../engine/bundles';

const sources: Record<string, () => Promise<{ default: BundleContent }>> = {
  start: () => import('../content/start'),
  yinsi: () => import('../content/yinsi'),
  ui: () => import('../content/ui'),
  mainScene: () => import('../content/mainScene'),
  sound: () => import('../content/sound'),
  bgm: () => import('../content/bgm'),
  character: () => import('../content/character'),
  battleScene: () => import('../content/battleScene'),
};

for (const [name, source] of Object.entries(sources)) registerBundle(name, source);

const FIRST = ['start', 'yinsi'];

/**
 * Lets the other bundles travel while the player reads the first screens. Nothing is drawn yet, so that these stay smooth;
 * what fails is fetched again when it is needed.
 */
export async function fetchAhead(): Promise<void> {
  for (const [name, source] of Object.entries(sources)) {
    if (FIRST.includes(name)) continue;
    const { pictures } = (await source()).default;
    for (const { url } of pictures?.sheets ?? []) await fetch(url);
  }
}
