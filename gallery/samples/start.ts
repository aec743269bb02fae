// Sample states of the bundle "start".
import type { Node } from '../../src/engine/node';
import { SplashAdvert } from '../../src/platform/pretend/SplashAdvert';
import { VideoAdvert } from '../../src/platform/pretend/VideoAdvert';

export default {
  'prefabs/SplashAdvert': (node: Node) => {
    node.need(SplashAdvert).clock.passed = 1;
  },
  /** Moment in which the flower opens. */
  'prefabs/VideoAdvert': (node: Node) => {
    node.need(VideoAdvert).clock.passed = 4.6;
  },
};
