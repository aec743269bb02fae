// Vault with a treasure chest on an altar.
import { SoundHelper } from '../../../boot/SoundHelper';
import { load, picture } from '../../../engine/bundles';
import { Component, type Need } from '../../../engine/component';
import { Node } from '../../../engine/node';
import type { Picture } from '../../../engine/pictures';
import { pin } from '../../../engine/screen';
import type { Particles } from '../../../engine/visuals/Particles';
import { Fill } from '../../../engine/visuals/Shape';
import type { Sprite } from '../../../engine/visuals/Sprite';
import { icon, put, sprite } from '../../../ui/kit';
import { CROWD } from './chestClips';
import { confetti } from './confetti';
import { roundBox } from './fullScreenPanel';
import { backdrop, latePiece, piece, rays } from './scenePanel';

/** Wider than any screen; a multiple of the canopy's tile. */
const WIDE = 2160;
/**
 * Colour of the halo behind the chest for each kind. The keys also define `Kind`.
 */
const LIGHTS = { normal: 0xffe38a, super: 0xc79bff };
/**
 * `scale` is multiplied by 0.7 when the sparks are made, so 1.8 ends up as 1.26.
 */
const SPARKS = [
  { x: -190, y: 50, scale: 1.6 },
  { x: 192, y: 70, scale: 1.3 },
  { x: -110, y: 120, scale: 1 },
  { x: 134, y: -10, scale: 1.8 },
  { x: -240, y: -90, scale: 1.1 },
  { x: 250, y: -170, scale: 1.2 },
];
/**
 * Treasure in the open chest. Later entries are attached later and lie in front, so the two lowest
 * coins cover the feet of the others.
 */
const HEAP = [
  { shown: 'coin', x: -68, y: 32, angle: 18, scale: 1.05 },
  { shown: 'coin', x: 70, y: 32, angle: -14, scale: 1.05 },
  { shown: 'gem', x: 0, y: 44, angle: -4, scale: 1.18 },
  { shown: 'gem', x: -112, y: 14, angle: -10, scale: 0.84 },
  { shown: 'potion', x: 112, y: 20, angle: -12, scale: 0.9 },
  { shown: 'coin', x: -32, y: 8, angle: -8, scale: 0.95 },
  { shown: 'coin', x: 36, y: 8, angle: 8, scale: 0.95 },
];

/**
 * A kind added to `LIGHTS` also needs an entry in `friends` and its own pictures in the layers,
 * because `dress` looks up all three.
 */
type Kind = keyof typeof LIGHTS;

/**
 * Switches the finished vault between the kinds of chest. `vault` builds the nodes and hands them
 * over; the sprites in `parts` stay without a picture until `dress` finds one.
 */
class Vault extends Component {
  /** Sprites by picture path; `*` stands for the kind of chest. */
  parts!: Need<Record<string, Sprite>>;
  light!: Need<Node>;
  friends!: Need<Record<Kind, Node>>;
  paper!: Need<Particles>;
  /**
   * Remembered so that pictures arriving late are put on for the kind chosen last, not for the one
   * current when loading began.
   */
  private kind: Kind = 'normal';
  private pictures: ReadonlyMap<string, Picture> | undefined;

  /**
   * `dress` may be called before the pictures are there. It then changes only the light and the
   * friend, and this callback runs it again to fill the sprites.
   */
  override onLoad(): void {
    load(this, 'ui', 'vault', 'layers', (_, pictures) => {
      this.pictures = pictures;
      this.dress(this.kind);
    });
  }

  dress(kind: Kind): void {
    this.kind = kind;
    this.light.color = LIGHTS[kind];
    for (const [one, friend] of Object.entries(this.friends)) friend.active = one === kind;
    for (const [name, part] of Object.entries(this.parts)) {
      const shown = this.pictures?.get(name.replace('*', kind));
      if (!shown) continue;
      // The anchor changes together with the picture, because the pictures of two kinds can have
      // different anchors and would otherwise shift on their node.
      Object.assign(part.node, { anchorX: shown.anchorX, anchorY: shown.anchorY });
      part.picture = shown;
    }
  }

  /** Called by a clip's event. */
  throwPaper(): void {
    this.paper.restart();
  }
}

/**
 * Positions in the room count from the middle of the area above the buttons. `buttons` is the height of the button
 * area.
 */
