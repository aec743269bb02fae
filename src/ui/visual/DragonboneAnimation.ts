// Plays animations of a figure on a panel and reports their end and frame events to `target`.
import { callByText } from '../../engine/callByText';
import { Component, type Need } from '../../engine/component';
import { log } from '../../engine/log';
import type { Figure } from '../../engine/visuals/Figure';
import { playEffect } from '../playEffect';

export interface MotionOptions {
  fadeInTime?: number;
  /** Playback speed. Of `speed`, `duration` and `maxTime`, the first one given counts. */
  speed?: number;
  /** Duration in seconds; sets the speed. */
  duration?: number;
  /** Maximum duration in seconds. */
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

  /** Called by frame events such as "playSound|ui_ding". */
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
