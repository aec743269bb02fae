// A ghost cat offers to carry the hero past the first floors of the tower.
import { GlobalEvent } from '../../core/GlobalEvent';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import { SoundDefine } from '../../tables/common/SoundDefine';
import type { TextButton } from '../../ui/kit/TextButton';
import { playEffect } from '../../ui/playEffect';
import { UiComponent } from '../../ui/UiComponent';
import type { OfferCat } from './OfferCat';
import type { OfferParams } from './OfferPanel';

declare module '../../engine/names' {
  interface Classes {
    /** Optional manager of a tower. Returns the floors on which the hero may start, at most three. */
    ClimbingTowerChallengeMgr: { getSkipRoomLevelList(): readonly number[] };
  }
}

export class SpecialEventsClimbTowerPassRoom extends UiComponent {
  cat!: Need<OfferCat>;
  contentLabel!: Need<Label>;
  floorButtons!: Need<readonly TextButton[]>;
  private floors: readonly number[] = [];

  override onInit({ content = '', catIcon }: OfferParams): void {
    this.cat.show(catIcon);
    this.contentLabel.text = content;
    this.floors = Utils.getRootModel('ClimbingTowerChallengeMgr')?.getSkipRoomLevelList() ?? [];
    this.floorButtons.forEach((button, i) => {
      button.node.active = i < this.floors.length;
      button.text = `从${this.floors[i]}层开始战斗`;
    });
  }

  /** `index` is the position of the button. */
  onPressedConfirmBtn(index: number): void {
    this.answer(true, this.floors[index]);
  }

  onPressedCancleBtn(): void {
    this.answer(false);
  }

  private answer(skips: boolean, floor?: number): void {
    GlobalEvent.emit('CLIMB_TOWER_SKIP_ROOM', skips, floor);
    playEffect(SoundDefine.TCO_PICK);
    this.closePanel();
  }

  override onClosed(): void {
    GlobalEvent.emit('ENABLE_CTRL');
  }
}
