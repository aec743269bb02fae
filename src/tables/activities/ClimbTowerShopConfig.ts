// Shop of a climbing tower that doesn't exist yet. Two cells offer stones, gems and keys; the next four offer equipment
// of rising quality.

export interface ClimbTowerShopRow {
  cellIndex: number;
  type: string;
  quantity: number;
  param?: string;
  weight: number;
  price: number;
  /** The whole offer: "item|quantity|param;price". */
  value: string;
}

function goods(cellIndex: number, type: string, quantity: number, weight: number, price: number, param?: string): ClimbTowerShopRow {
  return { cellIndex, type, quantity, ...(param && { param }), weight, price, value: `${type}|${quantity}|${param ?? ''};${price}` };
}

const upTo = (last: number) => Array.from({ length: last }, (_, i) => i + 1);

/** Series numbers by slot. The last cell, of the best quality, offers more rings and necklaces. */
const series = { weapon: upTo(4), ring: upTo(7), necklace: [1, 2, 3, 4, 8], armor: upTo(7), helmet: upTo(8), shoes: upTo(8) };
const bestSeries = { ...series, ring: upTo(8), necklace: upTo(8) };

const rareSets = ['armor_7', 'helmet_7', 'helmet_8', 'shoes_8'];

function equipment(cellIndex: number, price: number, slots: typeof series): ClimbTowerShopRow[] {
  const sets = Object.entries(slots).flatMap(([slot, numbers]) => numbers.map((number) => `${slot}_${number}`));
  return sets.map((set) => goods(cellIndex, 'equipment', 1, rareSets.includes(set) ? 80 : 100, price, `${set}_${cellIndex - 1}`));
}

export const ClimbTowerShopConfig = [
  goods(0, 'materialWeapon', 30, 70, 2000),
  goods(0, 'materialWeapon', 100, 30, 6666),
  goods(0, 'stone', 20, 70, 2000),
  goods(0, 'stone', 100, 30, 10000),
  goods(1, 'gem', 100, 70, 1000),
  goods(1, 'gem', 1000, 30, 10000),
  goods(1, 'keyBlue', 1, 60, 500),
  goods(1, 'keyPurple', 1, 60, 3000),
  goods(1, 'keyBlue', 10, 30, 5000),
  goods(1, 'keyPurple', 3, 10, 9000),
  ...equipment(2, 250, series),
  ...equipment(3, 800, series),
  ...equipment(4, 2500, series),
  ...equipment(5, 8000, bestSeries),
];
