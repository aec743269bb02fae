// Upgrades of a run ("TCO"): offers, choices, and the buffs of each level. Saves only what outlives a run; the upgrades
// themselves are saved with the run.
import { EncryptUtils } from '../core/EncryptUtils';
import { RandomKey, StageType } from '../core/GameEnum';
import { Utils } from '../core/Utils';
import { ui } from '../core/ui';
import { parseItems } from '../data/cells';
import { DataModule } from '../data/DataModule';
import { log } from '../engine/log';
import type { StageEndRecord } from '../fight/types';
import type { TCORow } from '../tables/stage/TCOConfig';
import { CARDS, drawAgain, drawOffer, type RandomSource } from './tcoOffer';
import type { UpgradeChoice } from './types';

/**
 * Decides which upgrades a run may offer, draws the cards, and turns the chosen one into buffs on
 * the hero by emitting events. START_TCO filters the known ids and opens the panel;
 * PLAYER_CHOSEN_TCO_ITEM raises the level and swaps the buffs of the old level for those of the
 * new one. Chosen ids and encoded levels stay in memory until ON_STAGE_END clears them, and
 * setTcoInfo can put them back. The saved interval counts are derived from those levels at the end
 * of a run, so counting has to come before clearing.
 */
const { quickDecodeInt, quickEncodeInt } = EncryptUtils;
/**
 * The seed event and the card draws use this same key, so a repeated seed with the same sequence
 * of draws gives the same cards.
 */
const KEY = RandomKey.BattleTco;
const USUAL_WEIGHT = 100;

interface OfferRecord {
  /** Runs since each upgrade was last taken. */
  interval_list: Record<string, number>;
  /** Free rerolls used in this run. */
  stage_free_times: number;
}

export class TCOMgr extends DataModule<OfferRecord> {
  override moduleEncodeKey = 103;
  /**
   * Ids an offer may draw from. Empty until PLAYER_DATA_LOADED; an offer requested earlier finds
   * too few options and ends at once.
   */
  allOptionsList: string[] = [];
  /** Ids, in the order first taken. */
  tcoChosenList: string[] = [];
  /** Encoded level of each upgrade. */
  tcoLevelList: Record<string, number> = {};
  /** Candidates of the open offer. */
  private currOptions: UpgradeChoice[] | undefined;
  /** Cards shown now. */
  private currChoices: UpgradeChoice[] | undefined;

  override onLoad(): void {
    super.onLoad();
    this.on('START_TCO', this.startTCO);
    this.on('PLAYER_CHOSEN_TCO_ITEM', this.onChosenTcoItem);
    this.on('PLAYER_DATA_LOADED', () => {
      this.allOptionsList = this.getTcoOptionList();
    });
    this.on('ON_STAGE_END', this.onStageOver);
    // A room that is replayed after a break offers the same upgrades.
    this.on('BATTLE_RANDOM_SEED_CHANGED', (seed) => Utils.getRootModel('RandomMgr')?.setSeedByKey(KEY, seed));
  }

  override initDataKey(): void {
    super.initDataKey();
    this.addDataKey('interval_list');
    this.addDataKey('stage_free_times');
  }

  override initData(): void {
    super.initData();
    this.setDataByKey('interval_list', {});
    this.initIntData('stage_free_times', 0);
  }

  override onModuleVersionChanged(saved: number, current: number): void {
    super.onModuleVersionChanged(saved, current);
    // Saved counts are reset rather than converted, so upgrades with a battle interval start
    // waiting again from 0.
    this.initData();
  }

  get stage_free_times(): number {
    return this.getIntData('stage_free_times');
  }

  set stage_free_times(times: number) {
    this.setIntData('stage_free_times', times, true);
  }

  addStageFreeTimes(): void {
    this.stage_free_times++;
  }

  /** Rerolls always cost a video. */
  checkIsTcoFree(): boolean {
    return false;
  }

  private row(id: string): TCORow | undefined {
    return this.ConfigMgr.getTcoConfig(id);
  }

  getTcoName(id: string): string {
    return this.row(id)?.name ?? '';
  }

  getTcoDesc(id: string, level: number): string {
    return this.row(id)?.[`desc${level}`] ?? '';
  }

  getTcoLevel(id: string): number {
    // Levels are stored encoded, so read them through here. addTcoItem and the checks count on an
    // id without an entry giving 0.
    return quickDecodeInt(this.tcoLevelList[id]);
  }

