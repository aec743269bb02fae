// The managers of a fight, which its parts find by name, and what the stage table and the room's script ask for.
import { type Instances, named } from '../engine/names';
import { AttackMgr } from './combat/AttackMgr';
import { ActiveSkillList } from './hud/ActiveSkillList';
import { BattleHelper } from './hud/BattleHelper';
import { BattleTcoList } from './hud/BattleTcoList';
import { SpecialEventMgr } from './offers/SpecialEventMgr';
import { BattleBoxMgr } from './reward/BattleBoxMgr';
import { BattleRescueMgr } from './reward/BattleRescueMgr';
import { BattleStatistics } from './reward/BattleStatistics';
import { DropItem } from './reward/DropItem';
import { DropItemMgr } from './reward/DropItemMgr';
import { ItemDropMgr } from './reward/ItemDropMgr';
import { BattleMgr } from './run/BattleMgr';
import { BattleStoryHelper } from './run/BattleStoryHelper';
import { BattleTimer } from './run/BattleTimer';
import { Room } from './run/Room';
import { RoomMgr } from './run/RoomMgr';
import { RoomMgrGuide } from './run/RoomMgrGuide';
import { RoomEventExecutor } from './script/RoomEventExecutor';
import { TriggerMgr } from './script/TriggerMgr';
import { ActiveSkillMgr } from './skills/ActiveSkillMgr';
import { BattleBarrierMgr } from './spawn/BattleBarrierMgr';
import { BattleEffectMgr } from './spawn/BattleEffectMgr';
import { BulletMgr } from './spawn/BulletMgr';
import { CampMgr } from './spawn/CampMgr';
import { EnemyBuffMgr } from './spawn/EnemyBuffMgr';
import { EnemyMgr } from './spawn/EnemyMgr';
import { EnemyWaveMgr } from './spawn/EnemyWaveMgr';
import { GhostMgr } from './spawn/GhostMgr';
import { MagicUnitMgr } from './spawn/MagicUnitMgr';
import { RangeTipMgr } from './spawn/RangeTipMgr';
import { RoleDataHelper } from './spawn/RoleDataHelper';
import { BattleCamera } from './view/BattleCamera';
import { CtrlPanel } from './view/CtrlPanel';
import { UltEffect } from './view/UltEffect';
import { UltEffectPanel } from './view/UltEffectPanel';

/**
 * Gathers the classes of a fight in one table and passes the classes themselves, not instances, to
 * `named`. The shorthand properties make each key equal to the imported identifier, so renaming a
 * class here also changes the name it is found by, and strings such as those given to
 * `getRootModel` must follow. The type declaration below is derived from the same table. Importing
 * this module loads the module of every class listed, which is why a part like `GoTip` imports
 * `RoomMgr` only as a type and gets the instance by name.
 */
export const classesOfBattle = named({
  ActiveSkillList,
  ActiveSkillMgr,
  AttackMgr,
  BattleBoxMgr,
  BattleHelper,
  BattleMgr,
  CampMgr,
  EnemyBuffMgr,
  BattleRescueMgr,
  BattleStatistics,
  BattleStoryHelper,
  BattleTcoList,
  DropItem,
  DropItemMgr,
  ItemDropMgr,
  BattleTimer,
  Room,
  RoomMgr,
  RoomMgrGuide,
  SpecialEventMgr,
  BattleBarrierMgr,
  BattleEffectMgr,
  BulletMgr,
  EnemyMgr,
  GhostMgr,
  MagicUnitMgr,
  RangeTipMgr,
  BattleCamera,
  CtrlPanel,
  UltEffect,
  UltEffectPanel,
  RoleDataHelper,
  EnemyWaveMgr,
  RoomEventExecutor,
  TriggerMgr,
});

/**
 * Merges the names into the engine's `Classes` interface, so that the engine needs no import from
 * the battle code to know their types. The body is empty because the members come from the table:
 * an entry added there is typed here without another edit.
 */
declare module '../engine/names' {
  interface Classes extends Instances<typeof classesOfBattle> {}
}
