// The music, by the names under which the table of sounds knows it.
import type { BundleContent } from '../../engine/bundles';
import { base } from './base';
import { boss } from './boss';
import { fight } from './fight';
import { frost } from './frost';
import { quiet } from './quiet';

export default {
  modules: {
    './sounds/menu_bgm.ts': base,
    './sounds/game_bgm.ts': fight,
    './sounds/game_bgm_0.ts': quiet,
    './sounds/game_bgm_1.ts': frost,
    './sounds/boss_bgm.ts': boss,
  },
} satisfies BundleContent;
