/*
 * Turns Chinese source texts into the current language by using the Chinese text itself as the
 * key. Once the language's table is loaded, init installs it and hooks getLang into Label; until
 * then lookups find nothing and getLang gives back the source text. The language also decides
 * picture folders, sound prefixes and word gaps, while the currency sign follows the region.
 */
import { Label } from '../engine';
import { Global } from './Global';
import { MassLoader } from './MassLoader';

/**
 * Keyed by region in capitals, not by language. A region that is not listed gets the sign in
 * PriceChar's fallback.
 */
const priceChars: Record<string, string> = { TW: 'NT$ ', HK: 'HK$ ', EN: '$', KR: '₩', RU: '$', TL: '฿', JP: 'DP' };

/** Names of players are looked up as well, and one may be "constructor". */
const entry = (table: Record<string, string>, text: string) => (Object.hasOwn(table, text) ? table[text] : '');

/** Texts are written in Chinese and translated when they are shown. */
export class LangManager {
  static readonly CN = 'cn';
  static readonly TW = 'tw';
  static readonly HK = 'hk';
  static readonly VI = 'vi';
  static readonly KR = 'kr';
  static readonly EN = 'en';

  static langPacks: Record<string, string> = {};
  static langSvrDict: Record<string, string> = {};

  /** Installs the loaded table of the language; Chinese has none. */
  static init(): void {
    // This only looks the table up, so it must have been loaded beforehand. Without one, the
    // dictionaries and the label hook stay as they were.
    const table = MassLoader.getRes(LangManager.tablePath());
    if (!table) return;
    LangManager.langPacks = table.lang;
    LangManager.langSvrDict = table.svr;
    // Handed over unbound, which works because getLang names LangManager and never uses "this".
    Label.translate = LangManager.getLang;
  }

  static tablePath(): string {
    return `res/image/${Global.GLOBAL_LANG}/${Global.GLOBAL_LANG}.json`;
  }

  /**
   * In Chinese the value comes back untouched, even a number. Otherwise line breaks are dropped
   * for the lookup only: "甲\n乙" is sought as "甲乙", and if that has no translation or an empty one,
   * the text returns with its break.
   */
  static getLang<T>(value: T): T extends string ? string : T | string {
    if (Global.GLOBAL_LANG === LangManager.CN) return value as any;
    const text = String(value);
    return (LangManager.price(entry(LangManager.langPacks, text.replaceAll('\n', ''))) || text) as any;
  }

  /** Fills "{1}" to "{9}" of the translated pattern with the translated arguments. */
  static getLangArg(value: string, targets: readonly unknown[]): string {
    const pattern = LangManager.price(entry(LangManager.langPacks, value) || value);
    // Placeholders count from 1 and the array from 0, so "{2}/{1}" with "a" and "b" gives "b/a". A
    // function supplies the replacement, which keeps a "$" in an argument literal.
    return pattern.replace(/\{(\d)\}/g, (_, digit) => String(LangManager.getLang(targets[digit - 1])));
  }

  /**
   * Outside Chinese an unknown key gives an empty string, not the key.
   */
  static svrLang(key: string): string {
    return LangManager.checkChinese() ? key : entry(LangManager.langSvrDict, key);
  }

  static get PriceChar(): string {
    return priceChars[Global.GLOBAL_REGION] ?? '￥';
  }

  /**
   * Under "hk" pictures come from the "tw" folder, whereas tablePath still points to the "hk"
   * table.
   */
  static getPath(url: string): string {
    return `res/image/${LangManager.getAssetsLang()}/${url}`;
  }

  static getAssetsLang(): string {
    return Global.GLOBAL_LANG === LangManager.HK ? LangManager.TW : Global.GLOBAL_LANG;
  }

  static getSoundCvUrl(): string {
    return Global.GLOBAL_LANG === LangManager.VI || Global.GLOBAL_LANG === LangManager.KR ? `${Global.GLOBAL_LANG}_` : '';
  }

  static checkChinese(): boolean {
    return Global.GLOBAL_LANG === LangManager.CN;
  }

  static checkTWCN(): boolean {
    return Global.GLOBAL_LANG === LangManager.HK || Global.GLOBAL_LANG === LangManager.TW;
  }

  static checkKR(): boolean {
    return Global.GLOBAL_LANG === LangManager.KR;
  }

  /** Whether the language separates its words by spaces. */
  static isWordLang(): boolean {
    return Global.GLOBAL_LANG === LangManager.EN || Global.GLOBAL_LANG === LangManager.VI;
  }

  /** Between two words. Chinese needs nothing there. */
  static get gap(): string {
    return LangManager.checkChinese() || LangManager.checkTWCN() ? '' : ' ';
  }

  private static price(text: string): string {
    return Global.GLOBAL_LANG === LangManager.HK ? text.replaceAll('NT', LangManager.PriceChar) : text;
  }
}
