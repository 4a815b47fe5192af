/*
 * Draws the pictures of the forging dialog as SVG, each under its path in com/zhuhun, and asks for
 * the four skill icons. The icon numbers are the skill ids that the server uses.
 */
import { at, bands, box, C, disc, emblem, fade, glow, icon, picture, rule, thing, wanted } from '#art';

const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/zhuhun/${name}.png`, () => picture(width, height, draw));

/** The hero stands before the open furnace. */
piece('forge', 380, 276, () => {
  // Remainders scatter the sparks without chance, so the picture is the same each time. Spark 4
  // gets x = 40 + 388 % 300 = 128 and y = 20 + 212 % 190 = 42.
  const sparks = Array.from({ length: 26 }, (_, i) => {
    const x = 40 + ((i * 97) % 300);
    const y = 20 + ((i * 53) % 190);
    return `<circle cx="${x}" cy="${y}" r="${1.4 + (i % 3)}" fill="#ffd98a" fill-opacity="${0.35 + (i % 4) * 0.15}"/>`;
  });
  return (
    box(2, 2, 376, 272, 18, fade('#4a2a1c', '#2a140e'), C.gold2, 3) +
    `<ellipse cx="190" cy="160" rx="176" ry="150" fill="${glow('#ff9a3c', '#ff9a3c00', 0.5, 0.5)}" fill-opacity=".8"/>` +
    icon('flame', 95, 20, 190, '#ffb84a', 'fill-opacity=".28"') +
    sparks.join('') +
    `<ellipse cx="190" cy="258" rx="120" ry="14" fill="#000" fill-opacity=".45"/>` +
    `<ellipse cx="190" cy="254" rx="112" ry="13" fill="${fade('#b98a5a', '#6b4428')}" stroke="${C.gold2}" stroke-width="2.5"/>`
  );
});
piece('badge', 99, 32, () => box(1.5, 1.5, 96, 29, 9, bands([0, '#fff0c0'], [1, '#f0c877']), C.ink, 3));
piece('switch', 48, 48, () => emblem(48, 'cycle', '#2f6ea6'));
piece('bonus', 40, 40, () => disc(20, 20, 17, '#a8362b', 3) + at(0, 0, thing('flame', 7, 6, 26, '#ffd98a', 30)));

wanted('com/skill/{icon:521-524}.png');
