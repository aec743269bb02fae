// All weapons of the equipment table, as skins of one figure. Attach it to the slot `weapon1` with the weapon's skin.
import { figure } from '../../../engine/figure/FigureData';

/** Colour of the glow of magic weapons; the others have none. */
const glowing: Record<string, string> = {
  huozhijian: 'red',
  bingzhijian: 'ice',
  fengzhijian: 'mint',
  leizhijian: 'gold',
  chaohejinjian: 'mint',
  qijizhijian: 'gold',
  zhanlongjian: 'red',
  huoyanzhuzai: 'red',
  hanbingzhuzai: 'ice',
  jufengzhuzai: 'mint',
  leidianzhuzai: 'gold',
  zaiezhijian: 'night',
  huanyingzhijian: 'night',
  wangzhezhijian: 'gold',
  shenglizhijian: 'gold',
  shiyuezhijian: 'ice',
  yunxingjian: 'red',
  lianyumolongjian: 'red',
  chaojiyuzhoujian: 'night',
  yuzhouhuanyingjian: 'night',
  weapon2: 'red',
  chihunzhiren: 'red',
};

/**
 * Weapons without a glow. No name here may also stand in `glowing`, whose skin would replace this
 * one.
 */
const plain = [
  'weapon1',
  'shibingchangjian',
  'gangjian',
  'chishijian',
  'mofajian',
  'heishijian',
  'baijinjian',
  'huangjinjian',
  'longgujian',
  'jinjizhijian',
  'diyuzhijian',
  'yueguangjian',
  'xingchenjian',
  'lingzhuzhijian',
  'qishizhijian',
  'yongshizhijian',
];

/**
 * Each name becomes a skin: `huozhijian` gives weapon `huozhijian` and glow `glow-red`, while a
 * plain one sets only the weapon, so the glow slot keeps its null picture. Glow colours are
 * therefore part of picture names, and a new colour needs a matching `glow-` picture. The glow's
 * slot value starts and ends at 0.55, so the pulse repeats without a jump.
 */
export default figure({
  pictures: 'weapon',
  bones: { weapon: [null, 0, 0], glow: ['weapon', 0, 0] },
  slots: [
    { name: 'glow', picture: null, add: true },
    { name: 'weapon', picture: 'weapon1' },
  ],
  skins: {
    ...Object.fromEntries(plain.map((name) => [name, { weapon: name }])),
    ...Object.fromEntries(
      Object.entries(glowing).map(([name, light]) => [name, { weapon: name, glow: `glow-${light}` }]),
    ),
  },
  motions: {
    idle: {
      length: 1.2,
      plays: 0,
      keys: { 0: { glow: { sx: 0.9, sy: 0.94 } }, 0.6: { glow: { sx: 1.15, sy: 1.06 } } },
      slots: {
        glow: [
          [0, 0.55],
          [0.6, 0.9],
          [1.2, 0.55],
        ],
      },
    },
  },
});
