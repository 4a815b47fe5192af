import { artFor } from '../../art';
import { Label } from '../../src/engine';
import type { Size } from './sizes';

/** The address under which the engine knows a picture. */
export const addressOf = (src: string) => `res/image/${/^(cn|com)\//.test(src) ? '' : 'com/'}${src}`;

/** Natural size of a picture, `states` of which lie one above the other. */
export function pictureSize(address: string, states = 1): Size {
  const { width, height } = artFor(address);
  return { width, height: height / states };
}

const sizes = new Map<string, Size>();

/** Size of a text as the engine will measure it. One that code will write still has the height of a line. */
export function textSize({ text, ...look }: Partial<Label>, width?: number): Size {
  const key = [text, look.fontSize, look.bold, look.stroke, look.leading, look.wordWrap && width].join();
  let size = sizes.get(key);
  if (!size) {
    const label = Object.assign(new Label(text || '国'), look);
    if (look.wordWrap) label.width = width;
    size = { width: text ? Math.ceil(label.textWidth) : 0, height: Math.ceil(label.height) };
    sizes.set(key, size);
  }
  return size;
}
