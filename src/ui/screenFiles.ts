import { LangManager, MassLoader } from '../core';
import { BACKGROUND, Handler, type SceneFile, type SceneNode } from '../engine';

/** The address of what a screen lists: a file, or an atlas by its short name. */
export function addressOf(name: string): string {
  if (!name.includes('.')) name = `res/image/${name.includes('cn/') ? '' : 'com/'}${name}.atlas`;
  return /\.(atlas|png|jpg)$/.test(name) ? translated(name) : name;
}

/**
 * Loads files, and all that the scenes among them name. `done` learns whether every scene is there; a missing picture
 * is asked for again when it is shown.
 */
export function loadFiles(addresses: string[], done: (complete: boolean) => void, priority = 0): void {
  const loaded = () => {
    const scenes: (SceneFile | null)[] = addresses.filter(name => name.endsWith('.json')).map(MassLoader.getRes);
    if (scenes.includes(null)) return done(false);
    const named = new Set<string>();
    for (const scene of scenes) {
      if (!LangManager.checkChinese()) translatePictures(scene!.child);
      for (const name of scene!.loadList ?? []) named.add(addressOf(name.replace('.scene', '.json')));
    }
    if (named.size > 0) loadFiles([...named], done, priority);
    else done(true);
  };
  MassLoader.load(addresses, Handler.create(null, loaded), null, null, priority);
}

/** For what is going to be needed soon. */
export function loadInBackground(addresses: string[]): void {
  loadFiles(addresses, () => {}, BACKGROUND);
}

/** "res/image/com/bag/a.jpg" goes under "bag", and "res/image/cn/bag/a.png" under "cn/bag" with its address in this language. */
export function picturesByFolder(addresses: string[]): Record<string, string[]> {
  const folders: Record<string, string[]> = {};
  for (const address of addresses) {
    const short = address.replace('res/image/', '').replace(/^com\//, '');
    const end = short.lastIndexOf('/');
    if (end < 0) folders[short] ??= [];
    else (folders[short.slice(0, end)] ??= []).push(translated(address));
  }
  return folders;
}

/** Pictures with words in them lie in a folder for each language. */
function translated(address: string): string {
  return LangManager.checkChinese() ? address : address.replace('cn/', `${LangManager.getAssetsLang()}/`);
}

export function translatePictures(nodes: SceneNode[] = []): void {
  for (const { props, child } of nodes) {
    for (const name of ['skin', 'texture']) if (props[name]) props[name] = translated(props[name]);
    translatePictures(child);
  }
}
