// The fight depends on the ends and events of these clips: if one is missing, a room never ends.
import pictures from 'virtual:pictures/battleScene';
import { beforeAll, describe, expect, it, test } from 'vitest';
import { RoomEventExecutor } from '../../fight/script/RoomEventExecutor';
import '../../boot/bundles';
import { Define } from '../../core/Define';
import { allAssets, getAsset, loadBundle } from '../../engine/bundles';
import type { Clip } from '../../engine/clip';
import { director } from '../../engine/director';
import { HeadlessHost } from '../../engine/host/headless';
import { setHost } from '../../engine/host/host';
import { log } from '../../engine/log';
import type { Node } from '../../engine/node';
import { Pool } from '../../engine/pool';
import { Label } from '../../engine/visuals/Label';
import { Particles } from '../../engine/visuals/Particles';
import { ClipPlayer } from '../../engine/widgets/ClipPlayer';
import { tables } from '../../tables';
import { Scenery } from './rooms/Scenery';

/**
 * Builds the prefabs of the battle scene on a headless host and holds them against the config
 * tables. Most tests take a table row, build its prefab with make or clipOf, and ask ends and
 * attacks whether the clip stops and how often it hits. Two others play nodes on the stage, and
 * the room test waits for scenery. Host, director and log are shared, so a test clears the log
 * before it asserts its lines. Tables are read while tests are being collected, before beforeAll
 * runs, so they must be filled on import.
 */
const host = new HeadlessHost();

beforeAll(async () => {
  setHost(host);
  director.run(() => {});
  // The callbacks are empty and nothing waits for them: the three awaited frames below are the
  // time that the bundles get before the first test asks for a prefab.
  for (const bundle of ['start', 'battleScene']) loadBundle(bundle, () => {});
  for (let i = 0; i < 3; i++) await host.frame();
});

/**
 * Calls the prefab function, so each call gives a node of its own, which is not attached to the
 * stage. The path is the message of the expect, so that a failure in a table test names the
 * prefab.
 */
function make(path: string): Node {
  const prefab = getAsset('battleScene', path, 'prefab');
  expect(prefab, path).toBeDefined();
  return prefab!();
}

/**
 * With no ClipPlayer below the node this is undefined in spite of the `!`, and clipOf then throws
 * when it reads the clips.
 */
const playerOf = (node: Node) => node.getAllBelow(ClipPlayer)[0]!;

/**
 * Without a name it takes the first clip in the order of the keys, the one to which actor adds the
 * tracks of the parts. A missing clip fails the expect in here, so a call whose result is dropped
 * is still a check.
 */
function clipOf(path: string, name?: string): Clip {
  const { clips } = playerOf(make(path));
  const clip = name ? clips[name] : Object.values(clips)[0];
  expect(clip, `${path}: ${name ?? 'first clip'}`).toBeDefined();
  return clip!;
}

/**
 * Only 0 plays means an endless loop. A clip that leaves `plays` out counts as ending, because
 * undefined is not 0.
 */
const ends = (clip: Clip) => clip.plays !== 0;
/**
 * Compares the whole text of the event, so 'onAttack' with anything appended is not counted.
 */
const attacks = (clip: Clip) => (clip.events ?? []).filter(([, text]) => text === 'onAttack').length;

test('every prefab has its pictures, and every clip its nodes, its sounds and events in order of time', () => {
  log.clear();
  const prefabs = allAssets('prefab').filter(({ bundle }) => bundle === 'battleScene');
  // Guards the loop below: with an empty list it would check nothing and the test would pass.
  expect(prefabs.length).toBeGreaterThan(120);
  for (const { path, asset } of prefabs) {
    const node = asset();
    director.root.attach(node);
    for (const player of node.getAllBelow(ClipPlayer)) {
      for (const [name, { length, events = [] }] of Object.entries(player.clips)) {
        const times = events.map(([at]) => at);
        // An event may lie exactly on the end: with a length of 0.5, one at 0.5 passes and one at
        // 0.6 fails. The 0 covers clips without events.
        expect(Math.max(0, ...times), `${path} ${name}`).toBeLessThanOrEqual(length);
        // Compared with a sorted copy, so events at the same time are fine in either order.
        expect(times, `${path} ${name}`).toEqual(times.toSorted((a, b) => a - b));
        for (const [, text] of events) {
          const [operation, sound] = text.split('|');
          // The array makes the sound one single key. As a plain string, a dot in its name would
          // be read as a path into the table.
          if (operation === 'playSound') expect(tables.SoundConfig, path).toHaveProperty([sound!]);
        }
        player.play(name);
        // Four quarters take the clip through its full length, 0.3 s at a time for one of 1.2 s.
        // What the player logs on the way is not checked here but after the loop.
        for (let i = 0; i < 4; i++) player.animate(length / 4);
      }
    }
    node.destroy();
  }
  // One assertion for all prefabs: warnings and errors have piled up in the log since the clear at
  // the top.
  expect(log.lines.filter(({ level }) => level === 'warn' || level === 'error')).toEqual([]);
});

