// How strong the hero is, and how strong the map says that he should be.
import { strengthOf } from '../../src/character/hero/strengthOf';
import { Utils } from '../../src/core/Utils';

export const strength = (): number =>
  Math.floor(strengthOf(Utils.getRootModel('HeroMgr')!.getCurrHeroProperties()).fightPoint);

/** The last stages don't tell. */
export const recommendedStrength = (stage: number): number =>
  Number.parseInt(Utils.getRootModel('ConfigMgr')!.getStageConfig(stage)?.fightPoint ?? '', 10) || 0;
