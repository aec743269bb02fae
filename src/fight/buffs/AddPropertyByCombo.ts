// Property bonus that grows with the hero's combo: "attack|1|50" adds 1 % attack per hit, up to 50 %.
import { BuffScaledProperty, type Growth, parseGrowth } from './BuffScaledProperty';

export class AddPropertyByCombo extends BuffScaledProperty<Growth> {
  protected parseParamList(fields: readonly string[]): Growth | undefined {
    return fields[0] && fields[1] && fields[2] ? parseGrowth(fields) : undefined;
  }

  protected override onInit(): void {
    this.onMessage('HIT_COMBO_CHANGED', this.setSteps);
  }
}
