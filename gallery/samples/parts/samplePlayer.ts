// Replaces the player's data in the gallery and in tests: items, equipment, progress and village.
import type { UnitRecord } from '../../../src/base/model/NewUnitData';
import { Define } from '../../../src/core/Define';
import { EncryptUtils } from '../../../src/core/EncryptUtils';
import { type EquipmentBoxType, ItemId, UnitState } from '../../../src/core/GameEnum';
import { Utils } from '../../../src/core/Utils';
import { strengthOf } from '../../../src/fight/fighters/hero/strengthOf';

type Piece = readonly [kind: string, level: number];

interface Player {
  /** Amounts by item id, including coins and gems. */
  items?: Readonly<Record<string, number>>;
  level?: number;
  skills?: readonly string[];
  /** Equipment gets the ids e_1, e_2 and so on: first what is worn, then `carries`. */
  wears?: Partial<Record<EquipmentBoxType, Piece>>;
  carries?: readonly Piece[];
  /** Number of known formulas. */
  formulas?: number;
  /** Stamina refills used today. */
  refills?: number;
  /** Claimed rewards of each stage in order; all these stages are completed with three stars. */
  stages?: readonly (0 | 1 | 2)[];
  /** Buildings by seat. `folk` counts all moss folk, including those without work. */
  village?: Readonly<Record<string, Partial<UnitRecord>>>;
  folk?: number;
  /** Growth goals, oldest first, with progress and number of claimed rewards. */
  goals?: readonly [id: string, progress: number, claimed: 0 | 1 | 2][];
  /** Day of the sign-in calendar, from 0, and the number of its rewards that are claimed. */
  day?: number;
  signed?: 0 | 1 | 2;
  tasks?: readonly [id: string, progress: number, rewarded: 0 | 1][];
  /** Levels of technologies, as "class-name". */
  learnt?: Readonly<Record<string, number>>;
  /** Pickaxe in use in the mine. */
  digs?: string;
  /** Pickaxes in the workshop's queue; `made` are the finished ones by kind. */
  makes?: readonly string[];
  made?: Readonly<Record<string, number>>;
}

const MINE = '21';
const WORKSHOP = '22';

const RICH = { coin: 25000, gem: 300, wood: 500 };

