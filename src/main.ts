// Starts the game in the browser.
import font from 'virtual:font';
import { FIRST_BUNDLES, prepareRemainingBundles } from './boot/bundles';
import { startGame } from './boot/startGame';
import { GlobalEvent } from './core/GlobalEvent';
import { settings } from './core/settings';
import { allAssets, beginBundle, prepareBundle } from './engine/bundles';
import { director } from './engine/director';
import { BrowserHost } from './engine/host/browser';
import { setHost } from './engine/host/host';
import { offerRestart } from './engine/host/offerRestart';
import { SoundRenderer } from './engine/host/SoundRenderer';
import { log } from './engine/log';
import { openDictionary } from './engine/text/lineBreaks';
import { usePhoneOfAddress } from './platform/pretend/usePretendPhone';

/** Milliseconds until the rest is prepared. Drawing sheets earlier would make the first screens stutter. */
const REST_AFTER = 500;

const CANNOT_DRAW = '这台设备的浏览器无法显示游戏画面（需要 WebGL 2）。请更新浏览器，或换一台设备再试。';

log.sink = ({ level }, parts) => console[level](...parts);

/** Maximum milliseconds that the first frame waits for the font. */
const LONGEST_FOR_LETTERS = 3000;

/** Milliseconds until a font that failed is loaded again. */
const LETTERS_AGAIN = 10_000;

/** Also redraws texts that are already on the screen. */
async function loadLetters(url: string): Promise<void> {
  const face = new FontFace(font.family, `url(${url})`, { weight: '100 900' });
  try {
    document.fonts.add(await face.load());
    host.renderer.clearGlyphs();
  } catch (error) {
    log.warn('The font did not load:', error);
    host.after(LETTERS_AGAIN, () => loadLetters(url));
  }
}

let { lateUrl } = font;

/** Loads the letters that only the village and the policies need. */
function loadLateLetters(): void {
  if (lateUrl) loadLetters(lateUrl);
  lateUrl = undefined;
}

/** Loads the rest in the background during the first screens. */
async function getReady(): Promise<void> {
  if (font.nextUrl) void loadLetters(font.nextUrl);
  openDictionary();
  await prepareBundle('sound');
  void host.sound.prepare(allAssets('sound').map(({ asset }) => asset));
  await prepareRemainingBundles();
}

function needGraphics<T>(use: () => T): T {
  try {
    return use();
  } catch (error) {
    offerRestart(CANNOT_DRAW);
    throw error;
  }
}

settings.everybodyIsMaster = import.meta.env.DEV;

const canvas = document.querySelector('canvas')!;
const host = needGraphics(() => new BrowserHost(canvas));
setHost(host);
host.sound.soundRenderer = new SoundRenderer(
  () => new Worker(new URL('./content/bgm/worker.ts', import.meta.url), { type: 'module' }),
);
await usePhoneOfAddress(location.search);
// The font loads while the first sheets are drawn.
const letters = loadLetters(font.url);
await Promise.allSettled(FIRST_BUNDLES.map(beginBundle));
await Promise.race([letters, new Promise((go) => setTimeout(go, LONGEST_FOR_LETTERS))]);
director.run(() => {
  for (const arrived of ['POLICY_OPENED', 'MAIN_SCENE_READY', 'BATTLE_ROOM_INITED'] as const)
    GlobalEvent.once(arrived, loadLateLetters, font);
  startGame(() => {
    canvas.hidden = false;
  });
});
needGraphics(() => host.play());
host.after(REST_AFTER, () => getReady().catch((error: Error) => log.info('Bundles not prepared:', error.message)));
