// Root component of every panel. Runs its opening and closing: animation, sounds, events and callbacks, in a fixed
// order. Always releases the input mask and the ad banner that it requested, even after an error or a change of scene.
import { GlobalEvent } from '../core/GlobalEvent';
import type { OpenParams } from '../core/ui';
import { answerLater, isLoading } from '../engine/answers';
import { Component } from '../engine/component';
import { host } from '../engine/host/host';
import { attempt } from '../engine/log';
import type { Node, NodeEvent, Point } from '../engine/node';
import { backOut, type Easing, quadIn, stopTweens, tween } from '../engine/tween';
import { SoundDefine } from '../tables/common/SoundDefine';
import { playEffect } from './playEffect';
import { type CloseOptions, UiComponent } from './UiComponent';
import { UiMgr } from './UiMgr';

/** How a panel opens and closes: scaled from a point, faded, without animation, or sliding over the lower edge. */
export const PanelAnim = { Scale: 0, Fade: 1, Direct: 2, Rise: 3 } as const;
export type PanelAnim = (typeof PanelAnim)[keyof typeof PanelAnim];

const POP_SCALE = 1.1;
const LONG = 0.15;
const SHORT = 0.05;
const RISE = { in: 0.24, out: 0.16 };
/** Milliseconds for which a panel that opens by itself ignores taps, because they were meant for something else. */
const IGNORE_TAPS_MS = 400;

export class UiPanel extends Component {
  openAnim: PanelAnim = PanelAnim.Scale;
  closeAnim: PanelAnim = PanelAnim.Scale;
  /** The frame, which is animated. The dark background beside it is not. */
  panel: Node | undefined;
  isPanelSound = true;
  openSound: string = SoundDefine.OPEN_PANEL;
  closeSound: string = SoundDefine.CLOSE_PANEL;
  isShowBanner = true;

  openCallback: (() => void) | undefined;
  closeCallback: (() => void) | undefined;
  /** Point from which the frame grows, in the space of its parent. */
  rawPosition: Point = { x: 0, y: 0 };
  isOpening = false;
  isClosing = false;
  /** Frame and background are hidden already, while icons still fly out of the panel; see `hideFrame`. */
  isFrameHidden = false;

  /** True from `open` until closing has ended. */
  private isShown = false;
  private isUnasked = false;
  private hasMask = false;
  private stopMaskTimer: (() => void) | undefined;
  private hasBanner = false;
  /** Close request that arrived during opening. */
  private closeLater: CloseOptions | undefined;

  override onLoad(): void {
    this.node.on('CLOSE_PANEL', this.closePanel, this);
  }

  init(params: OpenParams): void {
    for (const component of this.logic) attempt(() => component.onInit(params));
  }

  /** `UiMgr` has already shown the input mask. */
  open(params: OpenParams): void {
    this.init(params);
    this.node.active = true;
    this.closeCallback = params.closeCallback;
    this.openCallback = params.openCallback;
    if (this.isOpening) {
      GlobalEvent.emit('HIDE_MASK_ALL');
      return;
    }
    this.isOpening = true;
    this.isShown = true;
    this.isUnasked = params.isUnasked ?? false;
    this.releaseMask();
    this.hasMask = true;
    this.rawPosition = this.toFrameSpace(params.rawPosition);
    // A new panel needs a layout before it is animated.
    if (params.justLoad) this.openLater();
    else this.startOpen();
    // Under an inactive parent the panel waits, but must not block all input meanwhile.
    if (!this.running) this.releaseMask();
  }

  close(options?: CloseOptions): void {
    if (this.isClosing || !this.isShown) return;
    if (this.isOpening) {
      this.closeLater = options ?? {};
      return;
    }
    this.isClosing = true;
    if (options?.closePosition) this.rawPosition = this.toFrameSpace(options.closePosition);
    GlobalEvent.off('HIDE_ALL_UI_PANEL', this.onHideAll, this);
    this.releaseMask();
    if (!this.isFrameHidden) this.raiseMask(true);
    GlobalEvent.emit('UI_PANEL_START_CLOSE', this.node.name);
    GlobalEvent.emit(`UI_PANEL_START_CLOSE_${this.node.name}`);
    this.releaseBanner();
    if (this.running) this.runCloseAction(this.onClosed);
    else this.onClosed();
  }

