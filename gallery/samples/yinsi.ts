// What the gallery shows of this bundle.
import type { Node } from '../../src/engine/node';
import { Launcher } from '../../src/platform/opening/Launcher';

export default {
  /** With the health notice, as it stands for a moment. */
  'yinsi/Launcher': (node: Node) => {
    node.add(Launcher).initLable();
    for (const name of ['Label_HealthTille', 'Label_HealthTips']) node.findDeep(name)!.opacity = 255;
  },
};
