/*
 * Turns rows of the config tables into plain objects and advisors into what the player sees of
 * them. Ids count from 1 while the tables count from 0, so each lookup subtracts one. Bonuses
 * stored as text become attributes through attrsIn, and cityLine and heroLine make those into a
 * label and a value.
 */
import { type Attr, ConfigManager, LangManager, RoleAttr, Utils } from '../../core';
import type { Label, Picture, Sprite } from '../../engine';
import type { AdvisorNet } from '../../net';

/** Improves the city; the others do so with heroes. */
export const ECONOMY = 1;

/**
 * Serves both the type Parts, with star1 to star5, and the loop in showAdvisor, so the two cannot
 * drift apart.
 */
const stars = [1, 2, 3, 4, 5] as const;

type Parts = { imgBg: Picture; imgHead: Picture; txtLv: Label } & { [star in `star${(typeof stars)[number]}`]: Sprite };

/** What his learning makes of an advisor. */
export const classOf = ({ suLv }: AdvisorNet) => classAt(suLv);

/**
 * The id must exist in the table: a missing row makes the destructuring throw.
 */
export function classAt(id: number) {
  const [, name, count, colour, picture] = ConfigManager.staffClass[id - 1];
  return { name: name.class, stars: count.star, colour: colour.color, picture: picture.text };
}

/** One whom the tables know, whether the player has met him or not. */
export function staffOf(id: number) {
  // Columns are taken by position, and each is an object that holds its value under its own key. A
  // moved column would break this unnoticed, as the casts check nothing.
  const [, name, , quality, head, body, place, city, heroes, title, colour] = ConfigManager.staffList[id - 1];
  return {
    name: name.name as string,
    quality: quality.quality as number,
    head: head.head,
    body: body.body as string,
    place: place.place as number,
    title: title.staffName as string,
    colour: colour.staffColor as string,
    city: attrsIn(city.buAttr),
    heroes: attrsIn(heroes.heroAttr),
  };
}

/**
 * The staff column joins ids with a bar, so "3|7|12" becomes [3, 7, 12].
 */
export function bondOf(id: number) {
  const [, name, grade, quality, caption, staff, attr] = ConfigManager.staffBonds[id - 1];
  return {
    id,
    name: name.name as string,
    grade: grade.grade as number,
    quality: quality.quality as number,
    caption: caption.caption as string,
    staff: String(staff.staff).split('|').map(Number),
    attrs: attrsIn(attr.attr),
  };
}

/** Pairs of key and value, as "1|300$4|200". */
const attrsIn = (text: string): Attr[] =>
  text
    .split('$')
    .filter(Boolean)
    .map(pair => {
      // For "1|300$4|200" this gives key 1 with 300 and key 4 with 200; empty pieces, as after a
      // closing "$", have been dropped before.
      const [key, value] = pair.split('|').map(Number);
      return { key, value };
    });

/**
 * A place that the table lacks gives an empty text instead of an error.
 */
export const postOf = (place: number): string => ConfigManager.staffPlace[place - 1]?.[2].name ?? '';

export interface Line {
  text: string;
  value: string;
  /** An item or a hero that it is about. */
  shown?: object;
}

export const cityLine = (attr: Attr): Line => ({
  text: LangManager.getLang(Utils.getBuildAttr(attr.key)?.[3].name ?? ''),
  value: Utils.getSpeedValue(attr),
});
export const heroLine = (attr: Attr): Line => ({ text: RoleAttr.getAttrName(attr), value: `+${RoleAttr.getAttrValue(attr)}` });

/** What he improves. Whom he strengthens stands before it, or in brackets behind it. */
export function linesOf({ type, list }: AdvisorNet, isHeroFirst = true): Line[] {
  // The hero comes as a list of one or none, so hero is undefined for an advisor who strengthens
  // nobody in particular.
  return list.map(({ attr, item, hero: [hero] }) => {
    if (type === ECONOMY) return { ...cityLine(attr), shown: item[0] };
    if (!hero) return heroLine(attr);
    const what = RoleAttr.getAttrName(attr);
    const text = isHeroFirst
      ? LangManager.getLangArg('{1}{2}', [hero.name, what])
      : LangManager.getLangArg('{1}({2})', [what, hero.name]);
    // The text has to follow the spread, or heroLine's plain attribute name would replace it.
    return { ...heroLine(attr), text, shown: hero };
  });
}

export function showAdvisor(parts: Parts, advisor: AdvisorNet): void {
  const { stars: count, picture } = classOf(advisor);
  parts.imgBg.skin = `res/image/com/consultant/gw_bg${picture}.png`;
  parts.imgHead.skin = `res/image/com/consultant/head/${advisor.body}.png`;
  parts.txtLv.text = LangManager.getLangArg('{1}级', [advisor.lv]);
  // With a count of 3, star1 to star3 show and the other two are hidden, so a reused card keeps no
  // stars of its last advisor.
  for (const star of stars) parts[`star${star}`].visible = star <= count;
}
