// Fight, earn, grow stronger, fight again.
import { expect, test } from 'vitest';
import { enter, start } from '../start';
import { Adventurer, type RoundLine } from './Adventurer';

const ROUNDS = 5;

test('what a fight brings makes the next one easier, round after round', async () => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'battle');
  const player = new Adventurer(play);
  // In this one he strikes with a sword that was lent to him.
  expect(await player.fight()).toMatchObject({ result: 'won' });
  const rounds: RoundLine[] = [];
  while (rounds.length < ROUNDS) rounds.push(await player.goRound());

  expect(rounds.filter(({ result }) => result !== 'won')).toEqual([]);
  expect(rounds.flatMap(({ made }) => made)).toContain('swoRD_IROn_1_1');
  const points = rounds.map(({ fightPoint }) => fightPoint);
  expect(points).toEqual([...new Set(points)].sort((a, b) => a - b));
  expect(rounds.at(-1)!.stroke).toBeGreaterThan(2 * rounds[0]!.stroke);
  expect(play.errors()).toEqual([]);
}, 300_000);
