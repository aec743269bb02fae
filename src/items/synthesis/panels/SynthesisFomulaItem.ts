// Formula in the book: its result, or a placeholder while it is unknown.
import { IconType, ItemId } from '../../../core/GameEnum';
import { Utils } from '../../../core/Utils';
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { IconBase } from '../../../ui/icons/IconBase';
import { ListItem } from '../../../ui/ListItem';
import { openAbove } from '../../../ui/openAbove';
import type { FormulaEntry } from '../ItemSynthesisMgr';

const COLUMNS = 4;
const UNKNOWN = 'unknown';

export class SynthesisFomulaItem extends ListItem<FormulaEntry> {
  icon!: Need<IconBase>;
  face!: Need<Node>;
  /** Distance that the two middle columns keep from the fold of the book. */
  margin = 0;
  private data: FormulaEntry | undefined;

  override setData(data: FormulaEntry, index: number): void {
    this.data = data;
    this.face.x = this.margin * ([0, -1, 1, 0][index % COLUMNS] ?? 0);
    this.face.opacity = data.isUnlocked ? 255 : 150;
    const item = data.isUnlocked ? { id: ItemId.FOMULA, params: data.id } : { id: UNKNOWN };
    this.icon.init(IconType.BASE, { ...item, quantity: 1, pressedCallback: () => this.onPressedItem() });
  }

  onPressedItem(): void {
    const { id: fomulaId, isUnlocked } = this.data!;
    if (!isUnlocked) Utils.showTip('尚未解锁配方！');
    else openAbove(this.node, 'SynthesisFomulaInfoPanel', { fomulaId });
  }
}
