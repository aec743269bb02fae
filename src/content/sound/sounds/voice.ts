// Shouts. The hero's are loud here, because `SoundConfig` plays them at a fifth of their volume.
import { effects, noise, type Sound, voice } from '../kit';

/**
 * For the attack shouts and the short grunt of a move. The long shout has its own maker with
 * -10.2, so a change here doesn't reach it.
 */
const shout = effects('Voices', -11);
/**
 * Shared by the hurt hero and the hurt enemies, which keeps the two sides in balance.
 */
const hurt = effects('Voices', -16);

/** Voice of a girl of about ten. */
const HERO = { small: 1.3, attack: 0.012, fall: 0.9, stray: 0.25 };

/**
 * Each voice is slightly shorter than its sound, by 0.01, or by 0.02 in the long shout; keep that
 * margin when you stretch one. The enemies at the end don't spread HERO but set `small`
 * themselves, from 0.95 for the mask folk to 1.45 for the monkey, so the hero's values can change
 * without touching them.
 */
export const voices: Record<string, Sound> = {
  voice_attack_1_1: shout('Hero: ha!', 0.2, voice({ ...HERO, say: 'haaa', pitch: [310, 380, 330, 280], length: 0.19 })),
  voice_attack_1_2: shout(
    'Hero: hey!',
    0.22,
    voice({ ...HERO, say: 'heei', pitch: [290, 360, 400, 380], length: 0.21 }),
  ),
  voice_attack_1_3: shout('Hero: ho!', 0.2, voice({ ...HERO, say: 'hooo', pitch: [330, 340, 290, 230], length: 0.19 })),
  voice_attack_1_4: shout(
    'Hero: ya!',
    0.24,
    voice({ ...HERO, say: 'iaaa', pitch: [340, 450, 400, 320], length: 0.23 }),
  ),
  voice_attack_1_5: shout('Hero: hup!', 0.16, voice({ ...HERO, say: 'haam', pitch: [360, 390, 300], length: 0.15 })),
  // Shout of an ultimate skill. None of the skill's other sounds plays at the same time.
  voice_attack_long_1_1: effects('Voices', -10.2)(
    'Hero: hyeaah!',
    0.62,
    voice({
      ...HERO,
      say: 'hieeaeeh',
      pitch: [380, 540, 620, 600, 560, 440],
      length: 0.6,
      fall: 0.6,
      vibrato: [7, 0.4],
      breath: 0.3,
      // Falls slowly as n grows: 1 gives 1, 2 gives about 0.81 and 10 still gives about 0.5. An
      // exponent closer to 0 would flatten it further. It holds for n from 1 upwards, as 0 would
      // give Infinity.
      wave: (n) => n ** -0.3,
    }),
    noise({ length: 0.58, pass: 'band', corner: [2100, 3000, 2500], sharp: 1.5, level: 0.12, attack: 0.05, fall: 0.6 }),
  ),
  voice_move_1: shout(
    'Hero: hm!',
    0.15,
    voice({ ...HERO, say: 'mum', pitch: [260, 310, 280], length: 0.14, breath: 0.2 }),
  ),
  voice_hit_1_1: hurt(
    'Hero: ugh!',
    0.2,
    voice({ ...HERO, say: 'uua', pitch: [410, 340, 250], length: 0.19, breath: 0.2 }),
  ),
  voice_hit_1_2: hurt(
    'Hero: ah!',
    0.22,
    voice({ ...HERO, say: 'aae', pitch: [480, 430, 300], length: 0.21, breath: 0.2 }),
  ),
  voice_hit_1_3: hurt(
    'Hero: oof!',
    0.24,
    voice({ ...HERO, say: 'uuoh', pitch: [340, 290, 210], length: 0.23, breath: 0.3 }),
  ),
  voice_hit_enemy_1_1: hurt(
    'Mask folk hurt',
    0.24,
    voice({ say: 'uoa', pitch: [210, 250, 150], length: 0.23, small: 0.95, growl: [70, 0.5], fall: 1 }),
  ),
  voice_hit_enemy_1_2: hurt(
    'Monkey hurt',
    0.22,
    voice({ say: 'iai', pitch: [620, 980, 700], length: 0.21, small: 1.45, growl: [45, 0.4], fall: 0.8 }),
  ),
  voice_hit_enemy_1_3: hurt(
    'Slime hurt',
    0.26,
    voice({ say: 'umou', pitch: [190, 330, 210, 420], length: 0.25, small: 1.1, vibrato: [18, 2.5], fall: 1 }),
  ),
};
