// Shows the hero's upgrades as large cards.
import type { OpenParams } from '../../core/ui';
import type { Prefab } from '../../engine/bundles';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { ScrollView } from '../../engine/widgets/ScrollView';
import { UiComponent } from '../../ui/UiComponent';
import { BattleTcoItem } from './BattleTcoItem';

interface HeldParams extends OpenParams {
  tcoList?: readonly string[];
  title?: string;
}

/**
 * Used when the caller passes no title.
 */
const USUAL_TITLE = '当前持有能力';

export class BattleTcoListPanel extends UiComponent {
  title!: Need<Label>;
  itemListPanel!: Need<Node>;
  itemPrefab!: Need<Prefab>;
  scrollView!: Need<ScrollView>;

  override onInit({ tcoList = [], title = USUAL_TITLE }: HeldParams): void {
    const { itemListPanel } = this;
    this.title.text = title;
    // Cards are kept between openings and only added when there are too few. After five upgrades,
    // a list of three reuses the first three cards and hides the other two.
    while (itemListPanel.children.length < tcoList.length) itemListPanel.attach(this.itemPrefab());
    for (const [i, card] of itemListPanel.children.entries()) {
      card.active = i < tcoList.length;
      // The last two arguments mean no guide and a held card, so the current level is shown and no
      // video is asked for.
      if (card.active) card.need(BattleTcoItem).init(tcoList[i]!, i, false, true);
    }
    // The view is reused too and may still be scrolled down from the last list.
    this.scrollView.scrollToTop();
  }
}
