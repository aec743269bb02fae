// Controls: a tap or short hold attacks, a drag moves, and a second finger attacks while the first one moves. Also
// reads the keyboard. `HeroCtrlComponent` asks for the direction every frame.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import { input, nodeAt, type Touch } from '../../engine/input';
import type { Node, NodeEvent, Point } from '../../engine/node';
import { loadFieldPrefab } from '../pools/fieldPrefabs';
import type { JoyStick } from './JoyStick';
import type { KeyboardCtrl } from './KeyboardCtrl';

export class CtrlPanel extends BaseModule {
  joyStick!: Need<JoyStick>;
  keyboardCtrl!: Need<KeyboardCtrl>;
  canCtrl = true;
  autoHideJoyStick = true;
  isTouching = false;
  isMoving = false;
  /** Whether the player has moved the hero in this room. */
  hasSteered = false;
  /** Number of frames the finger has been down. */
  touchCount = 0;
  ultBtn: Node | undefined;
  ultBtnPrefab = '';
  private controlTouch: Touch | undefined;
  /** Touches that attacked while another finger moved the hero. */
  private readonly attackTouches = new WeakSet<Touch>();
  private startTouchPos: Point = { x: 0, y: 0 };

  override onLoad(): void {
    this.keyboardCtrl.enableCtrl();
    this.joyStick.reset();
    this.resetTouchData();
    this.node.on('TOUCH_START', this.onTouchStart, this);
    this.node.on('TOUCH_MOVE', this.onTouchMove, this);
    this.node.on('TOUCH_END', this.onTouchEnd, this);
    this.node.on('TOUCH_CANCEL', this.onTouchEnd, this);
    this.on('ENABLE_CTRL', this.enableCtrl);
    this.on('DISABLE_CTRL', this.disableCtrl);
    this.on('START_INIT_ROOM', () => {
      this.hasSteered = false;
    });
    this.on('SHOW_JOY_STICK', this.showJoyStick);
    this.on('HIDE_JOY_STICK', this.hideJoyStick);
    this.on('AUTO_HIDE_HOY_STICK_CHANGED', this.onAutoHideChanged);
    this.on('ADD_ULT_BTN', this.addUltBtn);
    this.on('REMOVE_ULT_BTN', this.removeUltBtn);
    this.on('SKILLBTN__ADJUST_OVER', this.placeUltBtn);
  }

  /** Direction of the joystick or the keys; 0, 0 without input. */
  getCtrlDir(): Point {
    if (!this.canCtrl) return { x: 0, y: 0 };
    return this.joyStick.isCtrl ? this.joyStick.getCtrlDir() : this.keyboardCtrl.getCtrlDir();
  }

  /** Doesn't interrupt a movement under way. An ultimate skill may end when the result is already shown. */
  enableCtrl(): void {
    if (this.canCtrl || Utils.fieldMgr('BattleMgr')?.isOver) return;
    this.canCtrl = true;
    this.resetTouchData();
    this.joyStick.reset();
    this.keyboardCtrl.enableCtrl();
  }

  disableCtrl(): void {
    this.canCtrl = false;
    this.resetTouchData();
    this.joyStick.reset();
    this.keyboardCtrl.disableCtrl();
  }

  showJoyStick(): void {
    this.joyStick.node.active = true;
  }

  hideJoyStick(): void {
    this.joyStick.node.active = false;
  }

  onPressedAttack(): void {
    this.emit('ON_PRESSED_ATTACK');
  }

  /** A hold attacks once, after a number of frames, however long these take. */
  override update(): void {
    const { x, y } = this.keyboardCtrl.getCtrlDir();
    if (x !== 0 || y !== 0) this.hasSteered = true;
    if (!this.isTouching && this.canCtrl && !this.isPaused) this.resumeDrag();
    if (!this.isTouching) return;
    this.touchCount++;
    if (this.touchCount === Define.ATTACK_TOUCH_COUNT && !this.isMoving && !this.isPaused) this.onPressedAttack();
  }

