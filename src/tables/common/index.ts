import { LanguageConfig } from './LanguageConfig';
import { SoundConfig } from './SoundConfig';

export const commonTables = { LanguageConfig, SoundConfig };
