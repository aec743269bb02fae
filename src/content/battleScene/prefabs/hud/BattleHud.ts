// Layout of the battle HUD. At the top: loot, progress of the stage, pause button; below: buffs and combo; at the lower
// right: skills around the attack button. The middle stays free for the fight.
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { DESIGN_WIDTH, type Edges, pin, screenBox } from '../../../../engine/screen';
import { ActiveSkillList } from '../../../../fight/hud/ActiveSkillList';
import { BattleUi } from '../../../../fight/hud/BattleUi';
import { BoosHpBarMgr } from '../../../../fight/hud/BoosHpBarMgr';
import { BuffStatusInfoPanel } from '../../../../fight/hud/BuffStatusInfoPanel';
import { DropItemList } from '../../../../fight/hud/DropItemList';
import { EnemyBattleBuffList } from '../../../../fight/hud/EnemyBattleBuffList';
import { EnemyCountPanel } from '../../../../fight/hud/EnemyCountPanel';
import { FadeOverFighters } from '../../../../fight/hud/FadeOverFighters';
import { ThumbControls } from '../../../../fight/hud/ThumbControls';
import { icon, iconButton, kitPicture, put, row, sprite, text } from '../../../../ui/kit';
import { hudPicture } from '../../families/hud';
import activeSkill from './ActiveSkill';
import activeSkillPoint from './ActiveSkillPoint';
import attackTip from './AttackTip';
import autoAttackSwitch from './AutoAttackSwitch';
import buffIconCd from './BuffIconCd';
import buffIconCount from './BuffIconCount';
import buffIconDuration from './BuffIconDuration';
import castBar from './CastBar';
import comboHit from './ComboHit';
import dropItemIcon from './DropItemIcon';
import enemyBuffShowItem from './EnemyBuffShowItem';
import goTip from './GoTip';
import ultSkillBtn from './UltSkillBtn';

/** Positions of the attack button and the ult button, from the lower right corner. */
const SWORD = { x: -122, y: 188 };
const ULT = { x: -80, y: 460 };

/**
 * top, bosses and below receive add and hang their panels straight into the root. thumbs instead
 * returns a finished screen box of its own, which is only put in.
 */
export default prefab(() => {
  const root = screenBox('BattleHud');
  // Puts a node under the root, pins it to the given edges and returns it, so that a helper can
  // place a panel and go on filling it in one step.
  const add = <N extends Node>(node: N, edges: Partial<Edges>): N => pin(put(root, node), edges);
  // Dark strip that makes white text readable on any sky. It is wider than the screen, because a stretched picture
  // fades at its sides.
  add(sprite(root, hudPicture('dusk-above'), { width: 840, height: 260 }).node, { top: -60 });
  put(root, goTip());
  top(add);
  bosses(add);
  below(add);
  put(root, thumbs());
  add(castBar(), { bottom: 190 });
  // The finger has to point at the attack button, so it takes its place from SWORD. Edges are
  // distances inwards, hence the changed sign: x -122 becomes right 122, while y 188 serves as
  // bottom unchanged.
  add(attackTip(), { bottom: SWORD.y, right: -SWORD.x });
  return root;
});

/**
 * Generic, so that a caller gets back the same type of node that it passed in.
 */
type Add = <N extends Node>(node: N, edges: Partial<Edges>) => N;

/**
 * Fills the upper edge from the left: loot from 26, the stage panel from 276 to 504, then the
 * number of enemies from 512.
 */
