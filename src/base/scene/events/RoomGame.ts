// One of the folk who wants a hand: he asks at the first tap, and then needs quick fingers until he is done.
import { BaseModule } from '../../../core/BaseModule';
import { Define } from '../../../core/Define';
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { Figure } from '../../../engine/visuals/Figure';
import type { ProgressBar } from '../../../engine/widgets/ProgressBar';
import { UiMgr } from '../../../ui/UiMgr';

export abstract class RoomGame extends BaseModule {
  bone!: Need<Figure>;
  /** Says that somebody waits here. */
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

  /** Called once, when he is done. */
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

  /** A tap while he is at it. */
  protected abstract onHelp(): void;
  /** Every `deltaTime` seconds. */
  protected abstract advance(): void;
}
