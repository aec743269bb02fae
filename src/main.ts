// Starts the game in the browser.
import font from 'virtual:font';
import { startGame } from './boot/startGame';
import { director } from './engine/director';
import { BrowserHost } from './engine/host/browser';
import { setHost } from './engine/host/host';
import { log } from './engine/log';
import { usePhoneOfAddress } from './standin/usePretendPhone';

log.sink = ({ level }, parts) => console[level](...parts);

/** Letters are drawn once and kept, so they must have come before the first text is shown. */
async function loadLetters(): Promise<void> {
  const face = new FontFace(font.family, `url(${font.url})`, { weight: '100 900' });
  document.fonts.add(face);
  await face.load().catch((error: unknown) => log.warn('The font did not load:', error));
}

const host = new BrowserHost(document.querySelector('canvas')!);
setHost(host);
host.sound.musician = () => new Worker(new URL('./content/bgm/worker.ts', import.meta.url), { type: 'module' });
usePhoneOfAddress(location.search);
// The first pictures travel at the same time.
await Promise.all([loadLetters(), import('./content/start')]);
director.run(startGame);
host.play();
