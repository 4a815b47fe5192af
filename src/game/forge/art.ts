/*
 * Draws the two backgrounds of the smithy from shapes and registers each under its file name. Both
 * are painted from back to front, since later shapes cover earlier ones: first the wall and its
 * light, then the furnace or the window, and the ground after them.
 */
import { box, C, disc, fade, glow, icon, line, picture, random, rod, rule, shape } from '#art';

/**
 * The name has to match what SmithyPanel loads from com/smithy, such as tjp_ps_bg.jpg.
 */
const piece = (name: string, width: number, height: number, draw: () => string) =>
  rule(`com/smithy/${name}`, () => picture(width, height, draw));

/**
 * colour must be a six-digit hex value: with 00 appended, #ff9a3c becomes #ff9a3c00, the same hue
 * fully transparent, so the glow fades out without a tint.
 */
const halo = (x: number, y: number, r: number, colour: string, opacity: number) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${glow(colour, `${colour}00`, 0.5, 0.5)}" fill-opacity="${opacity}"/>`;

/**
 * The height at which wall and ground meet.
 */
const FLOOR = 330;

/** A wall of large stones, lighter where the fire reaches. */
function wall(seed: string, colours: readonly string[]): string {
  const next = random(seed);
  const stones: string[] = [];
  // The seventh row ends at 6 * 48 + 45 = 333, just below FLOOR, so no gap opens above the ground.
  // Odd rows begin half a stone further left, which staggers the joints.
  for (let row = 0; row < 7; row++)
    for (let x = row % 2 ? -50 : 0; x < 700; x += 100)
      stones.push(box(x + 3, row * 48 + 3, 94, 42, 7, colours[Math.floor(next() * colours.length)], 'none', 0));
  return stones.join('');
}

/**
 * The seams spread towards the viewer, from 84 apart at the wall to 130 at the lower edge; the
 * middle one, i = 4, runs straight down at 350.
 */
const ground = (colours: string[], seam: string) =>
  box(0, FLOOR, 700, 120, 0, fade(...colours)) +
  line(Array.from({ length: 9 }, (_, i) => `M${350 + (i - 4) * 84} ${FLOOR}L${350 + (i - 4) * 130} 440`).join(''), seam, 3, 0.6) +
  line(`M0 ${FLOOR}H700`, C.ink, 6);

/**
 * x is the middle of the tool: at 70 with size 74 it begins at 33.
 */
const tool = (name: string, x: number, size = 74) => icon(name, x - size / 2, 64, size, '#1b0d08', 'fill-opacity=".75"');

// The furnace glows behind the anvil; tools hang to both sides of it.
piece('image_bg.jpg', 700, 440, () => {
  // Feeds the 22 sparks, with x from 140 to 560, y from 60 to 350 and a radius from 1.5 to 4. The
  // flames do without it: their tips alternate between 214 and 236.
  const next = random('sparks');
  return (
    box(0, 0, 700, 440, 0, '#2a1710') +
    wall('smithy', ['#4a2b1e', '#533122', '#442719', '#5b3725']) +
    halo(350, 210, 360, '#ff9a3c', 0.5) +
    rod('M36 58H196M504 58H664', '#8a5a34', 7, 13) +
    [tool('hammer-drop', 70), tool('broadsword', 160), tool('war-axe', 540), tool('hammer-nails', 630)].join('') +
    shape(`M216 ${FLOOR}V150Q216 26 350 26T484 150V${FLOOR}Z`, fade('#7b6a5c', '#4d4038'), 5) +
    shape(`M254 ${FLOOR}V164Q254 66 350 66T446 164V${FLOOR}Z`, fade('#5a1608', '#b8380e', '#ffb040'), 5) +
    halo(350, 290, 120, '#fff0b0', 0.85) +
    [278, 320, 362, 404]
      .map((x, i) =>
        shape(
          `M${x} ${FLOOR}Q${x - 22} ${270 - (i % 2) * 24} ${x + 10} ${214 + (i % 2) * 22}Q${x + 8} 270 ${x + 32} ${FLOOR}Z`,
          fade('#ffe27a', '#ff8a2a'),
          0,
        ),
      )
      .join('') +
    ground(['#5a3522', '#2d1910'], '#1c0d08') +
    Array.from({ length: 22 }, () => disc(140 + next() * 420, 60 + next() * 290, 1.5 + next() * 2.5, '#ffd98a', 0)).join('')
  );
});

// A quiet room for fine work: a moon window and a carpet.
piece('tjp_ps_bg.jpg', 700, 440, () => {
  // Seven bars each way, 36 apart: upright from 242 to 458, level from 48 to 264. They reach
  // beyond the window, and the clip path cuts them to its circle.
  const lattice = Array.from({ length: 7 }, (_, i) => `M${242 + i * 36} 30V266M222 ${48 + i * 36}H478`).join('');
  return (
    box(0, 0, 700, 440, 0, fade('#21374a', '#35566a')) +
    wall('jade', ['#2c4a5c', '#31526a', '#284456', '#365a70']) +
    halo(350, 150, 330, '#bfe9ff', 0.45) +
    disc(350, 150, 138, fade('#e7d9a8', '#8a6a3a'), 5) +
    disc(350, 150, 120, fade('#5f93b8', '#cfe8ea'), 4) +
    `<clipPath id="moon"><circle cx="350" cy="150" r="118"/></clipPath><g clip-path="url(#moon)">${line(lattice, '#6b4a2c', 4, 0.8)}</g>` +
    ground(['#4a3a4e', '#2a2032'], '#1a1220') +
    shape(`M170 ${FLOOR + 18}H530L600 440H100Z`, fade('#7a3a5a', '#a8527a'), 4) +
    line(`M184 ${FLOOR + 28}H516L578 436`, C.gold2, 4, 0.9)
  );
});
