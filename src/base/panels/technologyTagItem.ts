// Tag of a building class beside the technology list; a tap scrolls to its technologies.
import { Utils } from '../../core/Utils';
import { Component, type Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';
import type { Toggle } from '../../engine/widgets/Toggle';
import { showIcon } from '../../ui/itemPicture';
import { classRow } from './classRow';

const ICON = 64;

export class technologyTagItem extends Component {
  iconSprite!: Need<Sprite>;
  title!: Need<Label>;
  toggle!: Need<Toggle>;
  unitClass = '';

  init(unitClass: string, choose: (unitClass: string) => void): void {
    const row = classRow(unitClass);
    showIcon(this.iconSprite, ICON, row?.icon);
    this.title.text = Utils.getRootModel('ConfigMgr')!.getBuildUnitConfigById(row?.unitId ?? '')?.name ?? '';
    this.unitClass = unitClass;
    this.toggle.change = (isOn) => isOn && choose(unitClass);
  }

  /** Selects the tag without scrolling the list. */
  onShowClick(): void {
    this.toggle.checked = true;
  }
}
