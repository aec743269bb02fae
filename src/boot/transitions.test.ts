/*
 * Tests the two screens that cover a change of scene: the loading screen and the black mask.
 * Before each test a fresh game gets a bundle with two empty scenes and a new `events` list. A
 * test puts a screen on the director's root and lets frames pass, while callbacks and global
 * events add words to that list. The expectations then compare the words and their order, and
 * whether the screen's node is still valid.
 */
import { beforeEach, expect, test } from 'vitest';
import { startTestGame, type TestGame } from '../../test/help/testGame';
import { GlobalEvent } from '../core/GlobalEvent';
import { loadBundle, registerBundle } from '../engine/bundles';
import { director } from '../engine/director';
import { log } from '../engine/log';
import { Node } from '../engine/node';
import { ClipPlayer } from '../engine/widgets/ClipPlayer';
import './boot.names';
import { LoadWithBlackMask } from './LoadWithBlackMask';
import { TransformScene } from './TransformScene';

let game: TestGame;
let events: string[];
/**
 * Adds the name of each event to the list when it is heard. `events` is read at that moment, so
 * the words land in the array of the running test.
 */
const hear = (...names: string[]) => {
  for (const name of names) GlobalEvent.onText(name, () => events.push(name), {});
};

beforeEach(async () => {
  const scene = () => [new Node('Canvas')];
  const modules = { './scenes/main.ts': scene, './scenes/other.ts': scene };
  registerBundle('mainScene', async () => ({ default: { modules } }));
  game = await startTestGame();
  // Emptied after the game has started, so that nothing from the start counts. The two frames
  // below give the bundle time to load before a test asks for its scenes.
  events = [];
  loadBundle('mainScene', () => {});
  await game.frames(2);
});

function change(sceneName: string, launched = () => {}) {
  const node = new Node('TransformScene');
  const tip = node.attach(new Node('tip'));
  const clips = { TranformSceneIn: { length: 0.3 }, TranformSceneOut: { length: 0.3 } };
  const screen = node.add(TransformScene, { tip, animation: node.add(ClipPlayer, { clips }) });
  director.root.attach(node);
  screen.init({
    sceneName,
    loadingType: 'login',
    // The word goes in before `launched` runs, so whatever `launched` sets off comes after
    // 'launched' in the list.
    loadCallback: () => {
      events.push('launched');
      launched();
    },
    finishCallback: () => events.push('finished'),
  });
  return node;
}

// In the first row the event comes inside `loadCallback`, before the scene counts as opened. In
// the second it comes 30 frames later, and again 9 frames after that.
test.each([
  ["before the scene's callback", () => GlobalEvent.emit('MAIN_SCENE_READY'), () => {}],
  ['after it, twice', () => {}, () => GlobalEvent.emit('MAIN_SCENE_READY')],
])('the loading screen disappears once, when the main scene reports that it is ready: %s', async (_, early, late) => {
  hear('READY_TO_TRANSFORM_SCENE', 'SCENE_OPENED_main');
  const node = change('main', early);
  await game.frames(30);
  late();
  await game.frames(9);
  // The repeated event must not finish the screen again: 'finished' is expected once.
  late();
  await game.frames(40);
  expect(events).toEqual(['READY_TO_TRANSFORM_SCENE', 'launched', 'finished', 'SCENE_OPENED_main']);
  expect([node.valid, director.isPersistent(node)]).toEqual([false, false]);
});

test('the loading screen waits for the main scene to be ready, but not for others', async () => {
  const node = change('main');
  // Nobody sends MAIN_SCENE_READY here, so even 600 frames must leave the screen up.
  await game.frames(600);
  expect(node.valid).toBe(true);
  const other = change('other');
  await game.frames(45);
  expect(other.valid).toBe(false);
});

// Each row holds the options, the frames to wait and the words expected by then. The last row
// stops at 'black', because its event has not come yet.
test.each([
  ['at once', {}, 64, ['black', 'gone']],
  ['with a scene change', { scene: 'other', fadeInTime: 0, fadeOutTime: 0.2 }, 48, ['black', 'loaded', 'gone']],
  ['after an event', { fadeOutEvent: 'BATTLE_ROOM_INITED' }, 120, ['black']],
])('the black mask fades in and out: %s', async (_, options, frames, expected) => {
  const node = new Node('LoadWithBlackMask');
  const mask = node.add(LoadWithBlackMask);
  director.root.attach(node);
  const note = (word: string) => () => events.push(word);
  mask.init({ ...options, inCallback: note('black'), loadedCallback: note('loaded'), outCallback: note('gone') });
  await game.frames(frames);
  expect(events).toEqual(expected);
  if (!('fadeOutEvent' in options)) return;
  expect(node.opacity).toBe(255);
  GlobalEvent.emit('BATTLE_ROOM_INITED');
  await game.frames(20);
  // A second event during the fade-out must not bring a second 'gone'.
  GlobalEvent.emit('BATTLE_ROOM_INITED');
  await game.frames(15);
  expect([events, node.valid]).toEqual([['black', 'gone'], false]);
});

test('the black mask disappears even if its event comes during the fade-in', async () => {
  const mask = director.root.attach(new Node('LoadWithBlackMask')).add(LoadWithBlackMask);
  // The event is sent from `inCallback` and never again, so a mask that missed it would stay for
  // good.
  mask.init({ fadeOutEvent: 'BATTLE_ROOM_INITED', inCallback: () => GlobalEvent.emit('BATTLE_ROOM_INITED') });
  await game.frames(120);
  expect(mask.valid).toBe(false);
});

test('two scene changes at once, or to a missing scene, never leave a loading screen', async () => {
  hear('SCENE_OPENED_main', 'SCENE_OPENED_other', 'SCENE_OPENED_nowhere');
  const ready = () => GlobalEvent.emit('MAIN_SCENE_READY');
  // Both changes begin in the same frame. Only the later one may open its scene, but the screen of
  // the first has to go too.
  const screens = [change('other'), change('main', ready)];
  await game.frames(120);
  expect(events.filter((word) => word.startsWith('SCENE'))).toEqual(['SCENE_OPENED_main']);
  // The second change comes while the first one waits for its scene to be ready.
  screens.push(change('main'));
  await game.frames(30);
  screens.push(change('other'));
  await game.frames(120);
  screens.push(change('nowhere'));
  await game.frames(120);
  expect(screens.map((node) => node.valid)).toEqual(Array(5).fill(false));
  // All five finish, also those that were overtaken and the one whose scene does not exist.
  expect(events.filter((word) => word === 'finished')).toHaveLength(5);
  expect(events).not.toContain('SCENE_OPENED_nowhere');
  log.clear();
});
