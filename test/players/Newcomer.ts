// Simulated new player in his first hour. He only does what the screen suggests: follows the guide's finger, collects,
// pursues the current goal, and earns the coins for it.
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import { nodeAt } from '../../src/engine/input';
import type { Node, Point } from '../../src/engine/node';
import { screen } from '../../src/engine/screen';
import { Button } from '../../src/engine/widgets/Button';
import { TextButton } from '../../src/ui/kit';
import { UiPanel } from '../../src/ui/UiPanel';
import { isOnScreen, middleOf } from '../driver/onScreen';
import type { Play } from '../driver/Play';
import { AGREE } from '../start';
import { Fighter, type FighterHabits } from './Fighter';
import { FightView } from './FightView';
import { GuideFollower } from './GuideFollower';
import { WaitingTimes } from './WaitingTimes';

const THINK = 0.8;
/**
 * Buttons that he presses in any panel, in order of preference. He prefers to take a reward later instead of watching a
 * video.
 */
const TAKES = ['稍后领取', '领 取', '收 获', '确 定', '确定'];
/** Pressed only once, because its panel stays open while the pickaxe is made. */
const MAKE = '打 造';
/** Further buttons that he presses after following a goal. */
const DOES = ['建 造', '升 级', '采 矿', MAKE, '出 发'];
const GOALS = 'GrowAimPanel';
const GO = '前 往';
/** Panels that close by themselves. */
const ASIDES = ['GrowAimOverTip', 'GuideMaskPanel', 'GuideMaskPanelOld'];
const BUBBLES = ['tipCollect', 'tipCollectMake'];
/** Frames in which he earns before he looks at the goal again. */
const EARNING = 20 * 60;
/** Share of random taps with `chance`. */
const PLAYFUL = 0.4;
/** Share of random taps in a fight, where he has less time. */
const DISTRACTED = 0.05;
const BLESSINGS = { count: 6, seconds: 0.15 };

export interface NewcomerHabits {
  /** Main stages whose next fight he loses. A stage is removed after its fight. */
  loses?: Set<number>;
  /** Random numbers from 0 to 1; if given, he also taps at random. */
  chance?: () => number;
  /** Videos and gems that he spends in fights. */
  spends?: Pick<FighterHabits, 'videos' | 'coins' | 'gems'>;
}

export class Newcomer {
  readonly waitingTimes = new WaitingTimes();
  /** Everything he did without the guide. */
  readonly actions: string[] = [];
  private readonly guideFollower: GuideFollower;
  private earnsUntil = 0;
  /** Whether he got here by following a goal. */
  private isLed = false;

  constructor(
    private readonly play: Play,
    private readonly habits: NewcomerHabits = {},
  ) {
    this.guideFollower = new GuideFollower(play);
    GlobalEvent.on('ON_STAGE_END', ({ stageIndex }) => habits.loses?.delete(stageIndex), this);
  }

  async live(isDone: () => boolean, minutes = 60): Promise<void> {
    const end = director.frames + minutes * 3600;
    while (!isDone()) {
      if (director.frames > end)
        throw new Error(`The player is stuck: ${this.guideFollower.describe()}\n${this.actions.join('\n')}`);
      await this.act();
      await this.play.seconds(THINK);
    }
  }

  private async act(): Promise<void> {
    const panel = this.topPanel;
    if (this.play.sees(AGREE)) await this.play.tap(AGREE);
    else if (director.root.find('TransformScene')) return;
    else if (director.scene === 'battle') await this.fight();
    else if (director.scene !== 'main') return;
    else if (this.isPlayful) await this.tapAnywhere();
    else if (this.guideFollower.isTaught) await this.guideFollower.act();
    else if (panel) await this.answer(panel);
    else await this.lookRound();
  }

  /** Whether he taps at random now. A running lesson blocks most of these taps. */
  private get isPlayful(): boolean {
    return (this.habits.chance?.() ?? 1) < PLAYFUL;
  }

