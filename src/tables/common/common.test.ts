/*
 * Checks that the sound table has a row for every key in `SoundDefine`, that sampled sounds keep
 * their values, and that no language lacks a text.
 */
import { describe, expect, it } from 'vitest';
import { filled, lost } from '../../../test/help/testCounts';
import { tables } from '..';
import { SoundDefine } from './SoundDefine';

const { LanguageConfig, SoundConfig } = tables;

describe('tables of sounds and languages', () => {
  it('every sound that the interface names has a row', () => {
    expect(lost(filled(SoundConfig), { rows: 160 })).toEqual([]);
    // `in` finds only real rows here, because the table's prototype is removed when `tables` is
    // built.
    expect(Object.values(SoundDefine).filter((key) => !(key in SoundConfig))).toEqual([]);
  });

  it.each([
    ['battle_bgm', 'game_bgm', 1, 0.5, 0],
    ['bodyfall', 'bodyfall', 0, 0.5, 0],
    ['boss_sound_9', 'boss/boss_sound_9', 0, 1, 1],
    ['voice_attack_long_1_1', 'voice/voice_attack_long_1_1', 0, 0.2, 1],
  ])('the sound %s has its file, volume and repetition', (key, url, loop, volume, canMultiPlay) => expect(SoundConfig[key]).toEqual({ url, loop, volume, canMultiPlay }));

  it('every text exists in every language', () => {
    expect(LanguageConfig.level).toEqual({ id: 'level', en: 'Lv.', zhcn: '等级', zhtw: '等級' });
    // `Boolean` rejects an empty text as well as a missing one.
    for (const { en, zhcn, zhtw } of Object.values(LanguageConfig)) expect([en, zhcn, zhtw].every(Boolean)).toBe(true);
  });
});
