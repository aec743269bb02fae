// Scene of a battle. Its parts find each other by the names of these nodes and their components. The order matters: the
// field, the camera that follows it, then the HUD.
import type { BaseModule } from '../../../core/BaseModule';
import type { Instances } from '../../../engine/names';
import { Node } from '../../../engine/node';
import { screenBox } from '../../../engine/screen';
import { AICommander } from '../../../fight/ai/teams/AICommander';
import { AttackMgr } from '../../../fight/attacks/AttackMgr';
import { BattleCamera } from '../../../fight/camera/BattleCamera';
import { BattleRender } from '../../../fight/camera/BattleRender';
import { CtrlPanel } from '../../../fight/controls/CtrlPanel';
import { JoyStick } from '../../../fight/controls/JoyStick';
import { KeyboardCtrl } from '../../../fight/controls/KeyboardCtrl';
import { BattleEffectMgr } from '../../../fight/effects/BattleEffectMgr';
import { GhostMgr } from '../../../fight/effects/GhostMgr';
import { RangeTipMgr } from '../../../fight/effects/RangeTipMgr';
import { EnemyBuffMgr } from '../../../fight/fighters/enemies/EnemyBuffMgr';
import { EnemyMgr } from '../../../fight/fighters/enemies/EnemyMgr';
import { RoleDataHelper } from '../../../fight/fighters/enemies/RoleDataHelper';
import { DropItemList } from '../../../fight/hud/DropItemList';
import { DropItemMgr } from '../../../fight/loot/DropItemMgr';
import { ItemDropMgr } from '../../../fight/loot/ItemDropMgr';
import { BulletMgr } from '../../../fight/magic/BulletMgr';
import { MagicUnitMgr } from '../../../fight/magic/MagicUnitMgr';
import { BattleBarrierMgr } from '../../../fight/objects/BattleBarrierMgr';
import { BattleBoxMgr } from '../../../fight/objects/BattleBoxMgr';
import { BattleRescueMgr } from '../../../fight/objects/BattleRescueMgr';
import { BattleMgr } from '../../../fight/run/BattleMgr';
import { BattleStatistics } from '../../../fight/run/BattleStatistics';
import { BattleStoryHelper } from '../../../fight/run/BattleStoryHelper';
import { BattleTimer } from '../../../fight/run/BattleTimer';
import { FightMusic } from '../../../fight/run/FightMusic';
import type { RoomMgr } from '../../../fight/run/RoomMgr';
import { EnemyWaveMgr } from '../../../fight/script/EnemyWaveMgr';
import { RoomEventExecutor } from '../../../fight/script/RoomEventExecutor';
import { SpecialEventMgr } from '../../../fight/script/SpecialEventMgr';
import { TriggerMgr } from '../../../fight/script/TriggerMgr';
import { ActiveSkillMgr } from '../../../fight/skills/ActiveSkillMgr';
import battleHud from '../prefabs/hud/BattleHud';
import battleTcoList from '../prefabs/hud/BattleTcoList';
import joyStick from '../prefabs/hud/JoyStick';
import redHud from '../prefabs/hud/RedHud';
import rescueTipPrefab from '../prefabs/hud/RescueTip';

/** Components of the field, found with `Utils.fieldMgr`. `RoomMgr` is added when a run starts. */
const FIELD_MANAGERS = {
  BattleMgr,
  BattleTimer,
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
};

/**
 * Gives `Utils.fieldMgr` its names and types, and adds nothing at run time. A manager added to
 * `FIELD_MANAGERS` is typed here without further work. `RoomMgr` is declared by hand because it
 * isn't in that list; before a run starts it is missing although it has a type, so early callers
 * must allow for undefined.
 */
declare module '../../../core/helpers/registry' {
  interface FieldManagers extends Instances<typeof FIELD_MANAGERS> {
    RoomMgr: RoomMgr;
  }
}

/** Managers with a node of their own, named like the class. */
const OTHER_MANAGERS = {
  ActiveSkillMgr,
  RoleDataHelper,
  EnemyWaveMgr,
  EnemyBuffMgr,
  ItemDropMgr,
  BattleBoxMgr,
  BattleStoryHelper,
};

/** The camera ignores small movements of the hero, and catches up quickly after a dash. */
const CAMERA_SETTINGS = { cameraFollowRange: 60, followVelocity: 900 };

/** Covers the whole screen; nodes above it get touches first. */
function controls(): Node {
  const panel = screenBox('CtrlPanel');
  const stick = panel.attach(joyStick());
  // The inner `add` runs first, so `KeyboardCtrl` is on the panel before `CtrlPanel`, which
  // receives both ways of input as finished components.
  panel.add(CtrlPanel, { joyStick: stick.need(JoyStick), keyboardCtrl: panel.add(KeyboardCtrl) });
  return panel;
}

/**
 * Builds new nodes on each call, so no state is carried from one battle to the next through them.
 * The field comes first because the camera and the renderer take it as a setting. References that
 * can't be passed that way, such as the camera in `BattleMgr`, are assigned before the nodes are
 * returned.
 */
export default () => {
  const field = new Node('BattleField');
  // Components are added in the order in which `FIELD_MANAGERS` lists them.
  for (const type of Object.values(FIELD_MANAGERS)) field.add<InstanceType<typeof type>>(type, {});
  // Added separately, so it is not among the names typed for `Utils.fieldMgr`.
  field.add(FightMusic);
  // The node's name is the key in `OTHER_MANAGERS`, not the `name` of the class, so renaming a key
  // changes what a search by name finds.
  const others = Object.entries(OTHER_MANAGERS).map(([name, type]) => {
    const node = new Node(name);
    node.add<BaseModule>(type, {});
    return node;
  });
  // Not in `OTHER_MANAGERS`, because the loop above passes empty settings and this manager needs
  // its prefab.
  const rescue = new Node('BattleRescueMgr');
  rescue.add(BattleRescueMgr, { rescueTipPrefab });
  const cameraNode = new Node('BattleCamera');
  field.need(BattleMgr).battleCamera = cameraNode.add(BattleCamera, { field, ...CAMERA_SETTINGS });
  const render = new Node('BattleRender');
  render.add(BattleRender, { field });
  const hud = battleHud();
  // Takes the first list found in the HUD. If the HUD had none, this would assign undefined
  // without an error here, so the list must stay somewhere below its root.
  field.need(DropItemMgr).dropItemList = hud.getAllBelow(DropItemList)[0];
  const upgrades = battleTcoList();
  field.need(BattleMgr).uiRootNodes = [hud, upgrades];
  // This order, not the order of creation above, decides what lies on top. The controls cover the
  // whole screen and therefore come before the HUD and the upgrades, which would otherwise lose
  // their touches to them.
  return [field, ...others, rescue, controls(), cameraNode, render, redHud(), hud, upgrades, screenBox('Canvas')];
};
