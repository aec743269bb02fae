// Loading bar of the login scene. It stops short of its end, because the game starts without waiting for it.
import { BaseModule } from '../core/BaseModule';
import { Define } from '../core/Define';
import { Utils } from '../core/Utils';
import type { Need } from '../engine/component';
import type { Label } from '../engine/visuals/Label';
import type { ProgressBar } from '../engine/widgets/ProgressBar';
import { AssetMgr } from '../ui/AssetMgr';

/** Besides the bundles: server time, save, and entering the game. */
const OTHER_TASKS = 3;

export class LoginUI extends BaseModule {
  progressBar!: Need<ProgressBar>;
  tipLabel!: Need<Label>;
  totalTaskCount = 0;
  finishTaskCount = 0;
  /** False during the check for updates; the bar stands still. */
  isLoading = false;

  override onLoad(): void {
    this.node.zIndex = Define.UI_MAX_ZINDEX;
    this.progressBar.progress = 0;
    this.on('ON_SERVER_TIME_LOADED', this.onTaskFinished);
    this.on('PLAYER_DATA_LOADED', this.onTaskFinished);
    this.on('BUNDLE_LOADED', this.onTaskFinished);
    this.on('SET_LOGIN_TIP', this.setTip);
    this.on('HOT_UPDATE_CHECK_OVER', this.startLoading);
  }

  /** Not in `onLoad`, because the managers may not exist yet. */
  override start(): void {
    this.totalTaskCount = AssetMgr.getBundleCount() + OTHER_TASKS;
    if (!Utils.getRootModel('PlatformUtils')?.isSupportReGeng()) this.startLoading();
  }

  private startLoading(): void {
    this.isLoading = true;
  }

  private onTaskFinished(): void {
    this.finishTaskCount = Math.min(this.finishTaskCount + 1, this.totalTaskCount);
  }

  private setTip(text: string): void {
    this.tipLabel.text = text;
  }

  /** Fills at most one bar length per second. */
  override update(dt: number): void {
    if (!this.isLoading) return;
    const target = this.finishTaskCount / this.totalTaskCount;
    const { progress } = this.progressBar;
    if (progress < target) this.progressBar.progress = Math.min(target, progress + dt);
  }

  onGameLoaded(): void {
    this.progressBar.node.active = false;
    this.emit('START_GAME');
  }
}
