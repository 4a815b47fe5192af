/*
 * Registers the drawings of the weapon screens with `rule`: a halo for each weapon, a faint crest,
 * and the vault. Each halo takes its colour from `divineArms` by the weapon's id. The vault is
 * joined from pieces of SVG text, and later pieces are painted over earlier ones.
 */
import { box, C, cloudScroll, disc, divineArms, fade, glow, icon, line, picture, rod, rule, shape } from '#art';
import { weapons } from '../../../server/world';

const ellipse = (cy: number, rx: number, ry: number, fill: string, extra = '') =>
  `<ellipse cx="350" cy="${cy}" rx="${rx}" ry="${ry}" fill="${fill}" ${extra}/>`;

/** What a weapon shines with, behind it. */
rule(
  'com/shenbing/{id}.png',
  ({ id }) =>
    picture(300, 300, () => {
      // Weapon 3 is looked up as '5003'.
      const { glow: colour } = divineArms(String(5000 + Number(id)));
      // Twelve wedges, each turned 30 degrees further, go once round the circle.
      const rays = Array.from(
        { length: 12 },
        (_, i) => `<path d="M150 150L134 8H166Z" fill="${colour}" fill-opacity=".2" transform="rotate(${i * 30} 150 150)"/>`,
      ).join('');
      // The added `00` is an alpha of zero, so `colour` has to be a hex colour of six digits.
      return (
        `<circle cx="150" cy="150" r="148" fill="${glow(colour, `${colour}00`, 0.5, 0.5)}" fill-opacity=".55"/>${rays}` +
        `<circle cx="150" cy="150" r="112" fill="none" stroke="${colour}" stroke-opacity=".55" stroke-width="3"/>` +
        `<circle cx="150" cy="150" r="102" fill="none" stroke="${C.gold}" stroke-opacity=".5" stroke-width="1.5" stroke-dasharray="3 9"/>`
      );
    }),
  () => weapons.map(({ id }) => id),
);

/** On the paper of their hub. */
rule('com/smithy/crest.png', () => picture(420, 420, () => icon('crossed-swords', 20, 20, 380, C.gold2, 'fill-opacity=".12"')));

// A vault where they sleep: a round window between red pillars, clouds, and a dais.
rule('com/smithy/shenbing_bg.jpg', () =>
  picture(700, 900, () => {
    // Takes the left edge. At 14 and 622, with a width of 64, both pillars stand 14 from their
    // side of the picture.
    const pillar = (x: number) =>
      box(x, 0, 64, 900, 0, fade('#7a2a26', '#4c1718'), C.ink, 5) +
      line(`M${x + 14} 0V900`, '#c0564a', 5, 0.35) +
      box(x - 8, 640, 80, 40, 6, fade(C.gold, '#8a5a2a'), C.ink, 4) +
      box(x - 8, 120, 80, 30, 6, fade(C.gold, '#8a5a2a'), C.ink, 4);
    // The disc's centre lies its own radius of 12 below the chain, so its top touches the end.
    const chain = (x: number, to: number) =>
      rod(`M${x} 0V${to}`, '#8a6a3a', 3, 4) + disc(x, to + 12, 12, fade('#ffe9a8', '#f0a83c'), 4);
    // The order is the depth: the floor comes after the pillars and covers their feet below y 690,
    // and the dais is stacked on it last, from the widest ellipse to the narrower ones.
    return (
      box(0, 0, 700, 900, 0, fade('#141a2c', '#2b3a5a', '#1c2238')) +
      disc(350, 430, 252, fade('#8a6a3a', '#4d3418'), 6) +
      disc(350, 430, 232, fade('#24406a', '#5a86b0', '#2c4a72'), 5) +
      `<circle cx="350" cy="430" r="228" fill="${glow('#e8f4ff', '#e8f4ff00', 0.5, 0.5)}" fill-opacity=".5"/>` +
      [cloudScroll(180, 560, 1), cloudScroll(530, 300, -1), cloudScroll(540, 590, -1)]
        .map(cloud => `<g opacity=".4">${cloud}</g>`)
        .join('') +
      chain(150, 210) +
      chain(550, 210) +
      pillar(14) +
      pillar(622) +
      shape('M0 690H700V900H0Z', fade('#3a2a3c', '#1a1220'), 5) +
      ellipse(716, 280, 52, C.ink) +
      ellipse(710, 272, 47, fade('#6a5a74', '#3c3048')) +
      ellipse(702, 262, 40, fade('#9a8aa4', '#5c4e6c'), `stroke="${C.gold}" stroke-width="4"`) +
      ellipse(702, 190, 27, 'none', `stroke="${C.gold}" stroke-opacity=".6" stroke-width="3"`)
    );
  }),
);
