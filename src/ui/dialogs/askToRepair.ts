// Asks before the device deletes its downloaded files and fetches them again.
import { Utils } from '../../core/Utils';
import { ui } from '../../core/ui';

export function askToRepair(zIndex: number, cancelCallback = () => {}): void {
  ui.openDialog({
    content: '此操作会删除缓存的更新文件并重新下载，是否继续？',
    zIndex,
    confirmCallback: () => Utils.getRootModel('PlatformUtils')?.customsRepairClient(),
    cancelCallback,
  });
}
