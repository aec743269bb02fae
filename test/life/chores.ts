// Activities of a simulated player in the village, most important first. Each one navigates by taps; `Answers` handles
// the panels it opens.
import { GrowAimItem } from '../../src/activities/goals/GrowAimItem';
import { ChapterSweepItem } from '../../src/adventure/ui/ChapterSweepItem';
import { technologyInfoItem } from '../../src/base/panels/technologyInfoItem';
import { technologyTagItem } from '../../src/base/panels/technologyTagItem';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import type { Node } from '../../src/engine/node';
import { Btn } from '../../src/ui/widgets/Btn';
import { Customer } from '../players/Customer';
import { craft, findFormula } from '../players/craft';
import { chooseStage } from '../players/enterStage';
import { buttonOf, hasRedPoint, redPointsBelow } from '../players/PanelHelper';
import { canWork } from '../players/Villager';
import * as gear from './gear';
import { wantsHero, wantsStage } from './goal';
import type { LongTermPlayer } from './LongTermPlayer';
import * as plans from './plans';

export interface Chore {
  name: string;
  /** Minimum seconds between two times. */
  rest?: number;
  isDue(person: LongTermPlayer): boolean;
  do(person: LongTermPlayer): Promise<unknown>;
}

const STAMINA = 5;
/** Maximum upgrades in a row, of a building or the hero. */
const LEVELS = 10;
const SWIPES = 12;
/** Y range in which the research list takes touches. */
const LIST = { top: 1000, bottom: 300 };
const KEYS = ['boxKey', 'superBoxKey'];

const isShown =
  (button: string) =>
  ({ play }: LongTermPlayer) =>
    Boolean(play.find(button));

const canFight = (person: LongTermPlayer) =>
  isShown('BtnAdventure')(person) && Utils.getRootModel('Energy')!.energy >= STAMINA;

const raiseHero = async ({ panelHelper }: LongTermPlayer, levels = LEVELS) => {
  const info = await panelHelper.open('BtnHero', 'HeroInfoPanel');
  await panelHelper.press(buttonOf(info, '升 级')!);
  const panel = await panelHelper.panel('HeroUpgradePanel');
  const canGoOn = () => panel.getAllBelow(Btn).some(({ node, button: { disabled } }) => node.running && !disabled);
  for (let i = 0; i < levels && canGoOn(); i++) await panelHelper.press(buttonOf(panel, '升 级')!);
};

/** Starts a sweep, or takes its reward. */
const sweep = async ({ play, panelHelper }: LongTermPlayer, stage: number) => {
  await chooseStage(play, stage);
  await panelHelper.press(director.root.getAllBelow(ChapterSweepItem)[0]!.node);
  await play.seconds(0.5);
};

