/*
 * Builds an offer to skip floors of the tower: a floating hero behind, three floor buttons and one
 * to decline. Each floor button reports its index to the logic component.
 */
import { prefab } from '../../../engine/bundles';
import { sineInOut, tween } from '../../../engine/tween';
import { SpecialEventsClimbTowerPassRoom } from '../../../fight/panels/SpecialEventsClimbTowerPassRoom';
import { textButton } from '../../../ui/kit';
import { offerStage } from '../families/catOffer';
import { actor } from '../families/scenePanel';

/**
 * Indexes passed on a press; the captions start empty and the logic gets the buttons in this
 * order.
 */
const FLOORS = [0, 1, 2];

export default prefab(() => {
  const { root, body, behind, said } = offerStage();
  const hero = actor(behind, 'test_hero_1', { plays: 'idle', y: 80, scale: 1.3, weapon: 'weapon1' }).node;
  // The two steps cancel out, so the hero returns to y 80 and does not wander.
  tween(hero).by(1.2, { y: 24 }, sineInOut).by(1.2, { y: -24 }, sineInOut).forever().start();
  const floorButtons = FLOORS.map((index) =>
    textButton(body, '', { glaze: 'sky', width: 440, press: () => logic.onPressedConfirmBtn(index) }),
  );
  textButton(body, '不需要', { width: 440, press: () => logic.onPressedCancleBtn() });
  const logic = root.add(SpecialEventsClimbTowerPassRoom, { ...said, floorButtons });
  return root;
});
