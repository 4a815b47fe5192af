import { attributes } from '../../src/core/ids/attributes';
import { ItemDefine } from '../../src/core/ids/ItemDefine';
import { SEPARATOR } from '../../src/net/separators';

const { ATK, HP, DEF, SPEED } = attributes;
const { EQUIP_SUBTYPE_WEAPON, EQUIP_SUBTYPE_CLOTH, EQUIP_SUBTYPE_SHOES, EQUIP_SUBTYPE_SHIPIN } = ItemDefine;

/** By the place of the gear that they live in: what they add to it, and their names from the rare to the divine ones. */
const kinds = [
  { slot: EQUIP_SUBTYPE_WEAPON, attr: ATK, value: 40, icon: 1050, names: ['青锋', '赤霄', '白虹', '龙吟', '轩辕'] },
  { slot: EQUIP_SUBTYPE_CLOTH, attr: HP, value: 320, icon: 1060, names: ['磐石', '玄龟', '金刚', '不周', '昆仑'] },
  { slot: EQUIP_SUBTYPE_SHOES, attr: DEF, value: 22, icon: 1040, names: ['踏雪', '追云', '逐日', '凌霄', '鲲鹏'] },
  { slot: EQUIP_SUBTYPE_SHIPIN, attr: SPEED, value: 2, icon: 1070, names: ['灵犀', '望舒', '照影', '摇光', '太一'] },
];
const LOWEST = 3;

/** Those that dwell in equipment. */
export const spirits = kinds.flatMap(({ slot, attr, value, icon, names }, kind) =>
  names.map((name, i) => {
    const rare = LOWEST + i;
    return {
      ...{
        id: 60000 + (kind + 1) * 100 + rare,
        name: ['{1}之灵', name].join(SEPARATOR),
        icon: icon + rare - 1,
        rare,
        lv: 1,
        cnt: 1,
      },
      ...{ attrs: [{ key: attr[0], value: value * rare * rare }], subTypeList: [slot], qilingType: kind + 1 },
      ...{ addExp: 100 * 2 ** i, desc1: '器物有灵，久佩则与主人心意相通。' },
    };
  }),
);
