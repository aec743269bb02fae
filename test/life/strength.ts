// How strong the hero is, and how strong the map says that she should be.
import { Utils } from '../../src/core/Utils';
import { strengthOf } from '../../src/fight/fighters/hero/strengthOf';

export const strength = (): number =>
  Math.floor(strengthOf(Utils.getRootModel('HeroMgr')!.getCurrHeroProperties()).fightPoint);

/** The last stages don't tell. */
export const recommendedStrength = (stage: number): number =>
  Number.parseInt(Utils.getRootModel('ConfigMgr')!.getStageConfig(stage)?.fightPoint ?? '', 10) || 0;
