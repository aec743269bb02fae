// The ledger of a run: all that it has won so far, from the moment it drops, wherever it still lies. It is paid out once,
// when the run ends.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { EncryptUtils } from '../../core/EncryptUtils';
import { ItemId, type StageType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { itemMgr } from '../neighbours';

const { quickDecodeInt, quickEncodeInt } = EncryptUtils;

export class ItemDropMgr extends BaseModule {
  /** Quantities are held bent, here and in the saved run. */
  dropItemList: ItemRecord[] = [];
  dropBuffList: ItemRecord[] = [];
  readonly coinType = ItemId.COIN;

  override onLoad(): void {
    this.on('DROP_PLAYER_EXP', (quantity) => this.addDropItem({ id: Define.ITEM_ID.EXP, quantity }));
  }

  init(_stageIndex: number, _stageType: StageType): void {
    this.dropItemList = [];
    this.dropBuffList = [];
    this.emit('UPDATE_ITEM_DROP_COIN', this.coinType);
  }

  /** Goes on with the ledger of a run that was left. */
  setDropData(items: readonly ItemRecord[] = [], buffs: readonly ItemRecord[] = []): void {
    this.dropItemList = [...items];
    for (const item of this.getDropItemList()) this.emit('DROP_ITEM_UPDATE_QUANTITY', item);
    this.dropBuffList = [...buffs];
    itemMgr()?.addItems(buffs.map(plain));
  }

  addDropItem(item: ItemRecord): void {
    const quantity = item.quantity || 1;
    const known = this.find(item);
    if (known) {
      known.quantity = quickEncodeInt(quickDecodeInt(known.quantity) + quantity);
      return;
    }
    const entry = { id: item.id, quantity: quickEncodeInt(quantity), params: item.params };
    this.dropItemList.push(entry);
    this.emit('ON_BATTLE_ITEM_DROP', entry);
  }

  addDropItems(items: readonly (ItemRecord | undefined)[]): void {
    for (const item of items) if (item) this.addDropItem(item);
  }

  addDropCoin(coins: ItemRecord): void {
    this.addDropItem(coins);
  }

  addDropBuff({ id, quantity = 1, params }: ItemRecord): void {
    const known = this.dropBuffList.find((buff) => buff.id === id && buff.params === params);
    if (known) known.quantity = quickEncodeInt(quickDecodeInt(known.quantity) + quantity);
    else this.dropBuffList.push({ id, quantity: quickEncodeInt(quantity), params });
  }

  /** With `settles`, coins come with what the hero's settlement bonus adds. */
  getDropItemList(settles = false): ItemRecord[] {
    const bonus = settles ? this.heroProperty('settleCoinMulti') : 0;
    return this.dropItemList.map((entry) => {
      const item = plain(entry);
      if (item.id === this.coinType) item.quantity += Math.round((item.quantity * bonus) / 100);
      return item;
    });
  }

  getDropItemQuantity(id: string, params?: string): number {
    return quickDecodeInt(this.find({ id, quantity: 1, params })?.quantity);
  }

  private find(item: ItemRecord): ItemRecord | undefined {
    return this.dropItemList.find(({ id, params }) => id === item.id && (params || '') === (item.params || ''));
  }

  private heroProperty(name: string): number {
    return Utils.getRootModel('BattleField', 'BattleMgr')?.getHero()?.getProperty(name) ?? 0;
  }
}

const plain = ({ id, quantity, params }: ItemRecord): ItemRecord => ({
  id,
  quantity: quickDecodeInt(quantity),
  params,
});
