import type { Piece, TextLook } from './textLayout';

// Whatever does not match is text. Markup comes from the server and from players: it never reaches the page.
const tags = /<(\/?)(span|font|b|u|br|a)((?:\s+[\w-]+\s*=\s*(?:"[^"]*"|'[^']*'|[^\s"'<>]+))*)\s*\/?>/gi;
const attributes = /([\w-]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'<>]+))/g;

const entities: Record<string, string> = {
  nbsp: '\u00a0',
  lt: '<',
  gt: '>',
  amp: '&',
  quot: '"',
  apos: "'",
  ldquo: '“',
  rdquo: '”',
  lsquo: '‘',
  rsquo: '’',
  hellip: '…',
  mdash: '—',
  ndash: '–',
  middot: '·',
  bull: '•',
  copy: '©',
};

/** Cuts marked-up text into pieces of one look each. Tags left open reach to the end; a closing tag without a partner does nothing. */
export function parseMarkup(markup: string, look: TextLook): Piece[] {
  const pieces: Piece[] = [];
  const open: { tag: string; outer: TextLook }[] = [];
  const add = (text: string) => pieces.push({ text, look });
  let from = 0;
  for (const match of markup.matchAll(tags)) {
    const [whole, closing, name, words] = match;
    const tag = name.toLowerCase();
    add(decodeEntities(markup.slice(from, match.index)));
    from = match.index + whole.length;
    if (tag === 'br') add('\n');
    else if (!closing) {
      open.push({ tag, outer: look });
      look = { ...look };
      if (tag === 'b') look.bold = true;
      if (tag === 'u' || tag === 'a') look.underline = true;
      for (const [, key, double, single, bare] of words.matchAll(attributes))
        setLook(look, key, decodeEntities(double ?? single ?? bare));
    } else {
      const partner = open.findLastIndex(each => each.tag === tag);
      if (partner >= 0) look = open.splice(partner)[0].outer;
    }
  }
  add(decodeEntities(markup.slice(from)));
  return pieces;
}

/** Makes a text show as it is inside markup. */
export function escapeMarkup(text: string): string {
  return text.replace(/[&<>"']/g, character => `&#${character.charCodeAt(0)};`);
}

/** Style properties and bare attributes share their names, with or without hyphens. */
function setLook(look: TextLook, key: string, value: string): void {
  value = value.trim();
  switch (key.toLowerCase().replaceAll('-', '')) {
    case 'style':
      for (const part of value.split(';')) {
        const colon = part.indexOf(':');
        if (colon > 0) setLook(look, part.slice(0, colon).trim(), part.slice(colon + 1));
      }
      break;
    case 'color':
      if (value) look.color = value;
      break;
    case 'size':
    case 'fontsize':
      look.size = Number.parseFloat(value) || look.size;
      break;
    case 'fontweight':
      look.bold = value === 'bold' || Number(value) >= 600;
      break;
    case 'textdecoration':
      look.underline = value === 'underline';
      break;
    case 'href':
      look.link = value;
      break;
  }
}

export function decodeEntities(text: string): string {
  if (!text.includes('&')) return text;
  return text.replace(/&(?:#(\d{1,6})|#x([\da-f]{1,5})|(\w+));/gi, (whole, decimal, hex, name) => {
    if (name !== undefined) return entities[name.toLowerCase()] ?? whole;
    return String.fromCodePoint(decimal ? Number(decimal) : Number.parseInt(hex, 16));
  });
}
