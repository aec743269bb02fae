// Audio output. Browsers block it until the first touch: music then starts late, single sounds are skipped.
import { pause } from '../pause';
import { limit } from '../sound/finish';
import type { Sound } from '../sound/sound';
import { type PlayingSound, type PlayOptions, SILENCE, type SoundOutput } from './host';
import type { SoundRenderer } from './SoundRenderer';

/** Sample rate. Lower than the device's own, to save time and memory; the difference is inaudible on phones. */
const RATE = 32000;
/** Seconds of sound copied at once; more would delay a frame. */
const PIECE = 1;
/** Fade-out of stopped sounds in seconds, to avoid clicks. */
const FADE = 0.01;
/** Sum of all sounds that the limiter can take before it clips; 1 is full level. */
const MAX = 4;

export class BrowserSound implements SoundOutput {
  private made: AudioContext | undefined;
  private volumes: GainPool | undefined;
  private readonly buffers = new WeakMap<Sound, AudioBuffer>();
  private readonly rendering = new WeakSet<Sound>();
  private asleep = false;
  /** Renders sounds in a worker. Without it, rendering blocks the game. */
  soundRenderer: SoundRenderer | undefined;

  constructor() {
    // On every touch, because phones also suspend audio after a call.
    for (const touch of ['mouseup', 'touchend', 'keydown']) {
      window.addEventListener(touch, () => this.asleep || this.wake(), { capture: true });
    }
  }

  /** Created on first use, because it would delay the first frame. */
  private get speaker(): AudioContext {
    this.made ??= new AudioContext();
    return this.made;
  }

  get time(): number {
    return this.speaker.currentTime;
  }

  play(sound: Sound, options: PlayOptions): PlayingSound {
    if (options.at === undefined && this.made?.state !== 'running') return SILENCE;
    this.volumes ??= new GainPool(limiter(this.speaker));
    return new Playing(this.speaker, this.volumes, this.bufferOf(sound), options);
  }

  isReady(sound: Sound): boolean {
    if (this.buffers.has(sound)) return true;
    if (!this.rendering.has(sound)) void this.renderLong(sound);
    return false;
  }

  forget(sounds: readonly Sound[]): void {
    for (const sound of sounds) {
      this.buffers.delete(sound);
      this.rendering.delete(sound);
    }
  }

  sleep(): void {
    this.asleep = true;
    void this.made?.suspend();
  }

  wake(): void {
    this.asleep = false;
    // Regardless of the state, which may still be "running" while audio is being suspended.
    void this.speaker.resume();
  }

  /**
   * Renders short sounds ahead of time, because that takes milliseconds when they are first played. Also opens the
   * audio output, which takes even longer.
   */
  async prepare(sounds: readonly Sound[]): Promise<void> {
    this.volumes ??= new GainPool(limiter(this.speaker));
    for (const sound of sounds) {
      if (sound.group === 'Music') continue;
      const channels = await this.soundRenderer?.render(sound, RATE);
      if (!channels) return;
      if (!this.buffers.has(sound)) this.buffers.set(sound, this.toBuffer(channels));
    }
  }

  private bufferOf(sound: Sound): AudioBuffer {
    const buffer = this.buffers.get(sound) ?? this.toBuffer(sound.render(RATE));
    this.buffers.set(sound, buffer);
    return buffer;
  }

  private toBuffer(channels: Float32Array[]): AudioBuffer {
    const buffer = this.speaker.createBuffer(channels.length, channels[0]!.length, RATE);
    for (const [i, samples] of channels.entries()) buffer.copyToChannel(samples as Float32Array<ArrayBuffer>, i);
    return buffer;
  }

