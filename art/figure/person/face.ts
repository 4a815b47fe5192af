/*
 * Draws a head in layers for the caller to stack: skull and skin from head, then eyes with brows
 * and coverings, mouth and beard. They share coordinates with the chin near (0, 0), and the face
 * is turned slightly to the right: the eyes sit at x -4 and 19, the mouth around 11. Marks are
 * split over two tables, one read by head and one by eyes, so a mark shows only if the function
 * that owns it is called. Without a list of marks, head goes by the number in mark instead.
 */
import { C, clipped, darker, light, line, mix, shape } from '../../kit';
import type { Face, Look, Mark } from './look';

/**
 * The type below is derived from this list, so a mood is added here. An eye asks for shut, hurt
 * and fierce by name and would draw any other mood as calm.
 */
export const moods = ['calm', 'shut', 'fierce', 'hurt'] as const;
export type Mood = (typeof moods)[number];

/** From the ears down: what makes a head broad, long or old. */
const chins: Record<Face, string> = {
  round: 'Q36 2 18 14Q0 22-18 14Q-36 2-33-34Z',
  square: 'Q36 4 23 14Q2 22-21 14Q-36 4-33-34Z',
  pointed: 'Q35 8 15 19Q1 26-13 19Q-35 8-33-34Z',
  broad: 'Q45-4 36 14Q28 25 3 25Q-24 25-34 14Q-43-4-33-34Z',
  long: 'Q33-2 27 16Q22 31 4 32Q-14 31-21 17Q-32 0-33-34Z',
  chubby: 'Q49-12 38 8Q26 22 3 21Q-22 22-36 8Q-46-12-33-34Z',
  gaunt: 'Q35-18 27-6Q28 14 14 25Q4 30-8 24Q-24 12-26-6Q-34-18-33-34Z',
};

/**
 * Skull and chin are two halves of one path. The skull ends at (33, -34), so an entry of chins has
 * to continue from that point and close at (-33, -34), or the cheek gets a kink.
 */
function outline({ woman, jaw, face }: Look): string {
  const skull = 'Q-32-67 0-67Q32-67 33-34';
  // A woman without a set face has one soft chin that widens with jaw: from -10 to 12 at 0, from
  // -13 to 15 at 1. A set face wins over this.
  if (woman && !face) return `M-32-34${skull}Q34 2 ${12 + jaw * 3} 15Q${2 + jaw * 2} 22-${10 + jaw * 3} 15Q-34 2-32-34Z`;
  // Without a set face, jaw chooses among three: 0.2 is round, 0.35 already square, 0.7 already
  // pointed. The other chins are reached only through face.
  return `M-33-34${skull}${chins[face ?? (jaw < 0.35 ? 'round' : jaw < 0.7 ? 'square' : 'pointed')]}`;
}

/** The bare head, chin a little below (0, 0). */
export function head(look: Look): string {
  // The default only spares the loop a check. Whether a list was given is asked of look.marks
  // itself, and an empty list counts as given: it yields a face without any marks, whereas a
  // missing one lets mark decide, with a scar above 0.9 and paint or blossom below 0.12.
  const { skin, mark, dress, marks = [] } = look;
  // Keeps war paint off people in robes or plain coats when mark decides. A woman gets the blossom
  // whatever she wears.
  const isCivil = dress === 'robe' || dress === 'plain';
  const form = outline(look);
  // Used for the shadows on the left and under the brow. Marks follow them inside the clip, and
  // names that skinMarks doesn't know add nothing, since eyes draws those. Cheeks and nose come
  // last and therefore lie on top of a painted mask too.
  const shade = darker(skin, 0.22);
  return (
    shape('M-27-19Q-39-24-38-12Q-36-2-27-5Z', skin) +
    shape(form, skin) +
    clipped(
      `<path d="${form}"/>`,
      light('M-40-70H-20Q-28-20-16 2Q-4 16 24 14L10 30H-40Z', 0.35, shade) +
        light('M-40-44Q0-30 40-46V-36Q0-20-40-34Z', 0.28, shade) +
        (look.marks
          ? marks.map(each => skinMarks[each]?.(look) ?? '').join('')
          : (mark > 0.9 ? line('M20-30l6 20', '#a8442f', 3.5) : '') +
            (mark < 0.12 ? (look.woman ? blossom : isCivil ? '' : warPaint) : '')),
    ) +
    `<ellipse cx="-14" cy="0" rx="7" ry="3.6" fill="#e2705a" fill-opacity="${look.woman ? 0.5 : 0.3}"/>` +
    `<ellipse cx="25" cy="0" rx="4" ry="3.2" fill="#e2705a" fill-opacity="${look.woman ? 0.45 : 0.25}"/>` +
    line('M11-3q4 1 4-2', darker(skin, 0.4), 2.4)
  );
}

