// Managers of the chat app. Only loaded when the game runs there.
import { named } from '../../engine/names';
import { WechatAds } from './WechatAds';
import { WechatDataMgr } from './WechatDataMgr';
import { WechatGameAnalytics } from './WechatGameAnalytics';
import { WechatShare } from './WechatShare';
import { WechatUtils } from './WechatUtils';

named({ WechatAds, WechatDataMgr, WechatGameAnalytics, WechatShare, WechatUtils });
