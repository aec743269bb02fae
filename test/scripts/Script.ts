import type { Play } from '../driver/Play';

/** Test that runs headless and in a browser. */
export interface Script<Result = unknown> {
  begin(): void;
  play(play: Play): Promise<Result>;
}
