// Base class of the village's mini-games: a villager asks for help at the first tap, then needs fast taps until done.
import { BaseModule } from '../../../core/BaseModule';
import { Define } from '../../../core/Define';
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { Figure } from '../../../engine/visuals/Figure';
import type { ProgressBar } from '../../../engine/widgets/ProgressBar';
import { UiMgr } from '../../../ui/UiMgr';

export abstract class RoomGame extends BaseModule {
  bone!: Need<Figure>;
  /** Marks a waiting mini-game. */
  tipNode!: Need<Node>;
  pregressBar!: Need<ProgressBar>;
  clickPower = 1;
  clickPregress = 10;
  powerDown = 0.2;
  deltaTime = 0.1;
  protected abstract readonly question: string;
  protected abstract readonly playAnim: string;
  protected progress = 0;
  private isPlaying = false;
  private confirmCallback: (() => void) | undefined;

  /** `confirmCallback` is called once, when the game is won. */
  init({ confirmCallback }: { confirmCallback: () => void }): void {
    this.confirmCallback = confirmCallback;
  }

  override onLoad(): void {
    this.bone.play('idle');
    this.pregressBar.node.active = false;
  }

  onTap(): void {
    if (this.isPlaying) {
      this.onHelp();
      return;
    }
    this.emit('MAIN_CAMEA_LOOK', `${this.node.x}:${this.node.y}:${Define.BUILDING_ZOOM_RATE}:1`);
    UiMgr.openDialogTip({ content: this.question, confirmCallback: () => this.valid && this.begin() });
  }

  private begin(): void {
    if (this.isPlaying) return;
    this.isPlaying = true;
    this.tipNode.active = false;
    this.pregressBar.node.active = true;
    this.bone.play(this.playAnim);
    this.schedule(this.step, this.deltaTime);
  }

  private step(): void {
    this.advance();
    this.pregressBar.progress = this.progress / this.clickPregress;
    if (this.progress < this.clickPregress) return;
    const { confirmCallback } = this;
    this.node.destroy();
    confirmCallback?.();
  }

  /** Called for each tap during the game. */
  protected abstract onHelp(): void;
  /** Called every `deltaTime` seconds. */
  protected abstract advance(): void;
}
