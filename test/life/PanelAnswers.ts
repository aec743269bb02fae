// Reactions of a simulated player to open panels: takes rewards, follows red points, and closes them.
import { FreeButton } from '../../src/activities/chests/FreeButton';
import { KeyButton } from '../../src/activities/chests/KeyButton';
import { StageItem } from '../../src/adventure/ui/StageItem';
import { UnitWorkshopItem } from '../../src/base/panels/UnitWorkshopItem';
import { unitMiningItem } from '../../src/base/panels/unitMiningItem';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import type { Node } from '../../src/engine/node';
import { EquipmentNewItem } from '../../src/items/equipment/panels/EquipmentNewItem';
import { craft } from '../players/craft';
import { GuideFollower } from '../players/GuideFollower';
import { buttonOf, type PanelHelper, redPointsBelow } from '../players/PanelHelper';
import { Closed } from './Accidents';
import * as plans from './plans';

const YES = ['领 取', '领取', '确 定', '确定', '收 下', '稍后领取', '结束'];
const YES_WITH_VIDEO = ['三倍领取', ...YES];
/** Maximum presses on a single red point, and on all of them until he is back in the village. */
const TIRED = { one: 3, all: 30 };

/** Panels that need more than a confirmation. */
const SPECIAL: Record<string, (panelHelper: PanelHelper, panel: Node, answers: PanelAnswers) => Promise<unknown>> = {
  // The guide may want something else, or another panel may have opened on top.
  async ItemSynthesisPanel(panelHelper, panel) {
    await craft(panelHelper.play).catch((error: Error) => {
      if (error instanceof Closed) throw error;
      return panelHelper.tryTo(panel.findDeep('BtnClose')!);
    });
  },
  async UnitSmallDetailsOrePanel(panelHelper, panel) {
    // Sorted from the gloves to the best pickaxe.
    const best = panel.getAllBelow(unitMiningItem)[0]!.pickaxeContent.children.at(-1);
    if (best?.running) await panelHelper.tryTo(best);
    await pressOnce(panelHelper, panel, ['收 获', '采 矿']);
  },
  async UnitSmallDetailsKeyPanel(panelHelper, panel) {
    const drawing = panel.getAllBelow(UnitWorkshopItem)[0]!.drawingList.children[plans.bestDrawing()];
    if (drawing?.running) await panelHelper.tryTo(drawing);
    await pressOnce(panelHelper, panel, ['收 获', '打 造']);
  },
  async TreasureBoxPanel(panelHelper, panel, answers) {
    const shown = panel.find('animMask');
    await panelHelper.tryTo(shown?.running ? shown : (answers.findChest(panel) ?? panel.findDeep('BtnClose')!));
  },
  // Must be closed first, because it covers the guide's target.
  CommonRewardPanel: (panelHelper, panel) => panelHelper.tryTo(buttonOf(panel, '确定') ?? panel),
  ItemInfoPanel: (panelHelper, panel) => panelHelper.tryTo(panel.findDeep('BtnClose') ?? panel),
  async EquipmentChangePanel(panelHelper, panel) {
    const piece = panel.getAllBelow(EquipmentNewItem)[0];
    if (piece) await panelHelper.tryTo(piece.node);
    await panelHelper.tryTo((piece && buttonOf(panel, '装 备')) ?? panel.findDeep('BtnClose')!);
  },
};

async function pressOnce(panelHelper: PanelHelper, panel: Node, words: readonly string[]): Promise<void> {
  const button = words.map((one) => buttonOf(panel, one)).find(Boolean);
  if (button) await panelHelper.tryTo(button);
  const close = panel.findDeep('BtnClose');
  // Another panel may have opened on top.
  if (panel.running && close && panelHelper.openPanel === panel) await panelHelper.tryTo(close);
}

/** Excludes stages on the map, which he only visits for a purpose. */
const isNear = (node: Node) => !node.pathToRoot.some((above) => above.get(StageItem));

export class PanelAnswers {
  private readonly guideFollower: GuideFollower;
  private readonly pressed = new Map<Node, number>();
  private presses = 0;
  private readonly asked = new Map<Node, number>();

  constructor(
    private readonly panelHelper: PanelHelper,
    private readonly watchesVideos: boolean,
  ) {
    this.guideFollower = new GuideFollower(panelHelper.play);
  }

  /** Handles whatever covers the village. Returns false when nothing does. */
  async give(): Promise<boolean> {
    const { panelHelper } = this;
    const { openPanel } = panelHelper;
    const special = SPECIAL[openPanel?.name ?? ''];
    if (special) await special(panelHelper, openPanel!, this);
    else if (this.guideFollower.isTaught) await this.learn();
    else if (openPanel) await this.answer(openPanel);
    else return this.leaveDrawer();
    return true;
  }

  private async learn(): Promise<void> {
    const guide = Utils.getRootModel('GuideMgr')!;
    const step = guide.currGuideId;
    const isElsewhere = () => director.scene === 'battle' || (this.panelHelper.openPanel?.name ?? '') in SPECIAL;
    await this.guideFollower.follow(
      () => guide.currGuideId !== step || this.guideFollower.isLeftAlone || isElsewhere(),
      60,
    );
  }

  private async answer(panel: Node): Promise<void> {
    const yes = (this.watchesVideos ? YES_WITH_VIDEO : YES).map((words) => buttonOf(panel, words)).find(Boolean);
    const accepted = yes && this.tryAgain(yes) ? yes : undefined;
    await this.panelHelper.tryTo(
      this.findNews(panel, isNear) ?? accepted ?? panel.findDeep('BtnClose') ?? yes ?? panel,
    );
  }

  /** Limits presses on a button without effect, such as one for a video that doesn't come. Reset in the village. */
  private tryAgain(button: Node): boolean {
    const times = this.asked.get(button) ?? 0;
    this.asked.set(button, times + 1);
    return times < TIRED.one;
  }

  /** Returns a button that opens a chest with what he has, or else the arrow to the other chest. */
  findChest(panel: Node): Node | undefined {
    const opens = (node: Node) =>
      node.get(KeyButton) || (this.watchesVideos && node.get(FreeButton) && this.tryAgain(node));
    return redPointsBelow(panel).find(opens) ?? this.findNews(panel, ({ name }) => name.startsWith('arrow'));
  }

  /** Returns the red point that he has pressed least, because some lead to each other. */
  private findNews(panel: Node, isNews: (node: Node) => boolean = () => true): Node | undefined {
    if (this.presses >= TIRED.all) return undefined;
    const timesOf = (node: Node) => this.pressed.get(node) ?? 0;
    const [news] = redPointsBelow(panel)
      .filter(isNews)
      .sort((a, b) => timesOf(a) - timesOf(b));
    if (!news || timesOf(news) >= TIRED.one) return undefined;
    this.pressed.set(news, timesOf(news) + 1);
    this.presses++;
    return news;
  }

  /** Closes the side bar, which darkens the village. */
  private async leaveDrawer(): Promise<boolean> {
    this.presses = 0;
    this.asked.clear();
    const dark = director.root.findDeep('HUD')?.find('mask');
    if (!dark?.running) return false;
    await this.panelHelper.tryTo(dark);
    return true;
  }
}
