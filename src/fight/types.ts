// The records that the parts of a fight hand to each other. Two places are told apart: `position` is a place on the field,
// where y is depth (1000 to 1600); a node's own y is half of that.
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

/** What every role is made from. */
export interface RoleRecord {
  templateId?: string | undefined;
  /** Name of the prefab; the manager of its kind fills it in. */
  prefab?: string | undefined;
  roleId?: string | undefined;
  /** 'hero' or 'enemy'; without one it takes no side. */
  group?: string | undefined;
  dir?: Point | undefined;
  scale?: number | undefined;
  /** False for a hero who is only shown in a panel. */
  isInBattle?: boolean | undefined;
}

export interface Weapon {
  /** Kind of equipment, a key of its table. */
  id: string;
  level: number;
}

type CharacterCells = Partial<Omit<CharacterRow, 'skills' | 'defaultBuffs' | 'prefab' | 'scale'>>;

/** What a character is made from: its table row, and what the room and the sender add. */
export interface SpawnRecord extends RoleRecord, CharacterCells {
  position?: Point;
  skillList?: readonly string[];
  buffList?: readonly string[];
  level?: number;
  /** 100 is the normal rate. */
  attackSpeed?: number;
  damageReduction?: number;
  /** Seconds until it leaves; 0: it stays. */
  lifeTime?: number;
  buffFlag?: Record<string, number>;
  /** Of the trigger that counts it. */
  spawnTriggerId?: string | number;
  launcherId?: string;
  /** What a chest holds. */
  boxId?: string;
  skinId?: string;
  /** The one piece that the player wears, by its name, or a weapon of its own. */
  weapon?: Weapon | string | undefined;
  ultSkill?: string;
}

/** One firing of an attack effect, shared by all it reaches: nobody changes it. Absent multipliers are 1. */
export interface AttackParams {
  readonly targetList: readonly Role[];
  /** May hold a tag twice, which then counts twice. */
  readonly tagList: readonly string[];
  readonly dir?: Point;
  readonly attackMulti?: number;
  readonly critMulti?: number;
  readonly repelMulti?: number;
  readonly strikeMulti?: number;
  readonly stiffMulti?: number;
  /** Share of the attack that comes on top, past all protection. */
  readonly realDamageMulti?: number;
  readonly cantBeDodge?: number;
  /** Damage that was returned is not returned again. */
  readonly cantBeReturn?: boolean;
  /** Seconds for which attacker and targets freeze. */
  readonly pauseTime?: number;
  /** The highest among the targets; it shortens the attacker's dash. */
  readonly antiRepel?: number;
  /** Degrees by which the hit effect is turned. */
  readonly effectAngle?: number;
  readonly shake?: number;
  readonly isFixDir?: number;
  readonly resetRepel?: number;
  readonly hitEffect?: string;
  readonly damageNumEffect?: string;
  readonly damageCritEffect?: string;
  readonly ultEnergy?: number;
  /** The source's name in the table of damage dealt. */
  readonly damagesStatisticsTag?: string;
}

export interface DamageResult {
  /** Set to 0 by whoever cancels the hit. */
  damage: number;
  /** Hit points really lost, once they are. */
  realDamage?: number;
  isCrit?: boolean;
  isDodge?: boolean;
}

/** Where a body or a reach lies on the field. */
export type FieldShape =
  | { shape: 'circle'; circle: Circle }
  | { shape: 'rect'; rect: Rect }
  | { shape: 'polygon'; polygon: Polygon }
  | { shape: 'line'; line: Line }
  | { shape: 'point'; point: Point };

export interface EffectRequest extends RoleRecord {
  templateId: string;
  /** Without one only effects on the screen are shown. */
  launcher?: Role | undefined;
  /** Offset from the launcher's node, in its own space. */
  position?: Point;
  /** A node to hang on in place of the room's layers. */
  parent?: Node;
  /** Degrees. */
  angle?: number;
  zIndex?: number;
  /** Seconds. */
  duration?: number;
  /** Its node is used again. */
  useCache?: boolean;
  /** The number that a damage tip shows. */
  value?: number;
  /** Of the blow that it belongs to. */
  isCrit?: boolean;
  /** Of what flies off, when it was the last blow. */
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

/** Bullets have no table: the request brings what a row would. */
export interface BulletRequest extends UnitRequest {
  prefab: string;
  attackEffect?: string;
  zIndexOffset?: number;
}

export interface RangeTipRequest {
  tipId?: string;
  launcher: Role;
  dir: Point;
  /** Filled in by the manager. */
  templateId?: string;
  prefab?: string;
  config?: Partial<RangeTipRow>;
  rangeInfo?: Range;
  showTime?: number;
  isDebug?: boolean;
}

export interface GhostRequest {
  /** What the character looked like at that moment. */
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
  /** In the room's own space, as drawn. */
  position: Point;
  dropOffset?: Point;
}

export interface TriggerRequest {
  /** Or `config`, for a trigger without a row. */
  triggerId?: string;
  config?: Omit<TriggerRow, 'id'>;
  position: Point;
  params?: readonly string[];
  randomSeed?: number;
  /** Answers the verbs that the trigger itself does not know. */
  target?: Component;
  /** Filled in by the manager. */
  prefab?: string;
  dynamicId?: number;
}

/** Hit points that one source of damage took in this run. */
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
  /** Levels are held encoded. */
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

/** A field of the wheel; the heavier, the more often it wins. */
export type WheelEntry = ItemRecord & { weight: number };

/** A run that can be gone on with, as it is saved: the order of the keys is part of the format. */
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
  /** Quantities are held encoded. */
  dropBuffList: ItemRecord[];
  dropItemList: ItemRecord[];
  specialEventData: SpecialEventData | undefined;
  params: Record<string, unknown>;
  activeSkill: ActiveSkillData;
  rescueData: unknown;
  statisticsData: StatisticsData;
  skipInitRoom: number;
  heroFightPoint: number;
  /** The reward scenes of the videos that were watched in this room. */
  watched?: string[];
}

export interface StageEndRecord {
  result: BattleResult;
  stageIndex: number;
  stageType: StageType;
  /** Normal rooms that were finished. */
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

/** Whatever is put into a room's layers. */
export interface RoomObject extends Component {
  onAddToRoom(): void;
}
