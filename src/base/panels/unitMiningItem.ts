// Content of the mine panel: choose a pickaxe, dig, and claim the minerals.
import { Define } from '../../core/Define';
import { GlobalEvent } from '../../core/GlobalEvent';
import type { ItemRecord } from '../../core/helpers/lists';
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { ProgressBar } from '../../engine/widgets/ProgressBar';
import { openAbove } from '../../ui/openAbove';
import { Tiles } from './Tiles';
import type { UnitParams } from './UnitPanel';

/**
 * The state follows from the time the model reports for this mine, and updateState turns it into
 * visible nodes and events. It runs again after a start, a finish with gems, a claim, and when the
 * countdown reaches zero. In the normal state it rebuilds the pickaxe list and selects one, whose
 * id onPressedStartBtn later passes to the model. onInit has to set the mine's id before the first
 * updateState, because the lookups depend on it.
 */
type State = 'normal' | 'mining' | 'over';

const BUTTON = 'MiningSpeedUp';
const TILE_SCALE = 0.8;

export class unitMiningItem extends Component {
  views!: Need<Readonly<Record<State, readonly Node[]>>>;
  pickaxeContent!: Need<Node>;
  /** Creates the frame around the selected pickaxe. */
  frameEffect!: Need<(parent: Node) => Node>;
  totalTimeLabel!: Need<Label>;
  extraCountLabel!: Need<Label>;
  cracks!: Need<Node>;
  progressBar!: Need<ProgressBar>;
  timerLabel!: Need<Label>;
  gemLabel!: Need<Label>;
  private miningId = '';
  private pickaxeId = '';
  private state: State = 'normal';
  private frames = new Map<string, Node>();
  private readonly pickaxes = new Tiles();

  private get mines() {
    return Utils.getRootModel('MiningBuildMgr')!;
  }

  onInit({ unitIndex = '' }: UnitParams): void {
    this.miningId = unitIndex;
    this.updateState();
  }

  onClosed(): void {
    this.clearPickaxes();
  }

  private updateState(): void {
    this.state = this.getState();
    // Hides the nodes of all states before showing those of the current one. A node may be listed
    // under several states, and hiding it after showing it would lose it.
    for (const node of Object.values(this.views).flat()) node.active = false;
    for (const node of this.views[this.state]) node.active = true;
    if (this.state === 'normal') this.initPickaxeList();
    else if (this.state === 'over') GlobalEvent.emit('UNIT_MINING_OVER_WORK');
    else {
      GlobalEvent.emit('ON_VIDEO_BTN_SHOW', Define.EXTRA_REWARD_SCENE.COMPLETE_MINE);
      GlobalEvent.emit('FUNCTION_BTN_SHOW', BUTTON);
      this.showProgress();
    }
  }

  private getState(): State {
    const left = this.mines.getCompleteLeftTime(this.miningId);
    // Undefined means that nothing is being mined, while 0 means finished but not yet claimed. A
    // plain truth test would mix up the two.
    if (left === undefined) return 'normal';
    return left > 0 ? 'mining' : 'over';
  }

  private initPickaxeList(): void {
    this.clearPickaxes();
    const list = this.mines.getPickaxeList();
    const press = ({ id }: ItemRecord) => this.onPressedPickaxeItem(id);
    const nodes = this.pickaxes.add(this.pickaxeContent, list, { scale: TILE_SCALE, press });
    // Index `i` joins a node to its pickaxe, so this relies on the nodes coming back in the order
    // of the list.
    this.frames = new Map(nodes.map((node, i) => [list[i]!.id, this.frameEffect(node)]));
    this.onPressedPickaxeItem(this.mines.getPreviouPickaxeId(this.miningId) ?? '');
  }

  /**
   * The frames are made by frameEffect and never handed to the tiles, so they are destroyed
   * separately here.
   */
  private clearPickaxes(): void {
    for (const frame of this.frames.values()) frame.destroy();
    this.frames.clear();
    this.pickaxes.clear();
  }

  /** If `wanted` is used up, selects the gloves, which are always available. */
  private onPressedPickaxeItem(wanted: string): void {
    // A Map keeps its insertion order, so the fallback is the first pickaxe of the list, which
    // must therefore be the gloves. An empty list gives no id, and the selection stays as it was.
    const id = this.frames.has(wanted) ? wanted : [...this.frames.keys()][0];
    if (!id) return;
    this.pickaxeId = id;
    for (const [own, frame] of this.frames) frame.active = own === id;
    GlobalEvent.emit('UPDATE_PICKAXE_ID', id);
    this.totalTimeLabel.text = `时间：${Utils.getTimerStr(this.mines.getPickaxeMiningTime(id))}`;
    const row = Utils.getRootModel('ConfigMgr')!.getPickaxeConfig()[id];
    // The gloves hardly ever find extra rewards.
    this.extraCountLabel.node.active = !!row?.extraProbability && !row.isInfinite;
    GlobalEvent.emit('UNIT_MINING_CLICK_TOOLS', id);
  }

  onPressedStartBtn(): void {
    // If the model refuses the start, the view stays as it is and no event is sent.
    if (!this.mines.startMining(this.pickaxeId, this.miningId)) return;
    GlobalEvent.emit('UNIT_MINING_START_WORK');
    this.updateState();
  }

  override update(): void {
    if (this.state === 'mining') this.showProgress();
  }

  private showProgress(): void {
    const left = this.mines.getCompleteLeftTime(this.miningId) ?? 0;
    if (left <= 0) {
      // Leaves the mining state, so update stops calling this method. updateState calls back here
      // only while time is left, so the two don't loop.
      this.updateState();
      return;
    }
    const total = this.mines.getPickaxeMiningTime(this.mines.getMiningPickaxeId(this.miningId)!);
    const progress = 1 - left / total;
    // `left` changes only once a second, but the bar moves all the time.
    const sinceChange = (Utils.getRootModel('PlatformUtils')!.getServerHighPrecisionTime() / 1000) % 1;
    // With 45 of 60 seconds left, `progress` is 0.25, and half a second since the last change adds
    // 0.5 / 60, about 0.008. The addition stays below 1 / total, the size of one step.
    this.progressBar.progress = progress + sinceChange / total;
    // The cracks grow in steps: 0.5 at first, 0.75 from one third, and 1 from two thirds. The next
    // step would need a progress of 1, which isn't reached while time is left.
    this.cracks.scale = 0.5 + 0.25 * Math.floor(progress * 3);
    this.timerLabel.text = Utils.getTimerStr(Math.ceil(left));
    this.gemLabel.text = String(this.mines.getFinishGem(this.miningId));
  }

  onPressedVideoBtn(): void {
    GlobalEvent.emit('FUNCTION_BTN_CLICK', BUTTON);
    if (!this.mines.gemMining(this.miningId)) return;
    this.updateState();
    GlobalEvent.emit('UNIT_MINING_ADD_SPEED_WORK');
  }

  onPressedClaimBtn(): void {
    const itemList = this.mines.rewardMine(this.miningId);
    if (!itemList) return;
    openAbove(this.node, 'CommonRewardPanel', { itemList, zIndex: Define.UI_POP_PANEL_ZINDEX + 1 });
    this.updateState();
    GlobalEvent.emit('UNIT_MINING_CLAIM_WORK');
  }
}
