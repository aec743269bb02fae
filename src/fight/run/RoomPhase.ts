// The steps of a room's life, in order. A room leaves out those that it has no need of.
export const ROOM_PHASES = [
  /** Its land is being built, or the player chooses an upgrade. */
  'init',
  /** Somebody is still to come. */
  'running',
  /** All who were to come are there. */
  'lastWave',
  /** Nobody is left to fight, though the last ones may still be falling. */
  'won',
  /** They have faded, or the player strikes on: the chest comes, and blows reach the cages. */
  'over',
  /** In the last room: nothing is left to strike, and the hero cheers until the result comes. */
  'stageWon',
  /** In all others: nothing is left to do, and the room ends at once when the hero runs out of it. */
  'wayFree',
  /** The hero is on her way out while the banner is read; in the last room the result comes. */
  'finished',
  /** It darkens, until the next room is there. */
  'left',
] as const;

export type RoomPhase = (typeof ROOM_PHASES)[number];
