import { bossBanner } from '../../families/bossBanner';

// Without the fleeing figures, because a paw is at their place.
export default bossBanner({ text: '强大的首领来袭', length: 3.2, boss: { y: 134, scale: 1.16 }, paws: 212 });
