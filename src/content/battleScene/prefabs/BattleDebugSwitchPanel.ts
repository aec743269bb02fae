// For developers: slow motion, and what is struck and what blocks made visible.
import { prefab } from '../../../engine/bundles';
import { screenBox } from '../../../engine/screen';
import { checkbox, column } from '../../../ui/kit';

export default prefab(() => {
  const root = screenBox('BattleDebugSwitchPanel');
  const list = column(root, { left: 28, y: 200, gap: 0, align: 'start' });
  checkbox(list, '慢动作', { name: 'BtnSlowlyAction' });
  checkbox(list, '调试范围', { name: 'BtnDebugAttackRange' });
  checkbox(list, '调试障碍', { name: 'BtnDebugBarrier' });
  return root;
});