/**
 * Five petals, 72 degrees apart, around (8, -33) on the forehead. Built once when the module
 * loads, as nothing in it depends on the Look.
 */
const blossom = [0, 72, 144, 216, 288]
  .map(turn => `<ellipse transform="translate(8-33) rotate(${turn})" cy="-3" rx="1.7" ry="2.6" fill="${C.red}"/>`)
  .join('');
/** What is on the skin; what lies over the eyes comes with them. */
const skinMarks: Partial<Record<Mark, (look: Look) => string>> = {
  blossom: () => blossom,
  // A dark stroke with a narrower light one on top, so the scar gets an edge on any skin.
  scar: ({ skin }) => line('M26-42L16 2', darker(skin, 0.42), 5) + line('M26-42L16 2', '#e58a78', 2.2),
  paint: () => warPaint,
  wrinkles: ({ skin }) => line('M-16-38Q0-43 16-39M-12-46Q2-50 16-47M-18-2Q-15 4-17 9M27-4Q25 2 27 6', darker(skin, 0.34), 2.4),
  // The heights alternate between -1 and 3. The gap from -9 to 24 is left for the nose.
  freckles: ({ skin }) =>
    [-20, -14, -9, 24, 29]
      .map((x, i) => `<circle cx="${x}" cy="${-1 + (i % 2) * 4}" r="1.9" fill="${darker(skin, 0.4)}"/>`)
      .join(''),
  // A dark veil over the lower face that reaches below the chin; the clip in head gives it the
  // shape of the jaw.
  stubble: ({ skin }) => light('M-34 0Q-14 6 2 0Q20-2 34-6L28 24H-26Z', 0.3, darker(skin, 0.6)),
  /** The painted face of the stage. */
  mask: ({ accent }) =>
    light('M-40-70H40V30H-40Z', 1, '#fdf6ea') +
    light('M-2-70H12Q6-40 10-24Q4-18 0-24Q4-40-2-70Z', 1, accent) +
    light('M-26-26Q-10-36 6-20Q0-2-16-2Q-30-6-26-26ZM10-20Q22-34 36-24Q36-6 24-2Q12-4 10-20Z', 1, '#2b1c22') +
    light('M-34 4Q-22 0-14 10L-18 26H-38ZM36 2Q26 2 22 12L24 26H40Z', 1, accent),
  /** Flames of ink, as sorcerers bear them. */
  runes: ({ accent }) => line('M-22-2Q-18 6-22 14M-15-1Q-12 4-14 10M26-1Q30 5 27 11M4-60V-44M-1-54Q4-48 9-54', accent, 3.4),
  /** An eye that sees what the others don't. */
  third: ({ accent }) =>
    `${shape('M5-56Q13-46 5-34Q-3-46 5-56Z', '#fff4d8', 2.4)}<circle cx="5" cy="-45" r="3.4" fill="${accent}"/>`,
  tears: ({ accent }) => line('M-8-3V12M20-3V10', accent, 4),
};
/** What covers a part of the face, whatever it does. */
const covers: Partial<Record<Mark, (look: Look) => string>> = {
  // The strap goes first and vanishes under the patch. The patch lies over the eye at x = 19 and
  // ends below the brow, which stays in sight.
  patch: () => line('M-37-34L36-2', C.ink, 4.4) + shape('M10-23Q20-27 30-20Q32-6 21-1Q10-4 10-23Z', '#2b2028', 3),
  // The lenses have the same middles as the eyes, (-4, -12) and (19, -12), and have to move along
  // with them. The right one is smaller, like the eye behind it, and the thin white fill lets that
  // eye show through.
  glasses: ({ trim }) =>
    [-4, 19]
      .map(
        x =>
          `<circle cx="${x}" cy="-12" r="${x < 0 ? 11 : 10}" fill="#fff" fill-opacity=".24" stroke="${C.ink}" stroke-width="5"/><circle cx="${x}" cy="-12" r="${x < 0 ? 11 : 10}" fill="none" stroke="${trim}" stroke-width="2"/>`,
      )
      .join('') + line('M-15-14L-32-18M7-13H9', C.ink, 3),
  /** A cloth over nose and mouth. */
  veil: ({ accent, trim }) =>
    shape('M-34-12Q2 0 35-14Q38 14 8 36Q-28 20-34-12Z', accent, 3.4) +
    line('M-33-9Q2 4 34-11', trim, 3) +
    line('M-8 4Q0 18 6 30M14 3Q14 16 10 28', darker(accent, 0.3), 2.4),
  /** Half of a mask, in metal. */
  half: ({ trim }) =>
    shape('M4-50Q36-50 36-20Q34-2 20 0Q8-2 6-16Q2-30 4-50Z', trim, 3.2) +
    shape('M12-14Q20-22 30-15Q22-8 12-14Z', '#2b1c22', 2.2) +
    line('M14-40Q24-42 30-34', darker(trim, 0.35), 2.6),
  // Drawn together with the eyes and not by mouth, so they stay the same whether the mouth is open
  // or closed.
  fangs: () =>
    light('M5 6L8 14L11 7Z', 1) + light('M14 7L16.5 14L19 6Z', 1) + line('M5 6L8 14L11 7M14 7L16.5 14L19 6', C.ink, 1.6),
  // Covers the small nose line that head has drawn. The red is mixed with the skin, so it suits
  // any complexion.
  nose: ({ skin }) =>
    `<ellipse cx="12" cy="-3" rx="8" ry="7" fill="${mix(skin, '#d8503c', 0.55)}" stroke="${C.ink}" stroke-width="2.8"/>` +
    light('M11-7q4-1 5 2z', 0.7),
  smoke: ({ accent }) => line('M27 4Q38 2 42-6', C.ink, 6) + line('M27 4Q38 2 42-6', accent, 2.6),
};
/**
 * Stands below the code that uses it. That works because head and skinMarks read it inside
 * functions, which run after the module has loaded; read directly while the table is built, it
 * would throw.
 */
