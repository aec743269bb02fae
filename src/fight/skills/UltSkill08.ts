// Timed ult: gives the buff of the first stone.
import { TimedUltSkill } from './TimedUltSkill';

export class UltSkill08 extends TimedUltSkill {
  protected readonly buffs = ['wYuanshiBuff2_1'];
  protected readonly extraTime = 'ultDuration08';
}
