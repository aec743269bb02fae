/*
 * Builds the trial offer from the shared cat layout, with flames added to the light and a tip row
 * on the paper.
 */
import { prefab } from '../../../engine/bundles';
import { SpecialEventExperience } from '../../../fight/panels/SpecialEventExperience';
import { row, text } from '../../../ui/kit';
import { catOffer } from '../families/catOffer';
import { latePiece } from '../families/scenePanel';

export default prefab(() => {
  const { root, paper, light, parts } = catOffer({ confirm: '试 用', press: () => logic.onPressedConfirm() });
  const flames = latePiece(light, 'offer/flames', { y: -164 }).node;
  // Moves the description to make room for the tip row at y -42.
  parts.descLabel.node.y = 30;
  const tip = row(paper, { y: -42 });
  const tipLabel = text(tip, 'body', '', { size: 27, rich: true });
  text(tip, 'note', '（仅本场战斗有效）');
  const logic = root.add(SpecialEventExperience, { ...parts, tipLabel, flames });
  return root;
});
