// One kind of building unlocked by the tree's new level.
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import { backOut, tween } from '../../engine/tween';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import { showIcon } from '../../ui/itemPicture';
import { classRow } from './classRow';

const ICON = 84;
const POP = { after: 0.2, apart: 0.12, seconds: 0.2 };

export class UpMainUnlockTipUnitItem extends Component {
  label!: Need<Label>;
  state!: Need<Label>;
  iconSprite!: Need<Sprite>;
  content!: Need<Node>;

  /** `place`: position in the row; the items pop up one after the other. */
  init(unitId: string, place: number): void {
    const kind = Utils.getRootModel('ConfigMgr')!.getBuildUnitConfigById(unitId);
    this.label.text = kind?.name ?? '';
    // Some have further conditions, such as another fight.
    const places = Utils.getRootModel('NewUnitMgr')!.getUnitsByClass(kind?.unitClass ?? '');
    this.state.text = places.some((place) => place.getUnitUnlock()) ? '已解锁' : '即将解锁';
    showIcon(this.iconSprite, ICON, classRow(kind?.unitClass ?? '')?.icon);
    this.content.scale = 0;
    tween(this.content)
      .delay(POP.after + place * POP.apart)
      .to(POP.seconds, { scale: 1 }, backOut)
      .start();
  }
}
