// Draws the cards of an upgrade offer: normal ones, rare ones, and one that costs a video.
import type { Weighted } from '../core/helpers/random';
import type { UpgradeChoice } from './types';

export const CARDS = 3;
/** Position of the video card. */
const VIDEO_PLACE = 1;
const SHUFFLE_TO = 100;

export interface Dice {
  /** Draws by weight, without repeats. A list of at most `count` entries is returned whole, in its order. */
  some<T extends Weighted>(list: readonly T[], count: number): T[];
  roll(least: number, most: number): number;
}

interface Wish {
  /** Replaces the drawn cards; there is no video card then. */
  pool?: readonly UpgradeChoice[] | undefined;
  /** In thousandths. */
  rareChance?: number | undefined;
  /** Filter for the video card; undefined while the hero has no skill. */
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

/** Rerolls an offer. One card is rare if possible, as promised to the player. `everything` fills missing cards. */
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
