// What a card has paid, on a panel of its own; once that has been seen, the stamp comes down on the card.
import type { OpenParams } from '../../core/ui';
import type { Node } from '../../engine/node';
import { openAbove } from '../../ui/openAbove';
import { stampDown } from '../rewards/stampDown';

/** The stamp is only there when the card is done with. */
export function showReward(card: Node, stamp: Node, params: OpenParams): void {
  stamp.opacity = 0;
  const closeCallback = () => {
    if (card.running && stamp.active) stampDown(stamp, card);
  };
  openAbove(card, 'CommonRewardPanel', { isPlayFlyAnim: true, closeCallback, ...params });
}
