// Gives its node the manager that fits the platform: the node `Ads` gets `CommonAds` or `WechatAds`. The rest of the
// game asks for `Ads` and never learns which one it is.
import { Define } from '../../core/Define';
import { Component } from '../../engine/component';
import { log } from '../../engine/log';
import { classOf } from '../../engine/names';

const COMMON = 'common';

export class PlatformModule extends Component {
  /** Chosen when the game is built. */
  static platform: string = import.meta.env?.VITE_PLATFORM ?? COMMON;

  override onLoad(): void {
    const { node } = this;
    const sets: Record<string, Record<string, string>> = Define.PLATFORM_SCRIPT_CONFIG;
    const name = sets[PlatformModule.platform]?.[node.name] || sets[COMMON]![node.name];
    if (!name) return;
    const type = classOf(name);
    if (!type) {
      log.error(`There is no class ${name} for the node ${node.name}`);
      return;
    }
    log.info('PlatformModule', node.name, name);
    node.add(type as new () => Component);
    log.info('PlatformModule', node.name, 'ready');
  }
}
