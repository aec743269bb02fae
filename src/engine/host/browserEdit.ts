// A real text field over the node, because only that brings up a phone's keyboard.
import { font } from '../text/font';
import { coverNode } from './coverNode';
import type { EditOptions } from './host';

export function typeOver(
  canvas: HTMLCanvasElement,
  { text, placeholder, maxLength, color, at }: EditOptions,
  changed: (text: string) => void,
): void {
  const field = document.createElement('input');
  Object.assign(field, { value: text, placeholder, maxLength, enterKeyHint: 'done' });
  // Phones would change what is typed: codes must stay as they are.
  Object.assign(field, { autocapitalize: 'off', autocomplete: 'off', autocorrect: false });
  const { height } = coverNode(canvas, field, at);
  Object.assign(field.style, {
    // In sight also where the keyboard makes the window lower.
    top: `min(${field.style.top}, 100% - ${height}px)`,
    // Below 16 pixels, some phones enlarge the whole page.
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
  // A finger on the game does not take the focus away by itself.
  canvas.addEventListener('pointerup', () => field.blur(), { once: true });
  document.body.append(field);
  field.focus();
}
