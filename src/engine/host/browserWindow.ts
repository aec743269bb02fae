// Fits the game into the window. Where the window is wider than the design, the game stands in its middle.
import { DESIGN_HEIGHT, DESIGN_WIDTH, type Edges, screen } from '../screen';

/** Device pixels a CSS pixel. More cost more than the eye gets from them: weak phones are slow because of pixels. */
const SHARPEST = 2;
/** For those that are slow all the same. */
const SOFTER = 1.5;

/** Returns what makes do with fewer pixels, or takes that back; all letters are drawn anew each time. */
export function fitScreen(canvas: HTMLCanvasElement): (isSoft: boolean) => void {
  const probe = document.createElement('div');
  const edge = (side: string) => `env(safe-area-inset-${side}, 0px)`;
  probe.style.cssText = `position:fixed;visibility:hidden;padding:${['top', 'right', 'bottom', 'left'].map(edge).join(' ')}`;
  document.body.append(probe);

  let sharpest = SHARPEST;
  let fitted = 0;
  const fitNow = () => {
    const { innerWidth, innerHeight, devicePixelRatio } = window;
    if (innerWidth === 0 || innerHeight === 0) return;
    // Some phones make the window lower for their keyboard; the game stays as it is behind it.
    if (innerWidth === fitted && document.activeElement instanceof HTMLInputElement) return;
    fitted = innerWidth;
    const width = Math.min(innerWidth, (innerHeight * DESIGN_WIDTH) / DESIGN_HEIGHT);
    const sharp = Math.min(devicePixelRatio, sharpest);
    resize(canvas, Math.round(width * sharp), Math.round(innerHeight * sharp));
    // On whole pixels, or everything would blur.
    const left = Math.floor(((innerWidth - width) / 2) * devicePixelRatio) / devicePixelRatio;
    Object.assign(canvas.style, {
      left: `${left}px`,
      margin: '0',
      width: `${canvas.width / sharp}px`,
      height: `${canvas.height / sharp}px`,
    });
    screen.fit(canvas.width, canvas.height, covered(probe, sharp, (innerWidth - width) / 2));
  };
  window.addEventListener('resize', fitNow);
  fitNow();
  return (isSoft) => {
    sharpest = isSoft ? SOFTER : SHARPEST;
    fitNow();
  };
}

/** In some browsers it loses its picture when its size is set, even to what it was. */
function resize(canvas: HTMLCanvasElement, width: number, height: number): void {
  if (canvas.width !== width) canvas.width = width;
  if (canvas.height !== height) canvas.height = height;
}

/** Bars at the sides of the game take the covered parts there first. */
function covered(probe: HTMLElement, sharp: number, bar: number): Edges {
  const style = getComputedStyle(probe);
  const pixels = (padding: string, free = 0) => Math.max(0, Number.parseFloat(padding) - free) * sharp;
  return {
    top: pixels(style.paddingTop),
    bottom: pixels(style.paddingBottom),
    left: pixels(style.paddingLeft, bar),
    right: pixels(style.paddingRight, bar),
  };
}
