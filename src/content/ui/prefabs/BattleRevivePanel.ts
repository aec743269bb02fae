/*
 * Builds the offer to revive after a defeat. A faded hero floats above his own body, next to a
 * cat, and a heart in the frame shows the countdown with a number on top. The component of the
 * panel drives the number and the bar, and handles the free and the paid button. There is no close
 * button, so the answer goes through one of these two.
 */
import { prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { sineInOut, tween } from '../../../engine/tween';
import { ProgressBar } from '../../../engine/widgets/ProgressBar';
import { BattleRevivePanel } from '../../../fight/panels/BattleRevivePanel';
import { put, ribbon, text, textButton } from '../../../ui/kit';
import { actor, beam, piece, standingPopup } from '../families/scenePanel';

export default prefab(() => {
  const panel = standingPopup({ width: 648, gap: 20, close: false }, -468);
  const { root, body, behind } = panel;
  beam(root).zIndex = -2;
  const soul = put(behind, new Node('soul'), { x: -30, y: 272 });
  soul.opacity = 150;
  actor(soul, 'test_hero_1', { plays: 'float', still: 0.2, scale: 0.98 });
  piece(soul, 'end/halo', { x: -100, y: 240, scale: 1.1 }).node.angle = 32;
  // Up and down by the same 16 units, so the figure returns to its start every 2.8 seconds and
  // doesn't drift. The tween moves the parent, which leaves the actor's own position alone.
  tween(soul).by(1.4, { y: 16 }, sineInOut).by(1.4, { y: -16 }, sineInOut).forever().start();
  actor(behind, 'test_hero_1', { plays: 'dead', x: -78, y: -6, scale: 0.98 });
  const cat = actor(behind, 'cat', { plays: 'idle_hushi', x: 188, y: -16, scale: 1.28 }).node;
  cat.scaleX *= -1;

  ribbon(body, '复活');
  const heart = put(body, new Node('heart', { width: 190, height: 200 }));
  piece(heart, 'end/heart', { y: 12, scale: 1.2 });
  // Lies exactly over the empty heart, so position and scale of the two must stay equal. As its
  // fill shrinks towards the bottom, the empty one shows through from above.
  const full = piece(heart, 'end/heart-full', { y: 12, scale: 1.2 });
  full.mode = 'filled';
  full.fill = 'bottom';
  const countBar = heart.add(ProgressBar, { bar: full.node });
  const countLabel = text(heart, 'critical', '', { size: 96, color: 0xffffff, y: 6 });

  const buttons = put(body, new Node('buttons', { width: 580, height: 108 }));
  textButton(buttons, '免费复活', { glaze: 'violet', width: 280, left: 0, press: () => logic.onPressedReviveFree() });
  textButton(buttons, '50', {
    glaze: 'leaf',
    icon: 'gem',
    width: 280,
    right: 0,
    // The sword, which players tap quickly, reaches below this button.
    isGuarded: true,
    press: () => logic.onPressedReviveByCost(),
  });
  const logic = root.add(BattleRevivePanel, { countLabel, countBar });
  return root;
});