export function setPlayer({
  items = RICH,
  level = 1,
  skills = [],
  wears = {},
  carries = [],
  formulas = 0,
  refills = 0,
  stages = [],
  village = {},
  folk = 5,
  goals = [],
  day = 0,
  signed = 0,
  tasks = [],
  learnt = {},
  digs,
  makes = [],
  made = {},
}: Player = {}): void {
  if (goals.length > 0) {
    const list = goals.map(([id, progress, reward_state]) => ({ id, progress, reward_state, is_tipped: 1 }));
    Utils.getRootModel('GrowAimMgr')!.setDataByKey('aim_list', list);
  }
  const calendar = Utils.getRootModel('DailySigninMgr')!;
  calendar.setIntData('daily_signin_index', EncryptUtils.quickEncodeInt(day));
  calendar.setIntData('signed_index', EncryptUtils.quickEncodeInt(signed > 0 ? day + 1 : day));
  calendar.setIntData('isDoubleRewarded', EncryptUtils.quickEncodeInt(signed > 1 ? 1 : 0));
  // The second day is missed.
  const days = Array.from({ length: signed > 0 ? day + 1 : day }, (_, i) => i).filter((i) => i !== 1);
  calendar.setDataByKey('signed_days', days);
  const today = tasks.map(([id, progress, rewarded]) => ({ id, progress, rewarded }));
  if (today.length > 0) Utils.getRootModel('DailyTaskMgr')!.setDataByKey('task_list', today);
  const heroes = Utils.getRootModel('HeroMgr')!;
  const equipment = Utils.getRootModel('EquipmentMgr')!;
  const ownedSkills = Utils.getRootModel('ULTSkillMgr')!;
  const wallet = Utils.getRootModel('Economic')!;
  const synthesis = Utils.getRootModel('ItemSynthesisMgr')!;
  synthesis.setDataByKey('fomula_list', []);
  synthesis.onDataLoaded();
  for (const { id } of synthesis.getAllFomulaList().slice(0, formulas)) synthesis.checkUnlockFormula(id);
  const warehouse = Utils.getRootModel('WarehouseMgr')!;
  for (const keeper of [heroes, equipment, ownedSkills]) keeper.initData();
  for (const { id, quantity, params } of warehouse.getItemList()) warehouse.deductItem(id, quantity, params);
  for (const id of [ItemId.COIN, ItemId.GEM]) wallet.setResource(id, items[id] ?? 0);
  for (const [id, quantity] of Object.entries(items)) {
    if (id !== ItemId.COIN && id !== ItemId.GEM) Utils.getRootModel('ItemMgr')!.addItem(id, quantity);
  }
  const make = ([kind, pieceLevel]: Piece) => {
    const piece = equipment.addEquipment(kind);
    equipment.getEquipmentData(piece)!.level = pieceLevel;
    return piece;
  };
  const boxes = Object.entries(wears) as [EquipmentBoxType, Piece][];
  const hero = heroes.getHeroData(Define.DEFAULT_HERO)!;
  Object.assign(hero, { level, equipments: Object.fromEntries(boxes.map(([box, piece]) => [box, make(piece)])) });
  carries.forEach(make);
  Utils.getRootModel('Energy')!.setDataByKey('daily_exchange_times_video', refills);
  const adventure = Utils.getRootModel('AdventureMgr')!;
  adventure.initData();
  adventure.curr_stage = stages.length + 1;
  if (stages.length > 0) Utils.getRootModel('GuideMgr')!.setFlag('can_battle', 1);
  for (const [i, claimed] of stages.entries()) {
    const stage = adventure.getStageDataObj('main', i + 1, true)!;
    stage.setDataValue('star', 3);
    stage.setDataValue('reward_state', claimed);
  }
  settle(village, folk);
  const learning = Utils.getRootModel('NewTechnologyMgr')!;
  learning.setDataByKey('tech', [
    { room_id: '1', tech_arr: Object.entries(learnt).map(([tech_id, level]) => ({ tech_id, level, start_time: 0 })) },
  ]);
  const mines = Utils.getRootModel('MiningBuildMgr')!;
  mines.setDataByKey('mining_list', []);
  if (digs) mines.startMining(digs, MINE);
  const reward_List = Object.entries(made).map(([reward_id, reward_quantity]) => ({ reward_id, reward_quantity }));
  const start_time = Utils.getRootModel('PlatformUtils')!.getServerTime();
  Utils.getRootModel('NewWorkShopBuildMgr')!.setDataByKey('work_shop_list', [
    { work_shop_id: WORKSHOP, start_time, pickaxe_List: [...makes], reward_List },
  ]);
  // Computing the strength also updates it in the hero's manager.
  strengthOf(heroes.getCurrHeroProperties());
  skills.forEach((skill) => {
    ownedSkills.addULTSkill(skill);
  });
}

/** The tree of life always exists. */
function settle(village: Player['village'], folk: number): void {
  const units = Utils.getRootModel('NewUnitMgr')!;
  units.initData();
  units.onDataLoaded();
  units.addMaxPopul(folk - units.getMaxPopul());
  for (const [index, values] of Object.entries({ 0: { level: 1 }, ...village })) {
    const unit_id = units.getLogicUnit(index)!.getUnitId();
    units.updateUnit(index, {
      unit_id,
      state: UnitState.idle,
      start_time: Utils.getRootModel('PlatformUtils')!.getServerHighPrecisionTime(),
      ...values,
    });
  }
}

/** Panel sample: sets the player's data and returns the panel's parameters. */
export const withPlayer =
  (player: Player, params: object = {}) =>
  (): object => {
    setPlayer(player);
    return params;
  };
