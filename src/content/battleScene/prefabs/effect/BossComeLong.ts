import { bossBanner } from '../../families/bossBanner';

// No figures flee beside the ribbon, because they have fled already.
export default bossBanner({ text: '强大的首领来袭', length: 3.2, boss: { y: 134, scale: 1.16 }, paws: 212 });
