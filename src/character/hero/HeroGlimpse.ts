// Where foes stand before the hero he shines through them, so that the player never loses whom he steers.
import { Define } from '../../core/Define';
import { Node } from '../../engine/node';
import { Figure, FigureTwin } from '../../engine/visuals/Figure';
import { RoleComponent } from '../role/RoleComponent';
import type { Hero } from './Hero';

/** How far to either side, and how far before him, somebody still covers him: as drawn. */
const COVER = { x: 80, y: 100 };
const CLEAR = 215;
/** A second. */
const FADE = 1200;

export class HeroGlimpse extends RoleComponent<Hero> {
  private twin: FigureTwin | undefined;

  protected override registMessage(): void {
    this.onMessage('ON_ADD_TO_ROOM', this.onAddToRoom);
    this.onMessage('ON_LATE_UPDATE', this.follow);
    this.onMessage('ON_REMOVE', this.removeTwin);
  }

  private onAddToRoom(): void {
    this.twin ??= new Node('heroGlimpse').add(FigureTwin, { figure: this.role.spriteNode.need(Figure) });
    this.twin.node.opacity = 0;
    // Over all fighters and their bars, and under his own.
    this.twin.node.zIndex = 2 * Define.BATTLE_ROLE_MAX_INDEX - 1;
    this.emit('ADD_HP_BAR_TO_ROOM', this.twin);
  }

  private follow(dt: number): void {
    const node = this.twin?.node;
    if (!node?.parent) return;
    const { rootNode, spriteNode } = this.role;
    const { x, y } = node.parent.fromWorld(spriteNode.toWorld());
    node.x = x;
    node.y = y;
    node.scaleX = rootNode.scaleX * spriteNode.scaleX;
    node.scaleY = rootNode.scaleY * spriteNode.scaleY;
    node.angle = spriteNode.angle;
    const goal = spriteNode.running && this.isCovered() ? (CLEAR * spriteNode.opacity) / 255 : 0;
    const step = FADE * dt;
    node.opacity = Math.max(node.opacity - step, Math.min(node.opacity + step, goal));
  }

  private isCovered(): boolean {
    const { node, BattleMgr } = this.role;
    const foes = BattleMgr?.node.get('EnemyMgr')?.enemyList ?? [];
    return foes.some(
      (foe) =>
        foe.node.zIndex > node.zIndex &&
        node.y - foe.node.y < COVER.y &&
        Math.abs(foe.node.x - node.x) < COVER.x &&
        foe.node.running,
    );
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
