/*
 * Exports the hero's health bar as heroBar builds it, without settings.
 */
import { heroBar } from '../../families/hpBar';

export default heroBar();
