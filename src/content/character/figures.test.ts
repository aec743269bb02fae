// The fight depends on the ends and frame events of animations: if one is missing, it gets stuck.
import pictures from 'virtual:pictures/character';
import { describe, expect, it, test } from 'vitest';
import { parseRange, type Range } from '../../data/cells';
import type { FigureData, Motion } from '../../engine/figure/FigureData';
import { FigurePlayer } from '../../engine/figure/FigurePlayer';
import { tables } from '../../tables';
import { withRim } from '../battleScene/families/rangeTip';

/**
 * Maps the file name to its figure: './figures/cat.ts' becomes 'cat'. The glob is eager, so a new
 * figure file is tested without being listed here.
 */
const figures = Object.fromEntries(
  Object.entries(import.meta.glob<FigureData>('./figures/*.ts', { eager: true, import: 'default' })).map(
    ([file, data]) => [file.slice('./figures/'.length, -'.ts'.length), data],
  ),
);
const all = Object.entries(figures);
/**
 * The second section of the prefab path is the name of the figure file. Several rows may share one
 * figure.
 */
const fighters = Object.values(tables.CharacterConfig).map((row) => ({ ...row, figure: row.prefab.split('/')[1]! }));
const enemies = fighters.filter(({ type, aiInfo }) => type !== 'hero' && aiInfo !== 'AIWood');

const texts = (motion: Motion) => (motion.events ?? []).map(([, text]) => text);
/**
 * `plays: 0` means that a motion repeats for ever. A missing figure or motion gives undefined
 * here, so it doesn't count as a loop.
 */
const loops = (figure: string, motion: string) => figures[figure]?.motions[motion]?.plays === 0;
/**
 * Without `plays` a motion runs once, so the default is 1. A missing motion gets that default too,
 * which is why its name is looked up as well.
 */
const ends = (figure: string, motion: string) =>
  (figures[figure]?.motions[motion]?.plays ?? 1) > 0 && motion in figures[figure]!.motions;

const skillOf = (id: string) => tables.SkillConfig[id]!;
/**
 * Collects the single skills and those inside series, both separated by '|'. Ids without a row in
 * `SkillConfig` are dropped, and an id that occurs in both places is returned twice.
 */
const skillsOf = ({ skills, skillSerieses }: (typeof fighters)[number]) =>
  [
    ...(skills?.split('|') ?? []),
    ...(skillSerieses?.split('|') ?? []).flatMap((id) => tables.SkillSeriesConfig[id]!.skills.split('|')),
  ].filter((id) => id in tables.SkillConfig);

test.each(all)('%s has all its pictures, and valid positions at any time', (_, data) => {
  // One player goes through all motions, so each starts from whatever the last one left behind, as
  // in a fight.
  const player = new FigurePlayer(data);
  for (const name of Object.keys(data.motions)) {
    player.play(name);
    // Five steps of a quarter look at the motion at 1/4, 2/4, 3/4, 4/4 and 5/4 of its length. The
    // last one lies beyond the end, where a motion stops or starts again.
    for (let i = 0; i < 5; i++) {
      player.advance(data.motions[name]!.length / 4);
      // `Number.isFinite` converts nothing, so undefined and NaN both fail.
      expect(player.look().parts.every(Number.isFinite), name).toBe(true);
    }
  }
  const skins = Object.values(data.skins).flatMap((skin) => Object.values(skin).map((name) => data.pictureName(name)));
  // Empty names are allowed and skipped. Comparing the list with an empty one makes a failure
  // print every missing picture at once.
  const missing = [...data.pictures, ...skins].filter((name) => name && !pictures.pictures[name]);
  expect(missing).toEqual([]);
});

