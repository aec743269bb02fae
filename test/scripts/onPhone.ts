import { usePretendPhone } from '../../src/platform/pretend/usePretendPhone';
import { platformTour } from '../platformTour';

export default platformTour(usePretendPhone);
