// Light along the edges of the screen; its middle stays clear.
import { screen } from '../../../engine/screen';
import type { Parts } from './parts';

export function edgeGlow(color: number): Parts {
  const up = screen.height / 2;
  const edge = (x: number, y: number, scaleX: number, scaleY: number) => ({
    picture: 'light/glow',
    x,
    y,
    scaleX,
    scaleY,
    color,
  });
  return {
    left: edge(-370, 0, 1.7, 14),
    right: edge(370, 0, 1.7, 14),
    top: edge(0, up, 7, 2),
    bottom: edge(0, -up, 7, 2),
  };
}
