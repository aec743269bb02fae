// Properties and buffs of a piece at its level.
import { Utils } from '../../../core/Utils';
import { Component, type Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { ScrollView } from '../../../engine/widgets/ScrollView';
import { type Attribute, EquipmentAttributeItem } from './EquipmentAttributeItem';

/**
 * Reads the piece's rows afresh on each `show` and keeps no state of its own, so a change of level
 * appears only after another call.
 */
export class EquipmentAttributeList extends Component {
  scrollView!: Need<ScrollView>;
  attributeItem!: Need<() => Node>;

  show(piece: string): void {
    const { content } = this.scrollView;
    // Iterates over a copy, so that destroying rows can't disturb the loop.
    for (const row of [...content.children]) row.destroy();
    for (const [now, next] of attributesOf(piece)) {
      content.attach(this.attributeItem()).need(EquipmentAttributeItem).init(now, next);
    }
    this.scrollView.scrollToTop();
  }
}

/**
 * Buffs are paired with themselves, so their rows show no gain. An unknown piece gives an empty
 * list.
 */
function attributesOf(piece: string): (readonly [now: Attribute, next: Attribute])[] {
  const equipment = Utils.getRootModel('EquipmentMgr')!;
  const data = equipment.getEquipmentData(piece);
  if (!data) return [];
  const at = (index: number) =>
    equipment.getEquipmentOptions(data.equipmentId, index).map((cell): Attribute => {
      // "attack;12" becomes ['attack', '12'].
      const [name = '', value = ''] = cell.split(';');
      return [name, value];
    });
  // Options are indexed from 0 but levels from 1: at level 3, index 2 holds the current values and
  // index 3 the next ones.
  const next = at(data.level);
  // A property without a counterpart at the next level is paired with itself, which leaves its
  // gain blank.
  const options = at(data.level - 1).map((now, i) => [now, next[i] ?? now] as const);
  // Buffs without a description are dropped, as their rows would be blank.
  const described = equipment.getEquipmentGemBuffs(piece).filter((id) => equipment.describeBuff(id));
  const buffs = described.map((id): Attribute => ['buff', id]);
  return [...options, ...buffs.map((buff) => [buff, buff] as const)];
}
