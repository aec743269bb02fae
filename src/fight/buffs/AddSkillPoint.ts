// Gives active skill points once, when added.
import { BuffBase } from './BuffBase';
import { numberOf } from './params';

interface Points {
  addValue: number;
}

export class AddSkillPoint extends BuffBase<Points> {
  protected parseParamList([value]: readonly string[]): Points {
    return { addValue: numberOf(value) };
  }

  protected override onAdd(count: number): void {
    // `count` scales the points: 2 stacks worth 3 send one event with 6.
    this.emit('ADD_ACTIVE_SKILL_POINT', this.params.addValue * count);
  }
}
