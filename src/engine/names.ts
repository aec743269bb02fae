// Registry of classes that tables, prefabs and lookups refer to by name. Each folder lists its own in one `*.names.ts`:
//   const table = named({ Economic, HeroMgr });
//   declare module './names' { interface Classes extends Instances<typeof table> {} }
import type { Component } from './component';

export type ComponentType<C extends Component = Component> = abstract new () => C;

/** Name -> instance type; every folder adds its own by declaration merging. */
// biome-ignore lint/suspicious/noEmptyInterface: it is filled from outside
export interface Classes {}

export type Instances<T> = { [K in keyof T]: T[K] extends abstract new (...args: any[]) => infer I ? I : never };

const table = new Map<string, ComponentType>();
const nameOfClass = new Map<ComponentType, string>();

export function named<T extends Record<string, ComponentType>>(classes: T): T {
  for (const [name, type] of Object.entries(classes)) {
    table.set(name, type);
    nameOfClass.set(type, name);
  }
  return classes;
}

export function classOf(name: string): ComponentType | undefined {
  return table.get(name);
}

/** Registered name of a class. Unlike `type.name`, it survives the minifier. */
export function nameOf(type: ComponentType): string {
  return nameOfClass.get(type) ?? type.name;
}
