// Scrolls content that is larger than its node. The node needs a mask. A drag takes the touch away from the cells.
import { Component, type Need } from '../component';
import { input, TAP_RADIUS, type Touch, type Wheel } from '../input';
import type { Node, NodeEvent, Point } from '../node';
import { Signals } from '../signals';
import { quadOut } from '../tween';
import { Layout } from './Layout';

interface ScrollEvents {
  /** The content has stopped after a drag or an animated scroll. */
  SCROLL_ENDED: [];
  /** The touch on the content has ended or was cancelled. */
  RELEASED: [];
}

/** Weight of the last frame in the speed at release, so that a finger that has stopped causes no momentum. */
const LAST_FRAME = 0.6;
const FRICTION = 4.5;
const STOP_SPEED = 12;
/** Share of a drag that moves the content past its end, and the speed at which it springs back. */
const STRETCH = 0.4;
const SPRING = 12;
/** Distance for one notch of the mouse wheel. */
const WHEEL_STEP = 140;

interface Glide {
  from: Point;
  to: Point;
  seconds: number;
  passed: number;
}

export class ScrollView extends Component {
  content!: Need<Node>;
  vertical = true;
  horizontal = false;
  /** When false, only code can scroll. */
  touchable = true;
  readonly events = new Signals<ScrollEvents>();

  private touch: Touch | undefined;
  private dragging = false;
  private speedX = 0;
  private speedY = 0;
  private glide: Glide | undefined;
  private at: Point = { x: 0, y: 0 };
  private before: Point = this.at;
  private moving = false;

  override onLoad(): void {
    const { node } = this;
    node.on('TOUCH_START', this.onTouchStart, this);
    node.on('TOUCH_MOVE', this.onTouchMove, this);
    node.on('TOUCH_END', this.onTouchEnd, this);
    node.on('TOUCH_CANCEL', this.onTouchEnd, this);
    node.on('MOUSE_WHEEL', this.onWheel, this);
    this.place();
  }

  override onDisable(): void {
    this.touch = undefined;
    this.dragging = false;
  }

  /** Scroll position, to the right and downwards; 0, 0 is the beginning. */
  get offset(): Readonly<Point> {
    return this.at;
  }

  get maxOffset(): Point {
    const { node, content } = this;
    // Cells may have been added or removed in this frame.
    content.get(Layout)?.follow();
    return {
      x: Math.max(0, content.width * content.scaleX - node.width),
      y: Math.max(0, content.height * content.scaleY - node.height),
    };
  }

  /** Stops any movement and scrolls to a position, never past an end. `seconds`: duration, 0 for at once. */
  scrollTo(offset: Partial<Point>, seconds = 0): void {
    const max = this.maxOffset;
    const to = {
      x: clamp(offset.x ?? this.at.x, 0, max.x),
      y: clamp(offset.y ?? this.at.y, 0, max.y),
    };
    this.speedX = 0;
    this.speedY = 0;
    this.glide = undefined;
    if (seconds > 0) {
      this.glide = { from: { ...this.at }, to, seconds, passed: 0 };
      this.moving = true;
    } else this.moveTo(to.x, to.y);
  }

  /** Position as fractions: x 0 is the left end, y 1 the top. */
  scrollToShare({ x, y }: Partial<Point>, seconds = 0): void {
    const max = this.maxOffset;
    this.scrollTo(
      { ...(x !== undefined && { x: x * max.x }), ...(y !== undefined && { y: (1 - y) * max.y }) },
      seconds,
    );
  }

  scrollToTop(seconds = 0): void {
    this.scrollTo({ y: 0 }, seconds);
  }

  scrollToBottom(seconds = 0): void {
    this.scrollTo({ y: this.maxOffset.y }, seconds);
  }

  /** Scrolls a node of the content to the middle of the view. */
  center(node: Node, seconds = 0): void {
    const { content } = this;
    const { x, y } = content.fromWorld(node.toWorld());
    const left = (x + content.width * content.anchorX) * content.scaleX;
    const top = (content.height * (1 - content.anchorY) - y) * content.scaleY;
    this.scrollTo({ x: left - this.node.width / 2, y: top - this.node.height / 2 }, seconds);
  }

  /** Keeps the position within its limits after the content or the view has changed its size. */
  refresh(): void {
    const max = this.maxOffset;
    this.moveTo(clamp(this.at.x, 0, max.x), clamp(this.at.y, 0, max.y));
  }

