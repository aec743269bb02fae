export { MainSceneRoomConfig } from './MainSceneRoomConfig';
export { MainSceneUnitCollectConfig } from './MainSceneUnitCollectConfig';
export { MainSceneUnitConfig } from './MainSceneUnitConfig';
export { MainSceneUnitPublicConfig } from './MainSceneUnitPublicConfig';
export { PickaxeConfig } from './PickaxeConfig';
