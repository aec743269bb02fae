// The player's heroes between fights: their levels, what they wear and which great skill they take along.
import { Define } from '../../core/Define';
import type { EquipmentBoxType } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { DataModule } from '../../data/DataModule';
import type { HeroProperties } from '../types';

/** Saved as it stands. */
export interface HeroData {
  level: number;
  /** 1 when it is missing. */
  degreeLevel?: number;
  /** The piece in each box. */
  equipments: Partial<Record<EquipmentBoxType, string | null>>;
  /** The chosen great skill; the default one when it is missing. */
  skill?: string;
}

interface HeroRecord {
  curr_hero: string;
  hero_list: Record<string, HeroData>;
  maxFightPoint: number;
}

export class HeroMgr extends DataModule<HeroRecord> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.HeroMgr;

  override getModuleVersion(): number {
    return 2;
  }

  override initDataKey(): void {
    super.initDataKey();
    this.addDataKey('curr_hero');
    this.addDataKey('hero_list');
    this.addDataKey('maxFightPoint');
  }

  override initData(): void {
    super.initData();
    this.setDataByKey('curr_hero', Define.DEFAULT_HERO);
    this.setDataByKey('hero_list', { [Define.DEFAULT_HERO]: { level: 1, degreeLevel: 1, equipments: {} } });
    this.initIntData('maxFightPoint', 0);
  }

  get curr_hero(): string {
    return this.getDataByKey('curr_hero', Define.DEFAULT_HERO);
  }

  getHeroData(hero: string): HeroData | undefined {
    return this.getDataByKey('hero_list', {})[hero];
  }

  getHeroLevel(hero: string): number {
    return this.getHeroData(hero)?.level ?? 0;
  }

  getCurrHeroLevel(): number {
    return this.getHeroLevel(this.curr_hero);
  }

  /** A new record each time, for fight and panel alike. */
  getHeroProperties(hero: string): HeroProperties {
    const { level = 1, degreeLevel = 1, equipments = {}, skill } = this.getHeroData(hero) ?? {};
    const properties = this.ConfigMgr.getCharacterProperties(this.characterOf(hero, degreeLevel))!;
    const { attack, defence, maxHp } = this.ConfigMgr.getHeroLevelConfig(hero, level) ?? properties;
    const worn = this.getWorn(Object.values(equipments));
    const withWorn = (base: number, name: string) =>
      worn.reduce((sum, { properties }) => sum + (properties[name] ?? 0), base);
    return {
      ...properties,
      attack: withWorn(attack, 'attack'),
      defence: withWorn(defence, 'defence'),
      maxHp: withWorn(maxHp, 'maxHp'),
      buffList: [...properties.buffList, ...worn.flatMap(({ buffList }) => buffList)],
      ultSkill: skill || Define.DEFAULT_ULT_SKILL,
      level,
      weapon: equipments.weapon ?? undefined,
    };
  }

  getCurrHeroProperties(): HeroProperties {
    return this.getHeroProperties(this.curr_hero);
  }

  /** Higher degrees name figures that do not exist: he keeps his first one. */
  private characterOf(hero: string, degree: number): string {
    const rows = [degree, 1].map((d) => this.ConfigMgr.getHeroDegreeConfig(hero, d));
    const ids = rows.flatMap((row) => (row ? [row.characterId] : []));
    return ids.find((id) => this.ConfigMgr.getCharacterConfig(id)) ?? hero;
  }

  private getWorn(pieces: readonly (string | null)[]) {
    const equipment = Utils.getRootModel('EquipmentMgr');
    return pieces.flatMap((piece) => {
      const data = piece && equipment?.getEquipmentData(piece);
      return data ? [equipment!.getPropertyByEquipmentId(data.equipmentId, data.level)] : [];
    });
  }

  /** The greatest strength that he ever had. */
  getMaxFightPoint(): number {
    return this.getIntData('maxFightPoint');
  }
}
