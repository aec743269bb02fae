// `PlatformUtils` of the chat app, which provides the lists of promoted games.
import { Utils } from '../../core/Utils';
import type { WechatUtils } from '../wechat/WechatUtils';

export function promoter(): WechatUtils {
  return Utils.getRootModel('PlatformUtils') as WechatUtils;
}
