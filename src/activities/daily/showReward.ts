// Shows the reward of a card in a panel, then stamps the card.
import type { OpenParams } from '../../core/ui';
import type { Node } from '../../engine/node';
import { openAbove } from '../../ui/openAbove';
import { stampDown } from '../rewards/stampDown';

/** `stamp` is only active on a card with nothing left to claim. */
export function showReward(card: Node, stamp: Node, params: OpenParams): void {
  stamp.opacity = 0;
  const closeCallback = () => {
    if (card.running && stamp.active) stampDown(stamp, card);
  };
  openAbove(card, 'CommonRewardPanel', { isPlayFlyAnim: true, closeCallback, ...params });
}
