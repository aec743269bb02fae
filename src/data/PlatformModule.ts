// Puts the manager that fits the phone on its node, at once: the nodes after it already need that manager.
import { Define } from '../core/Define';
import { Component } from '../engine/component';
import { log } from '../engine/log';
import { classOf } from '../engine/names';

export class PlatformModule extends Component {
  platformName = 'common';

  override onLoad(): void {
    const { name } = this.node;
    const { common, [this.platformName]: own } = Define.PLATFORM_SCRIPT_CONFIG;
    const className = own?.[name] ?? common?.[name] ?? '';
    log.info('Platform manager', className, 'for', name);
    const type = classOf(className);
    if (type) this.node.add(type as new () => Component);
    else log.error('There is no class', className, 'for', name);
    log.info('Platform manager for', name, 'is there');
  }
}
