// Looks at each frame of a visited game: how much memory its textures take, and whether any picture is missing.
import { BaseModule } from '../../src/core/BaseModule';
import { director } from '../../src/engine/director';
import type { BrowserHost } from '../../src/engine/host/browser';
import { host } from '../../src/engine/host/host';
import { Node } from '../../src/engine/node';
import { UiMgr } from '../../src/ui/UiMgr';
import type { Play } from '../driver/Play';
import { grow } from '../scripts/village';

/** All that opens at home without a word about what it is for. */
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
/** Seconds in which a panel has shown all that it has. */
const LOOK = 0.5;

export interface Watched {
  /** The most bytes of textures at once. */
  memory: number;
  /** Panels that showed a frame in which a picture was missing. */
  incomplete: string[];
}

export class PictureWatch extends BaseModule {
  readonly result: Watched = { memory: 0, incomplete: [] };
  private isWhole = true;

  /** The graphics card has nothing to do but keep textures: drawing pixels with the processor would take minutes. */
  static begin(): PictureWatch {
    const browser = host() as BrowserHost;
    Object.assign(Reflect.get(browser.renderer, 'gpu'), { draw() {} });
    // Else the game would soon make do with fewer pixels, and less memory.
    Object.assign(Reflect.get(browser, 'strain'), { judge() {} });
    const node = director.root.attach(new Node('PictureWatch'));
    director.persist(node);
    return node.add(PictureWatch);
  }

  override update(): void {
    const { memory, isWhole } = (host() as BrowserHost).renderer.stats;
    this.result.memory = Math.max(this.result.memory, memory);
    this.isWhole &&= isWhole;
  }

  /** A late village, and each panel once. */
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
