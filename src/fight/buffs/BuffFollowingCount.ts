// Base class of buffs that give other buffs, one stack per unit of a count such as the combo: "brave;calm|5" gives up
// to 5 stacks.
import { parseIds } from '../../data/cells';
import { BuffBase } from './BuffBase';
import { numberOf } from './params';

interface Settings {
  buffList: string[];
  maxCount: number;
}

export abstract class BuffFollowingCount extends BuffBase<Settings> {
  private given = 0;

  protected parseParamList([buffList, maxCount]: readonly string[]): Settings | undefined {
    return buffList && maxCount ? { buffList: parseIds(buffList), maxCount: numberOf(maxCount, 1) } : undefined;
  }

  protected follow(count: number): void {
    const wanted = Math.min(count, this.params.maxCount);
    const more = wanted - this.given;
    this.given = wanted;
    for (const id of this.params.buffList) {
      if (more > 0) this.role.addBuff(id, more);
      else if (more < 0) this.role.removeBuff(id, -more);
    }
  }

  protected override onEnd(): void {
    this.follow(0);
  }
}
