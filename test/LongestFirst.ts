// Vitest sequencer that starts the slowest test files first, so that they don't run alone at the end. On a new machine
// Vitest sorts by file size, but slow files are not always large.
import type { TestSequencer, TestSpecification, Vitest } from 'vitest/node';

const LONGEST = [
  'hours/unlucky',
  'nextMorning',
  'life/life',
  'randomTouches',
  'players/village',
  'update',
  'players/rounds',
  'quickTaps',
  'built',
  'stages/stages',
  'hours/hours',
  'resumedRun',
  'textures',
  'crowdCost',
  'goals',
  'stageMap',
  'platforms',
  'sceneLeaks',
  'start',
  'crowd',
].map((name) => `/test/${name}.test.ts`);

function rank({ moduleId }: TestSpecification): number {
  const place = LONGEST.findIndex((file) => moduleId.endsWith(file));
  return place < 0 ? LONGEST.length : place;
}

export class LongestFirst implements TestSequencer {
  constructor(private readonly vitest: Vitest) {}

  async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const sorted = await (await this.usual()).sort(files);
    return sorted.toSorted((a, b) => rank(a) - rank(b));
  }

  async shard(files: TestSpecification[]): Promise<TestSpecification[]> {
    return (await this.usual()).shard(files);
  }

  /** Imported lazily, because builds also read the Vitest settings. */
  private async usual(): Promise<TestSequencer> {
    const { BaseSequencer } = await import('vitest/node');
    return new BaseSequencer(this.vitest);
  }
}
