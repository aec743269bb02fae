// Skill unlocked by a higher degree.
import { Define } from '../../../core/Define';
import { Component, type Need } from '../../../engine/component';
import type { SkillCard } from './SkillCard';

export class DegreeSkillItem extends Component {
  card!: Need<SkillCard>;

  init(skill?: string): void {
    // Without a skill, or with an empty id, the card shows the default ultimate skill.
    this.card.show(skill || Define.DEFAULT_ULT_SKILL);
  }
}
