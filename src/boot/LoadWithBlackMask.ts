// Fades to black and back. In between, the scene or the battle's room is replaced.
import { BaseModule } from '../core/BaseModule';
import { Define } from '../core/Define';
import { GlobalEvent } from '../core/GlobalEvent';
import { director } from '../engine/director';
import { host } from '../engine/host/host';
import { attempt } from '../engine/log';
import { tween } from '../engine/tween';

interface MaskOptions {
  scene?: string;
  /** Seconds. */
  fadeInTime?: number;
  fadeOutTime?: number;
  /** Called when the screen is black. */
  inCallback?: () => void;
  loadedCallback?: () => void;
  /** Event that ends the black screen. Ignored when `scene` is set. */
  fadeOutEvent?: string;
  outCallback?: () => void;
}

const FADE_TIME = 0.5;

export class LoadWithBlackMask extends BaseModule {
  private options: MaskOptions = {};

  override onLoad(): void {
    director.persist(this.node);
    this.node.zIndex = Define.UI_MAX_ZINDEX;
    this.node.opacity = 0;
  }

  init(options: MaskOptions): void {
    this.options = options;
    tween(this.node)
      .to(options.fadeInTime || FADE_TIME, { opacity: 255 })
      .call(() => this.onBlack())
      .start();
  }

  private onBlack(): void {
    const { scene, inCallback, loadedCallback, fadeOutEvent } = this.options;
    const awaited = scene ? undefined : fadeOutEvent;
    // Registered before `inCallback`, which may send the event.
    if (awaited) GlobalEvent.onText(awaited, this.fadeOut, this);
    if (inCallback) attempt(inCallback);
    if (scene) {
      director.loadScene(scene, (error) => {
        if (loadedCallback && !error) attempt(loadedCallback);
        this.fadeOut();
      });
    } else if (!awaited) this.fadeOut();
  }

  private fadeOut(): void {
    this.offAll();
    if (!host().canShow(director.root)) {
      this.scheduleOnce(this.fadeOut);
      return;
    }
    tween(this.node)
      .to(this.options.fadeOutTime || FADE_TIME, { opacity: 0 })
      .call(() => {
        const { outCallback } = this.options;
        if (outCallback) attempt(outCallback);
        director.release(this.node);
        this.node.destroy();
      })
      .start();
  }
}
