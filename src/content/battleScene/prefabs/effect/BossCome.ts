import { kingBanner } from '../../families/kingBanner';

export default kingBanner({ text: '首领来袭', length: 2, king: { y: 120, scale: 1 }, paws: 160, flees: true });
