/*
 * Turns the shared hero rig into a figure without changes.
 */
import { figure } from '../../../engine/figure/FigureData';
import { hero } from '../rigs/hero';

export default figure(hero);
