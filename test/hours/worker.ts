// Worker process that plays first hours one after the other.
import { type HourTask, playHour } from './playHour';

process.on('message', async (task: HourTask) => {
  process.send!(await playHour(task));
});
