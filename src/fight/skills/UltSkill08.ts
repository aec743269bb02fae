// For a while the force of the first stone is with her.
import { TimedUltSkill } from './TimedUltSkill';

export class UltSkill08 extends TimedUltSkill {
  protected readonly buffs = ['wYuanshiBuff2_1'];
  protected readonly extraTime = 'ultDuration08';
}
