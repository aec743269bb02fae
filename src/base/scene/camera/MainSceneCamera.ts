// Camera of the village: drag with inertia, zoom by wheel or pinch, move to places on request. Never leaves the room.
import { BaseModule } from '../../../core/BaseModule';
import { ScreenTouchHelper } from '../../../core/ScreenTouchHelper';
import { Camera } from '../../../engine/camera';
import type { Need } from '../../../engine/component';
import type { Touch, Wheel } from '../../../engine/input';
import { log } from '../../../engine/log';
import type { Node, NodeEvent, Point } from '../../../engine/node';
import { screen } from '../../../engine/screen';
import { quadOut, stopTweens, tween } from '../../../engine/tween';
import { UiMgr } from '../../../ui/UiMgr';

/** Seconds of holding still after which a swipe no longer counts. */
const SWIPE_MEMORY = 0.3;
/** Minimum speed of a glide, as a share of its initial speed; otherwise it would never end. */
const MIN_GLIDE_SPEED = 0.01;
/** Seconds for moving to a place. */
const LOOK_TIME = 0.2;
/** Moving back takes `factor` times as long, and starts after `after` seconds without another panel. */
const BACK = { factor: 1.5, after: 0.1 };
const OVERLAYS = ['GuideMaskPanel', 'GuideMaskPanelOld'];

export class MainSceneCamera extends BaseModule {
  /** Node shown by the camera. */
  scene!: Need<Node>;
  inputArea!: Need<Node>;
  defaultZoomRatio = 1;
  minZoomRatio = 1;
  maxZoomRatio = 2;
  scrollYInterval = 0.1;
  isInertialBool = true;
  /** Seconds. With this value, a glide starts at about the speed of the finger. */
  inertialTime = 0.3;

  nowZoomRatio = 1;
  /** Names of open panels; while there are any, the village can't be dragged. The side bar counts as "". */
  private readonly panels = new Set<string>();
  /** The guide's overlay is open, but lets all touches through. */
  private isOverlayOpen = false;
  private camera!: Camera;
  /** The room, which limits the view. */
  private sceneBox: Node | undefined;
  private limit: Point = { x: 0, y: 0 };
  private isHeld = false;
  private pinchAnchor: Point | undefined;
  private swipe: Point = { x: 0, y: 0 };
  private swipeAge = 0;
  private glide: { from: Point; to: Point; time: number } | undefined;
  /**
   * View before the camera moved to a place. The zoom is always restored, because players can't pinch in the village;
   * the position only after a panel, because otherwise the player should stay there.
   */
  private viewToRestore: { zoom: number; place: Point | undefined; hadPanel: boolean } | undefined;

  override onLoad(): void {
    this.camera = new Camera(this.scene, this.node, { x: 0.5, y: 0.5 });
    screen.events.on('RESIZED', this.onResized, this);
  }

  override start(): void {
    this.on('ON_SCREEN_TOUCH_BEGIN', this.onTouchEnter);
    this.on('ON_SCREEN_TOUCH_MOVE', this.onTouchMove);
    this.on('ON_SCREEN_TOUCH_END', this.onTouchEnd);
    this.on('ON_SCREEN_TOUCH_CANCEL', this.onTouchEnd);
    this.on('MAIN_CAMEA_LOOK', this.onLookForPosition);
    this.on('MAIN_SCANE_CAMERA_LOOK_POSITION', ({ x, y }) => this.look({ x, y }, this.maxZoomRatio, 1));
    this.on('UI_PANEL_OPENED', this.showUiPanel);
    this.on('UI_PANEL_CLOSED', this.hideUiPanel);
    this.on('ENABLE_CAMERA_MOVE', this.onOverlayOpen);
    this.inputArea.on('MOUSE_WHEEL', this.onMouseWheel, this);
  }

  override onDestroy(): void {
    super.onDestroy();
    screen.events.offOwner(this);
    this.camera.release();
  }

  init({ roomScene }: { roomScene: Node }): void {
    this.sceneBox = roomScene;
    this.pinchAnchor = undefined;
    this.viewToRestore = undefined;
    this.setCameraZoomRatio(this.defaultZoomRatio);
    this.setCameraPosition(roomScene);
  }

  private onResized(): void {
    this.checkAreaLimit();
    this.setCameraPosition(this.node);
  }

  private checkAreaLimit(): void {
    if (!this.sceneBox) return;
    const { width, height } = this.sceneBox;
    const { zoom } = this.camera;
    this.limit = { x: (width - screen.width / zoom) / 2, y: (height - screen.height / zoom) / 2 };
  }

  private clamp({ x, y }: Point): Point {
    const within = (value: number, most: number) => Math.max(Math.min(value, most), -most);
    return { x: within(x, this.limit.x), y: within(y, this.limit.y) };
  }

  setCameraPosition(at: Point): void {
    Object.assign(this.node, this.clamp(at));
  }

  setCameraZoomRatio(zoom: number): void {
    this.nowZoomRatio = Math.max(Math.min(zoom, this.maxZoomRatio), this.minZoomRatio);
    this.camera.zoom = this.nowZoomRatio;
    this.checkAreaLimit();
  }

  private onTouchEnter(): void {
    this.isHeld = true;
    this.forgetSwipe();
  }

  private forgetSwipe(): void {
    this.swipe = { x: 0, y: 0 };
    this.swipeAge = 0;
  }

