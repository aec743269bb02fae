// The workshops, which make pickaxes one after the other. A finished one waits there until it is collected.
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

export class NewWorkShopBuildMgr extends NewDataModule<{ work_shop_list: WorkShopRecord[] }> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.WorkShopBuildMgr;

  override initDataKey(): void {
    super.initDataKey();
    this.addArrayDataKey('work_shop_list', WorkShopData);
  }

  override onDataLoaded(): void {
    this.checkAllWorkShopMake();
  }

  private get workshops(): EncryptArray<WorkShopData> | undefined {
    return this.getDataObj('work_shop_list');
  }

  getWorkShop(index: string): WorkShopData | undefined {
    return this.workshops?.getItemByFunc((workshop) => workshop.getDataValue('work_shop_id') === index);
  }

  /** What is being made, then what waits for it. */
  getPickaxeList(index: string): string[] {
    return this.getWorkShop(index)?.getDataValue('pickaxe_List') ?? [];
  }

  getPickaxeMakeId(index: string): string | undefined {
    return this.getPickaxeList(index)[0];
  }

  checkIsMaking(index: string): 0 | 1 {
    return this.getPickaxeList(index).length > 0 ? 1 : 0;
  }

  /** What is done. */
  getRewardList(index: string): ItemRecord[] {
    const rewards = this.getWorkShop(index)?.getDataValue('reward_List') ?? [];
    return rewards.map(({ reward_id, reward_quantity }) => ({ id: reward_id, quantity: reward_quantity }));
  }

  // What can be made

  private getPower(key: string): number {
    return Utils.getRootModel('NewTechnologyMgr')?.checkTechnologyPower('key', key) ?? 0;
  }

  /** Drawings, from the plainest pickaxe on. */
  getPickaxeDrawingList(): { id: string }[] {
    const made = Object.entries(this.ConfigMgr.getPickaxeConfig()).filter(([, row]) => !row.isInfinite);
    return made.slice(0, 1 + this.getPower('pickaxeTechnology')).map(([id]) => ({ id }));
  }

  /** Places in the queue besides the first. */
  getBlockNum(): number {
    return this.getPower('productionQueue');
  }

  /** In seconds. */
  getMakeTime(pickaxe: string): number {
    const seconds = this.ConfigMgr.getPickaxeConfig()[pickaxe]?.makeTime ?? 0;
    return seconds * (1 - this.getPower('subCollectTime') / 100);
  }

  getCostItem(pickaxe: string): ItemRecord[] {
    return parseIds(this.ConfigMgr.getPickaxeConfig()[pickaxe]?.cost).map(parseItem);
  }

  // Making

  /** The place in the queue; -1 when nothing was paid nor begun, and the player has been told why. */
  startMaking(index: string, pickaxe: string | undefined): number {
    if (!pickaxe) return refuse('未选择图纸！');
    const costs = this.getCostItem(pickaxe);
    if (!Utils.getRootModel('ItemMgr')?.canDeductItems(costs, { failGoto: openItemAccess })) return -1;
    const place = this.getPickaxeList(index).length;
    if (place > this.getBlockNum()) return refuse('没有多余位置！');
    if (!Utils.getRootModel('ItemMgr')!.deductItems(costs, { fail: (reason) => Utils.showTip(reason) })) return -1;
    const workshop = this.getWorkShop(index) ?? this.addWorkShop(index);
    queueOf(workshop).push(pickaxe);
    if (place === 0) workshop.setDataValue('start_time', this.PlatformUtils.getServerTime());
    this.save();
    this.checkAllWorkShopMake();
    return place;
  }

  private addWorkShop(work_shop_id: string): WorkShopData {
    return this.workshops!.push({ work_shop_id, start_time: 0, pickaxe_List: [], reward_List: [] });
  }

  /**
   * Gives back what it has cost. 0 when it no longer waits there: the one before it may have been finished since the player
   * was asked. What is being made is not given up.
   */
  cancelPickaxeBuildingList(index: string, pickaxe: string, place: number): 0 | 1 {
    if (place <= 0 || this.getPickaxeList(index)[place] !== pickaxe) {
      Utils.showTip('不可取消！');
      return 0;
    }
    queueOf(this.getWorkShop(index)!).removeAt(place);
    this.save();
    Utils.getRootModel('ItemMgr')?.addItems(this.getCostItem(pickaxe));
    return 1;
  }

  /** Seconds until the first of the queue is done; 0 while nothing is being made. */
  getMakingLeftTime(index: string): number {
    if (!this.checkIsMaking(index)) return 0;
    return this.getMakeTime(this.getPickaxeMakeId(index)!) - getElapsed(this, this.getWorkShop(index)!, 'start_time');
  }

  /** Takes what is done out of the queues, and waits for the next. */
  checkAllWorkShopMake(): void {
    LogicTimer.cancelTimer(this.checkAllWorkShopMake, this);
    const waits = (this.workshops?.getValue() ?? []).flatMap(({ work_shop_id }) =>
      this.checkMakeOver(work_shop_id) ? [] : this.getMakingLeftTime(work_shop_id),
    );
    if (waits.length > 0) LogicTimer.startTimer(this.checkAllWorkShopMake, this, Math.ceil(Math.min(...waits)));
  }

  /** 1 when nothing is left to be made. Each pickaxe is begun when the one before it was done, however long ago. */
  checkMakeOver(index: string): 0 | 1 {
    while (this.checkIsMaking(index) && this.getMakingLeftTime(index) <= 0) {
      const begun = this.getWorkShop(index)!.getDataValue('start_time');
      this.finishFirst(index, begun + this.getMakeTime(this.getPickaxeMakeId(index)!));
    }
    return this.checkIsMaking(index) ? 0 : 1;
  }

  /** The next one begins at this time. */
  private finishFirst(index: string, time: number): void {
    const workshop = this.getWorkShop(index)!;
    const queue = queueOf(workshop);
    const reward_id = queue.getValueByIndex(0)!;
    const rewards = workshop.getDataObj('reward_List') as EncryptArray<PickaxeRewardListData>;
    const same = rewards.getItemByFunc((reward) => reward.getDataValue('reward_id') === reward_id);
    if (same) same.setDataValue('reward_quantity', same.getDataValue('reward_quantity') + 1);
    else rewards.push({ reward_id, reward_quantity: 1 });
    queue.removeAt(0);
    workshop.setDataValue('start_time', queue.length > 0 ? time : 0);
    this.save();
    this.emit('WORK_SHOP_OVER_MAKE');
  }

  /** Ends the first of the queue; the next one begins now. */
  onAccelerationMade(index: string): void {
    if (this.checkIsMaking(index)) this.finishFirst(index, this.PlatformUtils.getServerTime());
    this.checkAllWorkShopMake();
  }

  getAccelerationGem(index: string): number {
    return getGemPrice(this.getMakingLeftTime(index));
  }

  accelerateByGem(index: string, callbacks: Callbacks): void {
    const price = { id: ItemId.GEM, quantity: this.getAccelerationGem(index) };
    if (price.quantity > 0 && !Utils.getRootModel('ItemMgr')?.deductItems([price], { fail: callbacks.fail })) return;
    this.onAccelerationMade(index);
    callbacks.success?.();
  }

  /** The video may end when this pickaxe is done and the next one has begun: that one is not meant. */
  accelerateByVideo(index: string): void {
    const begun = this.getWorkShop(index)?.getDataValue('start_time');
    watchVideo(Define.EXTRA_REWARD_SCENE.WORKSHOP_ACCELERATION, () => {
      if (begun === this.getWorkShop(index)?.getDataValue('start_time')) this.onAccelerationMade(index);
    });
  }

  // What is done

  rewardPickaxe(index: string): ItemRecord[] {
    const rewards = this.getRewardList(index);
    this.getWorkShop(index)?.setDataValue('reward_List', []);
    this.save();
    return Utils.getRootModel('ItemMgr')?.addItems(rewards) ?? [];
  }
}

const queueOf = (workshop: WorkShopData) => workshop.getDataObj('pickaxe_List') as EncryptArray<EncryptString>;

function refuse(reason: string): -1 {
  Utils.showTip(reason);
  return -1;
}
