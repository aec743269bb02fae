// Loading screen between two scenes. Opens when the new scene is ready or has failed to load.
import { BaseModule } from '../core/BaseModule';
import { Define } from '../core/Define';
import { SceneName } from '../core/GameEnum';
import type { Need } from '../engine/component';
import { director } from '../engine/director';
import { host } from '../engine/host/host';
import { attempt } from '../engine/log';
import type { Node } from '../engine/node';
import { tween } from '../engine/tween';
import type { ClipPlayer } from '../engine/widgets/ClipPlayer';
import { AudioMgr } from '../ui/AudioMgr';

/**
 * Loading alone doesn't make these scenes presentable; they send the event when they are set up. A
 * scene that isn't listed counts as ready once it is loaded.
 */
const READY_EVENTS = {
  [SceneName.MAIN]: 'MAIN_SCENE_READY',
  [SceneName.BATTLE]: 'BATTLE_ROOM_INITED',
} as const;

const TIP_APPEARS_IN = 0.3;

interface TransformOptions {
  sceneName: string;
  /** Reason for the change: "login", "battle", "win" or "lose". */
  loadingType: string;
  /** Called when the new scene is loaded, before it starts. */
  loadCallback?: () => void;
  finishCallback?: () => void;
}

/**
 * `init` plays the closing animation, whose end starts the change of scene. `open` plays the
 * opening animation, and its end leads to `finish`, which removes the screen. The node persists
 * because it has to exist in both scenes.
 */
export class TransformScene extends BaseModule {
  animation!: Need<ClipPlayer>;
  tip!: Need<Node>;
  inAnim = 'TranformSceneIn';
  outAnim = 'TranformSceneOut';
  sceneName = '';
  loadingType = '';
  registedOutEvent = false;
  /**
   * One task is loading the scene, the other its ready event.
   */
  totalTaskCount = 2;
  finishTaskCount = 0;
  /** The new scene is loaded but not ready yet. */
  private isWaiting = false;
  private loadCallback: (() => void) | undefined;
  private finishCallback: (() => void) | undefined;
  private filesCame: (() => void) | undefined;

  override onLoad(): void {
    director.persist(this.node);
    this.node.zIndex = Define.UI_MAX_ZINDEX;
    this.animation.events.on('END', this.onAnimFinished, this);
  }

  init({ sceneName, loadingType, loadCallback, finishCallback }: TransformOptions): void {
    Object.assign(this, { sceneName, loadingType, loadCallback, finishCallback });
    this.registedOutEvent = false;
    this.finishTaskCount = 0;
    this.tip.active = false;
    this.animation.play(this.inAnim);
  }

  private onAnimFinished(name: string): void {
    // Both animations report their end through the same event, so the clip's name tells which half
    // is over.
    if (name === this.inAnim) this.changeScene();
    else this.finish();
  }

  private changeScene(): void {
    const { sceneName, tip } = this;
    tip.active = true;
    // Fades in, so that it doesn't flash when the scene is ready at once.
    tip.opacity = 0;
    tween(tip).to(TIP_APPEARS_IN, { opacity: 255 }).start();
    this.filesCame = host().waitForFiles();
    AudioMgr.getInstance()?.stopBGM();
    const readyEvent = READY_EVENTS[sceneName as keyof typeof READY_EVENTS];
    if (readyEvent) {
      this.registedOutEvent = true;
      // Registered before loading starts, because the scene may send its event before the load
      // callback runs. The counter reaches 2 in either order.
      this.on(readyEvent, this.finishTask);
    }
    this.emit('READY_TO_TRANSFORM_SCENE', sceneName);
    director.loadScene(sceneName, (error) => {
      if (error) {
        // After a failure no ready event can be expected, so the screen opens without waiting for
        // the count.
        this.open();
        return;
      }
      // Set only now: while the scene is still loading, `director.scene` may name the old one, and
      // `update` would open too early.
      this.isWaiting = true;
      attempt(() => this.loadCallback?.());
      // Without a ready event, loading counts for both tasks: this makes 1, and `finishTask` makes
      // 2 and opens.
      if (!this.registedOutEvent) this.finishTaskCount++;
      this.finishTask();
    });
  }

  private finishTask(): void {
    this.finishTaskCount++;
    if (this.finishTaskCount >= this.totalTaskCount) this.open();
  }

  /** Opens when another scene has replaced the one that it waits for. */
  override update(): void {
    if (this.isWaiting && director.scene !== this.sceneName) this.open();
  }

  private open(): void {
    // Cleared before the check below, so that `update` doesn't call `open` again during the
    // retries.
    this.isWaiting = false;
    if (!host().canShow(director.root)) {
      this.scheduleOnce(this.open);
      return;
    }
    this.endWaiting();
    // Drops the ready event, which could otherwise start the opening animation again.
    this.offAll();
    this.tip.active = false;
    this.animation.play(this.outAnim);
  }

  private endWaiting(): void {
    this.filesCame?.();
    this.filesCame = undefined;
  }

  override onDestroy(): void {
    super.onDestroy();
    this.endWaiting();
  }

  private finish(): void {
    // An error in the callback is caught, so the screen is still removed. This also runs after a
    // failed load.
    attempt(() => this.finishCallback?.());
    // If another scene has taken over meanwhile, the awaited one is not announced as opened.
    if (director.scene === this.sceneName) this.emit(`SCENE_OPENED_${this.sceneName}`);
    director.release(this.node);
    this.node.destroy();
  }
}
