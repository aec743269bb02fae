// Workshops, which make pickaxes one after the other. Finished ones wait to be collected.
import { Define } from '../../core/Define';
import type { EncryptArray } from '../../core/EncryptArray';
import type { EncryptString } from '../../core/EncryptString';
import { ItemId } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { LogicTimer } from '../../core/LogicTimer';
import { Utils } from '../../core/Utils';
import { parseIds, parseItem } from '../../data/cells';
import { getElapsed } from '../../data/getElapsed';
import { NewDataModule } from '../../data/NewDataModule';
import type { Callbacks } from '../../items/types';
import { openItemAccess } from '../../ui/openItemAccess';
import { watchVideo } from '../../ui/rewards/watchVideo';
import { getGemPrice } from './getGemPrice';
import type { PickaxeRewardListData } from './PickaxeRewardListData';
import { WorkShopData, type WorkShopRecord } from './WorkShopData';

/**
 * A workshop's `start_time` belongs to the first queue entry alone and is 0 while the queue is
 * empty. Progress is worked out from it at each check, not counted down, so one check can catch up
 * after any gap.
 */
export class NewWorkShopBuildMgr extends NewDataModule<{ work_shop_list: WorkShopRecord[] }> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.WorkShopBuildMgr;

  override initDataKey(): void {
    super.initDataKey();
    this.addArrayDataKey('work_shop_list', WorkShopData);
  }

  /**
   * Catches up on pickaxes that became due before loading, and sets the first timer.
   */
  override onDataLoaded(): void {
    this.checkAllWorkShopMake();
  }

  private get workshops(): EncryptArray<WorkShopData> | undefined {
    return this.getDataObj('work_shop_list');
  }

  getWorkShop(index: string): WorkShopData | undefined {
    return this.workshops?.getItemByFunc((workshop) => workshop.getDataValue('work_shop_id') === index);
  }

  /** The queue; its first entry is being made. */
  getPickaxeList(index: string): string[] {
    return this.getWorkShop(index)?.getDataValue('pickaxe_List') ?? [];
  }

  getPickaxeMakeId(index: string): string | undefined {
    return this.getPickaxeList(index)[0];
  }

  checkIsMaking(index: string): 0 | 1 {
    return this.getPickaxeList(index).length > 0 ? 1 : 0;
  }

  /** Finished pickaxes. */
  getRewardList(index: string): ItemRecord[] {
    const rewards = this.getWorkShop(index)?.getDataValue('reward_List') ?? [];
    return rewards.map(({ reward_id, reward_quantity }) => ({ id: reward_id, quantity: reward_quantity }));
  }

  /**
   * 0 without the technology module, which leaves one drawing, one queue slot and the full making
   * time.
   */
  private getPower(key: string): number {
    return Utils.getRootModel('NewTechnologyMgr')?.checkTechnologyPower('key', key) ?? 0;
  }

  /** The simplest pickaxe first. */
  getPickaxeDrawingList(): { id: string }[] {
    const made = Object.entries(this.ConfigMgr.getPickaxeConfig()).filter(([, row]) => !row.isInfinite);
    // The config's own order decides which drawings come first; a power of 2 opens the first
    // three.
    return made.slice(0, 1 + this.getPower('pickaxeTechnology')).map(([id]) => ({ id }));
  }

  /** Queue slots besides the first. */
  getBlockNum(): number {
    return this.getPower('productionQueue');
  }

  /** Seconds. */
  getMakeTime(pickaxe: string): number {
    // A pickaxe without a config row takes 0 seconds, so the next check finishes it.
    const seconds = this.ConfigMgr.getPickaxeConfig()[pickaxe]?.makeTime ?? 0;
    // The power is a percentage: 600 seconds with a power of 20 become 480. It is read anew on
    // each call, so a change also affects the pickaxe being made.
    return seconds * (1 - this.getPower('subCollectTime') / 100);
  }

  getCostItem(pickaxe: string): ItemRecord[] {
    return parseIds(this.ConfigMgr.getPickaxeConfig()[pickaxe]?.cost).map(parseItem);
  }

  /** Returns the position in the queue, or -1 if nothing was paid or started; the player was told why. */
  startMaking(index: string, pickaxe: string | undefined): number {
    if (!pickaxe) return refuse('未选择图纸！');
    const costs = this.getCostItem(pickaxe);
    if (!Utils.getRootModel('ItemMgr')?.canDeductItems(costs, { failGoto: openItemAccess })) return -1;
    const place = this.getPickaxeList(index).length;
    // `place` is the number of pickaxes already queued. With 2 extra slots, places 0 to 2 are
    // accepted and 3 is refused. This comes before the payment, so a full queue costs nothing.
    if (place > this.getBlockNum()) return refuse('没有多余位置！');
    if (!Utils.getRootModel('ItemMgr')!.deductItems(costs, { fail: (reason) => Utils.showTip(reason) })) return -1;
    const workshop = this.getWorkShop(index) ?? this.addWorkShop(index);
    queueOf(workshop).push(pickaxe);
    // Only a pickaxe that enters an empty queue starts now. The others get their start from
    // finishFirst when they move up.
    if (place === 0) workshop.setDataValue('start_time', this.PlatformUtils.getServerTime());
    this.save();
    // The new pickaxe may be due before those of the other workshops, so the shared timer has to
    // be set again.
    this.checkAllWorkShopMake();
    return place;
  }

  private addWorkShop(work_shop_id: string): WorkShopData {
    return this.workshops!.push({ work_shop_id, start_time: 0, pickaxe_List: [], reward_List: [] });
  }

  /** Refunds the cost. Returns 0 if the queue has moved since the player was asked, or the pickaxe is being made. */
  cancelPickaxeBuildingList(index: string, pickaxe: string, place: number): 0 | 1 {
    // Place 0 is being made. Comparing the id notices a queue that moved; if the same kind has
    // moved to this place, cancelling that one gives the same refund.
    if (place <= 0 || this.getPickaxeList(index)[place] !== pickaxe) {
      Utils.showTip('不可取消！');
      return 0;
    }
    queueOf(this.getWorkShop(index)!).removeAt(place);
    this.save();
    Utils.getRootModel('ItemMgr')?.addItems(this.getCostItem(pickaxe));
    return 1;
  }

  /** Seconds until the first pickaxe is finished; 0 if the queue is empty. */
  getMakingLeftTime(index: string): number {
    if (!this.checkIsMaking(index)) return 0;
    return this.getMakeTime(this.getPickaxeMakeId(index)!) - getElapsed(this, this.getWorkShop(index)!, 'start_time');
  }

  /** Finishes all pickaxes that are due, and sets a timer for the next one. */
  checkAllWorkShopMake(): void {
    // One timer serves all workshops, so the previous one is dropped before the next is set.
    LogicTimer.cancelTimer(this.checkAllWorkShopMake, this);
    // Empty queues add nothing to the list. For the others checkMakeOver runs first, so the time
    // left is that of a pickaxe not yet due.
    const waits = (this.workshops?.getValue() ?? []).flatMap(({ work_shop_id }) =>
      this.checkMakeOver(work_shop_id) ? [] : this.getMakingLeftTime(work_shop_id),
    );
    // Rounded up so that the timer doesn't end before the pickaxe is due: waits of 12.4 and 90
    // give 13.
    if (waits.length > 0) LogicTimer.startTimer(this.checkAllWorkShopMake, this, Math.ceil(Math.min(...waits)));
  }

  /** Returns 1 if the queue is empty. Each pickaxe starts when the previous one was finished, however long ago. */
  checkMakeOver(index: string): 0 | 1 {
    // Each pass removes one entry and moves the start to the time that entry was due. With three
    // pickaxes of 300 begun at 1000, a check at 1700 finishes two, and the third counts from 1600.
    while (this.checkIsMaking(index) && this.getMakingLeftTime(index) <= 0) {
      const begun = this.getWorkShop(index)!.getDataValue('start_time');
      this.finishFirst(index, begun + this.getMakeTime(this.getPickaxeMakeId(index)!));
    }
    return this.checkIsMaking(index) ? 0 : 1;
  }

  /** `time`: start of the next pickaxe. */
  private finishFirst(index: string, time: number): void {
    const workshop = this.getWorkShop(index)!;
    const queue = queueOf(workshop);
    const reward_id = queue.getValueByIndex(0)!;
    const rewards = workshop.getDataObj('reward_List') as EncryptArray<PickaxeRewardListData>;
    // Rewards are kept as one entry per kind, so a repeated pickaxe only raises the quantity.
    const same = rewards.getItemByFunc((reward) => reward.getDataValue('reward_id') === reward_id);
    if (same) same.setDataValue('reward_quantity', same.getDataValue('reward_quantity') + 1);
    else rewards.push({ reward_id, reward_quantity: 1 });
    queue.removeAt(0);
    workshop.setDataValue('start_time', queue.length > 0 ? time : 0);
    this.save();
    this.emit('WORK_SHOP_OVER_MAKE');
  }

  /** Finishes the first pickaxe; the next one starts now. */
  onAccelerationMade(index: string): void {
    if (this.checkIsMaking(index)) this.finishFirst(index, this.PlatformUtils.getServerTime());
    this.checkAllWorkShopMake();
  }

  getAccelerationGem(index: string): number {
    return getGemPrice(this.getMakingLeftTime(index));
  }

  accelerateByGem(index: string, callbacks: Callbacks): void {
    const price = { id: ItemId.GEM, quantity: this.getAccelerationGem(index) };
    // A price of 0 skips the payment. If paying fails, the queue stays as it is and `success`
    // isn't called.
    if (price.quantity > 0 && !Utils.getRootModel('ItemMgr')?.deductItems([price], { fail: callbacks.fail })) return;
    this.onAccelerationMade(index);
    callbacks.success?.();
  }

  /** If the pickaxe is finished before the video ends, the next one isn't sped up. */
  accelerateByVideo(index: string): void {
    // The start time serves as a mark for the current pickaxe, since finishFirst changes it
    // whenever the queue moves on.
    const begun = this.getWorkShop(index)?.getDataValue('start_time');
    watchVideo(Define.EXTRA_REWARD_SCENE.WORKSHOP_ACCELERATION, () => {
      if (begun === this.getWorkShop(index)?.getDataValue('start_time')) this.onAccelerationMade(index);
    });
  }

  rewardPickaxe(index: string): ItemRecord[] {
    // Read before the list is cleared. Clearing comes before the items are added, so a second call
    // finds nothing to grant.
    const rewards = this.getRewardList(index);
    this.getWorkShop(index)?.setDataValue('reward_List', []);
    this.save();
    return Utils.getRootModel('ItemMgr')?.addItems(rewards) ?? [];
  }
}

/**
 * Gives the stored list itself, for adding and removing entries; getPickaxeList gives plain ids
 * for reading.
 */
const queueOf = (workshop: WorkShopData) => workshop.getDataObj('pickaxe_List') as EncryptArray<EncryptString>;

/**
 * Lets startMaking show the reason and return its failure value in one statement.
 */
function refuse(reason: string): -1 {
  Utils.showTip(reason);
  return -1;
}
