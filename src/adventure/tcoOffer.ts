// Draws the cards of an upgrade offer: normal ones, rare ones, and one that costs a video.
import type { Weighted } from '../core/helpers/random';
import type { UpgradeChoice } from './types';

export const CARDS = 3;
/** Position of the video card. */
const VIDEO_PLACE = 1;
const SHUFFLE_TO = 100;

export interface RandomSource {
  /** Draws by weight, without repeats. A list of at most `count` entries is returned whole, in its order. */
  pick<T extends Weighted>(list: readonly T[], count: number): T[];
  roll(least: number, most: number): number;
}

interface OfferOptions {
  /** Replaces the drawn cards; there is no video card then. */
  pool?: readonly UpgradeChoice[] | undefined;
  /** In thousandths. */
  rareChance?: number | undefined;
  /** Filter for the video card; undefined while the hero has no skill. */
  suits?: ((choice: UpgradeChoice) => boolean) | undefined;
}

const isNormal = ({ isRare, isVideo }: UpgradeChoice) => !isRare && !isVideo;
const isRareOne = ({ isRare, isVideo }: UpgradeChoice) => isRare && !isVideo;

export function drawOffer(
  options: readonly UpgradeChoice[],
  offer: OfferOptions,
  randomSource: RandomSource,
): UpgradeChoice[] {
  const { pool, rareChance, suits } = offer;
  const isLucky = Boolean(rareChance) && randomSource.roll(1, 1000) <= rareChance!;
  const cards = randomSource.pick(options.filter(isNormal), CARDS);
  const [rare] = isLucky ? randomSource.pick(options.filter(isRareOne), 1) : [];
  if (rare) cards[cards.length > 0 ? randomSource.roll(0, cards.length - 1) : 0] = rare;
  const video = pool ? undefined : drawVideoCard(options, suits, randomSource);
  if (video) cards[VIDEO_PLACE] = video;
  for (const [place, card] of randomSource.pick(pool ?? [], CARDS).entries()) cards[place] = card;
  return cards;
}

/** Rerolls an offer. One card is rare if possible, as promised to the player. `everything` fills missing cards. */
export function drawAgain(
  options: readonly UpgradeChoice[],
  everything: readonly UpgradeChoice[],
  { suits }: OfferOptions,
  randomSource: RandomSource,
  random: (least: number, most: number) => number,
): UpgradeChoice[] {
  const video = drawVideoCard(options, suits, randomSource);
  const count = video ? CARDS - 1 : CARDS;
  const rare = randomSource.pick(options.filter(isRareOne), 1);
  const cards = [...rare, ...randomSource.pick(options.filter(isNormal), count - rare.length)];
  if (cards.length < count) cards.push(...randomSource.pick(everything, count - cards.length));
  for (const card of cards) card.weight = random(0, SHUFFLE_TO);
  cards.sort((a, b) => a.weight - b.weight);
  if (video) cards.splice(VIDEO_PLACE, 0, video);
  return cards;
}

function drawVideoCard(
  options: readonly UpgradeChoice[],
  suits: OfferOptions['suits'],
  randomSource: RandomSource,
): UpgradeChoice | undefined {
  return (
    suits &&
    randomSource.pick(
      options.filter((option) => option.isVideo && suits(option)),
      1,
    )[0]
  );
}
