import type { Play } from '../driver/Play';

/** Something that can be played with and without pictures. */
export interface Script<Result = unknown> {
  begin(): void;
  play(play: Play): Promise<Result>;
}
