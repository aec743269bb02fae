// The managers of a fight, which its parts find by name, and what the stage table and the room's script ask for.
import { type Instances, named } from '../engine/names';
import { AttackMgr } from './combat/AttackMgr';
import { BattleMgr } from './run/BattleMgr';
import { BattleTimer } from './run/BattleTimer';
import { Room } from './run/Room';
import { RoomMgr } from './run/RoomMgr';
import { RoomEventExecutor } from './script/RoomEventExecutor';
import { TriggerMgr } from './script/TriggerMgr';
import { BattleBarrierMgr } from './spawn/BattleBarrierMgr';
import { BattleEffectMgr } from './spawn/BattleEffectMgr';
import { BulletMgr } from './spawn/BulletMgr';
import { EnemyMgr } from './spawn/EnemyMgr';
import { EnemyWaveMgr } from './spawn/EnemyWaveMgr';
import { GhostMgr } from './spawn/GhostMgr';
import { MagicUnitMgr } from './spawn/MagicUnitMgr';
import { RangeTipMgr } from './spawn/RangeTipMgr';
import { RoleDataHelper } from './spawn/RoleDataHelper';
import { BattleCamera } from './view/BattleCamera';
import { CtrlPanel } from './view/CtrlPanel';

export const classesOfBattle = named({
  AttackMgr,
  BattleMgr,
  BattleTimer,
  Room,
  RoomMgr,
  BattleBarrierMgr,
  BattleEffectMgr,
  BulletMgr,
  EnemyMgr,
  GhostMgr,
  MagicUnitMgr,
  RangeTipMgr,
  BattleCamera,
  CtrlPanel,
  RoleDataHelper,
  EnemyWaveMgr,
  RoomEventExecutor,
  TriggerMgr,
});

declare module '../engine/names' {
  interface Classes extends Instances<typeof classesOfBattle> {}
}
