// Cat that lends a weapon, which floats above her in the light of its quality.
import { Sprite } from '../../../../engine/visuals/Sprite';
import { EventTimeLine } from '../../../../fight/script/EventTimeLine';
import { TriggerCommonEvents } from '../../../../fight/script/TriggerCommonEvents';
import { TriggerEnemyEvents } from '../../../../fight/script/TriggerEnemyEvents';
import { TriggerWithWeapon } from '../../../../fight/script/TriggerWithWeapon';
import { catFigure, triggerWithBody } from '../../families/trigger';

/** Position of the cat: the middle of the trigger's range, which reaches 300 to the right. */
const MIDDLE = 150;
/**
 * Shared by the weapon and its glow, so that the light stays centred on the weapon.
 */
const HEIGHT = 190;

/**
 * The idle clip ends on the values it began with, so it can repeat without a jump. The weapon
 * rises by 16 while the glow grows from 1.3, its resting scale, to 1.5.
 */
export default triggerWithBody({
  type: TriggerWithWeapon,
  modules: [EventTimeLine, TriggerCommonEvents, TriggerEnemyEvents],
  parts: {
    floor: { picture: 'light/glow', x: MIDDLE, scaleX: 1.4, scaleY: 0.5 },
    cat: { x: MIDDLE },
    glow: { picture: 'light/glow', x: MIDDLE, y: HEIGHT, scale: 1.3 },
    weapon: { empty: true, x: MIDDLE, y: HEIGHT },
  },
  clips: {
    TriggerWithWeapon_in: {
      length: 0.4,
      tracks: {
        '': {
          scale: [
            [0, 0.2],
            [0.26, 1.1],
            [0.4, 1],
          ],
        },
      },
    },
    TriggerWithWeapon_idle: {
      length: 1.8,
      plays: 0,
      tracks: {
        weapon: {
          y: [
            [0, 0],
            [0.9, 16],
            [1.8, 0],
          ],
        },
        glow: {
          scale: [
            [0, 1.3],
            [0.9, 1.5],
            [1.8, 1.3],
          ],
        },
      },
    },
    TriggerWithWeapon_out: {
      length: 0.4,
      tracks: {
        '': {
          y: [
            [0, 0],
            [0.4, 80],
          ],
          opacity: [
            [0, 255],
            [0.4, 0],
          ],
        },
      },
    },
  },
  // Looks up the finished parts by name, so a part renamed above must be renamed here too; the
  // compiler does not notice, because the exclamation marks silence its null check.
  props(body) {
    // The cat part holds only a position until its figure is added here.
    catFigure(body.find('cat')!, 'idle_tianshi');
    // The weapon part has no picture of its own, but its Sprite is handed over to receive one.
    return {
      weaponIcon: body.find('weapon')!.need(Sprite),
      lightNode: body.find('floor')!,
      lightNode2: body.find('glow')!,
    };
  },
});
