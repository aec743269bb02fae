// Draws the cards of an offer of upgrades. There are three kinds: normal ones, rare ones, and those for a video.
import type { Weighted } from '../core/helpers/random';
import type { UpgradeChoice } from './types';

export const CARDS = 3;
/** The card that is there for a video. */
const VIDEO_PLACE = 1;
const SHUFFLE_TO = 100;

export interface Dice {
  /** By weight and without repeats; all of a list that is no longer than that, in its order. */
  some<T extends Weighted>(list: readonly T[], count: number): T[];
  roll(least: number, most: number): number;
}

interface Wish {
  /** Takes the places of the drawn cards, and there is none for a video. */
  pool?: readonly UpgradeChoice[] | undefined;
  /** In thousandths. */
  rareChance?: number | undefined;
  /** Which card for a video suits the hero; none while she has no skill. */
  suits?: ((choice: UpgradeChoice) => boolean) | undefined;
}

const isNormal = ({ isRare, isVideo }: UpgradeChoice) => !isRare && !isVideo;
const isRareOne = ({ isRare, isVideo }: UpgradeChoice) => isRare && !isVideo;

export function drawOffer(options: readonly UpgradeChoice[], wish: Wish, dice: Dice): UpgradeChoice[] {
  const { pool, rareChance, suits } = wish;
  const isLucky = Boolean(rareChance) && dice.roll(1, 1000) <= rareChance!;
  const cards = dice.some(options.filter(isNormal), CARDS);
  const [rare] = isLucky ? dice.some(options.filter(isRareOne), 1) : [];
  if (rare) cards[cards.length > 0 ? dice.roll(0, cards.length - 1) : 0] = rare;
  const video = pool ? undefined : drawVideoCard(options, suits, dice);
  if (video) cards[VIDEO_PLACE] = video;
  for (const [place, card] of dice.some(pool ?? [], CARDS).entries()) cards[place] = card;
  return cards;
}

/**
 * Other cards for the same offer, a rare one among them: the player was promised it. `everything` fills up what is missing.
 */
export function drawAgain(
  options: readonly UpgradeChoice[],
  everything: readonly UpgradeChoice[],
  { suits }: Wish,
  dice: Dice,
  random: (least: number, most: number) => number,
): UpgradeChoice[] {
  const video = drawVideoCard(options, suits, dice);
  const count = video ? CARDS - 1 : CARDS;
  const rare = dice.some(options.filter(isRareOne), 1);
  const cards = [...rare, ...dice.some(options.filter(isNormal), count - rare.length)];
  if (cards.length < count) cards.push(...dice.some(everything, count - cards.length));
  for (const card of cards) card.weight = random(0, SHUFFLE_TO);
  cards.sort((a, b) => a.weight - b.weight);
  if (video) cards.splice(VIDEO_PLACE, 0, video);
  return cards;
}

function drawVideoCard(options: readonly UpgradeChoice[], suits: Wish['suits'], dice: Dice): UpgradeChoice | undefined {
  return (
    suits &&
    dice.some(
      options.filter((option) => option.isVideo && suits(option)),
      1,
    )[0]
  );
}
