// Colour arithmetic; colours are 0xrrggbb.

/** Multiplies two colours, as a tint does. */
export function multiply(color: number, tint: number): number {
  if (tint === 0xffffff) return color;
  if (color === 0xffffff) return tint;
  const red = ((color >> 16) * (tint >> 16)) / 255;
  const green = (((color >> 8) & 255) * ((tint >> 8) & 255)) / 255;
  const blue = ((color & 255) * (tint & 255)) / 255;
  return (red << 16) | (green << 8) | blue;
}

/** Interpolates between two colours; `t` is 0 to 1. */
export function mix(from: number, to: number, t: number): number {
  if (from === to) return from;
  const part = (shift: number): number => {
    const start = (from >> shift) & 255;
    return start + (((to >> shift) & 255) - start) * t;
  };
  return (part(16) << 16) | (part(8) << 8) | part(0);
}
