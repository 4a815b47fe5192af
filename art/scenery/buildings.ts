/*
 * Draws buildings as SVG strings, stacked upwards from the ground, so heights are negative y. The
 * roof is the shared piece: houses, the watchtower, the pavilion and the pagoda all set it on top
 * of their walls with at. Multi-storey buildings keep a running y for the top of what is built so
 * far, and paint from the bottom up so that each storey covers the ridge of the roof below. The
 * gate reuses both the wall and a small house.
 */
import { at, C, darker, disc, fade, lighter, line, rod, shadow, shape } from '../kit';

// Everything stands on the point (0, 0), in units of which a house door is some 50 high.

export interface Style {
  /** Width of the lowest eaves. */
  width?: number;
  /**
   * Five at most: each floor loses 0.22 of the width, so a fifth keeps 0.12 and a sixth would come
   * out negative.
   */
  floors?: number;
  tile?: string;
  wall?: string;
  pillar?: string;
  /** Height of the stone terrace, with stairs from 20 up. */
  terrace?: number;
  flag?: string;
  /** Lit windows, as at night or when somebody works. */
  lit?: boolean;
}

/** A curved roof whose eaves lie on y = 0. */
export function roof(width: number, height: number, tile: string): string {
  const half = width / 2;
  // Half the length of the ridge, which runs from -top to top.
  const top = width * 0.27;
  const count = Math.round(width / 13);
  let ribs = '';
  for (let i = 1; i < count; i++) {
    const x = -half + (width * i) / count;
    const up = (x / half) * top;
    // A rib starts at the same fraction of the ridge as its foot has of the eaves. The cube keeps
    // the middle feet level and lifts the outer ones along the upturned eaves: with a width of
    // 168, x = 42 ends at about -0.1 and x = -71 at about -4.5.
    ribs += `M${up.toFixed(1)} ${4 - height}Q${((up + x) / 2 - (up - x) * 0.12).toFixed(1)} ${(-height * 0.34).toFixed(1)} ${x.toFixed(1)} ${(1 - Math.abs(x / half) ** 3 * 9).toFixed(1)}`;
  }
  const edge = `M${-half - 15} -12Q${-width * 0.33} ${-height * 0.26} ${-top} ${-height}H${top}Q${width * 0.33} ${-height * 0.26} ${half + 15} -12Q${half * 0.86} 5 0 5Q${-half * 0.86} 5 ${-half - 15} -12Z`;
  const horn = (side: number) =>
    `<g transform="scale(${side} 1)">${rod(`M${top} ${-height}Q${width * 0.33} ${-height * 0.26} ${half + 13} -13`, lighter(tile, 0.2), 3, 4)}${shape(`M${top - 4} ${-height + 2}Q${top + 2} ${-height - 14} ${top + 14} ${-height - 9}Q${top + 8} ${-height - 3} ${top + 6} ${-height + 2}Z`, C.gold, 3)}</g>`;
  // The dark strip is the shade the eaves throw on the storey beneath, so a roof must be painted
  // after its walls. In a house it is 0.76 * 1.12 = 0.85 of the floor width, just inside the
  // storey's 0.86.
  return (
    `<path d="M${-width * 0.38} 2H${width * 0.38}V12H${-width * 0.38}Z" fill="#000" fill-opacity=".3"/>` +
    shape(edge, fade(lighter(tile, 0.28), tile, darker(tile, 0.42))) +
    line(ribs, darker(tile, 0.6), 2.4, 0.55) +
    line(`M${-half - 8} -9Q${-half * 0.8} 4 0 4Q${half * 0.8} 4 ${half + 8} -9`, lighter(tile, 0.4), 2, 0.7) +
    horn(1) +
    horn(-1) +
    rod(`M${-top} ${-height}Q0 ${4 - height} ${top} ${-height}`, C.gold, 4.5, 5)
  );
}

