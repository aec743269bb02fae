// Reports touches, mouse, wheel and keys to the game.
import { input, type TouchPhase } from '../input';
import type { Point } from '../node';
import { screen } from '../screen';

/** `deltaY` of one notch on most wheels, in pixels, and the pixels of a line. */
const NOTCH = 100;
const LINE = 33;

export function listenTo(canvas: HTMLCanvasElement): void {
  const place = ({ clientX, clientY }: MouseEvent): Point => {
    const box = canvas.getBoundingClientRect();
    return {
      x: ((clientX - box.left) / box.width) * screen.width,
      y: (1 - (clientY - box.top) / box.height) * screen.height,
    };
  };
  const report = (phase: TouchPhase) => (event: PointerEvent) => {
    if (phase === 'begin') {
      // Nobody expects the other mouse buttons to press, or even to buy.
      if (event.button !== 0) return;
      canvas.setPointerCapture(event.pointerId);
    }
    input.report(phase, [{ id: event.pointerId, time: event.timeStamp, ...place(event) }]);
  };
  canvas.addEventListener('pointerdown', report('begin'));
  canvas.addEventListener('pointermove', report('move'));
  canvas.addEventListener('pointerup', report('end'));
  canvas.addEventListener('pointercancel', report('cancel'));
  // Follows every `pointerup`, and is the only event when another element got that one.
  canvas.addEventListener('lostpointercapture', report('cancel'));
  // Prevents clicks after touches, the magnifier, the context menu and the swipe back to the previous page.
  for (const habit of ['touchstart', 'contextmenu']) canvas.addEventListener(habit, (event) => event.preventDefault());
  canvas.addEventListener(
    'wheel',
    (event) => {
      event.preventDefault();
      const way = event.deltaMode === WheelEvent.DOM_DELTA_PIXEL ? event.deltaY : event.deltaY * LINE;
      input.reportWheel({ ...place(event), amount: -way / NOTCH });
    },
    { passive: false },
  );

  const held = new Set<string>();
  window.addEventListener('keydown', ({ code, target }) => {
    if (target instanceof HTMLInputElement) return;
    held.add(code);
    input.reportKey(code, true);
  });
  const release = (code: string) => {
    if (held.delete(code)) input.reportKey(code, false);
  };
  const releaseAll = () => [...held].forEach(release);
  // Macs send no `keyup` for keys released while the command key is down.
  window.addEventListener('keyup', ({ code, key }) => (key === 'Meta' ? releaseAll() : release(code)));
  // Keys released in another window send no `keyup` here.
  window.addEventListener('blur', releaseAll);
}