const warPaint = line('M-15 2L3-1M16-1L28 1', '#b8402e', 5, 0.85);

/** Eyes and brows, and what lies over them. */
export function eyes(look: Look, mood: Mood): string {
  // A serene face keeps its eyes closed as long as it is calm, but opens them in anger. Only the
  // lids are replaced: the brows below still get the real mood.
  const lids = look.temper === 'serene' && mood === 'calm' ? 'shut' : mood;
  const over = (look.marks ?? []).map(mark => covers[mark]?.(look) ?? '').join('');
  // The coverings have to come last to lie over eyes and brows. The right eye is narrowed to 0.88,
  // as it is on the far side of the turned head.
  return eye(look, lids, -4, 1) + eye(look, lids, 19, 0.88) + brow(look, mood, -5, -1) + brow(look, mood, 20, 1) + over;
}

function eye({ woman, eyes: style, temper, gaze, skin }: Look, mood: Mood, x: number, width: number): string {
  const size = temper === 'wide' ? 1.2 : 1;
  // Everything in an eye is drawn around (0, 0) and placed here. For a wide temper the right eye
  // is scaled by 0.88 * 1.2 = 1.056 across and 1.2 in height.
  const at = (content: string) => `<g transform="translate(${x}-12) scale(${width * size} ${size})">${content}</g>`;
  // Tells the two eyes apart by their place, -4 or 19. The sign turns lashes and the pained wedge
  // outwards, so an eye must stay on its side of 8.
  const outside = x < 8 ? -1 : 1;
  const lash = (y: number, width: number) => line(`M${outside * 7} ${y}l${outside * 4.5}-3`, C.ink, width);
  // Shut and hurt are settled before anything else, so temper's lid, gaze and style have no say in
  // them.
  if (mood === 'shut') return at(line('M-7-1Q0 5 7-1', C.ink, 3.4) + (woman ? lash(-1, 2.4) : ''));
  // A wedge with its point towards the nose: > on the left, < on the right.
  if (mood === 'hurt') return at(line(`M${outside * 6}-6L${-outside * 5} 0L${outside * 6} 6`, C.ink, 3.6));
  const fierce = mood === 'fierce';
  const shine = '<circle cx="2" cy="-3" r="2.1" fill="#fff"/>';
  // A heavy lid, for those who are tired or think their part.
  const lid = (temper === 'weary' || temper === 'sly') && !fierce;
  // A flap in the colour of the skin over the upper part of the eye, with an ink line along its
  // edge. It hides what is below it, so it has to follow the iris in the markup.
  const half = lid ? light('M-11-12H11V-2.5Q0-4.5-11-2.5Z', 1, skin) + line('M-8.5-2.5Q0-4.5 8.5-2.5', C.ink, 3.2) : '';
  // A gaze colour fills the whole eye and overrules both the woman's eyes and the styles below.
  if (gaze)
    return at(
      `<path d="M-9-2Q0-10 9-3Q4 6-3 5Q-8 3-9-2Z" fill="${gaze}" stroke="${C.ink}" stroke-width="3" stroke-linejoin="round"/><circle cx="1" cy="-1.5" r="2" fill="#fff"/>${half}`,
    );
  if (woman) {
    // The style picks one of four: 0.3 * 4 = 1.2 gives index 1. It has to be at least 0 and below
    // 1, because 1 would ask for a fifth colour.
    const iris = ['#6b3a24', '#3d5a3a', '#4a3a6e', '#7a3a2a'][Math.floor(style * 4)];
    return at(
      `<ellipse rx="6" ry="${fierce ? 6.5 : 8}" fill="${C.ink}"/><ellipse cy="2.4" rx="4.2" ry="4.2" fill="${iris}"/>${shine}<circle cx="-2" cy="3.4" r="1.2" fill="#fff" fill-opacity=".8"/>${lid ? half : line(`M-8-${fierce ? 4 : 6}Q0-${fierce ? 8 : 11} 8-${fierce ? 3 : 6}`, C.ink, 3)}${lash(lid ? -3 : -6, 2.6)}`,
    );
  }
  // For the others style chooses the form: below 0.4 a dark dot, below 0.7 a round white eye with
  // a pupil, else a long one. Anger flattens the first two, the round one from 7 to 5.4.
  if (style < 0.4) return at(`<ellipse rx="5" ry="${fierce ? 5 : 6.6}" fill="${C.ink}"/>${shine}${half}`);
  if (style < 0.7)
    return at(
      `<ellipse rx="7" ry="${fierce ? 5.4 : 7}" fill="#fff" stroke="${C.ink}" stroke-width="2.6"/><ellipse cx="1.4" cy=".4" rx="3.8" ry="${fierce ? 4 : 4.8}" fill="${C.ink}"/><circle cx="2.8" cy="-1.8" r="1.5" fill="#fff"/>${lid ? half : line('M-8-4Q0-9 8-4', C.ink, 3)}`,
    );
  // Long eyes that rise to the outside.
  return at(
    `<path d="M-9-3Q-1-8 9-1Q2 5-4 3.5Q-8 1-9-3Z" fill="#fff" stroke="${C.ink}" stroke-width="2.4" stroke-linejoin="round"/><circle cx="1" cy="-1" r="3.6" fill="${C.ink}"/><circle cx="2.2" cy="-2.2" r="1.2" fill="#fff"/>${line('M-10-4Q-1-9 9-1', C.ink, 3)}`,
  );
}

