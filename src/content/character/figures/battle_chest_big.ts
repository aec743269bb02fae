/*
 * Exports a chest built by the shared rig, passing 'big' and 1.25.
 */
import { chest } from '../rigs/chest';

export default chest('big', 1.25);
