// Activities of a simulated player in the village, most important first. Each one navigates by taps; `PanelAnswers`
// handles the panels it opens.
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

/**
 * `do` relies on a true `isDue` just before it: many bodies look the same thing up again and
 * assert with `!` that it is there. Anything that changes the village between the two calls can
 * break that.
 */
export interface Chore {
  name: string;
  /** Minimum seconds between two times. */
  rest?: number;
  isDue(player: LongTermPlayer): boolean;
  do(player: LongTermPlayer): Promise<unknown>;
}

const STAMINA = 5;
/** Maximum upgrades in a row, of a building or the hero. */
const LEVELS = 10;
const SWIPES = 12;
/** Y range in which the research list takes touches. */
const LIST = { top: 1000, bottom: 300 };
const KEYS = ['boxKey', 'superBoxKey'];

/**
 * Takes the button's name first and the player second, so that the result can serve as a condition
 * for any player.
 */
const isShown =
  (button: string) =>
  ({ play }: LongTermPlayer) =>
    Boolean(play.find(button));

const canFight = (player: LongTermPlayer) =>
  isShown('BtnAdventure')(player) && Utils.getRootModel('Energy')!.energy >= STAMINA;

/**
 * Asks before every press whether an enabled button is left, because a level can use up what the
 * next one needs. It may therefore press fewer times than `levels`, or not at all.
 */
const upgradeHero = async ({ panelHelper }: LongTermPlayer, levels = LEVELS) => {
  const info = await panelHelper.open('BtnHero', 'HeroInfoPanel');
  await panelHelper.press(buttonOf(info, '升 级')!);
  const panel = await panelHelper.panel('HeroUpgradePanel');
  const canGoOn = () => panel.getAllBelow(Btn).some(({ node, button: { disabled } }) => node.running && !disabled);
  for (let i = 0; i < levels && canGoOn(); i++) await panelHelper.press(buttonOf(panel, '升 级')!);
};

/** Starts a sweep, or takes its reward. */
const sweep = async ({ play, panelHelper }: LongTermPlayer, stage: number) => {
  // The stage must be chosen first, because the next line simply takes the first sweep item below
  // the root.
  await chooseStage(play, stage);
  await panelHelper.press(director.root.getAllBelow(ChapterSweepItem)[0]!.node);
  await play.seconds(0.5);
};

/**
 * The order is the priority. Moving an entry changes what the player spends his coins and stamina
 * on first, and some entries differ from a later one only in their rank and conditions.
 */
