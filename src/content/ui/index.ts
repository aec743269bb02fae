// Every panel, dialog and icon. Loaded while the login screen shows; the panels that are opened at home come later.
import pictures from 'virtual:pictures/ui';
import type { BundleContent } from '../../engine/bundles';

export default {
  modules: import.meta.glob('./{prefabs,figures,clips,sounds,scenes}/**/*.ts', { eager: true, import: 'default' }),
  // What is opened at home alone. Code asks for it as if it lay beside the others.
  later: import.meta.glob('./home/prefabs/*.ts', { import: 'default' }),
  pictures,
} satisfies BundleContent;
