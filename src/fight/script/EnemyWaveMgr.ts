// Waves that still have enemies to spawn. A room can't end before they are done.
import { BaseModule } from '../../core/BaseModule';
import { Utils } from '../../core/Utils';
import { log } from '../../engine/log';
import { EnemyWave } from './EnemyWave';

export class EnemyWaveMgr extends BaseModule {
  /** `key`: row of the wave; `ids`: its characters, used in turn. */
  addEnemyWave(key: string, launcherId: string | number | undefined, ids: readonly string[]): void {
    const row = Utils.getRootModel('ConfigMgr')?.getEnemyWaveConfig(key);
    if (row) this.node.add(EnemyWave, {}).init(row, launcherId, ids);
    else log.error('No enemy wave config', key);
  }

  isAllWaveOver(): boolean {
    return this.node.get(EnemyWave) === undefined;
  }

  /** Checks for the end of the fight, because a wave without enemies causes no check by their deaths. */
  onWaveOver(wave: EnemyWave): void {
    wave.destroy();
    Utils.fieldMgr('EnemyMgr')?.checkClear();
  }
}
