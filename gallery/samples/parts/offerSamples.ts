// Sample states of the cats' offers in a fight.
import { Component } from '../../../src/engine/component';
import { director } from '../../../src/engine/director';
import { named } from '../../../src/engine/names';
import { Node } from '../../../src/engine/node';

/** Replaces the manager of the tower, which the game doesn't have. */
class Tower extends Component {
  getSkipRoomLevelList(): number[] {
    return [10, 20, 30];
  }
}
named({ ClimbingTowerChallengeMgr: Tower });

const trial = {
  content: '屠龙宝刀！点击就用！喵~',
  weaponInfo: { id: 'sword_EXDragonkiIler_1', level: 3 },
  effectCount: 3,
};
/**
 * Each string ends up as the `params` of a buff with quantity 1. The video variant spreads this
 * object, so a change here shows in both samples.
 */
const gifts = {
  content: 'Lucky！挑选你的幸运礼物吧！喵~',
  catIcon: 'head/cat_dialog',
  choices: ['healByPercent30', 'tcoAddAttack5'].map((params) => ({ id: 'buff', quantity: 1, params })),
};
const coins = [590, 1170, 1760, 2340, 2930].map((quantity) => ({ id: 'coinBag_3', quantity, weight: 1 }));
/**
 * The wheel's result is fixed: index 4 of `itemList` is the bag of 2340 coins, since the buff
 * takes index 0 and the bags follow from 1.
 */
const wheel = {
  startCallback: (stopsAt: (index: number) => void) => stopsAt(4),
  content: '快来试试运气吧！喵~',
  itemList: [{ id: 'buff', quantity: 1, params: 'wheelHealByPercent20', weight: 1 }, ...coins],
};
/**
 * `flatMap` keeps gems and coins alternating: 40 gems, 6400 coins, 60 gems, 9600 coins, 80 gems,
 * 12800 coins, all with the same weight.
 */
const greatWheel = {
  content: '幸运！超级转盘！要再来一次吗？喵~',
  needWatchVideo: 1,
  itemList: [40, 60, 80].flatMap((quantity) => [
    { id: 'gem', quantity, weight: 1 },
    { id: 'coinBag_4', quantity: quantity * 160, weight: 1 },
  ]),
};

export const offers = {
  'prefabs/SpecialEventsExperience': { ...trial, needWatchVideo: 1 },
  'prefabs/SpecialEventsExperience?free': trial,
  'prefabs/SpecialEventsBuff': {
    content: '你好像受了重伤，需要帮忙吗？喵~',
    catIcon: 'head/cat_cure',
    needWatchVideo: 1,
    buffInfo: { id: 'buff', quantity: 1, params: 'videoCure' },
  },
  'prefabs/SpecialEventsDialog': gifts,
  'prefabs/SpecialEventsDialog?video': { ...gifts, needWatchVideo: 1 },
  'prefabs/SpecialEventsClimbTowerPassRoom': () => {
    // The node is attached before the parameters are returned, so the replacement is in place by
    // the time they are used.
    director.root.attach(new Node('ClimbingTowerChallengeMgr')).add(Tower);
    return { content: '阿飘可以带你飞一程哦~喵~', catIcon: 'head/cat_ghost' };
  },
  'prefabs/TurntablePanel': wheel,
  'prefabs/TurntablePanel?video': greatWheel,
};