test.each(all)('the events of %s are in order of time and name existing sounds, marks and effects', (_, data) => {
  // The table in which each operation looks up its id. Operations that aren't listed here are not
  // checked.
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
    // Events at the same time are fine, because sorting keeps their order.
    expect(times, name).toEqual(times.toSorted((a, b) => a - b));
    expect(times.at(-1) ?? 0, name).toBeLessThanOrEqual(motion.length);
    for (const [operation, ...ids] of texts(motion).map((text) => text.split('|'))) {
      const table = known[operation!];
      if (!table) continue;
      // Sound operations may name several sounds and also carry numbers, so all ids that aren't
      // numbers are checked. For the others only the first value is an id, and the rest are
      // settings.
      const named = /Sound$/.test(operation!) ? ids.filter((id) => Number.isNaN(Number(id))) : ids.slice(0, 1);
      // The id is passed in an array, because a plain string with a dot would be read as a path.
      for (const id of named) expect(table, `${name}: ${operation}`).toHaveProperty([id]);
    }
  }
});

describe('motions that the fight waits for end, and others loop', () => {
  // A set, because fighters that share a figure would otherwise repeat the same test.
  const moving = new Set(fighters.filter(({ aiInfo }) => aiInfo !== 'AIWood').map(({ figure }) => figure));
  it.each([...moving])('%s', (figure) => {
    for (const motion of ['idle', 'walk', 'run']) expect(loops(figure, motion), motion).toBe(true);
    for (const motion of ['hit', 'float', 'stand']) expect(ends(figure, motion), motion).toBe(true);
    // Hit stop freezes the target in its widest pose, never upright.
    for (const motion of ['hit', 'float', 'dead', 'death'].flatMap((name) => figures[figure]!.motions[name] ?? [])) {
      // The time of the `checkPause` event must be exactly that of a key, or the freeze would show
      // a pose between two keys. A motion without the event gives undefined and fails too. Motions
      // that the figure lacks have already been dropped by `flatMap`.
      const stop = motion.events?.find(([, text]) => text === 'checkPause')?.[0];
      expect(Object.keys(motion.keys!).map(Number)).toContain(stop);
    }
    // The motion takes as long as the movement through the air.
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
  ])('%s: %j end', (figure, motions) => {
    for (const motion of motions) expect(ends(figure, motion), motion).toBe(true);
  });

  it.each([
    ['enemy_battle_cage_1', ['prison_on', 'prison_ground', 'prison_idle']],
    ['npc_girl', ['npc_girl_cry', 'idle', 'run']],
    ['cat', ['idle', 'idle_tianshi', 'idle_zhuanpan', 'idle_zhaocai', 'idle_hushi', 'idle_apiao']],
  ])('%s: %j loop', (figure, motions) => {
    for (const motion of motions) expect(loops(figure, motion), motion).toBe(true);
  });

  it('enemies have all entrances that waves, triggers and table rows name', () => {
    // Gathers the names of entrances from the waves and from the text of the trigger events, where
    // they are found by pattern.
    const asked = new Set(Object.values(tables.EnemyWaveConfig).flatMap(({ anim }) => anim ?? []));
    for (const { events } of Object.values(tables.TriggerConfig)) {
      for (const [name] of events?.matchAll(/\bcome_out\w*|\bjump_\d/g) ?? []) asked.add(name);
    }
    // Guards the loops below: if the pattern or the columns stopped matching, the set would be
    // empty and the test would pass without checking anything.
    expect(asked.size).toBeGreaterThan(3);
    // Each enemy is checked for every entrance, not only for those it uses now, so tables can
    // combine them freely.
    for (const { figure } of enemies)
      for (const motion of asked) expect(ends(figure, motion), `${figure} ${motion}`).toBe(true);
    for (const { figure, comeOutAnim } of fighters)
      if (comeOutAnim) expect(ends(figure, comeOutAnim), figure).toBe(true);
  });
});

