// A real text field over the node, because only that brings up a phone's keyboard.
import { coverNode } from './coverNode';
import type { EditOptions } from './host';

export function typeOver(
  canvas: HTMLCanvasElement,
  { text, placeholder, maxLength, at }: EditOptions,
  changed: (text: string) => void,
): void {
  const field = document.createElement('input');
  Object.assign(field, { value: text, placeholder, maxLength, enterKeyHint: 'done' });
  const { height } = coverNode(canvas, field, at);
  Object.assign(field.style, {
    // Below 16 pixels, some phones enlarge the whole page.
    fontSize: `${Math.max(16, height * 0.45)}px`,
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
