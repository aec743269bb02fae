// Button of an active skill, with its cost in skill points and its cooldown.
import { BaseModule } from '../../core/BaseModule';
import { EncryptUtils } from '../../core/EncryptUtils';
import { CharacterState } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { ProgressBar } from '../../engine/widgets/ProgressBar';
import { showIcon } from '../../ui/itemPicture';
import { playEffect } from '../../ui/playEffect';

/**
 * Lets the player cast one skill with a press and shows whether a cast is possible. After init has
 * bound the button to a skill, update counts the cooldown down and retries a press that came
 * early. Presses and retries both go through tryCast, which asks ActiveSkillMgr and starts the
 * cooldown only after a successful cast.
 */
const INPUT_BUFFER = 0.7;

export interface SkillButtonRow {
  cd: number;
  costPoint: number;
  icon: string;
  color?: string;
}

export class ActiveSkill extends BaseModule {
  cdProgress!: Need<ProgressBar>;
  costLabel!: Need<Label>;
  levelLabel!: Need<Label>;
  iconSprite!: Need<Sprite>;
  bgSprite!: Need<Sprite>;
  /** Shown while points are missing or the hero is busy. */
  blackMask!: Need<Node>;
  /** Shown while the skill can be cast. */
  effectNode!: Need<Node>;
  iconSize = 66;
  reachPointColor = 0xffffff;
  lackPointColor = 0xffa48f;
  skillId = '';
  cd = 0;
  private timer = 0;
  /** Input buffer: seconds for which an early press still counts. */
  private bufferedTime = 0;
  /**
   * Holds the encoded cost, so read it through costPoint, which decodes it.
   */
  private cost = 0;

  override onLoad(): void {
    this.on('ACTIVE_SKILL_POINT_CHANGED', this.updateCostState);
    this.on('ACTIVE_SKILL_LEVEL_CHANGED', (id, level) => {
      if (id === this.skillId) this.updateLevel(level);
    });
    this.on('ACTIVE_SKILL_GUIDE', this.endCd);
    // Pauses clear the input buffer, so that an early press doesn't cast the skill after a choice or a revival.
    this.on('PAUSE_BATTLE', () => {
      this.bufferedTime = 0;
    });
  }

  init(skillId: string, level: number, row: SkillButtonRow): void {
    this.skillId = skillId;
    this.cd = row.cd;
    this.cost = EncryptUtils.quickEncodeInt(row.costPoint);
    this.costLabel.text = String(row.costPoint);
    this.updateLevel(level);
    showIcon(this.iconSprite, this.iconSize, row.icon);
    this.updateBgSprite(row);
    // Has to come after the cost is set, because endCd compares the cost with the current points
    // to colour the label.
    this.endCd();
  }

  get costPoint(): number {
    return EncryptUtils.quickDecodeInt(this.cost);
  }

  get cdTimer(): number {
    return this.timer;
  }

  /**
   * Stops at 0, because canCastSkill compares the timer with exactly 0. The bar shows the share
   * still to wait: 2 of 8 seconds give 0.25. A skill without a cooldown gives 0 instead of a
   * division by zero.
   */
  set cdTimer(seconds: number) {
    this.timer = Math.max(0, seconds);
    this.cdProgress.progress = this.cd > 0 ? this.timer / this.cd : 0;
  }

  override update(dt: number): void {
    this.showReadiness();
    if (Utils.fieldMgr('BattleMgr')?.isPause) return;
    // Counted down before the retry below, so that a buffered press can cast in the same frame in
    // which the cooldown ends.
    if (this.timer > 0) this.cdTimer = this.timer - dt;
    if (this.bufferedTime <= 0) return;
    this.bufferedTime -= dt;
    // A buffered press gets one last try in the frame in which its time runs out, and is refused
    // only if that fails too.
    if (!this.tryCast() && this.bufferedTime <= 0) this.refuse();
  }

  /** Buffers a press that comes a little too early. */
  onClickBtn(): void {
    if (this.tryCast()) return;
    // With enough points and 0.5 seconds of cooldown left, the press is kept and can cast once the
    // cooldown ends. With 0.8 seconds left, or with too few points, it is refused at once.
    if (this.isCovered && this.timer < INPUT_BUFFER) this.bufferedTime = INPUT_BUFFER;
    else this.refuse();
  }

  private tryCast(): boolean {
    if (!this.canCastSkill() || !this.castSkill()) return false;
    this.bufferedTime = 0;
    this.resetCd();
    return true;
  }

  canCastSkill(): boolean {
    return this.timer === 0 && !!Utils.getRootModel('ActiveSkillMgr')?.canCastActiveSkill(this.costPoint);
  }

  castSkill(): boolean {
    return !!Utils.getRootModel('ActiveSkillMgr')?.castActiveSkill(this.skillId, this.costPoint);
  }

  resetCd(): void {
    this.cdTimer = this.cd;
    this.updateCostState();
  }

  updateLevel(level: number): void {
    this.levelLabel.text = `lv.${level}`;
  }

  updateBgSprite({ color }: SkillButtonRow): void {
    showIcon(this.bgSprite, this.node.width, `skill/skill_${color}`);
  }

  updateCostState(): void {
    this.costLabel.node.color = this.isCovered ? this.reachPointColor : this.lackPointColor;
    this.showReadiness();
  }

  private get isCovered(): boolean {
    return (Utils.getRootModel('ActiveSkillMgr')?.skillPoint ?? 0) >= this.costPoint;
  }

  private showReadiness(): void {
    const isReady = this.canCastSkill();
    this.effectNode.active = isReady;
    // Not darkened during an ult, because the controls reappear shortly before the hero can act again.
    const isSoonReady = Utils.fieldMgr('BattleMgr')?.getHero()?.state === CharacterState.ULT;
    // Missing points always darken the button. With enough points it stays bright during the
    // cooldown, which the progress bar already shows, and darkens only if something else prevents
    // the cast.
    this.blackMask.active = !this.isCovered || (!isReady && !isSoonReady && this.timer === 0);
  }

  private endCd(): void {
    this.cdTimer = 0;
    this.updateCostState();
  }

  private refuse(): void {
    playEffect('noammo');
    // The four offsets add up to 0, so the button ends where it started.
    tween(this.node).by(0.04, { x: -12 }).by(0.08, { x: 24 }).by(0.08, { x: -24 }).by(0.04, { x: 12 }).start();
    if (this.isCovered) return;
    const { node } = this.costLabel;
    tween(node).to(0.08, { scale: 1.8 }).delay(0.1).to(0.16, { scale: 1 }).start();
  }
}
