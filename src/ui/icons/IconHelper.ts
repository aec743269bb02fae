// Factory and pool of item icons, with one prefab per type.
import { BaseModule } from '../../core/BaseModule';
import { BundleName, IconType } from '../../core/GameEnum';
import { load, type Prefab } from '../../engine/bundles';
import { director } from '../../engine/director';
import { log } from '../../engine/log';
import type { Node } from '../../engine/node';
import { Pool } from '../../engine/pool';
import { IconBase, type IconOptions, type IconRecord } from './IconBase';

const FOLDER = 'prefabs/icon/';

/**
 * A type without an entry never gets a prefab, so `getIcon` logs an error for it and returns
 * undefined.
 */
const PREFABS: Partial<Record<IconType, string>> = {
  [IconType.COMMON_ITEM]: 'CommonItemIcon',
  [IconType.COMMON_BAG_ITEM]: 'CommonBagItemIcon',
  [IconType.COMMON_USE_ITEM]: 'CommonUseItemIcon',
  [IconType.COMMON_USE_ITEM_WIDTH]: 'CommonUseItemWidth',
  [IconType.BASE]: 'BaseIcon',
  [IconType.SYNTHESIS_ITEM]: 'SynthesisItemIcon',
};

export class IconHelper extends BaseModule {
  /**
   * Filled only as the loads finish. Until then `getIcon` fails for the type in question, so
   * callers must handle undefined.
   */
  _prefabList = new Map<IconType, Prefab>();
  _poolList = new Map<IconType, Pool>();

  override onLoad(): void {
    director.persist(this.node);
    this.on('NESSASERY_BUNDLES_LOADED', this.onBundlesLoaded);
  }

  /** Return the icon to the pool with its `removeSelf`. */
  getIcon(type: IconType, record: IconRecord, options?: IconOptions): IconBase | undefined {
    const node = this.createIcon(type);
    if (node) return this.initIcon(node, type, record, options);
    log.error('icon预制体不存在', type, record, options);
    return undefined;
  }

  /**
   * Prefers a pooled node and builds a new one only if the pool is missing or empty. The node may
   * still carry the state of its last use, which `initIcon` has to overwrite.
   */
  createIcon(type: IconType): Node | undefined {
    return this._poolList.get(type)?.take() ?? this._prefabList.get(type)?.();
  }

  initIcon(node: Node, type: IconType, record: IconRecord, options?: IconOptions): IconBase {
    // Former owners may have moved or scaled the node. A cell 60 wide, for example, scales an icon
    // of 120 to 0.5.
    Object.assign(node, { x: 0, y: 0, scale: 1 });
    const icon = node.need(IconBase);
    icon.init(type, record, options);
    return icon;
  }

  /**
   * Creates the pool on the first return of a type. The type must be the one the node was created
   * with, or `createIcon` would later hand out the wrong kind of icon. `removeSelf` keeps to this
   * by passing the type stored in `init`.
   */
  putIcon(type: IconType, node: Node): void {
    const pool = this._poolList.get(type) ?? new Pool();
    this._poolList.set(type, pool);
    pool.put(node);
  }

  private onBundlesLoaded(): void {
    this.scheduleOnce(this.loadPrefabs);
  }

  private loadPrefabs(): void {
    for (const [type, name] of Object.entries(PREFABS) as [IconType, string][]) {
      // Each prefab loads on its own, so a failure is logged and leaves only that one type
      // unavailable.
      load(this, BundleName.UI, FOLDER + name, 'prefab', (error, prefab) => {
        if (prefab) this._prefabList.set(type, prefab);
        else log.error('icon预制体加载失败！', type, name, error);
      });
    }
  }
}
