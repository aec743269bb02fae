// Rooms of the main scene. Some cells are paths that name another table by their last segment.
import { keyed } from '../table';

export interface MainSceneRoomRow {
  id: string;
  name: string;
  sceneType: string;
  prefab: string;
  /** Population limit of a new village. */
  defaultPopul: number;
  unlockConfigName: string;
  levelConfigName: string;
  addtionalConfig?: string;
  eventConfig?: string;
  unlockTipConfig?: string;
  uiConfig: string;
}

const columns = ['id', 'name', 'sceneType', 'prefab', 'defaultPopul', 'unlockConfigName', 'levelConfigName', 'addtionalConfig', 'eventConfig', 'unlockTipConfig', 'uiConfig'] as const;

export const MainSceneRoomConfig = keyed<MainSceneRoomRow>(columns, () => [
  ['1', '初始镇', 'normal', 'prefabs/units/scene/room_1', 4, 'room/room_1_unit_config', 'room/room_1_level_config', 'room/room_1_addtional_config', 'room/room_1_special_event_config', 'room/room_1_main_level_unlock_tip_config', 'room/room_1_unit_ui_config'],
]);