export const chores: readonly Chore[] = [
  {
    name: 'goal',
    isDue: (person) =>
      isShown('BtnGrowAim')(person) && Utils.getRootModel('GrowAimMgr')!.canClaimCurrGrowAimReward() > 0,
    async do({ panelHelper }) {
      const panel = await panelHelper.open('BtnGrowAim', 'GrowAimPanel');
      await panelHelper.press(buttonOf(panel.getAllBelow(GrowAimItem)[0]!.node, '领 取')!);
    },
  },
  {
    name: 'coins',
    rest: 45,
    isDue: () => plans.village().some((building) => building.canCollect()),
    async do({ villager }) {
      for (const building of plans.village()) if (building.canCollect()) await villager.tapAt(building);
    },
  },
  { name: 'dig', rest: 60, isDue: plans.canDig, do: ({ villager }) => villager.visit(plans.mine()) },
  { name: 'workshop', rest: 60, isDue: plans.canForge, do: ({ villager }) => villager.visit(plans.workshop()) },
  {
    name: 'hero first',
    isDue: (person) =>
      isShown('BtnHero')(person) && (person.isTooWeak || wantsHero()) && plans.canRaiseHero(person.coinsADay),
    do: (person) => raiseHero(person),
  },
  {
    name: 'hero meanwhile',
    rest: 3600,
    isDue: (person) =>
      isShown('BtnHero')(person) &&
      person.levelToTry !== undefined &&
      plans.canSpareForHero(person.coinsADay / person.habits.visits.length),
    do: (person) => raiseHero(person, 1),
  },
  {
    name: 'fight for the goal',
    rest: 300,
    isDue: (person) => canFight(person) && wantsStage() && !person.isTooWeak,
    do: (person) => person.fight(),
  },
  {
    name: 'build',
    rest: 20,
    isDue: ({ coinsADay }) => plans.nextToBuild(coinsADay) !== undefined,
    async do({ villager, panelHelper, coinsADay }) {
      const building = plans.nextToBuild(coinsADay)!;
      const panel = await villager.visit(building);
      const findButton = () => ['修 复', '建 造', '升 级'].map((words) => buttonOf(panel, words)).find(Boolean);
      for (let i = 0, button = findButton(); i < LEVELS && button && canWork(building); i++, button = findButton()) {
        await panelHelper.press(button);
      }
    },
  },
  {
    name: 'hero',
    isDue: (person) => isShown('BtnHero')(person) && plans.canRaiseHero(person.coinsADay),
    do: (person) => raiseHero(person),
  },
  {
    name: 'research',
    isDue: (person) => isShown('BtnTech')(person) && plans.nextResearch() !== undefined,
    async do({ play, panelHelper }) {
      const [unitClass, id] = plans.nextResearch()!;
      const { name } = Utils.getRootModel('ConfigMgr')!.getUnitTechnologyConfig()[id]!;
      const panel = await panelHelper.open('BtnTech', 'TechnologyUpgradePanel');
      await panelHelper.press(
        panel.getAllBelow(technologyTagItem).find(({ toggle }) => toggle.value === unitClass)!.node,
      );
      await play.seconds(0.5);
      // Other classes further down can have a technology of the same name.
      const find = () =>
        panel
          .getAllBelow(technologyInfoItem)
          .filter(({ title, node }) => node.running && title.text === name)
          .map(({ btnUpgrade }) => btnUpgrade.node)
          .filter((button) => button.toScreen().y < LIST.top)
          .sort((one, other) => other.toScreen().y - one.toScreen().y)[0];
      for (let i = 0; i < SWIPES && (find()?.toScreen().y ?? 0) < LIST.bottom; i++) {
        await play.drag({ x: 360, y: 500 }, { x: 0, y: 150 });
        await play.seconds(0.7);
      }
      await panelHelper.press(find()!);
    },
  },
  {
    name: 'bench',
    isDue: (person) => isShown('BtnBoid')(person) && findFormula() !== undefined,
    do: ({ play }) => craft(play),
  },
  {
    name: 'wear',
    isDue: (person) => isShown('BtnHero')(person) && gear.emptyBox() !== undefined,
    async do({ panelHelper }) {
      const info = await panelHelper.open('BtnHero', 'HeroInfoPanel');
      await panelHelper.press(info.findDeep(gear.emptyBox()!)!);
      await panelHelper.panel('EquipmentChangePanel');
    },
  },
  {
    name: 'change gear',
    isDue: (person) => isShown('BtnHero')(person) && gear.findChange() !== undefined,
    do: ({ panelHelper }) => gear.change(panelHelper),
  },
  {
    name: 'forge',
    rest: 60,
    isDue: (person) => isShown('BtnHero')(person) && gear.boxToRaise() !== undefined,
    do: ({ panelHelper }) => gear.raise(panelHelper),
  },
  {
    name: 'buy',
    rest: 30,
    isDue: (person) => isShown('BtnShop')(person) && plans.nextToBuy() !== undefined,
    async do({ play }) {
      const customer = new Customer(play);
      await customer.enter('BtnShop', '钻石区');
      for (let slot = plans.nextToBuy(); slot !== undefined; slot = plans.nextToBuy()) {
        await customer.buy(customer.goods[slot]!);
      }
    },
  },
  {
    name: 'red point',
    // Some red points stay, such as the one for a video that doesn't come.
    rest: 45,
    isDue: (person) => findRedPoint(person) !== undefined,
    async do(person) {
      const { play, panelHelper } = person;
      const button = findRedPoint(person)!;
      await panelHelper.press(button);
      await play.seconds(1);
      // The first press only opened the side bar.
      const within = button.name === 'btn' ? redPointsBelow(button.parent!.find('row')!)[0] : undefined;
      if (within) await panelHelper.press(within);
      await play.seconds(1);
    },
  },
  {
    name: 'swept',
    isDue: (person) => isShown('BtnAdventure')(person) && plans.sweptStage() !== undefined,
    do: (person) => sweep(person, plans.sweptStage()!),
  },
  {
    name: 'sweep',
    rest: 600,
    isDue: (person) => canFight(person) && plans.stageToSweep() !== undefined,
    do: (person) => sweep(person, plans.stageToSweep()!),
  },
  {
    name: 'fight',
    isDue: (person) => canFight(person) && person.levelToTry === undefined,
    do: (person) => person.fight(),
  },
  // Earns coins while the huts produce more.
  {
    name: 'fight again',
    isDue: (person) => canFight(person) && director.frames < person.habits.replays * 3600,
    do: (person) => person.fight(),
  },
];

/** Red points of the HUD. Excludes growth goals, which have a chore of their own. */
function findRedPoint({ habits }: LongTermPlayer): Node | undefined {
  const display = director.root.findDeep('HUD');
  // Without a key, a chest requires a video.
  const opensChests = habits.videos || KEYS.some((key) => Utils.getRootModel('ItemMgr')!.getItemQuantity(key) > 0);
  const buttons = ['BtnShop', opensChests ? 'BtnChest' : '', 'btn'];
  return display && buttons.map((name) => display.findDeep(name)).find(hasRedPoint);
}
