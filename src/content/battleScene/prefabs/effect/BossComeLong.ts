import { kingBanner } from '../../families/kingBanner';

// Nobody flees beside the ribbon: they are gone already.
export default kingBanner({ text: '强大的首领来袭', length: 3.2, king: { y: 134, scale: 1.16 }, paws: 212 });
