// The busy picture that is measured: fighters that run, things that fly about, numbers that change in every frame.
// This file says what moves how; `busyBattle.ts` shows it with our engine, `bareBattle.ts` with PixiJS alone.

export const FIGHTERS = 20;
export const FLYING = 200;
export const NUMBERS = 60;

/** The parts of a fighter, back to front: the picture, the part it hangs from, where, and how far it swings. */
export const PARTS = [
  ['cape', 'torso', 2, 40, 16],
  ['hair-back', 'head', 0, 0, 6],
  ['arm-far', 'torso', 15, 36, 30],
  ['fore-far', 'arm-far', 0, -13, 20],
  ['leg-far', 'torso', 11, 0, 38],
  ['foot-far', 'leg-far', 0, -26, 14],
  ['leg-near', 'torso', -11, 0, -38],
  ['foot-near', 'leg-near', 0, -26, -14],
  ['torso', null, 0, 40, 4],
  ['head', 'torso', 0, 46, 5],
  ['face', 'head', 0, 0, 0],
  ['hair-front', 'head', 0, 0, 3],
  ['arm-near', 'torso', -17, 35, -30],
  ['fore-near', 'arm-near', 0, -13, -20],
] as const;

/** Seconds of two steps. */
export const STEPS = 0.6;

export const fighterPlace = (i: number) => ({ x: 90 + (i % 5) * 135, y: 480 + Math.floor(i / 5) * 140 });
export const flyingStart = (i: number) => ({ x: (i * 97) % 720, y: 100 + ((i * 61) % 1000) });
export const flyingSpeed = (i: number) => ({ x: ((i * 37) % 200) - 100, y: ((i * 53) % 160) - 80, spin: (i % 7) * 40 });
export const numberPlace = (i: number) => ({ x: 60 + (i % 6) * 120, y: 160 + Math.floor(i / 6) * 100 });
export const numberAt = (i: number, frame: number) => String(1000 + ((i * 379 + frame * 7) % 9000));

export const wrap = (value: number, size: number) => (value < 0 ? value + size : value > size ? value - size : value);
