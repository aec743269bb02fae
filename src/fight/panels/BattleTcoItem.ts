// Card of an upgrade: shows the next level when offered, or the current one when held.
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import { log } from '../../engine/log';
import type { Node } from '../../engine/node';
import { ChoiceCard } from './ChoiceCard';
import { highlightNumbers } from './highlightNumbers';

export class BattleTcoItem extends ChoiceCard {
  rareEffects!: Need<readonly Node[]>;
  tcoId = '';

  init(tcoId: string, index: number, isGuide: boolean, isHeld = false): void {
    this.tcoId = tcoId;
    // Comes first, as it makes the card transparent and turns its button off. Without a config the
    // card stays like that.
    this.reset(tcoId, index);
    const row = Utils.getRootModel('ConfigMgr')?.getTcoConfig(tcoId);
    if (!row) {
      log.error('No tco config:', tcoId);
      return;
    }
    this.showTags(row.damageTags);
    for (const node of this.rareEffects) node.active = !!row.isRare;
    const held = Math.min(Utils.getRootModel('TCOMgr')?.getTcoLevel(tcoId) ?? 0, row.maxLevel);
    // With level 2 of 5 held, an offer shows 3 and a held card shows 2. At 5 of 5 an offer stays
    // at 5, and a held card never shows less than 1.
    const level = isHeld ? Math.max(held, 1) : Math.min(held + 1, row.maxLevel);
    const desc = Utils.getRootModel('TCOMgr')?.getTcoDesc(tcoId, level) ?? '';
    const name = Utils.getRootModel('TCOMgr')?.getTcoName(tcoId) ?? '';
    this.showText({ name, desc: highlightNumbers(desc, row.color), level, maxLevel: row.maxLevel }, isHeld);
    this.showPictures(row.icon, `card/${row.color || 'red'}`);
    this.showVideo(!!row.isVideo && !isHeld);
    // Must follow `showVideo`, which withdraws the guide's waiver.
    this.checkOpenPanel(isGuide);
    // A held card is visible at once. It skips `comeIn`, which would turn on the button, so it
    // can't be picked.
    if (isHeld) this.node.opacity = 255;
    else this.comeInLater();
  }
}
