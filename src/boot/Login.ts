// Opens the first scene when the save and the bundles are loaded: an interrupted run, the first battle, or home.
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
  /**
   * Ends the wait announced to the host. Undefined while no wait is open.
   */
  private bundlesCame: (() => void) | undefined;

  override onLoad(): void {
    // Single touch, until a scene enables multi-touch.
    input.multiTouch = false;
    // The loading events may come in any order. Each handler records its step and calls
    // `startGame`, which checks all conditions again and returns if something is still needed.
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

  /** Called after every loading step. Battles wait for all bundles, the main scene only for the necessary ones. */
  startGame(): void {
    if (!this.isDataLoaded || this.isRepairing) return;
    // `startGame` runs several times while loading, but `??=` opens only one wait, and
    // `endWaiting` closes it.
    this.bundlesCame ??= host().waitForFiles();
    if (!this.nessaseryBundlesReady) return;
    const record = Utils.getRootModel('StageMgr')?.getStageTempData();
    const guide = Utils.getRootModel('GuideMgr');
    // An interrupted run takes precedence over the guide. If its bundles aren't complete, nothing
    // opens here, not even the main scene; `ALL_BUNDLES_LOADED` calls this method again.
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
    // Stops listening before anything else. Otherwise `ALL_BUNDLES_LOADED`, which can come after
    // the main scene has begun to open, would open a scene a second time.
    this.offAll();
    this.endWaiting();
    this.emit('SHOW_MASK_ALL');
    let hasMask = true;
    // Both ways out call this, and the flag makes sure that one `SHOW_MASK_ALL` is answered by
    // exactly one `HIDE_MASK_ALL`.
    const releaseMask = () => {
      if (hasMask) GlobalEvent.emit('HIDE_MASK_ALL');
      hasMask = false;
    };
    const launched = () => {
      releaseMask();
      GlobalEvent.emit('LOGIN_OVER', scene);
      entered();
    };
    // `releaseMask` also runs when the scene fails to load.
    Utils.loadSceneWithTransform(scene, 'login', launched, releaseMask);
  }

  private endWaiting(): void {
    // May be called repeatedly, from opening a scene, repairing and destruction; after the first
    // call there is nothing left to end.
    this.bundlesCame?.();
    this.bundlesCame = undefined;
  }

  override onDestroy(): void {
    super.onDestroy();
    this.endWaiting();
  }

  openRepairDialog(): void {
    // Holds back `startGame` while the dialog is open. Loading steps that finish meanwhile still
    // set their flags, so the call after the repair continues with all that has arrived.
    this.isRepairing = true;
    this.endWaiting();
    askToRepair(Define.UI_MAX_ZINDEX + 1, () => {
      this.isRepairing = false;
      this.startGame();
    });
  }
}
