// Plays the stages that it is told, and listens to each.
import { hearFight } from './measureFeel';

process.on('message', async ({ stage }: { stage: number }) => {
  process.send!(await hearFight(stage));
});
