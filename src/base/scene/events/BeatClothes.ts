// Dust in his clothes: it comes out slowly by itself, and at once under many quick pats.
import type { ProgressBar } from '../../../engine/widgets/ProgressBar';
import { RoomGame } from './RoomGame';

export class BeatClothes extends RoomGame {
  defaultPower = 0.2;
  /** How near the pats alone have brought him. */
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
