// Judges the conditions that tables state. It saves nothing of its own: every answer comes from whoever owns the fact.
import { DataModule } from '../../data/DataModule';

export class GameConditionMgr extends DataModule {
  override moduleEncodeKey = 67;
}
