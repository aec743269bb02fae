// Play waits for the ends and frame events of motions: a missing one is no blemish but a fight that stands still.
import pictures from 'virtual:pictures/character';
import { describe, expect, it, test } from 'vitest';
import type { FigureData, Motion } from '../../engine/figure/FigureData';
import { FigurePlayer } from '../../engine/figure/FigurePlayer';
import { tables } from '../../tables';

const figures = Object.fromEntries(
  Object.entries(import.meta.glob<FigureData>('./figures/*.ts', { eager: true, import: 'default' })).map(
    ([file, data]) => [file.slice('./figures/'.length, -'.ts'.length), data],
  ),
);
const all = Object.entries(figures);
const fighters = Object.values(tables.CharacterConfig).map((row) => ({ ...row, figure: row.prefab.split('/')[1]! }));
const foes = fighters.filter(({ type, aiInfo }) => type !== 'hero' && aiInfo !== 'AIWood');

const texts = (motion: Motion) => (motion.events ?? []).map(([, text]) => text);
const loops = (figure: string, motion: string) => figures[figure]?.motions[motion]?.plays === 0;
const ends = (figure: string, motion: string) =>
  (figures[figure]?.motions[motion]?.plays ?? 1) > 0 && motion in figures[figure]!.motions;

const skillOf = (id: string) => tables.SkillConfig[id]!;
const skillsOf = ({ skills, skillSerieses }: (typeof fighters)[number]) =>
  [
    ...(skills?.split('|') ?? []),
    ...(skillSerieses?.split('|') ?? []).flatMap((id) => tables.SkillSeriesConfig[id]!.skills.split('|')),
  ].filter((id) => id in tables.SkillConfig);

test.each(all)('%s can be drawn at every moment', (_, data) => {
  const player = new FigurePlayer(data);
  for (const name of Object.keys(data.motions)) {
    player.play(name);
    for (let i = 0; i < 5; i++) {
      player.advance(data.motions[name]!.length / 4);
      expect(player.look().parts.every(Number.isFinite), name).toBe(true);
    }
  }
  const skins = Object.values(data.skins).flatMap((skin) => Object.values(skin).map((name) => data.pictureName(name)));
  const missing = [...data.pictures, ...skins].filter((name) => name && !pictures.pictures[name]);
  expect(missing).toEqual([]);
});

test.each(all)('%s asks for sounds, marks and effects that exist, in order of time', (_, data) => {
  const known: Record<string, object> = {
    playSound: tables.SoundConfig,
    addRangeTip: tables.RangeTipConfig,
    onAttackEffect: tables.DamageEffectConfig,
    addBattleEffect: tables.BattleEffectConfig,
  };
  for (const [name, motion] of Object.entries(data.motions)) {
    const times = (motion.events ?? []).map(([at]) => at);
    expect(times, name).toEqual(times.toSorted((a, b) => a - b));
    expect(times.at(-1) ?? 0, name).toBeLessThanOrEqual(motion.length);
    for (const [operation, id] of texts(motion).map((text) => text.split('|'))) {
      if (known[operation!]) expect(known[operation!], `${name}: ${operation}`).toHaveProperty([id!]);
    }
  }
});

