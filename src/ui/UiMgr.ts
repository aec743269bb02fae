// Opens all panels, dialogs and tips. Panels are created once and cached. Only one panel of each name is open at a
// time; further requests wait in a queue.
import { Define } from '../core/Define';
import { BundleName } from '../core/GameEnum';
import { GlobalEvent } from '../core/GlobalEvent';
import { type DialogParams, type OpenParams, provideUi, type QuestionParams } from '../core/ui';
import { isBundleReady, load, type Prefab } from '../engine/bundles';
import { director } from '../engine/director';
import { log } from '../engine/log';
import type { Node } from '../engine/node';
import { Pool } from '../engine/pool';
import { eachRun } from '../engine/run';
import { scheduleOnce } from '../engine/scheduler';
import { askToReload } from './dialogs/askToReload';
import { CommonTip } from './dialogs/CommonTip';
import { UiPanel } from './UiPanel';

/**
 * Panels move through here by name. `openPanel` reserves the name, raises the input mask and gets
 * the node from the cache or by loading; `showUI` hands it to `UiPanel.open`, which then owns the
 * mask. `UiPanel` reports back through `onUiPanelClosed`, which frees the name and starts the next
 * waiting request. Tips have their own queue and pool.
 */
class PanelManager {
  /** Cache of created panels by name. */
  uiList = new Map<string, Node>();
  /** Names of the panels that are loading, open or closing. */
  currOpenedUiList = new Set<string>();
  /**
   * Waiting requests by panel name, oldest first. A list is removed once it is empty.
   */
  waitForOpenUI = new Map<string, OpenParams[]>();
  uiTipList: string[] = [];
  /** A tip was just shown, so the next one waits. */
  isShowUiTip = false;
  commonTipPool = new Pool();
  private loading = new Set<string>();
  /**
   * Whether the next failure in a row asks for a reload instead of showing a tip.
   */
  private hasFailed = false;

  init(): void {
    this.clearUI();
    this.isShowUiTip = false;
    this.commonTipPool = new Pool();
  }

  /**
   * Only forgets the panels; it neither closes nor destroys their nodes. `isShowUiTip` is left
   * alone, so that new tips still wait for one that is on show.
   */
  clearUI(): void {
    this.uiList.clear();
    this.currOpenedUiList.clear();
    this.waitForOpenUI.clear();
    this.loading.clear();
    this.uiTipList = [];
  }

  openPanel(name: string, params: OpenParams = {}): void {
    // Before the bundle is ready even a first or forced request waits. Later, a request for an
    // open panel waits unless it is forced and `canForce` agrees.
    if (!isBundleReady(BundleName.UI) || (this.isUiOpened(name) && !(params.isForce && this.canForce(name)))) {
      this.addToWaitOpenList(name, params);
      return;
    }
    // Reserved before loading starts, so that a second request during the load is queued and
    // doesn't create a second panel.
    this.currOpenedUiList.add(name);
    // Raises the mask count by one. Each path that doesn't reach `UiPanel.open` has to emit
    // `HIDE_MASK_ALL` itself, or the mask stays up.
    GlobalEvent.emit('SHOW_MASK_ALL', true);
    const node = this.getUIPanel(name);
    if (node) {
      this.showUI(node, params);
      return;
    }
    this.loading.add(name);
    this.loadPrefab(Define.UI_PREFAB_PATH + name, (error, prefab) => {
      this.loading.delete(name);
      const made = prefab && this.make(name, prefab);
      if (error || !made) {
        GlobalEvent.emit('HIDE_MASK_ALL');
        this.clearFromOpenedList(name);
        this.tellFailure();
        params.failCallback?.();
        return;
      }
      this.hasFailed = false;
      // A panel left out of the cache is destroyed by `UiPanel` after closing, because
      // `getUIPanel` doesn't return it.
      if (!params.do_not_cache) this.uiList.set(name, made);
      this.showUI(made, { ...params, justLoad: true });
    });
  }

  forceOpenPanel(name: string, params: OpenParams = {}): void {
    this.openPanel(name, { ...params, isForce: true });
  }

  /**
   * Loads a panel ahead of its first opening. It reserves no name and raises no mask, and a failed
   * load is passed over without a tip.
   */
  cachePanel(name: string): void {
    if (this.getUIPanel(name)) return;
    this.loadPrefab(Define.UI_PREFAB_PATH + name, (_, prefab) => {
      // The panel may have been opened and cached during this load. Replacing that node would make
      // `UiPanel` destroy it on closing.
      if (!prefab || this.getUIPanel(name)) return;
      const made = this.make(name, prefab);
      if (made) this.uiList.set(name, made);
    });
  }

  /**
   * A cached node that is no longer valid counts as missing, so the next opening loads the panel
   * again.
   */
  getUIPanel(name: string): Node | undefined {
    const node = this.uiList.get(name);
    return node?.valid ? node : undefined;
  }

  isUiOpened(name: string): boolean {
    return this.currOpenedUiList.has(name);
  }

  /**
   * Highest layer in use strictly under `below`, or 0 if there is none. With layers 100 and 300,
   * `below` = 300 gives 100. Names without a cached node, such as those still loading, count as
   * `UI_PANEL_ZINDEX`.
   */
  topZIndex(below = Number.POSITIVE_INFINITY): number {
    const layers = [...this.currOpenedUiList].map((name) => this.getUIPanel(name)?.zIndex ?? Define.UI_PANEL_ZINDEX);
    return Math.max(0, ...layers.filter((zIndex) => zIndex < below));
  }

  hideAllUI(): void {
    // Loops over a copy, because a panel that closes at once changes the set meanwhile.
    for (const name of [...this.currOpenedUiList]) {
      const panel = this.getUIPanel(name)?.get(UiPanel);
      if (panel && !panel.isOpening) panel.close();
    }
  }

