// Book of formulas: the known ones first, then placeholders for the others.
import { Define } from '../../../core/Define';
import { GlobalEvent } from '../../../core/GlobalEvent';
import { Utils } from '../../../core/Utils';
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';
import type { ListAdapter } from '../../../ui/ListAdapter';
import type { ListView } from '../../../ui/ListView';
import { openAbove } from '../../../ui/openAbove';
import { UiComponent } from '../../../ui/UiComponent';
import type { FormulaEntry } from '../ItemSynthesisMgr';

/** Sort weight that keeps a new formula on top until the book is opened again. */
const JUST_FOUND = 10_000;

/**
 * Works on one array of entries while it is open: onInit fetches it, reveal changes an entry in
 * place, and showList sorts it and passes it to the list. Changing an entry without calling
 * showList afterwards leaves the order as it was.
 */
export class SynthesisFomulaListPanel extends UiComponent {
  btnUnlock!: Need<Node>;
  listView!: Need<ListView>;
  listAdapter!: Need<ListAdapter<FormulaEntry>>;
  fomulaDataList: FormulaEntry[] = [];

  override onInit(): void {
    this.fomulaDataList = this.manager.getAllFomulaList();
    this.showList();
  }

  onPressedRandomUnlock(): void {
    const fomulas = this.manager.getCanUnlockFomulaList();
    // The button's visibility depends on another call, getLockedFomulaCount, so this list is
    // checked separately before a video is requested.
    if (fomulas.length === 0) return;
    this.manager.unlockFomulaByVideo(fomulas, (fomulaId) => {
      // The answer may come after the book was closed, or without a formula. Neither may open a
      // panel.
      if (fomulaId && this.running) this.reveal(fomulaId);
    });
  }

  private reveal(fomulaId: string): void {
    // Matching locked entries alone keeps the bonus from being added twice: weight 5 becomes 10005
    // once, and a repeated answer just opens the details again.
    const entry = this.fomulaDataList.find(({ id, isUnlocked }) => id === fomulaId && !isUnlocked);
    if (entry) Object.assign(entry, { isUnlocked: true, weight: entry.weight + JUST_FOUND });
    this.showList();
    openAbove(this.node, 'SynthesisFomulaInfoPanel', { fomulaId });
  }

  private showList(): void {
    this.fomulaDataList.sort((a, b) => b.weight - a.weight);
    this.listAdapter.setDataSet(this.fomulaDataList);
    this.listView.setAdapter(this.listAdapter);
    this.btnUnlock.active = this.manager.getLockedFomulaCount() > 0;
    if (this.btnUnlock.active) GlobalEvent.emit('ON_VIDEO_BTN_SHOW', Define.EXTRA_REWARD_SCENE.UNLOCK_FOMULA);
  }

  private get manager() {
    return Utils.getRootModel('ItemSynthesisMgr')!;
  }
}
