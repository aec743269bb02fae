// Simulated player in rounds: in the village he follows the guide, crafts and puts on equipment, and raises the hero;
// then he fights again. He only has what the game gives him.
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import type { Node } from '../../src/engine/node';
import { strengthOf } from '../../src/fight/fighters/hero/strengthOf';
import { EquipItem } from '../../src/items/equipment/panels/EquipItem';
import { UiPanel } from '../../src/ui/UiPanel';
import { Btn } from '../../src/ui/widgets/Btn';
import type { Play } from '../driver/Play';
import { craft } from './craft';
import { Fighter, type FightLine } from './Fighter';
import { GuideFollower } from './GuideFollower';
import { buttonOf, PanelHelper } from './PanelHelper';

/** Always the same stage, so that its enemies show how much stronger he has become. */
const STAGE = 2;
const LEVELS_A_VISIT = 3;
const BENCH = 'ItemSynthesisPanel';
const CLAIM = '领 取';

export interface RoundLine extends FightLine {
  /** Formulas used. */
  made: string[];
  worn: Record<string, string | undefined>;
  level: number;
  fightPoint: number;
}

export class Adventurer {
  private readonly guideFollower: GuideFollower;
  private readonly panelHelper: PanelHelper;

  constructor(readonly play: Play) {
    this.guideFollower = new GuideFollower(play);
    this.panelHelper = new PanelHelper(play);
  }

  /** Plays a round, from the village to the village. With `wish`, he saves his materials for this formula. */
  async goRound(wish?: string): Promise<RoundLine> {
    await this.settle();
    const made = this.isFighting ? [] : await this.grow(wish);
    if (!this.isFighting) await this.setOut();
    const hero = Utils.getRootModel('HeroMgr')!.getCurrHeroProperties();
    const fightPoint = Math.floor(strengthOf(hero).fightPoint);
    return { made, worn: whatHeWears(), level: hero.level, fightPoint, ...(await this.fight()) };
  }

  async fight(): Promise<FightLine> {
    const line = await new Fighter(this.play, { auto: true, coins: true }).fight();
    await this.play.until(() => director.scene === 'main' && !director.root.find('TransformScene'));
    return line;
  }

  private get isFighting(): boolean {
    return director.scene === 'battle';
  }

  /** Follows the guide and closes panels, until he can decide freely, is in a fight, or at the bench. */
  private async settle(): Promise<void> {
    for (;;) {
      await this.learn();
      const open = this.isFighting ? undefined : this.openPanel;
      if (!open || open.name === BENCH) return;
      const claim = buttonOf(open, CLAIM);
      if (claim) await this.claim(claim);
      else await this.close(open);
    }
  }

  /** Waits a moment, because the game may offer the same reward again. */
  private async claim(claim: Node): Promise<void> {
    await this.play.tap(claim);
    const reward = await this.panelHelper.panel('CommonRewardPanel');
    await this.play.tap('确定');
    await this.play.until(() => !reward.running);
    await this.play.seconds(1);
  }

  private async learn(): Promise<void> {
    await this.guideFollower.follow(
      () => this.guideFollower.isLeftAlone || this.isFighting || this.openPanel?.name === BENCH,
      300,
    );
  }

  private get openPanel(): Node | undefined {
    const hasAnswer = (panel: Node) => panel.findDeep('BtnClose') ?? buttonOf(panel, CLAIM);
    return director.root.children.findLast((node) => node.running && node.get(UiPanel) && hasAnswer(node));
  }

  private async grow(wish?: string): Promise<string[]> {
    const made = this.play.find('BtnBoid') ? await craft(this.play, wish) : [];
    // The guide may already have opened the panel.
    if (this.openPanel?.name !== 'HeroInfoPanel') await this.play.tap('BtnHero');
    const hero = await this.panelHelper.panel('HeroInfoPanel');
    for (const _ of made) await this.wear(hero);
    await this.raise(hero);
    await this.close(hero);
    await this.settle();
    return made;
  }

  /** The list shows equipment that isn't worn, so its first piece is the new one. */
  private async wear(hero: Node): Promise<void> {
    await this.play.tap(hero.getAllBelow(EquipItem)[0]!.node);
    const piece = await this.panelHelper.panel('EquipmentInfoPanel');
    await this.play.tap(buttonOf(piece, '装 备')!);
    await this.play.until(() => !piece.running);
  }

  /** Raises the hero while he has coins, up to a limit. */
  private async raise(hero: Node): Promise<void> {
    await this.play.tap(buttonOf(hero, '升 级')!);
    const panel = await this.panelHelper.panel('HeroUpgradePanel');
    const canRaise = () => panel.getAllBelow(Btn).some(({ node, button: { disabled } }) => node.running && !disabled);
    for (let i = 0; i < LEVELS_A_VISIT && canRaise(); i++) await this.play.tap(buttonOf(panel, '升 级')!);
    await this.close(panel);
  }

  private async setOut(): Promise<void> {
    await this.play.tap('BtnAdventure');
    const map = await this.panelHelper.panel('AdventurePanel');
    await this.play.seconds(1);
    await this.play.tap(map.findDeep(`stage_${STAGE}`)!);
    await this.play.seconds(1);
    await this.play.tap('出 发');
    await this.play.until(() => this.isFighting);
  }

  private async close(panel: Node): Promise<void> {
    // The guide may have closed it.
    if (panel.running) await this.play.tap(panel.findDeep('BtnClose')!);
    await this.play.until(() => !panel.running);
  }
}

function whatHeWears(): RoundLine['worn'] {
  const heroes = Utils.getRootModel('HeroMgr')!;
  const boxes = Object.entries(heroes.getHeroData(heroes.curr_hero)!.equipments);
  const kindOf = (piece: string | null) => Utils.getRootModel('EquipmentMgr')!.getEquipmentConfigId(piece ?? '');
  return Object.fromEntries(boxes.map(([box, piece]) => [box, kindOf(piece)]));
}
