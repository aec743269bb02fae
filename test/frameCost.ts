// What frames cost, measured so that a busy machine makes none of them look slow.

export interface FrameCost {
  /** Milliseconds. */
  script: number;
  /** Milliseconds from there until all pixels are drawn; here by the processor. */
  drawing: number;
  drawCalls: number;
  /** Bytes that it leaves to be collected; only some browsers tell. */
  garbage: number;
  /** Milliseconds that a fixed piece of work took right after it. */
  yardstick: number;
}

/**
 * What a browser's page sets before and after each piece of work that is measured. Its trace tells for how long its own
 * thread had worked at each of them, however long others kept the processor.
 */
export const MARKS = { frame: 'frame', drawn: 'drawn', yardstick: 'yardstick', measured: 'measured' } as const;

declare global {
  /** Set by whoever measures. */
  var lastFrameCost: (() => Omit<FrameCost, 'yardstick'>) | undefined;
}

/** In yardsticks: what a frame may take, and what also those few may take that were cut short in every round. */
const MOST = { usual: 3, ever: 8 };
const FEW = 0.01;
const MOST_DRAW_CALLS = 12;

const STEPS = 300_000;

/** About a millisecond's work where nobody else wants the processor. */
function timeYardstick(): number {
  performance.mark(MARKS.yardstick);
  const begin = performance.now();
  let sum = 0;
  for (let i = 0; i < STEPS; i++) sum = (sum * 31 + i) % 65_521;
  // Else the machine may find that nobody needs the sum.
  if (sum < 0) throw new Error('The yardstick is broken');
  const time = performance.now() - begin;
  performance.mark(MARKS.measured);
  performance.clearMarks();
  return time;
}

export const costOfFrame = (): FrameCost => ({ ...globalThis.lastFrameCost!(), yardstick: timeYardstick() });

/** Of the same frames in two rounds the better: in the other somebody else may have wanted the processor. */
export function better(some: readonly FrameCost[], others: readonly FrameCost[]): FrameCost[] {
  return some.map((cost, i) => {
    const other = others[i] ?? cost;
    return {
      script: Math.min(cost.script, other.script),
      drawing: Math.min(cost.drawing, other.drawing),
      drawCalls: Math.max(cost.drawCalls, other.drawCalls),
      // A collection in the middle of it makes it look smaller.
      garbage: Math.max(cost.garbage, other.garbage),
      yardstick: Math.min(cost.yardstick, other.yardstick),
    };
  });
}

/** In a usual one of these frames. */
export const usual = (costs: readonly FrameCost[], what: keyof FrameCost): number =>
  costs.map((cost) => cost[what]).sort((a, b) => a - b)[costs.length >> 1]!;

export const slowestOf = (costs: readonly FrameCost[]): number => Math.max(...costs.map(({ script }) => script));

/** What would hold up a phone; the same on a busy machine and on a free one. */
export function complaintsAbout(costs: readonly FrameCost[]): string[] {
  const yardstick = usual(costs, 'yardstick');
  const scripts = costs.map(({ script }) => script / yardstick).sort((a, b) => b - a);
  const [slowest, most] = [scripts[0]!, scripts[Math.floor(FEW * scripts.length)]!];
  const drawCalls = Math.max(...costs.map((cost) => cost.drawCalls));
  return [
    most > MOST.usual ? `Many frames take ${most.toFixed(1)} yardsticks` : '',
    slowest > MOST.ever ? `One frame takes ${slowest.toFixed(1)} yardsticks` : '',
    drawCalls > MOST_DRAW_CALLS ? `${drawCalls} draw calls` : '',
  ].filter(Boolean);
}
