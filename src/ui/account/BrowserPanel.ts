// Shows a web page, such as a policy, inside the game.
import type { OpenParams } from '../../core/ui';
import type { Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { WebView } from '../../engine/widgets/WebView';
import { UiComponent } from '../UiComponent';

interface PageParams extends OpenParams {
  url: string;
  title?: string;
}

export class BrowserPanel extends UiComponent {
  view!: Need<WebView>;
  title!: Need<Label>;
  emptyNote!: Need<Label>;

  /**
   * The panel may be cached, so all three parts are set at each opening. Without a title the label
   * is emptied, which removes the previous page's title; without a `url` the note appears.
   */
  override onInit({ url, title = '' }: PageParams): void {
    this.view.open(url);
    this.emptyNote.node.active = !url;
    this.title.text = title;
  }
}
