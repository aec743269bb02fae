// Setting for the hero's targeting: nearest enemy, or last attacked one.
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Toggle } from '../../engine/widgets/Toggle';

/**
 * Ties two toggles to the stored targeting strategy: enabling the component shows the stored
 * choice, and a selection writes it back.
 */
const { NEAREST, LAST_ATTACK } = Define.ATTACK_AI_STRATEGY;

export class AttackAISetting extends Component {
  toggleNearest!: Need<Toggle>;
  toggleLastAttack!: Need<Toggle>;

  override onEnable(): void {
    // Anything but LAST_ATTACK, including a missing setting, shows as nearest.
    const isLast = Utils.getRootModel('PlayerSetting')?.attackAI === LAST_ATTACK;
    (isLast ? this.toggleLastAttack : this.toggleNearest).checked = true;
  }

  onToggleSelect(): void {
    const setting = Utils.getRootModel('PlayerSetting');
    // Only one toggle is read; the other choice follows from it.
    if (setting) setting.attackAI = this.toggleLastAttack.checked ? LAST_ATTACK : NEAREST;
  }
}
