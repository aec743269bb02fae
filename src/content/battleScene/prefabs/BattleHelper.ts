/*
 * Builds a dark board with a table of battle figures. Each row of `LINES` gives a fixed caption
 * and one or more empty labels, which are collected by name and handed to `BattleHelper` to fill.
 */
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { screenBox } from '../../../engine/screen';
import type { Label } from '../../../engine/visuals/Label';
import { Fill } from '../../../engine/visuals/Shape';
import { BattleHelper } from '../../../fight/hud/BattleHelper';
import { put, text } from '../../../ui/kit';

/** Caption of a line, and the names of its labels. */
const LINES: readonly (readonly [string, ...string[]])[] = [
  ['耗时：', 'timerLabel'],
  ['总时：', 'totalTimerLabel'],
  ['击杀：', 'killLabel', 'enemyLabel'],
  ['累计击杀', 'totalKillLabel'],
  ['损血：', 'costHPLabel'],
  ['坐标：', 'poisitonLabel'],
  ['生命', 'healthLabel'],
  ['攻击', 'attackLabel'],
  ['减伤', 'defendLabel'],
  ['移速', 'speedLabel'],
  ['暴击', 'critLabel'],
  ['闪避', 'dodgeLabel'],
  ['暴伤', 'critDamageLabel'],
  ['全伤', 'allDamageMultiLabel'],
  ['普伤', 'normalDamageMultiLabel'],
  ['火伤', 'fireDamageMultiLabel'],
  ['雷伤', 'electricDamageMultiLabel'],
  ['刃伤', 'bladeDamageMultiLabel'],
  ['式伤', 'skillDamageMultiLabel'],
  ['奥伤', 'ultDamageMultiLabel'],
  ['金币价值', 'coinCountLabel'],
  ['掉落价值', 'dropMultiCountLabel'],
  ['精英数量', 'eliteCountLabel'],
  ['BOSS数量', 'bossCountLabel'],
  ['随机种子', 'randomSeedLabel'],
];
/**
 * Distance between rows. The 25 rows give a board of 25 * 26 + 16 = 666, which leaves a margin of
 * 8 above the first row and below the last.
 */
const HEIGHT = 26;

export default prefab(() => {
  const root = screenBox('BattleHelper');
  const board = put(root, new Node('board', { width: 300, height: LINES.length * HEIGHT + 16 }), { left: 12, y: 120 });
  board.color = 0x14243a;
  board.opacity = 200;
  board.add(Fill, { radius: 12 });
  // Keyed by the names in `LINES`, so renaming a label there also changes its key here. Of two
  // equal names the later label would win.
  const shown: Record<string, Label> = {};
  LINES.forEach(([caption, ...labels], i) => {
    const top = 8 + i * HEIGHT;
    text(board, 'count', caption, { left: 12, top, size: 18 });
    // Values start at 120 and take 70 each: in the third row `killLabel` is at 120 and
    // `enemyLabel` at 190.
    labels.forEach((name, column) => {
      shown[name] = text(board, 'count', '', { name, left: 120 + column * 70, top, size: 18 });
    });
  });
  root.add(BattleHelper, { labels: shown });
  return root;
});
