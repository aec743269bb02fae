// A real text field over the node, because only that brings up a phone's keyboard.
import { screen } from '../screen';
import type { EditOptions } from './host';

export function typeOver(
  canvas: HTMLCanvasElement,
  { text, placeholder, maxLength, at }: EditOptions,
  changed: (text: string) => void,
): void {
  const field = document.createElement('input');
  Object.assign(field, { value: text, placeholder, maxLength, enterKeyHint: 'done' });
  const box = canvas.getBoundingClientRect();
  const unit = box.width / screen.width;
  const low = at.toScreen({ x: -at.anchorX * at.width, y: -at.anchorY * at.height });
  const high = at.toScreen({ x: (1 - at.anchorX) * at.width, y: (1 - at.anchorY) * at.height });
  Object.assign(field.style, {
    position: 'fixed',
    boxSizing: 'border-box',
    left: `${box.left + low.x * unit}px`,
    top: `${box.top + (screen.height - high.y) * unit}px`,
    width: `${(high.x - low.x) * unit}px`,
    height: `${(high.y - low.y) * unit}px`,
    // Below 16 pixels, some phones enlarge the whole page.
    fontSize: `${Math.max(16, (high.y - low.y) * unit * 0.45)}px`,
    textAlign: 'center',
  });
  field.addEventListener('input', () => changed(field.value));
  field.addEventListener('keydown', (event) => {
    if (event.key === 'Enter' && !event.isComposing) field.blur();
  });
  field.addEventListener('blur', () => field.remove());
  document.body.append(field);
  field.focus();
}
