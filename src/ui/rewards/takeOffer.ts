import type { OpenParams } from '../../core/ui';
import type { UiComponent } from '../UiComponent';
import { watchVideo } from './watchVideo';

/** Parameters of paid offers. `UiMgr` makes a new object for each opening, so it identifies the offer. */
const paid = new WeakSet<OpenParams>();

/**
 * Takes the offer that a panel shows: after a video, or at once if `rewardScene` is undefined. `pay` runs once for each
 * offer, even if the player has started two videos, or if the video ends late. The panel then closes, or calls
 * `finish` instead; but not if it shows a newer offer by now.
 *
 * Not for offers that can be repeated without limit, such as coins for a video: these pay for each video.
 */
export function takeOffer<P extends OpenParams, R>(
  panel: UiComponent & { params: P },
  rewardScene: string | undefined,
  pay: (params: P) => R,
  finish: (result: R) => void = () => panel.closePanel(),
): void {
  const { params } = panel;
  const take = () => {
    if (paid.has(params)) return;
    paid.add(params);
    const result = pay(params);
    if (panel.running && params === panel.params) finish(result);
  };
  if (rewardScene === undefined) take();
  else watchVideo(rewardScene, take);
}
