// Plays one piece of music and any number of sound effects by their keys in the sound table, unless the player has
// turned them off.
import { BaseModule } from '../core/BaseModule';
import { AUDIO_EFFECT_TAG, BundleName } from '../core/GameEnum';
import { store } from '../core/store';
import { Utils } from '../core/Utils';
import { provideUi } from '../core/ui';
import { audio } from '../engine/audio';
import { load } from '../engine/bundles';
import { director } from '../engine/director';
import { log } from '../engine/log';
import type { Sound } from '../engine/sound/sound';
import type { SoundRow } from '../tables/common/SoundConfig';
import { AssetMgr } from './AssetMgr';

export class AudioMgr extends BaseModule {
  /** Key of the requested music, even while it is muted. */
  playingBGM: string | undefined;
  musicId = 0;
  playingEffects: { id: number; key: string }[] = [];
  /** Number of pause requests per effect group. */
  playingEffectTags: Record<string, number> = {};
  /** Cache of music and effects by key. */
  audioClipList: Record<string, Sound> = {};
  isMute = false;
  /** Number of requests to mute the game during ads. May fall below 0. */
  muteCount = 0;
  /** Variation of the music, such as for a region or a boss fight. */
  private mood = '';
  /** Decibels by which the music is lowered, so that other sounds stand out. */
  private ducking = 0;
  private isMusicOn = 1;
  private areEffectsOn = 1;

  static getInstance(): AudioMgr | undefined {
    return Utils.getRootModel('AudioMgr');
  }

  override onLoad(): void {
    director.persist(this.node);
    this.once('BUNDLE_LOADED_bgm', this.resumeBGM);
    this.on('VIDEO_AD_START', this.onVideoAdStart);
    this.on('VIDEO_AD_CLOSE', this.onVideoAdClose);
    this.on('ON_AUDIO_INTERUPTION_END', this.onVideoAdClose);
    this.on('ON_GAME_HIDE', this.onGameHide);
    this.on('ON_GAME_SHOW', this.onGameShow);
    this.bgmSwitch = readSwitch('bgmSwitch');
    this.effectSwitch = readSwitch('effectSwitch');
    for (const tag of Object.values(AUDIO_EFFECT_TAG)) this.playingEffectTags[tag] = 0;
  }

  getSoundConfig(key: string): SoundRow | undefined {
    return Utils.getRootModel('ConfigMgr')?.getSoundConfig(key);
  }

  // Player settings; 1 is on

  get bgmSwitch(): number {
    return this.isMusicOn;
  }

  set bgmSwitch(on: number) {
    this.isMusicOn = on;
    store.write('bgmSwitch', String(on));
    if (on) this.resumeBGM();
    else this.pauseBGM();
  }

  get effectSwitch(): number {
    return this.areEffectsOn;
  }

  set effectSwitch(on: number) {
    this.areEffectsOn = on;
    store.write('effectSwitch', String(on));
    if (!on) this.stopAllEffects();
  }

  // Music

  playBGM(key: string): void {
    if (key === this.playingBGM) return;
    this.playingBGM = key;
    const row = this.getSoundConfig(key);
    if (!row || !AssetMgr.isBundleLoaded(BundleName.BGM)) return;
    this.withClip(BundleName.BGM, key, row, (clip) => {
      // Meanwhile, other music or silence may have been requested.
      if (this.playingBGM !== key || this.isMute || !this.bgmSwitch) return;
      audio.stop(this.musicId);
      this.musicId = audio.play(clip, { loop: row.loop === 1, volume: this.musicVolume, mood: this.mood });
    });
  }

  /** Renders the beginning of music that is played soon, because slow phones need seconds for it. */
  prepareBGM(key: string): void {
    const row = this.getSoundConfig(key);
    if (key === this.playingBGM || !row || !this.bgmSwitch || !AssetMgr.isBundleLoaded(BundleName.BGM)) return;
    this.withClip(BundleName.BGM, key, row, (clip) => audio.prepare(clip, this.mood));
  }

  private get musicVolume(): number {
    return (this.getSoundConfig(this.playingBGM ?? '')?.volume || 1) * 10 ** (-this.ducking / 20);
  }

  /** Stays set for later music. A piece that supports the mood changes to it at the next bar. */
  setMusicMood(mood: string): void {
    if (mood === this.mood) return;
    this.mood = mood;
    audio.setMood(this.musicId, mood);
  }

