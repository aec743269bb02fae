// Lists all panels with the sample data of the gallery, for tests.
import { allAssets, getAsset } from '../../src/engine/bundles';
import type { Node } from '../../src/engine/node';
import { UiMgr } from '../../src/ui/UiMgr';
import { UiPanel } from '../../src/ui/UiPanel';

const samples = import.meta.glob<Record<string, object | (() => object)>>('../../gallery/samples/ui.ts', {
  eager: true,
  import: 'default',
})['../../gallery/samples/ui.ts']!;

export interface PanelState {
  /** Path and sample as in the gallery: 'prefabs/WishPanel?empty'. */
  path: string;
  name: string;
  open(): void;
  /** Undefined while the panel is closed. */
  panel(): Node | undefined;
}

/** Needs the loaded bundle "ui". */
export function panelStates(): PanelState[] {
  return allAssets('prefab').flatMap(({ bundle, path }) => {
    const node = bundle === 'ui' ? getAsset(bundle, path, 'prefab')!() : undefined;
    const isPanel = node?.get(UiPanel) !== undefined;
    node?.destroy();
    if (!isPanel) return [];
    const name = path.replace('prefabs/', '');
    const states = Object.entries({ [path]: {}, ...samples }).filter(([state]) => state.split('?')[0] === path);
    return states.map(([state, sample]) => ({
      path: state,
      name,
      open: () => UiMgr.openPanel(name, { ...(typeof sample === 'function' ? sample() : sample) }),
      panel: () => UiMgr.getUIPanel(name),
    }));
  });
}
