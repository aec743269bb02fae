/*
 * Announces the buffs of the enemies as a column of cards on a dark screen. The panel fades its
 * content in and out with one pair of clips, and every card grows and shrinks with another.
 * `EnemyBattleBuffPanel` makes the cards with the `buffCard` factory and decides when the clips
 * run.
 */
import { prefab } from '../../../engine/bundles';
import { clip } from '../../../engine/clip';
import { backOut, quadIn } from '../../../engine/tween';
import { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import { EnemyBattleBuffItem } from '../../../fight/panels/EnemyBattleBuffItem';
import { EnemyBattleBuffPanel } from '../../../fight/panels/EnemyBattleBuffPanel';
import { cell, column, sprite, text } from '../../../ui/kit';
import { fullPanel } from '../families/scenePanel';

/**
 * `backOut` overshoots the full size a little before it settles at 1, so the card seems to pop up.
 */
const cardIn = clip({
  length: 0.3,
  tracks: {
    '': {
      scale: [
        [0, 0, backOut],
        [0.3, 1],
      ],
    },
  },
});
const cardOut = clip({
  length: 0.2,
  tracks: {
    '': {
      scale: [
        [0, 1, quadIn],
        [0.2, 0],
      ],
    },
  },
});
/**
 * Serves both directions: 0 to 255 shows the content, 255 to 0 hides it. The track is bound to the
 * node called `content`, which the panel below must keep as a name.
 */
const fade = (from: number, to: number) =>
  clip({
    length: 0.2,
    tracks: {
      content: {
        opacity: [
          [0, from],
          [0.2, to],
        ],
      },
    },
  });

const buffCard = () => {
  const root = cell({ width: 552, height: 130 });
  const icon = sprite(root, undefined, { x: -216 });
  const nameLabel = text(root, 'heading', '', { left: 116, top: 14, size: 30 });
  const descLabel = text(root, 'note', '', { left: 116, top: 58, width: 410, height: 60, size: 24 });
  // The two clips are shared by the cards, while each card has its own player and can start at its
  // own time.
  const clips = { EnemyBattleBuffPanel_buffcard_in: cardIn, EnemyBattleBuffPanel_buffcard_out: cardOut };
  root.add(EnemyBattleBuffItem, { icon, nameLabel, descLabel, animation: root.add(ClipPlayer, { clips }) });
  return root;
};

export default prefab(() => {
  const root = fullPanel({ strength: 0.75 });
  const content = column(root, { name: 'content', gap: 16 });
  const clips = { EnemyBattleBuffPanel_in: fade(0, 255), EnemyBattleBuffPanel_out: fade(255, 0) };
  const animation = root.add(ClipPlayer, { clips });
  // Passes the function itself, not a finished card, so that any number of cards can be made.
  root.add(EnemyBattleBuffPanel, { buffItem: buffCard, content, animation });
  return root;
});
