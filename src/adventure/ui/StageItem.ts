// One stage on the map. Set up when the map is built; later only the lock and the sweep mark are updated.
import type { StageType } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { ui } from '../../core/ui';
import { Component, type Need } from '../../engine/component';
import type { Node, Point } from '../../engine/node';
import type { Picture } from '../../engine/pictures';
import { backOut, quadIn, quadOut, stopTweens, tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { StageRow } from '../../tables/stage/StageConfig';
import { playEffect } from '../../ui/playEffect';
import type { SwitchMaterial } from '../../ui/visual/SwitchMaterial';

declare module '../../engine/node' {
  interface NodeEvents {
    ON_SELECT_STAGE: StageItem;
  }
}

export interface StageItemData {
  stageType: StageType;
  stageIndex: number;
  /** Position on the map, from 0. */
  itemIndex: number;
  prefab: string;
  config: StageRow;
  isSelected: boolean;
  showRoad: boolean;
}

/** Seconds: delay until the map is visible, then how long the lock shakes. */
const OPENING = { wait: 0.35, shake: 0.28 };

const adventure = () => Utils.getRootModel('AdventureMgr');

export class StageItem extends Component {
  road!: Need<Node>;
  light!: Need<Node>;
  nameLabel!: Need<Label>;
  fightPointLabel!: Need<Label>;
  /** Picture of the stage: a cage, a flag or a lair. */
  standing!: Need<Node>;
  lockMask!: Need<Node>;
  lock!: Need<Node>;
  /** Where the hero lands, and where the details open. */
  effectNode!: Need<Node>;
  infoNode!: Need<Node>;
  /** The alternate material marks a star that isn't won yet. */
  scoreList!: Need<readonly SwitchMaterial[]>;
  /** Shown when the reward of a sweep can be claimed. */
  sweptMark!: Need<Node>;
  /** Missing on boss stages, whose picture never changes. */
  iconSprite: Sprite | undefined;
  rescueSpriteFrame: Picture | undefined;
  normalSpriteFrame: Picture | undefined;
  data: StageItemData | undefined;
  isUnlock = false;
  private selected = false;

  get isSelected(): boolean {
    return this.selected;
  }

  set isSelected(selected: boolean) {
    this.selected = selected;
    this.light.active = selected;
  }

  override onEnable(): void {
    this.schedule(this.markSwept, 1);
    this.markSwept();
  }

  init(data: StageItemData): void {
    const { stageType, stageIndex, itemIndex, config } = data;
    this.data = data;
    this.isUnlock = false;
    this.isSelected = data.isSelected;
    this.nameLabel.text = config.title ?? '';
    this.fightPointLabel.text = config.fightPoint ?? '';
    this.road.active = data.showRoad;
    this.road.scaleX = itemIndex % 2 === 0 ? 1 : -1;
    this.checkUnlockState();
    this.showStars(data);
    this.markSwept();
    const isWaiting = (adventure()?.getWaitRescuePolletCount(stageType, stageIndex) ?? 0) > 0;
    const shown = (isWaiting && this.rescueSpriteFrame) || this.normalSpriteFrame;
    if (this.iconSprite && shown) this.iconSprite.picture = shown;
  }

  private showStars({ stageType, stageIndex }: StageItemData): void {
    const stars = adventure()?.getStageStarCount(stageType, stageIndex) ?? 0;
    for (const [i, star] of this.scoreList.entries()) {
      star.node.active = this.isUnlock;
      star.setSwitchMaterial(i < stars);
    }
  }

  private markSwept(): void {
    const manager = adventure();
    if (!this.data || !manager) return;
    const { stageType, stageIndex } = this.data;
    this.sweptMark.active =
      manager.getStageStartSweepingTime(stageType, stageIndex) > 0 &&
      manager.isStageSweepingOver(stageType, stageIndex);
  }

  /** Unlock animation; the stage can already be selected while it plays. `burst` is called when the lock breaks. */
  playUnlock(burst: () => void): void {
    const { lock, lockMask, node } = this;
    if (this.data) this.showStars(this.data);
    for (const part of [lock, lockMask]) {
      stopTweens(part);
      Object.assign(part, { active: true, scale: 1, opacity: 255 });
    }
    tween(lock)
      .delay(OPENING.wait)
      .to(0.08, { angle: 14 })
      .to(0.12, { angle: -14 })
      .to(0.08, { angle: 0, scaleX: 1.3, scaleY: 1.3 })
      .call(() => {
        playEffect('ui_unlock');
        burst();
      })
      .to(0.15, { scaleX: 0, scaleY: 0 }, quadIn)
      .call(() => {
        lock.active = false;
      })
      .start();
    tween(lockMask)
      .delay(OPENING.wait + OPENING.shake)
      .to(0.45, { scaleX: 1.5, scaleY: 1.5, opacity: 0 }, quadOut)
      .call(() => {
        lockMask.active = false;
      })
      .start();
    tween(node)
      .delay(OPENING.wait + OPENING.shake)
      .to(0.12, { scaleX: 1.16, scaleY: 1.16 }, quadOut)
      .to(0.25, { scaleX: 1, scaleY: 1 }, backOut)
      .start();
  }

  /** An unlocked stage is never locked again. */
  checkUnlockState(): void {
    if (this.isUnlock || !this.data) return;
    this.isUnlock = !!adventure()?.isMainStageUnlocked(this.data.stageIndex);
    this.lockMask.active = !this.isUnlock;
    this.lock.active = !this.isUnlock;
  }

  onPressedItem(): void {
    if (this.isSelected || !this.data) return;
    if (!adventure()?.isMainStageUnlocked(this.data.stageIndex)) {
      ui.showTip(adventure()?.getMainStageLockTip(this.data.stageIndex) ?? '尚未解锁');
      return;
    }
    this.node.dispatch('ON_SELECT_STAGE', this);
    this.onSelected();
  }

  onSelected(): void {
    this.isSelected = true;
  }

  onUnselected(): void {
    this.isSelected = false;
  }

  getEffectPos(): Point {
    return this.onMap(this.effectNode);
  }

  getInfoPos(): Point {
    return this.onMap(this.infoNode);
  }

  private onMap({ x, y }: Node): Point {
    return { x: this.node.x + x, y: this.node.y + y };
  }
}
