import { HeroSummon } from '../../../../../character/hero/HeroSummon';
import { champion, HERO_MOTIONS } from '../../../families/fighter';
import figure from '../../../figures/summon_hero_1';

export default champion({ figure, scale: 0.7, height: 165, motions: HERO_MOTIONS }, HeroSummon, 'summon');
