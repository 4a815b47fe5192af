const parsed = new Map<string, number>();

/** A colour as the graphics card reads it: a byte each, red lowest, alpha highest. Words that are no colour give none. */
export function colourOf(text: string): number {
  let colour = parsed.get(text);
  if (colour === undefined) parsed.set(text, (colour = parse(text)));
  return colour;
}

/** The alpha multiplied into the colour, as blending wants it. */
export function withAlpha(colour: number, alpha: number): number {
  const part = ((colour >>> 24) / 255) * alpha;
  const red = (colour & 255) * part;
  const green = ((colour >>> 8) & 255) * part;
  const blue = ((colour >>> 16) & 255) * part;
  return ((part * 255 + 0.5) << 24) | ((blue + 0.5) << 16) | ((green + 0.5) << 8) | (red + 0.5);
}

function parse(text: string): number {
  const hex = /^#([\da-f]{3,4}|[\da-f]{6}|[\da-f]{8})$/i.exec(text)?.[1];
  if (hex !== undefined) {
    const digits = hex.length < 6 ? hex.replace(/./g, '$&$&') : hex;
    const [red, green, blue, alpha = 255] = digits.match(/../g)!.map(byte => Number.parseInt(byte, 16));
    return bytes(red, green, blue, alpha);
  }
  const [red, green, blue, alpha = 1] = /^rgba?\(([^)]*)\)$/i.exec(text)?.[1].split(',').map(Number) ?? [0, 0, 0, 0];
  return bytes(red, green, blue, alpha * 255);
}

function bytes(red: number, green: number, blue: number, alpha: number): number {
  return ((alpha << 24) | (blue << 16) | (green << 8) | red) >>> 0;
}
