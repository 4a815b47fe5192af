/*
 * Draws the shields as strings of SVG around (0, 0), which is the joint of the near hand. Each
 * drawing takes its colours from the look and stacks its pieces from the rim inwards, so the order
 * of the joined strings matters.
 */
import { C, darker, disc, light, lighter, line, shape } from '../../kit';
import type { Look } from './look';

/** On the free arm, around its hand. */
export const shields = {
  // This key has to stay: a look with the weapon 'shield' and no shield of its own falls back on
  // it.
  kite: ({ cloth, trim, plate }: Look) =>
    shape('M-24-26Q0-36 24-26Q28 8 0 34Q-28 8-24-26Z', plate) +
    shape('M-15-18Q0-24 15-18Q17 4 0 22Q-17 4-15-18Z', cloth, 3) +
    disc(0, -3, 6, trim, 2.6) +
    light('M4-28Q18-27 20-22Q20-10 14 4Q18-14 4-28Z', 0.4),
  /** As high as a child. */
  tower: ({ cloth, trim, plate }: Look) =>
    shape('M-31-52Q0-64 31-52V34Q0 52-31 34Z', trim) +
    shape('M-24-45Q0-54 24-45V29Q0 43-24 29Z', cloth, 3) +
    shape('M-17-30H-7V-22H0V-30H10V-22H17V-6H-17Z', plate, 3) +
    line('M-17 2H17M-17 12H17M-17 22H17', lighter(cloth, 0.3), 3.4) +
    light('M8-55Q24-54 27-48V10Q20-20 8-55Z', 0.3),
  // The studs are drawn once at the top and turned around the centre: 60 degrees carries (0, -26)
  // to about (22.5, -13). At 26 they sit midway between the cloth, which ends at 21, and the rim
  // at 31.
  round: ({ cloth, trim, plate }: Look) =>
    disc(0, 0, 31, plate) +
    disc(0, 0, 21, cloth, 3) +
    [0, 60, 120, 180, 240, 300].map(turn => `<g transform="rotate(${turn})">${disc(0, -26, 2.8, trim, 1.8)}</g>`).join('') +
    disc(0, 0, 8, trim, 3) +
    light('M4-28Q26-22 27 0Q20-16 4-20Z', 0.45),
  /** The shell of a turtle. */
  turtle: ({ trim, accent }: Look) => {
    // The same lines are drawn twice, 5.4 wide in ink and then 2 wide in colour, which leaves 1.7
    // of ink on either side.
    const plates = 'M0-18L15-9V9L0 18L-15 9V-9ZM0-18V-38M15-9L32-18M15 9L32 18M0 18V38M-15 9L-32 18M-15-9L-32-18';
    return (
      shape('M0-42Q34-38 38 0Q34 38 0 44Q-34 38-38 0Q-34-38 0-42Z', trim) +
      shape('M0-35Q28-32 31 0Q28 32 0 37Q-28 32-31 0Q-28-32 0-35Z', accent, 3) +
      line(plates, C.ink, 5.4) +
      line(plates, darker(accent, 0.35), 2) +
      light('M6-32Q24-28 27-8Q18-20 6-22Z', 0.4)
    );
  },
  /** The eight signs around dark and light. */
  signs: ({ trim }: Look) =>
    disc(0, 0, 33, trim) +
    [0, 45, 90, 135, 180, 225, 270, 315]
      .map(
        (turn, i) =>
          `<g transform="rotate(${turn})">${line(i % 2 ? 'M-6-27H-2M2-27H6M-5-23H5' : 'M-6-27H6M-5-23H-2M2-23H5', C.ink, 2.4)}</g>`,
      )
      .join('') +
    disc(0, 0, 18, '#fbf7ea', 3) +
    `<path d="M0-17A17 17 0 0 1 0 17A8.5 8.5 0 0 0 0 0A8.5 8.5 0 0 1 0-17Z" fill="${C.ink}"/><circle cy="-8.5" r="2.6" fill="${C.ink}"/><circle cy="8.5" r="2.6" fill="#fbf7ea"/>`,
  /** A slab of rock. */
  stone: ({ trim }: Look) =>
    shape('M-28-34L-8-44L20-38L32-14L28 20L8 40L-18 34L-33 8Z', '#9a948a') +
    light('M-8-44L20-38L32-14L10-18Z', 0.35) +
    line('M-12-24L-2-8L-14 8L-4 26M14-4L20 14', '#5e5850', 3.4) +
    disc(2, -2, 6, trim, 2.8),
  /** Beaten like a drum, it thunders. */
  drum: ({ trim, accent }: Look) =>
    disc(0, 0, 34, accent) +
    [0, 40, 80, 120, 160, 200, 240, 280, 320]
      .map(turn => `<g transform="rotate(${turn})">${disc(0, -29, 2.6, trim, 1.6)}</g>`)
      .join('') +
    disc(0, 0, 24, '#f6ead0', 3) +
    shape('M4-19L-10 3H-1L-6 19L11-4H2Z', trim, 2.6),
  /** Flowers grow on it. */
  leaf: ({ trim, accent }: Look) =>
    shape('M0-44Q38-30 34 6Q26 34 0 44Q-26 34-34 6Q-38-30 0-44Z', '#6fa65a') +
    line('M0-38V38M0-18L20-26M0 0L26-6M0 18L20 16M0-18L-20-26M0 0L-26-6M0 18L-20 16', '#3f7040', 3) +
    [0, 72, 144, 216, 288]
      .map(
        turn =>
          `<ellipse transform="rotate(${turn})" cy="-8" rx="6" ry="8" fill="${accent}" stroke="${C.ink}" stroke-width="2.4"/>`,
      )
      .join('') +
    disc(0, 0, 4.6, trim, 2),
} satisfies Record<string, (look: Look) => string>;
/**
 * Because the table is checked with `satisfies`, its exact keys survive, and a new drawing becomes
 * a valid name by itself.
 */
export type Shield = keyof typeof shields;
