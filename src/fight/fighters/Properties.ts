// The numbers of one character by name: what it has by itself, and what its buffs make of them. A name that nobody has set
// reads as 0, so buffs may bring new ones.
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

  /** A value of 0 gives the fallback. */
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

  /** One that has come back to nothing stays in place. */
  setModifier(name: string, modifier: Modifier): void {
    this.modifiers.set(name, modifier);
    this.update(name);
  }

  /** What the modifier of a name makes of any value. */
  modify(name: string, value: number): number {
    const { percent, offset } = this.modifiers.get(name) ?? NONE;
    return value * (1 + percent / 100) + offset;
  }

  private update(name: string): void {
    if (this.modifiers.has(name)) this.real.set(name, Math.round(this.modify(name, this.getBase(name))));
  }
}
