import { CellState } from './cells';

// How the layers of the relic are laid out on the local server. Cells are lists of what each holds, place by place.

const { DARK, LIT, EMPTY, ROCK, STAMINA, ITEM, HEALING, MONSTERS, SHOP, STATUE, CHEST } = CellState;
const { GATE, STAIRS, ENERGY, INTRUDER, STRONGBOX, UNLOCKED } = CellState;

const signs: Record<string, number> = {
  '@': EMPTY,
  ' ': EMPTY,
  '#': ROCK,
  s: STAMINA,
  i: ITEM,
  h: HEALING,
  m: MONSTERS,
  $: SHOP,
  S: STATUE,
  c: CHEST,
  G: GATE,
  e: ENERGY,
  x: INTRUDER,
  B: STRONGBOX,
};
const WIDTH = 7;
/** The player comes in at the @. */
const layers = [
  [' imis c', 's# i # ', ' @ m $i', 'i h# m ', ' e iS G', 'c s#B x'],
  ['i  xs@ ', ' #m  i#', 'ch ime ', '  #  s ', 'i$mS#hi', 's c GB '],
  ['ce mi s', ' i#h m ', '@ s #ie', 'i m  mc', ' #h$ # ', 's ie SB'],
].map(rows => rows.join('').split(''));
export const LAST = layers.length;

const around = (place: number): number[] =>
  [
    ...(place % WIDTH > 0 ? [place - 1] : []),
    ...(place % WIDTH < WIDTH - 1 ? [place + 1] : []),
    ...[place - WIDTH, place + WIDTH],
  ].filter(next => next >= 0 && next < layers[0].length);

/** As he finds the layer. */
export function entered(layer: number): number[] {
  const signsOfLayer = layers[layer - 1];
  const cells = signsOfLayer.map(sign => (sign === '#' ? ROCK : DARK));
  return turned(cells, layer, signsOfLayer.indexOf('@'));
}

/** A turned cell shows what it holds, and lights those around it. */
export function turned(cells: readonly number[], layer: number, place: number): number[] {
  const signsOfLayer = layers[layer - 1];
  const now = [...cells];
  now[place] = signs[signsOfLayer[place]];
  for (const next of around(place)) if (now[next] === DARK) now[next] = LIT;
  const isStatueBeaten = now[signsOfLayer.indexOf('S')] === EMPTY;
  return isStatueBeaten ? unbarred(now) : now;
}

/** Without the statue the way down is free, and the strongbox open. */
export const unbarred = (cells: readonly number[]): number[] =>
  cells.map(state => ({ [GATE]: STAIRS, [STRONGBOX]: UNLOCKED })[state] ?? state);

/** Nobody turns a cell beside which monsters stand. */
export const isGuarded = (cells: readonly number[], place: number): boolean =>
  cells[place] === LIT && around(place).some(next => cells[next] === MONSTERS || cells[next] === STATUE);
