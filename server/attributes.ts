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
  if (isList(more)) {
    for (const { key, value } of more) {
      const name = names.get(key);
      if (name) to[name] = (to[name] ?? 0) + value;
    }
  } else for (const name of namesIn(more)) to[name] = (to[name] ?? 0) + more[name]!;
  return to;
}

const isList = (attrs: Attrs | AttrList): attrs is AttrList => Array.isArray(attrs);
const namesIn = (attrs: Attrs) => Object.keys(attrs) as (keyof Attrs)[];

export function timesAttrs(attrs: Attrs, count: number): Attrs {
  const product: Attrs = {};
  for (const name of namesIn(attrs)) product[name] = attrs[name]! * count;
  return product;
}
