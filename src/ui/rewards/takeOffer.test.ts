// Panels that offer something for a video. The player may start two videos, and one may end when the panel is closed,
// shows the next offer, or no longer exists.
import { expect, test } from 'vitest';
import { goWithoutVideo } from '../../../test/help/goWithoutVideo';
import { startPanels } from '../../../test/help/testPanels';
import { GlobalEvent } from '../../core/GlobalEvent';
import type { OpenParams } from '../../core/ui';
import { registerBundle } from '../../engine/bundles';
import { Component } from '../../engine/component';
import { UiMgr } from '../UiMgr';
import { UiPanel } from '../UiPanel';

/**
 * Takes every panel in `offers` through the same four offers, each with its own number, which
 * lands in `paid` when the offer pays. Offer 1 gets two videos, offer 2 is closed before its video
 * ends, offer 3 goes normally, and offer 4 loses its panel during the video. `videos` collects the
 * requests in order, so the test decides when each one succeeds. This class stands in for the
 * model of the same name, with fixed times.
 */
class NewUnitMgr extends Component {
  getOfflineTime = () => 60;
  getOfflineMaxTime = () => 600;
}

/** The button that starts the video, and the parameters of an offer. When paid, it must add its number to `paid`. */
type Offer = [button: string, params: (number: number, paid: number[]) => OpenParams];

const forVideo = { needWatchVideo: 1, videoPosition: 'test' };
const weaponInfo = { id: 'sword_iron_1', level: 1 };

/**
 * The key is the name the panel is opened by. The last three entries have no callback: their
 * number travels as `quantity` or `effectCount` and comes back through the two global events that
 * the test listens to.
 */
const offers: Record<string, Offer> = {
  DoubleRewardPanel: ['领 取', (number, paid) => ({ confirmCallback: () => paid.push(number) })],
  OfflineCollectPanel: [
    '三 倍',
    (number, paid) => ({ reward: { items: [], pay: (times: number) => times === 3 && paid.push(number) } }),
  ],
  BattleSettleExtraReward: [
    '收 下',
    (number, paid) => ({
      confirmCallback() {
        paid.push(number);
        return () => {};
      },
    }),
  ],
  TurntablePanel: [
    '开 始',
    (number, paid) => ({
      ...forVideo,
      // Answers at once with index 1; the offer counts as paid only when `finnishCallback` runs.
      startCallback: (stopsAt: (index: number) => void) => stopsAt(1),
      finnishCallback: () => paid.push(number),
    }),
  ],
  SpecialEventsDialog: ['看视频', (quantity) => ({ ...forVideo, choices: [{ id: 'coin', quantity }] })],
  SpecialEventsBuff: ['接受', (quantity) => ({ ...forVideo, buffInfo: { id: 'buff', quantity, params: 'videoCure' } })],
  SpecialEventsExperience: ['试 用', (effectCount) => ({ ...forVideo, weaponInfo, effectCount })],
};

test.each(Object.entries(offers))(
  '%s pays each offer once, and a late video leaves the next one alone',
  async (name, [button, params]) => {
    const { play, videos, open, top } = await startPanels({ NewUnitMgr });
    registerBundle('character', () => import('../../content/character'));
    const paid: number[] = [];
    GlobalEvent.on('ON_CHOSEN_SPECIAL_EVENTS_ITEM', ({ quantity }) => paid.push(quantity), paid);
    GlobalEvent.on('ON_CHOSEN_EXPERIENCE_ITEM', (_skin, _weapon, rooms) => paid.push(rooms), paid);
    const offer = (number: number) => open(name, params(number, paid));
    const startVideo = async () => {
      await play.tap(button);
      await goWithoutVideo(play);
    };
    await offer(1);
    await startVideo();
    await startVideo();
    videos[0]!.success();
    // Both videos belong to the same opening, so they share one `params` object. The second
    // success finds it in the `WeakSet` of `takeOffer` and adds nothing.
    videos[1]!.success();
    expect(paid).toEqual([1]);
    await play.until(() => !top(), 10);

    await offer(2);
    await startVideo();
    UiMgr.getUIPanel(name)!.need(UiPanel).close();
    await play.until(() => !top());
    await offer(3);
    // The texts of offer 3, taken before the video of offer 2 succeeds. That success must still
    // pay 2, but neither close the panel nor change what it shows.
    const texts = play.texts();
    videos[2]!.success();
    await play.seconds(1);
    expect([paid, top(), play.texts()]).toEqual([[1, 2], name, texts]);

    await play.tap(button);
    videos[3]!.success();
    expect(paid).toEqual([1, 2, 3]);
    await play.until(() => !top(), 10);

    // The scene ends before the video.
    await offer(4);
    await startVideo();
    // Without a running panel, `takeOffer` still pays but skips `finish`.
    UiMgr.getUIPanel(name)!.destroy();
    videos[4]!.success();
    expect(paid).toEqual([1, 2, 3, 4]);
  },
);
