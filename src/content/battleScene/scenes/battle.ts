// The scene of a fight. Its parts find each other by the names of these nodes and their components. The field comes before
// the eye that follows it, the screen's own things after both.
import { BattleMgr } from '../../../battle/run/BattleMgr';
import { BattleTimer } from '../../../battle/run/BattleTimer';
import { BattleBarrierMgr } from '../../../battle/spawn/BattleBarrierMgr';
import { BattleEffectMgr } from '../../../battle/spawn/BattleEffectMgr';
import { BulletMgr } from '../../../battle/spawn/BulletMgr';
import { GhostMgr } from '../../../battle/spawn/GhostMgr';
import { MagicUnitMgr } from '../../../battle/spawn/MagicUnitMgr';
import { RangeTipMgr } from '../../../battle/spawn/RangeTipMgr';
import { Node } from '../../../engine/node';
import { screenBox } from '../../../engine/screen';

const ON_THE_FIELD = [BattleBarrierMgr, BattleEffectMgr, BulletMgr, GhostMgr, MagicUnitMgr, RangeTipMgr];

export default () => {
  const field = new Node('BattleField');
  field.add(BattleMgr);
  field.add(BattleTimer);
  for (const type of ON_THE_FIELD) field.add<InstanceType<typeof type>>(type, {});
  return [field, screenBox('Canvas')];
};
