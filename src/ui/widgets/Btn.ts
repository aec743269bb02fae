// Button that shows its price, or that it is free. Its owner sends the event "initBtn" to its node whenever the state
// changes. A disabled look does not block presses: the callback may say what is missing.
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { NodeEvent } from '../../engine/node';
import type { Label } from '../../engine/visuals/Label';
import { showItemPicture } from '../itemPicture';
import type { TextButton } from '../kit/TextButton';
import { UiComponent } from '../UiComponent';

export interface BtnOptions {
  id?: string;
  quantity?: number;
  text?: string;
  notEnable?: boolean;
  pressCallback?: () => void;
}

declare module '../../engine/node' {
  interface NodeEvents {
    initBtn: BtnOptions;
  }
}

const ICON_BOX = 56;

export class Btn extends UiComponent {
  button!: Need<TextButton>;
  /** The amount, beside the button's text. */
  numLabel!: Need<Label>;
  enableColor = 0xffffff;
  disableColor = 0xf34b4b;
  private pressCallback: (() => void) | undefined;

  override onLoad(): void {
    this.init();
  }

  init(): void {
    this.node.on('initBtn', this.initBtn, this);
    this.button.press = () => this.onPressCallback();
  }

  initBtn({ detail }: NodeEvent<BtnOptions>): void {
    const { id = '', quantity, text = '', notEnable = false, pressCallback } = detail;
    const { button, numLabel } = this;
    const costs = quantity !== undefined;
    const canPress = costs ? Utils.getRootModel('ItemMgr')!.canDeductItem({ id, quantity }) : !notEnable;
    numLabel.node.active = costs;
    if (costs) numLabel.text = Utils.getNumStrWithUnit(quantity);
    numLabel.node.color = canPress ? this.enableColor : this.disableColor;
    showItemPicture(button.iconSprite, ICON_BOX, costs ? id : undefined);
    button.text = costs ? text : text || '免 费';
    button.disabled = !canPress;
    numLabel.outline = canPress ? button.label.outline : undefined;
    this.pressCallback = pressCallback;
  }

  onPressCallback(): void {
    this.pressCallback?.();
  }
}
