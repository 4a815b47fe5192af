import { at, bands, box, darker, fade, glow, lighter, line, random } from '../kit';
import { gate, tower, wall } from '../scenery/buildings';
import { bamboo, blossom, cloud, grass, hills, mountains, pine, stone, tree, waves } from '../scenery/land';

/** Size of the city map in its own units. */
export const citySize = { width: 2880, height: 1740 };

/** Where the buildings stand, by place number: the middle of their lower edge. 24 to 28 are fields to gather in. */
export const plots: Record<number, readonly [x: number, y: number]> = {
  1: [1260, 480],
  2: [640, 500],
  3: [920, 505],
  4: [1700, 500],
  5: [1980, 540],
  6: [2300, 590],
  7: [700, 790],
  8: [900, 790],
  9: [1210, 770],
  10: [1680, 730],
  11: [270, 850],
  12: [2070, 745],
  13: [300, 470],
  14: [760, 1140],
  15: [250, 1180],
  16: [1250, 1110],
  17: [1560, 1060],
  18: [2080, 1130],
  19: [2340, 1080],
  20: [890, 1570],
  21: [1250, 1580],
  22: [1620, 1560],
  23: [2120, 1530],
  24: [2560, 520],
  25: [2620, 930],
  26: [2620, 1240],
  27: [2460, 1560],
  28: [330, 1580],
  29: [560, 1570],
};

const avenues = [
  'M-40 500Q190 480 364 543Q410 560 458 670Q620 590 824 594L1034 594Q1280 560 1490 530Q1640 540 1760 604Q2060 690 2328 729',
  'M-40 960Q260 950 517 918L745 869Q1000 880 1291 843L1474 773Q1540 770 1608 781L1885 823Q1960 840 2041 822L2328 729Q2600 660 2920 690',
  'M1951 810Q1900 880 1857 950Q1800 1030 1816 1102L1857 1282Q1880 1480 1850 1780',
  'M1816 1110Q1800 1150 1786 1161L1558 1255Q1240 1350 900 1290Q500 1240 -40 1360',
];
const lanes = [
  'M458 670Q500 800 517 918Q520 1120 620 1270',
  'M1034 594Q1010 730 1000 872Q1030 1100 1040 1310',
  'M1490 530Q1460 660 1474 773',
  'M2041 822Q2260 1000 2330 1180Q2400 1420 2300 1780',
];

const road = (lines: string[], width: number) => {
  const d = lines.join('');
  return line(d, '#8f7442', width + 12, 0.45) + line(d, '#c9ac72', width + 4) + line(d, '#e3cb95', width - 6);
};

const field = (x: number, y: number, colour: string) => {
  let rows = '';
  for (let i = 0; i < 7; i++) rows += `M${x - 118 + i * 8} ${y - 84 + i * 14}h${212}`;
  return (
    `<path d="M${x - 128} ${y - 96}H${x + 96}L${x + 146} ${y + 14}H${x - 76}Z" fill="${fade(lighter(colour, 0.15), darker(colour, 0.12))}" stroke="#8f7442" stroke-width="7" stroke-linejoin="round"/>` +
    line(rows, darker(colour, 0.35), 4, 0.6)
  );
};

