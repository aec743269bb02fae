// The managers of a fight, which its parts find by name, and what the stage table and the room's script ask for.
import { type Instances, named } from '../engine/names';
import { BattleMgr } from './run/BattleMgr';
import { BattleTimer } from './run/BattleTimer';
import { Room } from './run/Room';
import { RoomMgr } from './run/RoomMgr';
import { BattleBarrierMgr } from './spawn/BattleBarrierMgr';
import { BattleEffectMgr } from './spawn/BattleEffectMgr';
import { BulletMgr } from './spawn/BulletMgr';
import { GhostMgr } from './spawn/GhostMgr';
import { MagicUnitMgr } from './spawn/MagicUnitMgr';
import { RangeTipMgr } from './spawn/RangeTipMgr';
import { BattleCamera } from './view/BattleCamera';
import { CtrlPanel } from './view/CtrlPanel';

export const classesOfBattle = named({
  BattleMgr,
  BattleTimer,
  Room,
  RoomMgr,
  BattleBarrierMgr,
  BattleEffectMgr,
  BulletMgr,
  GhostMgr,
  MagicUnitMgr,
  RangeTipMgr,
  BattleCamera,
  CtrlPanel,
});

declare module '../engine/names' {
  interface Classes extends Instances<typeof classesOfBattle> {}
}
