/*
 * Builds a column of three checkboxes for debugging a battle and hands them to the panel
 * component. Each change goes back to a setter of that same component.
 */
import { prefab } from '../../../engine/bundles';
import { screenBox } from '../../../engine/screen';
import { BattleDebugSwitchPanel } from '../../../fight/hud/BattleDebugSwitchPanel';
import { checkbox, column } from '../../../ui/kit';

export default prefab(() => {
  const root = screenBox('BattleDebugSwitchPanel');
  const list = column(root, { left: 28, y: 200, gap: 0, align: 'start' });
  // The callbacks use `panel` before it is assigned. That works because they run on a later
  // change; a checkbox that called `change` while being created would throw here.
  const panel = root.add(BattleDebugSwitchPanel, {
    debugSlowlyAction: checkbox(list, '慢动作', {
      name: 'BtnSlowlyAction',
      change: (on) => panel.onSetDebugSlowlyAction(on),
    }),
    debugAttackRange: checkbox(list, '调试范围', {
      name: 'BtnDebugAttackRange',
      change: (on) => panel.onSetDebugAttackRange(on),
    }),
    debugBarrier: checkbox(list, '调试障碍', {
      name: 'BtnDebugBarrier',
      change: (on) => panel.onSetDebugBarrier(on),
    }),
  });
  return root;
});