  /** Lets a drag that began while the controls were disabled move the hero from now on. */
  private resumeDrag(): void {
    const touch = input.touches.find((one) => this.isUnusedDrag(one));
    if (!touch) return;
    const start = this.node.fromScreen({ x: touch.startX, y: touch.startY });
    touch.holders = this.node.pathToRoot;
    this.takeControl(touch, start);
    this.startDrag(start);
    this.steer(touch);
  }

  /** Whether the touch is a drag that began on this panel and isn't used by another node. */
  private isUnusedDrag(touch: Touch): boolean {
    const [holder] = touch.holders;
    if (holder === this.node ? this.attackTouches.has(touch) : holder?.running) return false;
    const start = { x: touch.startX, y: touch.startY };
    return this.isDrag(this.node.fromScreen(start), touch) && nodeAt(start) === this.node;
  }

  // While a choice is open, only releasing the joystick has an effect.
  private get isPaused(): boolean {
    return Utils.fieldMgr('BattleMgr')?.isPause ?? false;
  }

  private onTouchStart({ detail: touch }: NodeEvent<Touch>): void {
    if (!this.canCtrl || this.isPaused) return;
    if (this.isTouching) {
      this.attackTouches.add(touch);
      this.onPressedAttack();
      return;
    }
    this.takeControl(touch, this.node.fromScreen(touch));
  }

  private takeControl(touch: Touch, start: Point): void {
    this.controlTouch = touch;
    this.startTouchPos = start;
    this.isTouching = true;
  }

  private onTouchMove({ detail: touch }: NodeEvent<Touch>): void {
    if (!this.canCtrl || this.isPaused || touch !== this.controlTouch) return;
    if (!this.isMoving && this.isDrag(this.startTouchPos, touch)) this.startDrag(this.node.fromScreen(touch));
    if (this.isMoving) this.steer(touch);
  }

  private isDrag(from: Point, touch: Touch): boolean {
    return Utils.getDistancePow(this.node.fromScreen(touch), from) > Define.MOVE_DISTANCE;
  }

  private startDrag(middle: Point): void {
    this.isMoving = true;
    this.isTouching = true;
    if (this.autoHideJoyStick) this.showJoyStick();
    this.joyStick.startCtrl(middle);
  }

  private steer(touch: Touch): void {
    this.hasSteered = true;
    this.joyStick.moveStick(this.node.fromScreen(touch));
    this.emit('PLAYER_TOUCH_MOVE');
  }

  private onTouchEnd({ detail: touch }: NodeEvent<Touch>): void {
    if (!this.canCtrl || touch !== this.controlTouch) return;
    this.joyStick.endCtrl();
    const isTap = !this.isMoving && this.touchCount < Define.ATTACK_TOUCH_COUNT;
    this.resetTouchData();
    if (isTap && !this.isPaused) this.onPressedAttack();
  }

  private resetTouchData(): void {
    this.controlTouch = undefined;
    this.touchCount = 0;
    this.isMoving = false;
    this.isTouching = false;
    this.joyStick.node.active = !this.autoHideJoyStick;
  }

  private onAutoHideChanged(hides: boolean): void {
    this.autoHideJoyStick = hides;
    this.joyStick.node.active = !hides;
  }

  // Extra button for ults that need one

  private addUltBtn(prefab: string): void {
    this.removeUltBtn();
    this.ultBtnPrefab = prefab;
    loadFieldPrefab(this, 'ult', prefab, (make) => {
      if (!make || this.ultBtnPrefab !== prefab) return;
      this.ultBtn = this.node.attach(make());
      this.placeUltBtn();
    });
  }

  private removeUltBtn(): void {
    this.ultBtn?.destroy();
    this.ultBtn = undefined;
    this.ultBtnPrefab = '';
  }

  private placeUltBtn(): void {
    const setting = Utils.getRootModel('PlayerSetting');
    if (!this.ultBtn || !setting) return;
    Object.assign(this.ultBtn, setting.ult_btn_pos);
    this.ultBtn.scale = setting.ult_btn_scale;
  }
}
