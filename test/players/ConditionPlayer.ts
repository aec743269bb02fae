// Simulated player who fulfils conditions from the tables by playing. He has enough of everything but folk, whom he
// frees by winning the next stage.
import type { Building } from '../../src/base/types';
import { ItemId, UnitState } from '../../src/core/GameEnum';
import type { ItemRecord } from '../../src/core/helpers/lists';
import { Utils } from '../../src/core/Utils';
import { parseNames } from '../../src/data/cells';
import { namedTables } from '../../src/tables';
import type { Play } from '../driver/Play';
import { endRun, passStage } from '../help/testRun';

/**
 * Unit indexes as strings, the form in which conditions and getLogicUnit take them.
 */
const HUT = '2';
const MINE = '21';
const WORKSHOP = '22';
const RICH = 1e12;

const manager = Utils.getRootModel;
const places = namedTables.room_1_unit_config;

/**
 * Works by recursion: an action that needs something else first calls reach for that condition, so
 * prerequisites are met depth-first. Conditions that required each other would never end.
 */
export class ConditionPlayer {
  constructor(private readonly play: Play) {}

  /**
   * Checks before acting, so a condition already met costs nothing. There is no limit on attempts:
   * each pass has to bring the condition closer.
   */
  async reach(condition: string): Promise<void> {
    while (!manager('GameConditionMgr')!.checkCondition(condition)) await this.makeProgress(condition);
  }

  private async reachAll(conditions: string | undefined): Promise<void> {
    for (const condition of parseNames(conditions)) await this.reach(condition);
  }

  /**
   * Takes one step only; reach repeats it. Params such as "21-3" give a = "21" and b = "3", and a
   * missing part becomes an empty string. A type without an entry in the table throws instead of
   * looping forever.
   */
  async makeProgress(condition: string): Promise<void> {
    const { type, params, aimCount } = manager('GameConditionMgr')!.parseConditionInfo(condition);
    const [a = '', b = ''] = params.split('-');
    const actions: Record<string, () => unknown> = {
      buildLevel: () => this.improve(a, Number(b)),
      maxBuildLevel: () => this.improve(a, aimCount),
      unitLevel: () => this.work(manager('NewUnitMgr')!.getLogicUnit(a)!),
      mainStagePass: () => this.win(),
      heroLevel: () => this.train(a),
      techLevel: () => this.research(a, b),
      tecUnitLv: () => this.research('technology', 'technology_upgrade'),
      collectCoin: () => this.collect(),
      blessCount: () => manager('ManualCollectionMgr')!.onPressedCollectionBtn(),
      miningOver: () => this.dig(),
      makePickaxe: () => this.makePickaxe(),
    };
    await actions[type]!();
  }

  /**
   * Grants what an action reports as lacking. The action isn't repeated here; the next pass of
   * reach tries again.
   */
  private readonly offers = {
    fail: () => {},
    failGoto: ({ id, quantity }: ItemRecord) => {
      if (id === ItemId.POPULATION) this.win();
      else manager('ItemMgr')!.addItem(id, quantity);
    },
  };

  /**
   * Picks the first building of the class below the level: with levels 3 and 1 and an aim of 3,
   * the second. At least one must be below it.
   */
  private improve(unitClass: string, level: number): Promise<void> {
    const buildings = manager('NewUnitMgr')!.getAllLogicUnit();
    return this.work(buildings.find((one) => one.getUnitClass() === unitClass && one.getLevel() < level)!);
  }

  private async work(building: Building): Promise<void> {
    if (!building.getUnitUnlock()) await this.reachAll(places[building.getIndex()]!.unlockCondition);
    const state = building.getState();
    if (state === UnitState.worn) building.repair(this.offers);
    else if (state === UnitState.none) building.build(this.offers);
    else {
      // The list starts at level 1, so a building at level 1 reads entry 0 for its step to level
      // 2.
      await this.reachAll(building.getLevelConfig()[building.getLevel() - 1]!.upgradeCondition);
      building.upgrade(this.offers);
    }
    // Read after the action, which may have started a timer; undefined means there is nothing to
    // wait for.
    const seconds = building.getLeftTime();
    if (seconds !== undefined) await this.play.later(seconds);
  }

  private win(): void {
    // Read once, so that both calls below get the same stage even if passing it moves curr_stage
    // on.
    const stageIndex = manager('AdventureMgr')!.curr_stage;
    manager('ItemMgr')!.addItem(ItemId.POPULATION, 1);
    passStage(stageIndex);
    endRun(stageIndex);
  }

  private train(hero: string): void {
    manager('Economic')!.setResource(ItemId.COIN, RICH);
    manager('HeroMgr')!.upgradeHero(hero);
  }

  private async research(unitClass: string, id: string): Promise<void> {
    const technology = manager('NewTechnologyMgr')!;
    // The level aimed for, taken before the upgrade: at level 2, condition and duration are both
    // those of level 3.
    const level = technology.getTechnologyLv(unitClass, id) + 1;
    await this.reachAll(technology.getTechnologyUpgradeCondition(id, level));
    technology.onTechnologyUpgrade(unitClass, id, this.offers);
    await this.play.later(technology.getTechnologyUpgradeTime(id, level));
  }

  private async collect(): Promise<void> {
    // Returns at once if the hut already stands; otherwise builds it first.
    await this.reach(`unitLevel:${HUT}-1`);
    const hut = manager('NewUnitMgr')!.getLogicUnit(HUT)!;
    await this.play.later(hut.getCollectTotalTime());
    hut.onCollect();
  }

  private async dig(): Promise<void> {
    await this.reach(`unitLevel:${MINE}-1`);
    const mines = manager('MiningBuildMgr')!;
    mines.startMining('pickaxe0', MINE);
    await this.play.later(mines.getPickaxeMiningTime('pickaxe0'));
    mines.rewardMine(MINE);
  }

  private async makePickaxe(): Promise<void> {
    const workshop = manager('NewWorkShopBuildMgr')!;
    const { id } = workshop.getPickaxeDrawingList()[0]!;
    // Hands over the exact cost beforehand, as startMaking gets no offers to fill a shortage.
    manager('ItemMgr')!.addItems(workshop.getCostItem(id));
    workshop.startMaking(WORKSHOP, id);
    await this.play.later(workshop.getMakeTime(id));
  }
}
