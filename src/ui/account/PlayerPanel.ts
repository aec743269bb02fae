/*
 * Looks up the `PlayerMgr` root model once on load and keeps it beside an avatar and a name label,
 * neither of which is filled here.
 */
import { Utils } from '../../core/Utils';
import type { PlayerMgr } from '../../data/PlayerMgr';
import { Component, type Need } from '../../engine/component';
import type { Label } from '../../engine/visuals/Label';
import type { Sprite } from '../../engine/visuals/Sprite';

export class PlayerPanel extends Component {
  avatar!: Need<Sprite>;
  playerName!: Need<Label>;
  PlayerMgr: PlayerMgr | undefined;

  override onLoad(): void {
    this.PlayerMgr = Utils.getRootModel('PlayerMgr');
  }
}
