// Privacy policy shown inside the game: the studio's own or the publishing partner's.
import { GlobalEvent } from '../../core/GlobalEvent';
import { Component, type Need } from '../../engine/component';
import { log } from '../../engine/log';
import type { Node } from '../../engine/node';
import { MAKER_SHORT_NAME, QV_GlobalConfig } from './QV_GlobalConfig';

export class YinSiNeiZhiView extends Component {
  qv!: Need<Node>;
  lumo!: Need<Node>;

  override onLoad(): void {
    // The name '苔石工作室' contains '苔石', for example, so `qv` is shown and `lumo` hidden. Exactly one
    // of the two is active.
    const isOwn = QV_GlobalConfig.CORPORATION_NAME.includes(MAKER_SHORT_NAME);
    this.qv.active = isOwn;
    this.lumo.active = !isOwn;
    // The start code listens for this event to load the remaining letters, which the policy text
    // needs.
    GlobalEvent.emit('POLICY_OPENED');
  }

  close(): void {
    log.info('关闭协议界面');
    this.node.destroy();
    log.info('销毁协议界面');
  }
}
