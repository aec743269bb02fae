/*
 * Checks how cards are drawn for an offer, and how `TCOMgr` turns chosen cards into buffs. The
 * tests of drawing call `drawOffer` and `drawAgain` on a small invented list with scripted picks,
 * rolls and weights, so that each expected result is exact. The others start a test battle or game
 * and drive the manager mostly through global events, comparing the buff events, the panels opened
 * and the callbacks run with what is expected.
 */
import { expect, test } from 'vitest';
import { startTestBattle } from '../../test/help/testBattle';
import { startTestGame } from '../../test/help/testGame';
import { GlobalEvent } from '../core/GlobalEvent';
import { provideUi } from '../core/ui';
import { log } from '../engine/log';
import './adventure.names';
import { TCOMgr } from './TCOMgr';
import { drawAgain, drawOffer, type RandomSource } from './tcoOffer';
import type { UpgradeChoice } from './types';

const choice = (id: string, kind: '' | 'rare' | 'video' = '', damageTags?: string): UpgradeChoice => ({
  id,
  weight: 1,
  isRare: kind === 'rare',
  isVideo: kind === 'video',
  damageTags,
});

/** Takes the first entries of a list, and rolls the given numbers. */
const dice = (...rolls: number[]): RandomSource => ({
  // Taking from the front makes the order of the list decide the result, so "a b c" stands for an
  // ordinary draw.
  pick: (list, count) => list.slice(0, count),
  // Each roll uses up one number, and `undefined` comes out once they run out. A case therefore
  // lists the numbers that its draw depends on.
  roll: () => rolls.shift()!,
});

/**
 * The order matters, since picks come from the front: "ice" stands before "fire", so finding
 * "fire" proves that the tag was checked and not just the position.
 */
const OPTIONS = [
  ...['a', 'b', 'c', 'd'].map((id) => choice(id)),
  choice('R', 'rare'),
  choice('ice', 'video', 'ice'),
  choice('fire', 'video', 'fire'),
];
const fire = ({ damageTags }: UpgradeChoice) => damageTags === 'fire';

// The limit is inclusive: with a chance of 200, a roll of 200 still brings the rare card and 201
// doesn't.
test.each([
  ['three normal cards', {}, dice(), 'a b c'],
  ['a rare card if the random number is low enough', { rareChance: 200 }, dice(200, 2), 'a b R'],
  ['no rare card if the random number is too high', { rareChance: 200 }, dice(201), 'a b c'],
  ['a card for a video that suits the skill', { suits: fire }, dice(), 'a fire c'],
  ["the room's cards first, and then none for a video", { pool: [choice('x')], suits: fire }, dice(), 'x b c'],
])('an offer has %s', (_, wish, dice, expected) => {
  expect(
    drawOffer(OPTIONS, wish, dice)
      .map(({ id }) => id)
      .join(' '),
  ).toBe(expected);
});

test('a refreshed offer always has a rare card, and is filled up if there are too few cards', () => {
  const ids = (options: UpgradeChoice[]) => {
    // Created anew for each call, because `shift` empties the list and the second draw needs its
    // own three weights.
    const weights = [3, 1, 2];
    return drawAgain(options, OPTIONS, {}, dice(), () => weights.shift()!).map(({ id }) => id);
  };
  expect(ids(OPTIONS)).toEqual(['a', 'b', 'R']);
  // A single card is too few, so "a" and "b" are taken from `OPTIONS`, while "z" stays in the
  // offer.
  expect(ids([choice('z')])).toEqual(['a', 'b', 'z']);
});

// Swapping the two weights swaps "R" and "a", while "fire" keeps the middle place in both cases.
test.each([
  [[1, 2], 'R fire a'],
  [[2, 1], 'a fire R'],
])('the card for a video never replaces the rare card: %j', (weights, expected) => {
  const cards = drawAgain(OPTIONS, OPTIONS, { suits: fire }, dice(), () => weights.shift()!);
  expect(cards.map(({ id }) => id).join(' ')).toBe(expected);
});

