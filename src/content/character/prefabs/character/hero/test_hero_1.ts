/*
 * Hero prefab; `standUpAnim` comes after the spread so that `stand` replaces any shared value.
 */
import { Hero } from '../../../../../fight/fighters/hero/Hero';
import { HERO_MOTIONS, hero } from '../../../families/fighter';
import figure from '../../../figures/test_hero_1';

export default hero(
  { figure, scale: 0.7, height: 182, motions: { ...HERO_MOTIONS, standUpAnim: 'stand' } },
  Hero,
  'hero',
);
