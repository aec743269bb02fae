// Tests the core loop: fight, earn, get stronger, fight again.
import { expect, test } from 'vitest';
import { Utils } from '../../src/core/Utils';
import { enter, start } from '../start';
import { Adventurer, type RoundLine } from './Adventurer';

const ROUNDS = 5;
/** Tolerance for random differences in measured damage. */
const TOLERANCE = 0.95;

/**
 * Materials from four days with ten hours of mining each. A golden pickaxe finds one every other hour
 * (`PickaxeConfig`). Of 20 pieces two are finer metal, and two in five of the others iron (`ore_material`).
 */
const FROM_MINING = { m_iron_1: 7, m_stone_red: 4, m_stone_yellow: 4, m_stone_blue: 3, m_gold_2: 1, m_platinum_2: 1 };
/**
 * Earnings from ten sweeps a day of the stages 4 to 8: 2,160 coins each, and a material in every fourth
 * (`ChapterSweepConfig`).
 */
const FROM_SWEEPS = { coin: 86_400, m_skin_1: 4, m_scale_1: 2, m_horn_1: 2, m_bone_1: 2 };

/** Result of each formula, by its slot. */
const EQUIPMENT = {
  swoRD_IROn_1_1: { weapon: 'swoRD_IROn_1' },
  aRmor_mAopIyIfU_1_2: { shild: 'aRmor_mAopIyIfU_1' },
  oRNamENt_tIejiezHi_1_6: { ornament_1: 'oRNamENt_tIejiezHi_1' },
  ORNaMenT_TiEXIaNGLIAN_1_7: { ornament_2: 'ORNaMenT_TiEXIaNGLIAN_1' },
  // The sword that he wears is used up.
  SWORd_stEEl_1_8: { weapon: 'SWORd_stEEl_1' },
};

async function begin(): Promise<Adventurer> {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'battle');
  const player = new Adventurer(play);
  // In this fight he has a borrowed sword.
  expect(await player.fight()).toMatchObject({ result: 'won' });
  return player;
}

function expectGrowth(player: Adventurer, rounds: readonly RoundLine[]): void {
  expect(rounds.filter(({ result }) => result !== 'won')).toEqual([]);
  const hasGrown = rounds.slice(1).map((now, i) => {
    const before = rounds[i]!;
    return (
      now.level > before.level &&
      now.fightPoint > before.fightPoint &&
      now.attackDamage > TOLERANCE * before.attackDamage
    );
  });
  expect(hasGrown, JSON.stringify(rounds)).not.toContain(false);
  expect(rounds.at(-1)!.attackDamage).toBeGreaterThan(2 * rounds[0]!.attackDamage);
  expect(player.play.errors()).toEqual([]);
}

test('the earnings of each fight make the hero stronger for the next', async () => {
  const player = await begin();
  const rounds: RoundLine[] = [];
  while (rounds.length < ROUNDS) rounds.push(await player.goRound());

  expect(rounds.flatMap(({ made }) => made)).toContain('swoRD_IROn_1_1');
  expectGrowth(player, rounds);
});

test('a player with materials from some days of mining crafts and wears new equipment in each round', async () => {
  const player = await begin();
  // The guide starts another fight before it shows the bench.
  await player.goRound();
  const goods = Object.entries({ ...FROM_MINING, ...FROM_SWEEPS }).map(([id, quantity]) => ({ id, quantity }));
  Utils.getRootModel('ItemMgr')!.addItems(goods);
  const rounds: RoundLine[] = [];
  for (const formula of Object.keys(EQUIPMENT)) rounds.push(await player.goRound(formula));

  expect(rounds).toMatchObject(Object.entries(EQUIPMENT).map(([formula, worn]) => ({ made: [formula], worn })));
  expectGrowth(player, rounds);
});
