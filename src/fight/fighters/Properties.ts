// Properties of a character by name: base values and buff modifiers. Unknown names are 0, so buffs can add new ones.
interface Modifier {
  percent: number;
  offset: number;
}

const NONE: Modifier = { percent: 0, offset: 0 };

export class Properties {
  private readonly base = new Map<string, number>();
  private readonly modifiers = new Map<string, Modifier>();
  private readonly real = new Map<string, number>();

  clear(): void {
    this.base.clear();
    this.modifiers.clear();
    this.real.clear();
  }

  /** `fallback` also replaces 0. */
  get(name: string, fallback = 0): number {
    return (this.real.get(name) ?? this.base.get(name)) || fallback;
  }

  getBase(name: string): number {
    return this.base.get(name) ?? 0;
  }

  setBase(name: string, value = 0): void {
    this.base.set(name, value);
    this.update(name);
  }

  getModifier(name: string): Modifier | undefined {
    return this.modifiers.get(name);
  }

  /** Modifiers that are back at 0 are kept. */
  setModifier(name: string, modifier: Modifier): void {
    this.modifiers.set(name, modifier);
    this.update(name);
  }

  /** Applies the modifier of `name` to any value. */
  modify(name: string, value: number): number {
    const { percent, offset } = this.modifiers.get(name) ?? NONE;
    return value * (1 + percent / 100) + offset;
  }

  private update(name: string): void {
    if (this.modifiers.has(name)) this.real.set(name, Math.round(this.modify(name, this.getBase(name))));
  }
}
