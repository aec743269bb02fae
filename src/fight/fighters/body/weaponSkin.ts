// Which skin of the figure of all weapons someone carries.
import { Utils } from '../../../core/Utils';

/**
 * A weapon is named by its kind or as one owned piece; the first one that is known counts. Without any it is the one that the
 * character comes with.
 */
export function weaponSkin(character: string, ...weapons: readonly (string | undefined)[]): string {
  const config = Utils.getRootModel('ConfigMgr');
  const kinds = weapons.flatMap((weapon) =>
    weapon ? [Utils.getRootModel('EquipmentMgr')?.getEquipmentConfigId(weapon), weapon] : [],
  );
  const rows = kinds.map((kind) => (kind ? config?.getEquipmentConfig(kind) : undefined));
  return rows.find((row) => row)?.boneName || (config?.getCharacterConfig(character)?.weaponBone ?? '');
}
