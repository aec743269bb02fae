/*
 * Builds the pause dialog of a fight: two fighters behind the frame, and in the body the collected
 * drops, three switches, two choices and the buttons to leave or go on. The widgets are made first
 * and the components that act on them afterwards, because the components take the widgets as
 * props. The callbacks therefore refer to constants declared further down, which works as long as
 * none of them runs while the panel is being built.
 */
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { Layout } from '../../../engine/widgets/Layout';
import { type Toggle, ToggleGroup } from '../../../engine/widgets/Toggle';
import { AttackAISetting } from '../../../fight/panels/AttackAISetting';
import { BattlePausePanel } from '../../../fight/panels/BattlePausePanel';
import { card, checkbox, put, ribbon, switchButton, text, textButton } from '../../../ui/kit';
import { GameFrameSetting } from '../../../ui/settings/GameFrameSetting';
import { dropRow } from '../families/dropShelf';
import { actor, piece, standingPopup } from '../families/scenePanel';

export default prefab(() => {
  const panel = standingPopup({ width: 648, gap: 12 }, -510);
  const { root, frame, body, behind } = panel;
  actor(behind, 'test_hero_1', { plays: 'idle', x: -144, y: -12, scale: 0.98 });
  const enemy = actor(behind, 'enemy_mask_boxing', { plays: 'idle', x: 146, y: -12, scale: 0.98 }).node;
  // Multiplying turns the figure round and keeps the size it was given; assigning -1 would lose
  // the scale.
  enemy.scaleX *= -1;
  const cups = put(frame, new Node('cups'));
  piece(cups, 'end/tea', { x: -60, y: -6 });
  piece(cups, 'end/tea', { x: 64, y: -6 }).node.scaleX = -1;
  // The height of the frame depends on its content, so the cups are moved to its upper edge
  // whenever it changes: for a height of 900 they sit at y 450.
  frame.on('SIZE_CHANGED', () => Object.assign(cups, { y: frame.height / 2 }), cups);

  ribbon(body, '游戏暂停');
  const drops = card(body, { width: 552, height: 176 });
  text(drops, 'note', '已获得装备&道具', { top: 10, size: 24 });
  const dropItemPanel = dropRow(drops, root, { y: -14 });

  const switches = card(body, { width: 552, height: 130 });
  // Gives each switch a place of its own, 180 wide. With places 184 apart, the touch areas that
  // fill them don't overlap.
  const toggle = (words: string, x: number, change: (on: boolean) => void): Toggle => {
    const place = put(switches, new Node('switch', { width: 180, height: 130 }), { x });
    text(place, 'body', words, { y: 42 });
    return switchButton(place, { y: -22, fillsParent: true, change });
  };
  const bgmToggle = toggle('音 乐', -184, (on) => logic.onSetBgmSwitch(on));
  const soundEffectToggle = toggle('音 效', 0, (on) => logic.onSetSoundEffectSwitch(on));
  // Unlike the other two, this passes on no state; `BattlePausePanel` holds the toggle itself.
  const damageNumToggle = toggle('隐藏伤害', 184, () => logic.onSetDamageNum());

  // `frameSetting` needs the toggles and their callback needs `frameSetting`. The arrow function
  // breaks the circle, since it looks the constant up at the time of a press.
  const rates = choice(body, '帧率：', ['低', '高'], () => frameSetting.onToggleSelect());
  const frameSetting = rates.node.add(GameFrameSetting, {
    toggleLow: rates.toggles[0]!,
    toggleHigh: rates.toggles[1]!,
  });
  const aims = choice(body, '攻击AI：', ['距离最近', '上次攻击'], () => aimSetting.onToggleSelect());
  const aimSetting = aims.node.add(AttackAISetting, {
    toggleNearest: aims.toggles[0]!,
    toggleLastAttack: aims.toggles[1]!,
  });

  const buttons = put(body, new Node('buttons', { width: 552, height: 104 }));
  textButton(buttons, '退出战斗', { glaze: 'sky', width: 260, left: 0, press: () => logic.onPressedExit() });
  textButton(buttons, '继续游戏', { width: 284, right: 0, sprout: true, press: () => logic.onPressedContinue() });
  // Lays out the body at once, before the component of the panel is added.
  body.need(Layout).refresh();

  const logic = root.add(BattlePausePanel, {
    bgmToggle,
    soundEffectToggle,
    damageNumToggle,
    dropItemPanel,
    shelf: drops,
  });
  return root;
});

/** Choice between two options. The checkboxes are higher than the card, to be easier to hit. */
function choice(body: Node, caption: string, words: readonly string[], change: () => void) {
  const node = card(body, { width: 552, height: 76 });
  text(node, 'body', caption, { left: 24 });
  // A new group for each call, so that choosing a frame rate doesn't clear the choice of the
  // attack AI.
  const group = new ToggleGroup();
  // The second checkbox starts at 172 + 186 = 358, which leaves it 194 units of the card.
  const toggles = words.map((word, i) => checkbox(node, word, { group, left: 172 + i * 186, size: 26, change }));
  return { node, toggles };
}
