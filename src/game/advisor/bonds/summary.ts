import { LangManager, RoleAttr, Utils } from '../../../core';
import type { AdvisorNet, Attr } from '../../../net';
import { type AttrLine, cityLines } from '../../../ui';
import { ECONOMY } from '../looks';

/** The city has these among its own attributes, but they strengthen heroes. */
const ofHeroes = [153, 154, 155, 2003, 2002];

interface Sum extends Pick<Attr, 'key' | 'value'> {
  hero?: { id: number; name: string };
  /** One of the city's attributes, or of a hero's own. */
  isCity: boolean;
}

function add(sums: Sum[], sum: Sum): void {
  const known = sums.find(({ key, hero, isCity }) => key === sum.key && hero?.id === sum.hero?.id && isCity === sum.isCity);
  if (known) known.value += sum.value;
  else sums.push({ ...sum });
}

/** All that advisors, their bonds and buildings improve: in the city, and of the heroes. */
export function summarise(
  seated: readonly AdvisorNet[],
  bonds: readonly Attr[],
  buildings: readonly Attr[],
): [city: AttrLine[], heroes: AttrLine[]] {
  const city: Sum[] = [];
  const heroes: Sum[] = [];
  const addCity = ({ key, value }: Attr) => add(ofHeroes.includes(key) ? heroes : city, { key, value, isCity: true });
  bonds.forEach(addCity);
  for (const { type, list } of seated)
    for (const { attr, hero } of list) {
      if (type === ECONOMY || ofHeroes.includes(attr.key)) addCity(attr);
      else add(heroes, { key: attr.key, value: attr.value, hero: hero[0], isCity: false });
    }
  buildings.filter(({ key }) => Utils.getBuildAttr(key)).forEach(addCity);
  return [cityLines(city), heroes.map(lineOf)];
}

function lineOf({ isCity, hero, ...attr }: Sum): AttrLine {
  if (isCity) return cityLines([attr])[0];
  const name = RoleAttr.getAttrName(attr);
  return {
    icon: `res/image/com/ui/attrs/${attr.key}.png`,
    name: hero ? LangManager.getLangArg('{1}({2})', [name, hero.name]) : name,
    value: `+${RoleAttr.getAttrValue(attr)}`,
  };
}
