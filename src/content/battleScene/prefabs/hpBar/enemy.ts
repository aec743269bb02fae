/*
 * Narrow health bar for enemies, 54 wide, with the berry fill.
 */
import { hpBar } from '../../families/hpBar';

export default hpBar({ width: 54, fill: 'berry', seconds: 2 });
