// Records the texture memory of a game built for visits, and frames that lack a picture.
import { BaseModule } from '../../src/core/BaseModule';
import { director } from '../../src/engine/director';
import type { BrowserHost } from '../../src/engine/host/browser';
import { host } from '../../src/engine/host/host';
import { Node } from '../../src/engine/node';
import { UiMgr } from '../../src/ui/UiMgr';
import type { Play } from '../driver/Play';
import { grow } from '../scripts/village';

/** Panels that open in the village without parameters. */
const PANELS = [
  'PlayerBagPanel',
  'HeroInfoPanel',
  'ShopPanel',
  'AdventurePanel',
  'SettingPanel',
  'DailyTaskPanel',
  'DailySignInPanel',
  'GrowAimPanel',
  'PlayerInfoPanel',
  'RecyclePanel',
  'ItemSynthesisPanel',
  'ExcitationPanel',
  'ExchangeCoinPanel',
  'ExchangeEnergyPanel',
  'TreasureBoxPanel',
  'TurntablePanel',
  'ShowUnitListPanel',
  'UserInfoPanel',
];
/** Seconds until a panel shows all its pictures. */
const LOOK = 0.5;

export interface Watched {
  /** Maximum texture memory in bytes. */
  memory: number;
  /** Panels that were drawn with a missing picture. */
  incomplete: string[];
}

export class PictureWatch extends BaseModule {
  readonly result: Watched = { memory: 0, incomplete: [] };
  private isWhole = true;

  /** Turns off drawing, because software rendering would take minutes; textures are still uploaded. */
  static begin(): PictureWatch {
    const browser = host() as BrowserHost;
    Object.assign(Reflect.get(browser.renderer, 'gpu'), { draw() {} });
    // Keeps the game from lowering its resolution on a slow machine, which would reduce the memory.
    Object.assign(Reflect.get(browser, 'resolutionControl'), { judge() {} });
    const node = director.root.attach(new Node('PictureWatch'));
    director.persist(node);
    return node.add(PictureWatch);
  }

  override update(): void {
    const { memory, isWhole } = (host() as BrowserHost).renderer.stats;
    this.result.memory = Math.max(this.result.memory, memory);
    this.isWhole &&= isWhole;
  }

  /** Opens each panel once, in a late village. */
  async openAll(play: Play): Promise<void> {
    grow(11, 150);
    for (const name of PANELS) {
      this.isWhole = true;
      let isOpen = false;
      UiMgr.openPanel(name, { openCallback: () => (isOpen = true) });
      await play.until(() => isOpen, 60, name);
      await play.seconds(LOOK);
      if (!this.isWhole) this.result.incomplete.push(name);
      this.emit('HIDE_ALL_UI_PANEL');
      await play.until(() => !UiMgr.isUiOpened(name), 60, `the end of ${name}`);
    }
  }
}
