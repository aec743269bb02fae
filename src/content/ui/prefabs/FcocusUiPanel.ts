/*
 * Builds a guide panel on a full-screen box that opens and closes directly, without the panel
 * sound, and gives the ring piece to the logic component as `RingNode`.
 */
import { FcocusUiPanel } from '../../../activities/guide/FcocusUiPanel';
import { prefab } from '../../../engine/bundles';
import { screenBox } from '../../../engine/screen';
import { PanelAnim, UiPanel } from '../../../ui/UiPanel';
import { piece } from '../families/scenePanel';

export default prefab(() => {
  const root = screenBox('FcocusUiPanel');
  root.add(UiPanel, { openAnim: PanelAnim.Direct, closeAnim: PanelAnim.Direct, isPanelSound: false });
  root.add(FcocusUiPanel, { RingNode: piece(root, 'guide/ring').node });
  return root;
});
