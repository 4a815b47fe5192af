import { Event } from './event';
import { EventSource } from './eventSource';
import type { Handler } from './handler';
import { type Bitmap2D, ports } from './ports';
import { fonts } from './text/fonts';
import { type AtlasFile, Texture } from './texture';
import { timer } from './timers';

export type Kind = 'json' | 'atlas' | 'image' | 'sound' | 'font' | 'bytes' | 'scene' | 'text';

export interface LoadItem {
  url: string;
  type?: Kind;
}

/** What a loaded atlas file leaves behind; its frames are found under their own addresses. */
class Atlas {
  constructor(readonly pages: readonly Texture[]) {}

  get loaded(): boolean {
    return this.pages.every(page => page.loaded);
  }
}

type Done = (resource: unknown) => void;

interface Job {
  address: string;
  kind: Kind;
  priority: number;
  keep: boolean;
  tries: number;
  waiting: Done[];
}

const RETRIES = 3;
const RETRY_DELAY = 2000;
const MOST_AT_ONCE = 8;
/** The priority of files that are loaded ahead of time: all others go first. */
export const BACKGROUND = 4;

const endings: Record<string, Kind> = {
  json: 'json',
  ani: 'json',
  atlas: 'atlas',
  png: 'image',
  jpg: 'image',
  jpeg: 'image',
  webp: 'image',
  mp3: 'sound',
  ogg: 'sound',
  wav: 'sound',
  ttf: 'font',
  otf: 'font',
  woff2: 'font',
  scene: 'scene',
  txt: 'text',
  xml: 'text',
};

/** Loads, keeps and releases resources by their addresses. Raises `Event.LOAD_ERROR` with the address of one given up. */
class Loader extends EventSource {
  /** Relative addresses resolve against it; the names under which resources are kept do not contain it. */
  basePath = '';
  /** How many loads have ended, well or not. */
  ended = 0;

  private readonly resources = new Map<string, unknown>();
  private readonly textures = new Map<string, Texture>();
  private readonly jobs = new Map<string, Job>();
  private readonly queue: Job[] = [];
  private running = 0;

  /**
   * `complete` gets the resource of a single address, or nothing when it failed; of a list, whether all arrived.
   * `progress` gets the fraction that is finished. Priority 0 goes first, `BACKGROUND` last. No handler runs inside the call.
   */
  load(
    what: string | (string | LoadItem)[],
    complete: Handler | null = null,
    progress: Handler | null = null,
    type: Kind | null = null,
    priority = 1,
    cache = true,
    ignoreCache = false,
  ): void {
    const items = typeof what === 'string' ? [what] : what;
    let open = items.length;
    let missing = 0;
    if (open === 0) queueMicrotask(() => complete?.runWith(true));
    for (const item of items) {
      const { url, type: own = type } = typeof item === 'string' ? { url: item } : item;
      this.fetch(url, own ?? kindOf(url), priority, cache, ignoreCache, resource => {
        open--;
        if (resource === undefined) missing++;
        progress?.runWith((items.length - open) / items.length);
        if (open === 0) complete?.runWith(typeof what === 'string' ? resource : missing === 0);
      });
    }
  }

  /** Something is being loaded that is needed now. What has failed once may never come. */
  get busy(): boolean {
    for (const { priority, tries } of this.jobs.values()) if (priority < BACKGROUND && tries === 0) return true;
    return false;
  }

  /** The resource of an address, or null while it is not loaded. */
  get(address: string): any {
    const key = keyOf(address);
    const resource = this.resources.get(key);
    if (resource !== undefined) return resource;
    const texture = this.textures.get(key);
    return texture?.loaded ? texture : null;
  }

  put(address: string, value: unknown): void {
    this.resources.set(keyOf(address), value);
  }

  /** The one texture of an address, loaded or not. */
  texture(address: string): Texture {
    const key = keyOf(address);
    let texture = this.textures.get(key);
    if (texture === undefined) {
      texture = new Texture(key, wanted => this.fetch(wanted.address, 'image', 0, true, false));
      this.textures.set(key, texture);
    }
    return texture;
  }

  /** Asks anew for what the stage should show and was given up, as happens while the network is gone. */
  loadMissing(): void {
    for (const { address, loaded, users } of this.textures.values())
      if (users > 0 && !loaded) this.fetch(address, 'image', 0, true, false);
  }

  /** Gives up a load that is still going on. Those who wait for it go on without the resource. */
  cancel(address: string): void {
    const job = this.jobs.get(this.jobKey(address));
    // What the stage shows is loaded for others as well.
    if (job !== undefined && !this.textures.get(job.address)?.users) this.settle(job, undefined);
  }

  /** Frees the memory of a picture or of an atlas's pages. */
  releaseTexture(address: string): void {
    const key = keyOf(address);
    const resource = this.resources.get(key);
    if (resource instanceof Atlas) for (const page of resource.pages) page.release();
    else this.textures.get(key)?.release();
  }

  /** Forgets a resource wholly. */
  remove(address: string): void {
    this.releaseTexture(address);
    this.resources.delete(keyOf(address));
  }

  /** Every texture that was ever asked for. */
  allTextures(): Iterable<Texture> {
    return this.textures.values();
  }

