// One star for each degree of the current hero.
import { BaseModule } from '../../../core/BaseModule';
import { Utils } from '../../../core/Utils';
import type { Need } from '../../../engine/component';
import type { Node } from '../../../engine/node';

/**
 * Keeps as many stars under its node as the current hero has degrees, checked on enabling and
 * after a level-up.
 */
export class StarNode extends BaseModule {
  starItem!: Need<() => Node>;

  override onLoad(): void {
    this.on('HERO_LEVEL_UP', this.refresh);
  }

  override onEnable(): void {
    this.refresh();
  }

  private refresh(): void {
    const heroes = Utils.getRootModel('HeroMgr')!;
    // A hero without data counts as degree 1.
    const degree = heroes.getHeroData(heroes.curr_hero)?.degreeLevel ?? 1;
    const { node } = this;
    // Most redraws can stop here. Going from 2 to 3 destroys both stars and attaches three new
    // ones.
    if (node.children.length === degree) return;
    for (const star of [...node.children]) star.destroy();
    for (let i = 0; i < degree; i++) node.attach(this.starItem());
  }
}
