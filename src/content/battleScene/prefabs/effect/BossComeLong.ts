import { kingBanner } from '../../families/kingBanner';

// No figures flee beside the ribbon, because they have fled already.
export default kingBanner({ text: '强大的首领来袭', length: 3.2, king: { y: 134, scale: 1.16 }, paws: 212 });
