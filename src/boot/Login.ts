// Decides where the player goes once his data and the bundles are there: back into a run that was left, into the first
// battle of a new player, or home.
import { BaseModule } from '../core/BaseModule';
import { Define } from '../core/Define';
import { SceneName, StageType } from '../core/GameEnum';
import { GlobalEvent } from '../core/GlobalEvent';
import { Utils } from '../core/Utils';
import { host } from '../engine/host/host';
import { input } from '../engine/input';
import { log } from '../engine/log';
import { askToRepair } from '../ui/dialogs/askToRepair';

export class Login extends BaseModule {
  isDataLoaded = false;
  nessaseryBundlesReady = false;
  allBundleReady = false;
  isRepairing = false;
  private bundlesCame: (() => void) | undefined;

  override onLoad(): void {
    // For the whole game: one finger at a time.
    input.multiTouch = false;
    this.on('PLAYER_DATA_LOADED', this.onPlayerDataLoaded);
    this.on('NESSASERY_BUNDLES_LOADED', this.onNessaseryBundlesLoaded);
    this.on('ALL_BUNDLES_LOADED', this.onAllBundlesLoaded);
    this.on('START_GAME', this.startGame);
  }

  private onPlayerDataLoaded(): void {
    this.isDataLoaded = true;
    this.startGame();
  }

  private onNessaseryBundlesLoaded(): void {
    this.nessaseryBundlesReady = true;
    this.startGame();
  }

  private onAllBundlesLoaded(): void {
    log.info('----ALL_BUNDLES_LOADED-------');
    this.allBundleReady = true;
    this.startGame();
  }

  /** Asked at every change. A battle needs all bundles, and the last of them asks again. */
  startGame(): void {
    if (!this.isDataLoaded || this.isRepairing) return;
    this.bundlesCame ??= host().waitForFiles();
    if (!this.nessaseryBundlesReady) return;
    const record = Utils.getRootModel('StageMgr')?.getStageTempData();
    const guide = Utils.getRootModel('GuideMgr');
    if (record) {
      if (this.allBundleReady) {
        this.openScene(SceneName.BATTLE, () => GlobalEvent.emit('START_BATTLE_WITH_TEMP_DATA', record));
      }
    } else if (guide?.main_step === Define.MAIN_GUIDE_START_STEP) {
      log.info('currGuideId', guide.currGuideId);
      if (this.allBundleReady) {
        this.openScene(SceneName.BATTLE, () => GlobalEvent.emit('START_BATTLE', 1, StageType.MAIN));
      }
    } else this.openScene(SceneName.MAIN, () => GlobalEvent.emit('ON_ENTER_GAME'));
  }

  private openScene(scene: SceneName, entered: () => void): void {
    this.offAll();
    this.endWaiting();
    this.emit('SHOW_MASK_ALL');
    let hasMask = true;
    const releaseMask = () => {
      if (hasMask) GlobalEvent.emit('HIDE_MASK_ALL');
      hasMask = false;
    };
    const launched = () => {
      releaseMask();
      GlobalEvent.emit('LOGIN_OVER', scene);
      entered();
    };
    // Also when the scene did not come.
    Utils.loadSceneWithTransform(scene, 'login', launched, releaseMask);
  }

  private endWaiting(): void {
    this.bundlesCame?.();
    this.bundlesCame = undefined;
  }

  override onDestroy(): void {
    super.onDestroy();
    this.endWaiting();
  }

  openRepairDialog(): void {
    this.isRepairing = true;
    this.endWaiting();
    askToRepair(Define.UI_MAX_ZINDEX + 1, () => {
      this.isRepairing = false;
      this.startGame();
    });
  }
}
