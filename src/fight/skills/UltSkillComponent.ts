// Base class of ults: opening, cut-in during which the battle is paused, attacks, end. The player gets control back
// however the ult ends.
import { Define } from '../../core/Define';
import { CharacterState } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { director } from '../../engine/director';
import type { Point } from '../../engine/node';
import { Figure } from '../../engine/visuals/Figure';
import type { UltSkillRow } from '../../tables/battle/UltSkillConfig';
import type { Hero } from '../fighters/hero/Hero';
import type { Role } from '../fighters/Role';
import { RoleComponent } from '../fighters/RoleComponent';
import { loadFieldPrefab } from '../pools/fieldPrefabs';
import type { UnitRequest } from '../types';
import { secondsOf } from './secondsOf';
import type { UltEffect } from './UltEffect';

const { ATTACK_STAGE } = Define;
/**
 * Each name is both a property of the hero and a field of the request for a magic unit.
 */
const STATS = ['attack', 'defence', 'repel', 'crit', 'strike', 'stiff'] as const;

/**
 * `castUltSkill` plays the opening, whose end leads to the cut-in and then to `startAttack`. The
 * end of the attack animation leads to `onUltAttackOver`, and that of the closing animation to
 * `onUltSkillEnd`. `startAttack` plays nothing here, so a subclass must either play the attack
 * animation or bring about the end in another way; otherwise the hero stays in the ult.
 */
export abstract class UltSkillComponent extends RoleComponent<Hero> {
  ultSkillId = '';
  config: UltSkillRow | undefined;
  /**
   * While this is true, `_update` takes any state other than `ULT` for an interruption. A regular
   * end must therefore clear it before the state changes.
   */
  protected isCasting = false;
  /** The attacks are over. */
  private isEnding = false;
  protected magicUnit: Role | undefined;
  private cutIn: UltEffect | undefined;
  /** Seconds of battle time from the cast until the hero can act again. */
  private span = 0;
  private spanLeft = 0;

  protected override registMessage(): void {
    this.onMessage('CAST_ULT_SKILL', this.castUltSkill);
    this.onMessage('ON_ULT_ANIM_OVER', this.onAnimFinished);
  }

  init(ultId: string): void {
    this.ultSkillId = ultId;
    this.config = Utils.getRootModel('ConfigMgr')?.getUltSkillConfig(ultId);
    this.initUltEffect();
  }

  private initUltEffect(): void {
    const { ultEffect, name, id } = this.config ?? {};
    if (!ultEffect) return;
    loadFieldPrefab(this, 'ult', ultEffect, (make) => {
      const node = make?.();
      if (!node) return;
      node.active = false;
      // The cut-in hangs on the root, not on the hero, so it isn't destroyed with her: `onDestroy`
      // does that.
      director.root.attach(node);
      this.cutIn = node.get('UltEffect');
      this.cutIn?.init(undefined, name, id);
    });
  }

  override onDestroy(): void {
    super.onDestroy();
    // The node may already be gone, for example if the root's children were destroyed first.
    if (this.cutIn?.valid) this.cutIn.node.destroy();
  }

  /** Share of the ult that is left, from 1 to 0. */
  get shareLeft(): number {
    // With a span of 2 seconds and 0.5 left, this is 0.25. `spanLeft` keeps falling below 0, hence
    // the lower limit; a span of 0 would divide by zero.
    return this.isCasting && this.span > 0 ? Math.max(0, this.spanLeft / this.span) : 0;
  }

  protected castUltSkill(): void {
    const { role } = this;
    role.stopRepel();
    role.stopForceMove();
    this.isCasting = true;
    // Still true from the previous cast. Without the reset, an opening that is also the closing
    // animation would end the ult at once.
    this.isEnding = false;
    const figure = role.spriteNode.get(Figure);
    this.span = secondsOf(figure, this.config?.beforeAnim) + secondsOf(figure, this.config?.attackAnim);
    this.spanLeft = this.span;
    role.state = CharacterState.ULT;
    role.attackStage = ATTACK_STAGE.BEFORE;
    this.emitMessage('ON_CAST_ULT_SKILL');
    this.emit('ON_CAST_ULT_SKILL');
    this.emitMessage('PLAY_ANIMATION', this.config?.beforeAnim);
    this.emit('DISABLE_CTRL');
  }

