import { attributes } from '../src/core/ids/attributes';

/** Values by the names of attributes. A rate counts in hundredths of a percent. */
export type Attrs = { [name in keyof typeof attributes]?: number };

/** As messages carry them. */
export type AttrList = readonly { key: number; value: number }[];

const names = new Map(Object.entries(attributes).map(([name, [key]]) => [key, name as keyof Attrs]));

export const attrList = (attrs: Attrs) =>
  Object.entries(attrs).map(([name, value]) => ({ key: attributes[name as keyof Attrs][0], value }));

/** Adds more to what there is. */
export function addAttrs(to: Attrs, more: Attrs | AttrList): Attrs {
  for (const { key, value } of Array.isArray(more) ? (more as AttrList) : attrList(more as Attrs)) {
    const name = names.get(key);
    if (name) to[name] = (to[name] ?? 0) + value;
  }
  return to;
}

export const timesAttrs = (attrs: Attrs, count: number): Attrs =>
  Object.fromEntries(Object.entries(attrs).map(([name, value]) => [name, value * count]));
