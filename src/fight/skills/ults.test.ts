/*
 * Casts ultimate skills in a test battle and checks what they change and what they leave behind:
 * controls, HUD, pause flags, drawing order, chests, buffs and screen shakes. `startWith` places a
 * hero beside an enemy and gives the hero a skill whose table row the test can alter. A test then
 * casts, waits for some seconds or for a condition, and compares the state or the messages it has
 * collected. Listeners are attached before the cast, so that no message is missed.
 */
import { expect, test } from 'vitest';
import { startTestBattle } from '../../../test/help/testBattle';
import { GlobalEvent } from '../../core/GlobalEvent';
import { director } from '../../engine/director';
import { screen } from '../../engine/screen';
import type { UltSkillRow } from '../../tables/battle/UltSkillConfig';
import type { Hero } from '../fighters/hero/Hero';
import { BattleBox } from '../objects/BattleBox';
import { UltEffect } from './UltEffect';

/**
 * With this many hit points the enemy outlives the skill, and any damage shows as `hp < 1e9`.
 */
const FIRM = { maxHp: 1e9, antiRepel: 1e9, antiStrike: 1e9 };

/**
 * The fields in `more` override those of a real row, so a test names just what it varies. Hero and
 * enemy stand at the same depth, 100 apart.
 */
async function startWith(more: Partial<UltSkillRow>) {
  const battle = await startTestBattle({ room: 1 });
  const config = battle.get('ConfigMgr');
  const row = { ...config.getUltSkillConfig('hero_ultskill_a2')!, ...more };
  // The real row has to be read before this, because afterwards the lookup knows no id but
  // `made_up`.
  Object.assign(config, { getUltSkillConfig: (id: string) => (id === 'made_up' ? row : undefined) });
  const hero = battle.hero as Hero;
  hero.stopMove();
  hero.setLogicPosition(400, 1300);
  const enemy = await battle.place('enemy_beast_boar', { x: 500, y: 1300 }, FIRM);
  hero.ultSkill = 'made_up';
  await battle.seconds(0.5);
  return { ...battle, hero, enemy };
}

const ultAttackEffect = 'test_hero_1_attack_ult_1_1_damage';
const magicUnit = 'summon_skilleffect_lighting';

// `hits` tells whether the enemy must have lost hit points by the end. `more` supplies the unit or
// attack effect used with that script.
test.each<[script: string, hits: boolean, more?: Partial<UltSkillRow>]>([
  ['UltSkill01', true, { magicUnit }],
  ['UltSkill02', true, { ultAttackEffect }],
  ['UltSkill03', true, { magicUnit }],
  ['UltSkill04', false],
  ['UltSkill05', true],
  ['UltSkill07', false],
  ['UltSkill08', false],
  ['UltSkill15', false],
])('%s restores the controls, the HUD and the fight after its end', async (scripts, hits, more) => {
  const { hero, enemy, manager, rooms, seconds } = await startWith({ scripts, ...more });
  const control: string[] = [];
  for (const name of ['DISABLE_CTRL', 'ENABLE_CTRL', 'HIDE_ALL_BATTLE_UI', 'SHOW_ALL_BATTLE_UI'] as const)
    GlobalEvent.on(name, () => control.push(name), control);
  hero.castUltSkill();
  await seconds(8);
  // The exact list also proves that each message comes once, and that the HUD is back before the
  // player regains control.
  expect(control).toEqual(['DISABLE_CTRL', 'HIDE_ALL_BATTLE_UI', 'SHOW_ALL_BATTLE_UI', 'ENABLE_CTRL']);
  expect([hero.state, hero.spriteNode.active, manager.isPause, manager.isAiPause]).toEqual([
    'idle',
    true,
    false,
    false,
  ]);
  expect(enemy.hp < 1e9).toBe(hits);
  // Nodes without a `MagicUnit` contribute an empty list, so what remains would be units the skill
  // has left in the room.
  expect(rooms.currRoom!.charaterLayer.children.flatMap((node) => node.get('MagicUnit') ?? [])).toEqual([]);
});

test('the card of an ultimate skill is always at the same place behind the fighters, and none of them covers the hero', async () => {
  const { hero, enemy, rooms, seconds, until } = await startWith({});
  const isInFront = () => hero.node.zIndex > enemy.node.zIndex;
  const cutIn = director.root.getAllBelow(UltEffect)[0]!;
  const { card } = cutIn;
  const places: unknown[] = [];
  // One position on the left and one on the right: a card that followed the hero would give two
  // different places.
  for (const x of [100, 900]) {
    // Depth 1500 is behind the enemy's 1300, so the hero is normally drawn behind it. Being in
    // front can therefore only come from the cut-in.
    hero.setLogicPosition(x, 1500);
    await seconds(1);
    hero.castUltSkill();
    await until(() => cutIn.node.active);
    expect(card.parent).toBe(rooms.currRoom!.utlEffectPanel!.node);
    places.push(card.toScreen());
    expect(isInFront()).toBe(true);
    await until(() => !cutIn.node.active);
    expect(isInFront()).toBe(false);
    // The card is lent to the room's panel for the cut-in and must return to its own node, or the
    // next cast couldn't use it in the same way.
    expect(card.parent).toBe(cutIn.node);
    await until(() => hero.state === 'idle');
  }
  const place = { x: screen.width / 2, y: screen.height * 0.84 };
  expect(places).toEqual([place, place]);
});

