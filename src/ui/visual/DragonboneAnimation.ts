// Plays the motions of a figure on a panel, and tells its target of ends and frame events.
import { callByText } from '../../engine/callByText';
import { Component, type Need } from '../../engine/component';
import { log } from '../../engine/log';
import type { Figure } from '../../engine/visuals/Figure';
import { playEffect } from '../playEffect';

export interface MotionOptions {
  fadeInTime?: number;
  /** The first of these three that is given counts. */
  speed?: number;
  /** Seconds that the motion is to take. */
  duration?: number;
  /** Seconds that it may take at most. */
  maxTime?: number;
}

interface MotionTarget {
  onAnimFinished?(name: string): void;
}

export class DragonboneAnimation extends Component {
  armatureDisplay!: Need<Figure>;
  target: MotionTarget | undefined;
  currAnimation = '';

  override onLoad(): void {
    this.armatureDisplay.events.on('END', this.onEnd, this);
    this.armatureDisplay.events.on('EVENT', this.onFrameEvent, this);
  }

  init(target: object): void {
    this.target = target;
  }

  play(name: string, { fadeInTime, speed, duration, maxTime }: MotionOptions = {}): void {
    const figure = this.armatureDisplay;
    if (!figure.data) return;
    if (!figure.data.motions[name]) {
      log.info('No animation!', name);
      return;
    }
    this.currAnimation = name;
    const length = figure.lengthOf(name);
    const wanted = duration || (maxTime && length > maxTime ? maxTime : length);
    figure.play(name, {
      speed: speed ?? (wanted > 0 ? length / wanted : 1),
      ...(fadeInTime !== undefined && { fade: fadeInTime }),
    });
  }

  /** For frame events: "playSound|ui_ding". */
  playSound(key: string): void {
    playEffect(key);
  }

  private onEnd(name: string, isOver: boolean): void {
    if (isOver) this.target?.onAnimFinished?.(name);
  }

  private onFrameEvent(text: string): void {
    callByText(text, this, this.target);
  }
}
