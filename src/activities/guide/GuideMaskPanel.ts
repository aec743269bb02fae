// The guide's overlay, for as long as its step runs. What the player is to tap lies in a hole, and only there do touches
// reach the game. The hole keeps to the real thing, wherever that lies on this screen. Nobody is ever held up by it: when
// there is nothing to tap, or tapping does not help, the overlay lets go.
import { SceneName } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { OpenParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import { director } from '../../engine/director';
import { input, nodeAt, type Touch } from '../../engine/input';
import type { Node } from '../../engine/node';
import { eachRun, run } from '../../engine/run';
import { screen } from '../../engine/screen';
import { inLines } from '../../engine/text/layout';
import { quadInOut, tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import type { GuideRow } from '../../tables/activities/GuideConfig';
import { UiComponent } from '../../ui/UiComponent';
import { catPlace, type Span } from './catPlace';
import { type Box, boxOf, findTarget } from './target';

interface GuideParams extends OpenParams {
  guideId?: string;
  /** The game goes on as if there were no overlay. */
  letGo?: () => void;
}

/** Around what is to be tapped. */
const MARGIN = 12;
/** What is higher has words on it: the finger stays at its lower edge. */
const HIGH = 300;
const LOW_SPOT = 76;
/** What is wider is a row of three things to choose from: the finger taps one after the other. */
const WIDE = 500;
const IN_ROW = 3;
const RING = { width: 168, least: 1.1, most: 1.8, room: 100, low: 0.65 };
/** The finger comes slantwise, and its tip leaves the middle in sight. */
const HAND = { slant: 30, length: 210, aside: 60, below: 40, tap: 14 };
const BEAT = 0.9;
/** The share of a beat in which it goes on to the next thing. */
const ON_ITS_WAY = 0.25;
/** Seconds after which touches are free: when the thing can be tapped, after such a tap, and when one is only to wait. */
const PATIENCE = { tap: 20, tapped: 3, wait: 8 };
/** Seconds for which the thing may be away or covered, as while a panel comes in. */
const LONGEST_ABSENCE = 1;
const BETWEEN_LOOKS = 0.15;
/** Until then a tap may still have been meant for what was there before. */
const CLICK_DELAY = 0.1;
/** Whoever taps beside it so often at home wants something else. */
const STRAY_TAPS = 2;
/** Of the darkness behind the cat's words. */
const HALF_LIGHT = 120;
/** Seconds in which it gets dark. */
const DUSK = 0.25;
/** How dark it was last, and when: it does not get light between two overlays. */
const dusk = { frame: 0, opacity: 0 };
eachRun(() => Object.assign(dusk, { frame: 0, opacity: 0 }));

export class GuideMaskPanel extends UiComponent {
  /** Catches touches all around its box. */
  mask!: Need<Node>;
  /** Without a hole all is dark. */
  darkness!: Need<Node>;
  lightUp!: Need<(hole: Box) => void>;
  ring!: Need<Node>;
  fingerNode!: Need<Node>;
  catNode!: Need<Node>;
  catTipTextLabel!: Need<Label>;
  /** Shown when a tap goes on. */
  dialogOverTip!: Need<Node>;
  /** Letters a second. */
  dialogAnimSpeed = 50;

  guideId = '';
  private row: GuideRow = {};
  private letGo: (() => void) | undefined;
  private words = '';
  private letters = 0;
  /** Taps of the finger. */
  private beats = 0;
  private age = 0;
  private patience = 0;
  private absence = 0;
  private strayTaps = 0;
  private isFree = false;
  private target: Node | undefined;
  private nextLook = 0;

  override onInit({ guideId = '', letGo }: GuideParams): void {
    this.guideId = guideId;
    this.letGo = letGo;
    this.row = Utils.getRootModel('ConfigMgr')?.getGuideConfig(guideId) ?? {};
    const { size, node } = this.catTipTextLabel;
    this.words = this.hasWords ? inLines(this.row.catTipText ?? '', size, node.width) : '';
    this.letters = 0;
    this.beats = 0;
    this.age = 0;
    this.absence = 0;
    this.strayTaps = 0;
    this.target = undefined;
    this.nextLook = 0;
    this.patience = this.row.target ? PATIENCE.tap : PATIENCE.wait;
    this.isFree = this.row.isPointer === 1;
    this.catNode.active = this.hasWords;
    this.catTipTextLabel.text = '';
    this.dialogOverTip.active = false;
    this.aim();
  }

  override onOpened(): void {
    GlobalEvent.on('ON_GUIDE_FINISHED', this.onGuideFinished, this);
    input.events.on('begin', this.onTouch, this);
    if (!this.isFree) return;
    GlobalEvent.emit('ENABLE_CAMERA_MOVE');
    this.letGo?.();
  }

  override onClosed(): void {
    GlobalEvent.offOwner(this);
    input.events.offOwner(this);
  }

  override onDestroy(): void {
    this.onClosed();
  }

  private onGuideFinished(step: string): void {
    if (step === this.guideId) this.closePanel();
  }

  override update(dt: number): void {
    if (!Utils.getRootModel('GuideMgr')?.isCurrGuide(this.guideId)) {
      this.closePanel();
      return;
    }
    this.age += dt;
    this.beats += dt / BEAT;
    this.speak(dt);
    const isThere = this.aim(dt);
    this.absence = isThere ? 0 : this.absence + dt;
    this.patience -= dt;
    if (this.absence > LONGEST_ABSENCE || (this.patience < 0 && !this.isEndedByTap)) this.free();
  }

  private get isEndedByTap(): boolean {
    return this.row.finishEvents === 'ON_PRESSED_GUIDE_MASK';
  }

  /** It goes on pointing at what there is, or comes back. */
  private free(): void {
    if (!this.row.target) {
      this.closePanel();
      return;
    }
    if (this.isFree) return;
    this.isFree = true;
    GlobalEvent.emit('ENABLE_CAMERA_MOVE');
    this.letGo?.();
  }

  // What is to be tapped

  /** Whether it is there, or nothing has to be. */
  private aim(dt = 0): boolean {
    const { mask, ring, fingerNode, row } = this;
    if (!row.target) {
      // A box of no size still has its middle.
      mask.setSize(-1, -1);
      mask.active = !this.isFree;
      // There is something to be seen; the cat's words alone take half the light.
      this.darken(!this.isFree && this.isEndedByTap ? HALF_LIGHT : 0, dt);
      ring.active = false;
      fingerNode.active = false;
      this.lightUp({ x: 0, y: 0, width: 0, height: 0 });
      this.catNode.y = -screen.height / 4;
      return true;
    }
    const isNewLook = this.age >= this.nextLook;
    const target = this.lookForTarget(row.target);
    const box = target && boxOf(target, this.node);
    if (box) {
      Object.assign(mask, { x: box.x, y: box.y });
      mask.setSize(box.width + 2 * MARGIN, box.height + 2 * MARGIN);
      this.lightUp({ x: box.x, y: box.y, width: mask.width, height: mask.height });
      const beside = this.point(box);
      if (isNewLook && this.hasWords) this.catNode.y = catPlace(target, this.node, beside);
    }
    const isThere = box !== undefined && isInReach(target!, this.node.toScreen(box));
    mask.active = isThere && !this.isFree;
    this.darken(mask.active ? 255 : 0, dt);
    ring.active = isThere;
    fingerNode.active = isThere;
    // Who has heard it for so long knows it.
    this.catNode.active = isThere && this.hasWords && this.patience > 0;
    return isThere;
  }

  private darken(opacity: number, dt: number): void {
    this.darkness.active = opacity > 0;
    if (opacity === 0) return;
    const before = run.frame - dusk.frame <= 1 ? dusk.opacity : 0;
    this.darkness.opacity = Math.min(opacity, before + (255 * dt) / DUSK);
    Object.assign(dusk, { frame: run.frame, opacity: this.darkness.opacity });
  }

  /** Not in every frame, since it may be anywhere; and again and again, since one tap may lead to another. */
  private lookForTarget(names: string): Node | undefined {
    if (this.age >= this.nextLook) {
      this.nextLook = this.age + BETWEEN_LOOKS;
      this.target = findTarget(names);
    }
    return this.target?.running ? this.target : undefined;
  }

  /** The finger comes from the side with more room, and taps in time with the ring. Returns what the cat must not cover. */
  private point({ x: middle, y, width, height }: Box): Span {
    const { ring, fingerNode, beats } = this;
    const beat = beats % 1;
    const isRow = width > WIDE;
    const placeOf = (tap: number) => middle + (isRow ? ((Math.floor(tap) % IN_ROW) - 1) * (width / IN_ROW) : 0);
    const x = placeOf(beats);
    const onward = quadInOut(Math.max(0, 1 - (1 - beat) / ON_ITS_WAY));
    const isHigh = height > HIGH;
    const spot = isHigh ? y - height / 2 + LOW_SPOT : y;
    const fit = (Math.min(width, height) + RING.room) / RING.width;
    const size = isHigh ? RING.low : Math.min(Math.max(fit, RING.least), RING.most);
    Object.assign(ring, { x, y: spot, scale: size * (1 + beat / 4), opacity: 255 * (1 - beat ** 2) });

    const side = x > 120 && !isRow ? -1 : 1;
    const isFromAbove = spot - HAND.length < -screen.height / 2 - HAND.length / 4;
    const angle = side * (isFromAbove ? 180 - HAND.slant : HAND.slant);
    const turn = (angle * Math.PI) / 180;
    const back = HAND.tap * Math.sin(beat * Math.PI);
    const aside = isHigh ? 0 : Math.min(HAND.aside, width / 4);
    const off = isHigh ? 0 : Math.min(HAND.below, height / 5);
    Object.assign(fingerNode, {
      x: x + (placeOf(beats + 1) - x) * onward + side * aside + back * Math.sin(turn),
      y: (isFromAbove ? spot + off : spot - off) - back * Math.cos(turn),
      scaleX: side,
      angle,
    });

    const above = Math.max(height / 2, isFromAbove ? HAND.length : 0);
    const below = Math.max(height / 2, isFromAbove ? 0 : HAND.length);
    return [y - below, y + above];
  }

  // Taps

  private onTouch([touch]: Touch[]): void {
    const { mask } = this;
    // Whoever is free and does something has heard the cat, and reads what lies behind her.
    if (this.isFree) this.patience = 0;
    if (!touch || !mask.running || !mask.holds(mask.fromScreen(touch))) return;
    if (this.row.target) this.patience = Math.min(this.patience, PATIENCE.tapped);
  }

  /** Beside the hole. */
  onPressedMask(): void {
    if (this.age < CLICK_DELAY) return;
    this.beats = Math.floor(this.beats);
    if (this.isSpeaking) this.letters = this.words.length;
    else GlobalEvent.emit('ON_PRESSED_GUIDE_MASK');
    // Who can only wait sees that he was heard, and reads for what.
    if (!this.row.target && !this.isEndedByTap) {
      tween(this.catNode).to(0.08, { scale: 1.08 }).to(0.14, { scale: 1 }).start();
    }
    this.strayTaps++;
    // In a fight a thumb is everywhere.
    if (!this.row.target || this.strayTaps < STRAY_TAPS || director.scene !== SceneName.MAIN) return;
    this.free();
  }

  // The cat

  /** Who is led the same way again needs only the finger. */
  private get hasWords(): boolean {
    const { target, isCatTip } = this.row;
    return isCatTip === 1 && !(target && Utils.getRootModel('GuideMgr')?.learnt.has(this.guideId));
  }

  private get isSpeaking(): boolean {
    return this.letters < this.words.length;
  }

  private speak(dt: number): void {
    this.letters += dt * this.dialogAnimSpeed;
    this.catTipTextLabel.text = this.words.slice(0, Math.floor(this.letters));
    this.dialogOverTip.active = !this.isSpeaking && this.isEndedByTap;
  }
}

/** Whether a touch there would reach it, or something that belongs to it, like the bubble over a house. */
function isInReach(target: Node, point: { x: number; y: number }): boolean {
  const hit = nodeAt(point);
  return hit !== undefined && partOfScene(hit) === partOfScene(target);
}

const partOfScene = (node: Node): Node | undefined => node.wayUp.find(({ parent }) => parent === director.root);
