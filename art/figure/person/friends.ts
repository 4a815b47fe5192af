/*
 * Draws the animals that go with a figure, each through a function that returns a string of SVG,
 * next to a word for where it belongs. Kinds that come in two colourings share a maker, and the
 * others are drawn in place. The order within a string is the depth: what comes later is painted
 * over what came before.
 */
import { C, darker, disc, light, lighter, line, shape } from '../../kit';

interface Companion {
  /** On his shoulder, or beside him on the ground. */
  place: 'shoulder' | 'ground';
  /**
   * Negative y is up. Ground animals end at y 0, while those for the shoulder hang below it, the
   * tails of birds and cat down to 30.
   */
  draw: () => string;
}

/**
 * The glint grows with r, to a radius of about 0.8 at the default 2.2, but its offset is fixed, so
 * on a much smaller eye it would slip to the rim.
 */
const eye = (x: number, y: number, r = 2.2) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${C.ink}"/><circle cx="${x + 0.7}" cy="${y - 0.8}" r="${r * 0.36}" fill="#fff"/>`;

/**
 * Takes the colours and returns the draw function, which the table can then hold as it is.
 */
const bird = (colour: string, breast: string, beak: string) => () =>
  shape('M-14 2Q-26 18-24 30L-14 22L-8 30L-4 8Z', darker(colour, 0.25), 3) +
  shape('M-14 8Q-18-14-6-22Q-6-36 6-36Q18-34 16-22Q18 2 4 12Q-6 14-14 8Z', colour, 3.4) +
  shape('M2-12Q12-14 14-8Q12 6 4 8Q-2 0 2-12Z', breast, 2) +
  shape('M-12-6Q-6-14 0-8Q0 8-12 14Q-18 6-12-6Z', darker(colour, 0.2), 2.8) +
  shape('M14-28L27-23L15-19Z', beak, 2.6) +
  eye(8, -27) +
  line('M3-33L12-31', C.ink, 2.6) +
  line('M-2 12V18M4 12V18', beak, 3);

/**
 * The tail goes first so that the body covers its root. The yellow eye is the same for each fur.
 */
const hound = (fur: string, pale: string) => () =>
  shape('M-26-18Q-46-26-44-44Q-32-42-22-28Z', fur, 3.4) +
  shape('M-28-2Q-32-30-8-30L10-30L14-2H4L2-14H-12L-14-2Z', fur, 3.4) +
  shape('M-2-30Q-4-54 2-66L10-54L20-54L28-64Q32-50 28-42L40-34Q38-26 24-26Q8-22-2-30Z', fur, 3.4) +
  light('M16-38L38-33Q36-27 24-27Q12-25 10-30Z', 0.9, pale) +
  disc(39, -34, 2.6, C.ink, 1) +
  `<path d="M14-44L22-42L15-40Z" fill="#ffd75e" stroke="${C.ink}" stroke-width="1.8"/>` +
  line('M-6-24L-10-16M2-26L0-16', darker(fur, 0.3), 2.4);

/** Animals that a general may have with him. Each looks to the right and stands on (0, 0). */
export const friends = {
  hawk: { place: 'shoulder', draw: bird('#8a5a34', '#f0dcb0', '#f0b440') },
  crow: { place: 'shoulder', draw: bird('#2f2a3c', '#4a4460', '#8d8698') },
  cat: {
    place: 'shoulder',
    draw: () =>
      line('M-14 8Q-28 14-22 30', C.ink, 10) +
      line('M-14 8Q-28 14-22 30', '#2f2a3c', 5) +
      shape('M-18 12Q-22-8-4-10H8Q16 0 12 12Z', '#2f2a3c', 3.2) +
      shape('M-4-14Q-8-30-4-38L4-31H12L20-38Q24-26 18-14Q8-6-4-14Z', '#2f2a3c', 3.2) +
      [3, 13]
        .map(
          x =>
            `<ellipse cx="${x}" cy="-22" rx="3" ry="3.6" fill="#ffd75e"/><ellipse cx="${x}" cy="-22" rx="1" ry="3.2" fill="${C.ink}"/>`,
        )
        .join(''),
  },
  rabbit: {
    place: 'ground',
    draw: () =>
      disc(-24, -12, 6, '#fff', 3) +
      shape('M-24-2Q-30-28-6-28Q14-26 14-2Z', '#fbf7f2', 3.4) +
      shape('M-2-40Q-14-68-6-72Q4-70 6-44ZM8-44Q8-72 17-72Q24-66 16-40Z', '#fbf7f2', 3.2) +
      light('M-2-44Q-10-62-5-66Q1-62 3-46ZM11-46Q11-66 16-66Q20-60 14-44Z', 0.9, '#f4a9b4') +
      disc(8, -30, 15, '#fbf7f2', 3.4) +
      eye(12, -32, 2.6) +
      line('M20-27q2 2 4 0', '#d8607a', 2.6),
  },
  wolf: { place: 'ground', draw: hound('#8f98a6', '#eef1f4') },
  fox: { place: 'ground', draw: hound('#e07a35', '#fff4e4') },
  crane: {
    place: 'ground',
    // The neck is one path stroked twice, ink at 12 and white at 6.4, which leaves an ink edge of
    // 2.8 on each side. The cat's tail is made the same way.
    draw: () =>
      line('M-4-34L-6 0M4-34L8 0', C.ink, 5) +
      shape('M-34-44Q-20-66 4-60Q20-54 14-40Q-2-26-20-34L-40-30Z', '#fbf7f2', 3.4) +
      shape('M-40-30L-46-40L-24-48L-14-36Q-24-28-40-30Z', '#2f2a3c', 3) +
      line('M8-52Q24-66 12-84Q8-96 18-100', C.ink, 12) +
      line('M8-52Q24-66 12-84Q8-96 18-100', '#fbf7f2', 6.4) +
      disc(18, -102, 7, '#fbf7f2', 3) +
      light('M12-106Q18-112 24-106Q18-103 12-106Z', 1, C.red) +
      shape('M24-104L42-98L24-98Z', '#5a5560', 2.4) +
      eye(20, -102, 1.7),
  },
  lamb: {
    place: 'ground',
    draw: () =>
      line('M-16-12V0M-6-10V0M8-10V0M-24-12V0', C.ink, 6.4) +
      shape('M-30-14Q-38-24-29-31Q-27-42-15-40Q-6-48 4-41Q17-42 16-30Q22-20 12-14Q4-6-6-11Q-18-6-30-14Z', '#fbf4e4', 3.4) +
      line('M-20-30q5-6 9 0M-6-24q5-6 9 0', '#cdbfa4', 2.6) +
      shape('M8-42Q10-56 22-54Q34-50 32-38Q28-28 18-30Q8-32 8-42Z', '#5a4636', 3.2) +
      shape('M10-50Q-2-50-2-42Q6-40 12-44Z', '#5a4636', 2.8) +
      `<circle cx="22" cy="-43" r="3" fill="#fff"/>${eye(22.6, -43, 1.8)}` +
      disc(14, -53, 6, lighter('#fbf4e4', 0.2), 2.8),
  },
} satisfies Record<string, Companion>;
/**
 * The satisfies above checks the entries but keeps their names, so a new animal joins this union
 * by itself.
 */
export type Friend = keyof typeof friends;
