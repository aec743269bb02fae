// Records that go to the phone's account and pay service as JSON.
import type { Constant } from './Constant';

type PayField = (typeof Constant)[keyof typeof Constant];

/** Who plays, told after the login. */
export interface LoginUserData {
  user_id: string;
  user_name: string;
  server_id: string;
  server_name: string;
  user_level: string;
}

export type OrderBean = Partial<Record<PayField, string>>;
export type RoleInfoBean = Partial<Record<PayField, string>>;

/** Orders that were paid but never completed. Its entries are the phone's own and go back to it unchanged. */
export interface JsonMissOrder {
  missOrderList?: unknown[];
}
