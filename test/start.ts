// Starts the whole game headless, from its first screen:
//     const play = await start({ storage: { yinsi_agree: 'true' } });
//     await play.until(() => director.scene === 'main');
import type { GuideMgr } from '../src/activities/guide/GuideMgr';
import { startGame } from '../src/boot/startGame';
// Loads all classes in advance; otherwise the login scene would load them in the first test and slow it down.
import '../src/boot/registerNames';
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
  /**
   * Scripted answers of the pretend phone to adverts, logins and payments. By default, adverts finish by themselves.
   */
  answers?: Partial<PhoneAnswers>;
}

/** Starts the game on a new machine with the given storage, clock and random numbers. */
export async function start({ answers, ...machine }: StartOptions = {}): Promise<ReturnType<typeof startHeadless>> {
  usePretendPhone({ splash: 'finish', rewardVideo: 'finish', ...answers });
  const play = startHeadless(startGame, machine);
  await play.until(() => play.texts().length > 0);
  return play;
}

/**
 * Plays into a scene and waits until nothing covers it. For `main`, the guide is marked as done, because it would lead
 * a new player into his first fight.
 */
export async function enter(play: Play, scene: string): Promise<void> {
  const isThere = () => {
    if (scene === 'main') skipGuide();
    return director.scene === scene && !director.root.find('TransformScene');
  };
  await play.until(() => play.sees(AGREE) || isThere(), 30);
  if (play.sees(AGREE)) await play.tap(AGREE);
  await play.until(isThere, 30, `the scene ${scene}`);
}

/** Call in each frame until the player's data is loaded. */
export function skipGuide(): void {
  const guide = Utils.getRootModel('GuideMgr');
  if (guide) GlobalEvent.on('LOAD_ALL_MODULE_DATA', endGuide, guide);
}

/** The managers have their data by now, but the login hasn't chosen the scene yet. */
function endGuide(this: GuideMgr): void {
  if (this.main_step !== Define.MAIN_GUIDE_START_STEP) return;
  this.setFlag('new_guide_battle', 1);
  this.main_step = '';
}
