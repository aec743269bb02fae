// The altar offers skills, of which the player learns or upgrades one.
import { Define } from '../../core/Define';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { Node, Point } from '../../engine/node';
import { ChoicePanel } from './ChoicePanel';
import { SkillTcoItem } from './SkillTcoItem';

/**
 * Fills in the hooks of ChoicePanel with skill ids as choices: ActiveSkillMgr draws them and takes
 * the picked one, and each card is set up by its SkillTcoItem.
 */
export class SkillTcoPanel extends ChoicePanel<string> {
  /**
   * No finite number of refreshes reaches this.
   */
  override mostRefreshes = Number.POSITIVE_INFINITY;
  protected readonly rewardScene = Define.EXTRA_REWARD_SCENE.REFRESH_SKILL_TCO;

  protected initCard(card: Node, skillId: string, index: number): void {
    card.need(SkillTcoItem).init(skillId, index);
  }

  protected getNewChoices(): readonly string[] | undefined {
    // Undefined if there is no ActiveSkillMgr.
    return Utils.getRootModel('ActiveSkillMgr')?.refreshChoices();
  }

  protected onChosen(): void {
    // The event carries no id; the skill itself goes to ActiveSkillMgr through onPicked.
    GlobalEvent.emit('SKILL_TCO_ITEM_CHOSEN');
  }

  protected getPlace(id: string): Point | undefined {
    // Looks up the skill's place in the list on the battle HUD, or undefined while that list
    // doesn't exist.
    return Utils.getRootModel('BattleHud/ActiveSkillList', 'ActiveSkillList')?.getPlace(id);
  }

  protected onPicked(id: string): void {
    Utils.getRootModel('ActiveSkillMgr')?.onChosenActiveSkill(id);
  }
}
