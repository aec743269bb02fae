/*
 * Loads the font into the document, then hands it to the engine.
 */
import font from 'virtual:font';
import { setFont } from '../src/engine/text/font';

export async function loadFont(): Promise<void> {
  document.fonts.add(await new FontFace(font.family, `url(${font.url})`, { weight: '100 900' }).load());
  setFont(font);
}
