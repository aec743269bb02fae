import { afterEach, expect, test, vi } from 'vitest';
import { GlobalEvent } from '../core/GlobalEvent';
import { ui } from '../core/ui';
import { director } from '../engine/director';
import { log } from '../engine/log';
import { page } from '../engine/page';
import { DataModule } from './DataModule';
import { NewDataModule } from './NewDataModule';
import { startTestGame } from './testGame';

const ID = 'aaaaaaaaaaaaaaaa';
const notices = () => vi.mocked(ui.openDialogTip).mock.calls.map(([{ content }]) => content);

vi.spyOn(ui, 'openDialogTip');
afterEach(() => vi.mocked(ui.openDialogTip).mockClear());

test('a first start makes an account and writes every module once', async () => {
  const { host, storage } = await startTestGame();
  expect(storage.miniAccount).toMatch(/^[a-zA-Z0-9]{16}$/);
  const id = storage.miniAccount!;
  for (const name of ['TimeMgr', 'RandomMgr', 'PlayerMgr', 'PlayerSetting'])
    expect(storage).toHaveProperty(`${id}_${name}`);
  expect(host.store.writes).toBeLessThan(20);
  expect(log.lines.filter(({ level }) => level === 'error')).toEqual([]);
});
