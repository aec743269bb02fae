// Sample states of the market and the treasure chests.
import { TreasureBoxPanel } from '../../../src/activities/chests/TreasureBoxPanel';
import { Define } from '../../../src/core/Define';
import { Utils } from '../../../src/core/Utils';
import { UiMgr } from '../../../src/ui/UiMgr';
import { setPlayer } from './samplePlayer';

/**
 * Builds samples for the shop and chest panels as functions that write state into the shared root
 * models and return the panel's parameters. `market` and `vault` each start with `setPlayer`, then
 * write to their own model on top of it. No state is written until an entry is called, and what it
 * writes stays in the models until something overwrites it.
 */
type Progress = Partial<Record<'videoTimes' | 'video_Rewarded_Times', Record<string, number>>> & {
  watched?: number;
  /** Offers that have just been taken and are in cooldown. */
  rests?: readonly string[];
  bought?: readonly number[];
};

/** Sample market for a player with the given gems and progress of the day. */
const market =
  (gem: number, { watched = 0, rests = [], bought = [], ...progress }: Progress) =>
  () => {
    setPlayer({ items: { gem } });
    const shop = Utils.getRootModel('ShopMgr')!;
    shop.initData();
    shop.refreshCommodity();
    // These events come before the `setDataByKey` calls, so the values given in a sample have the
    // last word over anything the event's listeners put into the same fields.
    for (let i = 0; i < watched; i++) shop.emit('ON_WATCH_VIDEO_SUCCESS', '');
    const now = Utils.getRootModel('PlatformUtils')!.getServerTime();
    // After the destructuring, `progress` holds just `videoTimes` and `video_Rewarded_Times`,
    // whichever the sample gives; the cast merely satisfies the key's type.
    for (const [field, values] of Object.entries(progress)) shop.setDataByKey(field as 'videoTimes', values);
    shop.setDataByKey('last_reward_time', Object.fromEntries(rests.map((id) => [id, now - 24])));
    // Slots become keys with the value 1: `[2]` is stored as `{ 2: 1 }`, and an empty list as an
    // empty record.
    shop.setDataByKey('purchasedRecord', Object.fromEntries(bought.map((slot) => [slot, 1 as const])));
    return {};
  };

const ALL = { gem_100: 10, gem_40: 10, gem_20: 10, gem_free: 6, gem_extra: 20 };

/** Sample vault for a player with the given keys; optionally the free draw is used up. */
const vault =
  (boxKey: number, seconds = 0, shown?: (panel: TreasureBoxPanel) => void) =>
  () => {
    setPlayer({ items: { boxKey, superBoxKey: 2, gem: 86 } });
    const chests = Utils.getRootModel('TreasureBoxMgr')!;
    // Puts the last draw so far back that `seconds` are missing from a full waiting time: with
    // 272, the time passed is `TREASURE_NORMAL_BOX_TIME - 272`.
    const since = Utils.getRootModel('PlatformUtils')!.getServerTime() - Define.TREASURE_NORMAL_BOX_TIME + seconds;
    chests.setNormalBoxTime(seconds ? since : 0);
    chests.setRareBoxTime(0);
    // The panel is looked up when the callback runs, not during setup. Without `shown`, the
    // optional call skips its argument too, so no look-up happens.
    return { openCallback: () => shown?.(UiMgr.getUIPanel('TreasureBoxPanel')!.need(TreasureBoxPanel)) };
  };

export const marketSamples = {
  'prefabs/ShopPanel': market(1280, {
    watched: 3,
    videoTimes: { gem_100: 2, gem_40: 2 },
    video_Rewarded_Times: { gem_100: 1, gem_40: 2, gem_20: 3 },
    rests: ['gem_20'],
    bought: [2],
  }),
  'prefabs/ShopPanel?empty': market(5000, {
    watched: 104,
    video_Rewarded_Times: ALL,
    bought: [0, 1, 2, 3, 4, 5],
  }),
  'prefabs/ShopPanel?too-dear': market(3, { watched: 7 }),
  'prefabs/TreasureBoxPanel': vault(12),
  'prefabs/TreasureBoxPanel?super': vault(12, 0, (panel) => panel.changeChest()),
  'prefabs/TreasureBoxPanel?empty': vault(0, 272),
  'prefabs/TreasureBoxPanel?ten': vault(12, 0, (panel) => {
    panel.openContinuityBox();
    panel.onPressedAnimMask();
  }),
  'prefabs/TreasureBoxPanel?one': vault(12, 0, (panel) => {
    panel.openSingleBox();
    panel.onPressedAnimMask();
  }),
};
