// Worker process that plays stages one after the other.
import { playStage, type StageTask } from './playStage';

process.on('message', async (task: StageTask) => {
  process.send!(await playStage(task));
});
