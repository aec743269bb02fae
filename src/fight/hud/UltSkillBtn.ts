// The button of the hero's great skill.
import { Utils } from '../../core/Utils';
import { ActiveSkill } from './ActiveSkill';

export class UltSkillBtn extends ActiveSkill {
  override iconSize = 84;

  /** While it rests it is dark: its ring alone would look like one that is full. */
  override update(dt: number): void {
    super.update(dt);
    this.blackMask.active ||= this.cdTimer > 0;
  }

  override canCastSkill(): boolean {
    return this.cdTimer === 0 && !!Utils.getRootModel('ActiveSkillMgr')?.canCastUltSkill(this.costPoint);
  }

  override castSkill(): boolean {
    return !!Utils.getRootModel('ActiveSkillMgr')?.castUltSkill(this.costPoint);
  }

  /** It has one of its own. */
  override updateBgSprite(): void {}
}
