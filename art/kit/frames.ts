/*
 * Builds the SVG strings for panels, buttons, badges, plates, cells and row cards, mainly from
 * rounded rectangles stacked back to front. The larger pieces are drawn from the origin at the
 * size given, so the caller places them. box is the common brick, and corners mirrors an ornament
 * drawn for the upper left into the other three. Insets are tied to stroke widths, because SVG
 * strokes lie half outside the path.
 */
import { C, darker, lighter } from './colours';
import { disc, light, line, shape } from './ink';
import { bands, fade, glow } from './picture';

export function box(
  x: number,
  y: number,
  w: number,
  h: number,
  r: number,
  fill: string,
  stroke = '',
  width = 2,
  extra = '',
): string {
  // An empty stroke drops both stroke attributes, so width has no effect without one. Extra goes
  // in as raw attributes.
  return `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="${fill}"${stroke && ` stroke="${stroke}" stroke-width="${width}"`}${extra && ` ${extra}`}/>`;
}

/** A plaque outline: its corners are cut inwards in quarter circles. */
export const plaque = (x: number, y: number, w: number, h: number, r: number) =>
  `M${x + r} ${y}H${x + w - r}A${r} ${r} 0 0 0 ${x + w} ${y + r}V${y + h - r}A${r} ${r} 0 0 0 ${x + w - r} ${y + h}H${x + r}A${r} ${r} 0 0 0 ${x} ${y + h - r}V${y + r}A${r} ${r} 0 0 0 ${x + r} ${y}Z`;

/** One piece of ornament, drawn for the upper left corner, in all four. */
export const corners = (x: number, y: number, w: number, h: number, content: string) =>
  [
    [x, y, 1, 1],
    [x + w, y, -1, 1],
    [x, y + h, 1, -1],
    [x + w, y + h, -1, -1],
  ]
    .map(([cx, cy, sx, sy]) => `<g transform="translate(${cx} ${cy}) scale(${sx} ${sy})">${content}</g>`)
    .join('');

const metal = () => fade('#ffeab0', '#e6b653', '#a9702a');

/** Lacquered wood around warm paper, gold mounts on the corners; the shadow takes the last 6 units. */
export function panel(w: number, h: number): string {
  // The shadow starts at y 7 and is height - 1 tall, so it ends exactly at h while the frame ends
  // 6 units above.
  const height = h - 6;
  // Turns 62 units into a share of the height, so the colour changes near the edges keep their
  // place on tall panels: a height of 310 gives stops at 0.2 and 0.8. The height must exceed 124,
  // or the two middle stops meet or swap.
  const edge = 62 / height;
  const mount =
    shape('M-1 44V12Q-1 -1 12 -1H44Q50 4 44 9H30Q24 9 24 15V18Q24 24 18 24H15Q9 24 9 30V44Q4 50 -1 44Z', metal(), 2.5) +
    line('M4 40V13Q4 4 13 4H40', '#fff6d6', 1.6, 0.8) +
    disc(13, 13, 4, C.red, 2);
  const fret = line('M20 50V20H50M28 44V28H44V36H36', C.paper3, 2, 0.75);
  return (
    box(1, 7, w - 2, height - 1, 20, '#000', '', 0, 'opacity=".35"') +
    box(
      1.5,
      1.5,
      w - 3,
      height - 3,
      19,
      bands([0, '#7d4c2e'], [edge, '#5d3723'], [1 - edge, '#4a2a1a'], [1, '#2f1a10']),
      C.ink,
      3,
    ) +
    box(5, 5, w - 10, height - 10, 15.5, 'none', C.gold2, 2) +
    box(6.5, 6, w - 13, height - 12, 14, 'none', '#fff', 1, 'opacity=".12"') +
    box(
      14,
      14,
      w - 28,
      height - 28,
      9,
      bands([0, '#f8edd3'], [edge, '#f6e9cb'], [1 - edge, '#ecd9b0'], [1, '#e6cf9f']),
      C.ink,
      2.5,
    ) +
    box(16, 16, w - 32, height - 32, 7.5, 'none', C.gold2, 1.6) +
    box(18, 17.5, w - 36, 5, 2.5, '#8a5a2a', '', 0, 'opacity=".16"') +
    corners(5, 5, w - 10, height - 10, fret) +
    corners(0, 0, w, height, `<g transform="translate(2 2)">${mount}</g>`)
  );
}

/**
 * The four values are unpacked by position in button and round, so their order matters; the tuple
 * type checks their number.
 */
const buttonTones = {
  red: ['#f0705a', '#cc3f31', '#96261d', '#4d0f0b'],
  wood: ['#a9774f', '#7a4e30', '#51301d', '#24150e'],
  jade: ['#86d3a6', '#4b9f72', '#2b6b4a', '#12331f'],
  gold: ['#ffe7a6', '#ecba52', '#b97f22', '#573607'],
  blue: ['#8cc4ec', '#4a86bd', '#2a557f', '#12283c'],
  purple: ['#d0a2ee', '#9259bd', '#5c3180', '#2c1440'],
  grey: ['#bcb6ac', '#8d867b', '#5f594f', '#2b2722'],
} satisfies Record<string, [light: string, base: string, deep: string, line: string]>;
export type ButtonTone = keyof typeof buttonTones;

