// Loads what the battle scenes of the bench need.
import font from 'virtual:font';
import '../src/boot/bundles';
import { loadBundle } from '../src/engine/bundles';
import { setFont } from '../src/engine/text/font';

export async function loadBattle(): Promise<void> {
  document.fonts.add(await new FontFace(font.family, `url(${font.url})`, { weight: '100 900' }).load());
  setFont(font);
  const load = (name: string) => new Promise<void>((done) => loadBundle(name, () => done()));
  await Promise.all(['start', 'character', 'battleScene'].map(load));
}
