// Renders sounds in a worker, in request order. The worker gets a sound's name and sample rate, and returns the samples
// of each channel; none for an unknown sound.
import type { Sound } from '../sound/sound';

type Answer = (channels: Float32Array[] | undefined) => void;

export class SoundRenderer {
  private worker: Worker | undefined;
  private waiting: Answer[] = [];

  constructor(private readonly makeWorker: () => Worker) {}

  /** Undefined when rendering failed. */
  render({ name }: Sound, rate: number): Promise<Float32Array[] | undefined> {
    this.worker ??= this.startWorker();
    this.worker.postMessage({ name, rate });
    return new Promise((answer) => {
      this.waiting.push(answer);
    });
  }

  private startWorker(): Worker {
    const worker = this.makeWorker();
    worker.onmessage = ({ data }: MessageEvent<Float32Array[]>) => {
      this.waiting.shift()!(data.length > 0 ? data : undefined);
    };
    // The worker's script may have failed to load: the next sound starts a new worker.
    worker.onerror = () => {
      worker.terminate();
      this.worker = undefined;
      for (const answer of this.waiting.splice(0)) answer(undefined);
    };
    return worker;
  }
}
