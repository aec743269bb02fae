// Register a platform's managers with one line below the class: `QV_AdMgr(PlatformType.VIVO)(MyAdMgr)`. Every run of
// the game creates new instances.
import { eachRun } from '../../../engine/run';
import type { IPayBase } from '../IPayBase';
import { QV_GlobalAdMgr } from '../QV_GlobalAdMgr';
import { QV_PayMgr } from '../QV_PayMgr';
import { QV_ShareMgr, type ShareManager } from '../QV_ShareMgr';
import type { BaseAdMgr } from './BaseAdMgr';

export const QV_AdMgr = (platform: string) => (type: new () => BaseAdMgr) =>
  eachRun(() => QV_GlobalAdMgr.addAdMgr(platform, type));

export const QV_Share = (platform: string) => (type: new () => ShareManager) =>
  eachRun(() => QV_ShareMgr.addShareMgr(platform, type));

export const QV_Pay = (platform: string) => (type: new () => IPayBase) =>
  eachRun(() => QV_PayMgr.addPayMgr(platform, type));
