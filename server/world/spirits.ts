import { attributes } from '../../src/core/ids/attributes';
import { ItemDefine } from '../../src/core/ids/ItemDefine';
import { SEPARATOR } from '../../src/net/separators';

const { ATK, HP, DEF, SPEED, BAOJI, GEDANG } = attributes;
const {
  EQUIP_SUBTYPE_WEAPON: WEAPON,
  EQUIP_SUBTYPE_CLOTH: CLOTH,
  EQUIP_SUBTYPE_SHOES: SHOES,
  EQUIP_SUBTYPE_SHIPIN: TRINKET,
} = ItemDefine;

/** The gear that they can live in, what they add to it, and their names from the rare to the divine ones. */
const kinds = [
  { slots: [WEAPON, TRINKET], attr: ATK, value: 40, icon: 1050, names: ['青锋', '赤霄', '白虹', '龙吟', '轩辕'] },
  { slots: [CLOTH, SHOES], attr: HP, value: 320, icon: 1060, names: ['磐石', '玄龟', '金刚', '不周', '昆仑'] },
  { slots: [SHOES, CLOTH], attr: DEF, value: 22, icon: 1040, names: ['踏雪', '追云', '逐日', '凌霄', '鲲鹏'] },
  { slots: [TRINKET, SHOES], attr: SPEED, value: 2, icon: 1070, names: ['灵犀', '望舒', '照影', '摇光', '太一'] },
  { slots: [WEAPON, TRINKET], attr: BAOJI, value: 12, icon: 1130, names: ['破竹', '穿杨', '裂石', '惊雷', '开天'] },
  { slots: [CLOTH, WEAPON], attr: GEDANG, value: 12, icon: 1090, names: ['垂帘', '铁幕', '连营', '天堑', '补天'] },
];
const LOWEST = 3;

/** Those that dwell in equipment, at their first level. */
export const spirits = kinds.flatMap(({ slots, attr, value, icon, names }, kind) =>
  names.map((name, i) => {
    const rare = LOWEST + i;
    return {
      id: 60000 + (kind + 1) * 100 + rare,
      name: ['{1}之灵', name].join(SEPARATOR),
      icon: icon + rare - 1,
      rare,
      lv: 1,
      cnt: 1,
      attrs: [{ key: attr[0], value: value * rare * rare }],
      subTypeList: slots,
      qilingType: kind + 1,
      addExp: 100 * 2 ** i,
      desc1: '器物有灵，久佩则与主人心意相通。',
    };
  }),
);

export const MOST_SPIRIT_LEVEL = 10;
const LEVEL = 1000;

/** A spirit has another number at each level: 61105 is 60105 at its second. */
export function spiritRecord(id: number, cnt = 1) {
  const lv = 1 + Math.floor((id - 60000) / LEVEL);
  const spirit = spirits.find(each => each.id === id - (lv - 1) * LEVEL);
  if (!spirit) throw new Error(`There is no spirit ${id}`);
  const attrs = spirit.attrs.map(({ key, value }) => ({ key, value: Math.round(value * (1 + (lv - 1) / 4)) }));
  return { ...spirit, id, cnt, lv, attrs, addExp: spirit.addExp * lv };
}
