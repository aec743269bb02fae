// The village at several ages, first as a whole, then along the way from the tree to the lake:
//     npm run film -- village 60 main      one picture per stop
import type { LogicUnit } from '../../src/base/model/LogicUnit';
import { MainSceneCamera } from '../../src/base/scene/camera/MainSceneCamera';
import { UnitClass, UnitState } from '../../src/core/GameEnum';
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import { screen } from '../../src/engine/screen';
import { namedTables } from '../../src/tables';
import { enter } from '../start';
import firstFight from './firstFight';
import type { Script } from './Script';

/** Levels of the tree, and of all other buildings possible by then. */
const AGES = [
  { tree: 1, others: 0 },
  { tree: 4, others: 10 },
  { tree: 7, others: 40 },
  { tree: 11, others: 150 },
];
const STOPS = [300, -200, -700];
const LAND = 1000;
const FRAMES_A_STOP = 60;

export default {
  begin: firstFight.begin,
  async play(play) {
    await enter(play, 'main');
    const camera = director.root.getAllBelow(MainSceneCamera)[0]!;
    const look = async (zoom: number, y = 0) => {
      camera.setCameraZoomRatio(zoom);
      camera.setCameraPosition({ x: 0, y });
      await play.frames(FRAMES_A_STOP);
    };
    camera.minZoomRatio = screen.width / LAND;
    for (const { tree, others } of AGES) {
      grow(tree, others);
      await look(camera.minZoomRatio);
      for (const y of STOPS) await look(1, y);
    }
    return `${AGES.length} ages, ${1 + STOPS.length} stops each`;
  },
} satisfies Script<string>;

export function grow(tree: number, others: number): void {
  const village = Utils.getRootModel('NewUnitMgr')!;
  const canGrow = (one: LogicUnit) =>
    isOpen(one) && one.getLevel() < Math.min(one.getUnitClass() === UnitClass.MAIN ? tree : others, one.getMaxLevel());
  // Repeats the search, because an upgrade can unlock further places.
  for (let one = village.getAllLogicUnit().find(canGrow); one; one = village.getAllLogicUnit().find(canGrow)) {
    village.updateUnit(one.getIndex(), {
      unit_id: one.getUnitId(),
      state: UnitState.idle,
      level: one.getLevel() + 1,
    });
    Utils.getRootModel('UnitCollectMgr')!.checkAddCollectItem(one);
  }
  GlobalEvent.emit('UPDATE_ECONOMIC_VALUE');
}

/** Ignores conditions of lessons and goals, as if they were done. */
function isOpen(building: LogicUnit): boolean {
  const { unlockCondition = '' } = namedTables.room_1_unit_config[building.getIndex()]!;
  if (!unlockCondition.startsWith('unitLevel')) building.unlock();
  return building.getUnitUnlock();
}
