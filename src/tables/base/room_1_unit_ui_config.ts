// Names, icons and order of the building classes in lists and technology tabs.
import { keyed } from '../table';

export interface RoomUnitUiRow {
  id: string;
  /** Type of building whose name is the title of the technology tab. */
  unitId: string;
  name: string;
  icon: string;
  sortWeight: number;
}

export const room_1_unit_ui_config = keyed<RoomUnitUiRow>(['id', 'unitId', 'name', 'icon', 'sortWeight'], () => [
  ['main', 'mainBuilding1', '永恒之树', 'unitIcon/btree', 1],
  ['hero', 'heroBuilding1', '训练场', 'unitIcon/xlc', 2],
  ['kindWood', 'kindWoodBuilding1', '小木屋', 'unitIcon/pc', 10],
  ['room', 'livingBuilding1', '采果子', 'unitIcon/cgz', 11],
  ['fish', 'fishBuilding1', '钓鱼', 'unitIcon/dy', 20],
  ['key', 'keyBuilding1', '工坊', 'unitIcon/mf', 20],
  ['synthesis', 'birdBuilding1', '神秘雕像', 'unitIcon/hcn', 20],
  ['ore', 'oreBuilding1', '矿场', 'unitIcon/kc', 20],
  ['technology', 'technologyBuilding1', '研究所', 'unitIcon/kjs', 20],
]);
