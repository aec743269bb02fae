// Changes a property of its holder while held: "attack|10|5" adds 10 % and 5.
import { BuffOncePerRun } from './BuffOncePerRun';
import { numberOf } from './params';

interface Change {
  propertyName: string;
  propertyPercent: number;
  propertyOffset: number;
}

export class BuffProperty extends BuffOncePerRun<Change> {
  protected parseParamList([propertyName = '', percent, offset]: readonly string[]): Change {
    return { propertyName, propertyPercent: numberOf(percent), propertyOffset: numberOf(offset) };
  }

  /**
   * `count` is what was really added after the cap of the row, not what was asked for. Extending a
   * timed buff adds no stack, so the bonus isn't applied twice.
   */
  protected override onAdd(count: number): void {
    const { propertyName, propertyPercent, propertyOffset } = this.params;
    this.role.addBuffProperty(propertyName, propertyPercent, propertyOffset, count);
  }

  /**
   * Must pass the same three settings as `onAdd`, or a part of the bonus would outlast the buff.
   */
  protected override onRemove(count: number): void {
    const { propertyName, propertyPercent, propertyOffset } = this.params;
    this.role.reduceBuffProperty(propertyName, propertyPercent, propertyOffset, count);
    // Raises the `overFlag`, which blocks gaining the buff again; an override without this call
    // would lose that rule.
    super.onRemove(count);
  }
}
