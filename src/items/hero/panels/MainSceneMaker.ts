// Idle figure. It may fall asleep, and plays dead for a while when tapped.
import { Component, type Need } from '../../../engine/component';
import { host } from '../../../engine/host/host';
import type { Figure } from '../../../engine/visuals/Figure';

/**
 * Loops the motions of a figure and lets it react to touch. Enabling it sets the default state.
 * After that, update draws a random number every few seconds and may send it to sleep, provided at
 * least one of the flags is set. A tap plays a motion of its own, which depends on whether the
 * figure is asleep.
 */
type Doing = 'idle' | 'farm' | 'walk' | 'sleep';

const FADE = 0.2;
const PLAYS_DEAD = 5;

export class MainSceneMaker extends Component {
  dragonBones!: Need<Figure>;
  defaultState: Doing = 'idle';
  /** If none of these is set, the figure only idles. */
  idleBool = false;
  farmBool = false;
  walkBool = false;
  sleepBool = false;
  farmProbability = 0.1;
  walkProbability = 0.1;
  sleepProbability = 0.2;
  /** Seconds between possible changes. */
  changeStateCD = 3;
  idleAnim = 'idle';
  farmAnim = 'farm';
  walkAnim = 'walk';
  sleepAnim = 'sleep';
  deadAnim = 'dead';

  private state: Doing = 'idle';
  private clock = 0;

  override onLoad(): void {
    this.node.on('TOUCH_START', this.onTouch, this);
  }

  override onEnable(): void {
    this.setState(this.defaultState);
  }

  override update(dt: number): void {
    if (!this.idleBool && !this.walkBool && !this.sleepBool && !this.farmBool) return;
    this.clock += dt;
    // The wait must be exceeded, not just reached. With 3 seconds and steps of 0.5, nothing
    // happens at 3.0 and the draw comes at 3.5.
    if (this.clock <= this.changeStateCD) return;
    this.clock = 0;
    const chance = host().random();
    // One draw serves all checks, so the chances overlap instead of adding up. With the default
    // chances and all flags set, 0.05 keeps the state, 0.15 brings sleep and 0.5 changes nothing.
    const goesOn = (this.farmBool && chance < this.farmProbability) || (this.walkBool && chance < this.walkProbability);
    if (!goesOn && this.sleepBool && chance < this.sleepProbability) this.setState('sleep');
  }

  private setState(state: Doing): void {
    this.state = state;
    this.loop({ idle: this.idleAnim, farm: this.farmAnim, walk: this.walkAnim, sleep: this.sleepAnim }[state]);
  }

  private onTouch(): void {
    if (this.state === 'sleep') {
      this.loop(this.farmAnim);
      return;
    }
    this.dragonBones.play(this.deadAnim, { fade: FADE });
    this.scheduleOnce(this.standUp, PLAYS_DEAD);
  }

  private standUp(): void {
    this.loop(this.idleAnim);
  }

  private loop(motion: string): void {
    this.dragonBones.play(motion, { times: 0, fade: FADE });
  }
}
