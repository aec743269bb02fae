// Records that the parts of a fight exchange. `position` is in field coordinates, where y is depth (1000 to 1600). A
// node's own y is half of that.
import type { BattleResult, StageType } from '../core/GameEnum';
import type { Circle, Line, Polygon, Rect } from '../core/helpers/geometry';
import type { ItemRecord } from '../core/helpers/lists';
import type { Range } from '../data/cells';
import type { Component } from '../engine/component';
import type { Node, Point } from '../engine/node';
import type { Afterimage } from '../engine/visuals/Figure';
import type { CharacterRow } from '../tables/battle/CharacterConfig';
import type { RangeTipRow } from '../tables/battle/RangeTipConfig';
import type { RoomRow } from '../tables/stage/RoomConfig';
import type { TriggerRow } from '../tables/stage/TriggerConfig';
import type { Character } from './fighters/Character';
import type { Role } from './fighters/Role';

/** Data for creating any role. */
export interface RoleRecord {
  templateId?: string | undefined;
  /** Name of the prefab; set by the manager that spawns the role. */
  prefab?: string | undefined;
  roleId?: string | undefined;
  /** 'hero' or 'enemy'. Roles without a group belong to no side. */
  group?: string | undefined;
  dir?: Point | undefined;
  scale?: number | undefined;
  /** False for a hero shown in a panel. */
  isInBattle?: boolean | undefined;
}

export interface Weapon {
  /** Key in the equipment table. */
  id: string;
  level: number;
}

type CharacterCells = Partial<Omit<CharacterRow, 'skills' | 'defaultBuffs' | 'prefab' | 'scale'>>;

/** Data for creating a character: its table row, and values from the room and the script. */
export interface SpawnRecord extends RoleRecord, CharacterCells {
  position?: Point;
  skillList?: readonly string[];
  buffList?: readonly string[];
  level?: number;
  /** 100 is the normal rate. */
  attackSpeed?: number;
  damageReduction?: number;
  /** Seconds until it disappears; 0: no limit. */
  lifeTime?: number;
  buffFlag?: Record<string, number>;
  /** Trigger that has spawned it and counts it. */
  spawnTriggerId?: string | number;
  launcherId?: string;
  /** Key of a chest in `BattleBoxConfig`. */
  boxId?: string;
  skinId?: string;
  /** Id of an owned piece of equipment, or a weapon with its level. */
  weapon?: Weapon | string | undefined;
  ultSkill?: string;
}

/** Parameters of an attack effect. Read-only, because all its targets share them. Missing multipliers count as 1. */
export interface AttackParams {
  readonly targetList: readonly Role[];
  /** A tag that occurs twice counts twice. */
  readonly tagList: readonly string[];
  readonly dir?: Point;
  readonly attackMulti?: number;
  readonly critMulti?: number;
  readonly repelMulti?: number;
  readonly strikeMulti?: number;
  readonly stiffMulti?: number;
  /** Share of the attack that is added to the damage, regardless of all protection. */
  readonly realDamageMulti?: number;
  readonly cantBeDodge?: number;
  /** Set for reflected damage, which isn't reflected again. */
  readonly cantBeReturn?: boolean;
  /** Hit stop in seconds, for attacker and targets. */
  readonly pauseTime?: number;
  /** Highest value of all targets; shortens the attacker's dash. */
  readonly antiRepel?: number;
  /** Rotation of the hit effect in degrees. */
  readonly effectAngle?: number | undefined;
  readonly shake?: number;
  readonly isFixDir?: number;
  readonly resetRepel?: number;
  readonly hitEffect?: string;
  readonly damageNumEffect?: string;
  readonly damageCritEffect?: string;
  readonly ultEnergy?: number;
  /** Name of the source in the damage statistics. */
  readonly damagesStatisticsTag?: string;
}

export interface DamageResult {
  /** Set it to 0 to cancel the hit. */
  damage: number;
  /** Hit points actually lost; set when the damage has been applied. */
  realDamage?: number;
  isCrit?: boolean;
  isDodge?: boolean;
}

/** Shape of a body or an attack range, in field coordinates. */
export type FieldShape =
  | { shape: 'circle'; circle: Circle }
  | { shape: 'rect'; rect: Rect }
  | { shape: 'polygon'; polygon: Polygon }
  | { shape: 'line'; line: Line }
  | { shape: 'point'; point: Point };