describe('what each state waits for', () => {
  const moving = new Set(fighters.filter(({ aiInfo }) => aiInfo !== 'AIWood').map(({ figure }) => figure));
  it.each([...moving])('%s', (figure) => {
    for (const motion of ['idle', 'walk', 'run']) expect(loops(figure, motion), motion).toBe(true);
    for (const motion of ['hit', 'float', 'stand']) expect(ends(figure, motion), motion).toBe(true);
    expect(texts(figures[figure]!.motions.hit!)).toContain('checkPause');
    // Being thrown back takes as long as the flight.
    expect(figures[figure]!.motions.float!.length).toBeCloseTo(0.6);
  });

  it.each([
    ['test_hero_1', ['dead', 'slide']],
    ['summon_hero_1', ['dead', 'slide', 'stand_up']],
    ['boss_beast_boarking', ['death']],
    ['boss_beast_chimpanzee', ['death']],
    ['boss_beast_poisoncrow', ['dead']],
    ['enemy_battle_chest_1', ['hit', 'break']],
    ['enemy_battle_chest_2', ['hit', 'break']],
    ['battle_chest_boss', ['hit', 'break', 'opening']],
    ['enemy_battle_cage_1', ['prison_hit', 'prison_out']],
    ['cat', ['away_tianshi', 'away_zhuanpan', 'away_zhaocai', 'in_hushi', 'away_hushi']],
  ])('%s also ends %j', (figure, motions) => {
    for (const motion of motions) expect(ends(figure, motion), motion).toBe(true);
  });

  it.each([
    ['enemy_battle_cage_1', ['prison_on', 'prison_ground', 'prison_idle']],
    ['npc_girl', ['npc_girl_cry', 'idle', 'run']],
    ['cat', ['idle', 'idle_tianshi', 'idle_zhuanpan', 'idle_zhaocai', 'idle_hushi', 'idle_apiao']],
  ])('%s goes on with %j', (figure, motions) => {
    for (const motion of motions) expect(loops(figure, motion), motion).toBe(true);
  });

  it('lets everybody come in the way that waves, triggers and rows ask for', () => {
    const asked = new Set(Object.values(tables.EnemyWaveConfig).flatMap(({ anim }) => anim ?? []));
    for (const { events } of Object.values(tables.TriggerConfig)) {
      for (const [name] of events?.matchAll(/\bcome_out\w*|\bjump_\d/g) ?? []) asked.add(name);
    }
    expect(asked.size).toBeGreaterThan(3);
    for (const { figure } of foes)
      for (const motion of asked) expect(ends(figure, motion), `${figure} ${motion}`).toBe(true);
    for (const { figure, comeOutAnim } of fighters)
      if (comeOutAnim) expect(ends(figure, comeOutAnim), figure).toBe(true);
  });
});

describe('attacks', () => {
  const rows = [
    ...fighters.flatMap((fighter) => skillsOf(fighter).map((id) => ({ figure: fighter.figure, ...skillOf(id) }))),
    { figure: 'test_hero_1', ...skillOf('test_hero_1_attack_1_s') },
    ...Object.entries(tables.ActiveSkillConfig).map(([id, { skillAnim, attackEffect1 }]) => ({
      figure: 'test_hero_1',
      id,
      skillAnim,
      attackEffect: attackEffect1,
    })),
  ];

  it.each(rows)('$figure: $id', ({ figure, skillAnim, attackEffect }) => {
    for (const name of skillAnim.split('|')) {
      expect(ends(figure, name), name).toBe(true);
      const events = texts(figures[figure]!.motions[name]!);
      const hits = events.filter((text) => text === 'onAttack').length;
      expect(hits).toBeGreaterThanOrEqual((attackEffect ?? '').split('|').length);
      expect(events.indexOf('attackStart')).toBeLessThan(events.indexOf('onAttack'));
      expect(events.indexOf('attackEnd')).toBeGreaterThan(events.lastIndexOf('onAttack'));
      expect(events).toContain(name.startsWith('castspell') ? 'onExtraAttack|castspell' : 'onExtraAttack|attack');
    }
  });

  it.each(Object.values(tables.UltSkillConfig))('$name strikes by itself, whatever was cast before', (row) => {
    expect(ends('test_hero_1', row.beforeAnim)).toBe(true);
    const events = texts(figures.test_hero_1!.motions[row.attackAnim]!);
    expect(events.filter((text) => text.startsWith('onAttackEffect|')).length).toBeGreaterThan(0);
    expect(events).not.toContain('onAttack');
  });
});

test('a struck chest ends as it began, since the blow is its resting motion too', () => {
  const player = new FigurePlayer(figures.enemy_battle_chest_1!);
  player.play('hit');
  const before = player.freeze().parts;
  player.advance(9);
  player.look().parts.forEach((number, i) => {
    expect(number).toBeCloseTo(before[i]!);
  });
});

test('every weapon has its own look', () => {
  const names = Object.values(tables.EquipmentNewConfig).flatMap(({ boneName }) => boneName ?? []);
  expect(names.length).toBeGreaterThan(30);
  for (const name of names) expect(figures.weapons!.skins).toHaveProperty([name]);
});