function storey(width: number, height: number, ground: boolean, { wall, pillar, lit }: Required<Style>): string {
  const half = width / 2;
  const bays = ground ? 4 : 3;
  const window = (x: number, w: number) =>
    shape(`M${x - w / 2} ${-height * 0.76}h${w}v${height * 0.46}h${-w}Z`, lit ? '#ffd98a' : darker(wall, 0.45), 2.5) +
    line(`M${x} ${-height * 0.76}v${height * 0.46}M${x - w / 2} ${-height * 0.53}h${w}`, pillar, 2.2);
  let content = '';
  for (let i = 0; i < bays; i++) {
    const x = -half + (width * (i + 0.5)) / bays;
    // On the ground floor the two middle bays belong to the door, so only the outer ones get
    // windows.
    if (!ground || i === 0 || i === bays - 1) content += window(x, (width / bays) * 0.5);
  }
  // Pillar 2 of the ground floor would stand at x = 0, in the doorway.
  for (let i = 0; i <= bays; i++)
    if (!ground || i !== 2)
      content += shape(
        `M${-half + (width * i) / bays - 4} ${-height}h8V0h-8Z`,
        fade(lighter(pillar, 0.15), darker(pillar, 0.2)),
        2.5,
      );
  // The door has a fixed size and does not scale. The inner pillars stand at a quarter of the
  // width, so a ground storey narrower than 92 would bring them up against it.
  if (ground)
    content +=
      shape(`M-19 0V-37Q0 -49 19 -37V0Z`, fade('#6b3d22', '#38200f'), 3) +
      line('M0 -43V0', C.ink, 2.5) +
      disc(-5, -19, 2.2, C.gold, 0) +
      disc(5, -19, 2.2, C.gold, 0);
  return (
    shape(`M${-half} ${-height}H${half}V0H${-half}Z`, fade(darker(wall, 0.25), wall), 4) +
    `<path d="M${-half + 2} ${-height + 2}H${half - 2}V${-height + 9}H${-half + 2}Z" fill="#000" fill-opacity=".22"/>` +
    content +
    (ground ? '' : line(`M${-half} -5H${half}`, pillar, 4))
  );
}

/** A house, hall or tower of one or more floors. */
export function house(style: Style = {}): string {
  // The given style is spread last and wins over the defaults. Leave a field out to get its
  // default, since an explicit undefined would replace it.
  const full: Required<Style> = {
    width: 150,
    floors: 1,
    tile: '#4f728a',
    wall: '#f0dfbf',
    pillar: '#a8362b',
    terrace: 14,
    flag: '',
    lit: false,
    ...style,
  };
  const { width, floors, tile, terrace, flag } = full;
  const stone = '#b9a888';
  let content =
    shape(
      `M${-width * 0.6} 0L${-width * 0.55} ${-terrace}H${width * 0.55}L${width * 0.6} 0Z`,
      fade(lighter(stone, 0.25), darker(stone, 0.2)),
    ) +
    (terrace >= 20
      ? shape(`M-26 0L-20 ${-terrace}H20L26 0Z`, lighter(stone, 0.35), 3) +
        line(
          Array.from({ length: Math.floor(terrace / 6) }, (_, i) => `M-${25 - i} ${-4 - i * 6}H${25 - i}`).join(''),
          darker(stone, 0.3),
          2,
        )
      : '');
  // y is the top of what stands so far. With the defaults but two floors: -14 on the terrace, -68
  // above the walls, then -90, because the lower roof is 28 high but counts as 22, and the next
  // storey hides its upper 6. That storey ends at -126 and the last roof, counted in full, at
  // -169.1, where a flag pole would start.
  let y = -terrace;
  for (let floor = 0; floor < floors; floor++) {
    const w = width * (1 - floor * 0.22);
    const h = floor ? 36 : 54;
    const top = floor === floors - 1;
    content += at(0, y, storey(w * 0.86, h, floor === 0, full));
    y -= h;
    content += at(0, y, roof(w * 1.12, top ? w * 0.3 + 8 : 28, tile));
    y -= top ? w * 0.3 + 8 : 22;
  }
  if (flag)
    content +=
      rod(`M0 ${y}V${y - 42}`, '#8a5a34', 3, 4) +
      shape(
        `M2 ${y - 42}Q20 ${y - 52} 42 ${y - 42}L35 ${y - 30} 42 ${y - 17}Q20 ${y - 27} 2 ${y - 17}Z`,
        fade(lighter(flag, 0.15), darker(flag, 0.2)),
        3,
      );
  // The shadow has to stay in front: the gate cuts the first ellipse out of this string.
  return shadow(0, 5, width * 0.7, 15, 0.3) + content;
}

export function wall(width = 300): string {
  const half = width / 2;
  let stones = '';
  for (let row = 0; row < 5; row++)
    for (let x = -half + (row % 2) * 14; x < half - 18; x += 28) stones += `M${x} ${-10 - row * 14}h18`;
  let teeth = `M${-half} -84`;
  // A tooth and its gap take 20, so the width should be a multiple of 20. A width of 300 gives 15
  // and ends exactly at 150; 310 would give 16 and run 10 past the right edge.
  for (let x = -half; x < half - 1; x += 20) teeth += 'v-12h11v12h9';
  return shape(`${teeth}V0H${-half}Z`, fade('#c9b592', '#9a8460', '#7a6648')) + line(stones, '#6a573b', 2.2, 0.55);
}

/** A city wall with its gate, and the gate house above. */
export function gate(width = 300, tile = '#4f728a'): string {
  // The gate house loses its ground shadow because it stands 90 up, on the gate block, and not on
  // the earth.
  return (
    shadow(0, 4, width * 0.52, 12, 0.3) +
    wall(width) +
    shape('M-48 0V-92H48V0Z', fade('#d6c3a0', '#8f7a58')) +
    shape('M-30 0V-44Q0 -72 30 -44V0Z', '#3a2115') +
    line('M0 -58V0M-28 -16H28M-28 -34H28', '#7a5230', 3) +
    [-18, -8, 8, 18].map(x => disc(x, -25, 2.2, C.gold, 0)).join('') +
    at(0, -90, house({ width: 140, floors: 2, tile, terrace: 4 }).replace(/<ellipse[^>]*>/, ''), 0.8)
  );
}

