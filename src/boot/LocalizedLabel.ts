// Shows a text of the language table on its node's label, and updates it when the language changes.
import { BaseModule } from '../core/BaseModule';
import { Utils } from '../core/Utils';
import { Label } from '../engine/visuals/Label';

export class LocalizedLabel extends BaseModule {
  strId = '';

  override onLoad(): void {
    this.updateLabel();
    this.on('LANGUAGE_CHANGED', this.updateLabel);
  }

  updateLabel(): void {
    const label = this.node.get(Label);
    const manager = Utils.getRootModel('LanguageMgr');
    if (label && manager) label.text = manager.getLocalizedString(this.strId);
  }
}
