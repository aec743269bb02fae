// Every panel, dialog and icon. Loaded while the login screen shows.
import pictures from 'virtual:pictures/ui';
import type { BundleContent } from '../../engine/bundles';

export default {
  modules: import.meta.glob('./{prefabs,figures,clips,sounds,scenes}/**/*.ts', { eager: true, import: 'default' }),
  pictures,
} satisfies BundleContent;
