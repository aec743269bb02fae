// Phases of a room, in order. Rooms skip those that they don't need.
export const ROOM_PHASES = [
  /** The scenery is being built, or the player chooses an upgrade. */
  'init',
  /** More enemies will come. */
  'running',
  /** All enemies have come. */
  'lastWave',
  /** No enemies are left, though the last ones may still be dying. */
  'won',
  /** The last enemies have faded, or the player attacks again: the chest comes, and cages can be hit. */
  'over',
  /** Last room only: nothing is left to hit, and the hero cheers until the result panel opens. */
  'stageWon',
  /** Other rooms: nothing is left to do, and the room ends as soon as the hero runs out of it. */
  'wayFree',
  /** The hero leaves while the banner is shown; in the last room the result panel opens. */
  'finished',
  /** The screen is dark until the next room is ready. */
  'left',
] as const;

export type RoomPhase = (typeof ROOM_PHASES)[number];
