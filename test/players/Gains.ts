// Writes down each tap that paid, built, raised or moved a goal, and whatever came of a fight, and so how long a player
// waited for one.
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';

/** Whatever is built, raised or researched costs something, but for the hero's first level. */
const GAINS = [
  'ITEM_ADD',
  'ITEM_DEDUCT',
  'GROW_AIM_PROGRESS_CHANGED',
  'GROW_AIM_REWARD_CLAIMED',
  'HERO_LEVEL_UP',
  'CHANGE_HERO_EQUIPMENT',
  'START_MINING',
] as const;
/** His strokes may be left to the switch. */
const IN_FIGHTS = [
  'ON_ENEMY_COUNT_REDUCE',
  'CAST_ACTIVE_SKILL',
  'SKILL_TCO_ITEM_CHOSEN',
  'BATTLE_TCO_ITEM_CHOSEN',
] as const;
/** Frames after a tap in which something still came of it. */
const AT_ONCE = 30;

export interface Wait {
  seconds: number;
  /** The guide's step at its end. */
  step: string;
}

export class Gains {
  readonly waits: Wait[] = [];
  private lastTap = Number.NEGATIVE_INFINITY;
  private lastGain = 0;

  constructor() {
    GlobalEvent.on('ON_SCREEN_TOUCH_BEGIN', this.onTap, this);
    for (const name of GAINS) GlobalEvent.onText(name, this.onGain, this);
    for (const name of IN_FIGHTS) GlobalEvent.onText(name, this.note, this);
  }

  private onTap(): void {
    this.lastTap = director.frames;
  }

  private onGain(): void {
    if (director.frames - this.lastTap < AT_ONCE) this.note();
  }

  private note(): void {
    const step = Utils.getRootModel('GuideMgr')?.main_step ?? '';
    this.waits.push({ seconds: (director.frames - this.lastGain) / 60, step });
    this.lastGain = director.frames;
  }
}
