// Active skills that the hero learns in a run, and the points that they cost. Dealing and taking damage gives energy,
// which turns into points.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { EncryptUtils } from '../../core/EncryptUtils';
import { RandomKey } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { ui } from '../../core/ui';
import type { Hero } from '../fighters/hero/Hero';
import type { ActiveSkillData } from '../types';

/**
 * Keeps the hero's learned skills with their levels, and the points and energy behind them, and
 * draws the skills to choose from. Energy becomes points in addSkillEnergy, the cast methods spend
 * them and pass the cast on to the hero. Points, energy, maximum and levels are held encoded, so
 * they must be read and written through the accessors or the two quick functions. The setters also
 * send the events that report the new values.
 */
const { quickDecodeInt, quickEncodeInt } = EncryptUtils;
/**
 * The random stream of the offers; drawOffer draws from it and a new battle seed resets it.
 */
const KEY = RandomKey.SkillTco;
const MAX_POINTS = 10;
const CARDS = 3;
/** Five pieces of equipment together could otherwise lower it to 0. */
const LEAST_ENERGY_PER_POINT = 100;
const SPEECH = '选择一项技能，喵喵喵喵';

export class ActiveSkillMgr extends BaseModule {
  /** In the order of learning; levels are encoded. */
  skillList: { id: string; level: number }[] = [];
  /** Skills that can be offered in this stage. */
  skillOptions: string[] = [];
  private points = 0;
  private energy = 0;
  /**
   * Encoded from the start, because the getter decodes it even before init has run.
   */
  private mostPoints = quickEncodeInt(MAX_POINTS);

  override onLoad(): void {
    this.initSkillOptions();
    this.on('START_SKILL_TCO', this.startSkillTco);
    this.on('ADD_ACTIVE_SKILL_ENERGY', this.addSkillEnergy);
    this.on('ADD_ACTIVE_SKILL_POINT', this.addSkillPoint);
    this.on('ACTIVE_SKILL_GUIDE', () => this.addSkillPoint(1));
    this.on('BATTLE_RANDOM_SEED_CHANGED', this.onBattleRandomSeedChanged);
  }

  /** Call it when the hero exists, because she gets the saved skills. */
  init({ skillPoint = 0, skillEnergy = 0, skillPointMax = MAX_POINTS, skillList = [] }: ActiveSkillData = {}): void {
    this.skillList = [];
    this.skillPoint = skillPoint;
    this.skillEnergy = skillEnergy;
    this.skillPointMax = skillPointMax;
    // Saved levels are still encoded, so they are decoded before addActiveSkill encodes them
    // again. Learning them anew this way also hands each skill to the hero.
    for (const { id, level } of skillList) this.addActiveSkill(id, quickDecodeInt(level));
  }

  getSaveData(): Required<ActiveSkillData> {
    const { skillList, skillPoint, skillEnergy, skillPointMax } = this;
    // Copies the entries, so later level changes don't reach data already saved. Levels stay
    // encoded in it, while points and energy are plain numbers.
    return { skillList: skillList.map((skill) => ({ ...skill })), skillPoint, skillEnergy, skillPointMax };
  }

  private get hero(): Hero | undefined {
    return Utils.fieldMgr('BattleMgr')?.getRoomMgr()?.getHero();
  }

  get skillPoint(): number {
    return quickDecodeInt(this.points);
  }

  set skillPoint(points: number) {
    this.points = quickEncodeInt(points);
    this.emit('ACTIVE_SKILL_POINT_CHANGED', points);
  }

  get skillEnergy(): number {
    return quickDecodeInt(this.energy);
  }

  set skillEnergy(energy: number) {
    this.energy = quickEncodeInt(energy);
    this.emit('ACTIVE_SKILL_ENERGY_CHANGED', energy);
  }

  get skillPointMax(): number {
    return quickDecodeInt(this.mostPoints);
  }

  set skillPointMax(most: number) {
    this.mostPoints = quickEncodeInt(most);
    this.emit('ACTIVE_SKILL_POINT_MAX_CHANGED', most);
  }

  isSkillPointFull(): boolean {
    return this.skillPoint >= this.skillPointMax;
  }

  private get energyPerPoint(): number {
    const energy = this.hero?.getProperty('skillEnergyUnit') ?? Define.ACTIVE_SKILL_ENERGY_PER_POINT;
    // An energy unit of 60 would count as 100. Without a hero the default from Define is used.
    return Math.max(LEAST_ENERGY_PER_POINT, energy);
  }

  getEnergyProgress(): number {
    return this.skillEnergy / this.energyPerPoint;
  }

  /** Has no effect while the points are full. */
  addSkillEnergy(amount: number): void {
    // With a unit of 200, 150 energy and 300 more make 450: two points, and 50 are kept. At 9 of
    // 10 points the same 450 would give 11, so the points stop at 10 and the energy falls to 0.
    if (this.isSkillPointFull()) return;
    const unit = this.energyPerPoint;
    const energy = this.skillEnergy + amount;
    const points = this.skillPoint + Math.floor(energy / unit);
    const isFull = points >= this.skillPointMax;
    // Set only if a point was gained, so that smaller gains send no event about points.
    if (energy >= unit) this.skillPoint = isFull ? this.skillPointMax : points;
    this.skillEnergy = isFull ? 0 : energy % unit;
  }

  addSkillPoint(count: number): void {
    this.skillPoint = Math.min(this.skillPointMax, this.skillPoint + count);
  }

