/*
 * Collects resource addresses by searching the text of scene files and client code. `addressesIn`
 * finds the addresses in one text, and `named` sorts them by file ending into pictures, atlases
 * and scenes. Sets and a map drop repeats across files.
 */
import { filesIn } from '../files';
import { inFile } from '../sources';

export interface Named {
  pictures: string[];
  atlases: string[];
  scenes: { scene: string; file: string }[];
}

/** The resources that scene files and the client's code name in full. */
export async function named(): Promise<Named> {
  const pictures = new Set<string>();
  const atlases = new Set<string>();
  // A scene named in several files keeps the last one read.
  const scenes = new Map<string, string>();
  const take = (address: string, file: string) => {
    if (/\.(png|jpg)$/.test(address)) pictures.add(address);
    else if (address.endsWith('.atlas')) atlases.add(address);
    else scenes.set(address.replace(/\.scene$/, '.json'), file);
  };
  const texts = [...(await filesIn('res/image/com/config', /\.json$/)), ...(await filesIn('src', /(?<!\.test|\.d)\.tsx?$/))];
  for (const file of texts) for (const address of await inFile(file, 'addresses', addressesIn)) take(address, file);
  return { pictures: [...pictures], atlases: [...atlases], scenes: Array.from(scenes, ([scene, file]) => ({ scene, file })) };
}

/**
 * A quoted address with `$` or braces in it is passed over, since its final form cannot be read
 * from the text. A short name `a/b` becomes `res/image/com/a/b.atlas`.
 */
function addressesIn(text: string): string[] {
  const found = [...text.matchAll(/["'`]((?:res|assets)\/image\/[^"'`$<>{}\n]+\.(?:png|jpg|atlas|json|scene))["'`]/g)].map(
    ([, address]) => address,
  );
  // A screen lists the atlases that it opens with by their short names.
  for (const [, list] of text.matchAll(/\bres\s*(?::[^=\n]*)?=\s*\[([^\]]*)\]/g))
    for (const [, name] of list.matchAll(/["'`]([\w/]+)["'`]/g))
      found.push(`res/image/${/^cn\//.test(name) ? '' : 'com/'}${name}.atlas`);
  return found;
}
