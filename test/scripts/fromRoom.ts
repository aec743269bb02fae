// Fight from any room of a stage, with a hero as strong as the stage recommends. The page's address selects the room.
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import { Fighter, type FightLine } from '../players/Fighter';
import { prepareHero } from '../stages/playStage';
import { enter } from '../start';
import firstFight from './firstFight';
import type { Script } from './Script';

/**
 * Begins like the first fight, so only the way into the battle differs.
 */
export default {
  begin: firstFight.begin,
  async play(play) {
    const room = new URLSearchParams(location.search).get('room')!;
    await enter(play, 'main');
    const config = Utils.getRootModel('ConfigMgr')!;
    const stages = config.getAllMainStageConfig();
    // The index found here also serves as the stage number for prepareHero, getStageRoomList and
    // START_BATTLE.
    const stage = stages.findIndex((_, index) => config.getStageRoomList(index).includes(room));
    // findIndex gives -1 for a room that no stage lists; stopping here keeps -1 from reaching the
    // hero's level table.
    if (stage < 0) throw new Error(`No stage plays ${room}: see StageConfig`);
    prepareHero(stage);
    // Position of the room within its stage, counted from 0: the third room gives 2.
    const place = config.getStageRoomList(stage).indexOf(room);
    Utils.loadSceneWithTransform('battle', 'battle', () => GlobalEvent.emit('START_BATTLE', stage, 'main', place));
    await play.until(() => director.scene === 'battle', 20);
    return new Fighter(play).fight();
  },
} satisfies Script<FightLine>;
