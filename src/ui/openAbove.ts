// Opens a panel one layer above the panel that contains `part`. Otherwise it could open unseen behind it.
import { Define } from '../core/Define';
import type { OpenParams } from '../core/ui';
import type { Node } from '../engine/node';
import { UiMgr } from './UiMgr';
import { UiPanel } from './UiPanel';

export function openAbove(part: Node, name: string, params: OpenParams = {}): void {
  let opener: Node | undefined = part;
  while (opener && !opener.get(UiPanel)) opener = opener.parent;
  const lowest = opener ? opener.zIndex + 1 : Define.UI_PANEL_ZINDEX;
  UiMgr.openPanel(name, { ...params, zIndex: Math.max(lowest, params.zIndex ?? 0) });
}
