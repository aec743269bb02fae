// The platform's utilities, where they know other games.
import { Utils } from '../../core/Utils';
import type { WechatUtils } from '../wechat/WechatUtils';

export function promoter(): WechatUtils {
  return Utils.getRootModel('PlatformUtils') as WechatUtils;
}