export function tower(tile = '#8a4a3a'): string {
  return (
    shadow(0, 4, 44, 10, 0.3) +
    shape('M-34 0L-24 -96H24L34 0Z', fade('#a9794c', '#6b452a')) +
    line('M-31 -26H31M-28 -52H28M-26 -76H26M-30 -4L26 -92M30 -4L-26 -92', '#4a2d1a', 3.5) +
    shape('M-36 -96H36V-110H-36Z', '#c49a64', 3.5) +
    line('M-32 -110V-126M-16 -110V-126M0 -110V-126M16 -110V-126M32 -110V-126', C.ink, 5) +
    at(0, -128, roof(76, 34, tile))
  );
}

export function tent(cloth = '#c9a878', flag = ''): string {
  // The pole comes before the cloth, so that the tent's tip at -88 hides its foot at -84. An empty
  // flag leaves both pole and flag out.
  return (
    shadow(0, 4, 66, 12, 0.3) +
    (flag ? rod('M0 -84V-124', '#8a5a34', 3, 4) + shape('M2 -122L34 -112L2 -100Z', flag, 3) : '') +
    shape('M-60 0L-48 -40Q-20 -62 0 -88Q20 -62 48 -40L60 0Z', fade(lighter(cloth, 0.3), cloth, darker(cloth, 0.3))) +
    line('M0 -86Q-18 -50 -22 0M0 -86Q18 -50 22 0M-50 -38Q0 -26 50 -38', darker(cloth, 0.5), 2.6, 0.7) +
    shape('M-15 0Q-12 -38 0 -58Q12 -38 15 0Z', '#3a2115', 3)
  );
}

export function stall(cloth = C.red as string): string {
  // Stripes are 21 wide at the top and 23.5 at the bottom, so the awning spreads. They are painted
  // last, over the ends of the posts.
  const stripes = Array.from({ length: 5 }, (_, i) =>
    shape(`M${-52 + i * 21} -70L${-58 + i * 23.5} -40q12 10 23.5 0L${-31 + i * 21} -70Z`, i % 2 ? '#fff4dc' : cloth, 3),
  );
  return (
    shadow(0, 4, 62, 11, 0.3) +
    rod('M-46 0V-66M46 0V-66', '#8a5a34', 5, 5) +
    shape('M-54 -26H54V0H-54Z', fade('#b57d4b', '#7a4e2c')) +
    [-36, -14, 10, 32].map((x, i) => disc(x, -32, 9, ['#f08a2c', '#7fbf6a', '#e8574a', '#ffd75e'][i], 3)).join('') +
    stripes.join('')
  );
}

export function pavilion(tile = '#3f7d68'): string {
  return (
    shadow(0, 4, 74, 12, 0.3) +
    shape('M-66 0L-58 -12H58L66 0Z', '#c9b592') +
    [-48, -17, 17, 48].map(x => shape(`M${x - 4} -12V-66H${x + 4}V-12Z`, '#b03a2e', 3)).join('') +
    line('M-46 -26H-20M20 -26H46', '#8a2c22', 5) +
    at(0, -66, roof(132, 52, tile)) +
    disc(0, -126, 7, C.gold, 3.5)
  );
}

export function pagoda(floors = 5, tile = '#3f6a7d'): string {
  let y = -12;
  let content = shape('M-58 0L-50 -12H50L58 0Z', '#b9a888');
  for (let i = 0; i < floors; i++) {
    // Each floor is 10 narrower. The eighth is 14 wide, exactly the width of its door, so more
    // floors do not fit.
    const w = 84 - i * 10;
    content +=
      shape(`M${-w / 2} ${y}V${y - 26}H${w / 2}V${y}Z`, fade('#d8c5a0', '#f4e6c8'), 3.5) +
      shape(`M-7 ${y}V${y - 15}Q0 ${y - 21} 7 ${y - 15}V${y}Z`, '#5a2a1a', 2.5) +
      line(`M${-w / 2 + 9} ${y}V${y - 26}M${w / 2 - 9} ${y}V${y - 26}`, '#a8362b', 4);
    y -= 26;
    content += at(0, y, roof(w + 26, i === floors - 1 ? 36 : 20, tile));
    y -= i === floors - 1 ? 36 : 15;
  }
  return shadow(0, 4, 66, 11, 0.3) + content + rod(`M0 ${y}V${y - 24}`, C.gold, 3, 4) + disc(0, y - 22, 5, C.gold, 3);
}