  /** Lowers the music by `decibels` within `seconds`. Stays until it is set to 0. */
  duckMusic(decibels: number, seconds: number): void {
    if (decibels === this.ducking) return;
    this.ducking = decibels;
    audio.setVolume(this.musicId, this.musicVolume, seconds);
  }

  stopBGM(): void {
    this.playingBGM = undefined;
    this.pauseBGM();
  }

  /** Keeps the requested key for `resumeBGM`. */
  pauseBGM(): void {
    audio.stop(this.musicId);
  }

  /** Restarts the requested music from its beginning. */
  resumeBGM(): void {
    const key = this.playingBGM;
    if (!key) return;
    this.playingBGM = undefined;
    this.playBGM(key);
  }

  // Effects

  /** `rate` is the playback speed; 2 sounds an octave higher. */
  playEffect(key: string, rate = 1): void {
    if (this.isMute || !this.effectSwitch || !AssetMgr.isBundleLoaded(BundleName.SOUND)) return;
    const row = this.getSoundConfig(key);
    if (!row) {
      log.error('No sound effect config:', key);
      return;
    }
    if (!row.canMultiPlay) this.stopEffect(key);
    this.withClip(BundleName.SOUND, key, row, (clip) => {
      if (this.isMute || !this.effectSwitch) return;
      const ended = () => this.forget(id);
      const id = audio.play(clip, { loop: row.loop === 1, volume: row.volume, rate, ended });
      this.playingEffects.push({ id, key });
    });
  }

  private forget(id: number): void {
    this.playingEffects = this.playingEffects.filter((effect) => effect.id !== id);
  }

  private instancesOf(key: string): number[] {
    return this.playingEffects.filter((effect) => effect.key === key).map(({ id }) => id);
  }

  stopEffect(key: string): void {
    for (const id of this.instancesOf(key)) {
      audio.stop(id);
      this.forget(id);
    }
  }

  pauseEffect(key: string): void {
    for (const id of this.instancesOf(key)) audio.pause(id);
  }

  resumeEffect(key: string): void {
    if (!this.isMute) for (const id of this.instancesOf(key)) audio.resume(id);
  }

  pauseAllEffects(): void {
    for (const { id } of this.playingEffects) audio.pause(id);
  }

  resumeAllEffects(): void {
    if (!this.isMute) for (const { id } of this.playingEffects) audio.resume(id);
  }

  stopAllEffects(): void {
    for (const { id } of this.playingEffects.splice(0)) audio.stop(id);
  }

  /** A paused group starts no new effects; running ones continue. */
  playEffectByTag(key: string, tag: string, rate = 1): void {
    if ((this.playingEffectTags[tag] ?? 0) <= 0) this.playEffect(key, rate);
  }

  pauseEffectByTag(tag: string): void {
    this.playingEffectTags[tag] = (this.playingEffectTags[tag] ?? 0) + 1;
  }

  resumeEffectByTag(tag: string): void {
    this.playingEffectTags[tag] = (this.playingEffectTags[tag] ?? 0) - 1;
  }

  // Muting during ads and in the background

  private onVideoAdStart(): void {
    this.changeMuteCount(1);
  }

  private onVideoAdClose(): void {
    this.changeMuteCount(-1);
  }

  private changeMuteCount(by: number): void {
    this.muteCount += by;
    this.isMute = this.muteCount > 0;
    if (this.isMute) {
      this.pauseBGM();
      this.stopAllEffects();
    } else if (this.bgmSwitch) this.resumeBGM();
  }

  private onGameHide(): void {
    audio.pause(this.musicId);
  }

  private onGameShow(): void {
    audio.resume(this.musicId);
  }

  private withClip(bundle: string, key: string, { url }: SoundRow, use: (clip: Sound) => void): void {
    const known = this.audioClipList[key];
    if (known) {
      use(known);
      return;
    }
    load(this, bundle, `sounds/${url}`, 'sound', (_, clip) => {
      if (!clip) return;
      this.audioClipList[key] = clip;
      use(clip);
    });
  }
}

function readSwitch(name: string): number {
  return Utils.parseIntParams(store.read(name)) ?? 1;
}

provideUi({ stopAllAudio: () => audio.stopAll() });
