/** The house style: colours, frames and type of every scene. */

export const colours = {
  ink: '#24150e',
  text: '#4a2c1a',
  soft: '#6f4c30',
  cream: '#fff4d8',
  gold: '#7a4d0e',
  red: '#a82a20',
  jade: '#1f6340',
  blue: '#2c5a88',
} as const;

export type Colour = keyof typeof colours | `#${string}`;

export const colourOf = (colour: Colour): string => colours[colour as keyof typeof colours] ?? colour;

/** How texts look by what they stand on. */
export interface Tone {
  text: string;
  soft: string;
  /** Colour of the outline that texts need on wood and pictures. */
  line?: string;
  size?: number;
  bold?: boolean;
}

const onPaper: Tone = { text: colours.text, soft: colours.soft };
export const onWood: Tone = { text: colours.cream, soft: '#e0c796', line: colours.ink };
const onRed: Tone = { text: colours.cream, soft: colours.cream, line: '#5a120e' };

export interface GroundStyle {
  src: string;
  sizeGrid: string;
  tone: Tone;
  /** Top, right, bottom, left. */
  padding: [number, number, number, number];
  /** How far it goes on below: tall phones show more than the page there. */
  below?: number;
  /** What is drawn along its lower edge, behind all that stands on it. */
  foot?: { src: string; height: number };
}

export const grounds = {
  dialog: { src: 'ui/dialog.png', sizeGrid: '62,62,68,62', tone: onPaper, padding: [64, 42, 40, 42] },
  title: { src: 'ui/title.png', sizeGrid: '0,110,0,110', tone: onRed, padding: [0, 70, 4, 70] },
  footbar: { src: 'ui/footbar.png', sizeGrid: '16,20,16,20', tone: onWood, padding: [18, 24, 18, 24], below: 160 },
  heading: { src: 'ui/heading.png', sizeGrid: '0,90,0,90', tone: onPaper, padding: [0, 90, 0, 90] },
  field: { src: 'ui/field.png', sizeGrid: '20,20,20,20', tone: onPaper, padding: [6, 18, 6, 18] },
  track: { src: 'ui/track.png', sizeGrid: '0,12,0,12', tone: onWood, padding: [0, 0, 0, 0] },
  paper: { src: 'ui/paper.png', sizeGrid: '26,26,30,26', tone: onPaper, padding: [20, 20, 20, 20] },
  sheet: {
    src: 'ui/sheet.png',
    sizeGrid: '40,40,20,40',
    tone: onPaper,
    padding: [30, 30, 30, 30],
    below: 160,
    foot: { src: 'ui/hills.png', height: 480 },
  },
  inset: { src: 'ui/inset.png', sizeGrid: '16,16,16,16', tone: onPaper, padding: [12, 16, 12, 16] },
  row: { src: 'ui/row.png', sizeGrid: '24,24,28,24', tone: onPaper, padding: [14, 16, 14, 16] },
  plate: { src: 'ui/plate.png', sizeGrid: '18,18,18,18', tone: onWood, padding: [10, 18, 10, 18] },
  pill: { src: 'ui/pill.png', sizeGrid: '0,30,0,30', tone: onWood, padding: [6, 24, 6, 24] },
} satisfies Record<string, GroundStyle>;

export type Ground = keyof typeof grounds;

export const textKinds = {
  title: { size: 34, bold: true },
  heading: { size: 28, bold: true },
  body: { size: 24, bold: false },
  note: { size: 22, bold: false },
} as const;

export type TextKind = keyof typeof textKinds;

export { type ButtonKind, buttonKinds } from '../../src/ui/widgets/buttonKinds';

export type BarKind = 'jade' | 'red' | 'gold' | 'blue';

/** The ground of a bar; its filling has `$bar` before the ending. */
export const trackOf = (kind: BarKind) => (kind === 'jade' ? 'ui/track.png' : `ui/track-${kind}.png`);
