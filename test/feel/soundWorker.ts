// Worker process that measures the sound of stages.
import { hearFight } from './measureFeel';

process.on('message', async ({ stage }: { stage: number }) => {
  process.send!(await hearFight(stage));
});
