// Offer: the cat lends a weapon for a number of rooms.
import { Define } from '../../core/Define';
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import type { Weapon } from '../types';
import { highlightNumbers } from './highlightNumbers';
import { OfferPanel, type OfferParams } from './OfferPanel';

interface ExperienceParams extends OfferParams {
  skinId?: string;
  weaponInfo?: Weapon;
  /** Number of rooms. */
  effectCount?: number;
}

/**
 * Used when the request names no weapon, so that the table lookup and the event still get an
 * object.
 */
const NO_WEAPON: Weapon = { id: '', level: 1 };

export class SpecialEventExperience extends OfferPanel<ExperienceParams> {
  tipLabel!: Need<Label>;
  flames!: Need<Node>;

  override onInit(params: ExperienceParams): void {
    const videoPosition = Define.EXTRA_REWARD_SCENE.EXPERIENCE_EQUIPMENT;
    // The cat and the scene come after the spread, so they win over values in the request. The
    // base class stores this copy as its params, from which onPressedConfirm later reads the
    // scene; with the plain request it would miss it.
    super.onInit({ ...params, catIcon: 'head/cat_angel', videoPosition });
    const { weaponInfo = NO_WEAPON, effectCount = 1 } = params;
    this.tipLabel.text = highlightNumbers(`体验效果可持续${effectCount}关`, 'red');
    const tables = Utils.getRootModel('ConfigMgr');
    const row = tables?.getEquipmentConfig(weaponInfo.id);
    // The background depends on the weapon's quality, so it is looked up only for a known weapon.
    // Otherwise both arguments are undefined and the labels stay empty.
    this.showOffered(row, row && tables?.getQualityBg(row.quality));
    // The flames show if "Fire", with this capital, occurs anywhere in the list of buffs. A
    // missing row or list hides them.
    this.flames.active = /Fire/.test(row?.buffList ?? '');
  }

  protected give({ skinId = '', weaponInfo = NO_WEAPON, effectCount = 1 }: ExperienceParams): void {
    GlobalEvent.emit('ON_CHOSEN_EXPERIENCE_ITEM', skinId, weaponInfo, effectCount);
  }
}