test('a prefab from a pool looks and plays like a new one', () => {
  // Snapshot of a node and all its descendants for toEqual. Rounding hides tiny differences from
  // adding up frame times. Components other than ClipPlayer and Particles become false, so only
  // their number and places are compared.
  const look = ({ active, opacity, color, x, y, angle, scaleX, scaleY, components, children }: Node): unknown => [
    [active, opacity, color, ...[x, y, angle, scaleX, scaleY].map((value) => value.toFixed(1))],
    components.map((one) => (one instanceof ClipPlayer ? one.playing : one instanceof Particles && one.age.toFixed(2))),
    children.map(look),
  ];
  // Runs whole frames, so a time between two frames is rounded up to the next one.
  const wait = (seconds: number) => {
    for (let time = 0; time < seconds; time += 1 / 60) director.frame(1 / 60);
  };
  /** Look 0.2 s after all clips have started. */
  const begin = (node: Node) => {
    // Players with playOnLoad are left alone here; the others would stand still without this call.
    for (const player of node.getAllBelow(ClipPlayer)) if (!player.playOnLoad) player.play();
    wait(0.2);
    return look(node);
  };
  const shipped = allAssets('prefab').filter(({ path }) =>
    /\/(effect|magicUnit|barrier|hpBar|hud|rangeTip)\//.test(path),
  );
  // The paths are picked by folder name, so a renamed folder would shrink the list unnoticed
  // without this minimum.
  expect(shipped.length).toBeGreaterThan(100);
  for (const { path, asset } of shipped) {
    const pool = new Pool(asset);
    const node = director.root.attach(pool.get());
    const first = begin(node);
    for (const player of node.getAllBelow(ClipPlayer)) {
      for (const [name, { length }] of Object.entries(player.clips)) {
        player.play(name);
        // Stops in the middle on purpose: a clip of 1.2 s is left after about 0.72 s, while its
        // tracks still hold values that a new node does not have.
        wait(length * 0.6);
      }
    }
    pool.put(node);
    // Soft, so that one run lists every prefab that differs. Both snapshots come from begin and
    // are therefore taken equally long after the start.
    expect.soft(begin(director.root.attach(pool.get())), path).toEqual(first);
    node.destroy();
  }
});

describe('battle effects', () => {
  /** Play until their buff ends. */
  const auras = [
    'InvincibleSheildloop',
    'DmgReductionSheildloop',
    'skillStress',
    'battle_effect_boilingblood',
    'battle_effect_blackfire',
    'battle_effect_blackelectricity',
    'battle_effect_quantum',
    'battle_effect_uavmedic',
    'battle_effect_darkfire',
    'battle_effect_roundlightning',
  ];

  it.each(Object.entries(tables.BattleEffectConfig))('%s', (id, row) => {
    const node = make(Define.EFFECT_PREFAB_PATH + row.prefab);
    const clip = clipOf(Define.EFFECT_PREFAB_PATH + row.prefab, row.animationName);
    // Works both ways: an effect that loops without being listed fails, and so does a listed one
    // that ends. The list holds row ids, not prefab names.
    expect(ends(clip), 'ends by itself').toBe(!auras.includes(id));
    // A longer clip is accepted for effects of the UI, up to 3.5 s instead of 1.2 s.
    if (ends(clip)) expect(clip.length).toBeLessThanOrEqual(row.isUi ? 3.5 : 1.2);
    // Rows with params need a Label on a node named exactly 'label'; ids that contain "Num" need
    // one on 'number'.
    if (row.params) expect(node.findDeep('label')?.get(Label)).toBeDefined();
    if (/Num/.test(id)) expect(node.findDeep('number')?.get(Label)).toBeDefined();
  });
});

