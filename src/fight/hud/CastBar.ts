// While a great skill runs nobody can lead the hero: in place of the controls stand its name and how soon it is over.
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
    // In its cut-in the name stands over the hero.
    this.shown.active = share > 0 && !manager?.isPause;
    if (!this.shown.active) return;
    this.nameLabel.text = manager?.getRoomMgr()?.getCurrUltConfig()?.name ?? '';
    this.bar.progress = share;
  }
}
