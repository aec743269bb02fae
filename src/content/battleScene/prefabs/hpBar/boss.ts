/*
 * Exports the boss bar as bossBar builds it, without settings.
 */
import { bossBar } from '../../families/bossBar';

export default bossBar();
