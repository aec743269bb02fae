// Records how long a player waits between two successes: taps that paid, built, upgraded or advanced a goal, and events
// in fights.
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';

/** Upgrades and research count through their price; only the hero's first level is free. */
const GAINS = [
  'ITEM_ADD',
  'ITEM_DEDUCT',
  'GROW_AIM_PROGRESS_CHANGED',
  'GROW_AIM_REWARD_CLAIMED',
  'HERO_LEVEL_UP',
  'CHANGE_HERO_EQUIPMENT',
  'START_MINING',
] as const;
/** In fights these count without a tap, because auto-battle may do the fighting. */
const IN_FIGHTS = [
  'ON_ENEMY_COUNT_REDUCE',
  'CAST_ACTIVE_SKILL',
  'SKILL_TCO_ITEM_CHOSEN',
  'BATTLE_TCO_ITEM_CHOSEN',
] as const;
/** Maximum frames between a tap and its effect. */
const AT_ONCE = 30;

export interface Wait {
  seconds: number;
  /** The guide's step at the end of the wait. */
  step: string;
}

export class WaitingTimes {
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
