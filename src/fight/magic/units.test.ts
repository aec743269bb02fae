/*
 * Runs magic units, a bullet and a whirl in a test battle and checks whom they hit, in which order
 * they attack and when they vanish. Each test calls start() for a battle of its own, with the hero
 * standing still and a sturdy boar at PLACE. Units come either through the NEW_MAGIC_UNIT event,
 * as in the game, or are built by hand from nodes, and those need init() before addRoleToRoom().
 * Time passes only where a test awaits frames or seconds, and results are read afterwards from hit
 * points, the recorded effects and the nodes left in the room.
 */
import { expect, test } from 'vitest';
import { startTestBattle } from '../../../test/help/testBattle';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Node } from '../../engine/node';
import { Figure } from '../../engine/visuals/Figure';
import { MagicUnitConfig } from '../../tables/battle/MagicUnitConfig';
import type { Character } from '../fighters/Character';
import { Bullet } from './Bullet';
import { MagicTornado } from './MagicTornado';
import { MagicUnit } from './MagicUnit';
import { MagicUnitAnimComp } from './MagicUnitAnimComp';

const PLACE = { x: 600, y: 1300 };
/**
 * So many hit points outlast every attack here, and hp < 1e9 is proof enough of a hit.
 */
const FIRM = { maxHp: 1e9, antiRepel: 1e9, antiStrike: 1e9 };

async function start(more?: object) {
  const battle = await startTestBattle({ room: 1 });
  const { hero, rooms, place } = battle;
  hero.stopMove();
  const enemy = await place('enemy_beast_boar', PLACE, { ...FIRM, attack: 5, ...more });
  const cast: string[] = [];
  GlobalEvent.on('ON_ROLE_ATTACK_EFFECT', (_, id) => cast.push(id), cast);
  const send = (templateId: string, launcher: Character, position = PLACE) =>
    GlobalEvent.emit('NEW_MAGIC_UNIT', { templateId, launcher, position, attack: 50 });
  // Names of the nodes two levels below the room's node, that is, what its layers hold. Compared
  // before and after, they show whether a unit has gone.
  const left = () => rooms.currRoom!.node.children.flatMap(({ children }) => children.map(({ name }) => name));
  return { ...battle, enemy, cast, send, left };
}

test.each(Object.values(MagicUnitConfig))(
  'the magic unit $id hits a target in its place and disappears',
  async ({ id, attackEffectList }) => {
    // So large that everything that falls around him hits him.
    const { hero, enemy, send, left, seconds, until } = await start({ scale: 8 });
    // Units whose id contains 'magicunit' are sent by the boar against the hero, the others by the
    // hero against the boar.
    const isEnemyUnit = id.includes('magicunit');
    const [launcher, target] = isEnemyUnit ? [enemy, hero] : [hero, enemy];
    launcher.skillTarget = target;
    // Units land at PLACE, so the hero must stand there to be hit; as launcher she keeps 150 away.
    hero.setLogicPosition(isEnemyUnit ? 600 : 450, 1300);
    await seconds(1);
    // Taken before the unit is sent, or the unit itself would count among what was there.
    const before = left();
    send(id, launcher);
    const hp = target.hp;
    // A row without attackEffectList has no hit to wait for; only its disappearance is checked.
    if (attackEffectList) await until(() => target.hp < hp, 4);
    await seconds(12);
    expect(left()).toEqual(before);
  },
);

test('a magic unit uses its attacks in order and repeats the last', async () => {
  const { hero, cast, rooms, send, frames } = await start();
  send('skilleffect_MeteoriteStele', hero);
  await frames(2);
  const unit = rooms.currRoom!.charaterLayer.children.flatMap((node) => node.get('MagicUnit') ?? [])[0]!;
  // The unit has three effects: calls 1 and 2 use the first two, calls 3 to 5 the third.
  for (let attack = 1; attack <= 5; attack++) unit.onAttack();
  const wave = 'skilleffect_MeteoriteStele_wave_damage';
  expect(cast).toEqual(['skilleffect_MeteoriteStele_damage', 'summon_skilleffect_fire_piece', wave, wave, wave]);
});

