// Panels that offer something for a video. Each pays once, however the video ends and whatever the player does.
import { beforeEach, expect, test } from 'vitest';
import { goWithoutVideo } from '../../../test/help/goWithoutVideo';
import { startPanels, type TestPanels } from '../../../test/help/testPanels';
import { Component } from '../../engine/component';

let game: TestPanels;

/**
 * A fixed speed, so that amounts derived from it are the same in each run.
 */
class UnitCollectMgr extends Component {
  getAllUnitCollectVelocity = () => 420;
}

beforeEach(async () => {
  game = await startPanels({ UnitCollectMgr });
});

interface Offer {
  panel: string;
  button: string;
  /** Amount owned. */
  count(): number;
  /**
   * By how much `count` grows for one paid video.
   */
  gain: number;
}

const formulas = () => game.get('ItemSynthesisMgr').getFormulaList().length;

/**
 * The amounts are functions because this table is built before `beforeEach` has started a game.
 */
const offers: Offer[] = [
  { panel: 'ExchangeEnergyPanel', button: '领 取', count: () => game.get('Energy').energy, gain: 5 },
  {
    panel: 'ExchangeCoinPanel',
    button: '领 取',
    count: () => game.get('Economic').getResource('coin'),
    gain: 12000,
  },
  { panel: 'SynthesisFailDialog', button: '获得线索', count: formulas, gain: 1 },
  { panel: 'SynthesisFomulaListPanel', button: '获得线索', count: formulas, gain: 1 },
];

test.each(offers)(
  '$panel gives its reward once for each video, also if the video ends after the panel was closed',
  async ({ panel, button, count, gain }) => {
    const { play, videos, open, close, top } = game;
    let owned = count();
    await open(panel);
    await play.tap(button);
    // While the first video is pending, its waiting screen takes the tap, so no second video can
    // be asked for.
    await expect(play.tap(button)).rejects.toThrow('VideoWait');
    videos[0]!.fail('视频未播放完成');
    await play.until(() => play.sees('视频未播放完成'));
    expect(count()).toBe(owned);

    await play.tap(button);
    expect(play.sees('视频未播放完成')).toBe(false);
    // One video reports three ends, and the first one counts: a single `gain` is added.
    videos[1]!.success();
    videos[1]!.success();
    videos[1]!.fail('暂无视频');
    await play.seconds(0.5);
    owned += gain;
    expect(count()).toBe(owned);
    while (top()) await close();

    // Leaves videos 2 and 3 without an answer, so four were asked for and nothing more was paid.
    for (let times = 0; times < 2; times++) {
      await open(panel);
      await play.tap(button);
      await goWithoutVideo(play);
      await close();
    }
    expect([videos.length, count()]).toEqual([4, owned]);
    // This answer comes after its panel was closed. It still pays, but must not open a panel over
    // whatever the player does now.
    videos[2]!.success();
    await play.seconds(0.5);
    expect([count(), top()]).toEqual([owned + gain, undefined]);
    expect(play.errors()).toEqual([]);
  },
);