  /** The opening and the end may be the same animation. */
  private onAnimFinished(name: string): void {
    const { beforeAnim, attackAnim, afterAnim } = this.config ?? {};
    // If both names are the same, the first finish starts the attack; after `onUltAttackOver` has
    // set `isEnding`, the second one falls through to the last branch.
    if (name === beforeAnim && !this.isEnding) this.onUltAttackStart();
    else if (name === attackAnim) this.onUltAttackOver();
    else if (name === afterAnim) this.onUltSkillEnd();
  }

  protected onUltAttackStart(): void {
    const { BattleMgr } = this.role;
    BattleMgr?.pause();
    this.showUltEffectPanel(() => {
      // The battle must run again before the attack starts, since the attack's animation and
      // timers belong to it.
      BattleMgr?.resume();
      this.startAttack();
    });
  }

  protected startAttack(): void {
    this.role.attackStage = ATTACK_STAGE.ATTACK;
  }

  protected onUltAttackOver(): void {
    this.isEnding = true;
    this.role.attackStage = ATTACK_STAGE.AFTER;
    this.emitMessage('PLAY_ANIMATION', this.config?.afterAnim);
  }

  protected onUltSkillEnd(): void {
    // Cleared first, so that listeners which change the hero's state don't cause `onInterrupted`
    // as well.
    this.isCasting = false;
    this.emitMessage('ULT_SKILL_END');
    this.giveControlBack();
  }

  private giveControlBack(): void {
    this.emit('ULT_SKILL_END');
    this.emit('ENABLE_CTRL');
  }

  /** Ends the ult if something else, such as death, has changed the hero's state. */
  protected override _update(dt: number): void {
    this.spanLeft -= dt;
    if (!this.isCasting || this.role.state === CharacterState.ULT) return;
    this.onInterrupted();
  }

  /**
   * Replaces the rest of the sequence: no closing animation is played, and everything that the ult
   * may have shown or summoned is taken away here. Overrides should call it, unless the ult goes
   * on.
   */
  protected onInterrupted(): void {
    this.isCasting = false;
    this.hideUltEffectPanel();
    this.removeMagicUnit();
    this.giveControlBack();
  }

  protected showUltEffectPanel(done: () => void): void {
    const { role, cutIn } = this;
    this.emit('HIDE_ALL_BATTLE_UI');
    this.emit('HIDE_ALL_BATTLE_BARRIER');
    this.emit('SHOW_ULT_EFFECT_PANEL', role.BattleMgr?.getBattleCameraOffset().x ?? 0, role.dir.x);
    if (!cutIn) {
      // The cut-in hasn't loaded: the fight continues without it.
      done();
      return;
    }
    const { node } = cutIn;
    node.active = true;
    Object.assign(node, this.getUltEffectPosition() ?? { x: 0, y: 0 });
    cutIn.playEffect(() => {
      // Hidden before `done`, which may already start the attack.
      node.active = false;
      done();
    }, role.dir.x);
  }

  protected hideUltEffectPanel(): void {
    this.emit('HIDE_ULT_EFFECT_PANEL');
    this.emit('SHOW_ALL_BATTLE_UI');
    this.emit('SHOW_ALL_BATTLE_BARRIER');
  }

  /** Above the hero, in screen coordinates. */
  private getUltEffectPosition(): Point | undefined {
    const { ultEffectPosX = 0, ultEffectPosY = 0 } = this.config ?? {};
    // One offset other than 0 is enough for a position of its own; with both at 0 the caller uses
    // the origin.
    if (!ultEffectPosX && !ultEffectPosY) return undefined;
    const { node, dir, modelScale } = this.role;
    // An offset of 100 with a scale of 1.2 becomes 120 when she faces right (`dir.x` 1), and -120
    // when she faces left.
    return node.toScreen({ x: ultEffectPosX * dir.x * modelScale, y: ultEffectPosY * modelScale });
  }

  protected addMagicUnit(): void {
    const { role, config } = this;
    if (!config?.magicUnit) return;
    const request: UnitRequest = {
      templateId: config.magicUnit,
      launcher: role,
      dir: role.getDir(),
      group: role.group,
      position: role.getLogicPosition(),
      // The unit is known only once this callback runs; it is kept for `removeMagicUnit`.
      initCallback: (unit) => {
        this.magicUnit = unit;
      },
    };
    // The values are read once, at the moment of the request.
    for (const name of STATS) request[name] = role.getProperty(name);
    this.emit('NEW_MAGIC_UNIT', request);
  }

  protected removeMagicUnit(): void {
    // Forgetting the unit makes a second call harmless, for instance when an interruption follows
    // the regular end.
    this.magicUnit?.removeSelf();
    this.magicUnit = undefined;
  }
}
