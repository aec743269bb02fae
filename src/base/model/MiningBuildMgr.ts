// Mines, which turn pickaxes into minerals. A dig continues while the game is closed; its result waits to be claimed.
import { Define } from '../../core/Define';
import type { EncryptArray } from '../../core/EncryptArray';
import { ItemId } from '../../core/GameEnum';
import { addItemToItemList, type ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { getElapsed } from '../../data/getElapsed';
import { NewDataModule } from '../../data/NewDataModule';
import type { PickaxeRow } from '../../tables/base/PickaxeConfig';
import { watchVideo } from '../../ui/rewards/watchVideo';
import { getGemPrice } from './getGemPrice';
import { MiningData, type MiningRecord } from './MiningData';

/** Chances of the extra reward are in ten-thousandths. */
const FULL_CHANCE = 10000;

export class MiningBuildMgr extends NewDataModule<{ mining_list: MiningRecord[] }> {
  override moduleEncodeKey = 59;

  override initDataKey(): void {
    super.initDataKey();
    this.addArrayDataKey('mining_list', MiningData);
  }

  private get mines(): EncryptArray<MiningData> | undefined {
    return this.getDataObj('mining_list');
  }

  getMining(index: string): MiningData | undefined {
    return this.mines?.getItemByFunc((mine) => mine.getDataValue('mining_id') === index);
  }

  /** Whether any mine was ever used. */
  hasDug(): boolean {
    return (this.mines?.length ?? 0) > 0;
  }

  /** Pickaxe in use; also set while the result waits to be claimed. */
  getMiningPickaxeId(index: string): string | null {
    return this.getMining(index)?.getDataValue('mining_pickaxe_id') ?? null;
  }

  getPreviouPickaxeId(index: string): string | null {
    return this.getMining(index)?.getDataValue('previous_pickaxe_id') ?? null;
  }

  /** Pickaxes that can be used now; the gloves always can. */
  getPickaxeList(): ItemRecord[] {
    return Object.entries(this.ConfigMgr.getPickaxeConfig()).flatMap(([id, { isInfinite }]) => {
      if (isInfinite) return [{ id, quantity: 1, params: 'isInfinite;1' }];
      const quantity = Utils.getRootModel('ItemMgr')?.getItemQuantity(id) ?? 0;
      return quantity > 0 ? [{ id, quantity }] : [];
    });
  }

  private getPickaxe(id: string): PickaxeRow | undefined {
    return this.ConfigMgr.getPickaxeConfig()[id];
  }

  private getPower(key: string): number {
    return Utils.getRootModel('NewTechnologyMgr')?.checkTechnologyPower('ore', key) ?? 0;
  }

  /** Seconds. */
  getPickaxeMiningTime(id: string): number {
    return (this.getPickaxe(id)?.completeTime ?? 0) * (1 - this.getPower('subPickTime') / 100);
  }

  /** Returns 0 without a usable pickaxe, or if the mine is busy or waits to be claimed. */
  startMining(pickaxe: string, index: string): 0 | 1 {
    if (!this.getPickaxe(pickaxe) || this.getMiningPickaxeId(index)) return 0;
    if (!this.getPickaxe(pickaxe)!.isInfinite && !Utils.getRootModel('ItemMgr')?.deductItem(pickaxe, 1)) {
      Utils.showTip('镐子不足！');
      return 0;
    }
    const mine = this.getMining(index) ?? this.addMine(index);
    mine.setValue({ mining_pickaxe_id: pickaxe, mining_start_time: this.PlatformUtils.getServerTime() });
    if (!this.getPreviouPickaxeId(index)) mine.setDataValue('previous_pickaxe_id', pickaxe);
    this.save();
    this.emit('START_MINING', pickaxe, index);
    return 1;
  }

  private addMine(mining_id: string): MiningData {
    return this.mines!.push({
      mining_id,
      mining_start_time: 0,
      mining_pickaxe_id: null,
      previous_pickaxe_id: null,
    });
  }

  /** Seconds, negative when overdue; undefined if the mine is idle. */
  getCompleteLeftTime(index: string): number | undefined {
    const pickaxe = this.getMiningPickaxeId(index);
    if (!pickaxe) return undefined;
    return this.getPickaxeMiningTime(pickaxe) - getElapsed(this, this.getMining(index)!, 'mining_start_time');
  }

  private finishMining(index: string): void {
    const mine = this.getMining(index)!;
    const time = Math.ceil(this.getPickaxeMiningTime(this.getMiningPickaxeId(index)!));
    mine.setDataValue('mining_start_time', mine.getDataValue('mining_start_time') - time);
    this.save();
  }

  getFinishGem(index: string): number {
    return getGemPrice(this.getCompleteLeftTime(index) ?? 0);
  }

  gemMining(index: string, done?: () => void): 0 | 1 {
    if (!this.getMiningPickaxeId(index)) return 0;
    const price = { id: ItemId.GEM, quantity: this.getFinishGem(index) };
    if (price.quantity > 0) {
      if (!Utils.getRootModel('ItemMgr')?.deductItems([price], { fail: (reason) => Utils.showTip(reason) })) return 0;
      this.finishMining(index);
    }
    done?.();
    return 1;
  }

  /** Free until the guide has introduced videos. A video that ends after its dig has no effect. */
  videoMining(index: string, done?: () => void): 0 | 1 {
    if (!this.getMiningPickaxeId(index)) return 0;
    const begun = this.getMining(index)!.getDataValue('mining_start_time');
    const success = () => {
      if (this.getMining(index)!.getDataValue('mining_start_time') === begun) this.finishMining(index);
      done?.();
    };
    const isForVideo = Utils.getRootModel('GuideMgr')?.getFlag('guide_speedup');
    if (isForVideo) watchVideo(Define.EXTRA_REWARD_SCENE.COMPLETE_MINE, success);
    else success();
    return 1;
  }

  /** Returns the granted items; 0 while the dig is running, undefined if the mine is idle. */
  rewardMine(index: string): ItemRecord[] | 0 | undefined {
    const pickaxe = this.getMiningPickaxeId(index);
    if (!pickaxe) return undefined;
    if (this.getCompleteLeftTime(index)! > 0) {
      Utils.showTip('挖矿未完成！');
      return 0;
    }
    const mine = this.getMining(index)!;
    mine.setValue({ mining_start_time: 0, mining_pickaxe_id: null, previous_pickaxe_id: pickaxe });
    this.save();
    const granted = Utils.getRootModel('ItemMgr')?.addItems(this.rollReward(pickaxe)) ?? [];
    this.emit('MINING_OVER', index);
    return granted;
  }

  private rollReward(pickaxe: string): ItemRecord[] {
    const row = this.getPickaxe(pickaxe);
    if (!row) return [];
    const worth = row.pickaxeWorth * (1 + this.getPower('addPickaxeWorth') / 100);
    const [low = 0, high = 0] = row.randomWorth.split(';').map((percent) => (worth * Number(percent)) / 100);
    const reward = toMinerals(Utils.random(Math.max(1, Math.floor(low)), Math.max(1, Math.ceil(high))));
    const [id = '', chance] = row.extraReward.split(';');
    const base = Math.floor((Define.ORE_EXTRA_BASE_VALUE * (100 + this.getPower('addOreExtraWorth'))) / 100);
    const quantity = rollFraction((base * Number(chance)) / FULL_CHANCE);
    if (quantity > 0) addItemToItemList(reward, { id, quantity });
    return reward;
  }
}

/** Splits `worth` into as few minerals as possible, the most valuable first. */
function toMinerals(worth: number): ItemRecord[] {
  return [...Define.ORE_WORTH].reverse().flatMap(({ id, MineWorth }) => {
    const quantity = Math.floor(worth / MineWorth);
    worth -= quantity * MineWorth;
    return quantity > 0 ? [{ id, quantity }] : [];
  });
}

/** Rounds at random: 1.23 becomes 2 in about 23 % of cases, otherwise 1. */
function rollFraction(value: number): number {
  const whole = Math.floor(value);
  return whole + (Utils.random(100) < 100 * (value - whole) ? 1 : 0);
}
