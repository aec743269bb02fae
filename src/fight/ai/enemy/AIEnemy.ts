// Base class of enemy AIs. On each beat it attacks, follows the next command, or does its own action. Commands come
// from the room's commanders, which hear when it enters and dies.
import { Utils } from '../../../core/Utils';
import type { Point } from '../../../engine/node';
import type { Character } from '../../fighters/Character';
import type { Commander, Formation } from '../teams/Commander';
import { type CommandKind, type CommandParams, CommandPool } from './CommandPool';
import { EnemySteering } from './EnemySteering';

/** How each command starts. Those that don't report their end later are completed here. */
const COMMANDS: { [K in CommandKind]: (ai: AIEnemy, params: CommandParams[K]) => void } = {
  Attack: (ai, slot) => ai.cmdAttack(slot),
  CastSkill: (ai, skillId) => ai.TryCastSkill(skillId, ai.target),
  Walk: (ai, point) => ai.walkToPosition(point),
  Move: (ai, point) => ai.smartMoveToPosition(point),
  ForceMove: (ai, point) => ai.smartMoveToPosition(point),
  ForceRun: (ai, point) => ai.runToPosition(point),
  SafeMove: (ai, point) => ai.safeMoveToPosition(ai.target!, point),
  ForceSafeMove(ai, point) {
    if (!ai.routeToPosition(ai.target!, point)) ai.onCmdComplete();
  },
  StepBack: (ai, [distance, spread]) => ai.stepback(distance, spread),
  Wait: (ai, beats) => ai.waitForBeats(beats),
  Regist(ai, key) {
    ai.commander_list[key]?.regist(ai);
    ai.onCmdComplete();
  },
  Unregist(ai, key) {
    ai.commander_list[key]?.unRegist(ai);
    ai.onCmdComplete();
  },
};

const MOVES: ReadonlySet<CommandKind | undefined> = new Set([
  'Move',
  'Walk',
  'ForceRun',
  'ForceMove',
  'SafeMove',
  'ForceSafeMove',
  'StepBack',
] as const);
const SKILLS: ReadonlySet<CommandKind | undefined> = new Set(['Attack', 'CastSkill'] as const);

export abstract class AIEnemy extends EnemySteering {
  readonly cmdPool = new CommandPool();
  commander_list: { attack?: Commander; team?: Formation } & Record<string, Commander | undefined> = {};
  /** Keys of the commanders that give it an attack slot and a position. */
  battleType = '';
  posType = '';
  /** Chance per beat to attack, in 1/1000. */
  ATTACK_RATE = 1000;
  attackSkillIdList: string[] = [];
  /** Index of the current beat. */
  frameIndex = 0;

  protected override registMessage(): void {
    super.registMessage();
    this.onMessage('ON_MOVE_FAILED', this.checkMoveCmdEnd);
    this.onMessage('ON_STOP_MOVE', this.checkMoveCmdEnd);
    this.onMessage('CAST_SKILL_FAILED', this.checkSkillCmdEnd);
  }

  override initProperties([battleType = '', posType = '', rate = '']: readonly string[]): void {
    this.battleType = battleType;
    this.posType = posType;
    this.ATTACK_RATE = Number.parseInt(rate, 10) || 1000;
  }

  /** What it does without a command. */
  protected abstract selfAction(tick: number): void;

  // Called by commanders: attack slot given, attack slot lost, position in a formation given, position changed

  startWork(_slot: number, _capacity: number): void {}
  endWork(_slot?: number): void {}
  enterTeam(): void {}
  onTeamPosChanged?(): void;

  registCommander(key: string, commander: Commander): void {
    this.commander_list[key] = commander;
  }

  unRegistCommander(key: string): void {
    delete this.commander_list[key];
  }

  protected override _update(dt: number): void {
    const { role } = this;
    if (role.isPause || role.isDead() || !this.BattleMgr || this.BattleMgr.isAiPause) return;
    if (!this.breather.breathe(dt)) return;
    this.checkTargetDir();
    if (!this.timeWaiter.isNeedWait(1)) this.aiUpdate(this.breather.getCount());
  }

  private aiUpdate(tick: number): void {
    this.frameIndex = tick;
    const { target } = this;
    if (!target?.valid || target.isDead() || this.role.state === 'come_out') return;
    if (this.isAttack(tick) && this.TryCastSkill(this.getAttackSkillId(), target)) return;
    if (!this.checkCmdAction()) this.selfAction(tick);
  }

