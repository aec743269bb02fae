// Checks the guide over several starts of the game: it must not explain again what the player has learned or done, run
// a lesson in a fight, or block touches for long.
import { GuideMaskPanel } from '../../src/activities/guide/GuideMaskPanel';
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import { director } from '../../src/engine/director';
import { tables } from '../../src/tables';

/** Lessons that are superfluous after each of these events. */
const EVENTS: Record<string, RegExp> = {
  COLLECT_RESOURCE_SUCCESS: /introduce_reward/,
  BLESS_SUCCESS: /tech_6/,
  HERO_LEVEL_UP: /guide_hero/,
  ON_ITEM_SYNTHESIS_SUCCESS: /guide_bird/,
  CHANGE_HERO_EQUIPMENT: /equip_weapon/,
  START_MINING: /guide_ore/,
  ADD_BUILD_UNIT_technologyBuilding1: /build_tech/,
  ADD_BUILD_UNIT_heroBuilding1: /build_hero/,
  ADD_BUILD_UNIT_birdBuilding1: /build_bird/,
  ADD_BUILD_UNIT_oreBuilding1: /save|build_ore/,
  ADD_BUILD_UNIT_keyBuilding1: /craft/,
};
const LESSONS_OF_FIGHTS = /start_battle/;
/** Comes again after each lost first fight. */
const WAY_BACK = 'new_guide_start_battle_4_pre_1';
/** Frames. */
const LONGEST_MASK = 300;

/** Lesson that a step belongs to; after a restart, the lesson begins again. */
function lessonOf(step: string): string {
  const start = tables.GuideConfig[step]?.startStep;
  return start ? lessonOf(start) : step;
}

export class GuideChecker {
  readonly problems = new Set<string>();
  private step = '';
  private running: string | undefined;
  private maskedFor = 0;
  private readonly seen = new Set<string>();
  private readonly learnt = new Set<string>();
  private readonly done = new Set<RegExp>();

  /** Call after each start of the game. */
  listen(): void {
    for (const event in EVENTS) GlobalEvent.onText(event, () => this.onEvent(event), this);
    this.running = undefined;
  }

  /** Call after each frame. Returns true when the guide has reached a new step or state. */
  look(): boolean {
    this.maskedFor = director.root.find('TopMask')?.running ? this.maskedFor + 1 : 0;
    if (this.maskedFor > LONGEST_MASK) this.problems.add('a mask blocks all taps for too long');
    const guide = Utils.getRootModel('GuideMgr');
    if (!guide || !['main', 'battle'].includes(director.scene)) return false;
    const { main_step, currGuideId } = guide;
    this.checkCat();
    if (main_step === this.step && currGuideId === this.running) return false;
    const hasRun = this.seen.has(`${this.step} ${this.step}`);
    if (lessonOf(main_step) !== lessonOf(this.step) && hasRun) this.learnt.add(lessonOf(this.step));
    if (currGuideId && currGuideId !== this.running) this.onLesson(currGuideId);
    this.step = main_step;
    this.running = currGuideId;
    const moment = `${main_step} ${currGuideId}`;
    const isNew = !this.seen.has(moment);
    this.seen.add(moment);
    return isNew;
  }

  private onEvent(event: string): void {
    // The event also comes when a weapon is taken off.
    const isArmed = Utils.getRootModel('HeroMgr')?.getEquipEquipment('weapon');
    if (event !== 'CHANGE_HERO_EQUIPMENT' || isArmed) this.done.add(EVENTS[event]!);
  }

  private onLesson(step: string): void {
    if (director.scene === 'battle' && !LESSONS_OF_FIGHTS.test(step)) this.problems.add(`${step} runs in a fight`);
    for (const lessons of this.done)
      if (lessons.test(step)) this.problems.add(`${step} explains something that the player has already done`);
  }

  private checkCat(): void {
    const overlay = ['GuideMaskPanel', 'GuideMaskPanelOld'].map((name) =>
      director.root.find(name)?.get(GuideMaskPanel),
    );
    for (const { catNode, guideId } of overlay.flatMap((one) => one ?? [])) {
      if (!catNode.running || guideId === WAY_BACK) continue;
      if (this.learnt.has(lessonOf(guideId))) this.problems.add(`${guideId} is explained again`);
    }
  }
}
