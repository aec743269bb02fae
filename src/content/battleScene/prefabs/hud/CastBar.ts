/*
 * Shows the name of a skill during its cast, a bar, and a note that the hero can't move. All of it
 * hangs under one inactive node, so the component can show or hide everything at once.
 */
import { prefab } from '../../../../engine/bundles';
import { Node } from '../../../../engine/node';
import { CastBar } from '../../../../fight/hud/CastBar';
import { bar, put, sprite, text } from '../../../../ui/kit';
import { hudPicture } from '../../families/hud';

/**
 * Middle and height of each strip. The first reaches from -270 to 350 and the second from -270 to
 * 130, so both share the lower edge and darken the lower part twice.
 */
const STRIPS = [
  [40, 620],
  [-70, 400],
] as const;

export default prefab(() => {
  const root = new Node('CastBar', { width: 360, height: 110 });
  const shown = put(root, new Node('shown', { active: false }));
  // Dark bars as in a film, which show that the player has nothing to do.
  for (const [y, height] of STRIPS) sprite(shown, hudPicture('dusk-above'), { width: 840, height, y }).node.scaleY = -1;
  const nameLabel = text(shown, 'heading', '', { size: 44, y: 34, color: 0xffffff });
  nameLabel.outline = { color: 0x3a2a35, width: 6 };
  const left = bar(shown, { name: 'left', fill: 'honey', width: 330, y: -24 });
  text(shown, 'wallet', '施放中，无法移动', { size: 28, y: -72 });
  root.add(CastBar, { shown, nameLabel, bar: left.bar });
  return root;
});