  private onTouchMove(touches: Touch[]): void {
    if (ScreenTouchHelper.getTouchCount() === 0 || this.panels.size > 0) return;
    const [first, second] = touches;
    if (first && second) this.pinch(first, second);
    else if (first) this.drag(first);
  }

  private drag({ x, y, previousX, previousY }: Touch): void {
    const { zoom } = this.camera;
    const by = { x: (x - previousX) / zoom, y: (y - previousY) / zoom };
    this.setCameraPosition({ x: this.node.x - by.x, y: this.node.y - by.y });
    // After a drag, only the zoom is restored.
    if (this.viewToRestore) {
      this.viewToRestore.place = undefined;
      stopTweens(this.node);
    }
    this.swipe = { x: this.swipe.x - by.x, y: this.swipe.y - by.y };
  }

  /** Keeps the point between the fingers in place. */
  private pinch(one: Touch, other: Touch): void {
    const before = { x: (one.previousX + other.previousX) / 2, y: (one.previousY + other.previousY) / 2 };
    const now = { x: (one.x + other.x) / 2, y: (one.y + other.y) / 2 };
    const wide = { now: Math.abs(one.x - other.x), before: Math.abs(one.previousX - other.previousX) };
    const high = { now: Math.abs(one.y - other.y), before: Math.abs(one.previousY - other.previousY) };
    const apart = wide.now > high.now ? wide : high;
    this.pinchAnchor ??= this.camera.fromScreen(before);
    this.viewToRestore = undefined;
    // Two fingers on the same spot give no zoom ratio.
    if (apart.now > 0 && apart.before > 0) this.setCameraZoomRatio((this.camera.zoom * apart.now) / apart.before);
    const between = this.camera.fromScreen(now);
    this.setCameraPosition({
      x: this.node.x + this.pinchAnchor.x - between.x,
      y: this.node.y + this.pinchAnchor.y - between.y,
    });
  }

  private onTouchEnd(): void {
    this.pinchAnchor = undefined;
    if (ScreenTouchHelper.getTouchCount() === 0) this.isHeld = false;
    const { x, y } = this.node;
    if (this.swipe.x === 0 && this.swipe.y === 0) return;
    this.glide = { from: { x, y }, to: { x: x + this.swipe.x, y: y + this.swipe.y }, time: 0 };
  }

  override update(dt: number): void {
    if (!this.isInertialBool) return;
    if (this.isHeld) {
      this.swipeAge += dt;
      if (this.swipeAge <= SWIPE_MEMORY) return;
      this.forgetSwipe();
      this.glide = undefined;
    } else if (this.glide) this.glideOn(this.glide, dt);
  }

  private glideOn(glide: NonNullable<typeof this.glide>, dt: number): void {
    const { from, to } = glide;
    const share = glide.time / this.inertialTime;
    glide.time += dt * Math.max(1 - share, MIN_GLIDE_SPEED);
    if (share <= 1) {
      this.setCameraPosition({ x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share });
      return;
    }
    this.setCameraPosition(to);
    this.stopGlide();
  }

  private stopGlide(): void {
    this.glide = undefined;
    this.forgetSwipe();
  }

  private onMouseWheel({ detail }: NodeEvent<Wheel>): void {
    const step = Math.sign(detail.amount) * this.scrollYInterval;
    if (step === 0) return;
    this.viewToRestore = undefined;
    this.setCameraZoomRatio(this.nowZoomRatio + step);
  }

  private showUiPanel(name = ''): void {
    this.isHeld = false;
    if (this.viewToRestore) this.viewToRestore.hadPanel = true;
    if (!this.isOverlayOpen || !OVERLAYS.includes(name)) this.panels.add(name);
  }

  private hideUiPanel(name = ''): void {
    this.panels.delete(name);
    if (OVERLAYS.includes(name)) this.isOverlayOpen = false;
    this.scheduleOnce(this.goBack, BACK.after);
  }

  /** Can come before or after the overlay's `UI_PANEL_OPENED`. */
  private onOverlayOpen(): void {
    this.isOverlayOpen = true;
    for (const name of OVERLAYS) this.panels.delete(name);
  }

  /** "x:y:zoom:factor"; without a zoom, the camera moves as close as possible. */
  private onLookForPosition(place: string): void {
    if (!place) return;
    const [x = 0, y = 0, zoom, factor] = place.split(':').map(Number);
    log.info(`look position: ( ${x} ${y} )`);
    this.viewToRestore ??= { zoom: this.camera.zoom, place: { x: this.node.x, y: this.node.y }, hadPanel: false };
    this.look({ x, y }, zoom || this.maxZoomRatio, factor || 1);
    this.stopGlide();
  }

  private goBack(): void {
    const { viewToRestore } = this;
    if (!viewToRestore || UiMgr.currOpenedUiList.size > 0) return;
    const { zoom, place, hadPanel } = viewToRestore;
    this.look((hadPanel && place) || this.node, zoom, BACK.factor, () => {
      this.viewToRestore = undefined;
    });
  }

  private look(at: Point, zoom: number, factor: number, done = () => {}): void {
    const before = this.camera.zoom;
    this.setCameraZoomRatio(zoom);
    const aim = this.clamp(at);
    stopTweens(this.node);
    stopTweens(this.camera);
    tween(this.node)
      .to(LOOK_TIME * factor, aim, quadOut)
      .start();
    this.camera.zoom = before;
    tween(this.camera)
      .to(LOOK_TIME * factor, { zoom: this.nowZoomRatio }, quadOut)
      .call(done)
      .start();
  }
}
