/**
 * Lets QV_PayMgr start a platform's payment manager and forward payments.
 */
export interface IPayBase {
  init(): void;
  pay(first?: unknown, second?: unknown, third?: unknown, fourth?: unknown): void;
}