describe('magic units', () => {
  /** Their clips have no attack events: one attacks by its own timer, the other never. */
  const withoutAttacks = ['skilleffect_fire', 'enemy_magicunittip_1'];

  it.each(Object.entries(tables.MagicUnitConfig))('%s attacks at least once per attack effect, and ends', (_, row) => {
    const path = Define.MAGIC_UNIT_PREFAB_PATH + row.prefab;
    // Its work is split over two clips, an endless one and one with the single attack, so the
    // check of one ending clip further down cannot apply.
    if (row.prefab === 'skilleffect_lightball') {
      expect(ends(clipOf(path, 'skilleffect_lightball_idle'))).toBe(false);
      expect(attacks(clipOf(path, 'skilleffect_lightball_bomb'))).toBe(1);
      return;
    }
    if (row.prefab === 'skilleffect_fire') {
      expect(ends(clipOf(path, 'skilleffect_fire'))).toBe(false);
      expect(ends(clipOf(path, 'skilleffect_fire_end'))).toBe(true);
      return;
    }
    const clip = clipOf(path, row.animationName);
    expect(ends(clip)).toBe(true);
    // A list "a|b|c" gives 3, so the clip needs at least three attack events. A row without a list
    // gives 0.
    const steps = row.attackEffectList?.split('|').length ?? 0;
    if (withoutAttacks.includes(row.prefab)) expect(attacks(clip)).toBe(0);
    else expect(attacks(clip)).toBeGreaterThanOrEqual(steps);
  });

  it('a saw attacks eleven times, a burning slab three times, and a thrown stone once', () => {
    // Exact counts, unlike the lower bound above: an event too many fails as well. Without a clip
    // name the first clip is counted.
    const count = (name: string, clip?: string) => attacks(clipOf(Define.MAGIC_UNIT_PREFAB_PATH + name, clip));
    expect(count('skilleffect_BlastBlade', 'newAnimation')).toBe(11);
    expect(count('skilleffect_MeteoriteStele', 'newAnimation')).toBe(3);
    expect(count('skilleffect_chiyingblade')).toBe(15);
    expect(count('skilleffect_landnail_8anl_generator')).toBe(4);
    expect(count('magicunit_stone_lock')).toBe(1);
  });

  it('a dropped item lands after half a second, then plays its idle clip', () => {
    const path = `${Define.MAGIC_UNIT_PREFAB_PATH}DropItem`;
    // Only the length is compared; the other fields of the clip are free to change.
    expect(clipOf(path, 'drop_item')).toMatchObject({ length: 0.5 });
    expect(ends(clipOf(path, 'drop_item_idle'))).toBe(false);
    for (const part of ['spriteNode', 'shadowNode', 'iconSprite', 'iconFrameSprite', 'iconFrameIconSprite']) {
      expect(make(path).findDeep(part), part).toBeDefined();
    }
  });
});

it.each(Object.entries(tables.BattleBarrierConfig))('barrier %s has the clips that its row names', (_, row) => {
  const path = Define.BATTLE_BARRIER_PREFAB_PATH + row.prefab;
  // Looks redundant but is the only check of the prefab for a row that names no clips.
  make(path);
  for (const name of [row.initAnim, row.brokenAnim, ...(row.hitAnims?.split('|') ?? [])]) {
    if (name) expect(ends(clipOf(path, name)), name).toBe(true);
  }
});

it.each(Object.entries(tables.RangeTipConfig))('attack mark %s covers the area that is hit', (_, row) => {
  const { anchorX, anchorY } = make(Define.RANGE_TIP_PREFAB_PATH + row.prefab).find('spriteNode')!;
  // Anchor 0, 0 puts the origin of a rect at its corner; every other range is centred on its
  // origin.
  expect([anchorX, anchorY]).toEqual(row.range.startsWith('rect') ? [0, 0] : [0.5, 0.5]);
});