  private async renderLong(sound: Sound): Promise<void> {
    this.rendering.add(sound);
    const channels = (await this.soundRenderer?.render(sound, RATE)) ?? sound.render(RATE);
    const { length } = channels[0]!;
    const buffer = this.speaker.createBuffer(channels.length, length, RATE);
    for (let at = 0; at < length; at += PIECE * RATE) {
      for (const [i, samples] of channels.entries()) {
        const part = samples.subarray(at, at + PIECE * RATE) as Float32Array<ArrayBuffer>;
        buffer.copyToChannel(part, i, at);
      }
      await pause();
    }
    // `forget` may have been called meanwhile.
    if (this.rendering.delete(sound)) this.buffers.set(sound, buffer);
  }
}

/** Limiter for the sum of all sounds: leaves low levels unchanged and compresses peaks. */
function limiter(speaker: AudioContext): AudioNode {
  const entrance = speaker.createGain();
  const press = speaker.createWaveShaper();
  const half = 1024 * MAX;
  entrance.gain.value = 1 / MAX;
  press.curve = Float32Array.from({ length: 2 * half + 1 }, (_, i) => limit(MAX * (i / half - 1)));
  entrance.connect(press).connect(speaker.destination);
  return entrance;
}

/** Pool of gain nodes, because creating one takes longer than starting a sound. */
class GainPool {
  private readonly left: { volume: GainNode; since: number }[] = [];

  constructor(private readonly exit: AudioNode) {}

  take(level: number): GainNode {
    const { context } = this.exit;
    const free = this.left.findIndex(({ since }) => since <= context.currentTime);
    const volume = free < 0 ? this.make() : this.left.splice(free, 1)[0]!.volume;
    volume.gain.cancelScheduledValues(0);
    volume.gain.value = level;
    return volume;
  }

  private make(): GainNode {
    const volume = this.exit.context.createGain();
    volume.connect(this.exit);
    return volume;
  }

  /** `since`: time from which the gain node is silent and can be reused. */
  release(volume: GainNode, since: number): void {
    this.left.push({ volume, since });
  }
}

class Playing implements PlayingSound {
  /** Undefined once stopped, because another sound may reuse it. */
  private volume: GainNode | undefined;
  private source: AudioBufferSourceNode | undefined;
  /** Start of the sound in the speaker's time; may lie in the future. */
  private since: number;
  private pausedAt = 0;

  constructor(
    private readonly speaker: AudioContext,
    private readonly gains: GainPool,
    private readonly buffer: AudioBuffer,
    private readonly options: PlayOptions,
  ) {
    this.volume = gains.take(options.volume);
    this.since = options.at ?? this.speaker.currentTime;
    this.begin();
  }

  private begin(): void {
    if (!this.volume) return;
    const gone = this.speaker.currentTime - this.since;
    this.source = this.speaker.createBufferSource();
    this.source.buffer = this.buffer;
    this.source.playbackRate.value = this.options.rate;
    this.source.connect(this.volume);
    this.source.start(Math.max(0, this.since), Math.max(0, gone * this.options.rate));
  }

  setVolume(volume: number, seconds = 0): void {
    if (!this.volume) return;
    const { gain } = this.volume;
    const now = this.speaker.currentTime;
    gain.cancelScheduledValues(now);
    gain.setValueAtTime(gain.value, now);
    gain.linearRampToValueAtTime(volume, now + seconds);
  }

  pause(): void {
    if (!this.source) return;
    this.pausedAt = this.speaker.currentTime;
    this.source.stop();
    this.source.disconnect();
    this.source = undefined;
  }

  resume(): void {
    if (this.source) return;
    this.since += this.speaker.currentTime - this.pausedAt;
    this.begin();
  }

  stop(fade = FADE): void {
    const { source, volume, speaker } = this;
    if (!volume) return;
    if (!source || fade === 0 || speaker.state !== 'running') {
      this.pause();
      this.gains.release(volume, speaker.currentTime);
    } else {
      const end = speaker.currentTime + fade;
      this.setVolume(0, fade);
      source.stop(end);
      this.gains.release(volume, end);
    }
    this.volume = undefined;
  }
}
