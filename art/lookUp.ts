import { type Found, find } from './rules';

/** Folders of pictures with words in them, beside the Chinese one. */
export const languages = ['tw', 'us', 'vi', 'kr', 'ru', 'en'];
const translated = new RegExp(`^(?:${languages.join('|')})/`);

const found = new Map<string, Found>();

/** The picture of an address, like `res/image/com/equipment/101.png`. Its size is known without drawing it. */
export const artFor = (address: string) => lookUp(address).art;

/** The file whose code draws a picture, be it through what it imports. */
export const sourceOf = (address: string) => lookUp(address).source;

/** Whether only its name tells how a picture may look. */
export const isGuessed = (address: string) => lookUp(address).general;

function lookUp(address: string): Found {
  const short = address.replace(/^res\/image\//, '');
  let result = found.get(short);
  if (!result) {
    result = find(short);
    // A language without a picture of its own has the Chinese one.
    if (result.general && translated.test(short)) result = find(short.replace(translated, 'cn/'));
    found.set(short, result);
  }
  return result;
}

/** The atlas that holds a picture; none for large pictures, photographs and the thousands addressed by number. */
export function atlasOf(address: string): string | null {
  const { art, numbered } = lookUp(address);
  const single = !address.startsWith('res/image/') || numbered || art.width > 512 || art.height > 512 || address.endsWith('.jpg');
  return single ? null : address.replace(/\/[^/]+$/, '.atlas');
}
