export * from './format';
export * from './geometry';
export * from './holders';
export * from './lists';
export {
  analysisRandomFunc,
  getRandomIndexByWeight,
  getRandomListByCount,
  getRandomListBySeed,
  getRandomListWithWeight,
  random,
  randomByNormalDistribution,
  randomBySeed,
  testRandomFunc,
} from './random';
export * from './registry';
export * from './screens';
export * from './texts';
export * from './values';
