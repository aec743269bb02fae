// The scene of a fight. Its parts find each other by the names of these nodes and their components. The field comes before
// the eye that follows it, the screen's own things after both.
import { AttackMgr } from '../../../battle/combat/AttackMgr';
import { DropItemList } from '../../../battle/hud/DropItemList';
import { SpecialEventMgr } from '../../../battle/offers/SpecialEventMgr';
import { BattleBoxMgr } from '../../../battle/reward/BattleBoxMgr';
import { BattleRescueMgr } from '../../../battle/reward/BattleRescueMgr';
import { BattleStatistics } from '../../../battle/reward/BattleStatistics';
import { DropItemMgr } from '../../../battle/reward/DropItemMgr';
import { ItemDropMgr } from '../../../battle/reward/ItemDropMgr';
import { BattleMgr } from '../../../battle/run/BattleMgr';
import { BattleStoryHelper } from '../../../battle/run/BattleStoryHelper';
import { BattleTimer } from '../../../battle/run/BattleTimer';
import { RoomEventExecutor } from '../../../battle/script/RoomEventExecutor';
import { TriggerMgr } from '../../../battle/script/TriggerMgr';
import { ActiveSkillMgr } from '../../../battle/skills/ActiveSkillMgr';
import { BattleBarrierMgr } from '../../../battle/spawn/BattleBarrierMgr';
import { BattleEffectMgr } from '../../../battle/spawn/BattleEffectMgr';
import { BulletMgr } from '../../../battle/spawn/BulletMgr';
import { EnemyBuffMgr } from '../../../battle/spawn/EnemyBuffMgr';
import { EnemyMgr } from '../../../battle/spawn/EnemyMgr';
import { EnemyWaveMgr } from '../../../battle/spawn/EnemyWaveMgr';
import { GhostMgr } from '../../../battle/spawn/GhostMgr';
import { MagicUnitMgr } from '../../../battle/spawn/MagicUnitMgr';
import { RangeTipMgr } from '../../../battle/spawn/RangeTipMgr';
import { RoleDataHelper } from '../../../battle/spawn/RoleDataHelper';
import { BattleCamera } from '../../../battle/view/BattleCamera';
import { BattleRender } from '../../../battle/view/BattleRender';
import { CtrlPanel } from '../../../battle/view/CtrlPanel';
import { JoyStick } from '../../../battle/view/JoyStick';
import { KeyboardCtrl } from '../../../battle/view/KeyboardCtrl';
import { AICommander } from '../../../character/ai/teams/AICommander';
import type { BaseModule } from '../../../core/BaseModule';
import { Node } from '../../../engine/node';
import { screenBox } from '../../../engine/screen';
import battleHud from '../prefabs/hud/BattleHud';
import battleTcoList from '../prefabs/hud/BattleTcoList';
import joyStick from '../prefabs/hud/JoyStick';
import redHud from '../prefabs/hud/RedHud';
import rescueTipPrefab from '../prefabs/hud/RescueTip';

const ON_THE_FIELD = [
  AttackMgr,
  EnemyMgr,
  TriggerMgr,
  RoomEventExecutor,
  SpecialEventMgr,
  BattleStatistics,
  BattleBarrierMgr,
  BattleEffectMgr,
  BulletMgr,
  GhostMgr,
  MagicUnitMgr,
  DropItemMgr,
  RangeTipMgr,
  AICommander,
];

/** Each on a node of its own, which bears its name. */
const BESIDE_IT = {
  ActiveSkillMgr,
  RoleDataHelper,
  EnemyWaveMgr,
  EnemyBuffMgr,
  ItemDropMgr,
  BattleBoxMgr,
  BattleStoryHelper,
};

/** So that the view moves little while he fights, and is back soon after he has dashed. */
const FOLLOWING = { cameraFollowRange: 60, followVelocity: 900 };

/** The whole screen: what lies on it takes its touches first. */
function controls(): Node {
  const panel = screenBox('CtrlPanel');
  const stick = panel.attach(joyStick());
  panel.add(CtrlPanel, { joyStick: stick.need(JoyStick), keyboardCtrl: panel.add(KeyboardCtrl) });
  return panel;
}

export default () => {
  const field = new Node('BattleField');
  const manager = field.add(BattleMgr);
  field.add(BattleTimer);
  for (const type of ON_THE_FIELD) field.add<InstanceType<typeof type>>(type, {});
  const others = Object.entries(BESIDE_IT).map(([name, type]) => {
    const node = new Node(name);
    node.add<BaseModule>(type, {});
    return node;
  });
  const rescue = new Node('BattleRescueMgr');
  rescue.add(BattleRescueMgr, { rescueTipPrefab });
  const eye = new Node('BattleCamera');
  manager.battleCamera = eye.add(BattleCamera, { field, ...FOLLOWING });
  const render = new Node('BattleRender');
  render.add(BattleRender, { field });
  const hud = battleHud();
  field.need(DropItemMgr).dropItemList = hud.getAllBelow(DropItemList)[0];
  const held = battleTcoList();
  manager.uiRootNodes = [hud, held];
  return [field, ...others, rescue, controls(), eye, render, redHud(), hud, held, screenBox('Canvas')];
};
