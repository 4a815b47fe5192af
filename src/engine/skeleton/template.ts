import { Event } from '../event';
import { EventSource } from '../eventSource';
import type { Matrix } from '../geometry';
import { Handler } from '../handler';
import { loader } from '../loader';
import type { Texture, Viewer } from '../texture';
import { Pose } from './pose';
import { Rig, type SkeletonAnimation } from './rig';

const pose = new Pose();

/**
 * A skeleton file with its picture, loaded once for all the skeletons that show it. Raises `Event.LOADED` or
 * `Event.LOAD_ERROR`.
 */
export class SkeletonTemplate extends EventSource implements Viewer {
  path = '';
  /** Null before the file is there, and after `destroy`. */
  rig: Rig | null = null;
  /** Whether it may still become ready. */
  awaited = true;
  /** How many frames of a second `boneTransforms` tells. */
  readonly frameRate = 30;

  private picture: Texture | null = null;
  private readonly shown = new Set<Viewer>();
  private readonly keepers = new Set<Viewer>();
  private readonly transforms = new Map<string, Matrix[]>();

  load(path: string): this {
    this.path = path;
    this.awaited = true;
    loader.load([{ url: path, type: 'bytes' }, picturePath(path)], Handler.create(this, this.arrived));
    return this;
  }

  private arrived(all: boolean): void {
    // Destroyed meanwhile.
    if (!this.awaited) return;
    const bytes = loader.get(this.path);
    if (all && !bytes) {
      // Somebody released it just now.
      this.load(this.path);
      return;
    }
    this.awaited = false;
    try {
      if (all) this.rig = new Rig(bytes);
    } catch (error) {
      console.error(`${this.path} is no skeleton:`, error);
    }
    if (this.rig === null) {
      this.emit(Event.LOAD_ERROR, this.path);
      return;
    }
    this.picture = loader.texture(picturePath(this.path));
    if (this.shown.size > 0) this.picture.show(this);
    this.emit(Event.LOADED);
  }

  get loaded(): boolean {
    return this.rig !== null;
  }

  get animations(): readonly SkeletonAnimation[] {
    return this.rig?.animations ?? [];
  }

  animation(nameOrIndex: string | number): SkeletonAnimation | null {
    const { animations } = this;
    const found = typeof nameOrIndex === 'number' ? animations[nameOrIndex] : animations.find(each => each.name === nameOrIndex);
    return found ?? null;
  }

  /** Where a bone stands in the skeleton, for each frame of an animation. Empty when there is no such thing. */
  boneTransforms(animation: string | number, bone: string): readonly Matrix[] {
    const { rig } = this;
    const movement = this.animation(animation);
    const index = rig?.bones.indexOf(bone) ?? -1;
    if (rig === null || movement === null || index < 0) return [];
    const key = `${movement.name} ${bone}`;
    let list = this.transforms.get(key);
    if (list === undefined) {
      const count = Math.max(1, Math.round((movement.duration / 1000) * this.frameRate));
      list = Array.from({ length: count }, (_, frame) =>
        pose
          .take(rig, movement, (frame * 1000) / this.frameRate)
          .settle(rig)
          .bone(index),
      );
      this.transforms.set(key, list);
    }
    return list;
  }

  /** The page of all its parts, while it is loaded. */
  get page(): Texture | null {
    return this.picture?.loaded ? this.picture : null;
  }

  /** A skeleton on the stage: the picture is kept loaded for it. One that `keeps` needs the whole file. */
  show(viewer: Viewer, keeps = false): void {
    this.shown.add(viewer);
    if (keeps) this.keepers.add(viewer);
    this.picture?.show(this);
  }

  hide(viewer: Viewer): void {
    this.shown.delete(viewer);
    this.keepers.delete(viewer);
    if (this.shown.size === 0) this.picture?.hide(this);
  }

  get isKept(): boolean {
    return this.keepers.size > 0;
  }

  pictureChanged(): void {
    for (const viewer of this.shown) viewer.pictureChanged();
  }

  /** Frees what it holds. Skeletons that still use it show nothing. */
  destroy(): void {
    const { awaited } = this;
    this.awaited = false;
    this.rig = null;
    if (shared.get(this.path) === this) shared.delete(this.path);
    this.transforms.clear();
    this.picture?.hide(this);
    this.picture?.release();
    this.picture = null;
    this.pictureChanged();
    if (awaited) this.emit(Event.LOAD_ERROR, this.path);
  }
}

function picturePath(path: string): string {
  return path.replace(/\.\w+$/, '.png');
}

const shared = new Map<string, SkeletonTemplate>();
export const sharedTemplates: ReadonlyMap<string, SkeletonTemplate> = shared;

/** The template that all who name it by its path have in common, until somebody destroys it. */
export function sharedTemplate(path: string): SkeletonTemplate {
  let template = shared.get(path);
  if (template === undefined || (template.rig === null && !template.awaited)) {
    template = new SkeletonTemplate().load(path);
    shared.set(path, template);
  }
  return template;
}
