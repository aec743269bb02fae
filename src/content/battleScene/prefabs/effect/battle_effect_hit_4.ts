/*
 * Hit of the thud kind that leaves tones and size to hit.
 */
import { hit } from '../../families/hit';

export default hit({ kind: 'thud' });
