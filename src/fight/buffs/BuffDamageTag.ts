// Adds a second damage tag to its holder's attacks with a given tag: "normal|fire".
import { BuffOncePerRun } from './BuffOncePerRun';

interface Tags {
  tag: string;
  extraTag: string;
}

export class BuffDamageTag extends BuffOncePerRun<Tags> {
  protected parseParamList([tag = '', extraTag = '']: readonly string[]): Tags {
    return { tag, extraTag };
  }

  protected override onAdd(): void {
    this.role.addBuffDamageTag(this.params.tag, this.params.extraTag);
  }

  protected override onRemove(count: number): void {
    this.role.reduceBuffDamageTag(this.params.tag, this.params.extraTag);
    super.onRemove(count);
  }
}
