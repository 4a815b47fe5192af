import type { ColourFilter } from '../filters';

/** Four rows of four factors, then what is added; see the shader. */
export type FilterMatrix = Float32Array;

const known = new WeakMap<ColourFilter | FilterMatrix, WeakMap<ColourFilter, FilterMatrix>>();

/** The own filters of a node, then those of what is around it. The same ones always give the same matrix. */
export function combine(own: readonly ColourFilter[], around: FilterMatrix | null): FilterMatrix | null {
  let result = around;
  for (let i = own.length - 1; i >= 0; i--) result = after(own[i], result);
  return result;
}

function after(filter: ColourFilter, outer: FilterMatrix | null): FilterMatrix {
  const key = outer ?? filter;
  let results = known.get(key);
  if (results === undefined) known.set(key, (results = new WeakMap()));
  let result = results.get(filter);
  if (result === undefined) results.set(filter, (result = outer === null ? arranged(filter) : product(outer, arranged(filter))));
  return result;
}

function arranged({ matrix }: ColourFilter): FilterMatrix {
  const result = new Float32Array(20);
  for (let row = 0; row < 4; row++) {
    for (let i = 0; i < 4; i++) result[row * 4 + i] = matrix[row * 5 + i];
    result[16 + row] = matrix[row * 5 + 4] / 255;
  }
  return result;
}

function product(outer: FilterMatrix, inner: FilterMatrix): FilterMatrix {
  const result = new Float32Array(20);
  for (let row = 0; row < 4; row++) {
    result[16 + row] = outer[16 + row];
    for (let i = 0; i < 4; i++) {
      const factor = outer[row * 4 + i];
      result[16 + row] += factor * inner[16 + i];
      for (let column = 0; column < 4; column++) result[row * 4 + column] += factor * inner[i * 4 + column];
    }
  }
  return result;
}
