// Battle for tests, without the screens before it. The hero starts in the first room of a stage, and tests place the
// enemies they need.
import '../../src/boot/boot.names';
import '../../src/boot/bundles';
import '../../src/fight/fight.names';
import { Define } from '../../src/core/Define';
import type { StageType } from '../../src/core/GameEnum';
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { isBundleReady, loadBundle } from '../../src/engine/bundles';
import { director } from '../../src/engine/director';
import type { HeadlessOptions } from '../../src/engine/host/headless';
import type { Point } from '../../src/engine/node';
import type { Character } from '../../src/fight/fighters/Character';
import { ChoiceCard } from '../../src/fight/panels/ChoiceCard';
import { OfferPanel } from '../../src/fight/panels/OfferPanel';
import { loadFieldPrefab } from '../../src/fight/pools/fieldPrefabs';
import type { BattleMgr } from '../../src/fight/run/BattleMgr';
import type { RoomMgr } from '../../src/fight/run/RoomMgr';
import type { SpawnRecord, TriggerRequest } from '../../src/fight/types';
import { itemHandlers } from '../../src/items/handlers';
import { classesOfItems } from '../../src/items/items.names';
import { startTestGame, type TestGame } from './testGame';

const BUNDLES = ['start', 'ui', 'character', 'battleScene'];
const FRAMES_A_SECOND = 60;

const { ItemMgr, Economic, WarehouseMgr } = classesOfItems;
/**
 * ItemMgr is registered together with its handlers. The caller's `managers` are spread after these
 * and replace entries of the same name.
 */
const OWNED = { ItemMgr: [ItemMgr, ...itemHandlers], Economic, WarehouseMgr };

export interface TestBattle extends TestGame {
  manager: BattleMgr;
  rooms: RoomMgr;
  hero: Character;
  seconds(seconds: number): Promise<void>;
  /**
   * Rejects if the test is still false after `seconds` of game time, 10 by default.
   */
  until(test: () => unknown, seconds?: number): Promise<void>;
  /** Places an enemy from the tables, with changed values if given. Resolves when it can be hit. */
  place(id: string, position: Point, more?: Partial<SpawnRecord>): Promise<Character>;
}

/**
 * Options that aren't listed here go on to the headless machine.
 */
interface Start extends HeadlessOptions {
  stage?: number;
  type?: StageType;
  /** Index of the first room in the stage's list. */
  room?: number;
  managers?: Parameters<typeof startTestGame>[1];
  /** Runs the room's script. Otherwise no enemies appear and the room doesn't end. */
  plays?: boolean;
}

export async function startTestBattle({
  stage = 1,
  type = 'main',
  room = 0,
  plays = false,
  managers,
  ...machine
}: Start = {}) {
  const game = await startTestGame(machine, { ...OWNED, ...managers });
  const until = async (test: () => unknown, seconds = 10) => {
    // Tests before the first frame, so a condition that already holds costs no time. At 10 s the
    // limit is 600 frames, and the error quotes the source of the condition.
    for (let frame = 0; !test(); frame++) {
      if (frame > seconds * FRAMES_A_SECOND) throw new Error(`Not within ${seconds} s: ${test}`);
      await game.frames(1);
    }
  };
  // The callbacks stay empty because the next line polls all bundles while it runs frames.
  for (const bundle of BUNDLES) loadBundle(bundle, () => {});
  await until(() => BUNDLES.every(isBundleReady));
  let ready = false;
  const onReady = () => {
    ready = true;
  };
  director.loadScene('battle', () => {
    // Has to happen before START_BATTLE, so that the room's script already meets the replaced
    // trigger.
    if (!plays) keepQuiet(game);
    // Listens before the battle starts, so the event isn't missed even if it comes during the emit
    // below.
    GlobalEvent.once('BATTLE_ROOM_INITED', onReady, game);
    GlobalEvent.emit('START_BATTLE', stage, type, room);
  });
  await until(() => ready);
  const manager = director.root.find('BattleField')!.get('BattleMgr')!;
  const rooms = manager.RoomMgr as RoomMgr;
  // Waits until the hero has entered the room.
  if (!plays) await until(() => rooms.state === 'running' && !rooms.hero!.aimPosition);

  const place: TestBattle['place'] = async (id, position, more) => {
    // The id must exist in the character tables, as nothing here handles a missing record.
    const record = game.get('ConfigMgr').getCharacterProperties(id)!;
    let character: Character | undefined;
    loadFieldPrefab(manager, 'character', record.prefab, (make) => {
      character = make!().get('Character')!;
      // Later entries win: `more` can replace the position, the empty aiInfo and even the group.
      character.init({ ...record, aiInfo: '', group: Define.ROLE_GROUP.ENEMY, position, ...more });
      rooms.currRoom!.addRoleToRoom(character);
      // Looks at the group after init(), because `more` may have made the character something
      // other than an enemy. Only enemies are added to EnemyMgr.
      if (character.group === Define.ROLE_GROUP.ENEMY) manager.node.get('EnemyMgr')!.addExistEnemy(character);
      character.idle();
    });
    // The prefab may arrive some frames later. As the callback runs in one go, a character that is
    // seen here has also been set up and added to its room.
    await until(() => character);
    return character!;
  };
  // Rounds up, so even 0.01 s runs one frame.
  const seconds = (time: number) => game.frames(Math.ceil(time * FRAMES_A_SECOND));
  return { ...game, manager, rooms, hero: rooms.hero!, seconds, until, place } satisfies TestBattle;
}

/** Picks the last card of a choice, which never requires a video. Other questions stay open. */
export function pickCard(): void {
  const offer = director.root.getAllBelow(OfferPanel).find(({ node }) => node.running);
  // An offer with an active video node is closed instead of confirmed, so no video is needed to go
  // on.
  if (offer?.videoNodes.some(({ active }) => active)) offer.closePanel();
  else offer?.onPressedConfirm();
  const cards = director.root.getAllBelow(ChoiceCard).filter(({ node }) => node.running);
  // Does nothing if no card is on the screen, so tests can call this at any time.
  cards.at(-1)?.onClickItem();
}

function keepQuiet(owner: object): void {
  // Must come before the new handler is added, since it removes the handlers by the event's name
  // alone.
  GlobalEvent.offName('DEFAULT_TRIGGER');
  const holdOpen = (_script: TriggerRequest, done?: () => void) => {
    // The count is raised and not lowered again here, which keeps the room from ending. Calling
    // `done` still lets the sender of the trigger continue.
    director.root.find('BattleField')!.get('TriggerMgr')!.blockTriggerCount++;
    done?.();
  };
  GlobalEvent.on('DEFAULT_TRIGGER', holdOpen, owner);
}
