// What lies behind the cut-in: it darkens the room, and a light falls on the hero. It stands where the camera stands.
import { BaseModule } from '../../core/BaseModule';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { screen } from '../../engine/screen';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';

/** Where the light comes from, as a share of the screen's height from its top. */
const WINDOW = 0.25;

export class UltEffectPanel extends BaseModule {
  animation!: Need<ClipPlayer>;
  /** Turned to the hero's side; in the middle of what is seen. */
  spriteNode!: Need<Node>;
  animationName = '';
  /** At her feet. */
  light!: Need<Node>;
  beam!: Need<Node>;
  pool!: Need<Node>;
  colorOf!: Need<(ultId: string) => number>;

  show(x: number, facing = 1): void {
    this.node.active = true;
    this.node.x = x;
    this.spriteNode.x = screen.width / 2;
    this.spriteNode.y = screen.height / 2;
    this.spriteNode.scaleX = facing;
    this.lightHero();
    this.animation.play(this.animationName);
    this.on('BATTLE_CAMERA_MOVED', this.follow);
  }

  private lightHero(): void {
    const hero = Utils.fieldMgr('RoomMgr')?.hero;
    this.light.active = !!hero;
    if (!hero) return;
    const { light, beam, pool, node } = this;
    const { x, y } = node.fromWorld(hero.node.toWorld());
    Object.assign(light, { x, y });
    pool.color = this.colorOf(hero.ultSkill);
    const across = screen.width / 2 - x;
    const up = screen.height * (1 - WINDOW) - y;
    beam.angle = (-Math.atan2(across, up) * 180) / Math.PI;
    beam.scaleY = Math.hypot(across, up) / beam.height;
  }

  hide(): void {
    this.node.active = false;
    this.off('BATTLE_CAMERA_MOVED', this.follow);
  }

  private follow(x: number): void {
    this.node.x = x;
  }
}
