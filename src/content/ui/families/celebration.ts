// Decoration of reward panels: rotating light behind the frame, and folk who cheer above its edge.
import type { Popup } from '../../../ui/kit';
import { onlooker } from './onlooker';
import { rays } from './scenePanel';

export function celebration(panel: Popup): void {
  const light = rays(panel.frame, { size: 13, seconds: 20 });
  Object.assign(light, { zIndex: -2, color: 0xffe9a0, opacity: 150 });
  onlooker(panel, 'folk/cheer', { x: -200, up: -16, scale: 1.15 });
  onlooker(panel, 'folk/girl', { x: 206, up: -22, scale: 1.05 });
}