test('every trigger knows all verbs of its scripts', () => {
  const rooms = [...Object.values(tables.RoomConfig), ...Object.values(tables.RandomRoomGroupConfig)];
  const scripts = [
    ...rooms.map((room) => ({ prefab: 'TriggerWithTimeLine', events: room.defaultTrigger })),
    ...Object.values(tables.TriggerConfig),
  ];
  // One node per prefab, shared by all scripts that use it and destroyed after the loop.
  const triggers = new Map<string, Node>();
  const unknown = new Set<string>();
  for (const { prefab, events = '' } of scripts) {
    const trigger = triggers.get(prefab) ?? make(Define.TRIGGER_PREFAB_PATH + prefab);
    triggers.set(prefab, trigger);
    // Instances for the components, so their fields count too, but the bare prototype for
    // RoomEventExecutor, which shows only its methods.
    const players: object[] = [...trigger.components, RoomEventExecutor.prototype];
    for (const entry of events.split('|').filter(Boolean)) {
      // The verb is the first field that does not begin with a digit or with + and a digit:
      // "2;+3;open;5" gives "open". An entry of numbers alone gives undefined and is reported as
      // an unknown verb.
      const verb = entry.split(';').find((field) => !/^\+?\d/.test(field))!;
      if (!players.some((player) => verb in player)) unknown.add(`${prefab}: ${verb}`);
    }
  }
  for (const trigger of triggers.values()) trigger.destroy();
  expect([...unknown]).toEqual([]);
});

describe('rooms', () => {
  const rows = [...Object.values(tables.RoomConfig), ...Object.values(tables.RandomRoomGroupConfig)];
  // Rows without a prefab drop out, and a room used by several rows is tested once.
  const rooms = [...new Set(rows.flatMap(({ prefab }) => prefab ?? []))];

  it.each(rooms)('%s has all layers and shows its scenery', async (name) => {
    const room = make(Define.ROOM_PREFAB_PATH + name);
    const { FARGROUND, FOREGROUND } = Define.STAGE_ROOM_ZINDEX;
    const back = room.find('backdrop')!;
    // The backdrop has to be the first child of the room: slice(1) drops that child, and the
    // layers inside the backdrop are listed in its place.
    expect([...back.children, ...room.children.slice(1)].map((layer) => layer.name)).toEqual([
      'farground',
      'midground',
      'background',
      'groundLayer',
      'charaterLayer',
      'hpBarLayer',
      'foreground',
      'topEffectLayer',
    ]);
    expect([back.zIndex, room.find('foreground')!.zIndex]).toEqual([FARGROUND, FOREGROUND]);
    log.clear();
    let shown = false;
    director.root.attach(room);
    // The callback has to come later even if everything is already loaded. The flag is checked
    // right after the call, then again after three frames.
    room.need(Scenery).whenReady(() => {
      shown = true;
    });
    expect(shown, 'not within the call').toBe(false);
    for (let i = 0; i < 3; i++) await host.frame();
    expect(shown).toBe(true);
    for (const layer of ['farground', 'midground', 'background', 'foreground']) {
      expect(room.findDeep(layer)!.children.length, layer).toBeGreaterThan(0);
    }
    // Stricter than the test of all prefabs: a line of any level fails.
    expect(log.lines).toEqual([]);
    room.destroy();
  });
});

it('everyone who speaks in a dialog has a portrait', () => {
  const names = Object.values(tables.NpcDialogConfig).flatMap(({ avatar }) => avatar ?? []);
  // Lists the names without a picture, so a failure shows all of them at once.
  expect([...new Set(names)].filter((name) => !(`avatar/${name}` in pictures.pictures))).toEqual([]);
});

it.each(Object.entries(tables.UltSkillConfig))('%s has a cut-in that ends', (id, row) => {
  // The order counts too: 'hero' has to come before 'window'.
  expect(Object.keys(pictures.layers[id]!.pictures)).toEqual(['hero', 'window']);
  expect(ends(clipOf(Define.ULT_SKILL_PREFAB_PATH + row.ultEffect))).toBe(true);
  expect(
    make(Define.ULT_SKILL_PREFAB_PATH + row.ultEffect)
      .findDeep('nameLabel')
      ?.get(Label),
  ).toBeDefined();
  // Called for the expect inside clipOf, which fails if the panel or its clip is missing.
  clipOf(Define.ULT_SKILL_PREFAB_PATH + row.effectPanel, 'uiteffectpanel_bg02');
  clipOf(`${Define.ULT_SKILL_PREFAB_PATH}UltEffectPanel`, 'uiteffectpanel_bg');
});
