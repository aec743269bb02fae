import { expect, test } from 'vitest';
import { GlobalEvent } from '../../src/core/GlobalEvent';
import { Utils } from '../../src/core/Utils';
import { enter, start } from '../start';
import { Pupil } from './Pupil';

test('who comes home from his first victory is led through his village by the finger alone', async () => {
  const play = await start({ storage: { yinsi_agree: 'true' } });
  await enter(play, 'main');
  await play.seconds(3);
  const guide = Utils.getRootModel('GuideMgr')!;
  Utils.getRootModel('ItemMgr')!.addItem('coin', 180);
  guide.main_step = 'new_guide_repair_tree_1';
  GlobalEvent.emit('MAIN_SCENE_OPEN_OVER');
  await new Pupil(play).follow(() => guide.main_step === 'new_guide_tech_1');
  expect(guide.getFlag('new_guide_build_room')).toBe(1);
});
