export interface Art {
  /** Size in design units. */
  readonly width: number;
  readonly height: number;
  /** The picture at so many pixels per design unit. */
  svg(scale?: number): string;
}

// Gradients and clips that the picture being drawn refers to. Equal ones are shared, and numbering starts anew
// with every picture, so that the same picture is always the same text.
let defs: Map<string, string> | null = null;

/** Registers a definition (`markup` gets its id) and returns the reference to it. */
function define(markup: (id: string) => string): string {
  if (!defs) throw new Error('Gradients and clips belong to a picture: call this inside its drawing function');
  const key = markup('');
  let id = defs.get(key);
  if (!id) defs.set(key, (id = `d${defs.size}`));
  return `url(#${id})`;
}

function stops(colours: string[]): string {
  return colours.map((colour, i) => `<stop offset="${i / (colours.length - 1)}" stop-color="${colour}"/>`).join('');
}

/** Fill that runs from top to bottom. */
export const fade = (...colours: string[]) =>
  define(id => `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops(colours)}</linearGradient>`);

/** Fill from top to bottom with its colours at set heights, 0 to 1. */
export const bands = (...list: [height: number, colour: string, opacity?: number][]) =>
  define(
    id =>
      `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${list.map(([height, colour, opacity = 1]) => `<stop offset="${height}" stop-color="${colour}" stop-opacity="${opacity}"/>`).join('')}</linearGradient>`,
  );

/** Fill that runs from left to right. */
export const sweep = (...colours: string[]) => define(id => `<linearGradient id="${id}">${stops(colours)}</linearGradient>`);

/** Fill that runs from a point near the top outwards. */
export const glow = (inner: string, outer: string, radius = 0.75, y = 0.4) =>
  define(id => `<radialGradient id="${id}" cx=".5" cy="${y}" r="${radius}">${stops([inner, outer])}</radialGradient>`);

/** `content` cut to `shape`, an SVG element. */
export const clipped = (shape: string, content: string) =>
  `<g clip-path="${define(id => `<clipPath id="${id}">${shape}</clipPath>`)}">${content}</g>`;

export const at = (x: number, y: number, content: string, scale: number | string = 1, turn = 0) =>
  `<g transform="translate(${x} ${y})${turn ? ` rotate(${turn})` : ''}${scale === 1 ? '' : ` scale(${scale})`}">${content}</g>`;

/** A picture whose content is drawn only when asked for. */
export function picture(width: number, height: number, draw: () => string): Art {
  return {
    width,
    height,
    svg(scale = 1) {
      // Whole pixels: what an odd size lacks is added at the right and at the bottom.
      const w = Math.ceil(width * scale);
      const h = Math.ceil(height * scale);
      defs = new Map();
      try {
        const content = draw();
        const markup = [...defs].map(([key, id]) => key.replace('id=""', `id="${id}"`)).join('');
        return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${w / scale} ${h / scale}" width="${w}" height="${h}"><defs>${markup}</defs>${content}</svg>`;
      } finally {
        defs = null;
      }
    },
  };
}

/** Numbers from 0 to 1 that are the same for the same seed. */
export function random(seed: string): () => number {
  let state = 2166136261;
  for (const char of seed) state = Math.imul(state ^ char.charCodeAt(0), 16777619);
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let t = Math.imul(state ^ (state >>> 15), 1 | state);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
}

/** The member of a list that belongs to a seed. */
export const pick = <T>(list: readonly T[], seed: string): T => list[Math.floor(random(seed)() * list.length)];
