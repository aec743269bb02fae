import { HeroSummon } from '../../../../../fight/fighters/hero/HeroSummon';
import { HERO_MOTIONS, hero } from '../../../families/fighter';
import figure from '../../../figures/summon_hero_1';

/** Offset from the hero, whom she follows everywhere, so that both are visible. */
const OFFSET = { x: -44, y: 22 };

export default hero({ figure, scale: 0.7, height: 182, motions: HERO_MOTIONS, offset: OFFSET }, HeroSummon, 'summon');
