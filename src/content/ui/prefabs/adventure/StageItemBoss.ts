/*
 * Exports the shared stage node, built with its flag set to true.
 */
import { stageNode } from '../../families/stageNode';

export default stageNode(true);
