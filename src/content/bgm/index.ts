// Music, by the names used in `SoundConfig`.
import type { BundleContent } from '../../engine/bundles';
import { base } from './base';
import { fight } from './fight';

export default {
  modules: { './sounds/menu_bgm.ts': base, './sounds/game_bgm.ts': fight },
} satisfies BundleContent;
