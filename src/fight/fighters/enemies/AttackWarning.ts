// Warning sign above an enemy that is about to attack. In a crowd, the telegraph on the ground may be covered, but not
// this sign.
import { picture } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { Sprite } from '../../../engine/visuals/Sprite';
import { HERO_BAR_ZINDEX } from '../../camera/drawOrder';
import { offsetBesideHero } from '../../effects/besideHero';
import type { Character } from '../Character';
import { RoleComponent } from '../RoleComponent';

export const ATTACK_WARNING = 'attackWarning';

/** Distance above the head; clears the health bar. */
const ABOVE = 60;
const HALF_WIDTH = 30;
/** Initial scale, and by how much it shrinks per second. */
const JUMP = { scale: 1.5, speed: 4 };

export class AttackWarning extends RoleComponent<Character> {
  private sign: Sprite | undefined;

  protected override registMessage(): void {
    this.onMessage('ON_RANGE_TIP_CHANGED', this.onRangeTip);
    this.onMessage('ON_LATE_UPDATE', this.follow);
    this.onMessage('ON_REMOVE', this.removeSign);
  }

  private onRangeTip(): void {
    this.removeSign();
    if (!this.role.hasRangeTip) return;
    const node = new Node(ATTACK_WARNING, { zIndex: HERO_BAR_ZINDEX });
    node.scale = JUMP.scale;
    this.sign = node.add(Sprite, { picture: picture('battleScene', 'crowd/sign') });
    this.follow(0);
    this.emit('ADD_HP_BAR_TO_ROOM', this.sign);
  }

  private follow(dt: number): void {
    const node = this.sign?.node;
    if (!node) return;
    const { role } = this;
    const { x, y } = role.node;
    const hero = role.RoomMgr?.getHero();
    node.y = y + role.realBodyHeight + ABOVE;
    node.x = x + (hero ? offsetBesideHero(hero.node, { x, y: node.y }, HALF_WIDTH) : 0);
    node.scale = Math.max(1, node.scaleX - JUMP.speed * dt);
  }

  private removeSign(): void {
    this.sign?.node.destroy();
    this.sign = undefined;
  }

  override onDestroy(): void {
    super.onDestroy();
    this.removeSign();
  }
}
