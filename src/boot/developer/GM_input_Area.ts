// Shows or hides an invisible touch area; toggled from the developer panel.
import { BaseModule } from '../../core/BaseModule';
import type { Component } from '../../engine/component';

export class GM_input_Area extends BaseModule {
  showSprite: Component | undefined;
  private isShown = false;

  override onLoad(): void {
    this.show();
    this.on('GM_SHOW_INPUT_AREA', this.onShowInputArea);
  }

  private onShowInputArea(): void {
    this.isShown = !this.isShown;
    this.show();
  }

  private show(): void {
    if (this.showSprite) this.showSprite.enabled = this.isShown;
  }
}
