// A room of the battle: ?room=room_stage2&x=300 (how far the camera has gone) &altar (of skills) &fight (a hero, 15
// foes, and blows).
import { SPEEDS } from '../../src/content/battleScene/families/room';
import { Scenery } from '../../src/content/battleScene/rooms/Scenery';
import { getAsset, picture } from '../../src/engine/bundles';
import { Component } from '../../src/engine/component';
import { Node } from '../../src/engine/node';
import { Figure } from '../../src/engine/visuals/Figure';
import { Label } from '../../src/engine/visuals/Label';
import { Sprite } from '../../src/engine/visuals/Sprite';
import { ClipPlayer } from '../../src/engine/widgets/ClipPlayer';
import { ProgressBar } from '../../src/engine/widgets/ProgressBar';
import { tables } from '../../src/tables';
import { loadBattle } from '../battleContent';

const FOES = ['enemy_mask_boxing', 'enemy_beast_boar', 'enemy_mask_spear', 'enemy_mask_monkey', 'enemy_slime_tentacle'];

/** Shows a prefab again and again. */
class Again extends Component {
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
  for (const [name, speed] of Object.entries(SPEEDS)) room.find(name)!.x = (1 - speed) * camera;
  room.x = -camera;
  const start = performance.now();
  room
    .need(Scenery)
    .whenReady(() => console.info(`The land was ready after ${Math.round(performance.now() - start)} ms`));
  if (search.has('altar')) {
    const parts = tables.RoomConfig.special_skill_new!.barriers!.split('|').map((part) => part.split(';'));
    for (const [name, x, y] of parts) {
      const part = make(`barrier/${tables.BattleBarrierConfig[name!]!.prefab}`);
      Object.assign(part, { x: Number(x), y: Number(y) / 2, zIndex: 2000 - Number(y) / 2 });
      room.find(name!.includes('carpet') ? 'groundLayer' : 'charaterLayer')!.attach(part);
    }
  }
  if (!search.has('fight')) return [room];

  const layer = (name: string) => room.find(name)!;
  const fighter = (name: string, x: number, y: number, left: boolean, motion = 'idle') => {
    const node = new Node(name, { x, y, zIndex: 2000 - y });
    layer('charaterLayer').attach(node);
    const figure = node.add(Figure, { data: getAsset('character', `figures/${name}`, 'figure') });
    figure.play(figure.data?.motions[motion] ? motion : 'idle');
    if (left) node.scaleX = -1;
    const bar = make(name.includes('hero') ? 'hpBar/hero' : 'hpBar/enemy');
    bar.x = x;
    bar.y = y + 175;
    layer('hpBarLayer').attach(bar);
  };
  fighter('test_hero_1', camera + 270, 640, false, 'attack_1');
  for (let i = 0; i < 15; i++) {
    fighter(
      FOES[i % FOES.length]!,
      camera + 400 + ((i * 97) % 330),
      505 + ((i * 61) % 290),
      true,
      i % 3 ? 'idle' : 'walk',
    );
  }
  const show = (path: string, into: string, x: number, y: number, value?: string) => {
    const node = make(path);
    Object.assign(node, { x: camera + x, y, zIndex: 2000 - y });
    const number = node.findDeep('number')?.get(Label);
    if (number && value) number.text = value;
    layer(into).attach(node);
    node.add(Again);
  };
  show('effect/battle_effect_hit_2', 'topEffectLayer', 420, 700);
  show('effect/battle_effect_hit_3', 'topEffectLayer', 500, 580);
  show('effect/CritDamageNum', 'topEffectLayer', 430, 830, '1280');
  show('effect/DamageNum', 'topEffectLayer', 520, 740, '236');
  show('effect/SkillDamageNum_fire', 'topEffectLayer', 610, 720, '418');
  show('magicUnit/skilleffect_meteorite', 'charaterLayer', 620, 600);
  show('magicUnit/magicunit_poisonmire', 'groundLayer', 160, 560);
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
  write(hud, 'countLabel', '15');
  write(hud, 'combonum', '27');
  hud.findDeep('shown')!.opacity = 255;
  const boss = make('hpBar/boss');
  write(boss, 'countLabel', 'x8');
  write(boss, 'nameLabel', '野猪王');
  boss.findDeep('hpBar')!.need(ProgressBar).progress = 0.6;
  boss.findDeep('hpBgBar')!.need(ProgressBar).progress = 0.75;
  hud.findDeep('HpBarList')!.attach(boss);
  for (const name of ['BuffIconCount', 'BuffIconDuration']) hud.findDeep('BuffCountList')!.attach(make(`hud/${name}`));
  hud.findDeep('BuffCdList')!.attach(make('hud/BuffIconCd'));
  for (let i = 0; i < 4; i++) {
    const button = make(i === 3 ? 'hud/UltSkillBtn' : 'hud/ActiveSkill');
    button.findDeep('cdProgress')!.need(ProgressBar).progress = i * 0.3;
    button.findDeep('blackMask')!.active = false;
    const icon = button.findDeep('iconSprite')!.need(Sprite);
    icon.picture = picture('start', `icon/${['whirl', 'bomb', 'heal', 'tree'][i]}`);
    icon.fit(70, 70);
    hud.findDeep('buttons')!.attach(button);
  }
  return [room, hud];
}