  canCosumeSkillPoint(cost: number): 0 | 1 {
    return this.skillPoint >= cost ? 1 : 0;
  }

  cosumeSkillPoint(cost: number): 0 | 1 {
    if (!this.canCosumeSkillPoint(cost)) return 0;
    this.skillPoint -= cost;
    return 1;
  }

  // Casting: 1 means yes, 0 no

  /** Undefined while the hero leaves a room, because the skill would be wasted. */
  private get caster(): Hero | undefined {
    const { hero } = this;
    // True here means that the way to the next room is open. Both the checks and the casts use
    // this getter, so they agree on it.
    return hero?.RoomMgr?.canGotoNextRoom ? undefined : hero;
  }

  canCastActiveSkill(cost: number): 0 | 1 {
    // Without a caster the chain gives undefined, which becomes 0 here.
    return (this.canCosumeSkillPoint(cost) && this.caster?.canCastActiveSkill()) || 0;
  }

  castActiveSkill(skillId: string, cost: number): 0 | 1 {
    const { caster } = this;
    // The caster is checked first, so no points are spent when there is none.
    return caster && this.cosumeSkillPoint(cost) ? caster.castActiveSkill(skillId) : 0;
  }

  canCastUltSkill(cost: number): 0 | 1 {
    return (this.canCosumeSkillPoint(cost) && this.caster?.canCastUltSkill()) || 0;
  }

  castUltSkill(cost: number): 0 | 1 {
    const { caster } = this;
    return caster && this.cosumeSkillPoint(cost) ? caster.castUltSkill() : 0;
  }

  hasUntriedSkill(): boolean {
    const { hero } = this;
    // Compared with false, because without a hero the result is undefined and the answer must be
    // no.
    return this.skillList.length > 0 && hero?.isDead() === false && !hero.skillTimes;
  }

  getSkillLevel(skillId: string): number {
    return quickDecodeInt(this.skillList.find(({ id }) => id === skillId)?.level);
  }

  /** The first learned skill. */
  getActiveSkillListByZero(): string {
    return this.skillList[0]?.id ?? '';
  }

  addActiveSkill(skillId: string, levels = 1): void {
    const held = this.skillList.find(({ id }) => id === skillId);
    if (held) {
      // The levels are added to those held: level 2 and one more give 3. The event and the hero
      // get the new level, not the difference.
      const level = quickDecodeInt(held.level) + levels;
      held.level = quickEncodeInt(level);
      this.emit('ACTIVE_SKILL_LEVEL_CHANGED', skillId, level);
      this.hero?.onActiveSkillLevelChanged(skillId, level);
      return;
    }
    this.skillList.push({ id: skillId, level: quickEncodeInt(levels) });
    // The hero gets the skill before the event is sent, so listeners find it with her already.
    this.hero?.addActiveSkill(skillId, levels);
    this.emit('ACTIVE_SKILL_ADDED', skillId, levels);
  }

  initSkillOptions(): void {
    const stage = Utils.getRootModel('AdventureMgr')?.curr_stage ?? 1;
    const rows = Utils.getRootModel('ConfigMgr')?.getAllActiveSkillList() ?? {};
    // The stage must be beyond unlockStage: a skill with 3 is offered from stage 4, one without a
    // value from stage 1.
    const isOpen = (id: string) => Boolean(rows[id]!.valid) && (rows[id]!.unlockStage ?? 0) < stage;
    this.skillOptions = Object.keys(rows).filter(isOpen);
  }

  startSkillTco(pool: readonly string[] | undefined, done?: () => void): void {
    // The first offer may come from a given pool, but a refresh draws from skillOptions, so
    // canRefresh depends on those. The callback serves for closing and for a failure to open, so
    // whoever waits for it goes on in both cases.
    ui.openPanel('SkillTcoPanel', {
      content: SPEECH,
      choices: this.drawOffer(pool ?? this.skillOptions),
      canRefresh: this.skillOptions.length > CARDS,
      ...(done && { closeCallback: done, failCallback: done }),
    });
  }

  refreshChoices(): string[] {
    return this.drawOffer(this.skillOptions);
  }

  /** Skills that need a video come first. */
  drawOffer(source: readonly string[]): string[] {
    const config = Utils.getRootModel('ConfigMgr');
    const random = Utils.getRootModel('RandomMgr');
    if (!random) return [];
    // Ids without a config row are dropped before the draw, so they can't take up a card.
    const known = source.filter((id) => config?.getActiveSkillConfig(id));
    const isVideo = (id: string) => config?.getActiveSkillConfig(id)?.isVideo === 1;
    // At most one card needs a video. With two such skills and five others the offer is one and
    // two; with none of them, all three cards come from the others.
    const video = random.getRandomListByCount(KEY, known.filter(isVideo), 1);
    const others = known.filter((id) => !isVideo(id));
    return [...video, ...random.getRandomListByCount(KEY, others, CARDS - video.length)];
  }

  onChosenActiveSkill(skillId: string): void {
    // Adds one level, so choosing a skill she already has raises it.
    this.addActiveSkill(skillId);
    this.emit('ON_ACTIVE_SKILL_CHOSEN', skillId);
  }

  /** A room that is played again offers the same skills. */
  private onBattleRandomSeedChanged(seed: number): void {
    Utils.getRootModel('RandomMgr')?.setSeedByKey(KEY, seed);
  }
}
