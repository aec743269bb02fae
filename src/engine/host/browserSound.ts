// The loudspeaker. Browsers keep it still until the player touches the page: loops asked for before that begin then,
// and single sounds are left out instead of all coming at once.
import type { Sound } from '../sound/sound';
import type { PlayingSound, SoundOutput } from './host';

/** Samples a second: less to compute and to keep than the speaker's own, and no ear notices on a phone. */
const RATE = 32000;
const SILENCE: PlayingSound = { setVolume() {}, pause() {}, resume() {}, stop() {} };

export class BrowserSound implements SoundOutput {
  private readonly speaker = new AudioContext();
  private readonly buffers = new WeakMap<Sound, AudioBuffer>();
  private asleep = false;

  constructor() {
    // Phones also fall silent after a call, so that any touch may have to wake them.
    for (const touch of ['pointerup', 'keydown']) {
      window.addEventListener(touch, () => this.wakeUnless(this.asleep), { capture: true });
    }
  }

  play(sound: Sound, { loop, volume }: { loop: boolean; volume: number }): PlayingSound {
    if (!loop && this.speaker.state !== 'running') return SILENCE;
    return new Playing(this.speaker, this.bufferOf(sound), loop, volume);
  }

  sleep(): void {
    this.asleep = true;
    void this.speaker.suspend();
  }

  wake(): void {
    this.asleep = false;
    this.wakeUnless(false);
  }

  private wakeUnless(asleep: boolean): void {
    if (!asleep && this.speaker.state !== 'running') void this.speaker.resume();
  }

  private bufferOf(sound: Sound): AudioBuffer {
    let buffer = this.buffers.get(sound);
    if (!buffer) {
      const channels = sound.render(RATE);
      buffer = this.speaker.createBuffer(channels.length, channels[0]!.length, RATE);
      for (const [i, samples] of channels.entries()) buffer.copyToChannel(samples as Float32Array<ArrayBuffer>, i);
      this.buffers.set(sound, buffer);
    }
    return buffer;
  }
}

class Playing implements PlayingSound {
  private readonly volume: GainNode;
  private source: AudioBufferSourceNode | undefined;
  /** Seconds into the sound at which it goes on, and the speaker's time when it did. */
  private at = 0;
  private since = 0;

  constructor(
    private readonly speaker: AudioContext,
    private readonly buffer: AudioBuffer,
    private readonly loop: boolean,
    volume: number,
  ) {
    this.volume = speaker.createGain();
    this.volume.gain.value = volume;
    this.volume.connect(speaker.destination);
    this.resume();
  }

  setVolume(volume: number): void {
    this.volume.gain.value = volume;
  }

  pause(): void {
    if (!this.source) return;
    this.at = (this.at + this.speaker.currentTime - this.since) % this.buffer.duration;
    this.source.stop();
    this.source.disconnect();
    this.source = undefined;
  }

  resume(): void {
    if (this.source) return;
    this.source = this.speaker.createBufferSource();
    this.source.buffer = this.buffer;
    this.source.loop = this.loop;
    this.source.connect(this.volume);
    this.source.start(0, this.at);
    this.since = this.speaker.currentTime;
  }

  stop(): void {
    this.pause();
    this.volume.disconnect();
  }
}
