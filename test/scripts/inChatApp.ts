/*
 * Runs the shared platform tour on the pretend chat app.
 */
import { useChatApp } from '../../src/platform/pretend/useChatApp';
import { platformTour } from '../platformTour';

export default platformTour(useChatApp);
