// The managers of a fight, which its parts find by name, and what the stage table and the room's script ask for.
import { type Instances, named } from '../engine/names';
import { BattleMgr } from './run/BattleMgr';
import { BattleTimer } from './run/BattleTimer';
import { BattleBarrierMgr } from './spawn/BattleBarrierMgr';

export const classesOfBattle = named({ BattleMgr, BattleTimer, BattleBarrierMgr });

declare module '../engine/names' {
  interface Classes extends Instances<typeof classesOfBattle> {}
}
