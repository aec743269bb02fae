// Countdown and kill count of rooms with a time limit.
import { BaseModule } from '../../core/BaseModule';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';

export class RoomCoundDownTimer extends BaseModule {
  timerLabel!: Need<Label>;
  killLabel!: Need<Label>;
  private rest = 0;
  private killCount = 0;
  private enemyTotal = 0;

  override onLoad(): void {
    this.on('START_ROOM_COUNT_DOWN', (seconds) => {
      this.rest = seconds;
      // Only the kills start again; the total comes with its own event and is kept, whichever of
      // the two arrives first.
      this.killCount = 0;
      this.show();
    });
    this.on('ENEMY_HP_OVER', () => {
      this.killCount++;
      this.show();
    });
    this.on('BATTLE_ENEMY_TOTAL_CHANGED', (total) => {
      this.enemyTotal = total;
      this.show();
    });
  }

  override update(dt: number): void {
    // Zero means no countdown is running, so the timeout below is sent once per start.
    if (this.rest <= 0 || Utils.fieldMgr('BattleMgr')?.isPause) return;
    // Clamped to exactly zero, which the comparison below relies on.
    this.rest = Math.max(0, this.rest - dt);
    this.show();
    if (this.rest === 0) this.emit('ON_ROOM_TIME_OUT');
  }

  private show(): void {
    // Rounded down, so the last second already shows as zero while the countdown still runs: 0.4
    // becomes 0.
    this.timerLabel.text = Utils.getTimerStr(Math.floor(this.rest));
    this.killLabel.text = `${this.killCount}/${this.enemyTotal}`;
  }
}
