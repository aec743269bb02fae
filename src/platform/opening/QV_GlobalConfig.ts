// Game data for the phone's services and the first screens. Ids and keys belong to the publisher: the build reads them
// from environment variables such as `VITE_APP_ID`.
import { host } from '../../engine/host/host';
import { eachRun } from '../../engine/run';
import partnerPrivacyPage from './pages/partnerPrivacy.html?url&no-inline';
import privacyPage from './pages/privacy.html?url&no-inline';

const env: Record<string, string | undefined> = import.meta.env ?? {};

/** Selects the managers for ads, sharing and payments. */
export const PlatformType = {
  VIVO: 'VIVO_GAME',
  BYTEDANCE: 'BYTEDANCE_GAME',
  KUAISHOU: 'KUAISHOU_GAME',
} as const;

/** Part of every company name of the studio itself. */
export const MAKER_SHORT_NAME = '苔石';

export const QV_GlobalConfig = {
  APP_ID: env.VITE_APP_ID ?? '',
  APP_KEY: env.VITE_APP_KEY ?? '',
  CP_ID: env.VITE_CP_ID ?? '',

  SHOW_AGE_TIPS: true,
  SHOW_CORPORATION_NAME: true,
  SHOW_JIANKANG_TIPS: true,
  /** Official registration number, shown before the company name. */
  REGISTER_NUMBER: env.VITE_REGISTER_NUMBER ?? '',
  CORPORATION_NAME: '苔石工作室',
  NEXT_SCENE: 'login',

  /** In UTC+8. Timed ads start two days later. */
  BULD_TIME: '2025-10-20 18:00',
  VERSION_CODE: '1.0.0',
  VERSION_NAME: '1.0.0',
  DEBUG: false,

  MEDIA_ID: env.VITE_MEDIA_ID ?? '',
  WX_APP_ID: '',
  AD_REWARD_ID: env.VITE_AD_REWARD_ID ?? '',
  AD_BANNER_ID: env.VITE_AD_BANNER_ID ?? '',
  AD_SPLASH_ID: env.VITE_AD_SPLASH_ID ?? '',
  AD_INTERSTITIAL_ID: '',
  AD_CUSTOM_ID: env.VITE_AD_CUSTOM_ID ?? '',
  AD_FLOAT_ICON_ID: env.VITE_AD_FLOAT_ICON_ID ?? '',
  AD_RENDERING_ID: '',

  Privacy_Policy_QV: env.VITE_PRIVACY_POLICY ?? privacyPage,
  Privacy_Policy_LM: env.VITE_PARTNER_PRIVACY_POLICY ?? partnerPrivacyPage,
  /** Company names to which the studio's own privacy policy applies. */
  QV_PRIVACY_ARRAY: ['苔石工作室', '苔石游戏', '苔石互动'],
  PAYMENT_URL: '',
  /** Receives conversion reports for players who came through an ad. */
  CONVERSION_HOST: env.VITE_CONVERSION_HOST ?? '',

  /** Number of orders in this run. */
  index: 0,

  getPlatformType(): string {
    return PlatformType.VIVO;
  },

  isQVPrivacy(): boolean {
    return QV_GlobalConfig.QV_PRIVACY_ARRAY.includes(QV_GlobalConfig.CORPORATION_NAME);
  },

  /** Time in ms, two random digits and a counter, so that ids are unique. */
  createOderId(): string {
    const chance = Math.floor(host().random() * 100);
    const count = ++QV_GlobalConfig.index;
    return `${host().now()}${String(chance).padStart(2, '0')}${String(count).padStart(3, '0')}`;
  },
};

eachRun(() => {
  QV_GlobalConfig.index = 0;
});