describe('attacks', () => {
  // Brings three sources into one shape: skills of fighters, one hero attack that is named by
  // hand, and active skills, whose effect column is called `attackEffect1`.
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
    // One skill may name several motions, and each has to meet all the conditions by itself.
    for (const name of skillAnim.split('|')) {
      expect(ends(figure, name), name).toBe(true);
      const events = texts(figures[figure]!.motions[name]!);
      const hits = events.filter((text) => text === 'onAttack').length;
      // Each effect needs a hit of its own. Without effects, the empty text still splits into one
      // piece, so at least one hit is required.
      expect(hits).toBeGreaterThanOrEqual((attackEffect ?? '').split('|').length);
      expect(events.indexOf('attackStart')).toBeLessThan(events.indexOf('onAttack'));
      // Compared with the last hit, so that no hit falls after the end of the attack. A missing
      // `attackEnd` has index -1 and fails, because there is at least one hit.
      expect(events.indexOf('attackEnd')).toBeGreaterThan(events.lastIndexOf('onAttack'));
      expect(events).toContain(name.startsWith('castspell') ? 'onExtraAttack|castspell' : 'onExtraAttack|attack');
    }
  });

  it.each(Object.values(tables.UltSkillConfig))('$name has attack effects of its own', (row) => {
    expect(ends('test_hero_1', row.beforeAnim)).toBe(true);
    const events = texts(figures.test_hero_1!.motions[row.attackAnim]!);
    // These attacks name the effect in the event itself. `onAttack` carries no id, so it must not
    // appear in them.
    expect(events.filter((text) => text.startsWith('onAttackEffect|')).length).toBeGreaterThan(0);
    expect(events).not.toContain('onAttack');
  });
});

