// The hero's strength, and the strength that the map recommends for a stage.
import { Utils } from '../../src/core/Utils';
import { strengthOf } from '../../src/fight/fighters/hero/strengthOf';

export const strength = (): number =>
  Math.floor(strengthOf(Utils.getRootModel('HeroMgr')!.getCurrHeroProperties()).fightPoint);

/** 0 for the last stages, which have no recommendation. */
export const recommendedStrength = (stage: number): number =>
  Number.parseInt(Utils.getRootModel('ConfigMgr')!.getStageConfig(stage)?.fightPoint ?? '', 10) || 0;
