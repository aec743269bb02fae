// Managers of the stages, registered by class name.
import { type Instances, named } from '../engine/names';
import { AdventureMgr } from './AdventureMgr';
import { StageMgr } from './StageMgr';
import { TCOMgr } from './TCOMgr';

export const classesOfAdventure = named({ AdventureMgr, StageMgr, TCOMgr });

declare module '../engine/names' {
  interface Classes extends Instances<typeof classesOfAdventure> {}
}
