// Worker process that measures the sound of stages.
import { measureFightSound } from './measureFeel';

process.on('message', async ({ stage }: { stage: number }) => {
  process.send!(await measureFightSound(stage));
});
