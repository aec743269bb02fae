// Moves the hero by joystick or keyboard, and shows the direction on the ground.
import { Define } from '../../../core/Define';
import { CharacterState } from '../../../core/GameEnum';
import { Utils } from '../../../core/Utils';
import type { Node, Point } from '../../../engine/node';
import { loadFieldPrefab } from '../../pools/fieldPrefabs';
import type { Character } from '../Character';
import { RoleComponent } from '../RoleComponent';

const { RUN, WALK } = CharacterState;
const MARK_DISTANCE = 85;
const DEGREES = 180 / Math.PI;

export class HeroCtrlComponent extends RoleComponent<Character> {
  private dirTip: Node | undefined;

  override onLoad(): void {
    // The mark may arrive after the first updates. Until then `dirTip` is undefined and the hero
    // moves without it.
    loadFieldPrefab(this, 'character', 'dirFlag', (make) => {
      if (!make) return;
      this.dirTip = make();
      this.dirTip.active = false;
      this.role.rootNode.attach(this.dirTip);
    });
  }

  protected override registMessage(): void {
    this.onMessage('ON_STOP_MOVE', this.hideDirTip);
  }

  protected override _update(dt: number): void {
    const panel = Utils.getRootModel('CtrlPanel');
    if (panel?.canCtrl) this.moveByCtrlDir(dt, panel.getCtrlDir());
    else this.hideDirTip();
  }

  private get isMoving(): boolean {
    return this.role.state === RUN || this.role.state === WALK;
  }

  private moveByCtrlDir(dt: number, { x, y }: Point): void {
    const { role } = this;
    const length = Math.hypot(x, y);
    // Such a small deflection counts as no input, which also keeps the divisions by `length` below
    // away from zero. A run towards `aimPosition` goes on, since only steering may end it.
    if (length <= 1) {
      if (this.isMoving && !role.aimPosition) role.idle();
      this.hideDirTip();
      return;
    }
    const speed = role.getProperty('runVelocity');
    if (speed >= Define.HERO_RUN_MIN_SPEED) role.run();
    else role.walk();
    this.showDirTip(x / length, y / length);
    // The state may refuse to change, for example during an attack. Then the mark still shows the
    // direction, but she neither turns nor moves.
    if (!this.isMoving) return;
    if (role.aimPosition) role.aimPosition = undefined;
    // At the start of a room she is beyond its left edge, and also comes in if the player steers up, down or left.
    const ahead = x <= 0 && role.node.x < role.getMinX() ? length : x;
    // Steering (-30, 40) from beyond the left edge gives `ahead` = 50, so she faces right and
    // comes in.
    role.dir = ahead < 0 ? Utils.getLeftDir() : Utils.getRightDir();
    // Dividing by the length makes the speed independent of the deflection: (30, 40) at speed 500
    // and 0.02 seconds gives 0.2, hence an offset of (6, 8), which is 10 long.
    const way = (speed * dt) / length;
    this.emitMessage('MOVE_BY_OFFSET', ahead * way, y * way);
  }

  private showDirTip(x: number, y: number): void {
    const { dirTip } = this;
    if (!dirTip) return;
    dirTip.active = true;
    dirTip.x = x * MARK_DISTANCE;
    dirTip.y = y * MARK_DISTANCE * Define.Y_SCALE;
    // Taken from the flattened position, so that the mark points away from the centre. Straight up
    // gives an angle of 0.
    dirTip.angle = Math.atan2(dirTip.y, dirTip.x) * DEGREES - 90;
  }

  private hideDirTip(): void {
    if (this.dirTip) this.dirTip.active = false;
  }
}
