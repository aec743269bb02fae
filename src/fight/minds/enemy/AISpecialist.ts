// An enemy with one skill of its own beside the plain blow. Having used it, it leaves its place to attack to the next.
import { AIWorker } from './AIWorker';

export abstract class AISpecialist extends AIWorker {
  /** Its second skill; who has but one uses that. */
  protected get ownSkill(): string {
    return this.role.skillList[1] ?? this.role.skillList[0] ?? '';
  }

  protected tryOwnSkill(): boolean {
    return this.TryCastSkill(this.ownSkill, this.target);
  }
}
