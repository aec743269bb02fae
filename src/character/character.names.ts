// Roles and their behaviours, which tables, prefabs and managers name by text.
import { type Instances, named } from '../engine/names';
import { Character } from './role/Character';
import { Role } from './role/Role';

export const classesOfCharacter = named({ Role, Character });

declare module '../engine/names' {
  interface Classes extends Instances<typeof classesOfCharacter> {}
}