function brow({ woman, brows, hair, temper }: Look, mood: Mood, x: number, side: number): string {
  // How far the inner end sinks; negative means it rises. The mood goes before the temper, so a
  // weary face in anger frowns like any other. Without either, brows from 0 to 1 give -1 to 3.
  const down =
    mood === 'fierce' ? 5 : mood === 'hurt' ? -4 : temper === 'stern' ? 5 : temper === 'weary' ? -4 : woman ? -1 : brows * 4 - 1;
  const thick = woman ? 2.8 : 4 + brows * 3.5;
  // A sly face raises one eyebrow.
  const raised = temper === 'sly' && side > 0 && mood === 'calm' ? 7 : temper === 'wide' && mood === 'calm' ? 4 : 0;
  // Smaller is higher, hence the minus. Anger gives y = -23 and down = 5, so the inner end lies at
  // -18.5 and the outer at -25.5; pain gives -27 and -4, so -30.6 and -25.
  const y = (mood === 'fierce' || (temper === 'stern' && mood === 'calm') ? -23 : -27) - raised;
  // The inner end sinks in anger and rises in pain.
  const inner = y + down * 0.9;
  const outer = y - down * 0.5;
  // The path runs from left to right, but the inner end is the right one for the left brow and the
  // left one for the right brow.
  const [left, right] = side < 0 ? [outer, inner] : [inner, outer];
  // Pale brows would say nothing.
  return line(`M${x - 8} ${left}Q${x} ${y - 5} ${x + 8} ${right}`, temper ? darker(hair, 0.32) : hair, thick);
}

