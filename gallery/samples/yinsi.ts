// Sample states of the bundle "yinsi".
import type { Node } from '../../src/engine/node';
import { Launcher } from '../../src/platform/opening/Launcher';

export default {
  /** With the health notice, which the game only shows for a moment. */
  'yinsi/Launcher': (node: Node) => {
    node.add(Launcher).initLable();
    for (const name of ['Label_HealthTille', 'Label_HealthTips']) node.findDeep(name)!.opacity = 255;
  },
};
