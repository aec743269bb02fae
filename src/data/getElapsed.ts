import type { SavedModule } from './SavedModule';

interface Saved<F> {
  getDataValue(field: F): number;
  setDataValue(field: F, value: number): void;
}

/** In the unit of `now`. If the start lies in the future because the clock was set back, it moves to `now`. */
export function getElapsed<F extends string>(
  manager: Pick<SavedModule, 'PlatformUtils' | 'save'>,
  record: Saved<NoInfer<F>>,
  field: F,
  now = manager.PlatformUtils.getServerTime(),
): number {
  const elapsed = now - record.getDataValue(field);
  if (elapsed >= 0) return elapsed;
  record.setDataValue(field, now);
  manager.save();
  return 0;
}
