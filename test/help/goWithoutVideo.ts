import { director } from '../../src/engine/director';
import type { Play } from '../driver/Play';

const GO_ON = '点一下继续';

/** The player waits for a video that doesn't come, until the game offers to go on without it, and accepts. */
export async function goWithoutVideo(play: Play): Promise<void> {
  await play.until(() => play.sees(GO_ON), 15);
  await play.tap(GO_ON);
  await play.until(() => !director.root.find('VideoWait'), 1);
}
