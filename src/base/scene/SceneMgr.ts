// Loads the current room into the main scene.
import { BaseModule } from '../../core/BaseModule';
import { BundleName } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { load } from '../../engine/bundles';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { MainSceneCamera } from './camera/MainSceneCamera';
import { SceneRoomMgr } from './SceneRoomMgr';

/**
 * Replaces the content of the scene node with the current room, at the start and on each
 * UNIT_LOAD_CURR_ROOM. Once the prefab has loaded, its SceneRoomMgr is initialised with the room's
 * id, and the camera receives the new node.
 */
export class SceneMgr extends BaseModule {
  scene!: Need<Node>;
  camera!: Need<MainSceneCamera>;
  room: SceneRoomMgr | undefined;

  override start(): void {
    this.on('UNIT_LOAD_CURR_ROOM', this.initRoomScene);
    this.initRoomScene();
  }

  private initRoomScene(): void {
    const id = String(Utils.getRootModel('NewUnitMgr')?.getRoomIndex() ?? 1);
    const row = Utils.getRootModel('ConfigMgr')?.getBuildRoomConfig(id);
    // The old room goes before the row is checked, so a room without a row leaves the scene empty.
    this.scene.destroyChildren();
    if (!row) return;
    load(this, BundleName.MAIN_SCENE, row.prefab, 'prefab', (_, prefab) => {
      if (!prefab) return;
      const node = this.scene.attach(prefab());
      this.room = node.need(SceneRoomMgr);
      this.room.init(id);
      this.camera.init({ roomScene: node });
    });
  }
}
