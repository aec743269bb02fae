export { LanguageConfig } from './LanguageConfig';
export { SoundConfig } from './SoundConfig';
