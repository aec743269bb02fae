import { HeroSummon } from '../../../../../fight/fighters/hero/HeroSummon';
import { champion, HERO_MOTIONS } from '../../../families/fighter';
import figure from '../../../figures/summon_hero_1';

/** Offset from the hero, whom she follows everywhere, so that both are visible. */
const ASIDE = { x: -44, y: 22 };

export default champion({ figure, scale: 0.7, height: 182, motions: HERO_MOTIONS, aside: ASIDE }, HeroSummon, 'summon');
