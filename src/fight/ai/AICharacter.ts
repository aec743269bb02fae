// Base class of AIs that make decisions. They think at intervals, can be told to wait, and know the range of their
// skills.
import { Utils } from '../../core/Utils';
import type { ConfigMgr } from '../../data/ConfigMgr';
import type { Point } from '../../engine/node';
import type { AttackMgr } from '../attacks/AttackMgr';
import type { Character } from '../fighters/Character';
import type { BattleMgr } from '../run/BattleMgr';
import type { RoomMgr } from '../run/RoomMgr';
import { AIBase } from './AIBase';
import { Breather } from './Breather';
import { TimeWaiter } from './TimeWaiter';

const BEAT = 0.2;
/** Factors that shorten a range, so that the attack still hits if the target steps aside. */
const RANGE_FACTORS = { circleX: 0.77, circleY: 0.25, rect: 0.9, body: 0.85 };

export abstract class AICharacter extends AIBase {
  readonly breather = new Breather(BEAT);
  protected readonly timeWaiter = new TimeWaiter();

  protected get BattleMgr(): BattleMgr | undefined {
    return this.role.BattleMgr;
  }

  protected get RoomMgr(): RoomMgr | undefined {
    return this.role.RoomMgr;
  }

  protected get AttackMgr(): AttackMgr | undefined {
    return this.BattleMgr?.node.get('AttackMgr');
  }

  protected get ConfigMgr(): ConfigMgr | undefined {
    return Utils.getRootModel('ConfigMgr');
  }

  /** Reliable range of a skill, along (x) and across (y) the field. */
  getAttackRange4AI(skillId: string): Point {
    const range = this.ConfigMgr?.getSkillRangeInfo(skillId);
    const size = this.role.modelScale;
    if (range?.shape === 'circle') {
      const radius = (range.radius ?? 0) * size;
      return { x: RANGE_FACTORS.circleX * radius, y: RANGE_FACTORS.circleY * radius };
    }
    if (range?.shape !== 'rect') return { x: 0, y: 0 };
    const { x, y, width = 0, height = 0 } = range;
    return { x: RANGE_FACTORS.rect * (x + width) * size, y: RANGE_FACTORS.rect * (y + height) * size };
  }

  /** Random position on its own side of the target from which the skill hits. */
  getNearlyAttackPosition(skillId: string, target: Character, multiple = 1): Point {
    const { x, y } = target.getLogicPosition();
    const body = RANGE_FACTORS.body * target.getBodyRadius();
    const reach = this.getAttackRange4AI(skillId).x * multiple;
    const left = this.role.node.x < x ? x - reach - body : x + reach;
    return {
      x: Utils.random(left + 1, left + body - 1),
      y: Utils.random(y - body + 1, y + body - 1),
    };
  }

  runToPosition(position: Point): void {
    this.role.runToAimPostion(position);
  }
}