  private fetch(address: string, kind: Kind, priority: number, keep: boolean, fresh: boolean, done?: Done): void {
    // All frames of one page wait for the same picture.
    const finish = done && (kind === 'image' ? (found: unknown) => done(found && this.texture(address)) : done);
    const known = fresh ? null : this.get(address);
    if (known !== null && !(known instanceof Atlas && !known.loaded)) {
      if (finish) queueMicrotask(() => finish(known));
      return;
    }
    const key = this.jobKey(address);
    let job = this.jobs.get(key);
    if (job === undefined) {
      job = { address: key, kind, priority, keep, tries: 0, waiting: [] };
      this.jobs.set(key, job);
      this.queue.push(job);
    }
    job.priority = Math.min(job.priority, priority);
    job.keep ||= keep;
    if (finish) job.waiting.push(finish);
    this.startNext();
  }

  private jobKey(address: string): string {
    const key = keyOf(address);
    return this.textures.get(key)?.page?.address ?? key;
  }

  private startNext(): void {
    while (this.running < MOST_AT_ONCE && this.queue.length > 0) {
      let next = 0;
      for (let i = 1; i < this.queue.length; i++) if (this.queue[i].priority < this.queue[next].priority) next = i;
      void this.run(this.queue.splice(next, 1)[0]);
    }
  }

  private async run(job: Job): Promise<void> {
    this.running++;
    let resource: unknown;
    try {
      resource = await this.read(job);
    } catch {
      resource = undefined;
    }
    this.running--;
    this.startNext();
    // Called off, or found in an atlas meanwhile.
    if (this.jobs.get(job.address) !== job) return;
    if (resource !== undefined) {
      this.settle(job, job.kind === 'image' ? this.texture(job.address).fill(resource as Bitmap2D) : resource);
    } else if (job.tries++ < RETRIES) {
      timer.after(RETRY_DELAY, this, this.retry, [job]);
    } else {
      this.settle(job, undefined);
      this.emit(Event.LOAD_ERROR, job.address);
    }
  }

  private retry(job: Job): void {
    if (this.jobs.get(job.address) !== job) return;
    this.queue.push(job);
    this.startNext();
  }

  private settle(job: Job, resource: unknown): void {
    this.jobs.delete(job.address);
    this.ended++;
    const queued = this.queue.indexOf(job);
    if (queued >= 0) this.queue.splice(queued, 1);
    if (resource !== undefined && job.keep && !(resource instanceof Texture)) this.resources.set(job.address, resource);
    // Each on its own: an error in one must not keep the others waiting.
    for (const done of job.waiting) queueMicrotask(() => done(resource));
  }

  private async read({ address, kind }: Job): Promise<unknown> {
    const place = this.locate(address);
    switch (kind) {
      case 'image':
        return ports.picture(place);
      case 'atlas':
        return this.readAtlas(address, JSON.parse((await ports.fetch(place, 'text')) as string));
      case 'json':
      case 'scene':
        return JSON.parse((await ports.fetch(place, 'text')) as string);
      case 'text':
        return ports.fetch(place, 'text');
      case 'font':
        return fonts.load(address, file => this.locate(file));
      default:
        return ports.fetch(place, 'bytes');
    }
  }

  private async readAtlas(address: string, file: AtlasFile): Promise<Atlas> {
    const folder = address.slice(0, address.lastIndexOf('/') + 1);
    const pages = await Promise.all(
      file.pages.map(async name => {
        const page = this.texture(folder + name);
        return page.loaded ? page : page.fill(await ports.picture(this.locate(page.address)));
      }),
    );
    const frames = address.slice(0, address.lastIndexOf('.'));
    for (const [name, frame] of Object.entries(file.frames)) {
      // An atlas may hold pictures from elsewhere, under their whole addresses.
      const texture = this.texture(name.startsWith('res/') ? name : `${frames}/${name}`);
      texture.cut(pages[frame.page], frame);
      // Somebody asked for it before the atlas was there, as for a file of its own.
      const asked = this.jobs.get(texture.address);
      if (asked !== undefined) this.settle(asked, texture);
    }
    return new Atlas(pages);
  }

  private locate(address: string): string {
    if (this.basePath === '' || /^([a-z]+:|\/)/i.test(address)) return address;
    return this.basePath.endsWith('/') ? this.basePath + address : `${this.basePath}/${address}`;
  }
}

function keyOf(address: string): string {
  return address.replace(/([^:])\/{2,}/g, '$1/');
}

function kindOf(address: string): Kind {
  const ending = /\.(\w+)(?:[?#].*)?$/.exec(address)?.[1].toLowerCase() ?? '';
  return endings[ending] ?? 'bytes';
}

export const loader = new Loader();

/** Bytes of the decoded pictures, and of those among them that have been drawn. */
export function textureMemory(): { cpu: number; gpu: number } {
  const memory = { cpu: 0, gpu: 0 };
  for (const { bitmap, lastShown } of loader.allTextures()) {
    if (bitmap === null) continue;
    const bytes = bitmap.width * bitmap.height * 4;
    memory.cpu += bytes;
    if (lastShown > 0) memory.gpu += bytes;
  }
  return memory;
}
