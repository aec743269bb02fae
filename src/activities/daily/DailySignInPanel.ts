// Sign-in calendar of seven days: one reward a day, claimed for a video.
import { GlobalEvent } from '../../core/GlobalEvent';
import type { Need } from '../../engine/component';
import { UiComponent } from '../../ui/UiComponent';
import type { DailySignInItem } from './DailySignInItem';

export class DailySignInPanel extends UiComponent {
  items!: Need<readonly DailySignInItem[]>;

  override onInit(): void {
    this.initItem();
    // The panel can be open at midnight; the reset then redraws the cards for the new day.
    GlobalEvent.on('ACTIVITIES_DAILY_RESET', this.initItem, this);
  }

  private initItem(): void {
    // A card's place in the array is its day, counted from 0, so the order of items must match the
    // calendar.
    for (const [day, item] of this.items.entries()) item.init(day);
  }

  override onClosed(): void {
    GlobalEvent.offOwner(this);
    for (const { icon } of this.items) icon?.clear();
  }

  override onDestroy(): void {
    GlobalEvent.offOwner(this);
  }
}
