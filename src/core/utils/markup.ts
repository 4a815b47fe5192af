import { escapeMarkup } from '../../engine';
import { Global } from '../Global';

/** These two may also stand inside the text of a piece. */
export const SPACE = '\u00a0';
export const BR = '\n';

/** A piece of rich text. What it says is shown as it is written, tags and all. */
export function font(text: string | number, colour: string, size?: number): string {
  return `<span style='color:${colour}${size ? `;font-size:${size}px` : ''}'>${escapeMarkup(String(text))}</span>`;
}

export function fontBr(text: string | number, colour: string, size?: number): string {
  return font(text, colour, size) + BR;
}

/** A tap on it raises `Event.LINK` with the link's value. */
export function fontA(text: string | number, link: string | number = '', colour?: string): string {
  const look = colour ? ` style='color:${colour}'` : '';
  return `<a href='${escapeMarkup(String(link))}'${look}>${escapeMarkup(String(text))}</a>`;
}

/** The start of a text that is no wider than a number of Latin letters. */
export function subStr(text: string, limit: number, addStar = false): string {
  let width = 0;
  let end = 0;
  for (const character of text) {
    width += character.charCodeAt(0) > 255 ? 2 : 1;
    if (width > limit) return text.slice(0, end) + (addStar ? '*' : '');
    end += character.length;
  }
  return text;
}

/** A player of another server. */
export function nickConvert(name: string, server: string): string {
  return server ? `[${server}]${name}` : name;
}

/** How the server's texts name a colour: `<span style='color:{c:good}'>`, or `{c:#ffb84f}` for one of its own. */
export const regColor = /\{c:([#\w]+)\}/g;

/** Each on dark ground, then on paper. */
export const mapColor: Record<string, readonly string[]> = {
  good: ['#8fdc78', '#35702d'],
  bad: ['#ff7a6b', '#b3261e'],
  player: ['#ffe27a', '#a8690a'],
  place: ['#7cbcf5', '#23548f'],
  ...Object.fromEntries(Global.color2.map((light, rare) => [`rare${rare}`, [light, Global.color[rare]]])),
};

export function replaceColor(text: string, palette = 0): string {
  return text.replace(regColor, (_, key) => mapColor[key]?.[palette] || key);
}