export const mouths = ['calm', 'open', 'teeth'] as const;

export function mouth({ woman, beard, temper, marks }: Look, kind: (typeof mouths)[number]): string {
  // Under these three beards ink would hardly show against the hair around the lips, so the line
  // turns pale.
  const lip = beard === 'full' || beard === 'long' || beard === 'wild' ? '#e6a184' : C.ink;
  // The cloth itself comes from eyes; here the mouth is merely left out, whatever kind is asked
  // for.
  if (marks?.includes('veil')) return '';
  if (kind === 'open')
    return `<path d="M4 3Q11 0 18 3Q17 13 11 13Q5 13 4 3Z" fill="#7a2018" stroke="${C.ink}" stroke-width="2.6" stroke-linejoin="round"/><path d="M7 9.6Q11 7.6 15 9.6Q14 12 11 12Q8 12 7 9.6Z" fill="#e07a68"/>`;
  if (kind === 'teeth')
    return `<path d="M4 4H18L16.5 10H5.5Z" fill="#fff" stroke="${C.ink}" stroke-width="2.6" stroke-linejoin="round"/><path d="M5 7H17" stroke="${C.ink}" stroke-width="1.4"/>`;
  // Only the calm mouth gets this far, so temper has no effect on an open mouth or on bared teeth.
  const red = woman ? '#b23a35' : lip;
  // There is no default: tempers without a case, and a missing one, go on to the plain mouth
  // below.
  switch (temper) {
    case 'grin':
      return `<path d="M1 2Q11 6 21 1Q20 13 11 13Q3 12 1 2Z" fill="#fff" stroke="${C.ink}" stroke-width="2.8" stroke-linejoin="round"/><path d="M3 7Q11 9.5 19 6.5" fill="none" stroke="${C.ink}" stroke-width="1.4"/>`;
    case 'smile':
      return line('M2 3Q10 12 20 2', red, 3.2);
    case 'sly':
      return line('M5 6Q13 9 20 1', red, 3.2);
    case 'stern':
      return line('M4 7Q11 4.5 19 6.5', red, 3.4);
    case 'wide':
      return `<ellipse cx="11" cy="6.5" rx="3.6" ry="4.2" fill="#7a2018" stroke="${C.ink}" stroke-width="2.4"/>`;
  }
  return woman ? line('M7 6q4 3 8-.5', red, 3.2) : line('M6 5q6 3.4 11-.4', lip, 3);
}

