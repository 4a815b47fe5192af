import type { Label } from '../../engine';
import { Global } from '../Global';
import { LangManager } from '../LangManager';

type Units = readonly [size: number, word: string][];

const units: Units = [
  [1e12, '万亿'],
  [1e8, '亿'],
  [1e4, '万'],
];
/** English counts in thousands. */
const thousands: Units = [
  [1e12, 'T'],
  [1e9, 'B'],
  [1e6, 'M'],
  [1e3, 'K'],
];
const unitsInUse = () => (/^(en|us)$/.test(Global.GLOBAL_LANG) ? thousands : units);

/** Rounded to `decimals` in ten thousands or hundred millions, from a limit on. */
export function numberFix(value: number, limit = 100000, decimals = 2): string {
  if (value < limit) return String(value);
  const [unit, word] = unitsInUse().find(([size, word]) => value >= size && word !== '万亿') ?? [1e4, '万'];
  const count = value / unit;
  return (decimals > 0 ? count.toFixed(decimals) : String(Math.trunc(count))) + LangManager.getLang(word);
}

/** Four digits and a unit; the rest is cut off, never rounded up to what is not there. */
export function formatNumber(value: number): string {
  const unit = value >= 1e4 && unitsInUse().find(([size]) => value >= size);
  return unit ? keepFourNumber(value / unit[0]) + unit[1] : String(value);
}

/** The first four digits, and all before the point in any case. */
export function keepFourNumber(value: string | number): string {
  const [whole, rest = ''] = String(value).split('.');
  const decimals = rest.slice(0, Math.max(4 - whole.length, 0));
  return decimals ? `${whole}.${decimals}` : whole;
}

/** Of combat power and prestige. */
export function getZdlNum(value: number): string {
  return numberFix(Math.round(value));
}

/** From hundredths of a percent. */
export function toPercent(value: number): string {
  return `${Math.round(value) / 100}%`;
}

/** The first three places have pictures in place of numbers. */
export function setRankText(node: Label, low: number, high: number): void {
  const short = (rank: number) => numberFix(rank, 10000);
  if (low === high) node.text = low;
  else if (high < 10000) node.text = `${low}-${high}`;
  else node.text = `${short(low)}-${short(high + 1)}`;
  node.fontSize = low === high ? 36 : low < 10 ? 30 : high <= 1000 ? 26 : 24;
  if (high <= 3) node.text = '';
}

/** Whole, both ends included. */
export function random(low: number, high: number): number {
  return low + Math.floor(Math.random() * (high - low + 1));
}

/** A month in Chinese numerals. */
export function getUpperNum(value: number): string {
  const digits = '〇一二三四五六七八九十';
  return value > 10 ? `十${digits[value - 10]}` : digits[value];
}

/** Above 0 when `a` is the newer one. */
export function compareVersion(a: string, b: string): number {
  const [one, other] = [a, b].map(version => version.split('.').map(Number));
  for (let i = 0; i < Math.max(one.length, other.length); i++) {
    const newer = (one[i] || 0) - (other[i] || 0);
    if (newer !== 0) return newer;
  }
  return 0;
}

/** The turn, in degrees, from lying along x towards the second point. */
export function getAngle(x1: number, y1: number, x2: number, y2: number): number {
  return (Math.atan2(y2 - y1, x2 - x1) * 180) / Math.PI;
}

export function getLength(x1: number, y1: number, x2: number, y2: number): number {
  return Math.hypot(x2 - x1, y2 - y1);
}
