// Frame events of a fighter's animations, such as "onAttack" or "moveCharacter|200|-150"; each calls the method of that
// name. Attack timing is therefore part of the animations. Arguments are texts; unknown events are ignored.
import { Utils } from '../../core/Utils';
import { Component } from '../../engine/component';
import type { Point } from '../../engine/node';
import { shakeGround } from '../camera/shakeGround';
import type { Character } from './Character';

/** Accumulated value above which a fighter roars. */
const ROAR = 200;
/**
 * With a share of 50, each call of `tryRoarSound` adds about 50 to 100, so the roar comes on the
 * third to fifth call.
 */
const ROAR_SPREAD = 50;

/**
 * Missing text counts as 0, and the events below read 0 as "not given": a scale falls back to 1,
 * and a move or dash is skipped.
 */
const numberOf = (text: string | undefined) => Utils.parseFloatParams(text) ?? 0;

export class CharacterAnimEvent extends Component {
  character!: Character;
  private roarValue = 0;
  /** Whether the current animation leaves afterimages. */
  private hasTrail = false;

  /**
   * Must run before the first frame event, because every handler goes through `character`. It also
   * clears the roar and trail state left by an earlier use.
   */
  init(character: Character): void {
    this.character = character;
    this.roarValue = 0;
    this.hasTrail = false;
  }

  // Attacks

  onAttackEffect(...ids: string[]): void {
    for (const id of ids) this.character.onAttackEffect(id);
  }

  onAttack(): void {
    this.character.onAttack();
  }

  attackStart(): void {
    this.character.onAttackStart();
  }

  attackEnd(): void {
    this.character.OnAttackEnd();
  }

  onExtraAttack(kind?: string): void {
    this.character.onExtraAttack(kind);
  }

  selfBlast(): void {
    // `Character` declares no `selfBlast`, hence the cast. On fighters without that method the
    // event does nothing.
    (this.character as { selfBlast?(): void }).selfBlast?.();
  }

  // Visual effects

  addRangeTip(tipId: string): void {
    this.character.addRangeTip(tipId);
  }

  removeRangeTip(): void {
    this.character.removeRangeTip();
  }

  addBattleEffect(templateId: string, x?: string, y?: string, scale?: string, zIndex?: string): void {
    const { character } = this;
    // `||` turns a scale of 0 into 1, whereas `??` keeps an explicit z-index of 0. Without a
    // z-index, the effect gets one more than this node's.
    character.showBattleEffect(templateId, {
      dir: character.dir,
      position: { x: numberOf(x), y: numberOf(y) },
      scale: numberOf(scale) || 1,
      zIndex: Utils.parseIntParams(zIndex) ?? this.node.zIndex + 1,
    });
  }

  shakeScreen(strength: string): void {
    this.character.emit('SHAKE_SCREEN', numberOf(strength));
  }

  shakeGround(strength: string): void {
    shakeGround(numberOf(strength));
  }

  setTimeScale(scale: string, seconds?: string): void {
    this.character.BattleMgr?.setTimeScaleForTime(Utils.parseFloatParams(scale) ?? 1, Utils.parseFloatParams(seconds));
  }

  startGhost(): void {
    // Several frames may ask for the trail. The flag lets just the first one send `START_GHOST`,
    // and `endGhost` is ignored unless a trail is running.
    if (this.hasTrail) return;
    this.hasTrail = true;
    this.character.startGhost();
  }

  endGhost(): void {
    if (!this.hasTrail) return;
    this.hasTrail = false;
    this.character.endGhost();
  }

  // Movement; `time` is in milliseconds

  moveCharacter(time: string, distance: string): void {
    this.moveAlong(this.character.getDir(), numberOf(time), numberOf(distance));
  }

  skillMove(time: string, distance: string): void {
    this.moveAlong(this.character.getSkillDir(), numberOf(time), numberOf(distance));
  }

  /**
   * A negative distance means backwards: time 200 and distance -150 become 150 units along the
   * back direction. At model scale 1, `forceMove` turns that into 750 units per second for 0.2 s.
   */
  private moveAlong(dir: Point, time: number, distance: number): void {
    if (!time || !distance) return;
    const { character } = this;
    character.forceMove(time, Math.abs(distance), distance < 0 ? character.getBackDir(dir) : dir);
  }

  moveToTarget(x: string, y: string, time: string): void {
    const target = this.character.skillTarget;
    if (target?.valid) this.moveTo(target.getLogicPosition(), target.dir, x, y, time);
  }

  moveToSceneCenter(x: string, y: string, time: string): void {
    const center = this.character.RoomMgr?.getScreenCenter();
    if (center) this.moveTo(center, this.character.dir, x, y, time);
  }

  private moveTo(aim: Point, facing: Point, x: string, y: string, time: string): void {
    const from = this.character.getLogicPosition();
    // `x` is measured along `facing`, `y` straight up the field. With the aim at x 500, a facing
    // of -1, an offset of 80 and the fighter at 300, the way is 500 - 80 - 300 = 120.
    const way = { x: aim.x + facing.x * numberOf(x) - from.x, y: aim.y + numberOf(y) - from.y };
    // `way` needn't be a unit vector, because `forceMove` normalises it. The last argument turns
    // off model scaling: the distance is already measured on the field, so scaling would miss the
    // aim.
    this.character.forceMove(numberOf(time), Math.hypot(way.x, way.y), way, true);
  }

  skillDash(seconds: string, distance: string): void {
    // `skillDash` divides by the seconds, so 0 would give an infinite velocity.
    if (numberOf(seconds) && numberOf(distance)) this.character.skillDash(numberOf(seconds), numberOf(distance));
  }

  setLogicYByOffset(offset: string): void {
    this.character.logicPosY += numberOf(offset);
  }

  turnBack(): void {
    this.character.turnBack();
  }

  turnToTarget(): void {
    this.character.turnToTarget();
  }

  // Protection and reactions

  addInvincibleTime(seconds: string): void {
    this.character.addInvincibleTime(numberOf(seconds));
  }

  addSuperArmorTime(seconds: string): void {
    this.character.addSuperArmorTime(numberOf(seconds));
  }

  setSuperArmorTime(seconds: string): void {
    this.character.setSuperArmorTime(numberOf(seconds));
  }

  addCantBeTargetTime(seconds: string): void {
    this.character.addCantBeTargetTime(numberOf(seconds));
  }

  checkPause(): void {
    this.character.checkPause();
  }

  fallDown(): void {
    // Ends the flight for `isFloat` while the state may still be `FLOAT`. Unlike `onFallDown`, it
    // requests no new state.
    this.character.isFallDown = true;
    this.character.stopRepel();
  }

  // Sounds

  playSound(key: string): void {
    Utils.getRootModel('AudioMgr')?.playEffect(key);
  }

  playRandomSound(...keys: string[]): void {
    // `Utils.random(n)` is used as a number from 1 to n, hence the -1. Without keys the lookup
    // gives undefined and nothing plays.
    const key = keys[Utils.random(keys.length) - 1];
    if (key) this.playSound(key);
  }

  randomPlaySound(_share: string, ...keys: string[]): void {
    this.playRandomSound(...keys);
  }

  /** Roars only now and then: each call adds a random value until `ROAR` is exceeded. */
  tryRoarSound(share: string, ...keys: string[]): void {
    const least = Utils.parseIntParams(share) ?? 0;
    this.roarValue += Utils.random(least, least + ROAR_SPREAD);
    if (this.roarValue <= ROAR) return;
    // The excess over `ROAR` is dropped, so each roar starts a new count from 0.
    this.roarValue = 0;
    this.playRandomSound(...keys);
  }
}