/** What lies on the chin; it hangs from (6, 4). */
export function beard({ beard: kind, hair, trim }: Look): { fixed: string; hanging?: string; length: number } {
  const dark = darker(hair, 0.35);
  const moustache = shape('M11 1Q2-4-6 6Q3 6 11 4.5Q19 6 28 5Q20-4 11 1Z', hair, 2.6);
  // The fixed part uses the coordinates of the head. The hanging part is drawn around its own
  // pivot and starts at or near it, well above the lower edge of the fixed hair, so the joint is
  // covered. Its length is a little less than the drawing, 26 for a goatee whose tip is at 30, and
  // 0 where nothing hangs.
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
    // Reaches down to 34 and still counts as fixed, so it moves with the head as one piece.
    case 'wild':
      return {
        fixed:
          shape(
            'M-33-20Q-24 3-10 3Q4-5 16 1Q28 3 34-20L42-10L37-6L44 6L34 7L37 20L24 18L22 31L11 23L3 34L-5 24L-15 30L-18 18L-32 20L-30 8L-43 6L-36-6L-42-12Z',
            hair,
          ) + line('M-16 12L-20 20M2 20V27M20 12L26 16', dark, 2.4),
        length: 0,
      };
    case 'walrus':
      return {
        fixed:
          shape('M11-1Q-8-8-24 8Q-34 20-40 14Q-36 34-18 24Q-4 18 11 8Q24 20 38 22Q48 24 48 8Q42 14 34 6Q24-8 11-1Z', hair, 3) +
          line('M-14 12L-24 20M26 10L36 15', dark, 2.4),
        length: 0,
      };
    case 'fork':
      return {
        fixed: shape('M-32-14Q-24 4-10 3Q4-5 16 1Q28 3 33-14Q36 12 20 20H-14Q-33 12-32-14Z', hair),
        hanging:
          shape('M-26 0Q0-6 24 0Q30 24 22 48Q18 40 12 44Q6 26 0 22Q-6 28-10 46Q-16 40-22 48Q-32 22-26 0Z', hair) +
          line('M-16 12Q-18 26-18 36M14 12Q18 24 18 34', dark, 2.4),
        length: 46,
      };
    // Three links, each 14 lower and 3 narrower on either side: half widths 13, 10 and 7. A link
    // ends at 15 while the next begins at 12, so they overlap by 3. The last ends at 43, under the
    // clasp from 40 to 48, and the tuft goes on to 60.
    case 'braid':
      return {
        fixed: shape('M-32-14Q-24 4-10 3Q4-5 16 1Q28 3 33-14Q36 12 20 22H-14Q-33 12-32-14Z', hair),
        hanging:
          [0, 1, 2]
            .map(i =>
              shape(
                `M${-13 + i * 3} ${i * 14 - 2}Q${-17 + i * 3} ${i * 14 + 10} 0 ${i * 14 + 15}Q${17 - i * 3} ${i * 14 + 10} ${13 - i * 3} ${i * 14 - 2}Z`,
                hair,
                3,
              ),
            )
            .join('') +
          shape('M-8 40H8V48H-8Z', trim, 2.6) +
          shape('M-6 48H6L0 60Z', hair, 2.8),
        length: 56,
      };
    case 'huge':
      return {
        fixed: shape('M-34-18Q-24 4-10 3Q4-5 16 1Q28 3 35-18Q44 14 24 24H-18Q-42 14-34-18Z', hair),
        hanging:
          shape('M-38-4Q0-14 38-4Q48 30 30 54L22 46L14 66L4 52L-6 68L-14 50L-24 58Q-48 30-38-4Z', hair) +
          line('M-22 12Q-22 30-16 42M2 14V46M22 12Q24 28 18 42', dark, 3),
        length: 62,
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
