// The fight depends on the ends and frame events of animations: if one is missing, it gets stuck.
import pictures from 'virtual:pictures/character';
import { describe, expect, it, test } from 'vitest';
import { parseRange, type Range } from '../../data/cells';
import type { FigureData, Motion } from '../../engine/figure/FigureData';
import { FigurePlayer } from '../../engine/figure/FigurePlayer';
import { tables } from '../../tables';
import { rimOf } from '../battleScene/families/rangeTip';

const figures = Object.fromEntries(
  Object.entries(import.meta.glob<FigureData>('./figures/*.ts', { eager: true, import: 'default' })).map(
    ([file, data]) => [file.slice('./figures/'.length, -'.ts'.length), data],
  ),
);
const all = Object.entries(figures);
const fighters = Object.values(tables.CharacterConfig).map((row) => ({ ...row, figure: row.prefab.split('/')[1]! }));
const enemies = fighters.filter(({ type, aiInfo }) => type !== 'hero' && aiInfo !== 'AIWood');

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
    playRandomSound: tables.SoundConfig,
    tryRoarSound: tables.SoundConfig,
    onAttackEffect: tables.DamageEffectConfig,
    addBattleEffect: tables.BattleEffectConfig,
  };
  for (const [name, motion] of Object.entries(data.motions)) {
    const times = (motion.events ?? []).map(([at]) => at);
    expect(times, name).toEqual(times.toSorted((a, b) => a - b));
    expect(times.at(-1) ?? 0, name).toBeLessThanOrEqual(motion.length);
    for (const [operation, ...ids] of texts(motion).map((text) => text.split('|'))) {
      const table = known[operation!];
      if (!table) continue;
      const named = /Sound$/.test(operation!) ? ids.filter((id) => Number.isNaN(Number(id))) : ids.slice(0, 1);
      for (const id of named) expect(table, `${name}: ${operation}`).toHaveProperty([id]);
    }
  }
});

describe('what each state waits for', () => {
  const moving = new Set(fighters.filter(({ aiInfo }) => aiInfo !== 'AIWood').map(({ figure }) => figure));
  it.each([...moving])('%s', (figure) => {
    for (const motion of ['idle', 'walk', 'run']) expect(loops(figure, motion), motion).toBe(true);
    for (const motion of ['hit', 'float', 'stand']) expect(ends(figure, motion), motion).toBe(true);
    // Hit stop freezes the target in its widest pose, never upright.
    for (const motion of ['hit', 'float', 'dead', 'death'].flatMap((name) => figures[figure]!.motions[name] ?? [])) {
      const stop = motion.events?.find(([, text]) => text === 'checkPause')?.[0];
      expect(Object.keys(motion.keys!).map(Number)).toContain(stop);
    }
    // The animation takes as long as the flight.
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
    for (const { figure } of enemies)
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

describe('foes say what they will do', () => {
  // The huge boar is only in a room of training dummies.
  const rows = enemies
    .filter(({ scale }) => scale < 2)
    .flatMap((enemy) => skillsOf(enemy).map((id) => ({ ...skillOf(id), figure: enemy.figure, scale: enemy.scale })));
  const skills = [...new Map(rows.map((row) => [row.id, row])).values()];

  /** Distance that the animation has moved its figure by then, in units of the figure's own size. */
  const wayUntil = (motion: Motion, scale: number, now: number) =>
    motion.events!.reduce((way, [at, text]) => {
      const [operation, time, far] = text.split('|');
      if (operation !== 'moveCharacter' && operation !== 'skillDash') return way;
      const isDash = operation === 'skillDash';
      const share = Math.min(1, Math.max(0, (now - at) / (Number(time) / (isDash ? 1 : 1000))));
      return way + share * (Number(far) / (isDash ? scale : 1));
    }, 0);

  const holds = ({ shape, x: left, y: low, radius = 0, width = 0, height = 0 }: Range, x: number, y: number) =>
    shape === 'circle'
      ? Math.hypot(x - left, y - low) <= radius
      : x >= left && x <= left + width && y >= low && y <= low + height;

  /** Share of the attack's area that the telegraph covers, if the attacker has moved by `way` since it appeared. */
  function shareShown(mark: Range, blow: Range, way: number): number {
    let [inside, all] = [0, 0];
    for (let x = -597.5; x < 600; x += 5) {
      for (let y = -197.5; y < 200; y += 5) {
        if (!holds(blow, x, y)) continue;
        all++;
        if (holds(mark, x + way, y)) inside++;
      }
    }
    return inside / all;
  }

  const rimmed = (mark: Range): Range => {
    if (mark.shape === 'circle') return mark;
    const { x, y, width = 0, height = 0 } = mark;
    const rim = rimOf(width, height);
    return { ...mark, x: x - rim, y: y - rim, width: width + 2 * rim, height: height + 2 * rim };
  };

  it.each(skills)('$id', ({ figure, skillAnim, attackEffect, scale }) => {
    const motion = figures[figure]!.motions[skillAnim]!;
    const events = motion.events!;
    expect(Math.min(...Object.keys(motion.keys!).map(Number)), 'drawn back').toBeLessThanOrEqual(0.16);
    expect(events.find(([, text]) => /sound\|/i.test(text))![0], 'voice').toBeLessThanOrEqual(0.1);
    const effects = attackEffect.split('|').map((id) => tables.DamageEffectConfig[id]);
    // Projectiles mark their target area themselves.
    if (!effects[0]) return;
    const hits = events.filter(([, text]) => text === 'onAttack').map(([at]) => at);
    for (const [i, at] of hits.entries()) {
      const blow = parseRange((effects[i] ?? effects[0]).range)!;
      const [raised, tip] = events.findLast(([then, text]) => then < at && text.startsWith('addRangeTip|'))!;
      const mark = rimmed(parseRange(tables.RangeTipConfig[tip.split('|')[1]!]!.range)!);
      const way = wayUntil(motion, scale, at) - wayUntil(motion, scale, raised);
      expect(shareShown(mark, blow, way), `share of the struck floor that was marked at ${at}`).toBeGreaterThanOrEqual(
        0.9,
      );
      // A player in the centre sees the mark, needs 0.3 seconds to react, and walks out.
      const depth = (blow.radius ?? blow.height! / 2) * scale + 21;
      expect(at - raised, `seconds to walk out of the mark before ${at}`).toBeGreaterThanOrEqual(0.3 + depth / 300);
    }
  });

  it('and stand open afterwards', () => {
    const lastOfSeries = enemies.flatMap(({ figure, skillSerieses }) =>
      (skillSerieses?.split('|') ?? []).map((id) => ({
        figure,
        id: tables.SkillSeriesConfig[id]!.skills.split('|').at(-1)!,
      })),
    );
    for (const { figure, id } of [...lastOfSeries, ...skills.filter(({ figure }) => !figure.startsWith('boss_'))]) {
      const { length, events } = figures[figure]!.motions[skillOf(id).skillAnim]!;
      expect(length - events!.findLast(([, text]) => text === 'onAttack')![0], id).toBeGreaterThanOrEqual(0.3);
    }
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
