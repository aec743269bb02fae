// A page of the web in the node's box. The machine shows it, so nothing of the game can lie on top.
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
