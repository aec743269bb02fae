// Shows a battle room. Parameters of the address: room=room_stage2, x=300 (camera position), altar (with the skill
// altar), fight (with the hero and 15 enemies).
import { PARALLAX } from '../../src/content/battleScene/families/room';
import { Scenery } from '../../src/content/battleScene/rooms/Scenery';
import { getAsset } from '../../src/engine/bundles';
import { Component, type Need } from '../../src/engine/component';
import { Node } from '../../src/engine/node';
import { Figure } from '../../src/engine/visuals/Figure';
import { Label } from '../../src/engine/visuals/Label';
import { ClipPlayer } from '../../src/engine/widgets/ClipPlayer';
import { ProgressBar } from '../../src/engine/widgets/ProgressBar';
import { tables } from '../../src/tables';
import { loadBattle } from '../battleContent';

/**
 * Builds a battle room as seen from a given camera position and, on request, adds an altar or a
 * looping fight with a filled HUD. rooms() waits for the battle content, makes the room and shifts
 * its layers. For a fight it places the figures and hands them to AttackLoop, which reacts to
 * events of the hero's animation and calls back through show to spawn effects. ClipLoop keeps the
 * sample effects running.
 */
const ENEMIES = [
  'enemy_mask_boxing',
  'enemy_beast_boar',
  'enemy_mask_spear',
  'enemy_mask_monkey',
  'enemy_slime_tentacle',
];

const CHAIN = ['attack_1', 'attack_2', 'attack_1', 'attack_2', 'attack_3'];
/**
 * Distances from the hero: ahead counts along x, depth counts along y in both directions.
 */
const REACH = { ahead: 190, depth: 75 };
const HIT_STOP = 0.06;

/** The hero attacks in a loop. Enemies in reach flash and freeze for a moment. */
class AttackLoop extends Component {
  hero!: Need<Figure>;
  enemies!: Need<readonly Figure[]>;
  show!: Need<(path: string, x: number, y: number, value?: string) => Node>;
  private attackIndex = 0;
  /**
   * Seconds until the figures move at full speed again; zero or less means that no stop is
   * running.
   */
  private hitStopLeft = 0;

  /**
   * The first motion has to be started by hand. After that, the END of one motion starts the next.
   */
  override start(): void {
    this.hero.events.on('EVENT', this.onEvent, this);
    this.hero.events.on('END', this.next, this);
    this.next();
  }

  override update(dt: number): void {
    // Comes before the early return, so the glow also fades while no hit stop runs. At 8 per
    // second, a glow of 0.7 is gone after about 0.09 seconds.
    for (const enemy of this.enemies) enemy.glowStrength = Math.max(0, enemy.glowStrength - dt * 8);
    if (this.hitStopLeft <= 0) return;
    this.hitStopLeft -= dt;
    // Resets all enemies, because the list of those that were hit is not kept.
    if (this.hitStopLeft <= 0) for (const figure of [this.hero, ...this.enemies]) figure.timeScale = 1;
  }

  private next(): void {
    // The index keeps growing and the remainder wraps it: 4 plays attack_3, 5 plays attack_1
    // again.
    this.hero.play(CHAIN[this.attackIndex++ % CHAIN.length]!);
  }

  private onEvent(text: string): void {
    if (text !== 'onAttack') return;
    const { x, y } = this.hero.node;
    // Only enemies to the right of the hero count. With the hero at x 230, y 640, that is x
    // between 230 and 420 and y between 565 and 715, borders excluded.
    const hitEnemies = this.enemies.filter(
      ({ node }) => node.x > x && node.x - x < REACH.ahead && Math.abs(node.y - y) < REACH.depth,
    );
    for (const enemy of hitEnemies) {
      enemy.play('hit');
      enemy.glowStrength = 0.7;
      this.show('battle_effect_hit_3', enemy.node.x, enemy.node.y + 60).angle = 30 + Math.random() * 30;
      this.show('DamageNum', enemy.node.x, enemy.node.y + 125, String(200 + Math.floor(Math.random() * 90)));
    }
    // A swing that hits nothing must not slow the hero.
    if (hitEnemies.length === 0) return;
    this.hitStopLeft = HIT_STOP;
    // Enemies that were missed keep their speed. A further hit during the stop starts the time
    // again.
    for (const figure of [this.hero, ...hitEnemies]) figure.timeScale = 0.02;
  }
}

/**
 * Replays the first ClipPlayer below its node, with a pause after each run. The time left starts
 * at 0, so the first update that finds a player plays it. A clip of 1 second then starts about
 * every 1.3 seconds.
 */
class ClipLoop extends Component {
  pause = 0.3;
  private left = 0;

  override update(dt: number): void {
    this.left -= dt;
    const player = this.node.getAllBelow(ClipPlayer)[0];
    if (!player || this.left > 0) return;
    player.play();
    this.left = player.lengthOf(player.current) + this.pause;
  }
}

