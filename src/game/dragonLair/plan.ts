// The map of the lair, for the server that tells it and for the picture that shows it: the body of a sleeping dragon.

/** In px. */
export const map = { width: 1360, height: 1740 };

export const Tier = { TOWN: 1, PRIMARY: 2, MIDDLE: 3, HIGH: 4, SUPREME: 5 } as const;

export interface Site {
  id: number;
  tier: number;
  name: string;
  x: number;
  y: number;
}

const { TOWN, PRIMARY, MIDDLE, HIGH, SUPREME } = Tier;

export const sites: readonly Site[] = [
  { id: 1, tier: TOWN, name: '望龙镇', x: 50, y: 520 },
  { id: 2, tier: TOWN, name: '青石驿', x: 1080, y: 450 },
  { id: 3, tier: TOWN, name: '落霞渡', x: 70, y: 1330 },
  { id: 4, tier: TOWN, name: '听泉村', x: 1080, y: 1330 },
  { id: 5, tier: PRIMARY, name: '龙尾矿', x: 330, y: 330 },
  { id: 6, tier: PRIMARY, name: '龙足矿', x: 800, y: 350 },
  { id: 7, tier: PRIMARY, name: '龙爪矿', x: 340, y: 1390 },
  { id: 8, tier: PRIMARY, name: '龙腹矿', x: 800, y: 1400 },
  { id: 9, tier: MIDDLE, name: '龙鳞矿', x: 230, y: 730 },
  { id: 10, tier: MIDDLE, name: '龙脊矿', x: 910, y: 700 },
  { id: 11, tier: MIDDLE, name: '龙须矿', x: 200, y: 1050 },
  { id: 12, tier: MIDDLE, name: '龙鬃矿', x: 920, y: 1050 },
  { id: 13, tier: HIGH, name: '龙角矿', x: 560, y: 590 },
  { id: 14, tier: HIGH, name: '龙睛矿', x: 550, y: 1190 },
  { id: 15, tier: SUPREME, name: '龙珠矿', x: 570, y: 880 },
];

/** The middle of the ground on which it stands: the pictures of good mines lie deeper. */
export const groundOf = ({ x, y, tier }: Site) => [x + 110, y + (tier === HIGH ? 158 : 128)] as const;
