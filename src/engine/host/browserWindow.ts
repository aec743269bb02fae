// Fits the game to the window. In a window wider than the design, the game is centred.
import { DESIGN_HEIGHT, DESIGN_WIDTH, type Edges, screen } from '../screen';

/** Maximum device pixels per CSS pixel. More are hardly visible, and slow on weak phones. */
const MAX_PIXEL_RATIO = 2;
/** The same for devices that are too slow. */
const LOW_PIXEL_RATIO = 1.5;

/** Returns a function that lowers or restores the resolution. Each change redraws all letters. */
export function fitScreen(canvas: HTMLCanvasElement): (isSoft: boolean) => void {
  const probe = document.createElement('div');
  const edge = (side: string) => `env(safe-area-inset-${side}, 0px)`;
  probe.style.cssText = `position:fixed;visibility:hidden;padding:${['top', 'right', 'bottom', 'left'].map(edge).join(' ')}`;
  document.body.append(probe);

  let sharpest = MAX_PIXEL_RATIO;
  let fitted = 0;
  const fitNow = () => {
    const { innerWidth, innerHeight, devicePixelRatio } = window;
    if (innerWidth === 0 || innerHeight === 0) return;
    // Some phones reduce the window's height for the keyboard; the game keeps its size behind it.
    if (innerWidth === fitted && document.activeElement instanceof HTMLInputElement) return;
    fitted = innerWidth;
    const width = Math.min(innerWidth, (innerHeight * DESIGN_WIDTH) / DESIGN_HEIGHT);
    const sharp = Math.min(devicePixelRatio, sharpest);
    resize(canvas, Math.round(width * sharp), Math.round(innerHeight * sharp));
    // Aligned to device pixels, or everything would blur.
    const left = Math.floor(((innerWidth - width) / 2) * devicePixelRatio) / devicePixelRatio;
    Object.assign(canvas.style, {
      left: `${left}px`,
      margin: '0',
      width: `${canvas.width / sharp}px`,
      height: `${canvas.height / sharp}px`,
    });
    screen.fit(canvas.width, canvas.height, safeAreaOf(probe, sharp, (innerWidth - width) / 2));
  };
  window.addEventListener('resize', fitNow);
  fitNow();
  return (isSoft) => {
    sharpest = isSoft ? LOW_PIXEL_RATIO : MAX_PIXEL_RATIO;
    fitNow();
  };
}

/** In some browsers, setting a canvas's size clears it even if the size is the same. */
function resize(canvas: HTMLCanvasElement, width: number, height: number): void {
  if (canvas.width !== width) canvas.width = width;
  if (canvas.height !== height) canvas.height = height;
}

/** Safe area in canvas pixels. A bar beside the game (`bar`) covers the unsafe part first. */
function safeAreaOf(probe: HTMLElement, sharp: number, bar: number): Edges {
  const style = getComputedStyle(probe);
  const pixels = (padding: string, free = 0) => Math.max(0, Number.parseFloat(padding) - free) * sharp;
  return {
    top: pixels(style.paddingTop),
    bottom: pixels(style.paddingBottom),
    left: pixels(style.paddingLeft, bar),
    right: pixels(style.paddingRight, bar),
  };
}
