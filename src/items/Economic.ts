// The wallet: coins and gems, and the only place where they change.
import { EconomicType } from '../core/GameEnum';
import { DataModule } from '../data/DataModule';

const CURRENCIES = Object.values(EconomicType);

export class Economic extends DataModule<Record<EconomicType, number>> {
  override moduleEncodeKey = 13;

  override initDataKey(): void {
    super.initDataKey();
    for (const id of CURRENCIES) this.addDataKey(id);
  }

  /** Nothing else is kept here, whatever it is called. */
  getResource(id: string): number {
    return isCurrency(id) ? this.getIntData(id) : 0;
  }

  setResource(id: EconomicType, balance: number): void {
    this.setIntData(id, balance, true);
    this.emit('UPDATE_ECONOMIC_VALUE', id, balance);
  }

  clearAll(): void {
    for (const id of CURRENCIES) this.setIntData(id, 0, true);
  }
}

function isCurrency(id: string): id is EconomicType {
  return (CURRENCIES as string[]).includes(id);
}
