/*
 * Drives a `FigurePlayer` over one small figure, checking first the order of reported events and
 * ends, then the numbers that `look()` returns. `advance` moves time and reports texts without
 * computing a pose, so the pose tests call `look()` themselves, mostly through the helper `at`.
 * That call also matters for blending, since a fade starts from the bones of the last look.
 */
import { describe, expect, it } from 'vitest';
import { figure } from './FigureData';
import { FigurePlayer } from './FigurePlayer';
import { PART } from './pose';

/**
 * At rest the hand is at (10, 20), turned by 90 degrees, so the tip's offset (5, 0) points up and
 * ends at (10, 25).
 */
const arm = figure({
  pictures: 'arm',
  bones: { root: [null, 10, 0], hand: ['root', 0, 20, 90], tip: ['hand', 5, 0] },
  slots: ['root', { name: 'weapon1', bone: 'hand', picture: null }, 'tip'],
  skins: { gold: { tip: 'gold-tip' } },
  motions: {
    wave: {
      length: 1,
      plays: 0,
      events: [[0.5, 'half']],
      keys: { 0: { hand: -90 }, 0.5: { hand: 0 } },
    },
    strike: {
      length: 1,
      events: [
        [0, 'start'],
        [0.4, 'hit|1'],
        [1, 'last'],
      ],
      keys: { 0.5: { root: { x: 10, scale: 2 } } },
      slots: { tip: [[0.5, 0.5]] },
    },
  },
});

function watch(player: FigurePlayer, onEvent?: (text: string) => void) {
  const seen: string[] = [];
  const step = (seconds: number) => {
    player.advance(
      seconds,
      (text) => {
        seen.push(text);
        onEvent?.(text);
      },
      (name, over) => seen.push(over ? `${name} over` : `${name} round`),
    );
    // Empties the list while returning it, so each expectation sees only what its own step
    // reported.
    return seen.splice(0);
  };
  return step;
}

describe('motions in time', () => {
  it('reports every event that a step passes in order, and the end last', () => {
    const player = new FigurePlayer(arm);
    const step = watch(player);
    expect(player.play('nothing')).toBe(false);
    expect(player.play('strike')).toBe(true);
    // A step of 0 returns early, so even the event at second 0 waits for time to pass.
    expect(step(0)).toEqual([]);
    expect(step(0.01)).toEqual(['start']);
    expect(step(5)).toEqual(['hit|1', 'last', 'strike over']);
    expect(step(5)).toEqual([]);
    player.play('strike', { speed: 2, times: 2 });
    // 0.5 seconds at speed 2 fill the whole length of 1. The second round starts with clock 0,
    // which already makes `start` due.
    expect(step(0.5)).toEqual(['start', 'hit|1', 'last', 'strike round', 'start']);
    expect(step(0.5)).toEqual(['hit|1', 'last', 'strike over']);
    player.play('strike', { speed: -1 });
    // Backwards, an event is due at length minus its time: `last` at 0, `hit|1` at 0.6, and
    // `start` only at 1.
    expect(step(0.7)).toEqual(['last', 'hit|1']);
  });

  it('reports each round of a repeating motion', () => {
    const player = new FigurePlayer(arm);
    const step = watch(player);
    player.play('wave');
    expect(step(2.6)).toEqual(['half', 'wave round', 'half', 'wave round', 'half']);
    expect(player.playing).toBe(true);
  });

  it('stops reporting the old motion once a handler has started another', () => {
    const player = new FigurePlayer(arm);
    const step = watch(player, (text) => text === 'hit|1' && player.play('wave'));
    player.play('strike');
    expect(step(9)).toEqual(['start', 'hit|1']);
    // The new motion begins at clock 0; what was left of the 9 seconds isn't carried over.
    expect(step(0.4)).toEqual([]);
    expect(step(0.1)).toEqual(['half']);
  });

  it('pauses at time scale 0, also for a motion started meanwhile', () => {
    const player = new FigurePlayer(arm);
    const step = watch(player);
    player.timeScale = 0;
    player.play('strike');
    expect(step(3)).toEqual([]);
    player.timeScale = 1;
    expect(step(0.1)).toEqual(['start']);
  });
});

describe('poses', () => {
  // Matrix and opacity of one part. Adding 0 turns -0 into 0, which `toEqual` would tell apart.
  const at = (player: FigurePlayer, part: number) =>
    Array.from(player.look().parts.slice(part * PART, part * PART + 7), (n) => Math.round(n * 100) / 100 + 0);

  it('places parts by their bones, and blends from the last visible pose', () => {
    const player = new FigurePlayer(arm);
    expect(at(player, 2)).toEqual([0, 1, -1, 0, 10, 25, 1]);
    player.play('wave', { fade: 0.5 });
    expect(at(player, 2)).toEqual([0, 1, -1, 0, 10, 25, 1]);
    player.advance(1);
    // The finished round has ended the fade, and -90 cancels the hand's rest angle, so the tip
    // lies at (10 + 5, 20).
    expect(at(player, 2)).toEqual([1, 0, 0, 1, 15, 20, 1]);
    player.play('strike', { fade: 0 });
    player.advance(0.5);
    // Root moves to x 20 and doubles its children's offsets: 2 × 20 + 2 × 5 = 50.
    expect(at(player, 2)).toEqual([0, 2, -2, 0, 20, 50, 0.5]);
  });

  it('starts from rest after a reset, and reports nothing more of the old motion', () => {
    const player = new FigurePlayer(arm);
    const step = watch(player);
    player.play('strike', { fade: 0 });
    player.advance(0.5);
    player.look();
    player.reset();
    expect(step(9)).toEqual([]);
    player.play('wave', { fade: 0.5 });
    // At clock 0 the fade shows only its starting pose. Without the reset, that would be the
    // strike's root at x 20 with scale 2.
    expect(at(player, 0)).toEqual([1, 0, 0, 1, 10, 0, 1]);
  });

  it('attaches another figure to a slot, moves it along, and keeps frozen poses unchanged', () => {
    const player = new FigurePlayer(arm);
    const guest = figure({ pictures: 'sword', bones: { blade: [null, 3, 0] }, slots: ['blade'] });
    player.skin('gold');
    expect(player.attach('weapon1', guest)).toBe(true);
    const { pictures, parts } = player.look();
    // The guest's pictures are appended to the list, but its part is drawn right after its slot,
    // so the indices run 0, 1, 3, 2.
    const shown = [0, 1, 2, 3].map((i) => pictures[parts[i * PART + PART - 1]!]);
    expect(shown).toEqual(['arm/root', '', 'sword/blade', 'arm/gold-tip']);
    expect(at(player, 2)).toEqual([0, 1, -1, 0, 10, 23, 1]);

    const frozen = player.freeze();
    player.play('strike', { fade: 0 });
    player.advance(0.5);
    expect(at(player, 2)[4]).toBe(20);
    // `look()` refills the same array while a figure is attached; only the copy keeps the old x.
    expect(frozen.parts[2 * PART + 4]).toBe(10);
    player.attach('weapon1', undefined);
    expect(player.look().add).toHaveLength(3);
  });
});
