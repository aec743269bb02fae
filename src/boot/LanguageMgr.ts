// Current language of the game, and texts by id.
import { BaseModule } from '../core/BaseModule';
import { Define } from '../core/Define';
import { store } from '../core/store';
import { Utils } from '../core/Utils';
import { director } from '../engine/director';
import { host } from '../engine/host/host';
import { log } from '../engine/log';
import type { LanguageRow } from '../tables/common/LanguageConfig';

const KEY = 'language';

const { EN, ZHCN, ZHTW } = Define.LANGUAGE;

/**
 * Keys are lower case with a hyphen, the form that `getDefaultLanguage` produces: "zh_TW" becomes
 * "zh-tw" and gives ZHTW. A device language that isn't listed gets EN.
 */
const LANGUAGE_OF_DEVICE: Record<string, string> = {
  en: EN,
  'en-us': EN,
  'en-gb': EN,
  'en-ca': EN,
  'zh-cn': ZHCN,
  'zh-sg': ZHCN,
  'zh-hk': ZHTW,
  'zh-tw': ZHTW,
};

export class LanguageMgr extends BaseModule {
  private code = '';

  override onLoad(): void {
    director.persist(this.node);
    // Goes through the setter, so `LANGUAGE_CHANGED` is also sent at the start. The default isn't
    // saved: until the player chooses, each start follows the device again.
    this.language = store.read(KEY) || this.getDefaultLanguage();
  }

  get language(): string {
    return this.code;
  }

  set language(code: string) {
    // Set before the event, because labels ask for their text again while it is being sent.
    this.code = code;
    this.emit('LANGUAGE_CHANGED', code);
  }

  /** Also saves the choice, unlike the `language` setter. */
  setLanguage(code: string): void {
    this.language = code;
    store.write(KEY, code);
  }

  getDefaultLanguage(): string {
    return LANGUAGE_OF_DEVICE[host().language.toLowerCase().replace('_', '-')] ?? EN;
  }

  /**
   * Without a row, or before `ConfigMgr` exists, the id itself is returned, so a label shows the
   * id instead of staying empty.
   */
  getLocalizedString(id: string): string {
    const row = Utils.getRootModel('ConfigMgr')?.getLanguageConfig()[id];
    if (row) return row[this.code as Exclude<keyof LanguageRow, 'id'>];
    log.error('多语言文本未配置：', id);
    return id;
  }
}
