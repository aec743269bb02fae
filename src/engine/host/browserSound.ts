// The loudspeaker. Browsers keep it still until the player touches the page: loops asked for before that begin then,
// and single sounds are left out instead of all coming at once.
import { pause } from '../pause';
import { limit } from '../sound/finish';
import type { Sound } from '../sound/sound';
import { type PlayingSound, SILENCE, type SoundOutput } from './host';
import type { Musician } from './Musician';

/** Samples a second: less to compute and to keep than the speaker's own, and no ear notices on a phone. */
const RATE = 32000;
/** Seconds from which a sound takes so long to render that a frame would notice. */
const LONG = 10;
/** How many times full level all sounds may add up to before they clip. */
const MOST = 4;

export class BrowserSound implements SoundOutput {
  private made: AudioContext | undefined;
  private entrance: AudioNode | undefined;
  private readonly buffers = new WeakMap<Sound, AudioBuffer | Promise<AudioBuffer>>();
  private asleep = false;
  /** Renders beside the game; without one, whoever wants to hear a sound waits for it. */
  musician: Musician | undefined;

  constructor() {
    // Phones also fall silent after a call, so that any touch may have to wake them.
    for (const touch of ['mouseup', 'touchend', 'keydown']) {
      window.addEventListener(touch, () => this.asleep || this.wake(), { capture: true });
    }
  }

  /** Made when first needed: the first picture must not wait for it. */
  private get speaker(): AudioContext {
    this.made ??= new AudioContext();
    return this.made;
  }

  play(sound: Sound, options: { loop: boolean; volume: number; rate: number }): PlayingSound {
    if (!options.loop && this.made?.state !== 'running') return SILENCE;
    this.entrance ??= limiter(this.speaker);
    return new Playing(this.entrance, this.bufferOf(sound), options);
  }

  sleep(): void {
    this.asleep = true;
    void this.made?.suspend();
  }

  wake(): void {
    this.asleep = false;
    // Whatever its state says: that may still be "running" while it falls asleep.
    void this.speaker.resume();
  }

  /**
   * Short sounds take their milliseconds too when they are first heard, so they are rendered before. The speaker takes
   * even longer to open.
   */
  async prepare(sounds: readonly Sound[]): Promise<void> {
    this.entrance ??= limiter(this.speaker);
    for (const sound of sounds) {
      if (sound.length > LONG) continue;
      const channels = await this.musician?.render(sound, RATE);
      if (!channels) return;
      if (!this.buffers.has(sound)) this.buffers.set(sound, this.toBuffer(channels));
    }
  }

  /** Now, or for a long sound when it is ready. */
  private bufferOf(sound: Sound): AudioBuffer | Promise<AudioBuffer> {
    const known = this.buffers.get(sound);
    if (known) return known;
    const buffer = sound.length > LONG ? this.renderLong(sound) : this.toBuffer(sound.render(RATE));
    this.buffers.set(sound, buffer);
    return buffer;
  }

  private toBuffer(channels: Float32Array[]): AudioBuffer {
    const buffer = this.speaker.createBuffer(channels.length, channels[0]!.length, RATE);
    for (const [i, samples] of channels.entries()) buffer.copyToChannel(samples as Float32Array<ArrayBuffer>, i);
    return buffer;
  }

  /** Handed over bit by bit: minutes of music at once would hold up a frame. */
  private async renderLong(sound: Sound): Promise<AudioBuffer> {
    const channels = (await this.musician?.render(sound, RATE)) ?? sound.render(RATE);
    const { length } = channels[0]!;
    const buffer = this.speaker.createBuffer(channels.length, length, RATE);
    for (let at = 0; at < length; at += LONG * RATE) {
      for (const [i, samples] of channels.entries()) {
        const part = samples.subarray(at, at + LONG * RATE) as Float32Array<ArrayBuffer>;
        buffer.copyToChannel(part, i, at);
      }
      await pause();
    }
    return buffer;
  }
}

/** Where all sounds go: lets them through as they are, and presses together what would clip. */
function limiter(speaker: AudioContext): AudioNode {
  const entrance = speaker.createGain();
  const press = speaker.createWaveShaper();
  const half = 1024 * MOST;
  entrance.gain.value = 1 / MOST;
  press.curve = Float32Array.from({ length: 2 * half + 1 }, (_, i) => limit(MOST * (i / half - 1)));
  entrance.connect(press).connect(speaker.destination);
  return entrance;
}

class Playing implements PlayingSound {
  private readonly speaker: BaseAudioContext;
  private readonly volume: GainNode;
  private source: AudioBufferSourceNode | undefined;
  /** Seconds into the sound at which it goes on, and the speaker's time when it did. */
  private at = 0;
  private since = 0;
  private buffer: AudioBuffer | undefined;
  private wanted = true;

  constructor(
    exit: AudioNode,
    sound: AudioBuffer | Promise<AudioBuffer>,
    private readonly options: { loop: boolean; volume: number; rate: number },
  ) {
    this.speaker = exit.context;
    this.volume = this.speaker.createGain();
    this.volume.gain.value = options.volume;
    this.volume.connect(exit);
    if (sound instanceof AudioBuffer) this.begin(sound);
    else void sound.then((buffer) => this.begin(buffer));
  }

  private begin(buffer: AudioBuffer): void {
    this.buffer = buffer;
    if (this.wanted) this.resume();
  }

  setVolume(volume: number): void {
    this.volume.gain.value = volume;
  }

  pause(): void {
    this.wanted = false;
    if (!this.source || !this.buffer) return;
    this.at = (this.at + (this.speaker.currentTime - this.since) * this.options.rate) % this.buffer.duration;
    this.source.stop();
    this.source.disconnect();
    this.source = undefined;
  }

  resume(): void {
    this.wanted = true;
    if (this.source || !this.buffer) return;
    this.source = this.speaker.createBufferSource();
    this.source.buffer = this.buffer;
    this.source.loop = this.options.loop;
    this.source.playbackRate.value = this.options.rate;
    this.source.connect(this.volume);
    this.source.start(0, this.at);
    this.since = this.speaker.currentTime;
  }

  stop(): void {
    this.pause();
    this.volume.disconnect();
  }
}