function top(add: Add): void {
  const drops = add(new Node('LeftPanel', { height: 52 }), { top: 14, left: 26 });
  const list = row(drops, { name: 'DropItemList', gap: 10, left: 0 });
  list.add(DropItemList, { itemPrefab: dropItemIcon });

  const way = add(new Node('BattleUi', { width: 228, height: 44 }), { top: 22, left: 276 });
  sprite(way, hudPicture('count'), { width: way.width, height: way.height });
  const roomNameLabel = text(way, 'wallet', '', { name: 'RoomName', width: 208, height: 40 });
  // A child of the stage panel, yet it stands to the right of the enemy count: the middle of the
  // panel is at 276 + 114 = 390, and 390 + 274 = 664. A new width or place of the panel moves the
  // button too.
  const pause = iconButton(way, hudPicture('pause')!, { name: 'BtnPause', x: 274, y: -12 });
  const battleUi = way.add(BattleUi, { roomNameLabel, pauseBtn: pause.node });
  // Can only be set now, because BattleUi needs the button's node first and the handler needs
  // BattleUi.
  pause.press = () => battleUi.onPressedPause();

  const enemies = add(new Node('EnemyCount', { width: 90, height: 44 }), { top: 22, left: 512 });
  sprite(enemies, hudPicture('count'), { width: enemies.width, height: enemies.height });
  sprite(enemies, hudPicture('foes'), { x: -23 });
  enemies.add(EnemyCountPanel, { countLabel: text(enemies, 'wallet', '0', { name: 'countLabel', x: 18 }) });
}

/**
 * Places the list of boss bars and the combo counter. Each has its own FadeOverFighters, so one
 * can fade without the other.
 */
function bosses(add: Add): void {
  const bars = add(new Node('BossHpBarMgr', { width: DESIGN_WIDTH }), {});
  // With anchorX 0 the x of a bar counts from the left side of the list and not from its middle.
  const listPanel = put(bars, new Node('HpBarList', { width: DESIGN_WIDTH, height: 56, anchorX: 0 }), { left: 0 });
  listPanel.add(FadeOverFighters);
  bars.add(BoosHpBarMgr, { listPanel });
  add(comboHit(), { top: 237, right: 24 }).add(FadeOverFighters);
}

/**
 * Puts three lists into one outer row: buffs with a count or duration, buffs with a cooldown, and
 * the enemies' buffs. The outer row carries the FadeOverFighters for all of them.
 */
function below(add: Add): void {
  const buffs = add(new Node('BuffStatusInfoPanel', { height: 56 }), { top: 272, left: 28 });
  const icons = row(buffs, { gap: 10, left: 0 });
  icons.add(FadeOverFighters);
  buffs.add(BuffStatusInfoPanel, {
    countListPanel: row(icons, { name: 'BuffCountList', gap: 10 }),
    cdListPanel: row(icons, { name: 'BuffCdList', gap: 10 }),
    countPrefab: buffIconCount,
    durationPrefab: buffIconDuration,
    cdPrefab: buffIconCd,
  });
  // Shares the row with the hero's buffs but is filled by its own component, so
  // BuffStatusInfoPanel gets no reference to it.
  const list = row(icons, { name: 'EnemyBattleBuffList', gap: 8 });
  list.add(EnemyBattleBuffList, { buffShowItem: enemyBuffShowItem });
}

/**
 * Has its own screen box, so that the controls can be pinned to both lower corners and still form
 * one group under ThumbControls.
 */
function thumbs(): Node {
  const root = screenBox('ThumbControls');
  root.add(ThumbControls);
  // Has no size and is pinned to the lower right corner, so its origin is that corner. SWORD and
  // ULT count from there: the sword stands 122 to the left and 188 up.
  const skills = pin(put(root, new Node('ActiveSkillList')), { bottom: 0, right: 0 });
  // Only a picture: a tap anywhere attacks, and the thumb usually rests here.
  const sword = sprite(skills, kitPicture('battle/attack'), SWORD).node;
  icon(sword, 'sword', 132, { x: 2, y: 6 });
  // Gets the same SWORD at which the picture stands, so a change of the constant moves the
  // picture, the middle and the finger of the attack tip together.
  skills.add(ActiveSkillList, { skillBtnPrefab: activeSkill, ultBtnPrefab: ultSkillBtn, middle: SWORD, ultPlace: ULT });
  pin(put(root, activeSkillPoint()), { bottom: 18, right: 24 });
  pin(put(root, autoAttackSwitch()), { bottom: 8, left: 28 });
  return root;
}
