// Web worker that renders music and sounds, so that no frame waits for them.
import type { Sound } from '../../engine/sound/sound';
import sound from '../sound/index';
import bgm from './index';

const parts = Object.values(bgm.modules).flatMap((piece) => Object.values(piece.parts));
const all: readonly Sound[] = [...parts.flatMap(({ sounds }) => sounds), ...Object.values(sound.modules)];

self.onmessage = ({ data: { name, rate } }: MessageEvent<{ name: string; rate: number }>) => {
  const channels = all.find((one) => one.name === name)?.render(rate) ?? [];
  self.postMessage(channels, { transfer: channels.map((samples) => samples.buffer) });
};
