// Ult: the hero vanishes, and flashes from enemy to enemy while everyone else stands still.
import { CharacterState } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { UltSkillComponent } from './UltSkillComponent';

/**
 * Attacks without bonuses. At 0.15 seconds each, counting the wait after the last one, they take
 * 10 × 0.15 = 1.5 seconds.
 */
const TIMES = 10;
const INTERVAL = 0.15;
const BLESSING = 'zhuGuangBless';

export class UltSkill02 extends UltSkillComponent {
  private timesLeft = 0;
  /** Whether enemies and the room's script are paused. */
  private holdsOthers = false;

  /**
   * The cut-in starts with the cast, not after the opening animation. When it's over the battle
   * resumes, but the AI and the event timeline stay paused until `resumeOthers`.
   */
  protected override castUltSkill(): void {
    super.castUltSkill();
    const { BattleMgr } = this.role;
    this.holdsOthers = true;
    this.emit('PAUSE_EVENT_TIME_LINE');
    this.emit('ENEMY_STOP_MOVE');
    BattleMgr?.pauseAi();
    BattleMgr?.pause();
    this.showUltEffectPanel(() => BattleMgr?.resume());
  }

  /**
   * The cut-in has already been requested by `castUltSkill`; the base method would pause the
   * battle and show it again.
   */
  protected override onUltAttackStart(): void {
    this.startAttack();
  }

  protected override startAttack(): void {
    super.startAttack();
    this.role.setVisible(false);
    this.hideUltEffectPanel();
    this.timesLeft = TIMES + this.role.getProperty('ultAttackTimes02');
    this.attackNext();
  }

  private attackNext(): void {
    const { role, config } = this;
    // If something else has changed her state, the chain of timers stops here, and `_update` of
    // the base class cleans up.
    if (role.state !== CharacterState.ULT) return;
    const attacks = Utils.fieldMgr('AttackMgr');
    const effectId = config?.ultAttackEffect ?? '';
    const row = Utils.getRootModel('ConfigMgr')?.getAttackEffectConfig(effectId);
    // `ignoreBarrier` is set on a copy, so the shared row of the table stays unchanged.
    const targets = row && attacks ? attacks.getCanAttackTargetList(role, { ...row, ignoreBarrier: 1 }) : [];
    // An empty list gives `undefined` for every index, which ends the ult early.
    const target = targets[Utils.random(targets.length) - 1];
    if (this.timesLeft <= 0 || !target) {
      this.onUltAttackOver();
      return;
    }
    this.timesLeft--;
    role.setLogicPosition(target.node.x, target.logicPosY);
    // The count has already been lowered, so sides alternate: with 10 attacks, the first leaves 9
    // and uses the right direction, the next leaves 8 and uses the left.
    const dir = this.timesLeft % 2 === 0 ? Utils.getLeftDir() : Utils.getRightDir();
    target.beAttackEffect(role, effectId, attacks!.getAttackEffectParams(role, row!, [target], dir));
    this.emit('ADD_HIT_COMBO', 1);
    role.startTimer(this.attackNext, INTERVAL, this);
  }

  protected override onUltAttackOver(): void {
    this.resumeOthers();
    this.role.addBuff(BLESSING);
    super.onUltAttackOver();
  }

  protected override onInterrupted(): void {
    this.resumeOthers();
    super.onInterrupted();
  }

  /**
   * Runs at the normal end and on interruption, possibly both in one cast. `holdsOthers` makes
   * sure that the others are resumed only once.
   */
  private resumeOthers(): void {
    this.timesLeft = 0;
    this.role.cancelTimer(this.attackNext, this);
    this.role.setVisible(true);
    if (!this.holdsOthers) return;
    this.holdsOthers = false;
    this.emit('RESUME_EVENT_TIME_LINE');
    this.role.BattleMgr?.resumeAi();
  }
}
