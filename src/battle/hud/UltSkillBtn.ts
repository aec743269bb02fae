// The button of the hero's great skill. While he strikes it is not dark, and its ring shows how soon he can act again.
import { Utils } from '../../core/Utils';
import { input } from '../../engine/input';
import { tween } from '../../engine/tween';
import { activeSkills } from '../neighbours';
import { ActiveSkill } from './ActiveSkill';

export class UltSkillBtn extends ActiveSkill {
  override iconSize = 84;

  override onLoad(): void {
    super.onLoad();
    input.events.on('begin', this.answer, this);
  }

  override onDestroy(): void {
    super.onDestroy();
    input.events.offOwner(this);
  }

  /** Whoever wants the hero to do something else is shown why he doesn't yet. */
  private answer(): void {
    if (this.shareLeft > 0) tween(this.cdProgress.node).to(0.08, { scale: 1.3 }).to(0.16, { scale: 1 }).start();
  }

  override update(dt: number): void {
    super.update(dt);
    const { shareLeft } = this;
    if (shareLeft <= 0) {
      // Its ring alone would look like one that is full.
      this.blackMask.active ||= this.cdTimer > 0;
      return;
    }
    this.cdProgress.progress = shareLeft;
    this.blackMask.active = false;
  }

  get shareLeft(): number {
    return Utils.getRootModel('BattleField', 'BattleMgr')?.getHero()?.ultSkillComponent?.shareLeft ?? 0;
  }

  override canCastSkill(): boolean {
    return this.cdTimer === 0 && !!activeSkills()?.canCastUltSkill(this.costPoint);
  }

  override castSkill(): boolean {
    return !!activeSkills()?.castUltSkill(this.costPoint);
  }

  /** It has one of its own. */
  override updateBgSprite(): void {}
}
