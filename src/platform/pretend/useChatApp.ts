// Installs the simulated chat app instead of the simulated phone, before the game starts.
import '../wechat/wechat.names';
import { PlatformModule } from '../game/PlatformModule';
import { setChatApp } from '../wechat/runtime';
import { type PhoneAnswers, USUAL_ANSWERS } from './PhoneAnswers';
import { PretendChatApp } from './PretendChatApp';
import { PretendPromotion } from './PretendPromotion';
import { putPhoneAway } from './usePretendPhone';

export function useChatApp(some: Partial<PhoneAnswers> = {}): PretendChatApp {
  const app = new PretendChatApp({ ...USUAL_ANSWERS, ...some });
  putPhoneAway();
  setChatApp(app, new PretendPromotion());
  PlatformModule.platform = 'wechat';
  return app;
}
