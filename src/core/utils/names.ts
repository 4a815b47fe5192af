/*
 * Turns numbers from game data into display names, picture names and text colours, by way of small
 * lookup tables. Names pass through `LangManager` when they are asked for, so they follow the
 * language in use at that moment; colours and picture names come straight from their tables. Two
 * camp numberings live side by side and must not be mixed: `getCampStr` has its own, and the
 * `LingWen` functions use that of the heroes.
 */
import { LangManager } from '../LangManager';

const named =
  (names: Record<number, string>) =>
  (number: number): string =>
    LangManager.getLang(names[number] ?? '');

const jobs: Record<number, string> = { 1: '弓', 2: '枪', 3: '骑', 4: '盾', 5: '牧师' };
export const getJobStr = named(jobs);
export const getArmyStr = named({ 1: '弓兵', 2: '枪兵', 3: '骑兵', 4: '盾兵' });
/**
 * The order matters: the 5 after the spread replaces the healer of `jobs`. So 1 to 4 are arms
 * here, and 5 to 7 are kingdoms.
 */
export const getCampStr = named({ ...jobs, 5: '魏', 6: '蜀', 7: '吴' });
/** Where there is room for one sign only. Words of other languages are left to the emblem beside it. */
export const getCampSign = (camp: number): string => /^\p{Script=Han}*$/u.exec(getCampStr(camp))?.[0] ?? '';
export const getDayStr = named({ 1: '星期一', 2: '星期二', 3: '星期三', 4: '星期四', 5: '星期五', 6: '星期六', 7: '星期天' });

/** Heroes have camps of their own, numbered otherwise than those of `getCampStr`. */
const heroCamps = ['', '吴国', '蜀国', '魏国', '群雄', '魔族', '仙人', '仙人', '混沌'];
/**
 * Ends at 6, so camps 7 and 8 have a name but get an empty picture name.
 */
const campPictures = ['', 'img_wu', 'img_shu', 'img_wei', 'img_qun', 'img_mo', 'img_xian'];

/** Several names in a row. Chinese camps need nothing between them. */
function inRow(names: string[], between: string): string {
  // Unknown numbers give empty names. Dropping them first keeps a stray separator out of the row.
  return names.filter(Boolean).join(LangManager.isWordLang() ? ', ' : between);
}

export function campsToStr(camps: readonly number[]): string {
  return inRow(camps.map(getLingWenNameByCamp), '');
}

export function jobsToStr(list: readonly number[]): string {
  return inRow(list.map(getJobStr), '、');
}

export function getLingWenNameByCamp(camp: number): string {
  return LangManager.getLang(heroCamps[camp] ?? '');
}

export function getLingWenIconByCamp(camp: number): string {
  return campPictures[camp] ?? '';
}

const titles: Record<number, readonly [name: string, colour: string, outline: string]> = {
  91001: ['盖世霸主', '#fff3a0', '#893e29'],
  91002: ['雄踞一方', '#edf2fe', '#5f47ba'],
  91003: ['虎狼之师', '#edf2fe', '#386f97'],
  7000029: ['无双战神', '#fffddc', '#565876'],
  7000030: ['万夫不当', '#eef8fc', '#545d9e'],
  7000031: ['勇冠三军', '#eef8fc', '#2f7159'],
  8101: ['天公将军', '#fffddc', '#590000'],
  8102: ['地公将军', '#fffddc', '#68498f'],
  8103: ['人公将军', '#fffddc', '#495ca3'],
};

/**
 * An unknown id gives undefined, not an empty string, and is not looked up for translation.
 */
export function getChenghaoStr(id: number): string | undefined {
  return titles[id] && LangManager.getLang(titles[id][0]);
}

export function getChenghaoTxtColor(id: number): string | undefined {
  return titles[id]?.[1];
}

export function getChenghaoTxtOutlineColor(id: number): string | undefined {
  return titles[id]?.[2];
}

const outlines = ['#904335', '#387f44', '#336e9e', '#326274', '#7d49bd', '#ba8621', '#4d459d'];
const qualities = ['#eeeeee', '#e3ffdd', '#e6f8ff', '#e6f8ff', '#fffdd3', '#fffdd3', '#fffdd3'];
const ratings = ['#3194ebff', '#8b5cc0ff', '#ffce0a', '#ffce0a'];
const levels = [
  ...['#9cff8f', '#a2d4ff', '#e2c8ff', '#faf9b4', '#99ff91'],
  ...['#96fbff', '#ffb6eb', '#f4f385', '#ffdf0a', '#ffce0a'],
];

/** By the camps of `getCampStr`. */
export function getCampTextOutlineColor(camp: number): string | undefined {
  // The tables from here on start at index 0, their numbers at 1. Camp 0 reads index -1 and gives
  // undefined.
  return outlines[camp - 1];
}

export function getRareTxtColor(quality: number): string | undefined {
  return qualities[quality - 1];
}

/**
 * Levels 1 to 10 have a colour; anything outside falls back to white.
 */
export function getLevelColor(level: number): string {
  return levels[level - 1] ?? '#ffffff';
}

export function getRareColor(rating: number): string {
  return ratings[rating - 1] ?? '#ffffff';
}
