// Loads what the battle scenes of the bench need.
import '../src/boot/bundles';
import { loadBundle } from '../src/engine/bundles';
import { loadFont } from './loadFont';

export async function loadBattle(): Promise<void> {
  await loadFont();
  const load = (name: string) => new Promise<void>((done) => loadBundle(name, () => done()));
  await Promise.all(['start', 'character', 'battleScene'].map(load));
}
