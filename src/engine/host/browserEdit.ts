// Puts a real text field over a node, because only that opens a phone's keyboard.
import { font } from '../text/font';
import { coverNode } from './coverNode';
import type { EditOptions } from './host';

export function openTextField(
  canvas: HTMLCanvasElement,
  { text, placeholder, maxLength, color, at }: EditOptions,
  changed: (text: string) => void,
): void {
  const field = document.createElement('input');
  Object.assign(field, { value: text, placeholder, maxLength, enterKeyHint: 'done' });
  // Stops phones from changing the input: codes must stay as typed.
  Object.assign(field, { autocapitalize: 'off', autocomplete: 'off', autocorrect: false });
  const { height } = coverNode(canvas, field, at);
  Object.assign(field.style, {
    // Stays in sight where the keyboard reduces the window's height.
    top: `min(${field.style.top}, 100% - ${height}px)`,
    // Some phones zoom the page for text below 16 pixels.
    fontSize: `${Math.max(16, height * 0.3)}px`,
    fontFamily: font().family,
    textAlign: 'center',
    color: `#${color.toString(16).padStart(6, '0')}`,
    background: 'white',
    border: '2px solid',
    borderRadius: `${height * 0.4}px`,
    outline: 'none',
  });
  field.addEventListener('input', () => changed(field.value));
  field.addEventListener('keydown', (event) => {
    if (event.key === 'Enter' && !event.isComposing) field.blur();
  });
  field.addEventListener('blur', () => field.remove());
  // Touching the canvas doesn't remove the focus by itself.
  canvas.addEventListener('pointerup', () => field.blur(), { once: true });
  document.body.append(field);
  field.focus();
}
