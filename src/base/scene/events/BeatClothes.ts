// Mini-game: pat the dust out of a villager's clothes. It progresses slowly by itself, and fast with many taps.
import type { ProgressBar } from '../../../engine/widgets/ProgressBar';
import { RoomGame } from './RoomGame';

export class BeatClothes extends RoomGame {
  defaultPower = 0.2;
  /** Progress from taps alone. */
  cacheBar: ProgressBar | undefined;
  protected readonly question = '帮助苔苔拍一拍衣服';
  protected readonly playAnim = 'idle_2';
  private pats = 0;

  protected onHelp(): void {
    this.pats += this.clickPower;
  }

  protected advance(): void {
    const { deltaTime } = this;
    this.progress += this.defaultPower * deltaTime;
    if (this.pats > this.clickPregress) this.progress = this.pats;
    else this.pats = Math.max(this.progress, this.pats - this.powerDown * deltaTime);
    if (this.cacheBar) this.cacheBar.progress = this.pats / this.clickPregress;
  }
}
