// Telegraph: marks on the ground where an attack will hit, so that the player can dodge it.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import type { Range } from '../../data/cells';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { RangeTipRow } from '../../tables/battle/RangeTipConfig';
import type { Role } from '../fighters/Role';
import type { RangeTipRequest } from '../types';

export abstract class RangeTip extends BaseModule {
  spriteNode!: Need<Node>;
  tipId = '';
  templateId = '';
  prefab = '';
  rangeInfo: Range | undefined;
  private launcher: Role | undefined;
  private config: Partial<RangeTipRow> = {};
  /** Seconds; 0: until removed. */
  private showTime = 0;
  private isDebug = false;

  protected abstract getSize(range: Range): { width: number; height: number };

  /**
   * Must run before `onAddToRoom`, which reads the range, config and launcher stored here. Each
   * omitted value gets a default, so that a reused tip keeps nothing from its last use.
   */
  init({ tipId = '', templateId = '', prefab = '', launcher, dir, ...request }: RangeTipRequest): void {
    this.tipId = tipId;
    this.templateId = templateId;
    this.prefab = prefab;
    this.launcher = launcher;
    this.config = request.config ?? {};
    this.rangeInfo = request.rangeInfo;
    this.showTime = request.showTime ?? 0;
    this.isDebug = !!request.isDebug;
    const { r = 255, g = 255, b = 255 } = this.config;
    // Packs the channels into one number, red highest: 40, 255, 40 becomes 0x28ff28. A missing
    // channel counts as 255, so a row without colours gives white.
    this.spriteNode.color = (r << 16) | (g << 8) | b;
    this.node.scaleX = launcher.modelScale;
    this.node.scaleY = launcher.modelScale * Define.Y_SCALE;
    this.node.angle = Utils.calcAngle({ x: 0, y: 0 }, dir);
  }

  onAddToRoom(): void {
    this.updateRangeInfo();
    this.goToLauncher();
    // A debug mark isn't registered with the fighter, so it doesn't count as its telegraph and
    // ends by its own `showTime`.
    if (!this.isDebug) this.launcher?.setRangeTip(this);
  }

  private updateRangeInfo(): void {
    const { spriteNode, config, rangeInfo } = this;
    spriteNode.opacity = config.a ?? 255;
    // The row's offset and the range's own centre add up: 10 and 40 put the sprite at 50.
    spriteNode.x = (config.offsetX ?? 0) + (rangeInfo?.x ?? 0);
    spriteNode.y = (config.offsetY ?? 0) + (rangeInfo?.y ?? 0);
    if (!rangeInfo) return;
    const { width, height } = this.getSize(rangeInfo);
    spriteNode.setSize(width, height);
  }

  private goToLauncher(): void {
    // When the launcher is gone, the mark stays where it was last.
    if (!this.launcher?.valid) return;
    this.node.x = this.launcher.node.x;
    this.node.y = this.launcher.node.y;
  }

  override update(dt: number): void {
    if (this.config.isFollow) this.goToLauncher();
    // Tested before the subtraction, so that 0 means no limit. With 0.5 and frames of 0.2, the
    // rest is 0.3, 0.1 and then -0.1, which removes the tip in the third frame.
    if (this.showTime <= 0) return;
    this.showTime -= dt;
    if (this.showTime <= 0) this.remove();
  }

  remove(): void {
    // Ends the hold on the fighter before the tip is given back.
    this.launcher = undefined;
    this.emit('RANGE_TIP_OVER', this);
  }
}