export const chores: readonly Chore[] = [
  {
    name: 'goal reward',
    isDue: (player) =>
      isShown('BtnGrowAim')(player) && Utils.getRootModel('GrowAimMgr')!.canClaimCurrGrowAimReward() > 0,
    async do({ panelHelper }) {
      const panel = await panelHelper.open('BtnGrowAim', 'GrowAimPanel');
      await panelHelper.press(buttonOf(panel.getAllBelow(GrowAimItem)[0]!.node, '领 取')!);
    },
  },
  {
    name: 'collect coins',
    rest: 45,
    isDue: () => plans.village().some((building) => building.canCollect()),
    async do({ villager }) {
      // Asks each building again, because one that is ready is enough to make the chore due.
      for (const building of plans.village()) if (building.canCollect()) await villager.tapAt(building);
    },
  },
  { name: 'mining', rest: 60, isDue: plans.canMine, do: ({ villager }) => villager.visit(plans.mine()) },
  { name: 'workshop', rest: 60, isDue: plans.canMakePickaxe, do: ({ villager }) => villager.visit(plans.workshop()) },
  {
    name: 'hero for a stage or goal',
    // Does the same as 'hero' further down, but ranks above building while a stage is too hard or
    // the goal asks for a hero level.
    isDue: (player) =>
      isShown('BtnHero')(player) && (player.isTooWeak || wantsHero()) && plans.canUpgradeHero(player.coinsADay),
    do: (player) => upgradeHero(player),
  },
  {
    name: 'hero while saving',
    rest: 3600,
    // Passes the income of one visit instead of a whole day: 6000 coins a day over 3 visits give
    // 2000. Together with the rest of an hour and the single level below, this keeps most savings
    // for other things.
    isDue: (player) =>
      isShown('BtnHero')(player) &&
      player.levelToTry !== undefined &&
      plans.canSpareForHero(player.coinsADay / player.habits.visits.length),
    do: (player) => upgradeHero(player, 1),
  },
  {
    name: 'fight for the goal',
    rest: 300,
    isDue: (player) => canFight(player) && wantsStage() && !player.isTooWeak,
    do: (player) => player.fight(),
  },
  {
    name: 'build',
    rest: 20,
    isDue: ({ coinsADay }) => plans.nextToBuild(coinsADay) !== undefined,
    async do({ villager, panelHelper, coinsADay }) {
      // Must be read before the visit, as the answer can change once coins are spent. The loop
      // below stays with this building.
      const building = plans.nextToBuild(coinsADay)!;
      const panel = await villager.visit(building);
      // Looked up anew after each press, because the button's words depend on the building's
      // state. The loop ends when none of the three is found, when `canWork` refuses, or after ten
      // presses.
      const findButton = () => ['修 复', '建 造', '升 级'].map((words) => buttonOf(panel, words)).find(Boolean);
      for (let i = 0, button = findButton(); i < LEVELS && button && canWork(building); i++, button = findButton()) {
        await panelHelper.press(button);
      }
    },
  },
  {
    name: 'hero',
    isDue: (player) => isShown('BtnHero')(player) && plans.canUpgradeHero(player.coinsADay),
    do: (player) => upgradeHero(player),
  },
  {
    name: 'research',
    isDue: (player) => isShown('BtnTech')(player) && plans.nextResearch() !== undefined,
    async do({ play, panelHelper }) {
      const [unitClass, id] = plans.nextResearch()!;
      const { name } = Utils.getRootModel('ConfigMgr')!.getUnitTechnologyConfig()[id]!;
      const panel = await panelHelper.open('BtnTech', 'TechnologyUpgradePanel');
      // Selects the class before the search, since the list is long and the wanted entry belongs
      // to this class.
      await panelHelper.press(panel.getAllBelow(technologyTagItem).find((tag) => tag.unitClass === unitClass)!.node);
      await play.seconds(0.5);
      // Other classes further down can have a technology of the same name.
      const find = () =>
        panel
          .getAllBelow(technologyInfoItem)
          .filter(({ title, node }) => node.running && title.text === name)
          .map(({ btnUpgrade }) => btnUpgrade.node)
          .filter((button) => button.toScreen().y < LIST.top)
          .sort((one, other) => other.toScreen().y - one.toScreen().y)[0];
      // Screen y grows upwards, so `find` returns the highest match that is still below the list's
      // upper edge. A button at y 250 causes another swipe, one at 300 ends the search. A missing
      // button counts as 0 and also causes a swipe, up to twelve in all.
      for (let i = 0; i < SWIPES && (find()?.toScreen().y ?? 0) < LIST.bottom; i++) {
        await play.drag({ x: 360, y: 500 }, { x: 0, y: 150 });
        await play.seconds(0.7);
      }
      await panelHelper.press(find()!);
    },
  },
  {
    name: 'crafting',
    isDue: (player) => isShown('BtnBoid')(player) && findFormula() !== undefined,
    do: ({ play }) => craft(play),
  },
  {
    name: 'put on equipment',
    isDue: (player) => isShown('BtnHero')(player) && gear.emptyBox() !== undefined,
    async do({ panelHelper }) {
      const info = await panelHelper.open('BtnHero', 'HeroInfoPanel');
      await panelHelper.press(info.findDeep(gear.emptyBox()!)!);
      // Ends as soon as the panel is there. `PanelAnswers` has an entry for it, which picks the
      // piece and confirms.
      await panelHelper.panel('EquipmentChangePanel');
    },
  },
  {
    name: 'replace equipment',
    isDue: (player) => isShown('BtnHero')(player) && gear.findChange() !== undefined,
    do: ({ panelHelper }) => gear.change(panelHelper),
  },
  {
    name: 'upgrade equipment',
    rest: 60,
    isDue: (player) => isShown('BtnHero')(player) && gear.boxToUpgrade() !== undefined,
    do: ({ panelHelper }) => gear.upgrade(panelHelper),
  },
  {
    name: 'market',
    rest: 30,
    isDue: (player) => isShown('BtnShop')(player) && plans.nextToBuy() !== undefined,
    async do({ play }) {
      const customer = new Customer(play);
      await customer.enter('BtnShop', '钻石区');
      // Asks again after each purchase, because it changes what he can afford. The loop has no
      // other limit, so `nextToBuy` must come to undefined at some point.
      for (let slot = plans.nextToBuy(); slot !== undefined; slot = plans.nextToBuy()) {
        await customer.buy(customer.goods[slot]!);
      }
    },
  },
  {
    name: 'red dot',
    // Some red points stay, such as the one for a video that doesn't come.
    rest: 45,
    isDue: (player) => findRedPoint(player) !== undefined,
    async do(player) {
      const { play, panelHelper } = player;
      const button = findRedPoint(player)!;
      await panelHelper.press(button);
      // Gives the side bar time to open before its row is searched.
      await play.seconds(1);
      // The first press only opened the side bar.
      const within = button.name === 'btn' ? redPointsBelow(button.parent!.find('row')!)[0] : undefined;
      if (within) await panelHelper.press(within);
      await play.seconds(1);
    },
  },
  {
    name: 'sweep reward',
    // Ranks above 'sweep', so that a reward is taken before another sweep starts. Both use the
    // same function, because the same item is pressed for either.
    isDue: (player) => isShown('BtnAdventure')(player) && plans.sweptStage() !== undefined,
    do: (player) => sweep(player, plans.sweptStage()!),
  },
  {
    name: 'sweep',
    rest: 600,
    isDue: (player) => canFight(player) && plans.stageToSweep() !== undefined,
    do: (player) => sweep(player, plans.stageToSweep()!),
  },
  {
    name: 'fight',
    // Without a level to wait for, no lost stage holds him back. Otherwise he fights only for the
    // goal or in 'fight again'.
    isDue: (player) => canFight(player) && player.levelToTry === undefined,
    do: (player) => player.fight(),
  },
  // Earns coins while the huts produce more.
  {
    name: 'fight again',
    // The limit is an absolute frame count, not one per visit: with `replays` at 2 it is due only
    // before frame 7200.
    isDue: (player) => canFight(player) && director.frames < player.habits.replays * 3600,
    do: (player) => player.fight(),
  },
];

/** Red points of the HUD. Excludes growth goals, which have a chore of their own. */
function findRedPoint({ habits }: LongTermPlayer): Node | undefined {
  const display = director.root.findDeep('HUD');
  // Without a key, a chest requires a video.
  const opensChests = habits.videos || KEYS.some((key) => Utils.getRootModel('ItemMgr')!.getItemQuantity(key) > 0);
  const buttons = ['BtnShop', opensChests ? 'BtnChest' : '', 'btn'];
  // The order decides when several have a red point: the shop, then the chests, then the side bar.
  // Gives undefined while there is no HUD.
  return display && buttons.map((name) => display.findDeep(name)).find(hasRedPoint);
}
