import { LangManager } from '../LangManager';

const DAY = 86400;
const HOUR = 3600;
const MINUTE = 60;

const two = (value: number) => String(value).padStart(2, '0');

/** The local day: with a separator between its parts, or in words. */
export function toDate(seconds: number, sep = ''): string {
  const date = new Date(seconds * 1000);
  const year = date.getFullYear();
  const month = date.getMonth() + 1;
  const day = date.getDate();
  return sep ? [year, month, day].join(sep) : LangManager.getLangArg('{1}年{2}月{3}日', [year, month, day]);
}

/** The local day and time. */
export function toDate4(seconds: number, sep = ''): string {
  const date = new Date(seconds * 1000);
  return `${toDate(seconds, sep)} ${[date.getHours(), date.getMinutes(), date.getSeconds()].map(two).join(':')}`;
}

export function toMonthAndDay(seconds: number, sep = ''): string {
  const date = new Date(seconds * 1000);
  const month = two(date.getMonth() + 1);
  const day = two(date.getDate());
  return sep ? month + sep + day : LangManager.getLangArg('{1}月{2}日', [month, day]);
}

/** The two largest units of a duration. */
export function toDateTwo(seconds: number): string {
  const days = Math.floor(seconds / DAY);
  const hours = Math.floor((seconds % DAY) / HOUR);
  const minutes = Math.floor((seconds % HOUR) / MINUTE);
  if (days > 0) return LangManager.getLangArg('{1}天{2}时', [days, hours]);
  if (hours > 0) return LangManager.getLangArg('{1}时{2}分', [hours, minutes]);
  // A fraction is shown, but not the noise that the division leaves behind it.
  const rest = Number((seconds % MINUTE).toFixed(3));
  if (minutes > 0) return LangManager.getLangArg('{1}分{2}秒', [minutes, rest]);
  return LangManager.getLangArg('{1}秒', [rest]);
}

export function toDate6(seconds: number): string {
  const days = Math.floor(seconds / DAY);
  const hours = Math.floor((seconds % DAY) / HOUR);
  if (days > 0) return LangManager.getLangArg('{1}天{2}小时', [days, hours]);
  return hours > 0 ? LangManager.getLangArg('{1}小时', [hours]) : LangManager.getLang('小于1小时');
}

/** How long ago, in the largest unit. */
export function toClockHMSBefore(seconds: number): string {
  for (const [unit, text] of [
    [DAY, '{1}天前'],
    [HOUR, '{1}小时前'],
    [MINUTE, '{1}分钟前'],
    [1, '{1}秒前'],
  ] as const)
    if (seconds >= unit) return LangManager.getLangArg(text, [Math.floor(seconds / unit)]);
  return '';
}

/** A clock of hours, however many there are. A countdown that has passed its end stands at 0. */
export function toClockHMS(seconds: number): string {
  return `${two(Math.floor(Math.max(seconds, 0) / HOUR))}:${toClockMS(Math.max(seconds, 0) % HOUR)}`;
}

/** The same with the days before the clock. */
export function toClockHMS1(seconds: number): string {
  if (seconds < DAY) return toClockHMS(seconds);
  return LangManager.getLangArg('{1}天', [Math.floor(seconds / DAY)]) + toClockHMS(seconds % DAY);
}

export function toClockMS(seconds: number): string {
  const left = Math.floor(Math.max(seconds, 0));
  return `${two(Math.floor(left / MINUTE))}:${two(left % MINUTE)}`;
}
