import { Utils } from '../../core/Utils';
import { ActiveSkill } from './ActiveSkill';

export class UltSkillBtn extends ActiveSkill {
  override iconSize = 84;

  /** Darkened during the cooldown, because its ring alone would look full. */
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

  /** Does nothing: the ult button has its own background. */
  override updateBgSprite(): void {}
}
