/*
 * Draws the pictures of the sliding block game as SVG. Each rule() ties a path, or a pattern of
 * paths, to a function that builds the picture at a fixed size. The blocks all go through block(),
 * which puts the figure it is given into the same lacquered frame, with figure and colour looked
 * up by icon number.
 */
import { at, box, bust, C, clipped, darker, fade, glow, light, lighter, line, picture, portrait, rule, shadow, view } from '#art';

const folder = 'com/hrdGame';

/** Who is on which block, and its colour. */
const blocks: Record<string, [body: string, colour: string]> = {
  0: ['105034', '#d8432f'],
  1: ['305011', '#8a63b8'],
  2: ['305012', '#3f86b8'],
  3: ['305008', '#5a55b0'],
  4: ['305007', '#3f9a78'],
  5: ['305001', '#b87a2c'],
  6: ['940003', '#8a94a3'],
};

const shade = (x: number, y: number, w: number, h: number, r: number, opacity: number) =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="#000" fill-opacity="${opacity}"/>`;

/** A lacquered block that leaves a narrow gap to its neighbours. */
function block(w: number, h: number, colour: string, content: string): string {
  // The area within the gold rim: 14 from the left, top and right but 18 from the bottom, where
  // the block's edge and shadow show. A block of 300 by 300 keeps 272 by 268 for its content, and
  // whatever reaches beyond is cut off.
  const inner = `<rect x="14" y="14" width="${w - 28}" height="${h - 32}" rx="12"/>`;
  return (
    shade(5, 9, w - 10, h - 12, 18, 0.35) +
    box(4, 4, w - 8, h - 10, 18, C.ink) +
    box(8, 8, w - 16, h - 18, 15, fade(lighter(colour, 0.4), colour, darker(colour, 0.35))) +
    clipped(inner, box(14, 14, w - 28, h - 32, 12, glow(lighter(colour, 0.62), darker(colour, 0.08), 0.8, 0.4)) + content) +
    `<rect x="14" y="14" width="${w - 28}" height="${h - 32}" rx="12" fill="none" stroke="${C.gold}" stroke-width="3"/>` +
    light(`M20 11H${w - 20}Q${w - 30} 17 ${w - 40} 17H40Q28 17 20 11Z`, 0.5)
  );
}

/** Rays behind somebody who matters. */
const rays = (x: number, y: number, r: number) =>
  Array.from({ length: 12 }, (_, i) => {
    // Twelve rays stand 30 degrees apart. Each is 0.24 radians wide, about 14 degrees, so gaps a
    // little wider than the rays remain.
    const a = (i * Math.PI) / 6;
    const place = (turn: number) => `${(x + Math.cos(a + turn) * r).toFixed(0)} ${(y + Math.sin(a + turn) * r).toFixed(0)}`;
    return light(`M${x} ${y}L${place(-0.12)}L${place(0.12)}Z`, 0.28, '#ffe9a8');
  }).join('');

rule(`${folder}/0.png`, () =>
  picture(300, 300, () => block(300, 300, blocks[0][1], rays(150, 150, 230) + at(150, 226, bust(blocks[0][0]), 1.75))),
);
rule(`${folder}/{icon:1-5}.png`, ({ icon }) =>
  picture(300, 150, () => {
    const [body, colour] = blocks[icon];
    return block(300, 150, colour, at(150, 112, bust(body), 0.92));
  }),
);
// Blocks 2 to 5 also come upright, with a portrait in place of the bust. Block 1 has only the
// lying picture.
rule(`${folder}/{icon:2-5}_2.png`, ({ icon }) =>
  picture(150, 300, () => {
    const [body, colour] = blocks[icon];
    return block(150, 300, colour, shadow(75, 258, 46, 9) + at(75, 258, portrait(body), 0.68));
  }),
);
rule(`${folder}/6.png`, () => picture(150, 150, () => block(150, 150, blocks[6][1], at(75, 112, bust(blocks[6][0]), 0.86))));

/** The cells lie in a frame of 36, open below the two middle columns. */
rule(`${folder}/board.png`, () =>
  picture(672, 850, () => {
    // Four columns by five rows: cell 7 is in column 3, row 1, so its corner is at 486, 186.
    const cells = Array.from({ length: 20 }, (_, i) => {
      const x = 36 + (i % 4) * 150;
      const y = 36 + Math.floor(i / 4) * 150;
      return shade(x + 5, y + 5, 140, 140, 12, 0.16);
    });
    // Later shapes cover earlier ones, so the exit has to come after the frame. It spans 186 to
    // 486, which is columns 1 and 2, and starts at 780, just above the cells' lower end at 786, to
    // hide the frame there.
    return (
      shade(6, 12, 660, 818, 30, 0.35) +
      box(2, 2, 668, 820, 30, C.ink) +
      box(7, 7, 658, 810, 26, fade('#9a6238', '#6a3c20', '#4a2715')) +
      `<rect x="16" y="16" width="640" height="792" rx="20" fill="none" stroke="${C.gold}" stroke-width="3.500"/>` +
      box(30, 30, 612, 762, 14, C.ink) +
      box(36, 36, 600, 750, 8, fade('#cfae7c', '#b98f58')) +
      cells.join('') +
      box(186, 780, 300, 44, 0, fade('#b98f58', '#4b9a6e')) +
      line('M186 786V822M486 786V822', C.ink, 7) +
      line('M300 836L336 848L372 836', '#fff4d8', 7)
    );
  }),
);

rule(`${folder}/gameBg.jpg`, () =>
  picture(720, 1560, () => view(720, 1560, 'blocks', { mood: 'dusk', place: 'camp', horizon: 0.3 })),
);
rule(`${folder}/loadBg1.jpg`, () =>
  picture(720, 1560, () => view(720, 1560, 'pass', { mood: 'dusk', place: 'peaks', horizon: 0.45, open: true })),
);
rule(`${folder}/freed.png`, () =>
  picture(440, 330, () => rays(220, 200, 210) + shadow(220, 318, 80, 10) + at(220, 318, portrait(blocks[0][0]), 0.6)),
);
