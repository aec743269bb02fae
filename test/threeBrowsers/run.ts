// `npm run browsers`: a new player wins the first fight in Chromium, Firefox and WebKit. Arguments select engines: npm
// run browsers -- firefox
import { mkdirSync, writeFileSync } from 'node:fs';
import { createServer } from 'vite';
import type { Driver } from './Driver.ts';
import { ENGINES, withEngine } from './engines.ts';
import type { BrowserTask } from './visitor.ts';

const PICTURES = 'pictures/browsers';
/** Milliseconds. The first page compiles all sources. */
const PATIENCE = 300_000;
/** Makes the window as high as the phone: in a higher one, WebKit leaves a part of its screenshots black. */
const WINDOW_HEIGHT = `
  const [answer] = arguments;
  answer(document.querySelector('iframe').offsetHeight + outerHeight - innerHeight);`;
const NEXT_TASK = `
  const answer = arguments[0];
  const ask = () => {
    const { nextTask } = document.querySelector('iframe').contentWindow;
    if (nextTask) nextTask().then(answer);
    else setTimeout(ask, 100);
  };
  ask();`;

/** Carries out the tasks of `visitor.ts` until it has finished. */
async function visit(
  driver: Driver,
  url: string,
  picture: (name: string) => string,
): Promise<BrowserTask & { do: 'end' }> {
  await driver.send('timeouts', { script: PATIENCE, pageLoad: PATIENCE });
  await driver.send('url', { url: `${url}test/threeBrowsers/phone.html` });
  const height = await driver.send('execute/async', { script: WINDOW_HEIGHT, args: [] });
  await driver.send('window/rect', { x: 0, y: 0, width: 900, height });
  const phone = await driver.send('element', { using: 'css selector', value: 'iframe' });
  const [id] = Object.values(phone as Record<string, string>);
  for (;;) {
    const task = (await driver.send('execute/async', { script: NEXT_TASK, args: [] })) as BrowserTask;
    if (task.do === 'end') return task;
    if (task.do === 'touch') await touch(driver, task);
    else writeFileSync(picture(task.name), String(await driver.send(`element/${id}/screenshot`)), 'base64');
  }
}

/** Uses the mouse, because not every driver supports touches. */
async function touch(driver: Driver, { phase, x, y }: BrowserTask & { do: 'touch' }): Promise<void> {
  const move = { type: 'pointerMove', duration: 0, x, y };
  const press = { type: phase === 'begin' ? 'pointerDown' : 'pointerUp', button: 0 };
  const actions = phase === 'move' ? [move] : [move, press];
  const pointer = { type: 'pointer', id: 'hand', actions };
  await driver.send('actions', { actions: [pointer] });
}

// Exits normally on a signal, so that the exit handlers also end the browsers.
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => process.exit(1));

const words = process.argv.slice(2).map((word) => word.toLowerCase());
const wanted = ENGINES.filter(({ name }) => words.length === 0 || words.includes(name.toLowerCase()));
if (wanted.length === 0) throw new Error(`There are only ${ENGINES.map(({ name }) => name).join(', ')}`);
mkdirSync(PICTURES, { recursive: true });
const server = await createServer({ logLevel: 'error', server: { port: 0, hmr: false, watch: null } });
await server.listen();
for (const engine of wanted) {
  const { name, packages } = engine;
  const picture = (moment: string) => `${PICTURES}/${name.toLowerCase()}-${moment}.png`;
  const end = await withEngine(engine, (driver) => visit(driver, server.resolvedUrls!.local[0]!, picture)).catch(
    (error: Error) => ({ story: error.message, errors: [] }),
  );
  if (!end) console.log(`${name} is missing. On Debian: apt-get install ${packages}`);
  else console.log([`${name}: ${end.story}`, ...end.errors, `Pictures: ${picture('*')}`].join('\n  '));
  if (!end?.story.startsWith('won') || end.errors.length > 0) process.exitCode = 1;
}
await server.close();
