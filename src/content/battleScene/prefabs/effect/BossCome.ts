/*
 * Banner for a boss, 2 s long, with figures that flee.
 */
import { bossBanner } from '../../families/bossBanner';

export default bossBanner({ text: '首领来袭', length: 2, boss: { y: 120, scale: 1 }, paws: 160, flees: true });