test("the revival upgrade isn't offered to a hero who has it or has used it", async () => {
  const { hero, get, seconds } = await startTestBattle({ managers: { TCOMgr } });
  const isSold = () => get('TCOMgr').canShowTcoOptions('tco_skill_DivineBless');
  expect(isSold()).toBe(true);
  hero.addBuff('Wbuff_Resurrection');
  expect(isSold()).toBe(false);
  // Enough damage to kill the hero, so that positive health a second later shows that the revival
  // was used up.
  hero.receiveDamage(hero, { damage: 1e6 });
  await seconds(1);
  expect([hero.hp > 0, isSold()]).toEqual([true, false]);
});

async function startUpgrades() {
  const game = await startTestGame({}, { TCOMgr });
  const upgrades = game.get('TCOMgr');
  const buffs: string[] = [];
  // The listeners are added before the load events, so buffs given while loading would be recorded
  // too. An entry reads "+id:count" or "-id:count".
  GlobalEvent.on('HERO_ADD_BUFF', (id, count) => buffs.push(`+${id}:${count}`), buffs);
  GlobalEvent.on('HERO_REMOVE_BUFF', (id, count) => buffs.push(`-${id}:${count}`), buffs);
  GlobalEvent.emit('LOAD_ALL_MODULE_DATA');
  GlobalEvent.emit('PLAYER_DATA_LOADED');
  return { game, upgrades, buffs };
}

test("an upgrade's new level replaces the buffs of the old one, and a resumed run restores them", async () => {
  const { upgrades, buffs } = await startUpgrades();
  const take = (id: string) => GlobalEvent.emit('PLAYER_CHOSEN_TCO_ITEM', id);
  take('tco_skill_AttackUp');
  take('tco_skill_AttackUp');
  // `splice(0)` also empties the list, so the next check sees new events alone. Level 2 first
  // takes away the single buff of level 1, then adds two.
  expect(buffs.splice(0)).toEqual(['+Wbuff_Damage_5:1', '-Wbuff_Damage_5:1', '+Wbuff_Damage_5:2']);
  take('tco_skill_AddHp');
  take('tco_skill_AddHp');
  // The second choice leaves no event, because this upgrade can't rise any further.
  expect(buffs.splice(0)).toEqual(['+Wbuff_AddHp_20:1']);
  expect(upgrades.canShowTcoOptions('tco_skill_AddHp')).toBe(false);

  const { tcoChosenList, tcoLevelList } = structuredClone({
    tcoChosenList: upgrades.tcoChosenList,
    tcoLevelList: upgrades.tcoLevelList,
  });
  // The saved value isn't the plain level, so it has to go back through `setTcoInfo` rather than
  // be read directly.
  expect(tcoLevelList.tco_skill_AttackUp).not.toBe(2);
  upgrades.setTcoInfo(tcoChosenList, tcoLevelList);
  // Restoring adds the full count at once, without passing through level 1.
  expect(buffs).toEqual(['+Wbuff_Damage_5:2', '+Wbuff_AddHp_20:1']);
});

test('the same seed offers the same cards, and the fight continues if none can be offered', async () => {
  const { upgrades } = await startUpgrades();
  const offers: unknown[] = [];
  let done = 0;
  provideUi({
    openPanel: (_, params) => {
      offers.push((params!.choices as UpgradeChoice[]).map(({ id }) => id));
      // Closes the panel at once without a choice, which still has to run the callback of the
      // offer.
      params!.failCallback!();
    },
  });
  const offer = () => GlobalEvent.emit('START_TCO', undefined, () => done++, 500);
  for (let i = 0; i < 2; i++) {
    // The seed is set again before each offer, so both draws start from the same point.
    GlobalEvent.emit('BATTLE_RANDOM_SEED_CHANGED', 1767585600);
    offer();
  }
  expect(offers[1]).toEqual(offers[0]);
  expect(offers[0]).toHaveLength(3);
  const calls: unknown[] = [];
  GlobalEvent.on('ON_CHOSEN_TCO_ITEM', (...choice) => calls.push(choice), calls);
  const others = upgrades.refreshChoices()!;
  GlobalEvent.emit('PLAYER_CHOSEN_TCO_ITEM', others[0]!.id);
  expect(calls).toEqual([[others, others[0]!.id]]);
  upgrades.allOptionsList = ['tco_skill_AttackUp', 'gone'];
  offer();
  // The third offer opens no panel, so `offers` stays at 2, yet its callback runs and `done`
  // reaches 3.
  expect([offers.length, done]).toEqual([2, 3]);
  log.clear();
});
