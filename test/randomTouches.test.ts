// Random touches, as by a small player, must not get a fight stuck: afterwards a player can finish it.
import { expect, test } from 'vitest';
import { Utils } from '../src/core/Utils';
import { director } from '../src/engine/director';
import { input } from '../src/engine/input';
import { TopMask } from '../src/ui/TopMask';
import { enterStage } from './players/enterStage';
import { Fighter } from './players/Fighter';
import { RandomTouches } from './players/RandomTouches';
import { enter, start } from './start';

const PLAYERS = 12;
const ENDINGS = ['finish', 'cancel', 'error'] as const;
/** Seconds. */
const PLAY_TIME = 60;

test.each(Array.from({ length: PLAYERS }, (_, i) => i + 1))(
  'after a minute of random touches, player %i can still finish the fight',
  async (number) => {
    const rewardVideo = ['wait', 'wait', ENDINGS[number % ENDINGS.length]!];
    const play = await start({ storage: { yinsi_agree: 'true' }, answers: { rewardVideo } });
    await enter(play, 'main');
    Utils.getRootModel('AdventureMgr')!.curr_stage = 2;
    Utils.getRootModel('GuideMgr')!.setFlag('can_battle', 1);
    await enterStage(play, 2);
    // The pause button is off limits, because it soon ends the fight.
    const player = new RandomTouches(play, number, 'BtnPause');
    await player.playFor(PLAY_TIME, () => director.scene !== 'battle');
    await new Fighter(play).fight();
    await play.until(() => director.scene === 'main' && !director.root.find('TransformScene'), 20);
    await play.seconds(1);
    const masks = director.root.getAllBelow(TopMask).map(({ maskCount }) => maskCount);
    expect([masks, director.speed, input.multiTouch, play.errors()]).toEqual([[0], 1, false, []]);
  },
);
