import { Entries } from '../src/engine/entries';
import type { Art } from './kit/picture';

type Names<P extends string> = P extends `${string}{${infer Name}}${infer Rest}`
  ? (Name extends `${infer Word}:${string}` ? Word : Name) | Names<Rest>
  : never;

/** Whether a name stands for any text. A rule for any folder serves what is named in full. */
type IsOpen<P> = P extends `**${string}`
  ? false
  : P extends `${string}{${infer Name}}${infer Rest}`
    ? Name extends `${string}:${string}`
      ? IsOpen<Rest>
      : true
    : false;

type Ids = () => Iterable<string | number>;

interface Rule {
  pattern: string;
  test: RegExp;
  draw(values: Record<string, string>, address: string): Art;
  ids?: Ids;
  /** The folder that its pictures lie in or below, as far as it is fixed. */
  folder: string;
  /** The file that states it. */
  source: string;
}

const rules = new Entries<string, Rule>();
/** Those that may know the pictures of a folder, the most specific first. */
const byFolder = new Map<string, Rule[]>();
let source = 'art/index.ts';

/** Rules that are added from now on belong to this file. */
export function statedIn(file: string): void {
  source = file;
}

/**
 * Says how the pictures of an address pattern look. Addresses stand below res/image/, unless they begin with res/ or assets/.
 * `{name}` is any text, `{name:a|b}` and `{name:1-6}` are closed lists, and `**` at the start is any folder.
 * `ids` are the values of the one open name that the game's own world has: the build for players holds these, and what
 * scenes and code name in full.
 */
export function rule<const P extends string>(
  pattern: P,
  draw: (values: Record<Names<P>, string>, address: string) => Art,
  ...[ids]: IsOpen<P> extends true ? [ids: Ids] : []
): void {
  const expression = pattern
    .split(/(\*\*\/|\{[^}]+\})/)
    .map(part => {
      if (part === '**/') return '(?:.+/)?';
      if (!part.startsWith('{')) return plain(part);
      const [name, list] = part.slice(1, -1).split(':');
      return `(?<${name}>${list === undefined ? '[^/]+' : choices(list).map(plain).join('|')})`;
    })
    .join('');
  const folder = /^[^{*]*\/|^/.exec(pattern)![0];
  rules.enter(pattern.replace(/\{\w+/g, '{'), { pattern, test: new RegExp(`^${expression}$`), draw, ids, folder, source });
  byFolder.clear();
}

const further: string[] = [];

/**
 * The build for players holds these, too: numbers of a feature's own, for a rule that stands elsewhere, as in
 * `wanted('com/skill/{icon:201-206}.png')`.
 */
export function wanted(pattern: string): void {
  further.push(pattern);
}

const animations = new Map<string, { interval: number; frames: string[] }>();

/**
 * States an .ani file and the pictures that take turns in it, as in
 * `animation('com/bear/walk.ani', 'com/bear/walk/{frame:1-8}.png', 80, frame => …)`. Each is shown for `interval` ms.
 */
export function animation(file: string, pictures: string, interval: number, draw: (frame: number, count: number) => Art): void {
  const frames = expand(pictures).map(whole);
  rule(pictures as `${string}{frame:1}.png`, ({ frame }) => draw(Number(frame), frames.length));
  animations.set(whole(file), { interval, frames });
}

/** By the address of the .ani file. */
export const statedAnimations = () => animations;

const files = new Entries<string, () => Uint8Array>();

/**
 * States a file that is no picture, such as that of a map, by its whole address: `file('res/map/7/7.dat', () => bytes)`. The
 * build makes it, so that one source may tell both the file and its pictures.
 */
export function file(address: string, make: () => Uint8Array): void {
  files.enter(address, make);
}

export const statedFiles = (): ReadonlyMap<string, () => Uint8Array> => files;

const atlases = new Entries<string, () => Iterable<string>>();

/**
 * States an atlas by its whole address, and the whole addresses of its pictures. It spares the client hundreds of files that it needs
 * together. Each picture may lie in several such atlases.
 */
export function atlas(address: string, members: () => Iterable<string>): void {
  atlases.enter(address, members);
}

export const statedAtlases = (): ReadonlyMap<string, () => Iterable<string>> => atlases;

/** For an open name whose pictures are all named in full by scenes and code. */
export const namedInFull = () => [];

export const upTo = (count: number) => Array.from({ length: count }, (_, i) => i + 1);

const plain = (text: string) => text.replace(/[.+*?^$()[\]\\|]/g, '\\$&');

function choices(list: string): string[] {
  return list.split('|').flatMap(part => {
    const range = /^(\d+)-(\d+)$/.exec(part);
    if (!range) return part;
    const first = Number(range[1]);
    return Array.from({ length: Number(range[2]) - first + 1 }, (_, i) => String(first + i));
  });
}

/** A rule for any folder yields to those for one; then the longer fixed text wins, then the closed list. */
function weight({ pattern }: Rule): number {
  const fixed = pattern.replace(/\{[^}]+\}|\*\*/g, '').length;
  return fixed * 2 + (/\{[^}:]+\}/.test(pattern) ? 0 : 1) - (pattern.startsWith('**') ? 1000 : 0);
}

export interface Found {
  art: Art;
  /** The file name is a bare number that an open pattern took: one of thousands, and no part of an atlas. */
  numbered: boolean;
  /** Nothing but a rule for any folder knows it. */
  general: boolean;
  /** The file whose code draws it. */
  source: string;
}

function rulesFor(address: string): Rule[] {
  const folder = address.slice(0, address.lastIndexOf('/') + 1);
  let found = byFolder.get(folder);
  if (!found) {
    found = [...rules.values()].filter(rule => folder.startsWith(rule.folder)).sort((a, b) => weight(b) - weight(a));
    byFolder.set(folder, found);
  }
  return found;
}

export function find(address: string): Found {
  for (const { pattern, test, draw, source } of rulesFor(address)) {
    const match = test.exec(address);
    if (match)
      return {
        art: draw({ ...match.groups }, address),
        numbered: /\{[^}:]+\}\.\w+$/.test(pattern) && /\/\d+\.\w+$/.test(address),
        general: pattern.startsWith('**'),
        source,
      };
  }
  throw new Error(`Pictures are .png or .jpg files: ${address}`);
}

/** Rules leave out where most pictures lie. */
const whole = (address: string) => (/^(?:res|assets)\//.test(address) ? address : `res/image/${address}`);

/** Every address that the rules name in full. */
export function namedAddresses(): string[] {
  return [...rules.values()]
    .map(({ pattern }) => pattern)
    .filter(pattern => !/\*\*|\{[^}:]+\}/.test(pattern))
    .flatMap(expand)
    .map(whole);
}

/** Every address of the thousands that differ by a number, as far as the rules know their numbers. */
export function numberedAddresses(): string[] {
  const own = [...rules.values()].flatMap(({ pattern, ids }) =>
    ids ? Array.from(ids(), id => pattern.replace(/\{[^}:]+\}/, String(id))) : [],
  );
  return [...own, ...further].flatMap(expand).map(whole);
}

function expand(pattern: string): string[] {
  const part = /\{\w+:([^}]*)\}/.exec(pattern);
  return part ? choices(part[1]).flatMap(choice => expand(pattern.replace(part[0], choice))) : [pattern];
}
