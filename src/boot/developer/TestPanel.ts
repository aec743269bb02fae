// Developer panel that checks whether equipment and upgrades leave the hero unchanged once they are taken off.
import { Define } from '../../core/Define';
import { BundleName } from '../../core/GameEnum';
import { Utils } from '../../core/Utils';
import { parseItems } from '../../data/cells';
import type { Need } from '../../engine/component';
import { log } from '../../engine/log';
import type { Node } from '../../engine/node';
import { Character } from '../../fight/fighters/Character';
import type { SpawnRecord } from '../../fight/types';
import { AssetMgr } from '../../ui/AssetMgr';
import { UiComponent } from '../../ui/UiComponent';

const LEVEL = 10;
const SCALE = 1.5;
/**
 * The tests compare just these three. They are also the values that `showHero` replaces with those
 * of the fixed level.
 */
const PROPERTIES = ['attack', 'defence', 'maxHp'] as const;

/**
 * Opening the panel creates one hero, and both tests use that same hero for all items in turn.
 * Closing the panel destroys it.
 */
export class TestPanel extends UiComponent {
  heroSpineParent!: Need<Node>;
  private hero: Character | undefined;

  override onOpened(): void {
    this.showHero(Utils.getRootModel('HeroMgr')!.curr_hero);
  }

  override onClosed(): void {
    this.removeHero();
  }

  private showHero(id: string): void {
    this.removeHero();
    const { attack, defence, maxHp } = this.config.getHeroLevelConfig(id, LEVEL)!;
    // Later spreads win: the player's own hero supplies the base, then the attributes of level 10
    // replace the current ones, so results don't depend on progress in the game.
    const record: SpawnRecord = {
      ...Utils.getRootModel('HeroMgr')!.getHeroProperties(id),
      ...{ attack, defence, maxHp, level: LEVEL, modelScale: SCALE },
      ...{ group: Define.ROLE_GROUP.HERO, isInBattle: false, position: { x: 0, y: 0 } },
    };
    const path = Define.CHARACTER_PREFAB_PATH + this.config.getCharacterConfig(record.templateId!)!.prefab;
    AssetMgr.loadPrefab(BundleName.CHARACTER, path, (_, prefab) => {
      // The prefab can arrive after the panel has closed, or after another load has already
      // supplied a hero. In either case a second or orphaned hero must not be attached.
      if (!prefab || !this.running || this.hero) return;
      this.hero = this.heroSpineParent.attach(prefab()).need(Character);
      this.hero.init(record);
      this.hero.onAddToRoom();
    });
  }

  private removeHero(): void {
    this.hero?.node.destroy();
    this.hero = undefined;
  }

  testAllEquipment(): void {
    this.test('equipment', Object.keys(this.config.getEquipmentAllConfig()), (id, hero) => {
      const { properties, buffList } = Utils.getRootModel('EquipmentMgr')!.getPropertyByEquipmentId(id, 1);
      const values = Object.entries(properties);
      // The buffs come and go while the properties are still raised, as on a hero who wears the
      // piece. Afterwards the same values are subtracted, which must lead back to the start.
      for (const [name, value] of values) hero.addBaseProperty(name, value);
      this.wearBuffs(hero, buffList);
      for (const [name, value] of values) hero.reduceBaseProperty(name, value);
    });
  }

  testAllTco(): void {
    // `maxLevel` is split off; `row` keeps the columns `level1`, `level2` and so on, which the
    // loop reads by number. Each level is taken off before the next is put on.
    this.test('TCO', Object.values(this.config.getAllTcoOptions()), ({ maxLevel, ...row }, hero) => {
      for (let level = 1; level <= maxLevel; level++) {
        this.wearBuffs(
          hero,
          parseItems(row[`level${level}`], ':').map(({ id }) => id),
        );
      }
    });
  }

  private wearBuffs(hero: Character, buffs: readonly string[]): void {
    // All buffs are on before the first is removed, so effects they have on each other are tested
    // too.
    for (const buff of buffs) hero.addBuff(buff);
    for (const buff of buffs) hero.removeBuff(buff);
  }

  private test<T>(what: string, all: readonly T[], wear: (one: T, hero: Character) => void): void {
    const { hero } = this;
    if (!hero) return;
    // One string holds all three values, for the comparison as well as the report. The match is
    // exact: 0.1 + 0.2 - 0.2 gives 0.10000000000000003 and would count as a change from 0.1.
    const strength = () => PROPERTIES.map((name) => hero.getProperty(name)).join(' ');
    // Taken once for the whole run, so a leftover from one item can also appear in the lines of
    // the items after it. The first line reported is the place to begin.
    const before = strength();
    const faults = all.flatMap((one) => {
      const name = typeof one === 'string' ? one : (one as { id: string }).id;
      log.info('test', what, name);
      // An exception becomes a line of the report, and the remaining items are still tested.
      // `flatMap` drops the empty arrays of items that passed.
      try {
        wear(one, hero);
      } catch (error) {
        return `${name}: ${error}`;
      }
      return strength() === before ? [] : `${name}: ${before} became ${strength()}`;
    });
    if (faults.length > 0) log.error(`test ${what}`, faults.join('\n'));
    Utils.showTip(faults.length > 0 ? '测试报错，请查看打印' : '测试完毕，请查看打印');
  }

  private get config() {
    return Utils.getRootModel('ConfigMgr')!;
  }
}
