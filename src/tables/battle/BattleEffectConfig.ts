// Visual effects in battle: damage numbers, sparks, shields, ground marks, banners.
import { later } from '../table';

/**
 * Most flags come from the presets below, and the config at the end adds the two animation flags.
 * An unset flag is simply missing.
 */
export interface BattleEffectRow {
  /** Name under prefabs/effect/. */
  prefab: string;
  // Layer of the effect; the first one set counts. By default it is among the characters.
  isUi?: number;
  /**
   * Checked after isUi and before isTopLayer.
   */
  isGround?: number;
  isTopLayer?: number;
  /**
   * Last in the order, so it has no say when another layer flag is set: battle_effect_snowstorm
   * sets isUi, isTopLayer and isOnBody, and lands in the UI layer.
   */
  isOnBody?: number;
  /** Independent of the layer. The effect always faces right, so that its text stays readable. */
  isOnHpBar?: number;
  /**
   * Set by the presets for effects on or near a character. ABOVE and SCREEN leave it out, so
   * damage numbers and banners don't depend on who caused them.
   */
  byLauncherBodySize?: number;
  /**
   * Used on effects of the ground and top layers, such as battle_effect_uavmedic, which are not
   * attached to a body and would otherwise stay where they began.
   */
  isFollow?: number;
  isFollowDir?: number;
  /**
   * Set together with removeOnAnimOver by the config below; an effect that had only one of them
   * would either linger or wait for someone to start it.
   */
  playAnimOnLoad?: number;
  removeOnAnimOver?: number;
  /** -1: behind the character. */
  zIndex?: number;
  /**
   * Text to show. One prefab serves several messages this way: battle_effect_powerup_g carries a
   * different text for defend_up, dodge_up, health_up and speed_up.
   */
  params?: string;
  animationName?: string;
}

const ABOVE = { isTopLayer: 1 };
/**
 * For hits: above the characters.
 */
const SPARK = { isTopLayer: 1, byLauncherBodySize: 1 };
const SCREEN = { isUi: 1 };
/**
 * Attached to the character. Entries that need to lie behind it add zIndex -1, as
 * battle_effect_boilingblood does.
 */
const BODY = { isOnBody: 1, byLauncherBodySize: 1 };
const GROUND = { isGround: 1, byLauncherBodySize: 1 };
/**
 * Sets no layer flag, so the effect falls back to the layer of the characters.
 */
const FIELD = { byLauncherBodySize: 1 };
/**
 * For effects with a text. Compared with BODY it adds isOnHpBar, without which the words could be
 * mirrored together with the character.
 */
const LABEL = { isOnBody: 1, isOnHpBar: 1, byLauncherBodySize: 1 };

/** Without `prefab`, an effect uses the prefab with its own id. */
const effects = (): Record<string, Partial<BattleEffectRow>> => ({
  DamageNum: ABOVE,
  HeroDamageNum: ABOVE,
  CritDamageNum: ABOVE,
  SkillDamageNum_fire: ABOVE,
  SkillDamageNum_blood: ABOVE,
  SkillDamageNum_lighting: ABOVE,
  SkillDamageNum_ice: ABOVE,
  SkillDamageNum_wind: ABOVE,
  SkillDamageNum_poison: ABOVE,
  SkillDamageNum_thorns: ABOVE,
  BuffSuicideDamageNum: ABOVE,
  HealNum: ABOVE,
  DamageMiss: ABOVE,
  HitEffect01: FIELD,
  MissionStart: SCREEN,
  RoomOver: { ...SCREEN, prefab: 'EnemyClear' },
  BossCome: SCREEN,
  BossComeLong: SCREEN,
  BossBuffTip: SCREEN,
  InvincibleSheild: BODY,
  InvincibleSheildloop: BODY,
  DmgReductionSheildloop: BODY,
  battle_effect_hit_1: SPARK,
  battle_effect_hit_1_2: SPARK,
  battle_effect_hit_2: SPARK,
  battle_effect_hit_2_2: SPARK,
  battle_effect_hit_2_3: SPARK,
  battle_effect_hit_2_4: SPARK,
  battle_effect_hit_2_5: SPARK,
  battle_effect_hit_2_6: SPARK,
  battle_effect_hit_3: SPARK,
  battle_effect_hit_3_2: SPARK,
  battle_effect_hit_4: SPARK,
  battle_effect_skilltip_wei: { isOnHpBar: 1, isFollowDir: 1 },
  battle_effect_skillRedGhost: BODY,
  battle_effect_zadi: GROUND,
  battle_effect_heal: BODY,
  battle_effect_powerup: BODY,
  battle_effect_powerup_r: BODY,
  battle_effect_powerup_g: BODY,
  battle_effect_powerup_y: BODY,
  skillDrainSoul: { ...BODY, prefab: 'battle_effect_drainsoul' },
  skillGoldShield: { ...BODY, prefab: 'battle_effect_Sheild' },
  skillGoldShield2: { ...BODY, prefab: 'battle_effect_Sheild2' },
  skillStress: { ...BODY, prefab: 'battle_effect_speedline', isFollowDir: 1 },
  attack_up: { ...LABEL, prefab: 'battle_effect_powerup_r', params: '攻击提升' },
  defend_up: { ...LABEL, prefab: 'battle_effect_powerup_g', params: '减伤提升' },
  dodge_up: { ...LABEL, prefab: 'battle_effect_powerup_g', params: '闪避提升' },
  crit_up: { ...LABEL, prefab: 'battle_effect_powerup_r', params: '暴击提升' },
  health_up: { ...LABEL, prefab: 'battle_effect_powerup_g', params: '生命提升' },
  speed_up: { ...LABEL, prefab: 'battle_effect_powerup_g', params: '移速提升' },
  critdmg_up: { ...LABEL, prefab: 'battle_effect_powerup_r', params: '暴伤提升' },
  battle_effect_drainblood: BODY,
  battle_effect_boilingblood: { ...BODY, zIndex: -1 },
  battle_effect_blackfire: BODY,
  battle_effect_circulation: BODY,
  battle_effect_blackelectricity: { ...BODY, zIndex: -1 },
  battle_effect_quantum: { isOnBody: 1 },
  battle_effect_uavmedic: { ...GROUND, isFollow: 1 },
  battle_effect_bomb: FIELD,
  resurrection_revive: { ...SPARK, prefab: 'battle_effect_powerup_g', isOnHpBar: 1, isFollow: 1, params: '神之庇佑！' },
  battle_effect_darkfire: BODY,
  battle_effect_roundlightning: { ...SPARK, isFollow: 1 },
  battle_effect_wave: GROUND,
  battle_effect_magicarray: GROUND,
  battle_effect_magicarray2: GROUND,
  battle_effect_snowstorm: { ...SPARK, isUi: 1, isOnBody: 1 },
  battle_effect_Thorns: BODY,
});

/** Its owner replays this effect, so it stays hidden in between. */
const REPLAYED = 'battle_effect_circulation';

/**
 * The order of the spreads matters. The id comes first as the default prefab, so an entry can
 * replace it: RoomOver ends up with EnemyClear, while BossCome keeps BossCome. The animation flags
 * come last and override whatever an entry says. The replayed effect gets neither flag, since
 * removal after the first run would leave its owner nothing to replay.
 */
export const BattleEffectConfig: Record<string, BattleEffectRow> = later(() => Object.fromEntries(Object.entries(effects()).map(([id, effect]) => [id, { prefab: id, ...effect, ...(id === REPLAYED ? {} : { playAnimOnLoad: 1, removeOnAnimOver: 1 }) }])));
