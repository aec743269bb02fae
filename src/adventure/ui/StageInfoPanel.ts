// Details of the selected stage, with buttons to enter or sweep it.
import { Define } from '../../core/Define';
import type { StageType } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { ItemIcon } from '../../items/types';
import type { StageRow } from '../../tables/stage/StageConfig';
import { UiMgr } from '../../ui/UiMgr';
import { energyCostOf } from '../energyCost';
import type { ChapterSweepItem } from './ChapterSweepItem';

/**
 * Fills the details panel for one stage: energy price, pollets waiting for rescue, sweep button
 * and possible drops. `init` may be called again for each newly selected stage. It keeps the stage
 * for the start button, passes the config on to the sweep button and replaces the drop icons of
 * the stage before.
 */
export interface StageInfo {
  stageType: StageType;
  stageIndex: number;
  config: StageRow;
}

export class StageInfoPanel extends Component {
  /** Arrow that points at the stage. */
  tip!: Need<Node>;
  sweepPanel!: Need<ChapterSweepItem>;
  startEnergyLabel!: Need<Label>;
  polletPanel!: Need<Node>;
  polletCount!: Need<Label>;
  rewardListPanel!: Need<Node>;
  iconScale = 0.7;
  private info: StageInfo | undefined;
  private icons: ItemIcon[] = [];

  init(info: StageInfo): void {
    const { stageType, stageIndex, config } = info;
    const adventure = Utils.getRootModel('AdventureMgr');
    this.info = info;
    this.startEnergyLabel.text = `-${energyCostOf(config)}`;
    // The pollet panel is shown only until the stage is passed.
    this.polletPanel.active = !adventure?.isStagePassed(stageType, stageIndex);
    this.polletCount.text = `× ${adventure?.getWaitRescuePolletCount(stageType, stageIndex) ?? 0}`;
    // The sweep button takes its stage type and index from `config` rather than from `info`, so
    // the two must describe the same stage.
    this.sweepPanel.init(config);
    this.showDrops(adventure?.getStageShowRewardList(stageType, stageIndex) ?? []);
  }

  /**
   * Does nothing before the first `init`, as there is no stage to start yet.
   */
  onPressedStartBtn(): void {
    if (this.info) Utils.getRootModel('AdventureMgr')?.startBattle(this.info.stageType, this.info.stageIndex);
  }

  private showDrops(items: readonly ItemRecord[]): void {
    // `splice(0)` empties the list and returns the old icons in one step, so none is left behind
    // to be removed twice.
    for (const icon of this.icons.splice(0)) icon.removeSelf();
    for (const item of items) {
      const icon = Utils.getRootModel('ItemMgr')!.generateItemIcon(item, ({ id, params }) => {
        UiMgr.openPanel('ItemInfoPanel', { iconData: { id, params }, zIndex: Define.UI_POP_PANEL_ZINDEX + 1 });
      });
      // An item for which no icon is made is skipped, and the rest still appear.
      if (!icon) continue;
      icon.node.scale = this.iconScale;
      this.rewardListPanel.attach(icon.node);
      this.icons.push(icon);
    }
  }
}
