import { filesIn } from '../files';
import { inFile } from '../sources';

const written = /\.(tsx?|json|txt|csv)$/;

/** What any text may need: Latin, Chinese punctuation and signs, and the 3,755 commonest characters. */
function commonCharacters(): string {
  const chinese = new TextDecoder('gb2312');
  let found = '';
  for (let code = 0x20; code < 0x100; code++) found += String.fromCharCode(code);
  for (const [first, last] of [
    [0xa1, 0xa3],
    [0xb0, 0xd7],
  ]) {
    for (let row = first; row <= last; row++)
      for (let cell = 0xa1; cell <= 0xfe; cell++) found += chinese.decode(Uint8Array.of(row, cell));
  }
  return found.replace(/[\p{C}\ufffd]/gu, '');
}

/** Every character that the client's own texts use or that players commonly type, sorted. */
export async function charactersInUse(): Promise<string> {
  const found = new Set(commonCharacters());
  for (const folder of ['src', 'art', 'server'])
    for (const file of await filesIn(folder, written))
      for (const character of await inFile(file, 'characters', charactersIn)) found.add(character);
  return [...found].sort().join('');
}

const charactersIn = (text: string) => [...new Set(text.match(/[\u0100-\uffef]+/g)?.join(''))].join('');

/** The same characters with each Chinese one in all its traditional forms. */
export async function traditionalForms(characters: string): Promise<string> {
  const { Converter } = await import('opencc-js/t2cn');
  const simplify = Converter({ from: 't', to: 'cn' });
  const known = new Set(characters);
  let found = characters.replace(/[\u4e00-\u9fff]/g, '');
  for (let code = 0x4e00; code <= 0x9fff; code++) {
    const character = String.fromCharCode(code);
    if (known.has(simplify(character))) found += character;
  }
  return found;
}
