// Asset loading with promises. Failures are logged; the promise rejects without a reason.
import { type AssetKind, isBundleReady, type Kinds, load, loadBundle } from '../../../engine/bundles';
import { PlatformService } from './PlatformService';

export class QV_ResMgr extends PlatformService {
  static Instance: QV_ResMgr | undefined;
  protected readonly home = QV_ResMgr;

  Init(): void {}

  /** Resolves with the bundle's name. */
  AwaitLoadBundle(bundle: string): Promise<string> {
    return new Promise((resolve, reject) => {
      // The promise is settled by the callback, and the error itself isn't passed on.
      loadBundle(bundle, (error) => (error ? reject() : resolve(bundle)), this);
    });
  }

  AwaitLoadAsset<K extends AssetKind>(bundle: string, path: string, kind: K): Promise<Kinds[K]> {
    return new Promise((resolve, reject) => {
      // A missing asset counts as a failure even without an error, so a resolved promise always
      // carries an asset.
      load(this, bundle, path, kind, (error, asset) => (error || !asset ? reject() : resolve(asset)));
    });
  }

  /**
   * Without a kind the result is a prefab, matching the default in the implementation below.
   */
  AwaitGetAsset(bundle: string, path: string): Promise<Kinds['prefab']>;
  AwaitGetAsset<K extends AssetKind>(bundle: string, path: string, kind: K): Promise<Kinds[K]>;
  async AwaitGetAsset(bundle: string, path: string, kind: AssetKind = 'prefab'): Promise<Kinds[AssetKind]> {
    // A ready bundle skips this step. If loading the bundle fails, the await throws and the asset
    // is never requested.
    if (!isBundleReady(bundle)) await this.AwaitLoadBundle(bundle);
    return this.AwaitLoadAsset(bundle, path, kind);
  }
}
