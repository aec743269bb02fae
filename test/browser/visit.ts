// Added to a built page by tests, which then play the game in real time and read its state. The player is advanced and
// needs no guide; with `?new` he has just begun.
import { Define } from '../../src/core/Define';
import { UnitState } from '../../src/core/GameEnum';
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import type { BrowserHost } from '../../src/engine/host/browser';
import { host } from '../../src/engine/host/host';
import { input } from '../../src/engine/input';
import { type Machine, Play } from '../driver/Play';
import { PictureWatch } from './PictureWatch';

const machine: Machine = {
  frame: () => new Promise((done) => requestAnimationFrame(() => done())),
  touch: (phase, { x, y }, id) => input.report(phase, [{ id, x, y }]),
  key: () => {},
  type: () => {},
  now: () => Date.now(),
  setNow: () => {},
};
const play = new Play(machine);
const visit = {
  play,
  Utils,
  PictureWatch,
  get host() {
    return host() as BrowserHost;
  },
  closeAll: () => GlobalEvent.emit('HIDE_ALL_UI_PANEL'),
  /** Starts in the second room, because the first looks the same in all lands. */
  fight(stage: number): void {
    Utils.loadSceneWithTransform('battle', 'battle', () => GlobalEvent.emit('START_BATTLE', stage, 'main', 1));
  },
};

declare global {
  interface Window {
    visit: typeof visit;
  }
}

window.visit = visit;

function comeFar(): void {
  const guide = Utils.getRootModel('GuideMgr')!;
  if (guide.main_step !== Define.MAIN_GUIDE_START_STEP) return;
  guide.setFlag('new_guide_battle', 1);
  guide.main_step = '';
  Utils.getRootModel('AdventureMgr')!.curr_stage = 20;
  const village = Utils.getRootModel('NewUnitMgr')!;
  const hall = village.getAllLogicUnit().find((one) => one.getUnitClass() === 'hero')!;
  village.updateUnit(hall.getIndex(), { unit_id: hall.getUnitId(), state: UnitState.idle, level: 1 });
}

if (!location.search.includes('new')) {
  while (!Utils.getRootModel('GuideMgr')) await machine.frame();
  GlobalEvent.on('LOAD_ALL_MODULE_DATA', comeFar, visit);
}
