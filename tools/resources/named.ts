import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { filesIn, root } from '../files';

export interface Named {
  pictures: string[];
  atlases: string[];
  scenes: { scene: string; file: string }[];
}

/** The resources that scene files and the client's code name in full. */
export async function named(): Promise<Named> {
  const pictures = new Set<string>();
  const atlases = new Set<string>();
  const scenes = new Map<string, string>();
  const take = (address: string, file: string) => {
    if (/\.(png|jpg)$/.test(address)) pictures.add(address);
    else if (address.endsWith('.atlas')) atlases.add(address);
    else scenes.set(address.replace(/\.scene$/, '.json'), file);
  };
  const texts = [...(await filesIn('res/image/com/config', /\.json$/)), ...(await filesIn('src', /(?<!\.test|\.d)\.tsx?$/))];
  await Promise.all(
    texts.map(async file => {
      const text = await readFile(join(root, file), 'utf8');
      for (const [, address] of text.matchAll(/["'`]((?:res|assets)\/image\/[^"'`$<>{}\n]+\.(?:png|jpg|atlas|json|scene))["'`]/g))
        take(address, file);
      // A screen lists the atlases that it opens with by their short names.
      for (const [, list] of text.matchAll(/\bres\s*(?::[^=\n]*)?=\s*\[([^\]]*)\]/g))
        for (const [, name] of list.matchAll(/["'`]([\w/]+)["'`]/g))
          take(`res/image/${/^cn\//.test(name) ? '' : 'com/'}${name}.atlas`, file);
    }),
  );
  return { pictures: [...pictures], atlases: [...atlases], scenes: Array.from(scenes, ([scene, file]) => ({ scene, file })) };
}
