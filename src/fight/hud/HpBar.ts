// Health bar. Lost hit points stay visible in a pale colour for a moment.
import { Component, type Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { ProgressBar } from '../../engine/widgets/ProgressBar';

const WAIT = 0.2;
const FADE = 0.2;
/** Share of the whole bar per second. */
const FALL = 0.8;

export class HpBar extends Component {
  hpBar!: Need<ProgressBar>;
  hpBgBar: ProgressBar | undefined;
  levelLabel: Label | undefined;
  nameLabel: Label | undefined;
  hpLabel: Label | undefined;
  /** Seconds for which the bar is visible after a hit, so that crowds stay readable. Undefined: always visible. */
  seconds: number | undefined;
  private secondsLeft = 0;
  /** Value that the pale part is moving to. */
  private bgAimPercent: number | undefined;
  private readonly losses: { wait: number; percent: number }[] = [];

  updateHpBar(percent: number, hp?: number): void {
    this.setHpBarPercent(percent);
    if (this.hpLabel && hp !== undefined) this.hpLabel.text = String(Math.floor(hp));
  }

  setHpBarPercent(percent: number): void {
    if (percent < this.hpBar.progress) this.secondsLeft = this.seconds ?? 0;
    this.hpBar.progress = percent;
    this.fade();
    if (this.hpBgBar) this.losses.push({ wait: WAIT, percent });
  }

  setHpBgBar(percent: number): void {
    if (this.hpBgBar) this.hpBgBar.progress = percent;
  }

  setLevel(level: number): void {
    if (this.levelLabel) this.levelLabel.text = String(level);
  }

  setName(name: string): void {
    if (this.nameLabel) this.nameLabel.text = name;
  }

  show(): void {
    this.node.active = true;
  }

  hide(): void {
    this.node.active = false;
  }

  private fade(): void {
    if (this.seconds !== undefined) this.node.opacity = 255 * Math.min(1, this.secondsLeft / FADE);
  }

  override update(dt: number): void {
    this.secondsLeft = Math.max(0, this.secondsLeft - dt);
    this.fade();
    const { losses, hpBgBar } = this;
    for (const loss of losses) loss.wait -= dt;
    while (losses[0] && losses[0].wait <= 0) this.bgAimPercent = losses.shift()!.percent;
    const aim = this.bgAimPercent;
    if (!hpBgBar || aim === undefined) return;
    hpBgBar.progress = Math.max(aim, hpBgBar.progress - FALL * dt);
    if (hpBgBar.progress <= aim) this.bgAimPercent = undefined;
  }
}
