// Health bar of a boss: several layers on top of each other, each in its own colour, and a number that says how many are
// left. The medal at its start shows the boss's face.
import { GlobalEvent } from '../../core/GlobalEvent';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Picture } from '../../engine/pictures';
import { quadOut, stopTweens, tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import { shakeGround } from '../camera/shakeGround';
import type { Character } from '../fighters/Character';
import type { BossRing } from './BossRing';
import { HpBar } from './HpBar';

const USUAL_COUNT = 10;
const BLACK = 0x000000;
const GLIDE = 0.2;

/** Size of one bar in the row. */
export interface BarSize {
  /** From the centre of the medal to the end of the bar. */
  width: number;
  height: number;
  /** Scales of the medal and the name. */
  medal: number;
  name: number;
}

export class BossHpBar extends HpBar {
  countLabel!: Need<Label>;
  /** Hidden on the last layer. */
  countNode!: Need<Node>;
  bgBarNode!: Need<Node>;
  frontBarNode!: Need<Node>;
  /** Colours of the layers, starting with the last one. Repeated if there are more layers. */
  hpColorList: readonly number[] = [];
  medal!: Need<Node>;
  face!: Need<Sprite>;
  /** Portraits by the boss's prefab. */
  faces!: Need<Readonly<Record<string, Picture | undefined>>>;
  rim!: Need<Sprite>;
  ring!: Need<BossRing>;
  /** By position in the row. */
  colors!: Need<readonly { rim: Picture | undefined; ring: Picture | undefined }[]>;
  arrival!: Need<ClipPlayer>;
  private hpBarTotalCount = USUAL_COUNT;
  private currHpCount = 0;

  setBoss(boss: Character): void {
    this.setHpBarTotalCount(boss.hpBarCount);
    this.face.picture = this.faces[boss.prefab];
    this.ring.boss = boss;
  }

  /**
   * Plays the entrance of the bar. If `headIn` is above 0, the boss's head lands in the medal after that many seconds,
   * and the bar grows out of it. The first boss gets a large name and medal.
   */
  appear(place: number, headIn: number, isFirst: boolean): void {
    const { rim, ring } = this.colors[place % this.colors.length]!;
    this.rim.picture = rim;
    this.ring.sprite.picture = ring;
    if (this.ring.boss) GlobalEvent.emit('ADD_GROUND_EFFECT_TO_ROOM', this.ring);
    const entrance = isFirst ? 'first' : 'drop';
    this.arrival.play(headIn > 0 ? 'grow' : entrance, { from: -headIn });
  }

  /** Called by the clip when the bar reaches its place. Below 0, the screen shakes vertically. */
  shakeScreen(strength: string): void {
    shakeGround(-Number(strength));
  }

  /** Ends the enlargement of the first boss's name and medal. */
  shrink(): void {
    if (this.arrival.playing && this.arrival.current === 'first') this.arrival.play('shrink');
  }

  moveTo(x: number, { width, height, medal, name }: BarSize): void {
    this.glide(this.node, { x, width, height });
    this.glide(this.medal, { scale: medal });
    if (this.nameLabel) this.glide(this.nameLabel.node, { scale: name });
  }

  /** Without animation during the bar's entrance. */
  private glide(node: Node, to: Partial<Pick<Node, 'x' | 'width' | 'height' | 'scale'>>): void {
    stopTweens(node);
    if (this.arrival.playing) Object.assign(node, to);
    else tween(node).to(GLIDE, to, quadOut).start();
  }

  override onEnable(): void {
    this.ring.node.active = true;
  }

  override onDisable(): void {
    this.ring.node.active = false;
  }

  override onDestroy(): void {
    this.ring.node.destroy();
  }

  setHpBarTotalCount(count: number | undefined): void {
    this.hpBarTotalCount = count || USUAL_COUNT;
  }

  override updateHpBar(percent: number): void {
    const layers = Math.max(0, percent) * this.hpBarTotalCount;
    const layer = Math.ceil(layers);
    this.setHpBarCount(layer);
    this.setHpBarPercent(layer > 1 ? layers - (layer - 1) : layers);
  }

  private setHpBarCount(layer: number): void {
    if (layer === this.currHpCount || layer <= 0) return;
    this.currHpCount = layer;
    this.setHpBgBar(1);
    this.frontBarNode.color = this.getColor(layer - 1);
    this.bgBarNode.color = layer > 1 ? this.getColor(layer - 2) : BLACK;
    this.countNode.active = layer > 1;
    this.countLabel.text = `x${layer}`;
  }

  private getColor(index: number): number {
    return this.hpColorList[index % this.hpColorList.length]!;
  }
}
