// Texts that depend on the display language. The columns are language codes.
import { keyed } from '../table';

export interface LanguageRow {
  id: string;
  en: string;
  zhcn: string;
  zhtw: string;
}

export const LanguageConfig = keyed<LanguageRow>(['id', 'en', 'zhcn', 'zhtw'], () => [
  ['level', 'Lv.', '等级', '等級'],
  ['ok', 'OK', '确定', '確定'],
  ['confirm', 'Confirm', '确定', '確定'],
  ['cancel', 'Cancel', '取消', '取消'],
]);
