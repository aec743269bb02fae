// Stands in for the item manager and the equipment manager until they are there: what an item is, by its tables alone.
import { IconType, ItemType } from '../core/GameEnum';
import { Utils } from '../core/Utils';
import { numberedCells, parseNames } from '../data/cells';
import type { EquipmentMgr, ItemMgr } from './neighbours';

/**
 * The columns that `source` can read from an item's row, an equipment row or a buff row alike.
 */
interface Described {
  name?: string;
  desc?: string;
  icon?: string;
  iconBg?: string;
  quality?: string;
}

/**
 * Each label ends in a space because the value follows directly: `attack;480` becomes 攻击力 480. A
 * name that isn't listed is shown as it is.
 */
const PROPERTIES: Record<string, string> = { attack: '攻击力 ', defence: '防御 ', maxHp: '生命值 ' };

/**
 * Looked up on each call, so that this module can load before `ConfigMgr` exists. Until then,
 * callers fall back to their defaults.
 */
const tables = () => Utils.getRootModel('ConfigMgr');

/** Some items are only a word for what their parameters name. */
function source(id: string, params?: string): Described | undefined {
  const row = tables()?.getItemConfig(id);
  // Given params win over those in the item's own row. With neither, the item describes itself.
  const named = params || row?.params;
  if (!named) return row;
  if (row?.type === ItemType.EQUIPMENT) return tables()?.getEquipmentConfig(named);
  if (row?.type === ItemType.BATTLE_BUFF) return tables()?.getBuffConfig(named);
  return row;
}

/**
 * Names and descriptions prefer the item's own row; icons, backgrounds and quality come from
 * `source` alone.
 */
export const itemsOfTables: ItemMgr = {
  getItemType: (id) => tables()?.getItemConfig(id)?.type,
  getItemName: (id, params) => tables()?.getItemConfig(id)?.name || source(id, params)?.name || '',
  getItemDesc: (id, _, params) => tables()?.getItemConfig(id)?.desc || source(id, params)?.desc || '',
  getItemIcon: (id, params) => source(id, params)?.icon,
  getItemIconBg: (id, params) => source(id, params)?.iconBg,
  getItemQuality: (id, params) => source(id, params)?.quality ?? 'grey',
  getItemQuantity: () => 0,
  canDeductItem: () => false,
  generateItemIcon: ({ id, quantity, params }, pressedCallback, type = IconType.COMMON_ITEM, options) =>
    Utils.getRootModel('IconHelper')?.getIcon(type, { id, quantity, params, pressedCallback }, options),
};

export const equipmentOfTables: EquipmentMgr = {
  getEquipmentConfigId: () => undefined,
  getPropertyDataByEquipmentId(id, level) {
    // Levels count from 1 but the rows from 0, so level 1 reads index 0. Without a row the text is
    // empty.
    const row = tables()?.getEquipmentLevelConfig(id)?.[level - 1];
    if (!row) return '';
    const properties = numberedCells(row, 'options_').map((cell) => {
      const [name = '', value] = cell.split(';');
      return `${PROPERTIES[name] ?? name}${value}`;
    });
    const buffs = parseNames(tables()?.getEquipmentConfig(id)?.buffList).map(
      (buff) => tables()?.getBuffDesc(buff) ?? '',
    );
    // Buffs without a description are dropped, so they leave no blank lines.
    return [...properties, ...buffs.filter(Boolean)].join('\n');
  },
};
