// Gives its holder other buffs after a dash to an enemy of at least `HERO_PUSURE_ATTACK_DISTANCE`.
import { Define } from '../../core/Define';
import { parseIds } from '../../data/cells';
import { BuffBase } from './BuffBase';
import { numberOf } from './params';

interface Settings {
  buffList: string[];
  /** 0: no limit. */
  maxCount: number;
  removeBuffOnRemove: number;
}

export class AddBuffOnPursue extends BuffBase<Settings> {
  /**
   * Dashes that were rewarded, which is also the number of stacks given of each listed buff.
   */
  private effectCount = 0;

  protected parseParamList([buffList, maxCount, remove]: readonly string[]): Settings | undefined {
    if (!buffList) return undefined;
    return { buffList: parseIds(buffList), maxCount: numberOf(maxCount), removeBuffOnRemove: numberOf(remove) };
  }

  protected override onInit(): void {
    this.onMessage('ON_PURSUE_OVER', this.onPursueOver);
  }

  private onPursueOver(distance: number): void {
    const { buffList, maxCount } = this.params;
    // Shorter dashes don't count towards the limit. Once it is reached, this buff stays but
    // ignores further dashes, unlike `AddBuffOnEvent`, which removes itself.
    if (distance < Define.HERO_PUSURE_ATTACK_DISTANCE || (maxCount > 0 && this.effectCount >= maxCount)) return;
    this.effectCount++;
    for (const id of buffList) this.role.addBuff(id);
  }

  protected override onEnd(): void {
    const { buffList, removeBuffOnRemove } = this.params;
    if (!removeBuffOnRemove || this.effectCount <= 0) return;
    // One stack was given per rewarded dash, so after 4 of them 4 stacks of each buff go.
    for (const id of buffList) this.role.removeBuff(id, this.effectCount);
  }
}
