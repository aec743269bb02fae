/*
 * Exports a chest built by the shared rig, passing 'boss' and 1.4.
 */
import { chest } from '../rigs/chest';

export default chest('boss', 1.4);
