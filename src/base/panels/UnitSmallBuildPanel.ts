// Panel for building on an empty place.
import { UnitState } from '../../core/GameEnum';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { TextButton } from '../../ui/kit';
import { Ink } from '../../ui/kit/look';
import { UnitWorkPanel } from './UnitWorkPanel';

/**
 * Extends the working panel for a place whose building isn't there yet, with its state, its costs
 * and the folk it brings. Costs and folk both come from the unlock configuration of the current
 * room, looked up by the building's index. The panel closes itself once the building has a level
 * or the work was sped up.
 */
const STATES = {
  none: { words: '未建造', color: 0xc03a3a },
  building: { words: '建造中', color: 0x80634d },
};
const FOLK = { enough: 0x333333, short: Ink.short };

export class UnitSmallBuildPanel extends UnitWorkPanel {
  stateLabel!: Need<Label>;
  stateBg!: Need<Node>;
  /** Folk who will live there; hidden if there are none. */
  populLaout!: Need<Node>;
  populItem!: Need<Label>;
  btnBuild!: Need<TextButton>;
  lockLabel!: Need<Label>;
  protected readonly workState = UnitState.build;

  /**
   * Read anew on each use, so it follows the current room index.
   */
  private get place() {
    const room = String(Utils.getRootModel('NewUnitMgr')!.getRoomIndex());
    return Utils.getRootModel('ConfigMgr')!.getBuildUnitRoomUnlockConfig(room)!;
  }

  protected getCosts(): readonly ItemRecord[] {
    return this.lgUnit.getNeedItemList(this.place, this.lgUnit.getIndex(), 'unlockResoure');
  }

  override updatePanel(): void {
    super.updatePanel();
    // A place without an entry or a folk number counts as 0, which hides the folk display.
    const folk = this.place[this.lgUnit.getIndex()]?.unlockPopul ?? 0;
    this.populLaout.active = folk > 0;
    this.populItem.text = String(folk);
    const hasRoom = Utils.getRootModel('NewUnitMgr')!.canDeductPopul(folk);
    this.populItem.node.color = hasRoom ? FOLK.enough : FOLK.short;
    this.btnBuild.disabled = !this.lgUnit.canBuild();
    this.lockLabel.text = this.lgUnit.getUnitUnlock() ? '' : this.lgUnit.getLockTip();
  }

  protected override checkState(): void {
    // Runs after a successful build call too, which switches the label and its background to the
    // building state while work is under way.
    super.checkState();
    const { words, color } = this.isWorking ? STATES.building : STATES.none;
    this.stateLabel.text = words;
    this.stateBg.color = color;
    // Finished while the panel was open.
    if (this.lgUnit.getLevel() > 0) this.closePanel();
  }

  onClickUpgrade(): void {
    // A locked place only shows how to unlock it. Otherwise build reports back through the
    // callbacks, and failGoto opens the ways to get a missing item on top of this panel.
    if (!this.lgUnit.getUnitUnlock()) Utils.showTip(this.lgUnit.getLockTip());
    else this.lgUnit.build({ success: () => this.checkState(), failGoto: this.failGoto });
  }

  protected onSpedUp(): void {
    this.closePanel();
  }
}
