import { C, clipped, darker, light, line, shape } from '../../kit';
import type { Look } from './look';

export const moods = ['calm', 'shut', 'fierce', 'hurt'] as const;
export type Mood = (typeof moods)[number];

function outline({ woman, jaw }: Look): string {
  const skull = 'Q-32-67 0-67Q32-67 33-34';
  if (woman) return `M-32-34${skull}Q34 2 ${12 + jaw * 3} 15Q${2 + jaw * 2} 22-${10 + jaw * 3} 15Q-34 2-32-34Z`;
  if (jaw < 0.35) return `M-33-34${skull}Q36 2 18 14Q0 22-18 14Q-36 2-33-34Z`;
  if (jaw < 0.7) return `M-33-34${skull}Q36 4 23 14Q2 22-21 14Q-36 4-33-34Z`;
  return `M-33-34${skull}Q35 8 15 19Q1 26-13 19Q-35 8-33-34Z`;
}

/** The bare head, chin a little below (0, 0). */
export function head(look: Look): string {
  const { skin, mark, dress } = look;
  const isCivil = dress === 'robe' || dress === 'plain';
  const form = outline(look);
  const shade = darker(skin, 0.22);
  return (
    shape('M-27-19Q-39-24-38-12Q-36-2-27-5Z', skin) +
    shape(form, skin) +
    clipped(
      `<path d="${form}"/>`,
      light('M-40-70H-20Q-28-20-16 2Q-4 16 24 14L10 30H-40Z', 0.35, shade) +
        light('M-40-44Q0-30 40-46V-36Q0-20-40-34Z', 0.28, shade) +
        (mark > 0.9 ? line('M20-30l6 20', '#a8442f', 3.5) : '') +
        (mark < 0.12 ? (look.woman ? blossom : isCivil ? '' : warPaint) : ''),
    ) +
    `<ellipse cx="-14" cy="0" rx="7" ry="3.6" fill="#e2705a" fill-opacity="${look.woman ? 0.5 : 0.3}"/>` +
    `<ellipse cx="25" cy="0" rx="4" ry="3.2" fill="#e2705a" fill-opacity="${look.woman ? 0.45 : 0.25}"/>` +
    line('M11-3q4 1 4-2', darker(skin, 0.4), 2.4)
  );
}

const blossom = [0, 72, 144, 216, 288]
  .map(turn => `<ellipse transform="translate(8-33) rotate(${turn})" cy="-3" rx="1.7" ry="2.6" fill="${C.red}"/>`)
  .join('');
const warPaint = line('M-15 2L3-1M16-1L28 1', '#b8402e', 5, 0.85);

/** Eyes and brows. */
export function eyes(look: Look, mood: Mood): string {
  return eye(look, mood, -4, 1) + eye(look, mood, 19, 0.88) + brow(look, mood, -5, -1) + brow(look, mood, 20, 1);
}

function eye({ woman, eyes: style }: Look, mood: Mood, x: number, width: number): string {
  const at = (content: string) => `<g transform="translate(${x}-12) scale(${width} 1)">${content}</g>`;
  const outside = x < 8 ? -1 : 1;
  const lash = (y: number, width: number) => line(`M${outside * 7} ${y}l${outside * 4.5}-3`, C.ink, width);
  if (mood === 'shut') return at(line('M-7-1Q0 5 7-1', C.ink, 3.4) + (woman ? lash(-1, 2.4) : ''));
  if (mood === 'hurt') return at(line(`M${outside * 6}-6L${-outside * 5} 0L${outside * 6} 6`, C.ink, 3.6));
  const fierce = mood === 'fierce';
  const shine = '<circle cx="2" cy="-3" r="2.1" fill="#fff"/>';
  if (woman) {
    const iris = ['#6b3a24', '#3d5a3a', '#4a3a6e', '#7a3a2a'][Math.floor(style * 4)];
    return at(
      `<ellipse rx="6" ry="${fierce ? 6.5 : 8}" fill="${C.ink}"/><ellipse cy="2.4" rx="4.2" ry="4.2" fill="${iris}"/>${shine}<circle cx="-2" cy="3.4" r="1.2" fill="#fff" fill-opacity=".8"/>${line(`M-8-${fierce ? 4 : 6}Q0-${fierce ? 8 : 11} 8-${fierce ? 3 : 6}`, C.ink, 3)}${lash(-6, 2.6)}`,
    );
  }
  if (style < 0.4) return at(`<ellipse rx="5" ry="${fierce ? 5 : 6.6}" fill="${C.ink}"/>${shine}`);
  if (style < 0.7)
    return at(
      `<ellipse rx="7" ry="${fierce ? 5.4 : 7}" fill="#fff" stroke="${C.ink}" stroke-width="2.6"/><ellipse cx="1.4" cy=".4" rx="3.8" ry="${fierce ? 4 : 4.8}" fill="${C.ink}"/><circle cx="2.8" cy="-1.8" r="1.5" fill="#fff"/>${line('M-8-4Q0-9 8-4', C.ink, 3)}`,
    );
  // Long eyes that rise to the outside.
  return at(
    `<path d="M-9-3Q-1-8 9-1Q2 5-4 3.5Q-8 1-9-3Z" fill="#fff" stroke="${C.ink}" stroke-width="2.4" stroke-linejoin="round"/><circle cx="1" cy="-1" r="3.6" fill="${C.ink}"/><circle cx="2.2" cy="-2.2" r="1.2" fill="#fff"/>${line('M-10-4Q-1-9 9-1', C.ink, 3)}`,
  );
}

