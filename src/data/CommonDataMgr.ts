// Decides who may open the developer panel.
import { settings } from '../core/settings';
import { DataMgr } from './DataMgr';

export class CommonDataMgr extends DataMgr {
  override isGM(): boolean {
    return settings.everybodyIsMaster || settings.gameMasters.includes(this.account);
  }
}
