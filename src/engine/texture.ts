import { clock } from './clock';
import { Event } from './event';
import { EventSource } from './eventSource';
import { Rect } from './geometry';
import type { Bitmap2D } from './ports';

/** Whatever shows a texture, or waits for its size. */
export interface Viewer {
  pictureChanged(): void;
}

/**
 * A picture of its own or a frame of an atlas page. There is one for each address; it lives on, empty, when its bitmap
 * is released. `Event.CHANGE` comes whenever the bitmap arrived or went.
 */
export class Texture extends EventSource implements Viewer {
  /** The natural size, with the margins that were trimmed. */
  width = 0;
  height = 0;
  /** What the page holds of the picture, and where that part belongs in the natural size. */
  readonly frame = new Rect();
  offsetX = 0;
  offsetY = 0;
  /** The picture that an atlas frame is a part of. */
  page: Texture | null = null;
  bitmap: Bitmap2D | null = null;
  /** Grows whenever the bitmap arrives or goes. */
  version = 0;

  private readonly viewers = new Set<Viewer>();
  private readonly waiting = new Set<Viewer>();
  private left = 0;

  constructor(
    readonly address: string,
    private readonly request: (texture: Texture) => void,
  ) {
    super();
  }

  /** Pixels for each design unit: the pictures that we draw ourselves are finer. Nothing else needs to know. */
  private get density(): number {
    return /^(res\/(image|map|cave)|assets\/image)\//.test(this.address) ? 1.5 : 1;
  }

  get loaded(): boolean {
    return (this.page ?? this).bitmap !== null;
  }

  /** How many show it on the stage. */
  get users(): number {
    return this.viewers.size;
  }

  /** The step in which it was last on the stage; 0 if it never was. */
  get lastShown(): number {
    return this.viewers.size > 0 ? clock.step : this.left;
  }

  /** Loads the texture if its size is not known yet, and tells the viewer when it is. */
  prepare(viewer: Viewer): void {
    if (this.width > 0) return;
    this.waiting.add(viewer);
    this.request(this);
  }

  /** The viewer is on the stage: from now on the bitmap is kept, and loaded whenever it is missing. */
  show(viewer: Viewer): void {
    this.viewers.add(viewer);
    this.page?.show(this);
    if (!this.loaded) this.request(this);
  }

  /** The viewer has left the stage, or shows something else. */
  hide(viewer: Viewer): void {
    this.waiting.delete(viewer);
    if (!this.viewers.delete(viewer) || this.viewers.size > 0) return;
    this.left = clock.step;
    this.page?.hide(this);
  }

  /** Frees the bitmap, unless it is on the stage: it would have to be loaded again at once. */
  release(): void {
    if (this.page !== null) this.page.release();
    else if (this.bitmap !== null && this.viewers.size === 0) this.fill(null);
  }

  fill(bitmap: Bitmap2D | null): this {
    this.bitmap = bitmap;
    if (bitmap !== null) {
      this.width = this.frame.width = Math.floor(bitmap.width / this.density);
      this.height = this.frame.height = Math.floor(bitmap.height / this.density);
    }
    this.pictureChanged();
    return this;
  }

  /** Makes this the frame of an atlas page, whatever it was before. */
  cut(page: Texture, frame: AtlasFrame): void {
    this.page?.hide(this);
    this.page = page;
    this.bitmap = null;
    this.frame.x = frame.x;
    this.frame.y = frame.y;
    this.frame.width = frame.w;
    this.frame.height = frame.h;
    this.offsetX = frame.ox;
    this.offsetY = frame.oy;
    this.width = frame.sw;
    this.height = frame.sh;
    if (this.viewers.size > 0) page.show(this);
    this.pictureChanged();
  }

  /** The bitmap, be it the page's, arrived or went. */
  pictureChanged(): void {
    this.version++;
    const told = new Set([...this.waiting, ...this.viewers]);
    if (this.width > 0) this.waiting.clear();
    for (const viewer of told) viewer.pictureChanged();
    this.emit(Event.CHANGE);
  }
}

/** One picture of an atlas file: place and size on the page, offset in and size of the untrimmed picture. */
export interface AtlasFrame {
  page: number;
  x: number;
  y: number;
  w: number;
  h: number;
  ox: number;
  oy: number;
  sw: number;
  sh: number;
}

export interface AtlasFile {
  pages: string[];
  frames: Record<string, AtlasFrame>;
}
