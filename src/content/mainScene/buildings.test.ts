// Checks that nothing is missing in a building. The game would not report it, and show a gap.
import { beforeAll, expect, test } from 'vitest';
import '../../boot/bundles';
import { UnitGrowth } from '../../base/scene/view/UnitGrowth';
import { UnitWorkCollect } from '../../base/scene/work/UnitWorkCollect';
import { getAsset, loadBundle, picture } from '../../engine/bundles';
import { HeadlessHost } from '../../engine/host/headless';
import { setHost } from '../../engine/host/host';
import { log } from '../../engine/log';
import { Figure } from '../../engine/visuals/Figure';
import { namedTables, tables } from '../../tables';
import { SEATS } from './prefabs/units/scene/room_1';

/** Seats that are closer than this make houses overlap. Design units. */
const MIN_DISTANCE = 170;

const host = new HeadlessHost();
/**
 * Several rows may place the same unit; the set leaves one test for each `unitId`.
 */
const kinds = [...new Set(Object.values(namedTables.room_1_unit_config).map(({ unitId }) => unitId))];

beforeAll(async () => {
  setHost(host);
  // The host must be set before this. The callbacks are empty, so nothing here waits for the
  // bundles except the three frames that follow.
  for (const bundle of ['start', 'mainScene']) loadBundle(bundle, () => {});
  for (let i = 0; i < 3; i++) await host.frame();
});

test.each(kinds)('%s has a prefab with all pictures, skins and motions', (kind) => {
  const path = tables.MainSceneUnitConfig[kind]!.prefab;
  const prefab = getAsset('mainScene', path, 'prefab');
  expect(prefab, `src/content/mainScene/${path}.ts`).toBeDefined();
  // Lines logged by loading or by an earlier building would otherwise count as faults of this one.
  log.clear();
  const building = prefab!();
  const figure = building.getAllBelow(Figure)[0]!.data!;
  const changes = Object.values(figure.skins).flatMap((skin) => Object.values(skin));
  const pictures = [...figure.pictures, ...changes.map((name) => figure.pictureName(name))].filter(Boolean);
  // The result is dropped on purpose: a picture counts as missing through what the lookup writes
  // to the log, which `missing` collects below.
  for (const name of pictures) picture('mainScene', name);
  const worn = building.getAllBelow(UnitGrowth).flatMap(({ stages }) => stages.flatMap(({ skins }) => skins));
  const done = building
    .getAllBelow(UnitWorkCollect)
    .flatMap(({ idleAnim, phases }) => [idleAnim, ...phases.map(({ motion }) => motion)]);
  const missing = new Set([
    ...log.lines.map(({ text }) => text),
    ...worn.filter((name) => name && !figure.skins[name]).map((name) => `No skin ${name}`),
    ...done.filter((name) => !figure.motions[name]).map((name) => `No motion ${name}`),
  ]);
  expect([...missing]).toEqual([]);
});

test('houses do not overlap', () => {
  const seats = Object.entries(SEATS);
  // Each seat is compared only with those after it, so A, B and C give AB, AC and BC. Seats 120
  // apart on both axes are about 169.7 away from each other and fail; exactly 170 passes.
  const crowded = seats.flatMap(([name, [x, y]], i) =>
    seats
      .slice(i + 1)
      .filter(([, [otherX, otherY]]) => Math.hypot(x - otherX, y - otherY) < MIN_DISTANCE)
      .map(([other]) => `${name} and ${other}`),
  );
  expect(crowded).toEqual([]);
});
