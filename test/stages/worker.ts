// Plays the stages that it is told, one after the other.
import { playStage, type StageTask } from './playStage';

process.on('message', async (task: StageTask) => {
  process.send!(await playStage(task));
});
