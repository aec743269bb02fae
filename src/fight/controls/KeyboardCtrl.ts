// Keyboard controls: W, A, S, D move, J attacks, K slides. L only emits an event that nothing listens to yet.
import { BaseModule } from '../../core/BaseModule';
import { Utils } from '../../core/Utils';
import { host } from '../../engine/host/host';
import { input } from '../../engine/input';
import type { Point } from '../../engine/node';

type Direction = 'left' | 'right' | 'up' | 'down';

const DIRECTIONS: Record<string, Direction> = { KeyA: 'left', KeyD: 'right', KeyW: 'up', KeyS: 'down' };
const PHONES = /Android|webOS|iPhone|iPod|BlackBerry/i;
/** Length of the direction, like that of a fully pushed joystick. */
const LENGTH = 100;

export class KeyboardCtrl extends BaseModule {
  canCtrl = false;
  /** Pressed keys, oldest first: of two opposite ones the first wins. */
  private dirList: Direction[] = [];

  override onLoad(): void {
    input.events.on('keyDown', this.onKeyDown, this);
    input.events.on('keyUp', this.onKeyUp, this);
  }

  override onDestroy(): void {
    super.onDestroy();
    input.events.offOwner(this);
  }

  enableCtrl(): void {
    this.canCtrl = !PHONES.test(host().userAgent);
  }

  /** Held keys stay listed, so that they steer again afterwards. */
  disableCtrl(): void {
    this.canCtrl = false;
  }

  getCtrlDir(): Point {
    if (!this.canCtrl) return { x: 0, y: 0 };
    return { x: this.along('left', 'right'), y: this.along('down', 'up') };
  }

  private along(back: Direction, ahead: Direction): number {
    const first = this.dirList.find((dir) => dir === back || dir === ahead);
    if (!first) return 0;
    return first === back ? -LENGTH : LENGTH;
  }

  private onKeyDown(key: string): void {
    const dir = DIRECTIONS[key];
    if (dir && !this.dirList.includes(dir)) this.dirList.push(dir);
    if (!this.canCtrl || Utils.fieldMgr('BattleMgr')?.isPause) return;
    if (key === 'KeyJ') this.emit('ON_PRESSED_ATTACK');
    else if (key === 'KeyK') this.emit('PLAYER_CTRL_SLIDE', this.getCtrlDir());
    else if (key === 'KeyL') this.emit('ON_PRESSED_ULT_SKILL_BTN');
  }

  private onKeyUp(key: string): void {
    this.dirList = this.dirList.filter((dir) => dir !== DIRECTIONS[key]);
  }
}
