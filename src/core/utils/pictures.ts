import { Handler, type Picture, type Texture, timer } from '../../engine';
import { Global } from '../Global';
import { LangManager } from '../LangManager';
import { MassLoader } from '../MassLoader';

/** The picture that each node asked for last. Earlier ones that arrive later are ignored. */
const wanted = new WeakMap<Picture, string>();

/** Heads are few and come back often: they stay until the next one is there, and in memory. */
const isHead = (path: string) => path.includes('image/com/head/');

/** Shows a picture once it is loaded, and nothing meanwhile. Of several asked for one node the last one stays. */
export function loadImage(node: Picture, path: string, handler?: Handler | null): void {
  wanted.set(node, path);
  if (node.skin === path && node.picture?.loaded) {
    handler?.run();
    return;
  }
  if (!isHead(path)) node.skin = '';
  if (!path) return;
  // The handler also runs if the picture does not exist.
  load(node, path, 2, () => {
    node.skin = path;
    handler?.run();
  });
}

/** The same for a picture with words in it. The handler gets the node and the texture, and only if there is one. */
export function loadLangImage(node: Picture, path: string, handler?: Handler | null): void {
  if (!path) return;
  const address = LangManager.getPath(path);
  wanted.set(node, address);
  node.skin = '';
  load(node, address, undefined, () => onLangLoaded(node, address, handler));
}

/** Shows a picture that has arrived, if the node still wants it. */
export function onLangLoaded(node: Picture, path: string, handler?: Handler | null): void {
  const texture = MassLoader.getRes(path);
  if (!texture || wanted.get(node) !== path) return;
  node.skin = path;
  handler?.runWith(node, texture);
}

function load(node: Picture, path: string, priority: number | undefined, show: () => void): void {
  if (MassLoader.getRes(path)) {
    show();
    return;
  }
  const loaded = (texture?: Texture) => {
    if (texture) Global.resource[path] = 1;
    if (node.destroyed) return;
    if (wanted.get(node) === path) show();
    // Another node may be about to show it.
    else if (!isHead(path)) timer.after(1, MassLoader, MassLoader.clearTextureRes, [path]);
  };
  MassLoader.load(path, Handler.create(null, loaded), null, 'image', priority);
}

export function setItemIcon(node: Picture, icon: number | string): void {
  loadImage(node, `res/image/com/equipment/${icon}.png`);
}

/** Stars come in tiers: up to 5, up to 9, then one for each. */
export function getHeroStarSkin(stars: number): string {
  const tier = stars < 6 ? '' : stars < 10 ? 2 : stars - 7;
  return `res/image/com/grid/image_xingxing${tier}.png`;
}

/** The file ending of a battlefield's pictures. */
export function getMapBg(_mapId: number): string {
  return '.jpg';
}
