// Gives the hero an upgrade, as if the player had chosen it.
import { BuffBase } from './BuffBase';

interface Upgrade {
  tcoId: string;
}

export class AddTCO extends BuffBase<Upgrade> {
  private given = 0;

  protected parseParamList([tcoId = '']: readonly string[]): Upgrade {
    return { tcoId };
  }

  protected override onInit(): void {
    this.given = this.role.getBuffFlag(this.config.overFlag ?? '') ?? 0;
  }

  protected override onAdd(count: number): void {
    const { overFlag } = this.config;
    // `given` must not exceed the stacks held. If the flag says 1 was given earlier in the run and
    // 1 stack is held, adding the buff again gives nothing. Outside a battle nothing is given or
    // counted.
    for (let i = 0; i < count && this.given < this.count && this.role.BattleMgr; i++) {
      this.emit('PLAYER_CHOSEN_TCO_ITEM', this.params.tcoId);
      this.given++;
      if (overFlag) this.role.addBuffFlag(overFlag);
    }
  }
}
