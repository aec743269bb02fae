// Adds the platform's own manager to its node: `Ads` gets `CommonAds` or `WechatAds`, for example. The game only uses
// the base class.
import { Define } from '../../core/Define';
import { Component } from '../../engine/component';
import { log } from '../../engine/log';
import { classOf } from '../../engine/names';

const COMMON = 'common';

export class PlatformModule extends Component {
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