export interface EffectRequest extends RoleRecord {
  templateId: string;
  /** Required, except for effects on the UI layer. */
  launcher?: Role | undefined;
  /** Offset from the launcher's node, in that node's coordinates. */
  position?: Point;
  /** Parent of the effect, instead of a layer of the room. */
  parent?: Node;
  /** Degrees. */
  angle?: number;
  zIndex?: number;
  /** Seconds. */
  duration?: number;
  /** Returns the node to a pool afterwards. */
  useCache?: boolean;
  /** Amount to show, for numbers of damage or healing. */
  value?: number;
  /** Whether the hit was critical. */
  isCrit?: boolean;
  /** Colour of the splinters; only set if the hit was deadly. */
  color?: number | undefined;
  initCallback?: (effect: Role) => void;
  removeCallback?: () => void;
}

export interface UnitRequest extends RoleRecord {
  templateId: string;
  launcher: Role;
  position: Point;
  attack?: number;
  defence?: number;
  repel?: number;
  crit?: number;
  strike?: number;
  stiff?: number;
  lifeTime?: number;
  initCallback?: (unit: Role) => void;
}

/** Bullets have no table, so the request contains what a row would. */
export interface BulletRequest extends UnitRequest {
  prefab: string;
  attackEffect?: string;
  zIndexOffset?: number;
}

export interface RangeTipRequest {
  tipId?: string;
  launcher: Role;
  dir: Point;
  /** Set by the manager. */
  templateId?: string;
  prefab?: string;
  config?: Partial<RangeTipRow>;
  rangeInfo?: Range;
  showTime?: number;
  isDebug?: boolean;
}

export interface GhostRequest {
  /** Picture and pose of the character at that moment. */
  texture: Pick<Afterimage, 'bundle' | 'look'>;
  target: Character;
}

export interface BarrierRequest extends RoleRecord {
  templateId: string;
  position: Point;
  roomConfig: RoomRow;
}

export interface DropRecord {
  prefab: string;
  itemData: ItemRecord;
  /** In node coordinates of the room. */
  position: Point;
  dropOffset?: Point;
}

export interface TriggerRequest {
  /** Row of the trigger table. Without it, `config` replaces the row. */
  triggerId?: string;
  config?: Omit<TriggerRow, 'id'>;
  position: Point;
  params?: readonly string[];
  randomSeed?: number;
  /** Handles verbs that the trigger itself doesn't have. */
  target?: Component;
  /** Set by the manager. */
  prefab?: string;
  dynamicId?: number;
}

/** Damage dealt by one source in this run, in hit points. */
export interface DamageRecord {
  damageTag: string;
  realDamage: number;
}

export interface StatisticsData {
  damageList: DamageRecord[];
  ultSkillTimes: number;
  killCountList: Record<string, number>;
  killCount: number;
  totalTime: number;
  reviveTimes: number;
}

export interface ActiveSkillData {
  /** Levels are encoded. */
  skillList?: { id: string; level: number }[];
  skillPoint?: number;
  skillEnergy?: number;
  skillPointMax?: number;
}

export interface SpecialEventData {
  chosenBuffList: ItemRecord[];
  eventInterval: Record<string, number>;
  experienceData?: { skin: string; weapon: Weapon; canUseCount: number };
}

/** Field of the wheel of fortune, drawn by weight. */
export type WheelEntry = ItemRecord & { weight: number };

/** Saved run that can be continued. The order of the keys is part of the save format. */
export interface RunRecord {
  stageIndex: number;
  stageType: StageType;
  stageRecord: number;
  currRoomIndex: number;
  randomSeed: number;
  heroHp: number;
  heroId: string;
  skillTimes: number;
  buffFlag: Record<string, number>;
  tcoChosenList: string[];
  tcoLevelList: Record<string, number>;
  /** Quantities are encoded. */
  dropBuffList: ItemRecord[];
  dropItemList: ItemRecord[];
  specialEventData: SpecialEventData | undefined;
  params: Record<string, unknown>;
  activeSkill: ActiveSkillData;
  rescueData: unknown;
  statisticsData: StatisticsData;
  skipInitRoom: number;
  heroFightPoint: number;
  /** Reward scenes of the videos watched in this room. */
  watched?: string[];
}

export interface StageEndRecord {
  result: BattleResult;
  stageIndex: number;
  stageType: StageType;
  /** Number of finished normal rooms. */
  stageRecord: number;
  heroId: string;
  heroFightPoint: number;
  skillTimes: number;
  totalTime: number;
  killCount: number;
  /** 1 for each star that was won. */
  starList: number[];
  rescueCount: number;
}

/** Object that can be added to a layer of the room. */
export interface RoomObject extends Component {
  onAddToRoom(): void;
}
