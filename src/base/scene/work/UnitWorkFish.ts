// Angler on the jetty.
import { UnitWorkKindWood } from './UnitWorkKindWood';

/**
 * Swaps only the animation names, which the inherited `phases` getter reads at each access.
 */
export class UnitWorkFish extends UnitWorkKindWood {
  override idleAnim = 'fishing_idle';
  override fishAnim = 'fishing_fishing';
  override fishOverAnim = 'fishing_fish';
}
