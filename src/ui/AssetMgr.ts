// Loads the game's bundles during the login screen: first those needed to enter the game, then the rest. Also gives
// access to their assets: `AssetMgr.loadPrefab('ui', 'prefabs/ItemIcon', …)`. Subfolders of `ui` use the engine's
// `load` instead.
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

/** Seconds until a failed bundle is requested again. */
const TRY_AGAIN_AFTER = 1;

const BATTLE_BUNDLES = [BundleName.BATTLE_SCENE, BundleName.CHARACTER];

type Done<T> = (error: Error | undefined, asset?: T) => void;

export class AssetMgr extends BaseModule {
  /** Neither list may be empty: each reports completion when its last bundle has loaded. */
  nessaseryBundleList!: Need<readonly string[]>;
  delayLoadBundleList!: Need<readonly string[]>;
  /** Loaded together with the delayed bundles, but nothing waits for them. */
  soundBundleList: readonly string[] = [];
  loadedBundleList: Record<string, true> = {};
  /** Bundles that failed at least twice. */
  private readonly failedBundles = new Set<string>();
  private isNessaseryOver = false;
  private isDelayedOver = false;

  override onLoad(): void {
    director.persist(this.node);
  }

  override start(): void {
    for (const name of this.nessaseryBundleList) this.loadBundle(name, this.checkNessaseryBundles);
  }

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

  /** Whether a battle can start. If not, tells the player why. */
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

  /** The same as `loadPrefab`: loading creates no node. */
  static readonly preloadPrefab = AssetMgr.loadPrefab;

  static loadSpriteFrame(bundle: string, path: string, done?: Done<Picture>): void {
    AssetMgr.load(bundle, path, 'picture', done);
  }

  /** Shows an icon. Clears the sprite if no icon has this name. */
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
