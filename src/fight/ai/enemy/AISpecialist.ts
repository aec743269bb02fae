// Base class of AIs with a special skill besides the normal attack. After using it, they give up their attack slot.
import { AIWorker } from './AIWorker';

export abstract class AISpecialist extends AIWorker {
  protected get specialSkill(): string {
    return this.role.skillList[1] ?? this.role.skillList[0] ?? '';
  }

  protected trySpecialSkill(): boolean {
    return this.TryCastSkill(this.specialSkill, this.target);
  }
}
