/*
 * Barrier without parts, so it blocks without a picture of its own.
 */
import { barrier } from '../../families/barrier';

export default barrier();