test('an animated magic unit attacks at the events of its motion and disappears at its end', async () => {
  const { hero, enemy, rooms, seconds } = await start();
  const node = new Node('figure');
  const [rootNode, spriteNode] = [node.attach(new Node('root')), node.attach(new Node('sprite'))];
  // Borrows the boar's figure data, so 'attack_1' and its frame events are those of the boar.
  const armatureDisplay = spriteNode.add(Figure, { data: enemy.node.getAllBelow(Figure)[0]!.data });
  const unit = node.add(MagicUnit, { rootNode, spriteNode });
  node.add(MagicUnitAnimComp, { armatureDisplay });
  const row = { id: 'figure', modelScale: 1, prefab: '', attackEffectList: 'summon_lighting_damage' };
  unit.init(
    { templateId: 'figure', launcher: hero, position: PLACE, attack: 50 },
    { ...row, animationName: 'attack_1' },
  );
  rooms.currRoom!.addRoleToRoom(unit);
  await seconds(3);
  expect([enemy.hp < 1e9, node.valid]).toEqual([true, false]);
});

test('a whirl pulls enemies near, but not into its centre', async () => {
  const { hero, enemy, rooms, seconds } = await start();
  const node = new Node('whirl');
  const [rootNode, spriteNode] = [node.attach(new Node('root')), node.attach(new Node('sprite'))];
  const whirl = node.add(MagicTornado, { rootNode, spriteNode });
  // Puts the same enemy at x, lets the whirl work for a second and gives the distance from its
  // centre in tens, which hides small differences.
  const distanceAfter = async (x: number) => {
    enemy.setLogicPosition(x, 1300);
    await seconds(1);
    return Math.round(Math.abs(enemy.node.x - 600) / 10);
  };
  whirl.init({ templateId: 'whirl', launcher: hero, position: { x: 600, y: 1300 } });
  rooms.currRoom!.addRoleToRoom(whirl);
  // From 250 away the enemy is drawn in to about 150; from 50 it ends at about 100, outside the
  // centre; at 350 it is out of reach and stays.
  expect([await distanceAfter(850), await distanceAfter(650), await distanceAfter(950)]).toEqual([15, 10, 35]);
});

test("a bullet has one attack, can't be targeted, and disappears after its life time", async () => {
  const { hero, enemy, cast, rooms, seconds } = await start();
  const node = new Node('bullet');
  const [rootNode, spriteNode] = [node.attach(new Node('root')), node.attach(new Node('sprite'))];
  const bullet = node.add(Bullet, { rootNode, spriteNode });
  const attackEffect = 'summon_lighting_damage';
  bullet.init({
    templateId: 'bullet',
    prefab: '',
    launcher: hero,
    position: PLACE,
    attack: 50,
    lifeTime: 1,
    attackEffect,
  });
  rooms.currRoom!.addRoleToRoom(bullet);
  // Called by hand, as no clip with events is attached to this bullet.
  bullet.onAttack();
  expect([cast, enemy.hp < 1e9, bullet.canBeTarget()]).toEqual([[attackEffect], true, false]);
  // Just longer than the lifeTime of 1.
  await seconds(1.1);
  expect(node.valid).toBe(false);
});

test('a fire goes out when a prisoner has been freed', async () => {
  const { hero, enemy, send, left, seconds } = await start();
  await seconds(0.1);
  const before = left();
  send('summon_skilleffect_fire', hero);
  await seconds(0.3);
  // Makes sure that the fire was burning, or the last check would pass without one.
  expect(left()).not.toEqual(before);
  GlobalEvent.emit('PRISONER_RESCUED', enemy);
  await seconds(0.5);
  expect(left()).toEqual(before);
});
