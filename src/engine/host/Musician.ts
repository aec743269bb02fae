// Renders sounds in a worker, in the order of asking. The worker gets a sound's name and the rate, and answers the samples
// of each channel, or none when it does not know the sound.
import type { Sound } from '../sound/sound';

type Answer = (channels: Float32Array[] | undefined) => void;

export class Musician {
  private worker: Worker | undefined;
  private waiting: Answer[] = [];

  constructor(private readonly makeWorker: () => Worker) {}

  /** Nothing when it did not work out. */
  render({ name }: Sound, rate: number): Promise<Float32Array[] | undefined> {
    this.worker ??= this.employ();
    this.worker.postMessage({ name, rate });
    return new Promise((answer) => {
      this.waiting.push(answer);
    });
  }

  private employ(): Worker {
    const worker = this.makeWorker();
    worker.onmessage = ({ data }: MessageEvent<Float32Array[]>) => {
      this.waiting.shift()!(data.length > 0 ? data : undefined);
    };
    // Its file may not have come: the next sound tries again.
    worker.onerror = () => {
      worker.terminate();
      this.worker = undefined;
      for (const answer of this.waiting.splice(0)) answer(undefined);
    };
    return worker;
  }
}
