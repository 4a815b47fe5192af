import { features } from '../features';

/** Items that code knows by name. Their numbers are also those of the pictures `com/equipment/<number>.png`. */
export class ItemDefine {
  static readonly ITEM_GOLD = 101;
  static readonly ITEM_ZUANSHI = 102;
  static readonly ICON_ZUANSHI = 102;
  static readonly ITEM_EXP = 103;
  /** Bounty points. */
  static readonly ITEM_XUANSHANGZHI = 104;
  static readonly ITEM_DJQ = 147;

  // Currencies of shops. Some have no name but their number.
  static readonly ITEM_PATH_105 = 105;
  static readonly ITEM_PATH_106 = 106;
  static readonly ITEM_PATH_107 = 107;
  static readonly ITEM_PATH_108 = 108;
  static readonly ITEM_UNION_COIN = 109;
  static readonly ITEM_PATH_110 = 110;
  static readonly ITEM_HUFU_COIN = 114;
  static readonly ITEM_YUSHI = 115;
  static readonly ITEM_WORLDMARKET = 119;
  static readonly ITEM_TREASYRE_POINTS = 141;
  static readonly ITEM_FISH_SHOP = 149;
  static readonly ITEM_FOG = 150;
  static readonly ITEM_LONGMAI = 151;
  static readonly ITEM_TREASYRE_POINTS2 = 152;

  // What heroes and their things grow by.
  static readonly ITEM_YINGHUN = 111;
  static readonly ITEM_JINJIEGUO = 112;
  static readonly ITEM_SHUIJING_UPLEVEL_ID = 113;
  static readonly ITEM_SHOULINGDAN = 116;
  static readonly ITEM_JINGHUA = 117;
  static readonly ITEM_TIANSHU = 129;
  static readonly ITEM_PEIYU = 146;
  static readonly ITEM_SHENBING = 148;
  static readonly ITEM_SHENQI_EXP_ID1 = 154;
  static readonly ITEM_SHENQI_EXP_ID2 = 155;

  // Tokens for summoning and drawing.
  static readonly ITEM_PATH_120 = 120;
  static readonly ITEM_PATH_121 = 121;
  static readonly ITEM_SHENJIANGLING = 122;
  static readonly ITEM_ZHAOJINLIN = 123;
  static readonly ITEM_SHENGLINGJZ = 124;
  static readonly ITEM_QIYUANDENG = 126;
  static readonly ITEM_SHENGLINGTM = 128;
  static readonly ITEM_XINGYUNSHI = 143;
  static readonly ITEM_DRAGON_BALL = 144;
  static readonly ITEM_DRAGON_BALL2 = 145;

  // Tickets and strength for the ways to play.
  static readonly ITEM_LONGMAITILIICON = 118;
  static readonly ITEM_JJC_TICKET_ID = 132;
  static readonly ITEM_SHIKONGCHIP = 138;
  static readonly ITEM_DIAOXIANGZHILING = 139;
  static readonly ITEM_GUOGUAN_ID = 140;
  static readonly ITEM_XUANSHANGCHONGZHI = 153;
  static readonly ITEM_TILI = 184;

  // City, fief and guild.
  static readonly ITEM_JUXIANQI = 125;
  static readonly ITEM_DIANJI = 130;
  static readonly ITEM_HONGNI = 131;
  static readonly ITEM_SPEEDCARD = 136;
  static readonly ITEM_ZHUNATOU = 137;
  static readonly ITEM_ZILUOLAN = 142;

  static readonly MAINTYPE_ITEM = 1;
  static readonly MAINTYPE_EQUIP = 2;
  static readonly MAINTYPE_GEM = 3;
  static readonly MAINTYPE_QILING = 4;

  static readonly ITEM_SUBTYPE_COMMON = 1;
  static readonly ITEM_SUBTYPE_HANG_ITEM = 2;
  static readonly ITEM_SUBTYPE_SUIPIAN = 3;
  static readonly ITEM_SUBTYPE_SUIPIAN_HERO = 4;
  static readonly ITEM_SUBTYPE_CURIO = 5;
  static readonly ITEM_SUBTYPE_SKIN = 6;

  static readonly EQUIP_SUBTYPE_WEAPON = 1;
  static readonly EQUIP_SUBTYPE_CLOTH = 2;
  static readonly EQUIP_SUBTYPE_SHOES = 3;
  static readonly EQUIP_SUBTYPE_SHIPIN = 4;
  static readonly EQUIP_SUBTYPE_SHUIJIN = 5;
  static readonly EQUIP_SUBTYPE_SHENQI = 6;

  // What can be done with an item: bits of `opflag`.
  static readonly ITEM_OP_YULAN = 0;
  static readonly ITEM_OP_DETAIL = 1;
  static readonly ITEM_OP_USE = 2;
  static readonly ITEM_OP_USE_BATCH = 3;
  static readonly ITEM_OP_FUWEN_SELECT = 4;

  /** Asks for the ways to get an item; the answer shows them. */
  static CG_ITEM_PATH(itemID: number, showType = 0): void {
    features.Msg?.CG_ITEM_PATH(itemID, showType);
  }
}