  /** Hides the frame before the panel closes. After that, touches reach what lies behind it. */
  hideFrame(): void {
    // Would stop the closing animation, and with it the closing.
    if (this.isClosing) return;
    this.isFrameHidden = true;
    this.scaleClose(() => {
      this.node.touchable = false;
    });
  }

  /** Stops the event, so that panels further up stay open. */
  closePanel(event: NodeEvent<CloseOptions | undefined>): void {
    event.stop();
    this.close(event.detail);
  }

  resetPanel(): void {
    if (this.panel) Object.assign(this.panel, { scale: 1, x: 0, y: 0 });
  }

  runOpenAction(done: () => void): void {
    if (this.openAnim === PanelAnim.Scale) this.scaleOpen(done);
    else if (this.openAnim === PanelAnim.Fade) this.fadeOpen(done);
    else if (this.openAnim === PanelAnim.Rise) this.rise(done);
    else this.directOpen(done);
  }

  scaleOpen(done: () => void): void {
    const { panel } = this;
    if (!panel) {
      done.call(this);
      return;
    }
    stopTweens(panel);
    Object.assign(panel, { scale: 0, ...this.rawPosition });
    tween(panel)
      .to(LONG, { scaleX: POP_SCALE, scaleY: POP_SCALE, x: 0, y: 0 })
      .to(SHORT, { scaleX: 1, scaleY: 1 })
      .call(() => done.call(this))
      .start();
  }

  fadeOpen(done: () => void): void {
    this.node.opacity = 0;
    this.resetPanel();
    this.fadeTo(255, done);
  }

  directOpen(done: () => void): void {
    this.node.opacity = 255;
    this.resetPanel();
    done.call(this);
  }

  runCloseAction(done: () => void): void {
    if (this.isFrameHidden) this.fadeClose(done);
    else if (this.closeAnim === PanelAnim.Scale) this.scaleClose(done);
    else if (this.closeAnim === PanelAnim.Fade) this.fadeClose(done);
    else if (this.closeAnim === PanelAnim.Rise) this.sink(done);
    else this.directClose(done);
  }

  scaleClose(done: () => void): void {
    const { panel, rawPosition } = this;
    if (!panel) {
      done.call(this);
      return;
    }
    stopTweens(panel);
    tween(panel)
      .to(SHORT, { scaleX: POP_SCALE, scaleY: POP_SCALE })
      .to(LONG, { scaleX: 0, scaleY: 0, x: rawPosition.x, y: rawPosition.y })
      .call(() => done.call(this))
      .start();
  }

  fadeClose(done: () => void): void {
    this.fadeTo(0, done);
  }

  directClose(done: () => void): void {
    done.call(this);
  }

  private rise(done: () => void): void {
    this.resetPanel();
    this.slide({ from: -this.depth, to: 0, seconds: RISE.in, easing: backOut }, done);
  }

  private sink(done: () => void): void {
    this.slide({ from: 0, to: -this.depth, seconds: RISE.out, easing: quadIn }, done);
  }

  /** Distance below its place at which the frame is hidden, including figures on its upper edge. */
  private get depth(): number {
    return (this.panel?.height ?? 0) * 1.5;
  }

  private slide(way: { from: number; to: number; seconds: number; easing: Easing }, done: () => void): void {
    const panel = this.panel ?? this.node;
    stopTweens(panel);
    panel.y = way.from;
    tween(panel)
      .to(way.seconds, { y: way.to }, way.easing)
      .call(() => done.call(this))
      .start();
  }

