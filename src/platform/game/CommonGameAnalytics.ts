/*
 * Adds nothing to `GameAnalytics`, so events reported through it are dropped.
 */
import { GameAnalytics } from './GameAnalytics';

export class CommonGameAnalytics extends GameAnalytics {}
