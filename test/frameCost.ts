// Measures frame costs, independent of other programs on the machine.

export interface FrameCost {
  /** Milliseconds. */
  script: number;
  /** Milliseconds from there until all pixels are drawn, in tests by the processor. */
  drawing: number;
  drawCalls: number;
  /** Heap growth in bytes; only Chromium reports it. */
  garbage: number;
  /** Milliseconds for a fixed piece of work right after the frame, as a measure of the machine's speed. */
  yardstick: number;
}

/**
 * Names of the performance marks around each measured piece of work. In the trace they show the thread's processor
 * time, which other programs don't affect.
 */
export const MARKS = { frame: 'frame', drawn: 'drawn', yardstick: 'yardstick', measured: 'measured' } as const;

declare global {
  /** Set by the machine that runs the frames. */
  var lastFrameCost: (() => Omit<FrameCost, 'yardstick'>) | undefined;
}

/** Script time limits in yardsticks: `usual` for all frames but the slowest 1 %, `ever` for those too. */
const LIMITS = { usual: 3, ever: 8 };
const FEW = 0.01;
const MAX_DRAW_CALLS = 12;

const STEPS = 300_000;

/** Takes about 1 ms on an idle machine. */
function timeYardstick(): number {
  performance.mark(MARKS.yardstick);
  const begin = performance.now();
  let sum = 0;
  for (let i = 0; i < STEPS; i++) sum = (sum * 31 + i) % 65_521;
  // Uses the sum, so that the compiler can't remove the loop.
  if (sum < 0) throw new Error('The yardstick is broken');
  const time = performance.now() - begin;
  performance.mark(MARKS.measured);
  performance.clearMarks();
  return time;
}

export const costOfFrame = (): FrameCost => ({ ...globalThis.lastFrameCost!(), yardstick: timeYardstick() });

/**
 * Merges two rounds of the same frames: the lower times count, because other programs may have slowed the other round.
 */
export function mergeRounds(some: readonly FrameCost[], others: readonly FrameCost[]): FrameCost[] {
  return some.map((cost, i) => {
    const other = others[i] ?? cost;
    return {
      script: Math.min(cost.script, other.script),
      drawing: Math.min(cost.drawing, other.drawing),
      drawCalls: Math.max(cost.drawCalls, other.drawCalls),
      // Garbage collection during the frame makes the value too small, so the higher one counts.
      garbage: Math.max(cost.garbage, other.garbage),
      yardstick: Math.min(cost.yardstick, other.yardstick),
    };
  });
}

/** Median of a value. */
export const usual = (costs: readonly FrameCost[], what: keyof FrameCost): number =>
  costs.map((cost) => cost[what]).sort((a, b) => a - b)[costs.length >> 1]!;

export const slowestOf = (costs: readonly FrameCost[]): number => Math.max(...costs.map(({ script }) => script));

/** Reports costs that would slow down a phone. Independent of the machine, because limits are in yardsticks. */
export function exceededLimits(costs: readonly FrameCost[]): string[] {
  const yardstick = usual(costs, 'yardstick');
  const scripts = costs.map(({ script }) => script / yardstick).sort((a, b) => b - a);
  const [slowest, most] = [scripts[0]!, scripts[Math.floor(FEW * scripts.length)]!];
  const drawCalls = Math.max(...costs.map((cost) => cost.drawCalls));
  return [
    most > LIMITS.usual ? `Many frames take ${most.toFixed(1)} yardsticks` : '',
    slowest > LIMITS.ever ? `One frame takes ${slowest.toFixed(1)} yardsticks` : '',
    drawCalls > MAX_DRAW_CALLS ? `${drawCalls} draw calls` : '',
  ].filter(Boolean);
}
