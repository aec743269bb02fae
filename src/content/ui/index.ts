// Every panel, dialog and icon. Loaded while the login screen shows; the panels that are opened at home come later.
import pictures from 'virtual:pictures/ui';
import type { BundleContent } from '../../engine/bundles';

export default {
  // The exception names the files of `later`.
  modules: import.meta.glob(
    [
      './{prefabs,figures,clips,sounds,scenes}/**/*.ts',
      '!./prefabs/{Accurate,Adventure,Chapter,Daily,Degree,Equipment,ExchangeCoin,Excitation,GM,GrowAimPanel,Hero,HotGame,ItemSynthesis,Offline,Player,Recycle,Shop,StageReward,Synthesis,Test,Treasure,Unit,UpMain,WorkTime,collect,technology}*.ts',
    ],
    { eager: true, import: 'default' },
  ),
  later: import.meta.glob(
    './prefabs/{Accurate,Adventure,Chapter,Daily,Degree,Equipment,ExchangeCoin,Excitation,GM,GrowAimPanel,Hero,HotGame,ItemSynthesis,Offline,Player,Recycle,Shop,StageReward,Synthesis,Test,Treasure,Unit,UpMain,WorkTime,collect,technology}*.ts',
    { import: 'default' },
  ),
  pictures,
} satisfies BundleContent;
