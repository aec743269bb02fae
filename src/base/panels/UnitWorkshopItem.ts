// Content of the workshop panel: choose and make a pickaxe, cancel queued ones, collect finished ones.
import { Define } from '../../core/Define';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import { ui } from '../../core/ui';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { ProgressBar } from '../../engine/widgets/ProgressBar';
import { showItemPicture } from '../../ui/itemPicture';
import { openAbove } from '../../ui/openAbove';
import { Tiles } from './Tiles';
import type { UnitParams } from './UnitPanel';

/**
 * Runs the pickaxe production of one building: a list of drawings to choose from, a queue with a
 * countdown for its first entry, and the finished pieces to collect. The workshop model owns the
 * queue and the rewards, looked up by building index; the component keeps only the selected
 * drawing and the tiles it has drawn. Changes go to the model first, and `updateMakingState` then
 * redraws from it, also on WORK_SHOP_OVER_MAKE. `onInit` must run before the buttons are used,
 * because it sets the index.
 */
export interface WorkshopSlot {
  /** Covers the lock of a usable slot. */
  frame: Node;
  holder: Node;
  caption: Node;
}

const BUTTON = 'MakeSpeedUp';
const SCALE = { drawing: 0.8, queued: 0.74, cost: 0.8, finished: 0.74 };
const PICTURE = 96;

export class UnitWorkshopItem extends Component {
  /** In the order of the queue. */
  blockNodeList!: Need<readonly WorkshopSlot[]>;
  drawingList!: Need<Node>;
  /** Creates the frame around the selected pickaxe. */
  frameEffect!: Need<(parent: Node) => Node>;
  drawDesc!: Need<Label>;
  drawFuncDesc!: Need<Label>;
  drawMakeTime!: Need<Label>;
  drawMakeLayout!: Need<Node>;
  drawInfoIcon!: Need<Sprite>;
  makingIcon!: Need<Sprite>;
  workingNode!: Need<Node>;
  restingNode!: Need<Node>;
  progressBar!: Need<ProgressBar>;
  makingTime!: Need<Label>;
  addSpeedGemLabel!: Need<Label>;
  rewardNode!: Need<Node>;
  rewardConten!: Need<Node>;
  private index = '';
  private drawingId: string | undefined;
  /**
   * One frame per drawing id; selecting a drawing only switches which one is active.
   */
  private frames = new Map<string, Node>();
  private readonly drawings = new Tiles();
  private readonly costs = new Tiles();
  private readonly queue = new Tiles();
  private readonly rewards = new Tiles();

  private get workshops() {
    return Utils.getRootModel('NewWorkShopBuildMgr')!;
  }

  onInit({ unitIndex = '' }: UnitParams): void {
    this.index = unitIndex;
    // Comes first so that the drawing of queue and rewards below already shows work that ended
    // while the panel was closed.
    this.workshops.checkMakeOver(unitIndex);
    GlobalEvent.on('WORK_SHOP_OVER_MAKE', this.updateMakingState, this);
    this.initDrawingList();
    this.updateMakingState();
  }

  onClosed(): void {
    GlobalEvent.offOwner(this);
    this.clearDrawings();
    for (const tiles of [this.costs, this.queue, this.rewards]) tiles.clear();
  }

