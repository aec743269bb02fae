// The whole game without pictures, from its first screen on:
//   const play = await start({ storage: { yinsi_agree: 'true' } });
//   await play.until(() => director.scene === 'main');
import type { GuideMgr } from '../src/activities/guide/GuideMgr';
import { startGame } from '../src/boot/startGame';
// All classes at once: brought by the login scene, they would take their time from the first test.
import '../src/boot/everyName';
import { Define } from '../src/core/Define';
import { GlobalEvent } from '../src/core/GlobalEvent';
import { Utils } from '../src/core/Utils';
import { director } from '../src/engine/director';
import type { HeadlessOptions } from '../src/engine/host/headless';
import type { PhoneAnswers } from '../src/platform/pretend/PhoneAnswers';
import { usePretendPhone } from '../src/platform/pretend/usePretendPhone';
import { startHeadless } from './driver/headless';
import type { Play } from './driver/Play';

export const AGREE = '同意并继续使用';

export interface StartOptions extends HeadlessOptions {
  /** What the phone says to adverts, logins and payments; adverts are watched by themselves unless something is said. */
  answers?: Partial<PhoneAnswers>;
}

/** A machine with this storage, clock and chance, at the game's first picture. */
export async function start({ answers, ...machine }: StartOptions = {}): Promise<ReturnType<typeof startHeadless>> {
  usePretendPhone({ splash: 'finish', rewardVideo: 'finish', ...answers });
  const play = startHeadless(startGame, machine);
  await play.until(() => play.texts().length > 0);
  return play;
}

/**
 * Through whatever stands before the game, into this scene, until nothing covers it. Home is for a player who needs no
 * guide: a new one is led into his first fight.
 */
export async function enter(play: Play, scene: string): Promise<void> {
  const isThere = () => {
    if (scene === 'main') needNoGuide();
    return director.scene === scene && !director.root.find('TransformScene');
  };
  await play.until(() => play.sees(AGREE) || isThere(), 30);
  if (play.sees(AGREE)) await play.tap(AGREE);
  await play.until(isThere, 30, `the scene ${scene}`);
}

/** To be called in each frame until the player's data is there. */
export function needNoGuide(): void {
  const guide = Utils.getRootModel('GuideMgr');
  if (guide) GlobalEvent.on('LOAD_ALL_MODULE_DATA', endGuide, guide);
}

/** Each manager has its record by now, and the login has not yet asked where to go. */
function endGuide(this: GuideMgr): void {
  if (this.main_step !== Define.MAIN_GUIDE_START_STEP) return;
  this.setFlag('new_guide_battle', 1);
  this.main_step = '';
}
