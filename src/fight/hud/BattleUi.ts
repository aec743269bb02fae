// HUD of a stage: progress, pause, and the return to the village.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { BattleResult, BundleName, StageType } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { ui } from '../../core/ui';
import { load } from '../../engine/bundles';
import type { Need } from '../../engine/component';
import { director } from '../../engine/director';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { RoomRow } from '../../tables/stage/RoomConfig';

/**
 * Follows the room events of a fight and leads the player out of it. The pause button starts
 * hidden, appears with a room that isn't of type 'guide', and disappears again when the room is
 * over. Pausing stops the battle before the panel opens, and EXIT_BATTLE changes to the main scene
 * and reports the result there.
 */
export class BattleUi extends BaseModule {
  roomNameLabel!: Need<Label>;
  pauseBtn!: Need<Node>;

  override onLoad(): void {
    this.pauseBtn.active = false;
    this.on('CURR_ROOM_CHANGED', this.onRoomChanged);
    this.on('ON_ROOM_OVER', () => {
      this.pauseBtn.active = false;
    });
    this.on('EXIT_BATTLE', this.onExitBattle);
    // Tools that the developer has switched on.
    if (Define.SHOW_BATTLE_DEBUG_FUNCTION) this.loadTool('BattleDebugSwitchPanel');
    if (Define.DEBUG_BATTLE_HELPER) this.loadBattleHelper();
  }

  loadBattleHelper(): void {
    this.loadTool('BattleHelper');
  }

  private loadTool(name: string): void {
    // If the prefab couldn't be loaded, make is empty and nothing is attached.
    load(this, BundleName.BATTLE_SCENE, `prefabs/${name}`, 'prefab', (_, make) => make && director.root.attach(make()));
  }

  onPressedPause(): void {
    const manager = Utils.fieldMgr('BattleMgr');
    if (!manager) return;
    const goOn = () => manager.resume();
    manager.pause();
    // The battle is already paused here, so it must also resume if the panel fails to open.
    // Leaving through the panel doesn't resume it, but only reports the surrender.
    ui.openPanel('BattlePausePanel', {
      continueCallback: goOn,
      exitCallback: () => this.emit('PLAYER_SURRENDER'),
      failCallback: goOn,
    });
  }

  private onRoomChanged({ roomType, name }: RoomRow): void {
    this.pauseBtn.active = roomType !== 'guide';
    const run = Utils.fieldMgr('BattleMgr')?.getRoomMgr();
    // A room without a name shows the progress instead, such as 3/10 for index 3 of 10 normal
    // rooms.
    this.roomNameLabel.text = name || `关卡进度：${run?.getCurrentRoomIndex()}/${run?.getNormalRoomCount()}`;
  }

  private onExitBattle(index: number, type: StageType, result: BattleResult): void {
    // Any result other than SUCCESS uses the 'lose' transition.
    Utils.loadSceneWithTransform('main', result === BattleResult.SUCCESS ? 'win' : 'lose', () => {
      // The scene of this fight no longer exists, but listeners still receive this.
      this.emit('BACK_FROM_BATTLE', index, type, result);
      // The map would cover a lesson that is about to start in the village.
      if (type === StageType.MAIN && !Utils.getRootModel('GuideMgr')?.isDueAtHome)
        ui.openPanel('AdventurePanel', { zIndex: Define.UI_MAX_ZINDEX });
    });
  }
}
