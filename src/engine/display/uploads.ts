import { ImageSource, type TextureSource } from 'pixi.js';
import { Event } from '../event';
import type { Texture } from '../texture';

const sources = new Map<Texture, TextureSource>();

/** What the graphics memory holds of a picture, or will when it is drawn. Null while the picture is not loaded. */
export function sourceOf(picture: Texture): TextureSource | null {
  const page = picture.page ?? picture;
  let source = sources.get(page);
  if (source === undefined) {
    if (!page.bitmap?.source) return null;
    source = new ImageSource({ resource: page.bitmap.source as ImageBitmap });
    sources.set(page, source);
    page.hook(Event.CHANGE, page, drop);
  }
  return source;
}

/** The bitmap went or was replaced. */
function drop(this: Texture): void {
  this.unhook(Event.CHANGE, this, drop);
  sources.get(this)?.destroy();
  sources.delete(this);
}
