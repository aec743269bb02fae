// Starts the game in the browser.
import font from 'virtual:font';
import { fetchAhead } from './boot/bundles';
import { startGame } from './boot/startGame';
import { loadBundle } from './engine/bundles';
import { director } from './engine/director';
import { BrowserHost } from './engine/host/browser';
import { setHost } from './engine/host/host';
import { log } from './engine/log';
import { usePhoneOfAddress } from './standin/usePretendPhone';

/** Milliseconds after which the first screens have come up. */
const AHEAD_AFTER = 1500;

log.sink = ({ level }, parts) => console[level](...parts);

/** Letters are drawn once and kept, so they must have come before the first text is shown. */
async function loadLetters(): Promise<void> {
  const face = new FontFace(font.family, `url(${font.url})`, { weight: '100 900' });
  document.fonts.add(face);
  await face.load().catch((error: unknown) => log.warn('The font did not load:', error));
}

// What the first screens need travels while the rest is made ready.
const firstScreens = Promise.allSettled([loadLetters(), import('./content/start'), import('./content/yinsi')]);

const canvas = document.querySelector('canvas')!;
const host = new BrowserHost(canvas);
setHost(host);
host.sound.musician = () => new Worker(new URL('./content/bgm/worker.ts', import.meta.url), { type: 'module' });
usePhoneOfAddress(location.search);
await firstScreens;
director.run(startGame);
// Its answer comes in the frame that draws the first scene.
loadBundle('start', () => {
  canvas.hidden = false;
});
host.play();
host.after(AHEAD_AFTER, () =>
  fetchAhead().catch((error: Error) => log.info('Not all could be fetched ahead:', error.message)),
);
