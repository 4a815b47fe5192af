import { Global } from './Global';
import { attributes } from './ids/attributes';
import { LangManager } from './LangManager';
import { toPercent } from './utils/numbers';

/** An attribute as the server sends it. */
export interface Attr {
  key: number;
  value: number;
}

const keys = Object.fromEntries(Object.entries(attributes).map(([name, [key]]) => [name, key])) as {
  readonly [name in keyof typeof attributes]: number;
};
const keysOf = (kind: string) =>
  Object.fromEntries(Object.values(attributes).flatMap(([key, , own]) => (own === kind ? [[key, true]] : [])));

/** How attributes are shown. Further families of attributes enter themselves into these tables. */
class AttrTexts {
  static readonly attrName: Record<number, string> = Object.fromEntries(
    Object.values(attributes).flatMap(([key, name]) => (name ? [[key, name]] : [])),
  );
  /** Names of the second edition. */
  static readonly tessalyName: Record<number, string> = {
    [keys.SHENBING_WEAPON_ATK_RATE]: '神兵攻击',
    [keys.SHENBING_CLOTH_HP_RATE]: '神甲生命',
    [keys.SHENBING_SHOES_HP_RATE]: '神靴生命',
    [keys.SHENBING_SHIPING_ATK_RATE]: '神饰攻击',
    [keys.SHENBING_OWN_HP_RATE]: '佩戴者生命',
    [keys.SHENBING_OWN_ATK_RATE]: '佩戴者攻击',
    [keys.SHENBING_ALL_HP_RATE]: '全军生命',
    [keys.SHENBING_ALL_ATK_RATE]: '全军攻击',
    [keys.VALHALLA_LINGWEN_ATK_RATE]: '符印攻击',
    [keys.VALHALLA_LINGWEN_HP_RATE]: '符印生命',
  };
  static readonly percentageList: Record<number, boolean> = keysOf('rate');
  /** Shown by name alone. */
  static readonly noDescList: Record<number, boolean> = keysOf('immunity');
  static readonly mianyiList: Record<number, boolean> = keysOf('immunity');

  static getAttrNameByKey(key: number): string {
    const name = Global.isDlmt() ? AttrTexts.tessalyName[key] : undefined;
    return name ? LangManager.getLang(name) : AttrTexts.getKeyName(key);
  }

  static getAttrName({ key }: Attr): string {
    return AttrTexts.getAttrNameByKey(key);
  }

  /** The same in every edition. */
  static getKeyName(key: number): string {
    return LangManager.getLang(AttrTexts.attrName[key] ?? '');
  }

  /** Without a sign. */
  static formatAttrValue(key: number, value: number): string {
    const amount = Math.abs(value);
    return AttrTexts.percentageList[key] ? toPercent(amount) : String(amount);
  }

  static getAttrValue({ key, value }: Attr): string {
    return AttrTexts.formatAttrValue(key, value);
  }

  /** The sign stands before the name. */
  static toString(attr?: Attr): string {
    if (!attr || !AttrTexts.attrName[attr.key]) return '';
    const name = `${AttrTexts.getAttrName(attr)}  `;
    if (AttrTexts.noDescList[attr.key]) return name;
    return `${attr.value > 0 ? '+' : '-'}${name}${AttrTexts.getAttrValue(attr)}`;
  }

  /** The sign stands before the value. */
  static toString2(attr: Attr, plus = '+', minus = '-'): string {
    if (!AttrTexts.attrName[attr.key]) return '';
    const name = `${AttrTexts.getAttrName(attr)}  `;
    if (AttrTexts.noDescList[attr.key]) return name;
    return `${name}${attr.value > 0 ? plus : minus}${AttrTexts.getAttrValue(attr)}`;
  }
}

/** The attributes' numbers, like `RoleAttr.ATK`, and how they are shown. */
export const RoleAttr = Object.assign(AttrTexts, keys);
