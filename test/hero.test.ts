// Tests the hero's panels through taps: equipment, levels and skills. Nothing that she owns may get lost.
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { setPlayer } from '../gallery/samples/parts/samplePlayer';
import type { EquipmentBoxType } from '../src/core/GameEnum';
import { GlobalEvent } from '../src/core/GlobalEvent';
import { Utils } from '../src/core/Utils';
import type { Node } from '../src/engine/node';
import { Label } from '../src/engine/visuals/Label';
import { EquipItem } from '../src/items/equipment/panels/EquipItem';
import { EquipmentAttributeItem } from '../src/items/equipment/panels/EquipmentAttributeItem';
import { EquipmentInfoPanel } from '../src/items/equipment/panels/EquipmentInfoPanel';
import { EquipmentNewItem } from '../src/items/equipment/panels/EquipmentNewItem';
import { EquipXpItem } from '../src/items/equipment/panels/EquipXpItem';
import { HeroFigure } from '../src/items/hero/panels/HeroFigure';
import { HeroInfoSkillItem } from '../src/items/hero/panels/HeroInfoSkillItem';
import { StarNode } from '../src/items/hero/panels/StarNode';
import { tables } from '../src/tables';
import { SoundButton, TextButton } from '../src/ui/kit';
import { UiMgr } from '../src/ui/UiMgr';
import { UiPanel } from '../src/ui/UiPanel';
import type { Play } from './driver/Play';
import { enter, start } from './start';

const SWORD = 'swoRD_IROn_1';
const FIRE = 'SWoRd_firE_1';
const RING = 'oRNamENt_tIejiezHi_1';
const HERO = 'test_hero_1';

/**
 * One game serves all tests here, so its state carries over; each test sets what it needs with
 * setPlayer().
 */
let play: Play;

beforeAll(async () => {
  play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  // This lesson also unlocks blessings, which bring coins.
  Utils.getRootModel('GuideMgr')!.setFlag('tech_upgrade', 1);
});

// Closes what the previous test left open and gives the panels time to disappear, so that the taps
// of the next test reach the main scene.
beforeEach(async () => {
  GlobalEvent.emit('HIDE_ALL_UI_PANEL');
  await play.seconds(0.5);
});

const heroes = () => Utils.getRootModel('HeroMgr')!;
const pieces = () => Utils.getRootModel('EquipmentMgr')!;
const count = (id: string) => Utils.getRootModel('ItemMgr')!.getItemQuantity(id);
/**
 * Turns null into undefined, so that an empty slot looks the same however it is stored.
 */
const worn = (box: EquipmentBoxType) => heroes().getHeroData(HERO)!.equipments[box] ?? undefined;

/**
 * Waits until the panel runs and has finished opening, since the tests tap inside it right away.
 */
async function panel(name: string): Promise<Node> {
  await play.until(() => UiMgr.getUIPanel(name)?.running && !UiMgr.getUIPanel(name)!.need(UiPanel).isOpening, 5, name);
  return UiMgr.getUIPanel(name)!;
}

/**
 * Needs the exact words, including the space within them, and skips buttons that aren't running.
 * Without a match it throws, which fails the test at the tap. says(), in contrast, accepts a part
 * of a label's text.
 */
const button = (inside: Node, words: string) =>
  inside.getAllBelow(TextButton).find(({ text, node }) => text === words && node.running)!.node;
const says = (inside: Node, words: string) =>
  inside.getAllBelow(Label).some(({ text, node }) => node.running && text.includes(words));

/** Waits for a tip with words that the panel shows, too. */
const tipRepeats = (words: string) => play.until(() => play.texts().filter((text) => text === words).length === 2, 1);

