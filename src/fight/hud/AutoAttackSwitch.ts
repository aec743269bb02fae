// Switches auto attack on or off, for this fight only.
import { BaseModule } from '../../core/BaseModule';
import { Utils } from '../../core/Utils';
import type { Need } from '../../engine/component';
import type { Picture } from '../../engine/pictures';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';

/**
 * Mirrors the autoAttack value of BattleMgr and flips it between 0 and 1 on a press. The press
 * changes only that value, and the picture and title colour follow when BATTLE_AUTO_ATTACK_CHANGED
 * calls show. onLoad also calls show once for the initial state, and without a BattleMgr the
 * switch looks off.
 */
export class AutoAttackSwitch extends BaseModule {
  bgSprite!: Need<Sprite>;
  titleNode!: Need<Label>;
  onSpriteFrame: Picture | undefined;
  offSpriteFrame: Picture | undefined;
  onTitleColor = 0xffffff;
  offTitleColor = 0xffffff;

  override onLoad(): void {
    this.on('BATTLE_AUTO_ATTACK_CHANGED', this.show);
    this.show();
  }

  onPressedSwitch(): void {
    const manager = Utils.fieldMgr('BattleMgr');
    if (manager) manager.autoAttack = manager.autoAttack ? 0 : 1;
  }

  private show(): void {
    const isOn = Utils.fieldMgr('BattleMgr')?.autoAttack;
    this.bgSprite.picture = isOn ? this.onSpriteFrame : this.offSpriteFrame;
    this.titleNode.node.color = isOn ? this.onTitleColor : this.offTitleColor;
  }
}
