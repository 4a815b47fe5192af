/*
 * Builds sample records for the galleries. Each maker creates a new object, lays its usual values
 * over it and then the caller's fields, so the caller's win: hero({ star: 6 }) keeps level 86 but
 * has six stars.
 */
import {
  Equip,
  FuWen,
  HeroSimple,
  ItemData,
  MonsterSimpleData,
  PET_BASE_INFO,
  RoleBase,
  SHENBING_BASE_INFO,
  SkillNet,
  SuiPian,
  YupeiNet,
} from '../../net';

/** Makes records as the server sends them, of which only some fields are told. */
const maker =
  <T extends object>(kind: new () => T, usual: Partial<T> = {}) =>
  (fields: Partial<T> = {}): T =>
    Object.assign(new kind(), usual, fields);

export const item = maker(ItemData, { id: 1, cnt: 1, rare: 4, icon: 112, name: '进阶果' });
export const equip = maker(Equip);
export const part = maker(SuiPian, { fullcnt: 50 });
export const rune = maker(FuWen);
export const pendant = maker(YupeiNet);
export const hero = maker(HeroSimple, {
  id: 1,
  icon: 100002,
  lv: 86,
  rating: 3,
  camp: 3,
  job: 2,
  star: 5,
  isget: 1,
  name: '青龙偃月',
});
export const monster = maker(MonsterSimpleData, { id: 2, icon: 300012, lv: 45, camp: 4, star: 4 });
/**
 * The activeItem is made once at loading and copied by reference, so pets made without their own
 * share a single item.
 */
export const pet = maker(PET_BASE_INFO, { head: 3002, lv: 12, star: 4, activeItem: item({ rare: 5 }) });
export const weapon = maker(SHENBING_BASE_INFO, { head: 5003, lv: 7, star: 3, activeItem: item({ rare: 6 }) });
export const skill = maker(SkillNet, { icon: '1001', lv: 3, name: '青龙斩' });
export const role = maker(RoleBase, { lv: 86, head: 3, headFrame: 1, name: '云中君' });

/**
 * The third reward has icon 103, rare 3 and count 3000; a count of 0 gives an empty list.
 */
export const rewards = (count: number) =>
  Array.from({ length: count }, (_, i) => item({ icon: 101 + i, rare: i + 1, cnt: 1000 * (i + 1) }));
