// Measures whether enemies are warned: each hit on the hero must have been announced by a mark under her, long enough to
// step out of it.
import { withRim } from '../../src/content/battleScene/families/rangeTip';
import { Utils } from '../../src/core/Utils';
import { parseRange, type Range } from '../../src/data/cells';
import { isInRange, placeRange } from '../../src/fight/attacks/targeting';
import type { Role } from '../../src/fight/fighters/Role';
import { MagicUnit } from '../../src/fight/magic/MagicUnit';
import type { FieldShape, RangeTipRequest, RoomObject } from '../../src/fight/types';
import { Measure, type Measured } from './Measure';

/** Reaction time in seconds, the hero's speed, and half of her width. */
const NOTICE = 0.3;
const SPEED = 300;
const BODY = 21;
/**
 * Tolerance for marks, whose age advances in whole frames.
 */
const A_FRAME = 1 / 60;

interface Mark {
  since: number;
  shape: FieldShape | undefined;
}

/**
 * Notes when and where attackers announce themselves, and judges a hit at the moment it lands,
 * against the notes of its attacker or launcher.
 */
export class Warnings extends Measure {
  /**
   * A new mark of the same launcher replaces its previous one. The weak keys don't keep removed
   * fighters in memory.
   */
  private readonly marks = new WeakMap<Role, Mark>();
  /** Time at which projectiles appeared; they count as their own warning. */
  private readonly thrown = new WeakMap<object, number>();
  /**
   * Shared by all attackers: a hit is attributed to the latest effect announced, so that event
   * must come before the damage.
   */
  private lastEffect = '';
  private hits = 0;
  private warned = 0;
  /** Unfair hits, by attacker and reason. */
  readonly unfair = new Map<string, number>();

  override onLoad(): void {
    this.on('NEW_RANGE_TIP', this.onMark);
    this.on('ADD_ROLE_TO_ROOM', this.onThrown);
    this.on('ADD_GROUND_EFFECT_TO_ROOM', this.onThrown);
    this.on('ON_ROLE_ATTACK_EFFECT', (_, effectId) => {
      this.lastEffect = effectId;
    });
    // Waits for the room because the hero may be undefined when this module loads.
    this.on('ROOM_PREPARED', () => this.hero?.onMessage('ON_RECEIVE_DAMAGE', this.onHit, this));
  }

  private onMark({ tipId = '', launcher, dir }: RangeTipRequest): void {
    const range = parseRange(Utils.getRootModel('ConfigMgr')!.getRangeTipConfig(tipId)?.range);
    // If the tip has no range, the shape stays undefined. The mark then exists, but a hit that
    // relies on it is reported as outside its mark.
    this.marks.set(launcher, { since: this.now, shape: range && placeRange(withRim(range), launcher, dir) });
  }

  private onThrown(object: RoomObject): void {
    if (object instanceof MagicUnit) this.thrown.set(object, this.now);
  }

  private onHit(_lost: number, _params: unknown, attacker: Role): void {
    this.hits++;
    const reason = this.reasonOf(attacker);
    if (reason) this.unfair.set(reason, (this.unfair.get(reason) ?? 0) + 1);
    else this.warned++;
  }

  /**
   * Returns undefined for a fair hit, otherwise the text under which it is counted. The order
   * matters: a projectile seen for long enough needs no mark at all.
   */
  private reasonOf(attacker: Role): string | undefined {
    const name = `${attacker.templateId} ${this.lastEffect}`;
    // A projectile may have a mark of its own; otherwise the mark of whoever launched it applies.
    const mark = this.marks.get(attacker) ?? this.marks.get(attacker.getLauncher());
    const config = Utils.getRootModel('ConfigMgr')!;
    const row = config.getAttackEffectConfig(this.lastEffect);
    const depth = halfDepth(row && config.getAttackRangeInfo(row)) * attacker.modelScale;
    // Time to notice the mark and then walk from its middle until her body is out. With a half
    // depth of 100: 0.3 + (100 + 21) / 300 = 0.70 s.
    const needed = NOTICE + (depth + BODY) / SPEED;
    const since = this.thrown.get(attacker);
    if (since !== undefined && this.now - since >= needed) return undefined;
    // After 2 s a mark no longer counts as the warning for this hit.
    if (!mark || this.now - mark.since > 2) return `${name}: no warning mark`;
    const shown = this.now - mark.since;
    // If 0.70 s are needed, 0.69 s still pass, because one frame (0.017 s) is forgiven.
    if (shown < needed - A_FRAME) return `${name}: ${shown.toFixed(2)} s of ${needed.toFixed(2)}`;
    const body = this.hero!.getBodyShape();
    return mark.shape && body && isInRange(body, mark.shape) ? undefined : `${name}: outside its mark`;
  }

  results(): Measured[] {
    // Without any hit the share is 100 %, not NaN.
    const share = this.hits > 0 ? this.warned / this.hits : 1;
    return [{ what: 'hits on the hero with a visible warning', value: 100 * share, unit: '%', limit: 95, least: true }];
  }
}

/**
 * A radius takes precedence over a height. Without a range the depth is 0, which leaves 0.3 + 21 /
 * 300 = 0.37 s as the time needed.
 */
const halfDepth = (range?: Range): number => range?.radius ?? (range?.height ?? 0) / 2;
