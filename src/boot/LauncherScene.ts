// Splash screen before the login scene, for builds that load that scene as a separate bundle.
import { BundleName, SceneName } from '../core/GameEnum';
import { findScene, loadBundle } from '../engine/bundles';
import { Component } from '../engine/component';
import { director } from '../engine/director';
import { log } from '../engine/log';
import { tween } from '../engine/tween';
import { TOP_ZINDEX } from '../ui/layers';

const FADE = 0.5;

export class LauncherScene extends Component {
  /** Minimum display time in seconds. */
  showTime = 2;
  private isShowOver = false;
  private isSceneReady = false;

  override onLoad(): void {
    const { node } = this;
    // The node has to outlive the change to the login scene, since the last steps in `checkOver`
    // run on it. They release and destroy it themselves.
    director.persist(node);
    node.zIndex = TOP_ZINDEX;
    node.opacity = 0;
    tween(node)
      .to(FADE, { opacity: 255 })
      .call(() => this.onShown())
      .start();
  }

  private onShown(): void {
    // The timer and the bundle run side by side, and the slower one decides. Display time counts
    // from the end of the fade, so with the default values the splash starts to disappear after
    // 2.5 seconds at the earliest.
    this.scheduleOnce(this.onShowOver, this.showTime);
    loadBundle(BundleName.LOGIN_SCENE, (error) => this.onBundleLoaded(error), this);
  }

  private onShowOver(): void {
    this.isShowOver = true;
    this.checkOver();
  }

  private onBundleLoaded(error?: Error): void {
    if (error) {
      log.error('loadBundle error', error);
      return;
    }
    if (!findScene(SceneName.LOGIN)) {
      log.error('分包尚未加载', BundleName.LOGIN_SCENE);
      return;
    }
    this.isSceneReady = true;
    this.checkOver();
  }

  private checkOver(): void {
    // Each caller sets its own flag first. The first call therefore stops here and the second one
    // starts the fade, whichever of the two comes first.
    if (!this.isShowOver || !this.isSceneReady) return;
    tween(this.node)
      .to(FADE, { opacity: 0 })
      .call(() => {
        director.loadScene(SceneName.LOGIN);
        director.release(this.node);
        this.node.destroy();
      })
      .start();
  }
}
