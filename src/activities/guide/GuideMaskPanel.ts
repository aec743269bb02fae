// Overlay of a guide step. Touches reach the game only inside the hole around the step's target, which the hole
// follows. If the target is missing or doesn't react, the overlay lets all touches through.
import { Define } from '../../core/Define';
import { SceneName } from '../../core/GameEnum';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { type OpenParams, ui } from '../../core/ui';
import type { Need } from '../../engine/component';
import { director } from '../../engine/director';
import { BlockTouches, input, nodeAt, type Touch } from '../../engine/input';
import type { Node } from '../../engine/node';
import { eachRun, run } from '../../engine/run';
import { screen } from '../../engine/screen';
import { inLines } from '../../engine/text/layout';
import { stopTweens, tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import type { Button } from '../../engine/widgets/Button';
import type { GuideRow } from '../../tables/activities/GuideConfig';
import { UiComponent } from '../../ui/UiComponent';
import { catPlace } from './catPlace';
import { fingerPlace } from './fingerPlace';
import { type Box, boxAround, boxOf, findTarget, touchAreasOf } from './target';

interface GuideParams extends OpenParams {
  guideId?: string;
  /** Called when the overlay stops blocking the game. */
  onReleased?: () => void;
}

/** Between the target and the edge of the hole. */
const MARGIN = 12;
/** Seconds between two taps of the finger. */
const BEAT = 0.9;
/** Seconds until touches are let through: after the target has appeared, after a tap on it, and without a target. */
const RELEASE_AFTER = { tap: 20, tapped: 3, wait: 8 };
/** Seconds for which the target may be missing or covered, e.g. while a panel opens. */
const LONGEST_ABSENCE = 1;
const BETWEEN_LOOKS = 0.15;
/** Seconds without a touch. */
const IDLE_AFTER = 5;
/** Seconds. Earlier taps were probably meant for what was there before. */
const CLICK_DELAY = 0.1;
/** Taps beside the target after which the overlay stops blocking the village. */
const STRAY_TAPS = 2;
/** Opacity of the dark cover behind the cat's words: dark enough that no button seems to wait for a tap. */
const DIM_OPACITY = 212;
/** The same for steps that show something while the player waits. */
const SHOWING_OPACITY = 110;
/** Seconds in which the dark cover fades in. */
const DIM_SECONDS = 0.25;
/** Last opacity of the dark cover. The next overlay continues from there, so that the screen doesn't flash. */
const lastDim = { frame: 0, opacity: 0 };
eachRun(() => Object.assign(lastDim, { frame: 0, opacity: 0 }));

export class GuideMaskPanel extends UiComponent {
  /** Catches touches outside the hole. */
  mask!: Need<Node>;
  maskButton!: Need<Button>;
  /** Covers the whole screen if there is no hole. */
  darkness!: Need<Node>;
  setHole!: Need<(hole: Box) => void>;
  ring!: Need<Node>;
  fingerNode!: Need<Node>;
  catNode!: Need<Node>;
  catTipTextLabel!: Need<Label>;
  /** Shown when a tap continues. */
  dialogOverTip!: Need<Node>;
  /** Letters per second. */
  dialogAnimSpeed = 50;

  guideId = '';
  private row: GuideRow = {};
  private onReleased: (() => void) | undefined;
  private words = '';
  private letters = 0;
  /** Taps of the finger so far. */
  private beats = 0;
  private age = 0;
  private releaseIn = 0;
  private absence = 0;
  private strayTaps = 0;
  /** Seconds since the last one. */
  private strayAge = Number.POSITIVE_INFINITY;
  private isReleased = false;
  private target: Node | undefined;
  private touchAreas: Node[] = [];
  private nextLook = 0;

  override onInit({ guideId = '', onReleased }: GuideParams): void {
    this.guideId = guideId;
    this.onReleased = onReleased;
    this.row = Utils.getRootModel('ConfigMgr')?.getGuideConfig(guideId) ?? {};
    const { size, node } = this.catTipTextLabel;
    this.words = this.hasWords ? inLines(this.row.catTipText ?? '', size, node.width) : '';
    this.letters = 0;
    this.beats = 0;
    this.age = 0;
    this.absence = 0;
    this.strayTaps = 0;
    this.strayAge = Number.POSITIVE_INFINITY;
    this.target = undefined;
    this.nextLook = 0;
    this.releaseIn = this.row.target ? RELEASE_AFTER.tap : RELEASE_AFTER.wait;
    this.isReleased = this.row.isPointer === 1;
    // Quick taps on a button that has just gone don't count as taps beside the target. They do continue the cat's words;
    // otherwise a player who goes on tapping would wait forever.
    this.maskButton.isGuarded = this.row.target !== undefined;
    this.catNode.active = this.hasWords;
    this.catTipTextLabel.text = '';
    this.dialogOverTip.active = false;
    this.aim();
  }

  override onOpened(): void {
    GlobalEvent.on('ON_GUIDE_FINISHED', this.onGuideFinished, this);
    GlobalEvent.on('UI_PANEL_CLOSED', this.checkView, this);
    this.checkView();
    input.events.on('begin', this.onTouch, this);
    input.events.on('move', this.onMove, this);
    if (!this.isReleased) return;
    GlobalEvent.emit('ENABLE_CAMERA_MOVE');
    this.onReleased?.();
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
    this.strayAge += dt;
    this.speak(dt);
    const isThere = this.aim(dt);
    this.absence = isThere ? 0 : this.absence + dt;
    this.releaseIn -= dt;
    if (this.absence > LONGEST_ABSENCE || (this.releaseIn < 0 && !this.isEndedByTap)) this.releaseTouches();
  }

  /** The panels of other buildings leave the camera there: it only returns once no panel is open, not even this one. */
  private checkView(): void {
    this.scheduleOnce(this.showBuilding, LONGEST_ABSENCE);
  }

  /** The player may move the map until the finger is out of view. Steps that only point let him. */
  private waitForIdle(): void {
    if (!this.row.isPointer) this.scheduleOnce(this.showBuilding, IDLE_AFTER);
  }

  private onMove(): void {
    if (this.row.isPointer) this.unschedule(this.showBuilding);
  }

  private showBuilding(): void {
    const building = this.target?.pathToRoot.find(({ name }) => /^unit_\d+$/.test(name));
    if (!building?.running || this.fingerNode.active || ui.topZIndex(Define.UI_GUIDE_INDEX) > 0) return;
    // The map must not jump under the player's finger.
    if (input.touches.length > 0) this.waitForIdle();
    else GlobalEvent.emit('MAIN_CAMEA_LOOK', `${building.x}:${building.y}:${Define.BUILDING_ZOOM_RATE}`);
  }

  private get isEndedByTap(): boolean {
    return this.row.finishEvents === 'ON_PRESSED_GUIDE_MASK';
  }

  /** Lets all touches through. Keeps pointing at the target, or closes if there is none. */
  private releaseTouches(): void {
    if (!this.row.target) {
      this.closePanel();
      return;
    }
    if (this.isReleased) return;
    this.isReleased = true;
    GlobalEvent.emit('ENABLE_CAMERA_MOVE');
    this.onReleased?.();
  }

  // Target

  /** Moves the hole and the finger to the target. Returns false if the target is missing or covered. */
  private aim(dt = 0): boolean {
    const { mask, ring, fingerNode, row } = this;
    if (!row.target) {
      // A box of size 0 still contains its middle.
      mask.setSize(-1, -1);
      mask.active = !this.isReleased;
      const opacity = this.isEndedByTap ? DIM_OPACITY : SHOWING_OPACITY;
      this.darken(this.isReleased ? 0 : opacity, dt);
      ring.active = false;
      fingerNode.active = false;
      this.setHole({ x: 0, y: 0, width: 0, height: 0 });
      this.catNode.y = -screen.height / 4;
      return true;
    }
    const isNewLook = this.age >= this.nextLook;
    if (isNewLook) this.look(row.target);
    const target = this.target?.running ? this.target : undefined;
    const box = target && boxOf(target, this.node);
    if (box) {
      // Touches reach all that belongs to the target; only the target itself is bright.
      const areas = this.touchAreas.filter(({ running }) => running);
      const touched = boxAround(areas.map((area) => boxOf(area, this.node)));
      Object.assign(mask, { x: touched.x, y: touched.y });
      mask.setSize(touched.width + 2 * MARGIN, touched.height + 2 * MARGIN);
      this.setHole({ ...box, width: box.width + 2 * MARGIN, height: box.height + 2 * MARGIN });
      const place = fingerPlace(box, this.beats, this.strayAge);
      Object.assign(fingerNode, place.finger);
      Object.assign(ring, place.ring);
      if (isNewLook && this.hasWords) this.catNode.y = catPlace(target, this.node, place.span);
    }
    const isThere = box !== undefined && isInReach(target!, this.node.toScreen(box));
    mask.active = isThere && !this.isReleased;
    this.darken(mask.active ? 255 : 0, dt);
    ring.active = isThere;
    fingerNode.active = isThere;
    // By now the player has had enough time to read.
    this.catNode.active = isThere && this.hasWords && this.releaseIn > 0;
    return isThere;
  }

  private darken(opacity: number, dt: number): void {
    this.darkness.active = opacity > 0;
    if (opacity === 0) return;
    const before = run.frame - lastDim.frame <= 1 ? lastDim.opacity : 0;
    // In fights it is dark at once: players tap quickly, and what doesn't answer mustn't look bright.
    const step = director.scene === SceneName.MAIN ? (255 * dt) / DIM_SECONDS : 255;
    this.darkness.opacity = Math.min(opacity, before + step);
    Object.assign(lastDim, { frame: run.frame, opacity: this.darkness.opacity });
  }

  /** Not called in every frame, because it is slow; but repeatedly, because one tap may lead to another target. */
  private look(names: string): void {
    this.nextLook = this.age + BETWEEN_LOOKS;
    this.target = findTarget(names);
    this.touchAreas = this.target ? touchAreasOf(this.target) : [];
  }

  // Taps

  private onTouch([touch]: Touch[]): void {
    const { mask } = this;
    // A player who does something else has read the text, and needs to see what is behind the cat.
    if (this.isReleased) this.releaseIn = 0;
    this.waitForIdle();
    if (!touch || !mask.running || !mask.containsPoint(mask.fromScreen(touch))) return;
    if (this.row.target) this.releaseIn = Math.min(this.releaseIn, RELEASE_AFTER.tapped);
    // At the edge of the hole, the tap has missed the target.
    if (touch.holders.length === 0) this.strayAge = 0;
  }

  /** The next lesson doesn't interrupt quick taps on a button. */
  onTouchedMask(touch: Touch, node: Node): void {
    if (touch.firstOn && touch.firstOn !== node) input.passOn(touch, node, touch.firstOn);
  }

  /** Called for taps outside the hole. */
  onPressedMask(): void {
    if (this.age < CLICK_DELAY) return;
    this.beats = Math.floor(this.beats);
    this.strayAge = 0;
    if (this.isSpeaking) this.letters = this.words.length;
    else {
      GlobalEvent.emit('ON_PRESSED_GUIDE_MASK');
      if (!this.row.target && !this.isEndedByTap) this.repeatWords();
    }
    this.strayTaps++;
    // In fights, players tap everywhere.
    if (!this.row.target || this.strayTaps < STRAY_TAPS || director.scene !== SceneName.MAIN) return;
    this.releaseTouches();
  }

  // The cat

  private get hasWords(): boolean {
    return this.row.isCatTip === 1;
  }

  private get isSpeaking(): boolean {
    return this.letters < this.words.length;
  }

  /** The answer to a tap that doesn't end the step. */
  private repeatWords(): void {
    this.letters = 0;
    stopTweens(this.catNode);
    tween(this.catNode).to(0.08, { scale: 1.12 }).to(0.14, { scale: 1 }).start();
  }

  private speak(dt: number): void {
    this.letters += dt * this.dialogAnimSpeed;
    this.catTipTextLabel.text = this.words.slice(0, Math.floor(this.letters));
    this.dialogOverTip.active = !this.isSpeaking && this.isEndedByTap;
  }
}

/** True if a touch at `point` would reach the target or something that belongs to it, like the bubble above a house. */
function isInReach(target: Node, point: { x: number; y: number }): boolean {
  const { x, y } = point;
  if (x < 0 || x > screen.width || y < 0 || y > screen.height) return false;
  const hit = nodeAt(point);
  if (!hit || partOfScene(hit) !== partOfScene(target)) return false;
  // E.g. the dark cover behind the village's side bar.
  return !hit.get(BlockTouches) || target.isBelow(hit);
}

const partOfScene = (node: Node): Node | undefined => node.pathToRoot.find(({ parent }) => parent === director.root);
