// Shows the name and the time left of a running ult, in place of the controls.
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { ProgressBar } from '../../engine/widgets/ProgressBar';

export class CastBar extends Component {
  shown!: Need<Node>;
  nameLabel!: Need<Label>;
  bar!: Need<ProgressBar>;

  override update(): void {
    const manager = Utils.fieldMgr('BattleMgr');
    const share = manager?.getHero()?.ultSkillComponent?.shareLeft ?? 0;
    // Hidden during the cut-in, which shows the name itself.
    this.shown.active = share > 0 && !manager?.isPause;
    if (!this.shown.active) return;
    this.nameLabel.text = manager?.getRoomMgr()?.getCurrUltConfig()?.name ?? '';
    this.bar.progress = share;
  }
}
