// Shows the crafted item.
import { IconType } from '../../../core/GameEnum';
import type { ItemRecord } from '../../../core/helpers/lists';
import { Utils } from '../../../core/Utils';
import type { OpenParams } from '../../../core/ui';
import type { Need } from '../../../engine/component';
import type { Label } from '../../../engine/visuals/Label';
import type { ClipPlayer } from '../../../engine/widgets/ClipPlayer';
import type { IconBase } from '../../../ui/icons/IconBase';
import { UiComponent } from '../../../ui/UiComponent';

/**
 * Presents one item: onInit passes the record to the icon, fetches the name and description by id
 * and params, then starts the panel's animation once the contents are set.
 */
export class SynthesisResultPanel extends UiComponent {
  nameLabel!: Need<Label>;
  descLabel!: Need<Label>;
  resultIcon!: Need<IconBase>;
  panelAnim!: Need<ClipPlayer>;

  override onInit({ itemData }: OpenParams & { itemData?: ItemRecord }): void {
    // The type leaves itemData optional, but the caller has to pass it: destructuring undefined
    // throws before anything is filled in.
    const { id, params } = itemData!;
    this.resultIcon.init(IconType.BASE, itemData!);
    this.nameLabel.text = Utils.getRootModel('ItemMgr')!.getItemName(id, params);
    this.descLabel.text = Utils.getRootModel('ItemMgr')!.getItemDesc(id, 1, params);
    this.panelAnim.play();
  }
}
