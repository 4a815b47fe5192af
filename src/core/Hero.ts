/** The player summary that the server sends after login, as far as the core reads it. */
interface RoleSummary {
  uuid: string;
  name: string;
  lv: number;
  epoch: number;
  [field: string]: any;
}

/** The local player. */
export class Hero {
  /**
   * Undefined until GC_ZZ_HUMAN_INFO has run, although the type does not say so; reading a member
   * of it before that throws.
   */
  static roleBase: RoleSummary;
  static uuid = '';
  static identity: unknown;
  static bannerID = 0;
  static unionName = '';
  static unionIdentity = '';
  static sunionFrame: unknown;
  static serverOpenTime = 0;
  static serverOpenDay = 0;
  static vipLv = 0;
  static towerLv = 0;
  static createTimeTS = 0;
  static projectName = '';
  static showPriceType = 0;
  static monthCard = false;
  static finalCard = false;
  static firstCharge = false;
  static friendList: any[] = [];
  static banList: any[] = [];
  static attrs: Record<number, number> = {};

  /**
   * Keeps the summary object itself and copies its uuid beside it, so the two agree only as long
   * as both are replaced together here. VIP level, cards, lists and attributes are not touched.
   */
  static GC_ZZ_HUMAN_INFO(
    roleBase: RoleSummary,
    identity: unknown,
    bannerID: number,
    unionName: string,
    unionIdentity: string,
    unionFrame: unknown,
    serverOpenTime: number,
    serverOpenDay: number,
  ): void {
    Hero.roleBase = roleBase;
    Hero.uuid = roleBase.uuid;
    Hero.identity = identity;
    Hero.bannerID = bannerID;
    Hero.unionName = unionName;
    Hero.unionIdentity = unionIdentity;
    Hero.sunionFrame = unionFrame;
    Hero.serverOpenTime = serverOpenTime;
    Hero.serverOpenDay = serverOpenDay;
  }

  /**
   * An attribute that was never set reads as 0, so callers can calculate with it unchecked.
   */
  static getAttr(key: number): number {
    return Hero.attrs[key] || 0;
  }

  static setAttr(attr: { key: number; value: number }): void {
    Hero.setAttrValue(attr.key, attr.value);
  }

  /**
   * Replaces the old value and does not add to it: 20 followed by 50 leaves 50, not 70.
   */
  static setAttrValue(key: number, value: number): void {
    Hero.attrs[key] = value;
  }
}
