// One of the hero's six equipment slots.
import type { EquipmentBoxType, EquipmentType } from '../../../core/GameEnum';
import { Node } from '../../../engine/node';
import { HeroInfoEquipmentBtn } from '../../../items/hero/panels/HeroInfoEquipmentBtn';
import { type Place, put } from '../../../ui/kit';
import { upMark } from './heroStage';
import { pieceTile } from './pieceTile';
import { piece } from './scenePanel';

/**
 * Wraps a piece tile in the slot's own logic and places it only when it is complete. The tile
 * needs its press action before the button component exists, so the default action reads that
 * variable at the time of the press. A custom action replaces it entirely.
 */
interface Box extends Place {
  type: EquipmentType;
  box: EquipmentBoxType;
  /** Replaces the default action, which opens the piece's panel. */
  press?: () => void;
}

const SIZE = 112;

export function equipmentBox(parent: Node, { type, box, press, ...at }: Box): Node {
  const { root, face, tile } = pieceTile(box, SIZE, press ?? (() => button.onOpenWeaponUpgradePanel()));
  const iconNode = face.attach(new Node('icons'), 1);
  const defaultIcon = piece(iconNode, 'hero/plus', { scale: 0.5 }).node;
  // Moves the tile's picture out of its old parent to lie after the plus, so both sit in the one
  // node that the component receives.
  iconNode.attach(tile.iconSprite.node);
  const button = root.add(HeroInfoEquipmentBtn, {
    tile,
    iconNode,
    defaultIcon,
    upgradeMark: upMark(face, { x: 52, y: 46 }),
    equipmentType: type,
    equipmentBoxType: box,
  });
  return put(parent, root, at);
}