  override update(dt: number): void {
    if (this.dragging) this.measureSpeed(dt);
    else if (this.touch) return;
    else if (this.glide) this.stepGlide(this.glide, dt);
    else if (this.moving) this.stepFree(dt);
    else this.refresh();
  }

  private measureSpeed(dt: number): void {
    const { at, before } = this;
    this.before = at;
    if (dt === 0) return;
    this.speedX += ((at.x - before.x) / dt - this.speedX) * LAST_FRAME;
    this.speedY += ((at.y - before.y) / dt - this.speedY) * LAST_FRAME;
  }

  private stepGlide(glide: Glide, dt: number): void {
    glide.passed += dt;
    const share = Math.min(1, glide.passed / glide.seconds);
    const eased = share === 1 ? 1 : quadOut(share);
    this.moveTo(glide.from.x + (glide.to.x - glide.from.x) * eased, glide.from.y + (glide.to.y - glide.from.y) * eased);
    if (share === 1 && this.glide === glide) this.rest();
  }

  private stepFree(dt: number): void {
    const max = this.maxOffset;
    const slow = Math.exp(-FRICTION * dt);
    const x = settle(this.at.x, this.speedX, max.x, dt);
    const y = settle(this.at.y, this.speedY, max.y, dt);
    this.speedX = x.outside ? this.speedX * slow * slow * slow : this.speedX * slow;
    this.speedY = y.outside ? this.speedY * slow * slow * slow : this.speedY * slow;
    this.moveTo(x.at, y.at);
    if (!x.outside && !y.outside && Math.hypot(this.speedX, this.speedY) < STOP_SPEED) this.rest();
  }

  private rest(): void {
    this.glide = undefined;
    this.moving = false;
    this.speedX = 0;
    this.speedY = 0;
    this.events.emit('SCROLL_ENDED');
  }

  private moveTo(x: number, y: number): void {
    this.at = { x, y };
    this.place();
  }

  private place(): void {
    const { node, content, at } = this;
    content.x = -node.width * node.anchorX - at.x + content.width * content.scaleX * content.anchorX;
    content.y = node.height * (1 - node.anchorY) + at.y - content.height * content.scaleY * (1 - content.anchorY);
  }

  private onTouchStart({ detail: touch }: NodeEvent<Touch>): void {
    if (!this.touchable || this.touch) return;
    this.touch = touch;
    this.dragging = false;
    this.glide = undefined;
    this.speedX = 0;
    this.speedY = 0;
  }

  private onTouchMove(event: NodeEvent<Touch>): void {
    const touch = event.detail;
    if (touch !== this.touch) return;
    if (!this.dragging) {
      const farX = this.horizontal && Math.abs(touch.x - touch.startX) > TAP_RADIUS;
      const farY = this.vertical && Math.abs(touch.y - touch.startY) > TAP_RADIUS;
      if (!farX && !farY) return;
      this.dragging = true;
      this.moving = true;
      this.before = this.at;
      input.takeOver(touch, this.node);
    }
    // Keeps an outer list from scrolling too.
    event.stop();
    const max = this.maxOffset;
    const scale = this.node.toScreen({ x: 1, y: 0 }).x - this.node.toScreen().x || 1;
    const dx = this.horizontal ? -(touch.x - touch.previousX) / scale : 0;
    const dy = this.vertical ? (touch.y - touch.previousY) / scale : 0;
    this.moveTo(pull(this.at.x, dx, max.x), pull(this.at.y, dy, max.y));
  }

  private onTouchEnd({ detail: touch }: NodeEvent<Touch>): void {
    if (touch !== this.touch) return;
    this.touch = undefined;
    this.dragging = false;
    this.events.emit('RELEASED');
  }

  private onWheel(event: NodeEvent<Wheel>): void {
    if (!this.touchable) return;
    event.stop();
    const step = -event.detail.amount * WHEEL_STEP;
    this.scrollTo(this.vertical ? { y: this.at.y + step } : { x: this.at.x + step });
  }
}

function clamp(value: number, least: number, most: number): number {
  return Math.min(most, Math.max(least, value));
}

/** Past an end, the content follows the finger only in part. */
function pull(at: number, by: number, max: number): number {
  const to = at + by;
  return to >= 0 && to <= max ? to : at + by * STRETCH;
}

function settle(at: number, speed: number, max: number, dt: number) {
  let next = at + speed * dt;
  const end = clamp(next, 0, max);
  if (next === end) return { at: next, outside: false };
  next = end + (next - end) * Math.exp(-SPRING * dt);
  return Math.abs(next - end) < 0.5 ? { at: end, outside: false } : { at: next, outside: true };
}