test('the hero gets a sword and levels, and a price that is too high leads to where to get coins', async () => {
  // The coins are enough for exactly two upgrades: both together cost 100, which leaves 150, and
  // the third costs more than that.
  setPlayer({ items: { coin: 250 }, carries: [[SWORD, 1]] });
  await play.tap('BtnHeroInfo');
  const home = await panel('HeroInfoPanel');
  expect(['战力: 755', '等级: 1', '400'].filter((words) => !says(home, words))).toEqual([]);

  await play.tap(home.findDeep('weapon')!);
  const rack = await panel('EquipmentChangePanel');
  await play.tap(rack.getAllBelow(EquipmentNewItem)[0]!.node);
  await play.tap(button(rack, '装 备'));
  await play.seconds(0.4);
  // The sword is the first piece that setPlayer() hands out, hence e_1. The panel behind must show
  // the new strength without being reopened.
  expect([worn('weapon'), says(home, '战力: 870')]).toEqual(['e_1', true]);

  await play.tap(button(home, '升 级'));
  const upgrade = await panel('HeroUpgradePanel');
  await play.tap(button(upgrade, '升 级'));
  await play.tap(button(upgrade, '升 级'));
  expect([heroes().getHeroLevel(HERO), count('coin')]).toEqual([3, 150]);
  expect([says(upgrade, '等级 3'), says(home, '等级: 3')]).toEqual([true, true]);
  await play.seconds(0.5);
  // Kept to compare with the panel after it is reopened: what was shown live has to equal what is
  // calculated afresh.
  const shown = home.getAllBelow(Label).find(({ text }) => text.startsWith('战力'))!.text;

  await play.tap(button(upgrade, '升 级'));
  await play.until(() => UiMgr.isUiOpened('ExchangeCoinPanel') || UiMgr.isUiOpened('ItemAccessPanel'));
  // The refused upgrade must change neither the level nor the coins.
  expect([heroes().getHeroLevel(HERO), count('coin')]).toEqual([3, 150]);
  const isGreyedOut = () => upgrade.getAllBelow(TextButton).find(({ text }) => text === '升 级')!.disabled;
  expect(isGreyedOut()).toBe(true);
  // With 200 coins the third level is affordable. The button has to notice this by itself while
  // the panel stays open.
  Utils.getRootModel('ItemMgr')!.addItem('coin', 50);
  expect(isGreyedOut()).toBe(false);
  await play.seconds(0.5);
  GlobalEvent.emit('HIDE_ALL_UI_PANEL');
  await play.seconds(0.5);
  await play.tap('BtnHeroInfo');
  expect(says(await panel('HeroInfoPanel'), shown)).toBe(true);
});

test('a fifth ornament asks which one it replaces, and no ornament is lost', async () => {
  const ring = [RING, 1] as const;
  // The ids follow the order of creation: the worn rings become e_1 to e_4, the carried one e_5.
  setPlayer({ wears: { ornament_1: ring, ornament_2: ring, ornament_3: ring, ornament_4: ring }, carries: [ring] });
  const boxes = ['ornament_1', 'ornament_2', 'ornament_3', 'ornament_4'] as const;
  // Taps the first piece in the bag and puts it on, then waits for the question about the slot. It
  // only fits while all four slots are taken, as no question comes otherwise.
  const putOn = async (home: Node) => {
    await play.tap(home.getAllBelow(EquipItem)[0]!.node);
    await play.tap(button(await panel('EquipmentInfoPanel'), '装 备'));
    await play.until(() => play.sees('点击装备'));
    await play.seconds(0.3);
  };
  await play.tap('BtnHeroInfo');
  const home = await panel('HeroInfoPanel');
  await putOn(home);
  await play.tap('cancel');
  // Cancelling closes the question and leaves each ring in its slot.
  expect([play.sees('点击装备'), boxes.map(worn)]).toEqual([false, ['e_1', 'e_2', 'e_3', 'e_4']]);

  await putOn(home);
  await play.tap(home.find('choice')!.findDeep('ornament_3')!);
  // The new ring e_5 takes the chosen third slot; the next check finds the replaced e_3 in the
  // bag, where e_5 was.
  expect([play.sees('点击装备'), boxes.map(worn)]).toEqual([false, ['e_1', 'e_2', 'e_5', 'e_4']]);
  expect(
    pieces()
      .getEquipmentList(HERO)
      .map(({ id }) => id),
  ).toEqual(['e_3']);

  // A piece for an empty slot is put on without a question.
  await play.tap(home.findDeep('ornament_2')!);
  await play.tap(button(await panel('EquipmentInfoPanel'), '卸 下'));
  await play.seconds(0.4);
  expect(worn('ornament_2')).toBeUndefined();
  await play.tap(home.getAllBelow(EquipItem)[0]!.node);
  await play.tap(button(await panel('EquipmentInfoPanel'), '装 备'));
  // Accepts either ring from the bag, since only the filled slot matters here.
  expect(worn('ornament_2')).toBeDefined();
});

