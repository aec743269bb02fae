// What lies over a fight: its name and the way out at the top, what the hero has gathered at the sides, and his skills
// under the thumbs.
import { prefab } from '../../../../engine/bundles';
import { Component } from '../../../../engine/component';
import { Node } from '../../../../engine/node';
import { pin, screen, screenBox } from '../../../../engine/screen';
import { column, grid, iconButton, put, row, sprite, text } from '../../../../ui/kit';
import { hudPicture } from '../../families/hud';
import activeSkillPoint from './ActiveSkillPoint';
import autoAttackSwitch from './AutoAttackSwitch';
import comboHit from './ComboHit';

/** Dropped items fly to this panel by its x and y, so it hangs where the field's own origin is. */
class AtTop extends Component {
  override onLoad(): void {
    screen.events.on('RESIZED', this.place, this);
    this.place();
  }

  override onDestroy(): void {
    screen.events.offOwner(this);
  }

  private place(): void {
    this.node.x = screen.safe.left + 28;
    this.node.y = screen.height - screen.safe.top - 24;
  }
}

export default prefab(() => {
  const root = new Node('BattleHud');
  const canvas = screenBox('HudCanvas');
  const leftPanel = new Node('LeftPanel');
  root.attachAll([canvas, leftPanel]);
  leftPanel.add(AtTop);
  const drops = row(leftPanel, { name: 'DropItemList', gap: 10, y: -36 });
  drops.anchorX = 0;

  const add = <N extends Node>(node: N, edges: Parameters<typeof pin>[1]): N => pin(put(canvas, node), edges);
  const battleUi = add(new Node('BattleUi', { width: 400, height: 60 }), { top: 96 });
  text(battleUi, 'wallet', '', { name: 'RoomName' });
  const pause = iconButton(canvas, hudPicture('pause')!, { name: 'BtnPause' });
  pin(pause.node, { top: 16, right: 20 });
  add(new Node('BossHpBarMgr', { width: 560, height: 110 }), { top: 160 }).attach(
    column(new Node(), { name: 'HpBarList' }),
  );

  const enemies = add(new Node('EnemyCount', { width: 120, height: 48 }), { top: 104, left: 28 });
  sprite(enemies, hudPicture('count'), { width: 112, height: 40 });
  sprite(enemies, hudPicture('foes'), { x: -32 });
  text(enemies, 'wallet', '0', { name: 'countLabel', x: 18 });

  const buffs = add(new Node('BuffStatusInfoPanel', { width: 64, height: 420 }), { top: 290, left: 24 });
  column(buffs, { name: 'BuffCountList', gap: 8, top: 0 }).anchorY = 1;
  column(buffs, { name: 'BuffCdList', gap: 8, x: 64, top: 0 }).anchorY = 1;

  const upgrades = add(new Node('BattleTcoList', { width: 72, height: 420 }), { top: 290, right: 24 });
  column(upgrades, { name: 'chosenListPanel', gap: 8, top: 0 }).anchorY = 1;
  add(comboHit(), { top: 286, right: 110 });

  const skills = add(new Node('ActiveSkillList', { width: 440, height: 300 }), { bottom: 150, right: 20 });
  grid(skills, { name: 'buttons', width: 440, align: 'end', bottom: 0 }).anchorY = 0;
  add(activeSkillPoint(), { bottom: 44, right: 24 });
  add(autoAttackSwitch(), { bottom: 40, left: 24 });
  return root;
});
