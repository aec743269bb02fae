// Replaces attack effects of its holder by others: "slash;fireSlash|kick;fireKick".
import { BuffBase } from './BuffBase';

interface Changes {
  changeList: readonly (readonly string[])[];
}

export class ChangeAttackEffect extends BuffBase<Changes> {
  protected parseParamList(fields: readonly string[]): Changes {
    // "slash;fireSlash|kick;fireKick" becomes two pairs, each with the replaced effect first and
    // its replacement second.
    return { changeList: fields.map((field) => field.split(';')) };
  }

  protected override onInit(): void {
    for (const [from = '', to = ''] of this.params.changeList) this.role.addChangedAttackEffect(from, to);
  }

  /**
   * Done at the end and not per stack, to match `onInit`, which registers the changes once. The
   * replaced id is enough to undo one.
   */
  protected override onEnd(): void {
    for (const [from = ''] of this.params.changeList) this.role.removeChangedAttackEffect(from);
  }
}
