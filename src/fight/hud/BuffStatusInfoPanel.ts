// Icons of the hero's buffs, for those whose row shows stacks, duration or cooldown.
import { BaseModule } from '../../core/BaseModule';
import { Define } from '../../core/Define';
import { Utils } from '../../core/Utils';
import { ui } from '../../core/ui';
import type { Prefab } from '../../engine/bundles';
import type { Need } from '../../engine/component';
import { log } from '../../engine/log';
import type { Node } from '../../engine/node';
import { BuffIcon } from './BuffIcon';

type Kind = 'count' | 'duration' | 'cd';

const COVERING = ['BattlePausePanel', 'BattleTcoPanel'];

export class BuffStatusInfoPanel extends BaseModule {
  countPrefab!: Need<Prefab>;
  durationPrefab!: Need<Prefab>;
  cdPrefab!: Need<Prefab>;
  countListPanel!: Need<Node>;
  cdListPanel!: Need<Node>;
  /**
   * Holds at most one icon per buff id, whatever its kind. An entry must go together with its
   * node, or later reports would update a destroyed icon.
   */
  private readonly icons = new Map<string, BuffIcon>();

  override onLoad(): void {
    // The three reports work alike: the icon is fetched or created, then given the value. A buff
    // without a config row yields undefined, and the report is dropped.
    this.on('ON_SHOWN_BUFF_COUNT_CHANGED', (id, count) => this.getBuffIcon(id, 'count')?.updateValue(count));
    this.on('ON_SHOWN_BUFF_DURATION_CHANGED', (id, time) => this.getBuffIcon(id, 'duration')?.updateValue(time));
    this.on('ON_SHOWN_BUFF_CD_CHANGED', (id, share) => this.getBuffIcon(id, 'cd')?.updateValue(share));
    this.on('ON_BUFF_REMOVED', (id, holder) => {
      // Icons are keyed by buff id alone, so an enemy losing the same buff must not remove the
      // hero's icon. A removal without a holder does count.
      if (holder?.group === Define.ROLE_GROUP.ENEMY) return;
      this.icons.get(id)?.node.destroy();
      this.icons.delete(id);
    });
    this.on('UI_PANEL_OPENED', (name = '') => {
      if (COVERING.includes(name)) this.node.active = false;
    });
    this.on('UI_PANEL_CLOSED', (name = '') => {
      if (COVERING.includes(name)) this.node.active = true;
    });
    this.on('EXIT_BATTLE', () => {
      this.node.active = false;
    });
  }

  /** The first report of a buff decides which kind of icon it gets. */
  getBuffIcon(buffId: string, kind: Kind): BuffIcon | undefined {
    return this.icons.get(buffId) ?? this.creatrBuffIcon(buffId, kind);
  }

  creatrBuffIcon(buffId: string, kind: Kind): BuffIcon | undefined {
    const row = Utils.getRootModel('ConfigMgr')?.getBuffConfig(buffId);
    if (!row) {
      // Nothing is stored for an unknown id, so its next report looks it up again and repeats this
      // message.
      log.error('creatrBuffIcon error! no buff config:', buffId);
      ui.showTip(`creatrBuffIcon error! no buff config:${buffId}`);
      return undefined;
    }
    // Only picks the prefab; the call make() below creates a node, so the other two kinds are
    // never instantiated.
    const make = { count: this.countPrefab, duration: this.durationPrefab, cd: this.cdPrefab }[kind];
    // Cooldowns have a row of their own, while stacks and durations share the other one.
    const icon = (kind === 'cd' ? this.cdListPanel : this.countListPanel).attach(make()).need(BuffIcon);
    icon.init(buffId, row);
    this.icons.set(buffId, icon);
    return icon;
  }
}
