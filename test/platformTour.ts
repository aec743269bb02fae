// Uses each platform feature once: start, save, video, share and report. Runs on all platforms.
import { startGame } from '../src/boot/startGame';
import { Define } from '../src/core/Define';
import { GlobalEvent } from '../src/core/GlobalEvent';
import { Utils } from '../src/core/Utils';
import { log } from '../src/engine/log';
import type { PhoneAnswers } from '../src/platform/pretend/PhoneAnswers';
import type { Script } from './scripts/Script';
import { enter } from './start';

const { FREE_ENERGY } = Define.EXTRA_REWARD_SCENE;
/**
 * The expected tours contain this number as `coinsAfterRestart`, so change both together.
 */
const COINS = 7;

export interface Tour {
  coinsAfterRestart: number;
  video: string;
  share: string;
  /** Visible links to other games. */
  promotions: string[];
  errors: string[];
}

/**
 * `use` sets how the pretended phone answers, which lets the same script run on different
 * platforms.
 */
export function platformTour(use: (answers: Partial<PhoneAnswers>) => void): Script<Tour> {
  return {
    begin() {
      // Drops older entries, so that the errors at the end stem from this run.
      log.clear();
      use({ splash: 'finish', rewardVideo: 'finish' });
      startGame();
    },

    async play(play) {
      await play.until(() => play.sees('同意并继续使用'));
      await enter(play, 'main');
      const coins = () => Utils.getRootModel('Economic')!.getResource('coin');
      const before = coins();
      Utils.getRootModel('ItemMgr')!.addItem('coin', COINS);
      // The coins are counted again after the restart. They are only there if the game saved and
      // loaded them: 100 before, 107 after, result 7.
      GlobalEvent.emit('RESTART_GAME');
      await play.frames(2);
      await enter(play, 'main');

      // Turns the callbacks into a value to wait for: 'paid' on success, otherwise the reason of
      // the failure.
      const ask = async (rewardMode: number) => {
        let answer: string | undefined;
        Utils.getRootModel('ExtraRewardMgr')!.getExtraReward({
          rewardMode,
          rewardScene: FREE_ENERGY,
          success: () => {
            answer = 'paid';
          },
          fail: (reason) => {
            answer = reason;
          },
        });
        return play.until(() => answer);
      };
      // The fields are evaluated from top to bottom. The coins are read before the video and the
      // share, so their rewards can't change the difference, and the errors come last to include
      // those of both.
      return {
        coinsAfterRestart: coins() - before,
        video: await ask(Define.EXTRA_REWARD_MODE.VIDEO),
        share: await ask(Define.EXTRA_REWARD_MODE.SHARE),
        promotions: ['BtnHotGame', 'BtnFreeGem', 'BtnRecommendGame'].filter((name) => play.find(name)),
        // Ignores their icons, which load from the web.
        errors: play.errors().filter((line) => !line.startsWith('加载url图片失败')),
      };
    },
  };
}
