// Offers a restart when an asset keeps failing to load. Either the server has a newer version, or the browser remembers
// the failed module and never fetches it again. Loading it from another URL would not help: it would duplicate some
// classes, and its own imports would still be missing.
import { Define } from '../../core/Define';
import { ui } from '../../core/ui';
import { host } from '../../engine/host/host';

export function askToReload(): void {
  ui.openDialog({
    content: '还是加载失败。请检查网络，或重新开始游戏，进度已经保存。',
    confirmText: '重新开始',
    // Above the guide, which may be waiting for the missing asset.
    zIndex: Define.UI_GUIDE_INDEX + 1,
    confirmCallback: () => host().reload(),
  });
}
