import { C } from './colours';

interface Style {
  anchor?: 'start' | 'middle' | 'end';
  /** Outline: colour and width. */
  line?: string;
  width?: number;
  spacing?: number;
}

/** Marks that are a picture by nature: camps, grades, digits of number strips. Words belong into scenes. */
export function letters(
  text: string,
  x: number,
  y: number,
  size: number,
  fill: string,
  { anchor = 'middle', line = C.ink, width = 0, spacing = 0 }: Style = {},
): string {
  const draw = (paint: string) =>
    `<text x="${x}" y="${y}" font-size="${size}" text-anchor="${anchor}" letter-spacing="${spacing}" ${paint}>${text}</text>`;
  return (
    (width ? draw(`fill="${line}" stroke="${line}" stroke-width="${width}" stroke-linejoin="round"`) : '') +
    draw(`fill="${fill}"`)
  );
}