/** Body of a button; the shadow takes the last 4 units. */
export function button(w: number, h: number, tone: ButtonTone = 'red', pressed = false): string {
  const [high, base, deep, edge] = buttonTones[tone];
  // A pressed button moves its face down by 3 while the shadow and the outer size stay. With h =
  // 60 the body covers y 0 to 56 at rest and 3 to 59 pressed, so the layout around it does not
  // shift.
  const y = pressed ? 3 : 0;
  const height = h - 4;
  // The first body box is filled with the edge colour and the face is laid on it, 2.5 units in at
  // the sides but 5.5 at the bottom, which gives the button a thick lower lip. Pressed, the face
  // drops its high tone and the gloss is left out.
  return (
    box(1, 5, w - 2, height - 1, 14, '#000', '', 0, 'opacity=".38"') +
    box(1.5, y + 1.5, w - 3, height - 3, 13, edge, edge, 3) +
    box(2.5, y + 2.5, w - 5, height - 8, 12, pressed ? fade(deep, base) : fade(high, base, deep)) +
    `<path d="${plaque(6, y + 6, w - 12, height - 15, 7)}" fill="none" stroke="${edge}" stroke-opacity=".45" stroke-width="3.5"/>` +
    `<path d="${plaque(6, y + 6, w - 12, height - 15, 7)}" fill="none" stroke="${tone === 'gold' ? '#fff6d0' : '#f3cf7e'}" stroke-width="2"/>` +
    corners(5, y + 5, w - 10, height - 13, `<circle cx="2.5" cy="2.5" r="1.9" fill="#f3cf7e"/>`) +
    (pressed
      ? ''
      : light(
          `M15 9.5H${w - 15}Q${w - 13} 14 ${w - 9.5} 15V${h * 0.38}Q${w / 2} ${h * 0.45} 9.5 ${h * 0.38}V15Q13 14 15 9.5Z`,
          0.17,
        ))
  );
}

/** A round button or badge, its edge 2 units inside the square. */
export function round(size: number, tone: ButtonTone | 'dark', content: string): string {
  const r = size / 2;
  // The dark tone is kept apart from buttonTones, so button cannot be given it. The fourth value,
  // the edge colour, is not needed here.
  const [high, base, deep] = tone === 'dark' ? ['#5a3a28', '#33201a', '#1c100b'] : buttonTones[tone];
  return (
    `<circle cx="${r}" cy="${r + 1.5}" r="${r - 2}" fill="#000" opacity=".35"/>` +
    disc(r, r - 0.5, r - 3, fade(high, base, deep), 3) +
    `<circle cx="${r}" cy="${r - 0.5}" r="${r - 6.5}" fill="none" stroke="${C.gold}" stroke-width="2"/>` +
    `<path d="M${r * 0.42} ${r * 0.78}A${r * 0.64} ${r * 0.64} 0 0 1 ${r * 1.58} ${r * 0.78}Q${r} ${r * 0.98} ${r * 0.42} ${r * 0.78}Z" fill="#fff" opacity=".16"/>` +
    content
  );
}

/** Dark plate with a gold line for names and values on pictures. */
export function plate(w: number, h: number, r: number): string {
  // The wider dark gold line goes under the thin bright one and shows as its rim.
  return (
    box(1, 1, w - 2, h - 2, r, fade('#3a251a', C.ink), '', 0, 'opacity=".9"') +
    box(1.5, 1.5, w - 3, h - 3, r - 0.5, 'none', C.gold3, 2.4) +
    box(2.2, 2.2, w - 4.4, h - 4.4, r - 1, 'none', C.gold2, 1.2)
  );
}

/** A lozenge, the small gold mark that ends lines and bands. */
export const lozenge = (x: number, y: number, r: number, fill: string = C.gold2) =>
  `<path d="M${x} ${y - r}L${x + r} ${y}L${x} ${y + r}L${x - r} ${y}Z" fill="${fill}"/>`;

/** Ground of a cell in the colours of a rarity. */
export function cell(size: number, [high, deep]: readonly [string, string]): string {
  const inner = size - 16;
  // Each box is smaller than the one before and leaves a ring of it: ink 2 units wide, then gold
  // and a dark line of 2.5 each. At size 96 the coloured ground is 82 wide. The gloss ends at 0.3
  // of the size at the sides and dips to 0.38 in the middle, halfway to its control at 0.46.
  return (
    box(0, 0, size, size, 12, C.ink) +
    box(2, 2, size - 4, size - 4, 10.5, fade('#ffeab8', C.gold, C.gold2)) +
    box(4.5, 4.5, size - 9, size - 9, 8.5, darker(deep, 0.45)) +
    box(7, 7, size - 14, size - 14, 7, glow(lighter(high, 0.22), deep, 0.85, 0.34)) +
    `<path d="M8 ${15}Q8 8 15 8H${size - 15}Q${size - 8} 8 ${size - 8} 15V${size * 0.3}Q${size / 2} ${size * 0.46} 8 ${size * 0.3}Z" fill="#fff" opacity=".15"/>` +
    box(8, 8, inner, inner, 6.5, 'none', lighter(high, 0.35), 1.4, 'opacity=".6"') +
    corners(7, 7, size - 14, size - 14, line('M2.5 15V2.5H15', '#fff3cf', 1.6, 0.55))
  );
}

/** The card of a row, 80 px wide and high, to be stretched between borders of 24 px. */
export const rowCard = (
  [high, base, deep]: readonly [high: string, base: string, deep: string],
  edge: string = C.paper3,
  ornament: string = C.gold2,
) =>
  box(2, 5, 76, 74, 12, '#6b4a28', '', 0, 'opacity=".28"') +
  box(1, 1, 78, 75, 12, bands([0, high], [0.4, base], [1, deep]), edge, 1.8) +
  corners(5, 5, 70, 67, line('M1 11V5Q1 1 5 1H11', ornament, 1.6, 0.7));
