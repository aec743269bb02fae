// A stage on the map: base, icon, stars, name plate, and the road to the next stage.
import { StageItem } from '../../../adventure/ui/StageItem';
import { picture, prefab } from '../../../engine/bundles';
import { Node } from '../../../engine/node';
import { sineInOut, tween } from '../../../engine/tween';
import { badge, kitPicture, pressable, put, row, sprite, text } from '../../../ui/kit';
import { SwitchMaterial } from '../../../ui/visual/SwitchMaterial';
import { piece } from './scenePanel';

/** Distance from the stage down to its info panel. */
const INFO_BELOW = 170;
/** Touch area, from the power label to the picture's top, because the info panel of the stage above may cover the rest. */
const TOUCH = { width: 220, height: 280, anchorY: 0.445 };

/**
 * Returns a prefab for one of two kinds of stage. A boss gets a base 1.12 times as large, its own
 * icon, and stars, name and power 6 units lower to make room. Both kinds hand the icon's node over
 * as `standing`, but only the ordinary one also passes the sprite and the two pictures it can
 * change between.
 */
export const stageNode = (isBoss: boolean) =>
  prefab(() => {
    const root = new Node('StageItem', TOUCH);
    const road = piece(root, 'map/road', { name: 'road' }).node;
    const light = piece(root, 'map/node-light', { scale: 1.34 }).node;
    // Each round of 1.6 seconds ends at 255, where the next one begins, so the loop has no visible
    // jump.
    tween(light).to(0.8, { opacity: 150 }, sineInOut).to(0.8, { opacity: 255 }, sineInOut).forever().start();
    piece(root, 'map/node', { scale: isBoss ? 1.12 : 1 });
    const icon = piece(root, isBoss ? 'map/node-boss' : 'map/node-free', { y: isBoss ? -6 : -4 });
    // Shift for everything that hangs below the base; add it to new parts there, too, or they will
    // sit too high on a boss.
    const low = isBoss ? -6 : 0;
    // Runs from left to right, and `scoreList` keeps that order. The middle star is larger and 5
    // units higher: -12 against -17, or -18 against -23 on a boss.
    const scoreList = [-44, 0, 44].map((x) => {
      const star = sprite(root, kitPicture('star/on'), { x, y: (x === 0 ? -12 : -17) + low });
      star.node.scale = x === 0 ? 0.54 : 0.46;
      const looks = {
        normalMaterial: { picture: kitPicture('star/on') },
        switchMaterial: { picture: kitPicture('star/off') },
      };
      // Each star gets a switch of its own with both pictures, so the three can be turned on and
      // off independently. They are built with the lit picture.
      return star.node.add(SwitchMaterial, { targetSprite: star, ...looks });
    });
    const mist = piece(root, 'map/node-mist', { y: 14 }).node;
    // Swells by 3 percent and shrinks back within 3 seconds, again ending where it began.
    tween(mist)
      .to(1.5, { scaleX: 1.03, scaleY: 1.03 }, sineInOut)
      .to(1.5, { scaleX: 1, scaleY: 1 }, sineInOut)
      .forever()
      .start();
    const lock = piece(root, 'map/lock', { y: 34 }).node;

    const board = piece(root, 'map/node-name', { y: -62 + low }).node;
    const nameLabel = text(board, 'wallet', '', { size: 30, y: 1 });
    const sweptMark = badge(board);
    const power = put(root, new Node('power'), { y: -102 + low });
    const strip = sprite(power, kitPicture('mini-bar/track'), { width: 190, height: 32 }).node;
    strip.opacity = 225;
    // The fixed words and the number are separate labels, so the number can change and have its
    // own colour without touching the words.
    const words = row(power, { gap: 0 });
    text(words, 'note', '战力推荐：', { color: 0xfff7e4 });
    const fightPointLabel = text(words, 'note', '', { color: 0xffe9a8 });

    const effectNode = put(root, new Node('effectNode'), { x: -148, y: -50 });
    // Empty holder at a fixed distance below the stage; only its position is set here.
    const infoNode = put(root, new Node('infoNode'), { y: -INFO_BELOW });
    const item = root.add(StageItem, {
      road,
      light,
      nameLabel,
      fightPointLabel,
      standing: icon.node,
      lockMask: mist,
      lock,
      effectNode,
      infoNode,
      scoreList,
      sweptMark,
      iconSprite: isBoss ? undefined : icon,
      rescueSpriteFrame: isBoss ? undefined : picture('ui', 'map/node-rescue'),
      normalSpriteFrame: isBoss ? undefined : picture('ui', 'map/node-free'),
    });
    pressable(root, () => item.onPressedItem());
    return root;
  });
