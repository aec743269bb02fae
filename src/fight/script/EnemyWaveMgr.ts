// Holds the waves that still have enemies to send; a room cannot end before they have.
import { BaseModule } from '../../core/BaseModule';
import { Utils } from '../../core/Utils';
import { log } from '../../engine/log';
import { EnemyWave } from './EnemyWave';

export class EnemyWaveMgr extends BaseModule {
  /** Named by its row; the characters come in turn. */
  addEnemyWave(key: string, launcherId: string | number | undefined, ids: readonly string[]): void {
    const row = Utils.getRootModel('ConfigMgr')?.getEnemyWaveConfig(key);
    if (row) this.node.add(EnemyWave, {}).init(row, launcherId, ids);
    else log.error('No enemy wave config', key);
  }

  isAllWaveOver(): boolean {
    return this.node.get(EnemyWave) === undefined;
  }

  /** One that brought nobody leaves nobody whose end would ask whether the room is over. */
  onWaveOver(wave: EnemyWave): void {
    wave.destroy();
    Utils.fieldMgr('EnemyMgr')?.checkClear();
  }
}
