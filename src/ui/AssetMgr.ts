// Loads the game's bundles while the login screen shows: first those without which nobody gets in, then the rest.
// What lies in them comes from the class itself: `AssetMgr.loadPrefab('ui', 'prefabs/ItemIcon', …)`. The folders below this
// one ask the engine.
import { BaseModule } from '../core/BaseModule';
import { Define } from '../core/Define';
import { BundleName } from '../core/GameEnum';
import { Utils } from '../core/Utils';
import { ui } from '../core/ui';
import { type AssetKind, type Kinds, load, loadBundle } from '../engine/bundles';
import type { Need } from '../engine/component';
import { director } from '../engine/director';
import { log } from '../engine/log';
import type { Picture } from '../engine/pictures';
import { scheduleOnce } from '../engine/scheduler';
import type { Sprite } from '../engine/visuals/Sprite';
import { askToReload } from './dialogs/askToReload';
import { UiMgr } from './UiMgr';

/** Seconds until a bundle that could not be fetched is asked for again. */
const TRY_AGAIN_AFTER = 1;

const BATTLE_BUNDLES = [BundleName.BATTLE_SCENE, BundleName.CHARACTER];

type Done<T> = (error: Error | undefined, asset?: T) => void;

export class AssetMgr extends BaseModule {
  /** Both lists hold at least one name: each is complete when the last of its own has come. */
  nessaseryBundleList!: Need<readonly string[]>;
  delayLoadBundleList!: Need<readonly string[]>;
  /** Come beside the delayed ones, and nobody waits for them. */
  soundBundleList: readonly string[] = [];
  loadedBundleList: Record<string, true> = {};
  /** Those that did not come the second time either. */
  private readonly failedBundles = new Set<string>();
  private isNessaseryOver = false;
  private isDelayedOver = false;

  override onLoad(): void {
    director.persist(this.node);
  }

  override start(): void {
    for (const name of this.nessaseryBundleList) this.loadBundle(name, this.checkNessaseryBundles);
  }

  /** As often as it takes. */
  private loadBundle(name: string, over: () => void, tries = 1): void {
    const done = (error?: Error) => {
      if (!error) this.onBundleLoaded(name, over);
      else {
        log.error('loadMainSceneBundle error', error);
        if (tries > 1) this.failedBundles.add(name);
        this.scheduleOnce(() => this.loadBundle(name, over, tries + 1), TRY_AGAIN_AFTER);
      }
    };
    loadBundle(name, done, this);
  }

  private onBundleLoaded(name: string, over: () => void): void {
    this.loadedBundleList[name] = true;
    this.failedBundles.delete(name);
    const announce = () => {
      this.emit('BUNDLE_LOADED', name);
      this.emit(`BUNDLE_LOADED_${name}`);
      over.call(this);
      if (name === BundleName.UI) UiMgr.onUiBundleLoaded();
    };
    scheduleOnce(this, announce);
  }

  private checkNessaseryBundles(): void {
    if (this.isNessaseryOver || !this.areLoaded(this.nessaseryBundleList)) return;
    this.isNessaseryOver = true;
    this.emit('NESSASERY_BUNDLES_LOADED');
    for (const name of this.delayLoadBundleList) this.loadBundle(name, this.checkDelayedBundles);
    for (const name of this.soundBundleList) this.loadBundle(name, () => {});
  }

  private checkDelayedBundles(): void {
    if (this.isDelayedOver || !this.areLoaded(this.delayLoadBundleList)) return;
    this.isDelayedOver = true;
    this.emit('ALL_BUNDLES_LOADED');
    this.emit('LOGIN_GAME_LOADED');
  }

  private areLoaded(names: readonly string[]): boolean {
    return names.every((name) => this.loadedBundleList[name]);
  }

  private static get instance(): AssetMgr | undefined {
    return Utils.getRootModel('AssetMgr');
  }

  static isBundleLoaded(name: string): boolean {
    return AssetMgr.instance?.loadedBundleList[name] ?? false;
  }

  static isBattleReady(): boolean {
    return BATTLE_BUNDLES.every(AssetMgr.isBundleLoaded);
  }

  /** Whether a fight can begin. If not, the player hears why, and what he can do. */
  static checkBattleReady(): boolean {
    const isReady = AssetMgr.isBattleReady();
    if (!isReady) {
      if (BATTLE_BUNDLES.some((name) => AssetMgr.instance?.failedBundles.has(name))) askToReload();
      else ui.showTip('资源加载中，请稍后重试');
    }
    return isReady;
  }

  static getBundleCount(): number {
    const { instance } = AssetMgr;
    if (!instance) return 0;
    const { nessaseryBundleList, delayLoadBundleList, soundBundleList } = instance;
    return nessaseryBundleList.length + delayLoadBundleList.length + soundBundleList.length;
  }

  static loadPrefab(bundle: string, path: string, done?: Done<Kinds['prefab']>): void {
    AssetMgr.load(bundle, path, 'prefab', done);
  }

  /** Loading makes no node: what is loaded is prepared. */
  static readonly preloadPrefab = AssetMgr.loadPrefab;

  static loadSpriteFrame(bundle: string, path: string, done?: Done<Picture>): void {
    AssetMgr.load(bundle, path, 'picture', done);
  }

  /** Shows an icon, or nothing when there is none of that name. */
  static loadIconTexture(target: Sprite, icon: string, done?: Done<Picture>): void {
    AssetMgr.loadSpriteFrame(BundleName.UI, Define.ICON_PATH + icon, (error, picture) => {
      if (error) log.error('loadIconTexture error', error);
      if (target.valid) target.picture = picture;
      done?.(error, picture);
    });
  }

  private static load<K extends AssetKind>(bundle: string, path: string, kind: K, done: Done<Kinds[K]> = () => {}) {
    if (AssetMgr.isBundleLoaded(bundle)) {
      load(AssetMgr.instance!, bundle, path, kind, done);
      return;
    }
    log.error('分包尚未加载', bundle, path);
    scheduleOnce(AssetMgr, () => done(new Error('bundle not found')));
  }
}