function brow({ woman, brows, hair }: Look, mood: Mood, x: number, side: number): string {
  const down = mood === 'fierce' ? 5 : mood === 'hurt' ? -4 : woman ? -1 : brows * 4 - 1;
  const thick = woman ? 2.8 : 4 + brows * 3.5;
  const y = mood === 'fierce' ? -23 : -27;
  // The inner end sinks in anger and rises in pain.
  const inner = y + down * 0.9;
  const outer = y - down * 0.5;
  const [left, right] = side < 0 ? [outer, inner] : [inner, outer];
  return line(`M${x - 8} ${left}Q${x} ${y - 5} ${x + 8} ${right}`, hair, thick);
}

export const mouths = ['calm', 'open', 'teeth'] as const;

export function mouth({ woman, beard }: Look, kind: (typeof mouths)[number]): string {
  const lip = beard === 'full' || beard === 'long' || beard === 'wild' ? '#e6a184' : C.ink;
  if (kind === 'open')
    return `<path d="M4 3Q11 0 18 3Q17 13 11 13Q5 13 4 3Z" fill="#7a2018" stroke="${C.ink}" stroke-width="2.6" stroke-linejoin="round"/><path d="M7 9.6Q11 7.6 15 9.6Q14 12 11 12Q8 12 7 9.6Z" fill="#e07a68"/>`;
  if (kind === 'teeth')
    return `<path d="M4 4H18L16.5 10H5.5Z" fill="#fff" stroke="${C.ink}" stroke-width="2.6" stroke-linejoin="round"/><path d="M5 7H17" stroke="${C.ink}" stroke-width="1.4"/>`;
  return woman ? line('M7 6q4 3 8-.5', '#b23a35', 3.2) : line('M6 5q6 3.4 11-.4', lip, 3);
}

/** What lies on the chin; it hangs from (6, 4). */
export function beard({ beard: kind, hair }: Look): { fixed: string; hanging?: string; length: number } {
  const dark = darker(hair, 0.35);
  const moustache = shape('M11 1Q2-4-6 6Q3 6 11 4.5Q19 6 28 5Q20-4 11 1Z', hair, 2.6);
  switch (kind) {
    case 'none':
      return { fixed: '', length: 0 };
    case 'moustache':
      return { fixed: moustache, length: 0 };
    case 'goatee':
      return { fixed: moustache, hanging: shape('M-6 6Q0 3 7 6Q7 18 1 30Q-6 20-6 6Z', hair, 3), length: 26 };
    case 'full':
      return {
        fixed:
          shape('M-32-14Q-24 4-10 3Q4-5 16 1Q28 3 33-14Q38 16 17 27Q2 33-13 26Q-33 15-32-14Z', hair) +
          line('M-14 18Q-4 24 4 22M18 18Q12 23 8 23', dark, 2.4),
        length: 0,
      };
    case 'wild':
      return {
        fixed:
          shape(
            'M-33-20Q-24 3-10 3Q4-5 16 1Q28 3 34-20L42-10L37-6L44 6L34 7L37 20L24 18L22 31L11 23L3 34L-5 24L-15 30L-18 18L-32 20L-30 8L-43 6L-36-6L-42-12Z',
            hair,
          ) + line('M-16 12L-20 20M2 20V27M20 12L26 16', dark, 2.4),
        length: 0,
      };
    case 'long':
      return {
        fixed: shape('M-32-14Q-24 4-10 3Q4-5 16 1Q28 3 33-14Q36 12 20 20H-14Q-33 12-32-14Z', hair),
        hanging:
          shape('M-24 2Q-2-6 24 2Q25 24 10 50Q3 62-2 50Q-20 26-24 2Z', hair) +
          line('M-8 14Q-4 32 0 44M9 14Q7 30 4 40', dark, 2.4),
        length: 54,
      };
  }
}
