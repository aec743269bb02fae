// Sample states of the village's panels.
import { UnitState } from '../../../src/core/GameEnum';
import { withPlayer } from './samplePlayer';

/**
 * Describes village panels as pairs of a player's state and the panel's parameters, joined by
 * `withPlayer`, which applies the state when the entry is called. Buildings are keyed by seat, and
 * `unitIndex` picks the seat that a panel is about. The text after `?` tells the samples of one
 * panel apart.
 */
const hut = { 2: { level: 1 } };
/**
 * Level 3 at seat 0 replaces the level 1 that `settle` gives it by default. Seat 21 is the one
 * where `setPlayer` starts mining when a sample has `digs`.
 */
const huts = { 0: { level: 3 }, 2: { level: 5 }, 3: { level: 4 }, 21: { level: 1 } };

/**
 * Seat 22 matches the id under which `setPlayer` stores the queue and the finished pickaxes. It
 * writes that record for any player, so the building itself has to be added here.
 */
const workshop = { ...huts, 22: { level: 1 } };

/**
 * Given `items` replace the default amounts as a whole: `{ coin: 30 }` leaves the player without
 * gems, while a sample without `items` has 25000 coins and 300 gems. A `state` in a building
 * overrides the idle state, because `settle` spreads the sample's values last.
 */
export const villageSamples = {
  'prefabs/UnitSmallRepairPanel': withPlayer(
    { village: { 0: { level: 1, state: UnitState.worn } } },
    { unitIndex: '0' },
  ),
  'prefabs/UnitSmallBuildPanel': withPlayer({}, { unitIndex: '2' }),
  'prefabs/UnitSmallBuildPanel?too-dear': withPlayer({ items: { coin: 30 }, folk: 0 }, { unitIndex: '2' }),
  'prefabs/UnitSmallBuildPanel?locked': withPlayer({}, { unitIndex: '3' }),
  'prefabs/UnitSmallBuildPanel?building': withPlayer(
    { village: { 2: { level: 0, state: UnitState.build } } },
    { unitIndex: '2' },
  ),
  'prefabs/UnitSmallDetailsPanel': withPlayer({ village: huts }, { unitIndex: '2' }),
  'prefabs/UnitSmallDetailsPanel?too-dear': withPlayer({ items: { coin: 3 }, village: hut }, { unitIndex: '2' }),
  'prefabs/UnitSmallDetailsPanel?highest': withPlayer(
    { village: { 0: { level: 11 }, 2: { level: 300 } } },
    { unitIndex: '2' },
  ),
  'prefabs/UnitSmallDetails2Panel': withPlayer(
    { village: { 0: { level: 2 }, 2: { level: 5 }, 1: { level: 1 } } },
    { unitIndex: '0' },
  ),
  'prefabs/UnitSmallDetails2Panel?upgrading': withPlayer(
    { village: { 0: { level: 3, state: UnitState.upgrade } } },
    { unitIndex: '0' },
  ),
  'prefabs/UnitSmallDetails2Panel?highest': withPlayer({ village: { 0: { level: 11 } } }, { unitIndex: '0' }),
  'prefabs/UpMainUnlockTipPanel': withPlayer({}, { level: 0 }),
  'prefabs/UpMainUnlockTipPanel?second': withPlayer({}, { level: 1 }),
  'prefabs/UpMainUnlockTipPanel?no-kinds': withPlayer({}, { level: 4 }),
  'prefabs/TechnologyUpgradePanel': withPlayer({ items: { stone_tech: 480, gem: 50 }, village: huts }),
  'prefabs/TechnologyUpgradePanel?learnt': withPlayer(
    {
      items: { stone_tech: 0 },
      village: huts,
      learnt: { 'main-bless': 3, 'kindWood-auto_cut': 1, 'kindWood-collect_num_up': 5 },
    },
    { techClass: 'kindWood', techId: 'auto_cut' },
  ),
  'prefabs/UnitSmallDetailsOrePanel': withPlayer(
    { items: { pickaxe1: 2, pickaxe3: 1 }, village: huts },
    { unitIndex: '21' },
  ),
  'prefabs/UnitSmallDetailsOrePanel?digging': withPlayer(
    { items: {}, village: huts, digs: 'pickaxe0' },
    { unitIndex: '21' },
  ),
  'prefabs/UnitSmallDetailsKeyPanel': withPlayer({ village: workshop }, { unitIndex: '22' }),
  'prefabs/UnitSmallDetailsKeyPanel?making': withPlayer(
    {
      village: workshop,
      learnt: { 'key-keyBuilding_science_2': 2, 'key-keyBuilding_science_5': 3 },
      makes: ['pickaxe3', 'pickaxe1'],
      made: { pickaxe1: 2 },
    },
    { unitIndex: '22' },
  ),
  'prefabs/ShowUnitListPanel': withPlayer({ village: huts, learnt: { 'kindWood-auto_cut': 1 } }),
};
