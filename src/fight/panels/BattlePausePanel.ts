// Pause panel: loot so far, settings, and buttons to continue or leave.
import { Utils } from '../../core/Utils';
import type { OpenParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import { input } from '../../engine/input';
import type { Node } from '../../engine/node';
import type { Toggle } from '../../engine/widgets/Toggle';
import type { ItemRow } from '../../ui/rewards/ItemRow';
import { SettingPanel } from '../../ui/settings/SettingPanel';

/**
 * Extends the settings panel with the run's loot and two ways out. A button only records its
 * callback and closes the panel; the callback runs in `onClosed`, when the panel is gone.
 * Multi-touch is off from `onInit` until then.
 */
interface PauseParams extends OpenParams {
  continueCallback?: () => void;
  exitCallback?: () => void;
}

export class BattlePausePanel extends SettingPanel {
  dropItemPanel!: Need<ItemRow>;
  /** Background of the loot. */
  shelf!: Need<Node>;
  damageNumToggle!: Need<Toggle>;
  private continueCallback: (() => void) | undefined;
  private exitCallback: (() => void) | undefined;
  /** Called when the panel has closed. By default the fight continues. */
  private chosen: (() => void) | undefined;

  override onInit(params: PauseParams): void {
    super.onInit(params);
    this.continueCallback = params.continueCallback;
    this.exitCallback = params.exitCallback;
    // Applies if the panel is closed by anything other than the two buttons.
    this.chosen = params.continueCallback;
    this.updateDropItemList();
    input.multiTouch = false;
    // The setting is stored as 1 or 0, hence the conversion here and in `onSetDamageNum`.
    this.damageNumToggle.checked = !!Utils.getRootModel('PlayerSetting')?.hide_damage_num;
  }

  updateDropItemList(): void {
    const items = Utils.getRootModel('ItemDropMgr')?.getDropItemList() ?? [];
    const shown = items.filter(({ id }) => id !== 'exp');
    this.dropItemPanel.show(shown);
    // Depends on the filtered list, so a run that has brought only experience shows no shelf.
    this.shelf.active = shown.length > 0;
  }

  onSetDamageNum(): void {
    const setting = Utils.getRootModel('PlayerSetting');
    if (setting) setting.hide_damage_num = this.damageNumToggle.checked ? 1 : 0;
  }

  onPressedExit(): void {
    // Must be set before closing, because `onClosed` calls whatever is stored here.
    this.chosen = this.exitCallback;
    this.closePanel();
  }

  onPressedContinue(): void {
    this.chosen = this.continueCallback;
    this.closePanel();
  }

  override onClosed(): void {
    input.multiTouch = true;
    this.dropItemPanel.clear();
    this.chosen?.();
  }
}
