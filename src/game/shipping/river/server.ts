import type { Pieces } from '../../../../server';
import { now } from '../../../../server/clock';
import { PLAYERS, type Rival, rival } from '../../../../server/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';

// The river as everybody sees it: where the other players' ships are follows from the clock alone.

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_YUSHI, ITEM_JINJIEGUO } = ItemDefine;

/** From this one on the river is open. */
export const LEVEL = 48;
export const LANES = 5;
export const BERTHS = 15;
/** In the middle of each lane. The others leave it free, so the player's ships never sail through theirs. */
export const OWN_BERTH = 8;
/** From each berth a ship leaves every so many seconds, which is as long as the longest voyage. */
const TIDE = 600;

export interface Kind {
  name: string;
  /** Seconds. */
  sails: number;
  ingots: number;
  cargo: Pieces;
  /** What others get who take it. */
  prey: Pieces;
  /** How often others choose it. */
  share: number;
}

const kind = (name: string, minutes: number, share: number, ingots: number, jade: number, silver: number, fruit = 0): Kind => ({
  name,
  sails: minutes * 60,
  ingots,
  cargo: [[ITEM_YUSHI, jade], [ITEM_GOLD, silver], ...(fruit ? [[ITEM_JINJIEGUO, fruit] as const] : [])],
  prey: [
    [ITEM_YUSHI, jade / 2],
    [ITEM_GOLD, silver / 2],
  ],
  share,
});

/** By quality, from 1 on. */
export const kinds: readonly Kind[] = [
  kind('商船', 3, 30, 0, 100, 10_000),
  kind('走舸', 4, 26, 10, 200, 15_000),
  kind('楼船', 5, 22, 20, 340, 20_000, 50),
  kind('门舰', 7, 14, 40, 600, 30_000, 100),
  kind('龙舰', 10, 8, 80, 1000, 50_000, 200),
];
export const kindOf = (quality: number): Kind => kinds[quality - 1];
export const BEST = kinds.length;

export const priceOf = ({ ingots }: Kind): Pieces => [[ITEM_ZUANSHI, ingots]];

export interface Sailing {
  id: number;
  quality: number;
  lane: number;
  berth: number;
  /** When it has left, in seconds. */
  left: number;
}

export const arrivalOf = ({ left, quality }: Pick<Sailing, 'left' | 'quality'>): number => left + kindOf(quality).sails;

/** The same for the same seed. */
const draw = (seed: number, most: number) => (Math.imul(seed, 0x9e3779b1) >>> 8) % most;

const COUNT = LANES * BERTHS;
const places = Array.from({ length: COUNT }, (_, place) => place).filter(place => (place % BERTHS) + 1 !== OWN_BERTH);
const delayOf = (place: number) => draw(place + 1, TIDE);

function qualityOf(id: number): number {
  let left = draw(id, 100);
  return kinds.findIndex(({ share }) => (left -= share) < 0) + 1;
}

/** Any ship of the others, whenever it sails: its number tells from where it leaves, and with which tide. */
export function shipOf(id: number): Sailing {
  const place = id % COUNT;
  return {
    id,
    quality: qualityOf(id),
    lane: Math.floor(place / BERTHS) + 1,
    berth: (place % BERTHS) + 1,
    left: Math.floor(id / COUNT) * TIDE + delayOf(place),
  };
}

/** All that are on the river now, but the player's. */
export const othersSailing = (): Sailing[] =>
  places
    .map(place => shipOf(Math.floor((now() - delayOf(place)) / TIDE) * COUNT + place))
    .filter(ship => arrivalOf(ship) > now());

/** The players who have come far enough for it. */
export const shippers: readonly Rival[] = Array.from({ length: PLAYERS }, (_, i) => rival(i + 1)).filter(({ lv }) => lv >= LEVEL);

export const ownerOf = ({ id }: Pick<Sailing, 'id'>): Rival => shippers[draw(id + 1, shippers.length)];

/** One of three falls into somebody's hands halfway. */
export const isLost = (ship: Sailing): boolean =>
  draw(ship.id + 2, 3) === 0 && now() > ship.left + kindOf(ship.quality).sails / 2;
