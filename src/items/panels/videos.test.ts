// Panels that offer something for a video: it ends at once or much later, twice, early or never, and the player taps again or
// leaves meanwhile. He gets what he has watched for, once.
import { beforeEach, expect, test } from 'vitest';
import { HeadlessMachine } from '../../../test/driver/headless';
import { Play } from '../../../test/driver/Play';
import { classesOfActivities } from '../../activities/activities.names';
import { AssetMgr } from '../../boot/AssetMgr';
import { BundleName } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { startTestGame, type TestGame } from '../../data/testGame';
import { registerBundle } from '../../engine/bundles';
import { director } from '../../engine/director';
import { named } from '../../engine/names';
import { Ads } from '../../platform/game/Ads';
import type { RewardCallbacks } from '../../platform/game/RewardCallbacks';
import { IconHelper } from '../../ui/icons/IconHelper';
import { UiMgr } from '../../ui/UiMgr';
import { itemHandlers } from '../handlers';
import { classesOfItems } from '../items.names';

let game: TestGame;
let play: Play;
let videos: Required<RewardCallbacks>[];

class Phone extends Ads {
  override showVideoAd(callbacks: RewardCallbacks): void {
    videos.push(callbacks as Required<RewardCallbacks>);
  }
}

class TwoBundles extends AssetMgr {
  override nessaseryBundleList = ['start', BundleName.UI];
  override delayLoadBundleList = ['start'];
}

beforeEach(async () => {
  videos = [];
  registerBundle('start', () => import('../../content/start'));
  registerBundle('ui', () => import('../../content/ui'));
  const { ItemMgr, ...keepers } = classesOfItems;
  const { ExtraRewardMgr } = classesOfActivities;
  const others = { ...keepers, ExtraRewardMgr, ...named({ Ads: Phone, AssetMgr: TwoBundles, IconHelper }) };
  game = await startTestGame({}, { ItemMgr: [ItemMgr, ...itemHandlers], ...others });
  play = new Play(new HeadlessMachine(game.host));
  await play.until(() => Utils.getRootModel('IconHelper')?._prefabList.size);
});

interface Offer {
  panel: string;
  button: string;
  /** What the player has of it. */
  count(): number;
  gain: number;
}

const offers: Offer[] = [
  { panel: 'ExchangeEnergyPanel', button: '领 取', count: () => game.get('Energy').energy, gain: 5 },
];

const top = () => [...UiMgr.currOpenedUiList].at(-1);

test.each(offers)('$panel gives what was watched for, once', async ({ panel, button, count, gain }) => {
  const open = async () => {
    UiMgr.openPanel(panel);
    await play.seconds(0.5);
  };
  const close = async () => {
    for (let name = top(); name; name = top()) {
      await play.tap(director.root.find(name)!.findDeep('BtnClose')!);
      await play.seconds(0.5);
    }
  };
  let owned = count();
  await open();
  await play.tap(button);
  await play.tap(button);
  expect(videos).toHaveLength(1);
  videos[0]!.fail('视频未播放完成');
  await play.until(() => play.sees('视频未播放完成'));
  expect(count()).toBe(owned);

  await play.tap(button);
  videos[1]!.success();
  videos[1]!.success();
  videos[1]!.fail('暂无视频');
  await play.seconds(0.5);
  owned += gain;
  expect(count()).toBe(owned);
  await close();

  await open();
  await play.tap(button);
  await close();
  await open();
  await play.tap(button);
  await close();
  expect([videos.length, count()]).toEqual([4, owned]);
  videos[2]!.success();
  await play.seconds(0.5);
  expect([count(), top()]).toEqual([owned + gain, undefined]);
  expect(play.errors()).toEqual([]);
});
