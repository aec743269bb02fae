// A weapon to try floats in a light of its quality's colour.
import { EventTimeLine } from '../../../../character/triggers/EventTimeLine';
import { TriggerCommonEvents } from '../../../../character/triggers/TriggerCommonEvents';
import { TriggerEnemyEvents } from '../../../../character/triggers/TriggerEnemyEvents';
import { TriggerWithWeapon } from '../../../../character/triggers/TriggerWithWeapon';
import { Sprite } from '../../../../engine/visuals/Sprite';
import { triggerWithBody } from '../../families/trigger';

export default triggerWithBody({
  type: TriggerWithWeapon,
  with: [EventTimeLine, TriggerCommonEvents, TriggerEnemyEvents],
  parts: {
    floor: { picture: 'light/glow', scaleX: 1.1, scaleY: 0.4 },
    glow: { picture: 'light/glow', y: 120, scale: 1.3 },
    weapon: { empty: true, y: 120 },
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
  props: (body) => ({
    weaponIcon: body.find('weapon')!.need(Sprite),
    lightNode: body.find('floor')!,
    lightNode2: body.find('glow')!,
  }),
});