describe('enemies warn before each attack, and leave time to dodge', () => {
  // The huge boar is only in a room of training dummies.
  const rows = enemies
    .filter(({ scale }) => scale < 2)
    .flatMap((enemy) => skillsOf(enemy).map((id) => ({ ...skillOf(id), figure: enemy.figure, scale: enemy.scale })));
  // One row for each skill id. If several enemies share a skill, the last one provides the figure
  // and the scale.
  const skills = [...new Map(rows.map((row) => [row.id, row])).values()];

  /** Distance that the motion has moved the figure at second `now`, in units of the unscaled figure. */
  const distanceAt = (motion: Motion, scale: number, now: number) =>
    motion.events!.reduce((distance, [at, text]) => {
      // The text holds the operation, its duration and its length. `moveCharacter` counts in
      // milliseconds and unscaled units, `skillDash` in seconds and units of the field, hence the
      // two divisions.
      const [operation, time, length] = text.split('|');
      if (operation !== 'moveCharacter' && operation !== 'skillDash') return distance;
      const isDash = operation === 'skillDash';
      // Limited to 0 before the movement starts and 1 after it ends. A `moveCharacter` of 200 ms
      // over 50 units that starts at 0.3 has share 0.5 at 0.4, which adds 25.
      const share = Math.min(1, Math.max(0, (now - at) / (Number(time) / (isDash ? 1 : 1000))));
      return distance + share * (Number(length) / (isDash ? scale : 1));
    }, 0);

  // For a circle, x and y are the centre; for a rectangle, they are the corner with the lowest
  // values. Points on the border count as inside.
  const holds = ({ shape, x: left, y: low, radius = 0, width = 0, height = 0 }: Range, x: number, y: number) =>
    shape === 'circle'
      ? Math.hypot(x - left, y - low) <= radius
      : x >= left && x <= left + width && y >= low && y <= low + height;

  /** Share of `hitArea` that the mark covers, if the attacker has moved by `distance` since the mark appeared. */
  function markedShare(mark: Range, hitArea: Range, distance: number): number {
    // Counts points on a grid, which works for any pair of shapes. The points are the centres of
    // squares of 5 units, 240 by 80 of them, so parts of a hit area beyond 600 to the side or 200
    // up and down are ignored. If no point lies in the hit area, the result is NaN and the
    // comparison fails.
    let [inside, all] = [0, 0];
    for (let x = -597.5; x < 600; x += 5) {
      for (let y = -197.5; y < 200; y += 5) {
        if (!holds(hitArea, x, y)) continue;
        all++;
        // The mark stays where it appeared while the hit area travels with the attacker. After a
        // move of 50, a point hit at x 100 lies at 150 as seen from the mark.
        if (holds(mark, x + distance, y)) inside++;
      }
    }
    return inside / all;
  }

  it.each(skills)('$id', ({ figure, skillAnim, attackEffect, scale }) => {
    const motion = figures[figure]!.motions[skillAnim]!;
    const events = motion.events!;
    expect(Math.min(...Object.keys(motion.keys!).map(Number)), 'wind-up').toBeLessThanOrEqual(0.16);
    // Finds the first event of any sound operation, whatever its capitals. An attack without a
    // sound fails here as well.
    expect(events.find(([, text]) => /sound\|/i.test(text))![0], 'voice').toBeLessThanOrEqual(0.1);
    const effects = attackEffect.split('|').map((id) => tables.DamageEffectConfig[id]);
    // Projectiles mark their target area themselves.
    if (!effects[0]) return;
    const hits = events.filter(([, text]) => text === 'onAttack').map(([at]) => at);
    for (const [i, at] of hits.entries()) {
      // With more hits than effects, the remaining hits use the range of the first effect.
      const hitArea = parseRange((effects[i] ?? effects[0]).range)!;
      // The latest mark strictly before the hit counts, so several hits may share one. A hit
      // without any mark before it breaks the test.
      const [shownAt, tip] = events.findLast(([then, text]) => then < at && text.startsWith('addRangeTip|'))!;
      const mark = withRim(parseRange(tables.RangeTipConfig[tip.split('|')[1]!]!.range)!);
      // Only movement between the appearance of the mark and the hit matters; what came before has
      // already shifted the mark.
      const distance = distanceAt(motion, scale, at) - distanceAt(motion, scale, shownAt);
      expect(
        markedShare(mark, hitArea, distance),
        `marked share of the area that is hit at ${at}`,
      ).toBeGreaterThanOrEqual(0.9);
      // A player in the centre sees the mark, needs 0.3 seconds to react, and walks out.
      const depth = (hitArea.radius ?? hitArea.height! / 2) * scale + 21;
      // With a radius of 100 at scale 1, the way out is 121 units, which takes 0.4 seconds at 300
      // units a second. Together with the reaction the mark must show for at least 0.7 seconds.
      // For a rectangle the way out is half its height.
      expect(at - shownAt, `seconds to walk out of the mark before ${at}`).toBeGreaterThanOrEqual(0.3 + depth / 300);
    }
  });

  it('enemies do nothing for 0.3 s after their last hit', () => {
    // Only the last skill of a series is followed by a pause; the ones before it may run into the
    // next.
    const lastOfSeries = enemies.flatMap(({ figure, skillSerieses }) =>
      (skillSerieses?.split('|') ?? []).map((id) => ({
        figure,
        id: tables.SkillSeriesConfig[id]!.skills.split('|').at(-1)!,
      })),
    );
    // Single skills of bosses are exempt, but the last skill of a boss series is not.
    for (const { figure, id } of [...lastOfSeries, ...skills.filter(({ figure }) => !figure.startsWith('boss_'))]) {
      const { length, events } = figures[figure]!.motions[skillOf(id).skillAnim]!;
      expect(length - events!.findLast(([, text]) => text === 'onAttack')![0], id).toBeGreaterThanOrEqual(0.3);
    }
  });
});

test('the hit motion of a chest ends in its first pose, because a chest also rests in it', () => {
  // `hit` plays once, as tested above, so a large step leaves the figure in its last pose. Each
  // number must match the first pose to about 0.005, otherwise the chest would jump when the
  // motion starts again.
  const player = new FigurePlayer(figures.enemy_battle_chest_1!);
  player.play('hit');
  const before = player.freeze().parts;
  player.advance(9);
  player.look().parts.forEach((number, i) => {
    expect(number).toBeCloseTo(before[i]!);
  });
});

test('every weapon has a skin', () => {
  const names = Object.values(tables.EquipmentNewConfig).flatMap(({ boneName }) => boneName ?? []);
  // Makes sure that the names were really read from the table, because the loop below would pass
  // with an empty list.
  expect(names.length).toBeGreaterThan(30);
  for (const name of names) expect(figures.weapons!.skins).toHaveProperty([name]);
});
