import { ImageSource } from 'pixi.js';
import { Event } from '../event';
import type { Texture } from '../texture';
import { frame } from './frame';

const sources = new Map<Texture, ImageSource>();

/** What the graphics memory holds of a picture's page, or will when it is drawn. Null while it is not loaded. */
export function sourceOf(page: Texture): ImageSource | null {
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
  const source = sources.get(this)!;
  (source.resource as ImageBitmap).close();
  source.destroy();
  sources.delete(this);
}

const viewer = {
  pictureChanged() {
    frame.wanted = true;
  },
};
const kept = new Set<Texture>();
const drawn = new Set<Texture>();

/** For pictures that no node on the stage keeps loaded: those of drawings and of masks that hang nowhere. */
export function keepWhileDrawn(picture: Texture): void {
  drawn.add(picture);
  if (kept.has(picture)) return;
  kept.add(picture);
  picture.show(viewer);
}

/** Called after each frame. */
export function letGoOfUndrawn(): void {
  for (const picture of kept)
    if (!drawn.has(picture)) {
      kept.delete(picture);
      picture.hide(viewer);
    }
  drawn.clear();
}
