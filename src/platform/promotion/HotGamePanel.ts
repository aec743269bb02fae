// Panel with currently popular games.
import type { Node } from '../../engine/node';
import { GameListPanel } from './GameListPanel';
import { MsdkAdIcon } from './MsdkAdIcon';
import { promoter } from './promoter';

/**
 * Requests the list of promoted games once on init and hands it to the inherited list, whose cells
 * each carry a `MsdkAdIcon`.
 */
export class HotGamePanel extends GameListPanel<MsdkAdIcon> {
  override onInit(): void {
    // The answer arrives later, so a panel that is no longer valid ignores it.
    promoter().getSuggestList((games) => this.valid && this.updateAdList(games));
  }

  protected override findCell(node: Node): MsdkAdIcon {
    return node.need(MsdkAdIcon);
  }
}
