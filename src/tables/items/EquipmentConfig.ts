// The first equipment table: rune rings, now replaced by rune stones, and early swords. Unused.
import { later } from '../table';
import { EquipmentGemConfig } from './EquipmentGemConfig';
import { EquipmentNewConfig } from './EquipmentNewConfig';

export interface OldEquipmentRow {
  name: string;
  valid: number;
  desc: string;
  type: 'ring' | 'weapon';
  equipmentBoosIsShow: number;
  sortWeight: number;
  analysisIndex: number;
  icon: string;
  quality: string;
  buffList?: string;
  /** Id of the next better ring, which is made of this one, and of the ring it breaks down into. */
  synthesis?: string;
  decomposeId?: string;
  canRefineTotem?: number;
  boneName?: string;
}

/**
 * Keyed by the part of a stone's name after the dot.
 */
const ringPictures: Record<string, string> = { 祝福: 'zhufu', 狂暴: 'kuangbao', 生命: 'shengming', 暴伤: 'baoshang', 守护: 'shouhu', 神行: 'shenxing', 武者: 'wuzhe', 灵巧: 'lingqiao' };
const ringQualities = ['orange', 'red', 'colorful'];

/**
 * One number serves as both sort weight and analysis index.
 */
const common = (sortWeight: number) => ({ valid: 1, equipmentBoosIsShow: 0, sortWeight, analysisIndex: sortWeight });

function rings(): [string, OldEquipmentRow][] {
  // The prefix drops the test stones. What remains must stay in groups of three, lowest quality
  // first, because the tier comes from the position alone.
  const stones = Object.values(EquipmentGemConfig).filter(({ options }) => options.startsWith('wTotemRing'));
  return stones.map(({ id, name, options }, index) => {
    const tier = index % ringQualities.length;
    // `parseInt` stops at the underscore, so `wTotemRing11_5` gives 11 and a sort weight of 19.
    const row: OldEquipmentRow = {
      name,
      desc: '蕴含了神圣力量的符文，可被用于神器供奉',
      type: 'ring',
      ...common(Number.parseInt(options.slice('wTotemRing'.length), 10) + 8),
      icon: `equipment/yuling/${ringPictures[name.split('·')[1]!]}`,
      quality: ringQualities[tier]!,
      buffList: options,
      canRefineTotem: 1,
    };
    // The tier checks keep links within one kind of ring. `TOtEMring2_6`, at index 4, has tier 1:
    // it leads up to `TOtEMring2_7` and breaks down into `TOtEMring2_5`.
    if (tier < 2) row.synthesis = stones[index + 1]!.id;
    if (tier > 0) row.decomposeId = stones[index - 1]!.id;
    return [id, row];
  });
}

/**
 * Swords to leave out. Case matters, so ids must be spelt exactly as in `EquipmentNewConfig`.
 */
const laterSwords = /^(SwOrD_wind_1|SWorD_WinD_MASTEr_1|sword_EXDragonkiIler_\d|weApOn_rEd_gHOst)$/;
/**
 * Spread last into a sword's row, so these cells win over the copied ones.
 */
const different: Record<string, Partial<OldEquipmentRow>> = {
  swoRD_IROn_1: { quality: 'white', desc: '一把普通的铁剑，许多冒险都从它开始', boneName: 'weapon1' },
  swOrD_SOLdiER_1: { name: '士兵的剑', desc: '士兵们人手一把的剑' },
  sWOrD_hElL_1: { boneName: 'weapon2' },
  sWOrd_DRAGOnkILler_1: { boneName: 'weapon2' },
  SWoRd_fiRe_maSteR_1: { name: '地狱魔剑' },
};

function swords(): [string, OldEquipmentRow][] {
  const rows = Object.entries(EquipmentNewConfig).filter(([id, { type }]) => type === 'weapon' && !laterSwords.test(id));
  // The weight is the position after filtering, so the order of `EquipmentNewConfig` decides it.
  return rows.map(([id, { name, desc, icon, quality }], index) => [id, { name, desc, type: 'weapon', ...common(index + 1), icon, quality, ...different[id] }]);
}

export const EquipmentConfig: Record<string, OldEquipmentRow> = later(() => Object.fromEntries([...rings(), ...swords()]));
