// Attack slots: limits how many enemies attack the hero at once. The others wait; when a slot gets free, the last one
// that came takes it.
import type { AIEnemy } from '../enemy/AIEnemy';
import type { Commander } from './Commander';

const MAX_SLOTS = 8;

export class WorkerQueue implements Commander {
  private readonly workingList: (AIEnemy | undefined)[];
  private idleList: AIEnemy[] = [];

  constructor(readonly MAX_NUMBER: number) {
    // A capacity that is NaN counts as 0, and then everyone waits. The limit applies to the slots
    // only; `startWork` still gets the full `MAX_NUMBER`.
    this.workingList = Array.from({ length: Math.min(MAX_NUMBER || 0, MAX_SLOTS) });
  }

  get workingCount(): number {
    return this.workingList.filter((ai) => ai).length;
  }

  uninit(): void {
    this.workingList.fill(undefined);
    this.idleList = [];
  }

  regist(ai: AIEnemy): boolean {
    if (this.workingList.includes(ai) || this.idleList.includes(ai)) return false;
    if (!this.putToWork(ai)) this.idleList.push(ai);
    return true;
  }

  /**
   * Takes the first free slot. The AI is told its number counted from 1, while the list counts
   * from 0.
   */
  private putToWork(ai: AIEnemy): boolean {
    const free = this.workingList.indexOf(undefined);
    if (free < 0) return false;
    this.workingList[free] = ai;
    ai.startWork(free + 1, this.MAX_NUMBER);
    return true;
  }

  unRegist(ai: AIEnemy): boolean {
    // An AI that is still waiting was never started, so it leaves without `endWork`, and no slot
    // gets free.
    const waiting = this.idleList.indexOf(ai);
    if (waiting >= 0) {
      this.idleList.splice(waiting, 1);
      return true;
    }
    const slot = this.workingList.indexOf(ai);
    if (slot < 0) return false;
    // Must be emptied before the next AI is put to work, because `putToWork` looks for an
    // undefined slot.
    this.workingList[slot] = undefined;
    ai.endWork(slot + 1);
    const next = this.idleList.pop();
    if (next) this.putToWork(next);
    return true;
  }
}