  /** At something that can be pressed, or just somewhere. */
  private async tapAnywhere(): Promise<void> {
    const chance = this.habits.chance!;
    const places = director.root.getAllBelow(Button).flatMap(({ node }) => placeOf(node) ?? []);
    const place = chance() < 0.5 ? places[Math.floor(chance() * places.length)] : undefined;
    const point = place ?? { x: chance() * screen.width, y: chance() * screen.height };
    this.note(`taps ${nodeAt(point)?.path}`);
    await this.play.tap(point);
  }

  private async fight(): Promise<void> {
    this.isLed = false;
    const view = new FightView();
    const stage = await this.play.until(() => view.rooms?.stageIndex);
    const isPassive = this.habits.loses?.has(stage) ?? false;
    const distraction = async () => {
      const isDistracted = (this.habits.chance?.() ?? 1) < DISTRACTED;
      if (isDistracted) await this.tapAnywhere();
      return isDistracted;
    };
    const { result, seconds } = await new Fighter(this.play, {
      ...this.habits.spends,
      auto: !isPassive,
      isPassive,
      distraction,
    }).fight();
    this.note(`stage ${stage} ${result} after ${Math.round(seconds)} s`);
  }

  // Panels

  private get topPanel(): Node | undefined {
    const open = director.root.children.filter(
      (node) => node.running && node.get(UiPanel)?.isFrameHidden === false && !ASIDES.includes(node.name),
    );
    return open.sort((a, b) => a.zIndex - b.zIndex).at(-1);
  }

  private async answer(panel: Node): Promise<void> {
    const { isOpening, isClosing } = panel.need(UiPanel);
    if (isOpening || isClosing) return;
    const words = panel.name === GOALS ? [...TAKES, GO] : this.isLed ? [...TAKES, ...DOES] : TAKES;
    const buttons = panel.getAllBelow(TextButton).filter(({ node, disabled }) => !disabled && placeOf(node));
    const button = words.flatMap((word) => buttons.find(({ text }) => text === word) ?? [])[0];
    const stages = Utils.getRootModel('AdventureMgr')!;
    const next = stages.getCurrStage();
    const stage = this.isLed && stages.isMainStageUnlocked(next) && panel.findDeep(`stage_${next}`);
    if (button) await this.tap(button.node, `${panel.name}: ${button.text}`);
    else if (stage && placeOf(stage)) await this.tap(stage, stage.name);
    else {
      await this.tap(panel.findDeep('BtnClose') ?? panel, `closes ${panel.name}`);
      this.earnsUntil = director.frames + EARNING;
      this.isLed = false;
    }
    if (button?.text === GO) this.isLed = true;
    if (button?.text === MAKE) this.isLed = false;
  }

  // The village

  private async lookRound(): Promise<void> {
    const bubble = BUBBLES.flatMap((name) => findAll(director.root, name)).find(placeOf);
    const goal = this.play.find('BtnGrowAim');
    const isReached = goal?.findDeep('complete')?.running;
    if (bubble && !isReached) await this.tap(bubble, bubble.name);
    else if (goal && (isReached || director.frames > this.earnsUntil)) await this.tap(goal, 'looks at the goal');
    else await this.bless();
  }

  private async bless(): Promise<void> {
    const button = this.play.find('BtnManualCollection');
    for (let i = 0; button && i < BLESSINGS.count; i++) {
      await this.tap(button);
      await this.play.seconds(BLESSINGS.seconds);
    }
  }

  private note(what: string): void {
    const { currGuideId, main_step } = Utils.getRootModel('GuideMgr')!;
    this.actions.push(`${(director.frames / 60).toFixed(0)} s ${currGuideId ?? `(${main_step})`} ${what}`);
  }

  /** Taps a node unless it is covered or still moving. */
  private async tap(node: Node, what?: string): Promise<void> {
    if (what) this.note(what);
    const place = placeOf(node);
    if (place) await this.play.tap(place);
  }
}

function findAll(below: Node, name: string): Node[] {
  return below.children.flatMap((child) => (child.name === name ? [child] : findAll(child, name)));
}

/** Position of a node on the screen; undefined if it can't be tapped there. */
function placeOf(node: Node): Point | undefined {
  if (!node.running) return undefined;
  const place = middleOf(node);
  const hit = isOnScreen(place) && nodeAt(place);
  return hit && (hit.isBelow(node) || node.isBelow(hit)) ? place : undefined;
}
