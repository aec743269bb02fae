// The whole game without pictures, from its first screen on:
//   const play = await start({ storage: { yinsi_agree: 'true' } });
//   await play.until(() => director.scene === 'main');
import { startGame } from '../src/boot/startGame';
import { director } from '../src/engine/director';
import type { HeadlessOptions } from '../src/engine/host/headless';
import type { PhoneAnswers } from '../src/platform/pretend/PhoneAnswers';
import { usePretendPhone } from '../src/platform/pretend/usePretendPhone';
import { startHeadless } from './driver/headless';
import type { Play } from './driver/Play';

const AGREE = '同意并继续使用';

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

/** Through whatever stands before the game, into this scene, until nothing covers it. */
export async function enter(play: Play, scene: string): Promise<void> {
  const isThere = () => director.scene === scene && !director.root.find('TransformScene');
  await play.until(() => play.sees(AGREE) || isThere(), 30);
  if (play.sees(AGREE)) await play.tap(AGREE);
  await play.until(isThere, 30, `the scene ${scene}`);
}
