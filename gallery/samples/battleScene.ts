// Sample states of the bundle "battleScene", whose HUD is empty outside a fight.
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { parseRange } from '../../src/data/cells';
import { getAsset, picture } from '../../src/engine/bundles';
import type { Node } from '../../src/engine/node';
import { screenBox } from '../../src/engine/screen';
import { Label } from '../../src/engine/visuals/Label';
import { Fill } from '../../src/engine/visuals/Shape';
import { Sprite } from '../../src/engine/visuals/Sprite';
import { ProgressBar } from '../../src/engine/widgets/ProgressBar';
import { ActiveSkill } from '../../src/fight/hud/ActiveSkill';
import { BossHpBar } from '../../src/fight/hud/BossHpBar';
import { HpBar } from '../../src/fight/hud/HpBar';
import { TcoChosenItem } from '../../src/fight/hud/TcoChosenItem';
import { UltEffect } from '../../src/fight/skills/UltEffect';
import { RangeTipConfig } from '../../src/tables/battle/RangeTipConfig';

/**
 * Sets prefabs to states worth looking at, since many show little by themselves. The default
 * export maps a prefab's path, sometimes with a sample name after "?", to a function that takes
 * the made node. Many of these functions come from fill, which applies a Filling to nodes found by
 * name; others call a component or emit global events. hudWith joins these ways to show a whole
 * fight.
 */
interface Filling {
  /** Texts by the name of the label's node. */
  texts?: Record<string, string | number>;
  /** Icons of the bundle "ui", and the size of the box that they fill. */
  icons?: Record<string, readonly [name: string, box: number]>;
  /**
   * Progress by the name of the bar's node, as a share: 0.6 is 60 percent.
   */
  bars?: Record<string, number>;
  /**
   * Names of nodes to switch off.
   */
  hidden?: readonly string[];
}

/**
 * Takes the description first and the node later, so samples can be declared before any node
 * exists. Each name must be found below the node with the fitting component: a missing node throws
 * here instead of being skipped.
 */
const fill =
  ({ texts = {}, icons = {}, bars = {}, hidden = [] }: Filling) =>
  (node: Node): void => {
    for (const [name, words] of Object.entries(texts)) node.findDeep(name)!.need(Label).text = String(words);
    for (const [name, [shown, box]] of Object.entries(icons)) {
      const sprite = node.findDeep(name)!.need(Sprite);
      sprite.picture = picture('ui', `icon/${shown}`);
      sprite.fit(box, box);
    }
    for (const [name, share] of Object.entries(bars)) node.findDeep(name)!.need(ProgressBar).progress = share;
    for (const name of hidden) node.findDeep(name)!.active = false;
  };

/**
 * Since more is spread last, icons given in it would replace the buff icon, not add to it.
 */
const buff = (icon: string, more: Filling = {}) => fill({ icons: { iconSprite: [`buff/${icon}`, 44] }, ...more });
const skill = (icon: string, share: number) =>
  fill({ icons: { iconSprite: [`skill/${icon}`, 84] }, bars: { cdProgress: share }, hidden: ['blackMask'] });
const hpBar = fill({ bars: { hpBar: 0.6, hpBgBar: 0.72 } });

/**
 * The kind completes the key of the face: "boarking" picks faces["enemy/boss_beast_boarking"]. hp
 * is a share of the full bar.
 */
function bossBar(kind: string, name: string, hp = 0.72): (node: Node) => void {
  return (node) => {
    const bar = node.need(BossHpBar);
    bar.face.picture = bar.faces[`enemy/boss_beast_${kind}`];
    bar.setName(name);
    bar.updateHpBar(hp);
  };
}

/**
 * Keys are paths below "prefabs/"; the export adds that prefix.
 */
const parts: Record<string, (node: Node) => void> = {
  'hud/ActiveSkill': skill('act_IcePoetry', 0.3),
  'hud/UltSkillBtn': skill('ult_1', 0),
  'hud/ActiveSkillPoint': fill({ texts: { pointLabel: 2 }, bars: { energyProgress: 0.45 } }),
  'hud/BuffIconCd': buff('Tco_AttackUp', { bars: { cdProgress: 0.6 } }),
  'hud/BuffIconCount': buff('Tco_CritUp', { texts: { countLabel: 3 } }),
  'hud/BuffIconDuration': buff('Tco_MoveSpeedUp', { texts: { durationLabel: 8 } }),
  'hud/DropItemIcon': fill({ icons: { iconSprite: ['common/gold', 56] }, texts: { quantityLabel: 120 } }),
  'hud/TcoChosenItem': (node) => node.need(TcoChosenItem).init('tco_skill_HealthUp', 2),
  'hud/RedHud': () => GlobalEvent.emit('SHOW_RED_HUD'),
  'hud/ComboHit': fill({ texts: { combonum: 37 } }),
  'hpBar/boss': bossBar('boarking', '真野猪王'),
  // Only visible for a moment after a hit.
  'hpBar/enemy': (node) => node.need(HpBar).setHpBarPercent(0.6),
  'hpBar/hero': fill({ texts: { hpLabel: 860 }, bars: { hpBar: 0.6, hpBgBar: 0.72 } }),
  'hpBar/shield': hpBar,
  'hpBar/summon': hpBar,
};

