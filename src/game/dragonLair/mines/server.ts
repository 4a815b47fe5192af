import type { Pieces } from '../../../../server';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { type Site, sites, Tier } from '../plan';

// What the mines yield, and how messages name their seats.

const { ITEM_LONGMAI: COIN, ITEM_GOLD, ITEM_ZUANSHI, ITEM_UNION_COIN, ITEM_JINJIEGUO } = ItemDefine;

export const DISTRICTS = 2;
export const SEATS = 9;

/** Of these the player chooses two in good mines. */
const choices: Pieces = [
  [ITEM_GOLD, 1000],
  [105, 10],
  [ITEM_UNION_COIN, 10],
  [ITEM_JINJIEGUO, 10],
  [110, 10],
  [ITEM_ZUANSHI, 1],
];

export const fixed: Record<number, Pieces> = {
  [Tier.PRIMARY]: [
    [COIN, 6],
    [ITEM_GOLD, 300],
  ],
  [Tier.MIDDLE]: [
    [COIN, 8],
    [ITEM_GOLD, 600],
  ],
  [Tier.HIGH]: [[COIN, 10]],
  [Tier.SUPREME]: [[COIN, 15]],
};

/** The best mine has twice as much, and ingots. */
export function choicesIn({ tier }: Site): Pieces {
  if (tier < Tier.HIGH) return [];
  if (tier === Tier.SUPREME) return choices.map(([id, count]) => [id, 2 * count]);
  return choices.map(([id, count]) => [id, id === ITEM_ZUANSHI ? 0 : count]);
}

export const districts = Array.from({ length: DISTRICTS }, (_, i) => i + 1);
export const siteOf = (id: number): Site | undefined => sites.find(site => site.id === id);
/** Towns and mines of a district; empty if there is no such district. */
export const sitesIn = (district: number): readonly Site[] =>
  districts.includes(district) ? sites.filter(({ tier }) => tier !== Tier.SUPREME || district === 1) : [];
export type Seat = readonly [district: number, place: number, seat: number];
export const key = (...seat: Seat) => seat.join('|');

/** The town beside a mine, where those go who have no seat in it. */
export const townNear = ({ x, y }: Site): Site => {
  const far = (town: Site) => Math.hypot(town.x - x, town.y - y);
  return sites.filter(({ tier }) => tier === Tier.TOWN).sort((a, b) => far(a) - far(b))[0];
};

/** A seat as the client names it: "district|mine|seat"; none where there is no such seat. */
export function parse(text: string): Seat | null {
  const [district, place, seat] = text.split('|').map(Number);
  const isThere = sitesIn(district).some(({ id, tier }) => id === place && tier > Tier.TOWN);
  return isThere && Number.isInteger(seat) && seat >= 1 && seat <= SEATS ? [district, place, seat] : null;
}
