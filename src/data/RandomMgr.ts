// Saved random streams, so that restarting the game never rerolls what the player is offered.
import { Define } from '../core/Define';
import type { EncryptArray } from '../core/EncryptArray';
import { nextSeed, pickByWeight, toFraction, toRange, type Weighted } from '../core/helpers/random';
import { NewDataModule } from './NewDataModule';
import { type RandomSeed, RandomSeedData } from './RandomSeedData';

export class RandomMgr extends NewDataModule<{ seed_list: RandomSeed[] }> {
  override moduleEncodeKey = Define.MODULE_ENCRYPT_KEY.RandomMgr;
  /**
   * Finds a stream by its id. It holds the same objects as the saved list, so a seed set through
   * it is part of the next save.
   */
  private readonly streams = new Map<string, RandomSeedData>();

  override initDataKey(): void {
    super.initDataKey();
    this.addArrayDataKey('seed_list', RandomSeedData);
  }

  override onDataLoaded(): void {
    // Loading can run again with another record, whose streams must not mix with those of the
    // previous one.
    this.streams.clear();
    this.seedList.forEach((stream) => {
      this.streams.set(stream.getId(), stream);
    });
  }

  private get seedList(): EncryptArray<RandomSeedData> {
    return this.getDataObj('seed_list')!;
  }

  /**
   * Creates the stream on first use, with a seed derived from the server time. It goes into both
   * the list and the map: missing from the list it would not be saved, missing from the map it
   * would be created again.
   */
  getSeedObj(key: string): RandomSeedData {
    let stream = this.streams.get(key);
    if (!stream) {
      stream = this.seedList.push({ id: key, seed: nextSeed(this.PlatformUtils.getServerTime()) });
      this.streams.set(key, stream);
    }
    return stream;
  }

  getSeedByKey(key: string): number {
    return this.getSeedObj(key).getSeed();
  }

  setSeedByKey(key: string, seed: number): void {
    this.getSeedObj(key).setSeed(seed);
    this.save();
  }

  /** 0 to 1, without 1. */
  randomByKey(key: string): number {
    const seed = nextSeed(this.getSeedByKey(key));
    // The advanced seed is stored before the result is handed out, so the next draw continues from
    // it, also after a restart once it is saved.
    this.setSeedByKey(key, seed);
    return toFraction(seed);
  }

  /** Random integer from `a` to `b`, or from 0 to `a`; both ends included. */
  random(key: string | undefined, a: number, b?: number): number {
    // Without a key there is no stream to advance, so the answer is 0 whatever the range.
    if (!key) return 0;
    return b === undefined ? toRange(this.randomByKey(key), 0, a) : toRange(this.randomByKey(key), a, b);
  }

  getRandomListByCount<T>(key: string, list: readonly T[] | undefined, count: number): T[] {
    // Both ends of `random` are included, hence the minus 1: with 4 entries left it draws from 0
    // to 3.
    return pickSome(list, count, (rest) => this.random(key, 0, rest.length - 1));
  }

  getRandomListWithWeight<T extends Weighted>(key: string, list: readonly T[] | undefined, count: number): T[] {
    // Weighs only the entries still left, so the chances shift after each pick.
    return pickSome(list, count, (rest) => this.getRandomIndexByWeight(key, rest));
  }

  getRandomIndexByWeight(key: string, list: readonly Weighted[]): number {
    // Rolls from 1, not 0, so a total weight of 10 gives exactly ten outcomes.
    return pickByWeight(list, (total) => this.random(key, 1, total));
  }
}

/** Picks `count` different entries without changing the list. */
function pickSome<T>(list: readonly T[] | undefined, count: number, pick: (rest: T[]) => number): T[] {
  const rest = [...(list ?? [])];
  // With nothing to choose, all entries come back in their order and no seed advances.
  if (rest.length <= count) return rest;
  // Removing each picked entry is what prevents repeats. From a, b, c with count 2, index 1 takes
  // b, and index 1 again takes c from the remaining a, c. More than `count` entries exist here, so
  // `rest` can't run empty.
  return Array.from({ length: count }, () => rest.splice(pick(rest), 1)[0]!);
}
