// The managers of a fight, which its parts find by name, and what the stage table and the room's script ask for.
import { type Instances, named } from '../engine/names';
import { AttackMgr } from './blows/AttackMgr';
import { BattleCamera } from './camera/BattleCamera';
import { CtrlPanel } from './controls/CtrlPanel';
import { DropItem } from './drops/DropItem';
import { DropItemMgr } from './drops/DropItemMgr';
import { ItemDropMgr } from './drops/ItemDropMgr';
import { BattleEffectMgr } from './effects/BattleEffectMgr';
import { GhostMgr } from './effects/GhostMgr';
import { RangeTipMgr } from './effects/RangeTipMgr';
import { CampMgr } from './fighters/foes/CampMgr';
import { EnemyBuffMgr } from './fighters/foes/EnemyBuffMgr';
import { EnemyMgr } from './fighters/foes/EnemyMgr';
import { RoleDataHelper } from './fighters/foes/RoleDataHelper';
import { ActiveSkillList } from './hud/ActiveSkillList';
import { BattleHelper } from './hud/BattleHelper';
import { BattleTcoList } from './hud/BattleTcoList';
import { BulletMgr } from './magic/BulletMgr';
import { MagicUnitMgr } from './magic/MagicUnitMgr';
import { BattleMgr } from './run/BattleMgr';
import { BattleStatistics } from './run/BattleStatistics';
import { BattleStoryHelper } from './run/BattleStoryHelper';
import { BattleTimer } from './run/BattleTimer';
import { Room } from './run/Room';
import { RoomMgr } from './run/RoomMgr';
import { RoomMgrGuide } from './run/RoomMgrGuide';
import { EnemyWaveMgr } from './script/EnemyWaveMgr';
import { RoomEventExecutor } from './script/RoomEventExecutor';
import { SpecialEventMgr } from './script/SpecialEventMgr';
import { TriggerMgr } from './script/TriggerMgr';
import { ActiveSkillMgr } from './skills/ActiveSkillMgr';
import { UltEffect } from './skills/UltEffect';
import { UltEffectPanel } from './skills/UltEffectPanel';
import { BattleBarrierMgr } from './things/BattleBarrierMgr';
import { BattleBoxMgr } from './things/BattleBoxMgr';
import { BattleRescueMgr } from './things/BattleRescueMgr';

/**
 * The shorthand entries make each key the same as the imported class name, and that key is the
 * name a part is found by. Renaming a class here therefore also changes its name for lookups by
 * string, such as `Utils.fieldMgr('AttackMgr')`, and for names written in tables. The imports are
 * values, not types, so loading this module loads all these classes too.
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
 * Merges the instance types of the classes above into `Classes`. They are derived from the object,
 * so a class added there is typed under its name with no change here. The body is empty because
 * the members come from `extends`, which needs keys known at compile time: the object must not be
 * given a wider type such as a string record. This has no effect at run time.
 */
declare module '../engine/names' {
  interface Classes extends Instances<typeof classesOfBattle> {}
}