  /** Returns false if there is no command. */
  private checkCmdAction(): boolean {
    const next = this.cmdPool.getNextCmd();
    if (!next) return false;
    if (next !== 'busy') {
      const begin = COMMANDS[next.kind] as ((ai: AIEnemy, params: unknown) => void) | undefined;
      if (begin) begin(this, next.params);
      else this.onCmdComplete();
    }
    return true;
  }

  /** `TimeWaiter` would never end a wait of 0 beats. */
  waitForBeats(beats: number): void {
    if (beats > 0) this.timeWaiter.wait(beats, () => this.onCmdComplete());
    else this.onCmdComplete();
  }

  onCmdComplete(): void {
    this.cmdPool.onCmdComplete();
  }

  protected checkMoveCmdEnd(): void {
    if (MOVES.has(this.cmdPool.getExecutingCmd()?.kind)) this.onCmdComplete();
  }

  protected checkSkillCmdEnd(): void {
    if (SKILLS.has(this.cmdPool.getExecutingCmd()?.kind)) this.onCmdComplete();
  }

  protected initSkill(): void {
    this.attackSkillIdList = [];
    this.addAttackId(this.role.skillList[0]);
  }

  protected addAttackId(skillId: string | undefined): void {
    if (skillId) this.attackSkillIdList.push(skillId);
  }

  getAttackSkillId(): string | undefined {
    return this.attackSkillIdList[Utils.random(0, this.attackSkillIdList.length - 1)];
  }

  protected roll(most: number, below: number): boolean {
    return Utils.random(1, most) < below;
  }

  /** Whether it tries to attack on this beat, regardless of the range. */
  protected isAttack(_tick: number): boolean {
    return this.canCastSkill() && this.roll(1000, this.ATTACK_RATE);
  }

  canCastSkillToTarget(skillId: string): boolean {
    return this.canCastSkill() && !!this.AttackMgr?.hasTargetInSkillRange(this.role, skillId);
  }

  TryCastSkill(skillId: string | undefined, target: Character | undefined): boolean {
    if (!skillId || !target || target.isDeadState()) return false;
    if (this.canCastSkillToTarget(skillId)) {
      this.role.castSkill(skillId, target);
      return true;
    }
    this.checkSkillCmdEnd();
    return false;
  }

  cmdAttack(_slot: number | undefined): void {
    this.TryCastSkill(this.getAttackSkillId(), this.target);
  }

  /** Returns false if it has to go around the target, for which it queues waypoints. */
  routeToPosition(target: Character, point: Point): boolean {
    const stops = this.getRoute(target, point);
    if (stops.length === 0) this.smartMoveToPosition(point);
    for (const stop of stops.reverse()) this.cmdPool.insertCmd('SafeMove', stop);
    return stops.length === 0;
  }

  /** Random point near its position in the formation; undefined without one. */
  protected getTeamPosition(team: Formation, spreadX: number, spreadY: number): Point | undefined {
    const place = team.getTeamPos(this);
    return (
      place && {
        x: Utils.random(place.x - spreadX, place.x + spreadX),
        y: Utils.random(place.y - spreadY, place.y + spreadY),
      }
    );
  }

  protected refreshTeamPosition(spreadX: number, spreadY: number): void {
    const { team } = this.commander_list;
    const place = team && this.getTeamPosition(team, spreadX, spreadY);
    if (!place) this.disguiseWander(this.target!, 250, 200, 100);
    else if (team.isActive()) this.smartMoveToPosition(place);
  }

  protected override onComeOut(): void {
    super.onComeOut();
    this.initSkill();
    this.emit('ENEMY_AI_ADD', this);
  }

  protected override onDead(): void {
    this.emit('ENEMY_AI_REMOVE', this);
  }

  protected override onArriveAimPosition(): void {
    super.onArriveAimPosition();
    this.checkMoveCmdEnd();
  }

  protected override onMoveInterrupt(): void {
    super.onMoveInterrupt();
    this.checkMoveCmdEnd();
  }

  protected override onSkillEnd(skillId: string): void {
    super.onSkillEnd(skillId);
    this.checkSkillCmdEnd();
  }

  protected override onSkillInterrupt(): void {
    super.onSkillInterrupt();
    this.checkSkillCmdEnd();
  }
}
