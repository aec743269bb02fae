// Chests by number of openings, from an earlier shop. Unused.
import { list } from '../table';

export interface ShopBoxRow {
  count: string;
  blue?: string;
  purple?: string;
}

export const ShopBoxConfig = list<ShopBoxRow>(['count', 'blue', 'purple'], () => [['1', 'playerDefaultWhiteWeapon', 'purpleBoxPurple'], ['2', 'purpleBoxBlue'], ['3'], ['4'], ['5'], ['6'], ['7'], ['8'], ['9']]);
