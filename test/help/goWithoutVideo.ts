import { director } from '../../src/engine/director';
import type { Play } from '../driver/Play';

const GO_ON = '点一下继续';

/** He waits for the video that he has asked for until he may go on without it, and does. */
export async function goWithoutVideo(play: Play): Promise<void> {
  await play.until(() => play.sees(GO_ON), 15);
  await play.tap(GO_ON);
  await play.until(() => !director.root.find('VideoWait'), 1);
  // He sees that first: a thumb that only taps on asks for nothing.
  await play.seconds(1);
}
