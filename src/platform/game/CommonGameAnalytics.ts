// Reports on the common platform: none.
import { GameAnalytics } from './GameAnalytics';

export class CommonGameAnalytics extends GameAnalytics {}
