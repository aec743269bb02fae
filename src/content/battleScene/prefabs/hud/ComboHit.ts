/*
 * Builds the combo counter with two clips: one makes the number pop at a hit, the other lets the
 * whole counter rise and fade. The component gets the label, the progress picture and the player
 * of the clips.
 */
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { ClipPlayer } from '../../../../engine/widgets/ClipPlayer';
import { ComboHit } from '../../../../fight/hud/ComboHit';
import { kitPicture, put, sprite, text } from '../../../../ui/kit';

export default prefab(() => {
  const root = new Node('ComboHit', { width: 180, height: 130 });
  const shown = put(root, new Node('shown'));
  // Hidden by opacity and not by active, because the clips work on opacity: the key of 255 at the
  // start of ComboHit makes the counter visible.
  shown.opacity = 0;
  const hitLabel = text(shown, 'critical', '0', { name: 'combonum', size: 68, right: -28, y: 8 });
  hitLabel.node.angle = 6;
  text(shown, 'wallet', '连击', { x: 62, y: -8 });
  sprite(shown, kitPicture('mini-bar/track'), { width: 150, height: 20, y: -48 });
  const progress = sprite(shown, kitPicture('mini-bar/honey'), { name: 'progress', width: 142, height: 12, y: -48 });
  progress.mode = 'filled';
  // The tracks find their nodes by path, so 'shown/combonum' depends on the name given to the
  // label above. The number starts at 1.5, peaks at 1.7 after 0.05 and is back at 1 by 0.22.
  const comboAim = root.add(ClipPlayer, {
    clips: {
      ComboHit: {
        length: 0.22,
        tracks: {
          shown: { opacity: [[0, 255]] },
          'shown/combonum': {
            scale: [
              [0, 1.5],
              [0.05, 1.7],
              [0.22, 1],
            ],
          },
        },
      },
      ComboHitEnd: {
        length: 0.3,
        tracks: {
          shown: {
            opacity: [
              [0, 255],
              [0.3, 0],
            ],
            y: [
              [0, 0],
              [0.3, 24],
            ],
          },
        },
      },
    },
  });
  root.add(ComboHit, { hitLabel, progress, comboAim });
  return root;
});
