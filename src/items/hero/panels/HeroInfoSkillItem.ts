// One ultimate skill: in use, available or locked.
import { BaseModule } from '../../../core/BaseModule';
import { Define } from '../../../core/Define';
import { Utils } from '../../../core/Utils';
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { Label } from '../../../engine/visuals/Label';
import type { SkillCard } from './SkillCard';

/**
 * Fills one skill row and shows it as locked, available or in use. The texts are written once by
 * init, which also remembers the skill. The state is worked out separately by setState, which runs
 * again on HERO_ULT_SKILL_SELECT, so that rows follow a new choice without being rebuilt. A press
 * on a locked row shows its unlock tip as a message.
 */
export class HeroInfoSkillItem extends BaseModule {
  card!: Need<SkillCard>;
  nameLabel!: Need<Label>;
  typeLabel!: Need<Label>;
  descLabel!: Need<Label>;
  /** Shown if the skill is in use. */
  tipNode!: Need<Node>;
  maskNode!: Need<Node>;
  unlockTipLabel!: Need<Label>;
  btnActive!: Need<Node>;
  private skill = '';

  override onLoad(): void {
    this.on('HERO_ULT_SKILL_SELECT', this.setState);
  }

  init(skill: string = Define.DEFAULT_ULT_SKILL): void {
    // The default parameter covers only undefined; this also replaces an empty id.
    this.skill = skill || Define.DEFAULT_ULT_SKILL;
    const row = this.card.show(this.skill);
    this.nameLabel.text = row?.name ?? '';
    this.typeLabel.text = row?.typeDesc ?? '';
    this.descLabel.text = row?.desc ?? '';
    this.setState();
  }

  private setState(): void {
    const { skill } = this;
    const heroes = Utils.getRootModel('HeroMgr')!;
    const hero = heroes.curr_hero;
    const isOwned = heroes.getHeroULTSkillUnlock(hero, skill);
    const isUsed = isOwned && heroes.getHeroULTSkillIsActive(hero, skill);
    this.tipNode.active = isUsed;
    this.btnActive.active = isOwned && !isUsed;
    this.maskNode.active = !isOwned;
    // A level of 5 gives the tip "5级解锁". A level of 0, or none, gives "暂未开放".
    const level = heroes.getHeroULTSkill(hero, skill);
    const unlockTip = level ? `${level}级解锁` : '暂未开放';
    this.unlockTipLabel.text = isOwned ? '' : unlockTip;
  }

  onPressed(): void {
    if (this.maskNode.active) Utils.showTip(this.unlockTipLabel.text);
  }

  onActive(): void {
    const heroes = Utils.getRootModel('HeroMgr')!;
    heroes.setHeroULTSkill(heroes.curr_hero, this.skill);
  }
}
