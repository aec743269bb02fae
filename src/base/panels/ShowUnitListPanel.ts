// Overview of all buildings by class, with their income per minute and buttons that open them.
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
  item!: Need<() => Node>;
  time!: Need<Label>;
  timeNode!: Need<Node>;

  /** The list isn't updated while the panel is open. */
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
