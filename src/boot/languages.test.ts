/*
 * Checks which language a game starts with and how labels follow a later change. Only the language
 * manager is passed to the test game; its choice is read from the manager, from label texts and
 * from storage.
 */
import { expect, test } from 'vitest';
import { startTestGame } from '../../test/help/testGame';
import { director } from '../engine/director';
import { log } from '../engine/log';
import { Node } from '../engine/node';
import { Label } from '../engine/visuals/Label';
import './boot.names';
import { LanguageMgr } from './LanguageMgr';
import { LocalizedLabel } from './LocalizedLabel';

// A stored choice beats the device. Otherwise the region decides, with either separator: plain
// `zh` has none and gets English, just like an unsupported language.
test.each([
  ['zh_SG', undefined, 'zhcn', '确定'],
  ['zh-TW', undefined, 'zhtw', '確定'],
  ['zh', undefined, 'en', 'OK'],
  ['fr_FR', undefined, 'en', 'OK'],
  ['en_US', 'zhtw', 'zhtw', '確定'],
])('a device with the language %s and the choice %s gets %s', async (language, chosen, expected, ok) => {
  const game = await startTestGame({ language, storage: chosen ? { language: chosen } : {} }, { LanguageMgr });
  const manager = game.get('LanguageMgr');
  expect([manager.language, manager.getLocalizedString('ok')]).toEqual([expected, ok]);
});

test('labels change with the chosen language at once, and an unknown text shows its id', async () => {
  const game = await startTestGame({}, { LanguageMgr });
  // The id serves as the node's name too. `nothing` has no entry in the texts, so its label falls
  // back to the id and a line is logged.
  const [known, unknown] = ['level', 'nothing'].map((strId) => {
    const node = director.root.attach(new Node(strId));
    const label = node.add(Label);
    node.add(LocalizedLabel, { strId });
    return label;
  });
  expect([known!.text, unknown!.text]).toEqual(['等级', 'nothing']);
  expect(log.lines.at(-1)?.text).toBe('多语言文本未配置： nothing');
  // The label already on screen must change without being built again, and the choice is stored
  // for the next start.
  game.get('LanguageMgr').setLanguage('zhtw');
  expect([known!.text, game.storage.language]).toEqual(['等級', 'zhtw']);
});