export function vault(root: Node, buttons: number) {
  const hollow = latePiece(root, 'vault/room/hollow');
  backdrop(root, hollow.node);
  const canopy = latePiece(root, 'vault/room/canopy');
  canopy.mode = 'tiled';
  canopy.node.setSize(WIDE, 340);
  pin(canopy.node, { top: -8 });
  // Pinned at both ends, so its height follows the screen, and its middle is the point from which
  // everything in the room is placed.
  const room = pin(put(root, new Node('room', { width: 720 })), { top: 0, bottom: buttons });
  // Attached before the stage, so when its opacity is raised it darkens the room behind the chest
  // and not the chest itself.
  const dark = put(room, new Node('dark', { width: WIDE, height: 3000 }));
  dark.color = 0x14243a;
  dark.opacity = 0;
  dark.add(Fill);

  const stage = put(room, new Node('stage'));
  Object.assign(rays(stage, { size: 1, seconds: 30, y: -140 }), { name: 'rays', color: 0xffe9a0 });
  const light = sprite(stage, picture('ui', 'glow/halo'), { width: 700, height: 700, y: -110 }).node;
  const spit = sprite(stage, picture('ui', 'card/beam'), { name: 'spit', width: 640, height: 760, y: 150 }).node;
  // Turns the beam upside down.
  spit.scaleY = -1;
  latePiece(stage, 'vault/room/altar', { y: -358 });
  // Made between the altar and the moss, so the chest stands in front of the one and behind the
  // other.
  const parts = chest(stage);
  latePiece(stage, 'vault/room/moss', { x: -197, y: -301 });
  const friend = put(stage, new Node('friend'), { x: 230, y: -330 });
  friend.scaleX = -1;
  const friends = { normal: piece(friend, 'folk/stand').node, super: piece(friend, 'folk/girl').node };
  for (const { scale, ...at } of SPARKS) {
    const { node } = sprite(stage, picture('ui', 'glow/spark'), at);
    Object.assign(node, { color: 0xfff6d0, scale: scale * 0.7 });
  }
  const fly = sprite(stage, undefined, { name: 'keyFly', y: -154 });

  const crowd = put(room, new Node('crowd', { active: false }), { y: -650 });
  for (const { name, calm, glad, x, scale } of CROWD) {
    const one = put(crowd, new Node(name), { x });
    // A negative scale mirrors a figure. The absolute value keeps it upright: -0.9 would give
    // `scaleX` -0.9 and `scaleY` 0.9.
    Object.assign(one, { scaleX: scale, scaleY: Math.abs(scale) });
    piece(one, `folk/${calm}`, { name: 'calm' });
    // A figure with the same picture for both moods has no `glad` node, so code that switches
    // moods must allow for its absence.
    if (glad !== calm) piece(one, `folk/${glad}`, { name: 'glad' });
  }
  root.add(SoundHelper);
  const paper = confetti(room, { y: -120 });
  // The flying key hangs on the stage, outside the chest, but joins the chest's parts here so that
  // `dress` changes it with them.
  const look = root.add(Vault, { parts: { ...parts, 'key/fly-*': fly }, light, friends, paper });
  return { mouth: parts['chest/*-box'], look };
}

function chest(stage: Node) {
  const holder = put(stage, new Node('chest'), { y: -160 });
  holder.scale = 1.12;
  // Own node, because clips scale the chest from its lower edge.
  const body = put(holder, new Node('body'));
  // Open chest with its heap, inactive at first. It is the first child of the body, so box, lid
  // and lock are drawn over it.
  const raised = put(body, new Node('raised', { active: false }));
  latePiece(raised, 'vault/chest/open');
  for (const { shown, angle, scale, ...at } of HEAP) {
    const { node } = icon(raised, shown, 88, at);
    Object.assign(node, { angle, scale });
  }
  const gap = roundBox(body, 0xfffbe8, 8, { width: 336, height: 24, y: 2 });
  gap.name = 'gap';
  const part = (name: string) => sprite(body, undefined, { name });
  // The properties are evaluated in order, so this is also the stacking order, with the key in
  // front. The keys are picture paths for `dress`; the node names are separate.
  return {
    'chest/*-box': part('box'),
    'chest/*-lid': part('lid'),
    'chest/*-lock': part('lock'),
    'key/in-*': sprite(body, undefined, { name: 'keyIn', y: 6 }),
  };
}