export default async function rooms(): Promise<Node[]> {
  const search = new URLSearchParams(location.search);
  const camera = Number(search.get('x') ?? 0);
  await loadBattle();
  const make = (path: string) => getAsset('battleScene', `prefabs/${path}`, 'prefab')!();
  const room = make(`room/${search.get('room') ?? 'room_stage1'}`);
  // The room itself moves by -camera, so a layer directly in it moves by -speed * camera in total.
  // With camera 300 and speed 0.5, the layer gets x 150 and appears at -150.
  for (const [name, speed] of Object.entries(PARALLAX)) room.findDeep(name)!.x = (1 - speed) * camera;
  room.x = -camera;
  const start = performance.now();
  room
    .need(Scenery)
    .whenReady(() => console.info(`The land was ready after ${Math.round(performance.now() - start)} ms`));
  if (search.has('altar')) {
    // The cell holds parts divided by "|", each as name;x;y. Since y is halved, "a;100;200" stands
    // at x 100, y 100 with zIndex 1900.
    const parts = tables.RoomConfig.special_skill_new!.barriers!.split('|').map((part) => part.split(';'));
    for (const [name, x, y] of parts) {
      const part = make(`barrier/${tables.BattleBarrierConfig[name!]!.prefab}`);
      Object.assign(part, { x: Number(x), y: Number(y) / 2, zIndex: 2000 - Number(y) / 2 });
      room.find(name!.includes('carpet') ? 'groundLayer' : 'charaterLayer')!.attach(part);
    }
  }
  if (!search.has('fight')) return [room];

  const layer = (name: string) => room.find(name)!;
  // Places a figure and its health bar. The lower a figure stands, the higher its zIndex: y 640
  // gives 1360, y 505 gives 1495. The bar goes to a layer of its own, so mirroring the figure does
  // not mirror the bar, but the bar would not follow a figure that moves either.
  const fighter = (name: string, x: number, y: number, left: boolean, motion = 'idle') => {
    const node = new Node(name, { x, y, zIndex: 2000 - y });
    layer('charaterLayer').attach(node);
    const figure = node.add(Figure, { data: getAsset('character', `figures/${name}`, 'figure') });
    figure.player?.attach('weapon1', getAsset('character', 'figures/weapons', 'figure'), 'weapon1');
    // Not every figure needs to have the wanted motion; idle stands in for it.
    figure.play(figure.data?.motions[motion] ? motion : 'idle');
    if (left) node.scaleX = -1;
    const bar = make(name.includes('hero') ? 'hpBar/hero' : 'hpBar/enemy');
    bar.x = x;
    bar.y = y + 175;
    layer('hpBarLayer').attach(bar);
    return figure;
  };
  const hero = fighter('test_hero_1', camera + 230, 640, false);
  // The remainders scatter the enemies without chance, so each reload gives the same picture. For
  // i = 4, x is camera + 370 + 58 and y is 505 + 244 = 749. Every third enemy walks.
  const enemies = Array.from({ length: 15 }, (_, i) =>
    fighter(
      ENEMIES[i % ENEMIES.length]!,
      camera + 370 + ((i * 97) % 330),
      505 + ((i * 61) % 290),
      true,
      i % 3 ? 'idle' : 'walk',
    ),
  );
  // Takes x relative to the camera, so that samples stay in view wherever the camera stands.
  const show = (path: string, into: string, x: number, y: number, value?: string) => {
    const node = make(path);
    Object.assign(node, { x: camera + x, y, zIndex: 2000 - y });
    const number = node.findDeep('number')?.get(Label);
    if (number && value) number.text = value;
    layer(into).attach(node);
    return node;
  };
  const showLooping = (...what: Parameters<typeof show>) => show(...what).add(ClipLoop);
  hero.node.add(AttackLoop, {
    hero,
    enemies,
    // AttackLoop passes x in the room, but show adds the camera. Subtracting it first cancels that
    // out.
    show: (name, x, y, value) => {
      const node = show(`effect/${name}`, 'topEffectLayer', x - camera, y, value);
      const player = node.getAllBelow(ClipPlayer)[0]!;
      // The effect removes itself at the end of its clip; otherwise each hit would leave nodes
      // behind.
      player.events.on('END', node.destroy, node);
      player.play();
      return node;
    },
  });
  showLooping('effect/CritDamageNum', 'topEffectLayer', 600, 830, '1280');
  showLooping('magicUnit/skilleffect_meteorite', 'charaterLayer', 620, 600);
  showLooping('magicUnit/magicunit_poisonmire', 'groundLayer', 160, 560);
  const tip = make('rangeTip/SprintArrowRangeTip');
  Object.assign(tip, { x: camera + 700, y: 620, scaleY: 0.5, angle: 180 });
  const mark = tip.find('spriteNode')!;
  mark.setSize(800, 120);
  mark.y = -60;
  layer('groundLayer').attach(tip);

  const hud = make('hud/BattleHud');
  const write = (below: Node, name: string, words: string) => {
    below.findDeep(name)!.need(Label).text = words;
  };
  write(hud, 'RoomName', '关卡进度：3/10');
  write(hud, 'combonum', '27');
  hud.findDeep('shown')!.opacity = 255;
  const boss = make('hpBar/boss');
  boss.x = 110;
  write(boss, 'countLabel', 'x8');
  write(boss, 'nameLabel', '野猪王');
  boss.findDeep('hpBar')!.need(ProgressBar).progress = 0.6;
  boss.findDeep('hpBgBar')!.need(ProgressBar).progress = 0.75;
  hud.findDeep('HpBarList')!.attach(boss);
  for (const name of ['BuffIconCount', 'BuffIconDuration']) hud.findDeep('BuffCountList')!.attach(make(`hud/${name}`));
  hud.findDeep('BuffCdList')!.attach(make('hud/BuffIconCd'));
  return [room, hud];
}
