// Shows a web page in its node's box. The host draws it above everything in the game.
import { Component } from '../component';
import { host } from '../host/host';

export class WebView extends Component {
  private hide: (() => void) | undefined;

  open(url: string): void {
    this.close();
    if (url) this.hide = host().showPage(url, this.node);
  }

  close(): void {
    this.hide?.();
    this.hide = undefined;
  }

  override onDisable(): void {
    this.close();
  }
}
