// Keeps the hero visible in a crowd: gives her a pale rim, and draws a copy of her above everything while fighters or
// fire cover her. The copy also carries her invincibility shield.
import { Node } from '../../../engine/node';
import { Figure, FigureTwin } from '../../../engine/visuals/Figure';
import { HERO_BAR_ZINDEX } from '../../camera/drawOrder';
import { MagicUnit } from '../../magic/MagicUnit';
import { Character } from '../Character';
import type { Role } from '../Role';
import { RoleComponent } from '../RoleComponent';
import type { Hero } from './Hero';

/** Distances in node coordinates within which something in front of the hero covers her. */
const COVER = { x: 80, y: 100 };
const BOSS_COVER = { x: 160, y: 160 };
const RIM = { color: 0xfff7e4, width: 3 };
/** Opacity per second. */
const FADE = 1200;
const SHIELD = 'InvincibleSheildloop';

export class HeroOverlay extends RoleComponent<Hero> {
  private twin: FigureTwin | undefined;
  private isShielded = false;
  private shield: Role | undefined;

  protected override registMessage(): void {
    this.onMessage('ON_ADD_TO_ROOM', this.onAddToRoom);
    this.onMessage('ON_LATE_UPDATE', this.follow);
    this.onMessage('ON_REMOVE', this.removeTwin);
  }

  private onAddToRoom(): void {
    const figure = this.role.spriteNode.need(Figure);
    this.twin ??= new Node('heroOverlay').add(FigureTwin, { figure, rim: RIM });
    this.twin.node.opacity = 0;
    // Above all fighters and health bars, below the hero's own bar.
    this.twin.node.zIndex = HERO_BAR_ZINDEX - 1;
    this.emit('ADD_HP_BAR_TO_ROOM', this.twin);
  }

  private follow(dt: number): void {
    const { node, figure } = this.twin ?? {};
    if (!figure || !node?.parent) return;
    const { rootNode, spriteNode } = this.role;
    const { x, y } = node.parent.fromWorld(spriteNode.toWorld());
    node.x = x;
    node.y = y;
    node.scaleX = rootNode.scaleX * spriteNode.scaleX;
    node.scaleY = rootNode.scaleY * spriteNode.scaleY;
    node.angle = spriteNode.angle;
    const goal = spriteNode.running && this.isCovered() ? spriteNode.opacity : 0;
    const step = FADE * dt;
    node.opacity = Math.max(node.opacity - step, Math.min(node.opacity + step, goal));
    // An opaque copy covers it.
    figure.rim = node.opacity < 255 ? RIM : undefined;
    this.checkShield(node);
  }

  private checkShield(parent: Node): void {
    const isShielded = this.role.getProperty('invincible') > 0;
    if (isShielded === this.isShielded) return;
    this.isShielded = isShielded;
    if (isShielded) this.role.showBattleEffect(SHIELD, { parent, initCallback: (shield) => this.setShield(shield) });
    else this.setShield(undefined);
  }

  /** The effect may load after the shield has ended. */
  private setShield(shield: Role | undefined): void {
    this.shield?.removeSelf();
    this.shield = shield;
    if (!this.isShielded) shield?.removeSelf();
  }

  private isCovered(): boolean {
    const { node } = this.role;
    return !!node.parent?.children.some((other) => {
      if (other.zIndex <= node.zIndex || !other.running) return false;
      const fighter = other.get(Character);
      if (!fighter && !other.get(MagicUnit)) return false;
      const { x, y } = fighter?.type === 'boss' ? BOSS_COVER : COVER;
      return node.y - other.y < y && Math.abs(other.x - node.x) < x;
    });
  }

  private removeTwin(): void {
    this.twin?.node.destroy();
    this.twin = undefined;
  }

  override onDestroy(): void {
    super.onDestroy();
    this.removeTwin();
  }
}