  getTcoOptionList(): string[] {
    return Object.values(this.ConfigMgr.getAllTcoOptions())
      .filter(({ unlockStage }) => unlockStage && unlockStage <= 1)
      .map(({ id }) => id);
  }

  canShowTcoOptions(id: string): boolean {
    const { maxLevel, battleInterval } = this.row(id) ?? {};
    const level = this.getTcoLevel(id);
    // An upgrade already held skips the interval, spent and condition checks below; only its top
    // level stops it. A maxLevel of 0 or none means no limit.
    if (level > 0) return !maxLevel || level < maxLevel;
    // With a battleInterval of 3, an upgrade taken in one run is held back for the next three
    // counted runs: its count goes 0, 1, 2, 3 and then passes. An id without a count starts at 0
    // and has to wait too.
    if (battleInterval && (this.getDataByKey('interval_list', {})[id] ?? 0) < battleInterval) return false;
    if (this.isSpent(id)) return false;
    const groups = this.ConfigMgr.getTcoConditionList(id) ?? [];
    // One fulfilled group is enough, but within a group every needed upgrade must have reached its
    // level. No groups means no condition.
    return !groups.length || groups.some((group) => group.every((need) => this.getTcoLevel(need.id) >= need.level));
  }

  /** Whether the upgrade's buff is limited per run, like a second life, and the hero has it or has used it up. */
  private isSpent(id: string): boolean {
    // Without a room or hero there is nothing to ask, and the upgrade counts as not spent.
    // Checking level1 suffices because the caller gets here only at level 0.
    const held = Utils.fieldMgr('RoomMgr')?.hero?.node.get('BuffComponent');
    return parseItems(this.row(id)?.level1, ':').some((buff) => held?.isSpent(buff.id));
  }

  getCanChooseOptions(ids: readonly string[]): UpgradeChoice[] {
    return ids.flatMap((id) => {
      const row = this.row(id);
      if (!row) log.error('未发现三选一选项', id);
      // An unknown id is logged and dropped, so one bad id in a pool does not stop the offer.
      if (!row || !this.canShowTcoOptions(id)) return [];
      const { weight, isRare, isVideo, damageTags } = row;
      return [{ id, weight: weight || USUAL_WEIGHT, isRare: Boolean(isRare), isVideo: Boolean(isVideo), damageTags }];
    });
  }

  startTCO(pool: readonly string[] | undefined, done: () => void, rareChance?: number): void {
    const options = this.getCanChooseOptions(this.allOptionsList);
    // The count comes from the general list even if a pool is given. With two options left, for
    // example, no panel opens, the controls stay untouched and the run goes on through done.
    if (options.length < CARDS) {
      done();
      return;
    }
    this.emit('DISABLE_CTRL');
    this.emit('HERO_STOP_MOVE');
    this.currOptions = options;
    const offer = { pool: pool && this.getCanChooseOptions(pool), rareChance, suits: this.getVideoCardFilter() };
    this.currChoices = drawOffer(options, offer, this.randomSource);
    const over = () => {
      this.emit('BATTLE_TCO_OVER');
      done();
    };
    ui.openPanel('BattleTcoPanel', {
      content: '选一个吧，喵喵',
      dialog: '请从中挑选一项能力',
      choices: this.currChoices,
      tcoChosenList: this.tcoChosenList,
      canRefresh: options.length > CARDS,
      closeCallback: over,
      // The controls were disabled before the panel was requested, so a failed opening has to
      // enable them again before the run continues.
      failCallback: () => {
        this.emit('ENABLE_CTRL');
        over();
      },
    });
  }

  /**
   * Redraws from the options stored when the offer opened; the freshly filtered list serves to
   * fill missing cards. Returns undefined once a card has been chosen or the run has ended.
   */
  refreshChoices(): UpgradeChoice[] | undefined {
    const { currOptions } = this;
    if (!currOptions) return undefined;
    const everything = this.getCanChooseOptions(this.allOptionsList);
    this.currChoices = drawAgain(
      currOptions,
      everything,
      { suits: this.getVideoCardFilter() },
      this.randomSource,
      Utils.random,
    );
    return this.currChoices;
  }