test('everything that equipment does is shown as text', async () => {
  // One piece of each kind in the table, so new equipment is covered without changing this test.
  setPlayer({ carries: Object.keys(tables.EquipmentNewConfig).map((id) => [id, 1]) });
  UiMgr.openPanel('EquipmentInfoPanel', { equipmentId: 'e_1' });
  const { attributes } = (await panel('EquipmentInfoPanel')).need(EquipmentInfoPanel);
  // Shows a piece in the attribute list of the open panel and tells whether it has no rows, or a
  // row whose text is empty or just "0". As a filter it leaves the offending pieces, which a
  // failure then prints.
  const lacksText = ({ id }: { id: string }) => {
    attributes.show(id);
    const rows = attributes.node.getAllBelow(EquipmentAttributeItem);
    return rows.length === 0 || rows.some(({ baseAttributeLabel }) => /^0?$/.test(baseAttributeLabel.text));
  };
  expect(pieces().getEquipmentList(HERO).filter(lacksText)).toEqual([]);
});

test('crystals are only spent by the confirm button, and selecting them shows their exact effect', async () => {
  setPlayer({ items: { mineral1: 2, mineral4: 3 }, wears: { weapon: [FIRE, 1] } });
  await play.tap('BtnHeroInfo');
  await play.tap((await panel('HeroInfoPanel')).findDeep('weapon')!);
  const open = async () => {
    await play.tap(button(await panel('EquipmentInfoPanel'), '强 化'));
    return panel('EquipmentNewUpgradePanel');
  };
  // Reassigned when the panel is reopened; pick(), level() and xp() read this variable and so
  // follow to the new panel.
  let upgradePanel = await open();
  // Taps the first button of the crystal's row to add one, or the second to take one back.
  const pick = async (id: string, more = true) => {
    const item = upgradePanel.getAllBelow(EquipXpItem).find((one) => one.getItemId() === id)!;
    const [add, less] = item.node.getAllBelow(SoundButton);
    await play.tap(more ? add!.node : less!.node);
  };
  const level = () => upgradePanel.getAllBelow(Label).find(({ text }) => text.startsWith('等级'))!.text;
  const xp = () => upgradePanel.getAllBelow(Label).find(({ text }) => text.startsWith('('))!.text;
  const atFirst = [level(), xp()];

  // The third tap on mineral1 has no effect, as only two are owned. So +4020 is the experience
  // from two crystals of each kind.
  for (const id of ['mineral1', 'mineral1', 'mineral1', 'mineral4', 'mineral4']) await pick(id);
  expect(says(upgradePanel, '+4020')).toBe(true);
  const preview = [level(), xp()];
  expect(preview).not.toEqual(atFirst);
  // Taking back the same four crystals must restore the first display exactly.
  for (const id of ['mineral4', 'mineral4', 'mineral1', 'mineral1']) await pick(id, false);
  expect([level(), xp()]).toEqual(atFirst);

  await pick('mineral4');
  upgradePanel.need(UiPanel).close();
  await play.seconds(0.5);
  // Closing the panel with a crystal selected spends nothing and leaves the weapon at level 1.
  expect([count('mineral1'), count('mineral4'), pieces().getEquipmentLevel('e_1')]).toEqual([2, 3, 1]);

  upgradePanel = await open();
  for (const id of ['mineral1', 'mineral1', 'mineral4', 'mineral4']) await pick(id);
  await play.tap(button(upgradePanel, '确 认'));
  // The second tap finds nothing selected any more, so it only brings the tip and must not spend
  // crystals again.
  await play.tap(button(upgradePanel, '确 认'));
  await tipRepeats('选择晶石提升武器等级');
  // The real result has to equal the earlier preview, as the same four crystals were selected.
  expect([level(), xp()]).toEqual(preview);
  // Two of each kind are gone: 2 - 2 = 0 and 3 - 2 = 1.
  expect([count('mineral1'), count('mineral4')]).toEqual([0, 1]);
  expect(level()).toBe(`等级：${pieces().getEquipmentLevel('e_1')}`);

  // After the last crystal the panel only leads to the mine, which isn't built yet.
  await play.seconds(0.7);
  await pick('mineral4');
  await play.tap(button(upgradePanel, '确 认'));
  await play.seconds(0.7);
  await play.tap(button(upgradePanel, '前 往'));
  await play.until(() => play.sees('矿场未建设'));
});

