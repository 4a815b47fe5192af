import { type Attr, RoleAttr, Utils } from '../../core';
import { Box, type Label, Picture, registerNode } from '../../engine';
import { signals } from '../grids/inks';
import { addLabel, textLook } from './labels';

/** A value by its name: of an attribute, or of whatever else a screen compares. */
export interface AttrLine {
  /** Address of the picture. */
  icon?: string;
  name: string;
  value?: string | number;
  /** What the value becomes. */
  next?: string | number;
  /** The difference, with its sign. */
  gain?: string;
  /** Why it does not count yet: the line is pale. */
  note?: string;
  /** Address of a small picture after the value. */
  mark?: string;
  /** The value does not count: something else is lacking. */
  lacking?: boolean;
}

export const UNKNOWN: AttrLine = { name: '???', value: '???' };

/** With the attributes after a step, by position: what they gain by it, or what they become. */
export function attrLines(attrs: readonly Attr[], after: readonly Attr[] = [], kind: 'gain' | 'next' = 'gain'): AttrLine[] {
  const count = Math.max(attrs.length, after.length);
  return Array.from({ length: count }, (_, i) => {
    const { key } = attrs[i] ?? after[i];
    const write = (value: number) => (RoleAttr.mianyiList[key] ? '' : RoleAttr.formatAttrValue(key, Math.round(value)));
    const now = attrs[i]?.value ?? 0;
    const then = after[i]?.value ?? now;
    return {
      icon: `res/image/com/ui/attrs/${key}.png`,
      name: RoleAttr.getAttrNameByKey(key),
      value: write(now),
      ...(kind === 'next' && then !== now && { next: write(then) }),
      ...(kind === 'gain' && then !== now && { gain: `${then > now ? '+' : '-'}${write(then - now)}` }),
    };
  });
}

/** The same for bonuses of the city. */
export function cityLines(attrs: readonly { key: number | string; value: number | string }[]): AttrLine[] {
  return attrs.map(attr => ({
    icon: 'res/image/com/fief/icon_qita.png',
    name: Utils.getBuildAttr(attr.key)?.[3].name ?? '',
    value: Utils.getSpeedValue(attr),
  }));
}

interface Parts {
  row: Box;
  icon: Picture | null;
  name: Label;
  value: Label;
  arrow: Picture | null;
  /** What it becomes, gains or waits for. */
  after: Label;
}

const LINE = 44;
const ICON = 32;
const ARROW = 30;
const MARK = 40;
const GAP = 14;

/** Lines of a picture, a name and a value, in columns that stand below one another. */
export class Attributes extends Box {
  /** On wood and pictures, where texts need an outline. */
  outlined = false;
  fontSize = 24;
  columns = 1;
  /** Names at the left edge and values at the right one, as on a bill. */
  apart = false;

  setAttrs(...attrs: Parameters<typeof attrLines>): void {
    this.setLines(attrLines(...attrs));
  }

  /** As high as its lines need. */
  setLines(lines: readonly AttrLine[]): void {
    this.removeChildren();
    this.height = Math.ceil(lines.length / this.columns) * LINE;
    this.arrange(lines.map(line => this.addLine(line)));
  }

  private addLine({ icon, name, value = '', next, gain, note, mark, lacking }: AttrLine): Parts {
    const row = this.addChild(new Box());
    row.alpha = note === undefined ? 1 : 0.6;
    const look = { ...textLook(this.outlined), fontSize: this.fontSize, centerY: 0 };
    const picture = (skin: string, width: number, height: number) =>
      row.addChild(Object.assign(new Picture(skin), { width, height, centerY: 0 }));
    const parts = {
      row,
      icon: icon ? picture(icon, ICON, ICON) : null,
      name: addLabel(row, look),
      value: addLabel(row, { ...look, bold: true }),
      arrow: next !== undefined ? picture('res/image/com/ui/toward.png', ARROW, 22) : mark ? picture(mark, MARK, 22) : null,
      after: addLabel(row, { ...look, bold: note === undefined }),
    };
    parts.name.text = name;
    parts.value.text = value;
    if (lacking) parts.value.color = signals(parts.value).bad;
    parts.after.text = note ?? gain ?? next ?? '';
    const isLoss = gain?.startsWith('-') ?? false;
    if (note === undefined) parts.after.color = signals(parts.after)[isLoss ? 'bad' : 'good'];
    return parts;
  }

  private arrange(lines: readonly Parts[]): void {
    const widest = (width: (line: Parts) => number) => Math.max(0, ...lines.map(width));
    const nameX = widest(({ icon }) => (icon ? ICON + 8 : 0));
    const valueX = nameX + widest(({ name }) => name.width) + GAP;
    const valueEnd = valueX + widest(({ value }) => value.width);
    const afterX = valueEnd + GAP + widest(({ arrow }) => (arrow ? arrow.width + GAP : 0));
    const afterWidth = widest(({ after }) => after.width);
    const width = afterX + (afterWidth > 0 ? afterWidth : -GAP);
    const room = (this.width + GAP) / this.columns - GAP;
    const between = this.apart ? Math.max(room - width, 0) : 0;
    const scale = Math.min(1, room / width);
    lines.forEach(({ row, name, value, arrow, after }, i) => {
      name.x = nameX;
      value.x = this.apart ? valueEnd + between - value.width : valueX;
      if (arrow) arrow.x = valueEnd + between + GAP;
      after.x = afterX + between;
      row.width = width + between;
      row.height = LINE;
      row.scaleX = scale;
      row.scaleY = scale;
      row.x = (i % this.columns) * (room + GAP) + (room - (width + between) * scale) / 2;
      row.y = Math.floor(i / this.columns) * LINE + (LINE * (1 - scale)) / 2;
    });
  }
}

registerNode('Attributes', Attributes);

declare global {
  interface SceneClasses {
    Attributes: Attributes;
  }
}