test('a chest that falls during an ultimate skill does not cover its card', async () => {
  const { get, hero, until } = await startWith({});
  const cutIn = director.root.getAllBelow(UltEffect)[0]!;
  get('BattleBoxMgr').addBattleBox('s1_boss');
  const chests = () => director.root.getAllBelow(BattleBox);
  await until(() => chests().length > 0);
  // The hero's opacity comes first, then that of the chests. Comparing with two numbers also
  // proves that there is exactly one chest.
  const seen = () => [hero, ...chests()].map(({ node }) => node.opacity);
  hero.castUltSkill();
  await until(() => cutIn.node.active);
  expect(seen()).toEqual([255, 0]);
  await until(() => !cutIn.node.active);
  expect(seen()).toEqual([255, 255]);
});

test('an ultimate skill that is interrupted after its cut-in restores the HUD and the controls', async () => {
  const { hero, manager, rooms, seconds, until } = await startWith({ scripts: 'UltSkill02', ultAttackEffect });
  const shown: string[] = [];
  for (const name of ['HIDE_ALL_BATTLE_UI', 'SHOW_ALL_BATTLE_UI', 'ENABLE_CTRL'] as const)
    GlobalEvent.on(name, () => shown.push(name), shown);
  hero.castUltSkill();
  // The pause ends with the cut-in while the skill itself goes on, which is the moment to
  // interrupt it.
  await until(() => !manager.isPause);
  expect([hero.state, shown]).toEqual(['ult', ['HIDE_ALL_BATTLE_UI']]);
  hero.idle();
  await seconds(0.1);
  expect(shown).toEqual(['HIDE_ALL_BATTLE_UI', 'SHOW_ALL_BATTLE_UI', 'ENABLE_CTRL']);
  // The panel may not exist at all, which counts as inactive.
  expect([rooms.currRoom!.utlEffectPanel?.node.active ?? false, manager.isAiPause]).toEqual([false, false]);
});

test('an ultimate skill that strengthens the hero ends after its time, which an upgrade extends', async () => {
  const { hero, seconds } = await startWith({ scripts: 'UltSkill04', duration: 2 });
  const buffs: string[] = [];
  hero.onMessage('ADD_BUFF', (id) => buffs.push(`+${id}`), buffs);
  hero.onMessage('REMOVE_BUFF', (id) => buffs.push(`-${id}`), buffs);
  // Adds one second to the row's two, so the skill should last three.
  hero.setBaseProperty('ultDuration04', 1);
  const shares: number[] = [];
  GlobalEvent.on('UPDATE_ULT_SKILL_ENERGY', (share) => shares.push(share), shares);
  hero.castUltSkill();
  // The buffs must still be there after 3.5 seconds and be gone after 5.5. The cut-in takes part
  // of that time.
  await seconds(3.5);
  expect(buffs).toEqual(['+ultDrainLife05', '+wXueyaUlt']);
  await seconds(2);
  expect(buffs.slice(2)).toEqual(['-ultDrainLife05', '-wXueyaUlt']);
  // The energy bar runs from nearly full to nearly empty. Rounding to 18 accepts 175 to 184
  // updates, which fits three seconds at 60 updates each.
  expect([shares[0]! > 0.98, shares.at(-1)! < 0.02, Math.round(shares.length / 10)]).toEqual([true, true, 18]);
});

test("a falling boss shakes the screen, except during an ultimate skill's own shakes", async () => {
  const { hero, place, seconds, until } = await startWith({});
  const boss = async () => place('boss_beast_chimpanzee', { x: 600, y: 1300 });
  const [first, second] = [await boss(), await boss()];
  await seconds(2);
  const shakes: number[] = [];
  // Keeps negative strengths only, so that other shakes don't get into the list.
  GlobalEvent.on('SHAKE_SCREEN', (strength) => strength < 0 && shakes.push(strength), shakes);
  first.hp = 0;
  first.checkDead();
  await until(() => !first.isInited);
  expect(shakes).toEqual([-15]);
  second.hp = 0;
  second.checkDead();
  // Cast right after the death, so that the second boss falls while the skill is running. The list
  // must not grow.
  hero.castUltSkill();
  await until(() => !second.isInited);
  expect(shakes).toEqual([-15]);
});
