// Asks for consent to the privacy policy if needed, then starts the game.
import { load, loadBundle } from '../../engine/bundles';
import { director } from '../../engine/director';
import { log } from '../../engine/log';
import { consent } from '../opening/consent';
import { Launcher } from '../opening/Launcher';
import { TsAppObject } from './TsAppObject';

/**
 * Enters the game at once or puts the consent prefab on screen first. With consent already given,
 * `addYinSiTiShi` goes straight to `addYinSiTiShiSuccess`, which looks up the Launcher below the
 * Canvas; otherwise it attaches a prefab from the `yinsi` bundle and returns. Independently of
 * that, `decodeAppJson` turns an entry of an app list into a TsAppObject.
 */
export interface AppEntry {
  app_link: string;
  app_name: string;
  app_image: string;
  is_recommend: number;
}

export class HuaWeiManager {
  private static instance: HuaWeiManager | undefined;

  static getInstance(): HuaWeiManager {
    HuaWeiManager.instance ??= new HuaWeiManager();
    return HuaWeiManager.instance;
  }

  addYinSiTiShi(): void {
    if (consent.isGiven()) {
      this.addYinSiTiShiSuccess();
      return;
    }
    loadBundle('yinsi', (bundleError) => {
      if (bundleError) return;
      load(this, 'yinsi', 'yinsi/yinsi_tishi', 'prefab', (_, prefab) => {
        if (prefab) director.root.find('Canvas')!.attach(prefab());
      });
    });
  }

  /**
   * Also called directly by QV_PlatformMgr, so it must not rely on `addYinSiTiShi` having run.
   */
  addYinSiTiShiSuccess(): void {
    const launcher = director.root.find('Canvas')?.getAllBelow(Launcher)[0];
    if (launcher) launcher.enterGame();
    else log.error('The scene has no Launcher, so the game cannot start');
  }

  /**
   * `app_image` ends up in `_app_png_url`, while `_app_image` stays undefined.
   */
  decodeAppJson({ app_link, app_name, app_image, is_recommend }: AppEntry, id: number): TsAppObject {
    return Object.assign(new TsAppObject(), {
      _app_id: id,
      _app_name: app_name,
      _app_url: app_link,
      _app_png_url: app_image,
      _app_packname: packageOf(app_link),
      _app_recommend: is_recommend,
    });
  }
}

/**
 * Package name in an app link: its last `package` parameter, else the text after the first "=", else the whole link.
 */
function packageOf(link: string): string {
  const values = link
    .split(/[?&]/)
    .map((part) => part.split('='))
    .filter(([name, value]) => name === 'package' && value !== undefined);
  // "x?id=a&package=b" gives "b" and "x?id=a" gives "a". Without "=", indexOf returns -1, so the
  // slice starts at 0 and keeps the whole link.
  return values.at(-1)?.[1] ?? link.slice(link.indexOf('=') + 1);
}
