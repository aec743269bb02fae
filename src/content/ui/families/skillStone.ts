// Stone with a skill, which floats above the altar.
import { picture, prefab } from '../../../engine/bundles';
import { Component } from '../../../engine/component';
import { Node } from '../../../engine/node';
import { Fill } from '../../../engine/visuals/Shape';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { SkillTcoItem } from '../../../fight/panels/SkillTcoItem';
import { put, SoundButton, sprite, text } from '../../../ui/kit';
import { cardIn, cardOut, cardPicked } from './choiceClips';
import { piece } from './scenePanel';
import { CARD, damageMark, levelStrip, videoMark } from './upgradeCard';

/**
 * Builds a choosable stone as a prefab. Nearly everything visible hangs on `infoPanel`, which bobs
 * through one component and shrinks while the button is pressed, whereas the root carries the
 * button, the clip player and the flash. SkillTcoItem receives these parts together with the names
 * of the clips for entering, leaving and being picked.
 */
const FLOAT = { height: 3, seconds: 2.4 };

/** Moves up and down, out of step with its neighbours. */
class Floating extends Component {
  /**
   * Sum of all `dt`, never reset; one full bob takes 2.4 of it.
   */
  private time = 0;

  override update(dt: number): void {
    const { node } = this;
    this.time += dt;
    // Phase as a part of a cycle, taken from the parent because `infoPanel` itself stays at x = 0.
    // A stone at x = 170 is 0.25 ahead, so it starts at its highest point, y = 3, while one at x =
    // 0 starts at y = 0.
    const neighbour = (node.parent?.x ?? 0) / 680;
    // Overwrites `y` on every update, so nothing else can position this node vertically. That is
    // why the component sits on `infoPanel` and not on the root.
    node.y = FLOAT.height * Math.sin(2 * Math.PI * (this.time / FLOAT.seconds + neighbour));
  }
}

export const skillStone = prefab(() => {
  const root = new Node('SkillTcoItem', CARD);
  const infoPanel = put(root, new Node('info'));
  infoPanel.add(Floating);
  piece(infoPanel, 'card/tablet');
  const niche = piece(infoPanel, 'card/niche');
  const bgSprite = sprite(infoPanel, picture('ui', 'icon/skill/skill_red'), { y: 118 });
  bgSprite.node.scale = 1.24;
  const iconSprite = sprite(infoPanel, undefined, { y: 122 });
  const cost = put(infoPanel, new Node('cost', { width: 56, height: 56 }), { x: 58, y: 70 });
  cost.color = 0x3a2a35;
  cost.add(Fill, { radius: 28 });
  const face = put(cost, new Node('face', { width: 46, height: 46 }), { y: 1 });
  face.color = 0x66b6ea;
  face.add(Fill, { radius: 23 });
  const costLabel = text(cost, 'count', '1', { size: 32, y: 1 });
  const nameLabel = text(infoPanel, 'heading', '', { width: 180, height: 44, y: 12, color: 0xffffff });
  nameLabel.outline = { color: 0x3a2a35, width: 4 };
  const descLabel = text(infoPanel, 'note', '', { width: 158, y: -84, color: 0x6b4a3a, rich: true });
  descLabel.lineHeight = 27;
  const level = levelStrip(infoPanel, -157);
  const tagListPanel = put(infoPanel, new Node('tags'), { x: -66, y: 186 });
  // `button` is declared further down; this works because the arrow function reads it only when
  // the mark is pressed, after the prefab has been built.
  const videoNode = videoMark(infoPanel, -226, () => button.click());
  // A sibling of `infoPanel`, so it neither bobs nor shrinks with it. It stays invisible until
  // something raises its opacity.
  const flash = put(root, new Node('flash', { width: 180, height: 420 }));
  flash.opacity = 0;
  flash.add(Fill, { radius: 60 });

  const button = root.add(SoundButton, {
    sound: '',
    look: ({ pressed }) => {
      infoPanel.scale = pressed ? 0.96 : 1;
    },
  });
  // The three names below must equal keys of `clips`, so rename them together.
  root.add(SkillTcoItem, {
    button,
    infoPanel,
    iconSprite,
    iconBox: 92,
    bgSprite,
    nameLabel,
    descLabel,
    animation: root.add(ClipPlayer, {
      clips: {
        BattleTcoPanel_actskillcard_in: cardIn,
        BattleTcoPanel_skillcard_close1: cardOut,
        BattleTcoPanel_actskillcard_click: cardPicked,
      },
    }),
    inAnimName: 'BattleTcoPanel_actskillcard_in',
    outAnimName: 'BattleTcoPanel_skillcard_close1',
    clickAnimName: 'BattleTcoPanel_actskillcard_click',
    ...level,
    tagListPanel,
    tagTempNode: damageMark,
    videoNode,
    costLabel,
    niche,
  });
  return root;
});
