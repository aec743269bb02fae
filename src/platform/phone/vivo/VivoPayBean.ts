// Records for the account and payment service, sent as JSON.
import type { Constant } from './Constant';

type PayField = (typeof Constant)[keyof typeof Constant];

export interface LoginUserData {
  user_id: string;
  user_name: string;
  server_id: string;
  server_name: string;
  user_level: string;
}

export type OrderBean = Partial<Record<PayField, string>>;
export type RoleInfoBean = Partial<Record<PayField, string>>;

/** Paid orders that were never completed. The phone's own format: send entries back unchanged. */
export interface JsonMissOrder {
  missOrderList?: unknown[];
}
