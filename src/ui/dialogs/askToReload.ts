// Asked when a part of the game does not come, however often it is asked for: the server has a newer version, or the
// browser remembers a module that failed, and never fetches it again. Fetched under another address it would bring some
// classes a second time, and what it imports would still be missing. So only a new start helps.
import { Define } from '../../core/Define';
import { ui } from '../../core/ui';
import { host } from '../../engine/host/host';

export function askToReload(): void {
  ui.openDialog({
    content: '还是加载失败。请检查网络，或重新开始游戏，进度已经保存。',
    confirmText: '重新开始',
    // The guide may wait for what does not come.
    zIndex: Define.UI_GUIDE_INDEX + 1,
    confirmCallback: () => host().reload(),
  });
}
