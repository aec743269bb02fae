// What the gallery shows of this bundle.
import type { Node } from '../../engine/node';
import { SplashAdvert } from '../../platform/pretend/SplashAdvert';
import { VideoAdvert } from '../../platform/pretend/VideoAdvert';

export default {
  'prefabs/SplashAdvert': (node: Node) => {
    node.need(SplashAdvert).clock.passed = 1;
  },
  /** When the flower opens. */
  'prefabs/VideoAdvert': (node: Node) => {
    node.need(VideoAdvert).clock.passed = 4.6;
  },
};
