import { C } from './colours';

/** A filled form with the ink outline that everything painted has. */
export const shape = (d: string, fill: string, width = 4) =>
  `<path d="${d}" fill="${fill}" stroke="${C.ink}" stroke-width="${width}" stroke-linejoin="round" stroke-linecap="round"/>`;

export const disc = (x: number, y: number, r: number, fill: string, width = 4) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" stroke="${C.ink}" stroke-width="${width}"/>`;

/** A line without outline, for detail and ornament. */
export const line = (d: string, colour: string, width = 3, opacity = 1) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linejoin="round" stroke-linecap="round"${opacity < 1 ? ` stroke-opacity="${opacity}"` : ''}/>`;

/** A line with outline: poles, cords, handles. */
export const rod = (d: string, colour: string, width = 5, outline = 6) =>
  line(d, C.ink, width + outline) + line(d, colour, width);

/** Light from above, or shade, laid over a form. */
export const light = (d: string, opacity = 0.35, colour = '#fff') =>
  `<path d="${d}" fill="${colour}" fill-opacity="${opacity}"/>`;

export const shadow = (x: number, y: number, rx: number, ry: number, opacity = 0.28) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="#000" fill-opacity="${opacity}"/>`;
