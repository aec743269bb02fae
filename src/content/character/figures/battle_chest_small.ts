/*
 * Exports a chest built by the shared rig, passing 'small' and 1.
 */
import { chest } from '../rigs/chest';

export default chest('small', 1);
