// Virtual joystick. Its centre is where the drag began; the knob's offset is the direction.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node, Point } from '../../engine/node';

/** Number of recent touch positions from which a flick is detected. */
const REMEMBERED = 3;

export class JoyStick extends BaseModule {
  stick!: Need<Node>;
  arrow!: Need<Node>;
  defaultPos: Point = { x: 0, y: 280 };
  stickRadius = 0;
  isCtrl = false;
  private startPos: Point = { x: 0, y: 0 };
  private lastPos: Point[] = [];

  override onLoad(): void {
    this.stickRadius = this.node.width / 2;
  }

  startCtrl(position: Point): void {
    this.isCtrl = true;
    this.startPos = { ...position };
    this.moveTo(position);
    this.setStick({ x: 0, y: 0 });
    this.record(position);
  }

  moveStick(position: Point): void {
    const x = position.x - this.startPos.x;
    const y = position.y - this.startPos.y;
    // Limits the knob to the rim but keeps its direction: with a radius of 104, an offset of 0,
    // 300 is scaled by 104 / 300 to 0, 104. Shorter offsets stay as they are. At the centre, the 1
    // avoids a division by zero.
    const share = Math.min(1, this.stickRadius / (Math.hypot(x, y) || 1));
    this.setStick({ x: x * share, y: y * share });
    this.record(position);
  }

  endCtrl(): void {
    // The list is newest first, so the third entry is the oldest. With fewer than three positions
    // it is undefined and there is no slide. A tap never calls startCtrl and so records nothing.
    const [newest, , oldest] = this.lastPos;
    if (Define.ENABLE_HERO_SLIDE && newest && oldest) {
      const flick = { x: newest.x - oldest.x, y: newest.y - oldest.y };
      if (Utils.getDistancePow(flick) > Define.SLIDE_DISTANCE) {
        this.emit('PLAYER_CTRL_SLIDE', flick);
        this.emit('SHOW_CTRL_SLIDE_EFFECT', this.node.toWorld(), flick);
      }
    }
    // Has to come after the events: it moves the node back to its default position, while the
    // slide effect needs the place of the drag.
    this.reset();
    this.lastPos = [];
  }

  reset(): void {
    this.isCtrl = false;
    this.moveTo(this.defaultPos);
    this.setStick({ x: 0, y: 0 });
  }

  getCtrlDir(): Point {
    return { x: this.stick.x, y: this.stick.y };
  }

  setDefaultPosition(position: Point): void {
    this.defaultPos = { ...position };
    this.moveTo(position);
  }

  private moveTo({ x, y }: Point): void {
    this.node.x = x;
    this.node.y = y;
  }

  private setStick(offset: Point): void {
    this.stick.x = offset.x;
    this.stick.y = offset.y;
    this.arrow.active = Utils.getDistancePow(offset) > 1;
    // Skipped near the centre, where an offset has no useful direction; the knob then keeps its
    // last angle.
    if (this.arrow.active) this.stick.angle = Utils.calcAngle({ x: 0, y: 0 }, offset) - 90;
  }

  private record(position: Point): void {
    this.lastPos = [{ ...position }, ...this.lastPos].slice(0, REMEMBERED);
  }
}