  /**
   * The name must be freed first, or the waiting request would go straight back into the queue.
   * The set is checked last, so a panel that follows at once holds back `ALL_PANELS_CLOSED`.
   */
  onUiPanelClosed(name: string): void {
    this.clearFromOpenedList(name);
    this.checkWaitOpenUi(name);
    if (this.currOpenedUiList.size === 0) GlobalEvent.emit('ALL_PANELS_CLOSED');
  }

  clearFromOpenedList(name: string): void {
    this.currOpenedUiList.delete(name);
  }

  checkWaitOpenUi(name: string): void {
    const waiting = this.waitForOpenUI.get(name);
    const next = waiting?.shift();
    // Must happen before `openPanel`, which may queue the request again in a new list.
    if (waiting?.length === 0) this.waitForOpenUI.delete(name);
    if (next) this.openPanel(name, next);
  }

  addToWaitOpenList(name: string, params: OpenParams): void {
    const waiting = this.waitForOpenUI.get(name);
    if (waiting) waiting.push(params);
    else this.waitForOpenUI.set(name, [params]);
  }

  loadPrefab(path: string, done: (error?: Error, prefab?: Prefab) => void): void {
    load(this, BundleName.UI, path, 'prefab', done);
  }

  /** Passes `parent` and `zIndex` on to the panel's components, which may open more panels next to it. */
  showUI(node: Node, params: OpenParams): void {
    const parent = params.parent?.valid ? params.parent : director.root;
    const zIndex = params.zIndex ?? Define.UI_PANEL_ZINDEX;
    parent.attach(node);
    node.zIndex = zIndex;
    const panel = node.get(UiPanel);
    if (!panel) {
      log.error(`Panel ${node.name} has no UiPanel`);
      GlobalEvent.emit('HIDE_MASK_ALL');
      this.clearFromOpenedList(node.name);
      params.failCallback?.();
      return;
    }
    panel.open({ ...params, parent, zIndex });
  }

  openDialog(params: QuestionParams): void {
    this.openPanel('CommonDialog', params);
  }

  openDialogTip(params: DialogParams): void {
    this.openPanel('CommonDialogTip', params);
  }

  showTip(text: string): void {
    if (this.isShowUiTip || !isBundleReady(BundleName.UI)) {
      // Drops a text only if it equals the last one waiting: A, A becomes A, but A, B, A stays as
      // it is.
      if (this.uiTipList.at(-1) !== text) this.uiTipList.push(text);
      return;
    }
    this.isShowUiTip = true;
    this.showUiTip(text);
  }

  /**
   * Moves on to the next tip that isn't empty. The flag stays set while there is one; once the
   * queue has run out, `showTip` shows directly again.
   */
  checkShowUiTip(): void {
    let text = this.uiTipList.shift();
    while (text === '') text = this.uiTipList.shift();
    this.isShowUiTip = text !== undefined;
    if (text !== undefined) this.showUiTip(text);
  }

  showUiTip(text: string): void {
    this.getCommonTip((node) => {
      // A tip that can't be shown must not block the queue.
      if (!node) {
        scheduleOnce(this, this.checkShowUiTip);
        return;
      }
      // Above every panel, but below the guide.
      node.zIndex = Define.UI_GUIDE_INDEX - 1;
      director.root.attach(node);
      node.need(CommonTip).init(text);
    });
  }

  /**
   * Calls `done` at once with a pooled node, otherwise after loading. `done` gets no node if
   * loading or making fails.
   */
  getCommonTip(done: (node?: Node) => void): void {
    const node = this.commonTipPool.take();
    if (node) {
      done(node);
      return;
    }
    this.loadPrefab(`${Define.UI_PREFAB_PATH}CommonTip`, (_, prefab) => done(prefab && this.make('CommonTip', prefab)));
  }

  putCommonTip(node: Node): void {
    this.commonTipPool.put(node);
  }

  /** Shows tips and dialogs that were requested before this bundle was loaded. */
  onUiBundleLoaded(): void {
    this.checkShowUiTip();
    // One request per dialog is enough, since each closing starts the next.
    this.checkWaitOpenUi('CommonDialog');
    this.checkWaitOpenUi('CommonDialogTip');
  }

  /**
   * Alternates: the first failure shows a tip, the second in a row asks to reload, the third shows
   * a tip again. A panel that loads in between resets this.
   */
  private tellFailure(): void {
    if (this.hasFailed) askToReload();
    else this.showTip('加载失败，请检查网络后再试');
    this.hasFailed = !this.hasFailed;
  }

  /** Only a panel that is neither loading nor closing can be filled again. */
  private canForce(name: string): boolean {
    return !this.loading.has(name) && !this.getUIPanel(name)?.get(UiPanel)?.isClosing;
  }

  private make(name: string, prefab: Prefab): Node | undefined {
    try {
      const node = prefab();
      // `UiPanel` uses the node's name for its events and for `onUiPanelClosed`, so it must equal
      // the name under which the panel was requested.
      node.name = name;
      return node;
    } catch (error) {
      log.error(`Prefab ${name} could not be made:`, error);
      return undefined;
    }
  }
}

export const UiMgr = new PanelManager();

eachRun(() => UiMgr.init());

provideUi({
  showTip: (text) => UiMgr.showTip(text),
  openPanel: (name, params) => UiMgr.openPanel(name, params),
  isUiOpened: (name) => UiMgr.isUiOpened(name),
  topZIndex: (below) => UiMgr.topZIndex(below),
  openDialog: (params) => UiMgr.openDialog(params),
  openDialogTip: (params) => UiMgr.openDialogTip(params),
  clearUI: () => UiMgr.clearUI(),
});
