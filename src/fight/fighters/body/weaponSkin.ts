// Finds the skin of the weapon figure for a character's weapon.
import { Utils } from '../../../core/Utils';

/**
 * `weapons` are ids of a kind or of an owned item; the first known one counts. Without any, returns the character's
 * default weapon.
 */
export function weaponSkin(character: string, ...weapons: readonly (string | undefined)[]): string {
  const config = Utils.getRootModel('ConfigMgr');
  const kinds = weapons.flatMap((weapon) =>
    weapon ? [Utils.getRootModel('EquipmentMgr')?.getEquipmentConfigId(weapon), weapon] : [],
  );
  const rows = kinds.map((kind) => (kind ? config?.getEquipmentConfig(kind) : undefined));
  return rows.find((row) => row)?.boneName || (config?.getCharacterConfig(character)?.weaponBone ?? '');
}
