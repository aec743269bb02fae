// Loads the decorations of a room, one for each row of its table.
import { BaseModule } from '../../../core/BaseModule';
import { BundleName } from '../../../core/GameEnum';
import { Utils } from '../../../core/Utils';
import { load } from '../../../engine/bundles';
import { Component } from '../../../engine/component';
import type { RoomAddtionalRow } from '../../../tables/base/room_1_addtional_config';

/**
 * Script on the root of a decoration's prefab that receives the table row the decoration was made
 * from.
 */
export abstract class BaseAddtional extends Component {
  abstract init(row: RoomAddtionalRow): void;
}

export class UnitRoomAddtionalMgr extends BaseModule {
  init(room: string): void {
    for (const row of Utils.getRootModel('ConfigMgr')?.getMainSceneRoomAddtionalConfig(room) ?? []) {
      // Each decoration is attached before it gets its row. One without a `BaseAddtional`
      // component still appears, and a failed load adds nothing.
      load(this, BundleName.MAIN_SCENE, row.prefab, 'prefab', (_, prefab) => {
        if (prefab) this.node.attach(prefab()).get(BaseAddtional)?.init(row);
      });
    }
  }
}