  /**
   * Covers a component that is destroyed without having been closed, which would otherwise still
   * be called by the event.
   */
  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }

  private initDrawingList(): void {
    this.clearDrawings();
    const list = this.workshops.getPickaxeDrawingList().map(({ id }) => ({ id, quantity: 0 }));
    const press = ({ id }: { id: string }) => this.onPressedPickaxeDrawItem(id);
    const nodes = this.drawings.add(this.drawingList, list, { scale: SCALE.drawing, press });
    // The nodes come in the order of the list, so index i pairs a node with its drawing.
    this.frames = new Map(nodes.map((node, i) => [list[i]!.id, this.frameEffect(node)]));
    // Preselects the pickaxe in production, or else the first drawing.
    const first = this.workshops.getPickaxeMakeId(this.index) ?? list[0]?.id;
    if (first) this.onPressedPickaxeDrawItem(first);
  }

  /**
   * Also empties the map, so that a later selection doesn't touch destroyed frames.
   */
  private clearDrawings(): void {
    for (const frame of this.frames.values()) frame.destroy();
    this.frames.clear();
    this.drawings.clear();
  }

  private onPressedPickaxeDrawItem(id: string): void {
    this.drawingId = id;
    for (const [own, frame] of this.frames) frame.active = own === id;
    const row = Utils.getRootModel('ConfigMgr')!.getPickaxeConfig()[id];
    this.drawDesc.text = Utils.getRootModel('ItemMgr')!.getItemDesc(id);
    this.drawFuncDesc.text = row?.desc ?? '';
    this.drawMakeTime.text = `制作时间 : ${Utils.getAdvanceTimerStr(row?.makeTime ?? 0)}`;
    showItemPicture(this.drawInfoIcon, PICTURE, id);
    // Shows only the first cost item, even if the model returns several.
    this.costs.show(this.drawMakeLayout, this.workshops.getCostItem(id).slice(0, 1), { scale: SCALE.cost });
    GlobalEvent.emit('WORK_SHOP_CLICK_DRAW');
  }

  onPressedMakeBtn(): void {
    const { drawingId } = this;
    const place = this.workshops.startMaking(this.index, drawingId);
    // Reports failed attempts too; WORK_SHOP_START_MAKE follows only when the model returned a
    // place of 0 or higher.
    GlobalEvent.emit('WORK_SHOP_TRY_MAKE');
    if (place < 0 || !drawingId) return;
    this.updateMakingState();
    GlobalEvent.emit('WORK_SHOP_START_MAKE', drawingId);
  }

  private updateMakingState(): void {
    this.updateQueue();
    this.updateRewardList();
    const head = this.workshops.getPickaxeMakeId(this.index);
    this.workingNode.active = !!head;
    this.restingNode.active = !head;
    // Queue and rewards are already redrawn here, so an empty queue still shows its last finished
    // piece.
    if (!head) return;
    showItemPicture(this.makingIcon, PICTURE, head);
    this.showProgress();
    GlobalEvent.emit('ON_VIDEO_BTN_SHOW', Define.EXTRA_REWARD_SCENE.WORKSHOP_ACCELERATION);
    GlobalEvent.emit('FUNCTION_BTN_SHOW', BUTTON);
  }

  private updateQueue(): void {
    const level = Utils.getRootModel('NewUnitMgr')!.getLogicUnit(this.index)?.getLevel() ?? 0;
    // Usable slots: level 2 with a block number of 1 gives 3, so places 0 to 2 lose their lock. An
    // unknown building counts as level 0.
    const room = level + this.workshops.getBlockNum();
    const queued = this.workshops.getPickaxeList(this.index);
    this.queue.clear();
    for (const [place, { frame, holder, caption }] of this.blockNodeList.entries()) {
      const id = queued[place];
      frame.active = place < room;
      caption.active = id !== undefined;
      if (id === undefined) continue;
      const press = () => this.onPressedPickaxeListItem(id, place);
      this.queue.add(holder, [{ id, quantity: 0 }], { scale: SCALE.queued, press });
    }
  }

  /**
   * Place 0 is the piece in production, which can't be cancelled; later places ask first.
   */
  private onPressedPickaxeListItem(id: string, place: number): void {
    if (place === 0) {
      Utils.showTip('不可取消！');
      return;
    }
    ui.openDialogTip({
      content: '是否取消打造？',
      confirmCallback: () => {
        this.workshops.cancelPickaxeBuildingList(this.index, id, place);
        // The dialog can outlast the panel: the cancellation still counts then, but there is
        // nothing to redraw.
        if (this.running) this.updateMakingState();
      },
    });
  }

  override update(): void {
    if (this.workingNode.active) this.showProgress();
  }

  private showProgress(): void {
    const left = this.workshops.getMakingLeftTime(this.index);
    // Leaves before the division and the lookup of the head, which are meant for running work
    // only; the model settles the finished piece.
    if (left <= 0) {
      this.workshops.checkMakeOver(this.index);
      return;
    }
    const total = this.workshops.getMakeTime(this.workshops.getPickaxeMakeId(this.index)!);
    // With 600 seconds in total and 150 left, the bar stands at 0.75.
    this.progressBar.progress = 1 - left / total;
    // Rounded up, so 0.4 seconds left still reads as 1 and zero isn't shown early.
    this.makingTime.text = Utils.getTimerStr(Math.ceil(left));
    this.addSpeedGemLabel.text = String(this.workshops.getAccelerationGem(this.index));
  }

  onPressedAddSpeedBtn(): void {
    GlobalEvent.emit('FUNCTION_BTN_CLICK', BUTTON);
    this.workshops.accelerateByVideo(this.index);
  }

  /**
   * Reports the button click only on success, whereas the video button reports it before the model
   * is asked.
   */
  onPressedAddSpeedGemBtn(): void {
    this.workshops.accelerateByGem(this.index, {
      success: () => GlobalEvent.emit('FUNCTION_BTN_CLICK', BUTTON),
      fail: (reason) => Utils.showTip(reason),
    });
  }

  private updateRewardList(): void {
    const rewards = this.workshops.getRewardList(this.index);
    this.rewardNode.active = rewards.length > 0;
    this.rewards.show(this.rewardConten, rewards, { scale: SCALE.finished });
  }

  /**
   * The model hands over the collected items, which the reward panel lists; the rewards are read
   * again afterwards because the claim changes them.
   */
  onPressedRewardBtn(): void {
    const itemList = this.workshops.rewardPickaxe(this.index);
    openAbove(this.node, 'CommonRewardPanel', { itemList, zIndex: Define.UI_POP_PANEL_ZINDEX + 1 });
    this.updateRewardList();
    GlobalEvent.emit('WORK_SHOP_CLAIM_WORK');
  }
}
