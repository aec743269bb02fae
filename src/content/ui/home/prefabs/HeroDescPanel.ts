/*
 * Builds the popup that splits the hero's fighting strength into attack, defence and life, with
 * the total on a card below. All four value labels start empty and go to the component on the
 * root.
 */
import { picture, prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { HeroDescPanel } from '../../../../items/hero/panels/HeroDescPanel';
import { card, icon, popup, put, text } from '../../../../ui/kit';
import { heroStand } from '../../families/heroStage';

const WIDTH = 488;

export default prefab(() => {
  const panel = popup({ title: '战力详情', width: 560, gap: 12 });
  const behind = put(panel.frame, new Node('behind'));
  // Moves the node to the first place among the frame's children, so that the hero stands behind
  // the popup and only looks out past its edge.
  panel.frame.attach(behind, 0);
  heroStand(behind, { scale: 1.2, x: 170, y: 200 });

  // Adds a card with icon and caption and returns only the value label at its right, as the
  // caption never changes.
  const line = (shown: Parameters<typeof icon>[1], words: string) => {
    const node = card(panel.body, { width: WIDTH, height: 92 });
    icon(node, shown, 70, { x: -194, y: 3 });
    text(node, 'heading', words, { left: 104, size: 32 });
    return text(node, 'heading', '', { right: 24, size: 42 });
  };
  const attack = line('sword', '攻击 ');
  const defence = line(picture('ui', 'mark/shield'), '防御 ');
  const maxHp = line('heart', '生命 ');
  const sum = card(panel.body, { width: WIDTH, height: 104 });
  const fightPoint = text(sum, 'heading', '', { y: 3, size: 48 });
  panel.root.add(HeroDescPanel, { attack, defence, maxHp, fightPoint });
  return panel.root;
});
