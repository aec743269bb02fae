// Backdrop of an ult's cut-in: darkens the room and lights the hero. Follows the camera.
import { BaseModule } from '../../core/BaseModule';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { screen } from '../../engine/screen';
import type { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import { HERO_BAR_ZINDEX } from '../camera/drawOrder';

/** Origin of the light: distance from the top of the screen, as a share of its height. */
const LIGHT_HEIGHT = 0.25;

export class UltEffectPanel extends BaseModule {
  animation!: Need<ClipPlayer>;
  /** Mirrored with the hero's direction; in the middle of the screen. */
  spriteNode!: Need<Node>;
  animationName = '';
  /** At the hero's feet. */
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
    // In front of all other fighters.
    hero.node.zIndex = HERO_BAR_ZINDEX;
    const { light, beam, pool, node } = this;
    const { x, y } = node.fromWorld(hero.node.toWorld());
    Object.assign(light, { x, y });
    pool.color = this.colorOf(hero.ultSkill);
    const across = screen.width / 2 - x;
    const up = screen.height * (1 - LIGHT_HEIGHT) - y;
    beam.angle = (-Math.atan2(across, up) * 180) / Math.PI;
    beam.scaleY = Math.hypot(across, up) / beam.height;
  }

  hide(): void {
    this.node.active = false;
    Utils.fieldMgr('RoomMgr')?.hero?.updateZIndex();
    this.off('BATTLE_CAMERA_MOVED', this.follow);
  }

  private follow(x: number): void {
    this.node.x = x;
  }
}
