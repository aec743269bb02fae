// Shows a fighter's health bar above its head, or at the top of the screen for a boss.
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node, Point } from '../../engine/node';
import { offsetBesideHero } from '../effects/besideHero';
import type { Character } from '../fighters/Character';
import type { Role } from '../fighters/Role';
import { RoleComponent } from '../fighters/RoleComponent';
import { loadFieldPrefab } from '../pools/fieldPrefabs';
import { BossHpBar } from './BossHpBar';
import { HpBar } from './HpBar';

/** Speed at which a bar moves aside from the hero and back, in units per second. */
const ASIDE_SPEED = 900;

export class HpBarComponent extends RoleComponent<Character> {
  /** Prefab of the bar; bosses have their own. */
  hpBarPrefab = 'enemy';
  /** Above the head; also holds effects that belong to the bar. */
  hpBarPositionNode!: Need<Node>;
  private hpBar: HpBar | undefined;
  /**
   * True from the request for the prefab until its callback, so that entering a room meanwhile
   * doesn't load a second bar.
   */
  private isLoading = false;
  /**
   * Remembers hide and show messages that arrive before the bar exists; the load callback applies
   * the latest.
   */
  private isHidden = false;
  /**
   * Current sideways shift from the head, kept between frames so that the bar glides instead of
   * jumping.
   */
  private aside = 0;

  protected override onInitRole(): void {
    this.isLoading = false;
    this.isHidden = false;
  }

  protected override registMessage(): void {
    this.onMessage('ON_ADD_TO_ROOM', this.onAddToRoom);
    this.onMessage('ON_HP_CHANGED', this.updateHpBar);
    this.onMessage('ON_MAX_HP_CHANGED', this.updateHpBar);
    this.onMessage('ON_LATE_UPDATE', this.updateHpbarPosition);
    this.onMessage('ON_DEAD', this.hide);
    this.onMessage('HIDE_HP_BAR', this.hide);
    this.onMessage('ON_REVIVE', this.show);
    this.onMessage('SHOW_HP_BAR', this.show);
    this.onMessage('ADD_HP_BAR_EFFECT', this.addEffect);
    this.onMessage('ON_REMOVE', this.removeHpBar);
  }

  private get isBoss(): boolean {
    return this.role.type === 'boss';
  }

  /** Creates the bar in the first room; later rooms only move it. */
  private onAddToRoom(): void {
    if (!this.role.isInBattle || this.isLoading) return;
    if (this.hpBar) {
      this.place(this.hpBar);
      return;
    }
    this.isLoading = true;
    loadFieldPrefab(this, 'hpBar', this.isBoss ? 'boss' : this.hpBarPrefab, (make) => {
      // Cleared even if the load brought no bar, so the next room can try again.
      this.isLoading = false;
      const bar = make?.().get(HpBar);
      if (!bar) return;
      this.hpBar = bar;
      // Set up before it is placed: the first health update in place() should find a bar that
      // already has its name and, for a boss, its owner.
      this.initHpBar(bar);
      this.place(bar);
      bar.node.active = !this.isHidden;
    });
  }

  protected initHpBar(bar: HpBar): void {
    bar.setName(this.role.name);
    if (bar instanceof BossHpBar) bar.setBoss(this.role);
  }

  private place(bar: HpBar): void {
    // Handing over the node comes first, since updateHpbarPosition does nothing for a bar without
    // a parent.
    if (this.isBoss) this.emit('ADD_BOSS_HP_BAR', bar.node);
    else this.emit('ADD_HP_BAR_TO_ROOM', bar);
    this.updateHpBar();
    this.updateHpbarPosition();
  }

  private updateHpBar(): void {
    this.hpBar?.updateHpBar(this.role.getHpPercent(), this.role.hp);
  }

  /**
   * Called without dt, as on placing, the step is infinite and the bar jumps straight to its goal.
   * With a dt of 1/60 the step is 15 units, so a shift of 40 takes three frames: 15, 30, 40.
   */
  private updateHpbarPosition(dt = Number.POSITIVE_INFINITY): void {
    const node = this.hpBar?.node;
    // A boss's bar doesn't follow its head, so it is left where it was put.
    if (!node?.parent || this.isBoss) return;
    // The head and the bar have different parents, so the point goes through world coordinates
    // into the layer of the bar.
    const head = node.parent.fromWorld(this.hpBarPositionNode.toWorld());
    const step = ASIDE_SPEED * dt;
    // Limits the change of the shift, not the position: the bar keeps up with the head at any
    // speed.
    this.aside += Utils.clamp(this.offsetAt(head, node.width / 2) - this.aside, -step, step);
    node.x = head.x + this.aside;
    node.y = head.y;
    node.zIndex = this.getZIndex();
  }

  /** Keeps an enemy's bar from covering the hero. */
  protected offsetAt(head: Point, halfWidth: number): number {
    const hero = this.role.RoomMgr?.getHero();
    return hero ? offsetBesideHero(hero.node, head, halfWidth) : 0;
  }

  protected getZIndex(): number {
    return this.role.node.zIndex;
  }

  private hide(): void {
    this.isHidden = true;
    this.hpBar?.hide();
  }

  private show(): void {
    this.isHidden = false;
    this.hpBar?.show();
  }

  private addEffect(effect: Role): void {
    this.hpBarPositionNode.attach(effect.node);
  }

  private removeHpBar(): void {
    const bar = this.hpBar;
    // Forgotten before anything else, so when both ON_REMOVE and onDestroy get here, the second
    // call finds no bar and a boss's removal is reported once.
    this.hpBar = undefined;
    // The bar may already have been destroyed along with the node that holds it.
    if (!bar?.valid) return;
    bar.node.destroy();
    if (this.isBoss) this.emit('ON_BOSS_HP_BAR_REMOVED');
  }

  override onDestroy(): void {
    super.onDestroy();
    this.removeHpBar();
  }
}
