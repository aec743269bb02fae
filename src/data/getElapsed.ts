// How long something has been going on since its saved beginning.
import type { SavedModule } from './SavedModule';

interface Saved<F> {
  getDataValue(field: F): number;
  setDataValue(field: F, value: number): void;
}

/** In seconds, if `now` is. What seems to begin later than now, since the clock was set back, begins now. */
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
