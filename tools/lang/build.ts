import { filesIn, place, readJson } from '../files';
import { hashOf, inFile } from '../sources';
import { textsInUse } from './texts';

/** Chinese in other characters is made, not written. */
const converted = { tw: 'twp', hk: 'hk' } as const;
/** The client calls itself "us" where it speaks English to the world. */
const written: Record<string, string> = { us: 'en', en: 'en', vi: 'vi', kr: 'kr', ru: 'ru' };

type Texts = Record<string, string>;

/** Writes the language tables. What a table lacks is shown in Chinese. */
export async function buildLang(): Promise<void> {
  const sources = [...(await textsInUse()).keys()];
  const write = (code: string, lang: Texts) => place(`res/image/${code}/${code}.json`, JSON.stringify({ lang, svr: {} }));
  for (const [code, to] of Object.entries(converted)) {
    const known = await traditional(to, sources);
    await write(
      code,
      tableOf(sources, source => known[source]),
    );
  }
  for (const [code, language] of Object.entries(written)) {
    const texts = await translations(language);
    // Patterns without a word, as "{1}({2})", are spaced in other ways.
    const wordless = Object.keys(texts).filter(source => !/\p{Script=Han}/u.test(source));
    await write(
      code,
      tableOf([...sources, ...wordless], source => texts[source]),
    );
  }
}

/** The converter takes its time: each text passes it once. */
async function traditional(to: 'twp' | 'hk', sources: string[]): Promise<Texts> {
  const store = `.cache/${to}-${await inFile('package-lock.json', 'hash', hashOf)}.json`;
  const known = readJson(store) as Texts;
  const fresh = sources.filter(source => !(source in known));
  if (fresh.length > 0) {
    const { Converter } = await import('opencc-js/cn2t');
    const convert = Converter({ from: 'cn', to });
    for (const source of fresh) known[source] = convert(source);
    await place(store, JSON.stringify(known));
  }
  return known;
}

/** Patterns are looked up with their line breaks, whole texts without them. */
export function tableOf(sources: Iterable<string>, translate: (source: string) => string | undefined): Texts {
  const table: Texts = {};
  for (const source of sources) {
    const text = translate(source);
    if (text && text !== source) table[source] = table[source.replaceAll('\n', '')] = text;
  }
  return table;
}

/** What each folder says in a language, as `lang.en.json`. All say a text in the same words. */
export async function translations(language: string): Promise<Texts> {
  const own = new RegExp(`/lang\\.${language}\\.json$`);
  const found = [...(await filesIn('src', own)), ...(await filesIn('server', own))];
  const all: Texts = {};
  for (const file of found) {
    const texts: Texts = await inFile(file, 'json', JSON.parse);
    for (const [source, text] of Object.entries(texts)) {
      if ((all[source] ??= text) !== text) throw new Error(`${file}: ${source} is "${all[source]}" elsewhere, not "${text}"`);
    }
  }
  return all;
}
