// Skill card of the altar: a skill to learn or to upgrade.
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { ChoiceCard, isGuideNear } from './ChoiceCard';

/** Colours of the niche behind the icon, which players notice before the name. */
const NICHES: Readonly<Record<string, number>> = {
  red: 0xee5f4c,
  blue: 0x66b6ea,
  green: 0x84c850,
  purple: 0xb288ec,
  yellow: 0xffc440,
  brown: 0xd0a06c,
};
/**
 * Names of panels whose opening counts as the guide being near, even if isGuideNear says no.
 */
const GUIDE_PANELS = ['GuideMaskPanelOld', 'GuideMaskPanel'];

export class SkillTcoItem extends ChoiceCard {
  costLabel!: Need<Label>;
  niche!: Need<Sprite>;
  skillId = '';

  override onLoad(): void {
    super.onLoad();
    // Registered with the card as owner, which is what offOwner in onDestroy matches. Without that
    // pairing a destroyed card would still be called when a panel opens.
    GlobalEvent.on('UI_PANEL_OPENED', this.onPanelOpened, this);
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }

  init(skillId: string, index: number): void {
    this.skillId = skillId;
    this.reset(skillId, index);
    const row = Utils.getRootModel('ConfigMgr')?.getActiveSkillConfig(skillId);
    // An unknown skill, or a missing ConfigMgr, ends here: the card has been reset but gets no
    // text, cost or pictures and doesn't come in.
    if (!row) return;
    const { name, maxLevel, color = 'red' } = row;
    this.showTags(row.damageTags);
    const held = Math.min(Utils.getRootModel('ActiveSkillMgr')?.getSkillLevel(skillId) ?? 0, maxLevel);
    // The card shows the level that the choice leads to. With maxLevel 3, a skill not yet held
    // shows 1, one held at 2 shows 3, and one held at 3 stays at 3. The description of that level
    // falls back to desc1.
    const level = Math.min(held + 1, maxLevel);
    this.showText({ name, desc: row[`desc${level as 1 | 2 | 3}`] ?? row.desc1, level, maxLevel });
    this.costLabel.text = String(row.costPoint);
    this.niche.node.color = NICHES[color] ?? NICHES.red!;
    this.showPictures(row.icon, `icon/skill/skill_${color}`);
    this.showVideo(!!row.isVideo);
    // Covers a guide that is open already; onPanelOpened handles those that open later.
    this.checkOpenPanel(isGuideNear());
    this.comeInLater();
  }

  /** The first skill of the tutorial needs no video. */
  private onPanelOpened(name = ''): void {
    this.checkOpenPanel(GUIDE_PANELS.includes(name) || isGuideNear());
  }
}
