import { LangManager, Utils } from '../../../../core';
import type { Handlers, HeroSimple, LoveLy, MountInfo, PET_BASE_INFO } from '../../../../net';
import { IDTYPE } from './categories';

type Answer = Handlers['CompareHandler'];
type EntryOf<Name extends keyof Answer> = Parameters<Answer[Name]>[0] extends (infer Entry)[] ? Entry : never;

/** What a row of the comparison shows, from its outer edge inwards. */
export interface Shown {
  /** A hero with his stars and level. */
  hero?: HeroSimple;
  /** Or a picture in a frame. */
  picture?: string;
  frame?: string;
  items?: readonly object[];
  /** Of the items; texts stand behind a row of large ones, more of them above a text. */
  scale?: number;
  name?: string;
  level?: string;
  mark?: string;
  /** Written below small cells. */
  power?: string;
}

const level = (lv: number) => `${LangManager.getLang('等级：')}${lv}`;
/** The first item, with its name. */
const first = (hero: HeroSimple, [item]: readonly { name: string }[]): Shown =>
  item ? { hero, items: [item], scale: 0.7, name: item.name } : { hero };

/** How each category shows an entry; on the right side everything is mirrored. */
export const showEntry: Record<number, (entry: any, isRight: boolean) => Shown> = {
  [IDTYPE.WUJIANG]: (hero: HeroSimple) => ({ hero, name: hero.name, level: level(hero.lv) }),

  [IDTYPE.ZUOJI]: ({ rare, icon, name, star, lv }: MountInfo) => ({
    frame: `grid/image_gridBg${rare}`,
    picture: `mount/icon/${icon}`,
    name,
    level: LangManager.getLangArg('{1}阶 {2}级', [star, lv]),
  }),

  [IDTYPE.SHENXIAN]: (pet: PET_BASE_INFO) => ({ items: [pet], scale: 0.8, name: pet.name, level: level(pet.lv) }),

  [IDTYPE.HONGYAN]: ({ id, name, lv }: LoveLy, isRight) => ({
    picture: `confidant/heroHead/${id}`,
    name,
    mark: 'confidant/heart',
    level: isRight ? `${lv}${LangManager.getLang('：好感度')}` : `${LangManager.getLang('好感度：')}${lv}`,
  }),

  [IDTYPE.LIANBAO]: ({ hero, baowu }: EntryOf<'GC_ROLE_COMPARE_LIANBAO'>) => first(hero, baowu),
  [IDTYPE.SHENBING]: ({ hero, shenbings }: EntryOf<'GC_ROLE_COMPARE_SHENBING'>) => first(hero, shenbings),

  [IDTYPE.XIYING]: ({ hero, shuiJing }: EntryOf<'GC_ROLE_COMPARE_SHUIJING'>) => ({
    hero,
    items: shuiJing.slice(0, 1),
    scale: 0.7,
  }),

  [IDTYPE.QIANGHUA]: ({ hero, strengthenLv, masterLv }: EntryOf<'GC_ROLE_COMPARE_EQUIP_LEVEL'>) => ({
    hero,
    mark: 'comparison/strength',
    name: `${LangManager.getLang('强化总等级:')}${strengthenLv}`,
    level: `${LangManager.getLang('强化大师:Lv')}${masterLv}`,
  }),

  [IDTYPE.ZHUANGBEI]: ({ hero, equips, zhandouli }: EntryOf<'GC_ROLE_COMPARE_EQUIP'>) => ({
    hero,
    items: equips,
    scale: 0.55,
    power: equips.length > 0 ? Utils.formatNumber(zhandouli) : '',
  }),

  [IDTYPE.BINGFU]: ({ hero, fuwens }: EntryOf<'GC_ROLE_COMPARE_FUWEN'>) => ({ hero, items: fuwens, scale: 0.7 }),
};