test('a hero with a degree without pictures keeps her look, and a tap on her plays an animation', async () => {
  setPlayer({});
  // Set before the panel opens, which then shows one star for each degree.
  heroes().getHeroData(HERO)!.degreeLevel = 3;
  await play.tap('BtnHeroInfo');
  const home = await panel('HeroInfoPanel');
  expect(home.getAllBelow(StarNode)[0]!.node.children).toHaveLength(3);
  const figure = home.getAllBelow(HeroFigure)[0]!.figure;
  const does = () => figure.player!.current;
  await play.tap(home.findDeep('hero')!);
  expect(does()).toBe('dead');
  // Just over five seconds later the figure must be back in its idle animation.
  await play.seconds(5.1);
  expect(does()).toBe('idle');
});

test('an ultimate skill is selected among those that the hero has unlocked', async () => {
  // One level below the first unlock at 30, so that a single upgrade makes the difference.
  setPlayer({ level: 29, items: { coin: 1_000_000 } });
  await play.tap('BtnHeroInfo');
  const home = await panel('HeroInfoPanel');
  await play.tap(button(home, '技 能'));
  const skills = await panel('HeroSkillPanel');
  expect(['30级解锁', '80级解锁', '0级解锁'].filter((words) => !says(skills, words))).toEqual([]);
  // While both skills are locked, no button to activate one may be visible.
  expect(skills.getAllBelow(TextButton).filter(({ node }) => node.running)).toEqual([]);
  await play.tap(skills.getAllBelow(HeroInfoSkillItem)[1]!.unlockTipLabel.node);
  // The words count twice: once in the label that was tapped and once in the tip.
  await tipRepeats('30级解锁');
  // Upgrades directly instead of through a panel, so the open skill panel has to pick up level 30
  // by itself within two frames.
  heroes().upgradeHero(HERO);
  await play.frames(2);
  await play.tap(button(skills, '激 活'));
  expect(heroes().getHeroProperties(HERO).ultSkill).toBe('hero_ultskill_a1');
  // Switches back to the other skill.
  await play.tap(button(skills, '激 活'));
  expect(heroes().getHeroProperties(HERO).ultSkill).toBe('hero_ultskill_a2');
  expect(play.errors()).toEqual([]);
});

test('ten quick taps on the upgrade button are ten levels', async () => {
  setPlayer({ items: { coin: 1e6, stone_hero: 1e6 } });
  const before = heroes().getHeroLevel(HERO);
  UiMgr.openPanel('HeroUpgradePanel');
  // The position is taken once and tapped ten times, like a finger that stays in place. Looking up
  // the button before each tap would hide it if the button moved or was replaced.
  const place = button(await panel('HeroUpgradePanel'), '升 级').toScreen();
  for (let tap = 0; tap < 10; tap++) await play.tap(place);
  expect(heroes().getHeroLevel(HERO) - before).toBe(10);
});
