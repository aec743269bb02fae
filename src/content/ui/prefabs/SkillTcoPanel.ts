/*
 * Builds the full-screen panel where skill stones are offered above an altar. Scenery, cat, bubble
 * and hero are put in first, back to front, and the stones and the refresh button follow on top.
 * SkillTcoPanel receives the empty stone area and `skillStone` to fill it, and handles the
 * refresh. AltarLight and `twinkle` are pure decoration and run without it.
 */
import { prefab } from '../../../engine/bundles';
import type { Need } from '../../../engine/component';
import { Node } from '../../../engine/node';
import { quadOut, stopTweens, tween } from '../../../engine/tween';
import { SkillTcoPanel } from '../../../fight/panels/SkillTcoPanel';
import { kitPicture, put, sprite, text } from '../../../ui/kit';
import { UiComponent } from '../../../ui/UiComponent';
import { actor, fullPanel, piece, refreshButton } from '../families/scenePanel';
import { skillStone } from '../families/skillStone';

const NIGHT = 0x141b3c;
/**
 * The keys are the x positions of the two columns. Object keys are strings, hence the Number() in
 * the loop.
 */
const CRYSTALS = { '-294': 0xffc440, '294': 0xb288ec };
const SPARKS = [
  { x: -300, y: 268, scale: 0.34 },
  { x: -114, y: -244, scale: 0.4 },
  { x: 110, y: -216, scale: 0.3 },
  { x: 304, y: 248, scale: 0.4 },
  { x: -60, y: -290, scale: 0.24 },
  { x: 68, y: -284, scale: 0.34 },
  { x: -112, y: 250, scale: 0.24 },
  { x: 116, y: 268, scale: 0.3 },
];

export default prefab(() => {
  const root = fullPanel({ color: NIGHT, strength: 0.8 });
  for (const [x, color] of Object.entries(CRYSTALS)) {
    const column = piece(root, 'altar/column', { x: Number(x), y: -510 }).node;
    const halo = piece(column, 'glow/halo', { y: 207, scale: 1.4 }).node;
    halo.opacity = 150;
    // Tints the halo and the crystal alike; the column keeps its own colours.
    for (const node of [halo, piece(column, 'altar/crystal', { y: 177 }).node]) node.color = color;
  }
  const altar = put(root, new Node('altar'), { y: -344 });
  piece(altar, 'altar/floor');
  piece(altar, 'altar/carving', { name: 'carving' });
  piece(altar, 'altar/light', { name: 'light' });
  // Added after the pieces of the altar, because it looks them up by name.
  root.add(AltarLight, { altar });
  for (const at of SPARKS) twinkle(piece(root, 'card/sparks', at).node);

  actor(root, 'cat', { plays: 'idle', x: -222, y: 306, scale: 1.4 });
  const contentNode = sprite(root, kitPicture('bubble'), { x: 118, y: 392, width: 434, height: 116 }).node;
  const contentLabel = text(contentNode, 'body', '', { size: 30, x: 10, y: 6 });
  actor(root, 'test_hero_1', { plays: 'idle', x: -180, y: -484, scale: 0.96, weapon: 'weapon1' });

  const itemListPanel = put(root, new Node('stones', { width: 664, height: 440 }), { y: 8 });
  const refresh = refreshButton(root, -541, () => logic.onPressedRefresh());
  const logic = root.add(SkillTcoPanel, {
    itemListPanel,
    itemPrefab: skillStone,
    middleLift: 20,
    contentNode,
    contentLabel,
    btnRefresh: refresh.node,
  });
  return root;
});

/** Lights up the altar when the stones appear. */
class AltarLight extends UiComponent {
  altar!: Need<Node>;

  /**
   * Existing tweens are stopped first, as they would go on writing the same properties. Both parts
   * are then hidden and shrunk, and brought in overlapping: the carving grows from 0.15 to 0.55
   * seconds, the light rises from 0.3 to 0.8.
   */
  override onInit(): void {
    const [carving, light] = ['carving', 'light'].map((name) => this.altar.find(name)!);
    for (const node of [carving!, light!]) stopTweens(node);
    Object.assign(carving!, { opacity: 0, scale: 0.4 });
    Object.assign(light!, { opacity: 0, scaleY: 0.2 });
    tween(carving!).delay(0.15).to(0.4, { opacity: 255, scaleX: 1, scaleY: 1 }, quadOut).start();
    tween(light!).delay(0.3).to(0.5, { opacity: 255, scaleY: 1 }, quadOut).start();
  }
}

/**
 * Fades a spark between opacity 60 and 240 without end. The pace depends on x, so that the sparks
 * drift out of step. The remainder keeps the sign of x: -300 gives -6 and 0.5 seconds per fade,
 * 304 gives 3 and 1.4 seconds. With whole x values the result stays between 0.5 and 1.7, never
 * zero.
 */
function twinkle(node: Node): void {
  const seconds = 1.1 + (node.x % 7) / 10;
  tween(node).to(seconds, { opacity: 60 }).to(seconds, { opacity: 240 }).forever().start();
}
