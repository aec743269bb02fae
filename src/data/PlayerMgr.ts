// Player level and experience, player group, and rewards for trying promoted games.
import { Define } from '../core/Define';
import { EncryptUtils } from '../core/EncryptUtils';
import { CommonDataKey, ItemId } from '../core/GameEnum';
import type { ItemRecord } from '../core/helpers/lists';
import { settings } from '../core/settings';
import { Utils } from '../core/Utils';
import type { PlayerLevelRow } from '../tables/items/PlayerLevelConfig';
import { DataModule } from './DataModule';

interface PlayerRecord {
  qq_group: string;
  /** 1 for each promoted game whose reward was paid, by game id. */
  excitation_list: Record<string, number>;
  level: number;
  exp: number;
}

export class PlayerMgr extends DataModule<PlayerRecord> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.PlayerMgr;

  override initDataKey(): void {
    super.initDataKey();
    // The order of these names is part of the save format; add new ones at the end.
    for (const name of ['qq_group', 'excitation_list', 'level', 'exp'] as const) this.addDataKey(name);
  }

  override initData(): void {
    super.initData();
    // The first group listed for the channel wins. A channel without an entry, or with an empty
    // list, gets the group from `settings`.
    const groups = Define.CHANNEL_QQ_GROUP_CONFIG[this.PlatformUtils.getChannelId()];
    this.qq_group = groups?.[0] ?? settings.playerGroup;
  }

  get qq_group(): string {
    return this.getDataByKey('qq_group', settings.playerGroup);
  }

  set qq_group(group: string) {
    this.setDataByKey('qq_group', group, true);
  }

  /** False if a newer version of the game wrote the save. */
  checkDataVersion(): boolean {
    // Negated so that a missing version passes: comparing undefined with a number gives false.
    return !(this.getDataByKey(CommonDataKey.DataVersion) > Define.PLAYER_DATA_VERSION);
  }

  get excitation_list(): Record<string, number> {
    return this.getDataByKey('excitation_list', {});
  }

  isAppExcitation(appId: string): number | undefined {
    return this.excitation_list[appId];
  }

  /**
   * A game already marked returns at once, and `callback` isn't called then. Otherwise the mark is
   * set before the gems are added, and `callback` gets the added items, or an empty list if there
   * is no `ItemMgr`.
   */
  claimAppExcitation(appId: string, callback?: (items: ItemRecord[]) => void): void {
    if (this.isAppExcitation(appId)) return;
    this.excitation_list[appId] = 1;
    // The constant holds the amount in encoded form, so it must be decoded before it can serve as
    // a quantity.
    const quantity = EncryptUtils.quickDecodeInt(Define.EXCITATION_REWARD_GEM);
    const items = Utils.getRootModel('ItemMgr')?.addItems([{ id: ItemId.GEM, quantity }]) ?? [];
    this.save();
    callback?.(items);
  }

  get level(): number {
    // A stored 0 or negative level counts as 1, so the table lookups below never ask for a level
    // under 1.
    return Math.max(this.getIntData('level', 1), 1);
  }

  /** Experience gained since the last level-up. */
  get exp(): number {
    return this.getIntData('exp', 0);
  }

  /** 0 to 1. */
  getExpPercent(): number {
    // Capped because experience keeps growing at the last level: 150 of 100 gives 1, not 1.5.
    return Math.min(this.exp / this.row.upgradeExp, 1);
  }

  getCoinExchangeRate(): number {
    return this.row.coinExchangeRate;
  }

  getRewardMaterialMulti(): number {
    return this.row.rewardMaterialMulti;
  }

  /**
   * One call can raise several levels, and each pays its own reward. If levels 1 and 2 cost 100
   * and 200, a level 1 player with 50 who gains 270 has 320, reaches level 2 with 220 left, then
   * level 3 with 20 left.
   */
  addCacheExp(quantity: number): void {
    let exp = this.exp + quantity;
    for (let next = this.nextRow; next && exp >= this.row.upgradeExp; next = this.nextRow) {
      // Must come before the level is written: `row` follows the stored level and would then give
      // the cost of the new one.
      exp -= this.row.upgradeExp;
      this.setIntData('level', next.level);
      Utils.getRootModel('ItemMgr')?.addItems(
        this.ConfigMgr.getPlayerLevelReward(next),
        Define.ITEM_OBTAIN_WAY.UPGRADE_REWARD,
      );
    }
    // Stores what is left after the last level-up. Without a next level the loop doesn't run and
    // the whole sum stays here.
    this.setIntData('exp', exp, true);
  }

  private get row(): PlayerLevelRow {
    return this.ConfigMgr.getPlayerLevelConfig(this.level)!;
  }

  private get nextRow(): PlayerLevelRow | undefined {
    const next = this.ConfigMgr.getPlayerLevelConfig(this.level + 1);
    // Accepts only a row that is really higher. If the lookup answered a level past the end with
    // the last row, `addCacheExp` would otherwise keep levelling up and paying rewards.
    return next && next.level > this.level ? next : undefined;
  }
}
