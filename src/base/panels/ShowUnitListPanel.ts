// The overview: all buildings by class, what they bring a minute, and the way to each.
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { ScrollArea } from '../../ui/kit';
import { UiComponent } from '../../ui/UiComponent';
import { perMinute } from './ShowUnitListChildItem';
import { ShowUnitListItem } from './ShowUnitListItem';

export class ShowUnitListPanel extends UiComponent {
  scrollView!: Need<ScrollArea>;
  /** Makes a class. */
  item!: Need<() => Node>;
  time!: Need<Label>;
  /** Under the sum, which is hidden while nothing comes in. */
  timeNode!: Need<Node>;

  /** As the village is now; it stays so until the panel is opened anew. */
  override onInit(): void {
    const { content, scroll } = this.scrollView;
    for (const old of [...content.children]) old.destroy();
    let sum = 0;
    for (const { id } of Utils.getRootModel('NewUnitMgr')!.getUnitClassList()) {
      const group = content.attach(this.item()).need(ShowUnitListItem);
      group.init(id);
      sum += group.getWorkTime();
    }
    this.time.text = perMinute(sum);
    this.timeNode.active = sum > 0;
    scroll.scrollToTop();
  }
}