const MEADOW = 0x8fc96d;

/** Sets the HUD to the middle of a fight. */
const hudWith = (bossBars: readonly ((node: Node) => void)[]) => (node: Node) => {
  const meadow = screenBox('meadow');
  meadow.color = MEADOW;
  // Keeps the ground behind the parts of the HUD, although it is attached after them.
  meadow.zIndex = -1;
  meadow.add(Fill);
  node.attach(meadow);
  // Within this loop, fill is the function for one boss bar and hides the outer fill, which is
  // used again further down.
  for (const fill of bossBars) {
    const bar = getAsset('battleScene', 'prefabs/hpBar/boss', 'prefab')!();
    // Face, name and health are set before the bar is handed over by the event.
    fill(bar);
    GlobalEvent.emit('ADD_BOSS_HP_BAR', bar);
  }
  GlobalEvent.emit('DROP_ITEM_UPDATE_QUANTITY', { id: 'coin', quantity: 540 });
  GlobalEvent.emit('DROP_ITEM_UPDATE_QUANTITY', { id: 'gem', quantity: 1 });
  GlobalEvent.emit('BATTLE_ENEMY_TOTAL_CHANGED', 12);
  GlobalEvent.emit('ON_SHOWN_BUFF_COUNT_CHANGED', 'addAttack1', 3);
  GlobalEvent.emit('ADD_HIT_COMBO', 37);
  GlobalEvent.emit('ON_BATTLE_ENEMY_BUFF_CHANGED', ['addAttack1', 'tcoAddMaxHp5']);
  for (const skill of ['act_skill_MeteoriteRain', 'act_skill_BoneNail', 'act_skill_LightningStorm'])
    GlobalEvent.emit('ACTIVE_SKILL_ADDED', skill, 1);
  GlobalEvent.emit('ON_SET_ULT_SKILL', 'hero_ultskill_a1', 1);
  // Has to follow the events that add skills, because it reaches only the ActiveSkill components
  // that are below the node by now.
  for (const { blackMask } of node.getAllBelow(ActiveSkill)) blackMask.active = false;
  GlobalEvent.emit('ON_SHOWN_BUFF_DURATION_CHANGED', 'food_2_buff', 3);
  fill({ texts: { RoomName: '关卡进度：8/8' } })(node);
  // Works on the whole HUD too, because fill searches by name at any depth.
  parts['hud/ActiveSkillPoint']!(node);
};

const battleHud = hudWith([bossBar('boarking', '真野猪王')]);
/**
 * One bar for each share of health, so the bars of a group can be told apart.
 */
const CROWS = [0.67, 0.3].map((hp) => bossBar('poisoncrow', '真毒乌鸦王', hp));
const APES = [0.67, 0.35, 0.96].map((hp) => bossBar('chimpanzee', '真白猩猩王', hp));

/** Attack marks, each in the size of its first row in the table. */
const marks = Object.values(RangeTipConfig).map(({ prefab, range }): [string, (node: Node) => void] => [
  `prefabs/rangeTip/${prefab}`,
  (node) => {
    // A range has either sides or a radius. Missing values become 0 and fall through to the
    // diameter: radius 150 gives 300 by 300, while a width of 800 and a height of 120 stay as they
    // are.
    const { width = 0, height = 0, radius = 0 } = parseRange(range)!;
    node.find('spriteNode')!.setSize(width || radius * 2, height || radius * 2);
  },
]);

/**
 * When several rows share a prefab, the last one written wins. Reversing the rows therefore lets
 * the first row of the table decide the size. For the same reason, an entry further down replaces
 * one with the same key above it.
 */
export default {
  ...Object.fromEntries(marks.reverse()),
  ...Object.fromEntries(Object.entries(parts).map(([name, sample]) => [`prefabs/${name}`, sample])),
  'prefabs/hud/BattleHud?two bosses': hudWith(CROWS),
  'prefabs/hud/BattleHud?three bosses': hudWith(APES),
  'prefabs/hud/BattleHud': battleHud,
  'prefabs/ult/UltEffectHero02': (node: Node) => {
    // init supplies the name and skill before the effect plays. The sample has nothing to do
    // afterwards, so the callback is empty.
    node.need(UltEffect).init(undefined, '回天斩', 'hero_ultskill_a2');
    node.need(UltEffect).playEffect(() => {});
  },
  'prefabs/BattleHelper': (node: Node) => {
    node.active = true;
    // Fills only the empty labels; those that already have a text keep it.
    for (const label of node.getAllBelow(Label)) if (label.text === '') label.text = '128';
  },
};
