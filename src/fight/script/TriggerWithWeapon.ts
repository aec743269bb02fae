// Trigger that shows the weapon lent by its special event, in a light of the weapon's quality.
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import type { Node } from '../../engine/node';
import type { Sprite } from '../../engine/visuals/Sprite';
import { AssetMgr } from '../../ui/AssetMgr';
import type { ScriptEntry } from './eventList';
import { TriggerWithTimeLine } from './TriggerWithTimeLine';

const SIZE = 100;

export class TriggerWithWeapon extends TriggerWithTimeLine {
  weaponIcon: Sprite | undefined;
  lightNode: Node | undefined;
  lightNode2: Node | undefined;

  /** Fires even if it doesn't block the room. */
  override isTriggerCountOver(): boolean {
    return this.isTriggerOver;
  }

  protected override parseEvents(): ScriptEntry[] {
    this.checkIconOption();
    return super.parseEvents();
  }

  /** The first verb names the special event, whose `option2` names the weapon. */
  private checkIconOption(): void {
    const [, , eventId] = (this.config.events ?? '').split('|')[0]!.split(';');
    const tables = Utils.getRootModel('ConfigMgr');
    const [weaponId] = (eventId && tables?.getSpecialEventsConfig(eventId)?.option2?.split(':')) || [];
    const weapon = weaponId ? tables?.getEquipmentConfig(weaponId) : undefined;
    if (!weapon) return;
    const { weaponIcon } = this;
    if (weaponIcon) AssetMgr.loadIconTexture(weaponIcon, weapon.icon, () => weaponIcon.fit(SIZE, SIZE));
    const color = Define.ITEM_QUALITY_COLOR[weapon.quality as keyof typeof Define.ITEM_QUALITY_COLOR];
    if (color === undefined) return;
    if (this.lightNode) this.lightNode.color = color;
    if (this.lightNode2) this.lightNode2.color = color;
  }
}