/** The ground of the city: walls and hills behind, avenues, terraces for the buildings, a river on the right. */
export function cityGround(): string {
  const { width, height } = citySize;
  const next = random('city');
  const river = 'M2920 980Q2740 1010 2780 1180Q2820 1330 2700 1420Q2580 1520 2700 1780H2920Z';
  const things: [x: number, y: number, k: number, art: string][] = [];
  const clear = (x: number, y: number) =>
    Object.values(plots).every(([px, py]) => Math.abs(px - x) > 150 || y < py - 190 || y > py + 60) &&
    things.every(thing => Math.hypot(thing[0] - x, thing[1] - y) > 62) &&
    !onRoad(x, y) &&
    x < 2620 + (y < 960 ? 260 : 0);
  const trees = [() => tree(), () => tree('#6aa35a'), () => pine(), blossom, () => bamboo()];
  for (let i = 0; i < 900 && things.length < 120; i++) {
    const [x, y] = [next() * width, 400 + next() * (height - 400)];
    if (clear(x, y))
      things.push([x, y, 0.75 + next() * 0.35, next() < 0.1 ? stone() : trees[Math.floor(next() * trees.length)]()]);
  }
  things.sort((a, b) => a[1] - b[1]);

  return (
    box(0, 0, width, 420, 0, fade('#8fcbe4', '#eaf3dc')) +
    [260, 900, 1500, 2200, 2700].map((x, i) => cloud(x, 70 + (i % 3) * 34, 1.1, '#fff', 0.7)).join('') +
    mountains(width, 310, 240, '#8db7bd', '#eaf3dc', 'city far') +
    mountains(width, 320, 120, '#7ba388', '#b3cc78', 'city near') +
    hills(width, 300, 30, '#a9c873', 'city hills') +
    box(0, 320, width, height - 320, 0, bands([0, '#a9c873'], [1, '#7da850'])) +
    Array.from(
      { length: 16 },
      () =>
        `<ellipse cx="${(next() * width).toFixed(0)}" cy="${(420 + next() * 1300).toFixed(0)}" rx="${(120 + next() * 160).toFixed(0)}" ry="${(40 + next() * 50).toFixed(0)}" fill="${next() < 0.5 ? '#bcd585' : '#6f9c48'}" fill-opacity=".35"/>`,
    ).join('') +
    at(1440, 352, wall(2900)) +
    [180, 760, 2020, 2640].map(x => at(x, 356, tower(), 1.05)).join('') +
    at(1490, 360, gate(260, '#c8912f'), 1.15) +
    road(lanes, 46) +
    road(avenues, 70) +
    line('M1490 362V530', '#e3cb95', 64) +
    `<path d="${river}" fill="${bands([0, '#9ed8e4'], [1, '#3f93ae'])}" stroke="#e8dcb0" stroke-width="16"/><path d="${river}" fill="none" stroke="#2d6f88" stroke-width="4" stroke-opacity=".5"/>` +
    waves(2760, 1080, 110, 620, 'city river') +
    [24, 25, 26, 27, 28]
      .map((place, i) => field(plots[place][0], plots[place][1], ['#e2c25a', '#8fb457', '#c9a25e', '#d9cf6a', '#7fb46a'][i]))
      .join('') +
    Object.entries(plots)
      .filter(([place]) => Number(place) < 24 || place === '29')
      .map(
        ([, [x, y]]) =>
          `<ellipse cx="${x}" cy="${y - 4}" rx="128" ry="36" fill="${glow('#dcc48c', '#c9ac7200', 0.5, 0.5)}"/><ellipse cx="${x}" cy="${y - 6}" rx="112" ry="28" fill="#d9c08a" stroke="#a98d58" stroke-width="4" stroke-opacity=".7"/>`,
      )
      .join('') +
    Array.from({ length: 260 }, () => [next() * width, 420 + next() * 1300])
      .map(([x, y]) => (onRoad(x, y) ? '' : grass(x, y, '#5c8a3c')))
      .join('') +
    things.map(([x, y, k, art]) => at(Math.round(x), Math.round(y), art, Number(k.toFixed(2)))).join('')
  );
}

// The avenues as points, so that nothing grows on them.
const points = [...avenues, ...lanes].flatMap(d => {
  const numbers = d.replace(/[HV]/g, ' ').match(/-?\d+/g)!.map(Number);
  const list: [number, number][] = [];
  for (let i = 0; i + 3 < numbers.length; i += 2)
    for (let t = 0; t <= 1; t += 0.1)
      list.push([numbers[i] + (numbers[i + 2] - numbers[i]) * t, numbers[i + 1] + (numbers[i + 3] - numbers[i + 1]) * t]);
  return list;
});
const onRoad = (x: number, y: number) => points.some(([px, py]) => Math.hypot(px - x, (py - y) * 1.3) < 76);
