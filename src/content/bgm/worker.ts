// Renders music beside the game, so that no frame waits for it.
import type { Sound } from '../../engine/sound/sound';
import bgm from './index';

const pieces: readonly Sound[] = Object.values(bgm.modules);

self.onmessage = ({ data: { name, rate } }: MessageEvent<{ name: string; rate: number }>) => {
  const channels = pieces.find((piece) => piece.name === name)?.render(rate) ?? [];
  self.postMessage(channels, { transfer: channels.map((samples) => samples.buffer) });
};