  private get randomSource(): RandomSource {
    // Unlike the other lookups here, this one has no fallback: RandomMgr must exist before an
    // offer is drawn.
    const random = Utils.getRootModel('RandomMgr')!;
    return {
      pick: (list, count) => random.getRandomListWithWeight(KEY, list, count),
      roll: (least, most) => random.random(KEY, least, most),
    };
  }

  /** Filter for the video card: it must match the damage type of the hero's first skill. */
  private getVideoCardFilter(): ((choice: UpgradeChoice) => boolean) | undefined {
    const skill = Utils.getRootModel('ActiveSkillMgr')?.getActiveSkillListByZero();
    // Without a skill there is no filter, and drawOffer then adds no video card. A skill without a
    // config row lets every video card pass.
    if (!skill) return undefined;
    const row = this.ConfigMgr.getActiveSkillConfig(skill);
    return ({ damageTags }) => !row || damageTags === row.damageTags;
  }

  private onChosenTcoItem(id: string): void {
    this.addTcoItem(id, 1);
    // Closes the offer for refreshChoices. The shown cards are kept, since the next event reports
    // them.
    this.currOptions = undefined;
    if (this.currChoices) this.emit('ON_CHOSEN_TCO_ITEM', this.currChoices, id);
    this.emit('ON_TCO_ITEM_CHOSEN', id);
  }

  addTcoItem(id: string, levels: number): void {
    const row = this.row(id);
    if (!row) return;
    // Such an upgrade leaves no level behind: `levels` directly selects the buff column, nothing
    // is removed first, and maxLevel never applies.
    if (row.notRecord) {
      this.changeBuffs(id, levels, 'HERO_ADD_BUFF');
      return;
    }
    const level = this.getTcoLevel(id);
    // At level 2 of 3, adding 2 gives 3. At level 3 of 3 the result is 3 again, and the next line
    // leaves the buffs alone.
    const next = Math.min(level + levels, row.maxLevel || Number.POSITIVE_INFINITY);
    if (next <= level) return;
    // Remove before adding: both levels may list the same buff, and a later removal could take
    // away the new one.
    this.changeBuffs(id, level, 'HERO_REMOVE_BUFF');
    if (!this.tcoChosenList.includes(id)) this.tcoChosenList.push(id);
    this.tcoLevelList[id] = quickEncodeInt(next);
    this.changeBuffs(id, next, 'HERO_ADD_BUFF');
    this.emit('TCO_CHOSEN_LIST_CHANGED');
  }

  /** Format: "buff:count|buff". A level lists all its buffs, not just those added to the level before. */
  private changeBuffs(id: string, level: number, change: 'HERO_ADD_BUFF' | 'HERO_REMOVE_BUFF'): void {
    // "a:2|b" emits a with 2 and b with 1.
    for (const buff of parseItems(this.row(id)?.[`level${level}`], ':')) this.emit(change, buff.id, buff.quantity || 1);
  }

  /** Restores the upgrades of an interrupted run. */
  setTcoInfo(chosen: readonly string[] = [], levels: Readonly<Record<string, number>> = {}): void {
    // Copies, so that later picks do not change the caller's record. The levels must still be
    // encoded, and have to be in place before the loop, which decodes them through getTcoLevel.
    // Buffs are added without removing earlier ones.
    this.tcoChosenList = [...chosen];
    this.tcoLevelList = { ...levels };
    for (const id of Object.keys(levels)) this.changeBuffs(id, this.getTcoLevel(id), 'HERO_ADD_BUFF');
    this.emit('TCO_CHOSEN_LIST_CHANGED');
  }

  private onStageOver({ stageType }: StageEndRecord): void {
    // Must run before the levels are cleared, or every upgrade would count as not taken. Runs of
    // other stage types leave the intervals as they are.
    if (stageType === StageType.MAIN || stageType === StageType.GUIDE) this.countRuns();
    this.tcoChosenList = [];
    this.tcoLevelList = {};
    this.currOptions = undefined;
    this.currChoices = undefined;
    this.stage_free_times = 0;
  }

  private countRuns(): void {
    const runs = this.getDataByKey('interval_list', {});
    // Taken in this run: back to 0. Not taken: one more, so a missing count becomes 1.
    for (const id of this.allOptionsList) runs[id] = this.getTcoLevel(id) > 0 ? 0 : (runs[id] ?? 0) + 1;
  }
}