  onOpened(): void {
    const { name } = this.node;
    GlobalEvent.emit('UI_PANEL_OPENED', name);
    GlobalEvent.emit(`UI_PANEL_OPENED_${name}`);
    if (this.isPanelSound) playEffect(this.openSound);
    for (const component of this.logic) attempt(() => component.onOpened());
    if (this.openCallback) attempt(this.openCallback);
    this.releaseMask();
    if (this.isUnasked) {
      this.raiseMask(false);
      // In real time: slow frames or slow motion must not make the panel ignore later taps, too.
      this.stopMaskTimer = host().after(IGNORE_TAPS_MS, () => this.releaseMask());
    }
    GlobalEvent.on('HIDE_ALL_UI_PANEL', this.onHideAll, this);
    if (this.isShowBanner && !this.hasBanner) {
      this.hasBanner = true;
      GlobalEvent.emit('SHOW_BANNER_ADS');
    }
    this.isOpening = false;
    const { closeLater } = this;
    this.closeLater = undefined;
    if (closeLater) this.close(closeLater);
  }

  onClosed(): void {
    const { node } = this;
    const { name } = node;
    this.releaseMask();
    node.active = false;
    node.detach();
    if (this.isFrameHidden) Object.assign(node, { opacity: 255, touchable: true });
    this.isFrameHidden = false;
    if (this.isPanelSound) playEffect(this.closeSound);
    for (const component of this.logic) attempt(() => component.onClosed());
    if (this.closeCallback) attempt(this.closeCallback);
    GlobalEvent.emit('UI_PANEL_CLOSED', name);
    GlobalEvent.emit(`UI_PANEL_CLOSED_${name}`);
    this.isClosing = false;
    this.isShown = false;
    UiMgr.onUiPanelClosed(name);
    // Not cached by `UiMgr`, so it is never shown again.
    if (!node.running && UiMgr.getUIPanel(name) !== node) node.destroy();
  }

  /** The parent may disappear during an animation. */
  override onDisable(): void {
    this.releaseMask();
  }

  /** The scene may end while the panel is open. */
  override onDestroy(): void {
    GlobalEvent.offOwner(this);
    if (!this.isShown) return;
    this.isShown = false;
    this.releaseMask();
    this.releaseBanner();
    UiMgr.onUiPanelClosed(this.node.name);
  }

  private get logic(): UiComponent[] {
    return this.node.getAll(UiComponent);
  }

  private startOpen(): void {
    if (!this.isWhole()) {
      this.openLater();
      return;
    }
    GlobalEvent.emit(`START_OPEN_UI_${this.node.name}`);
    this.runOpenAction(this.onOpened);
  }

  /** Tries again in the next frame, when loaded assets have been applied. */
  private openLater(): void {
    this.node.opacity = 0;
    answerLater(this, Promise.resolve(), () => {
      if (this.running) this.startOpen();
      else this.scheduleOnce(this.startOpen);
    });
  }

  /** Whether all pictures are loaded and can be drawn, in the panel's final state. */
  private isWhole(): boolean {
    this.resetPanel();
    this.node.opacity = 255;
    return !isLoading(this.node) && host().canShow(this.node);
  }

  private onHideAll(): void {
    this.close();
  }

  private fadeTo(opacity: number, done: () => void): void {
    stopTweens(this.node);
    tween(this.node)
      .to(LONG, { opacity })
      .call(() => done.call(this))
      .start();
  }

  private toFrameSpace(point: Point | undefined): Point {
    return (point && this.panel?.parent?.fromWorld(point)) ?? { x: 0, y: 0 };
  }

  private raiseMask(canClickClose: boolean): void {
    this.hasMask = true;
    GlobalEvent.emit('SHOW_MASK_ALL', canClickClose);
  }

  private releaseMask(): void {
    if (!this.hasMask) return;
    this.hasMask = false;
    this.stopMaskTimer?.();
    GlobalEvent.emit('HIDE_MASK_ALL');
  }

  private releaseBanner(): void {
    if (!this.hasBanner) return;
    this.hasBanner = false;
    GlobalEvent.emit('HIDE_BANNER_ADS');
  }
}
