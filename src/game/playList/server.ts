/*
 * Answers the request for the activity list with two lists, one built from the arena rows and one
 * from the copy rows. A row holds what is the same for all players; the needed level is looked up
 * in the session's table, and a feature that gives an account of its own panel overrides the
 * fields it names. The same rows decide the red dot, and copyEntries lends out chosen entries of
 * the copies.
 */
import type { Answers, Feature, Pieces, Session } from '../../../server';
import { records } from '../../../server/bag';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { isRed, tableFor } from '../roleSystem/server';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_ZHAOJINLIN, ITEM_GUOGUAN_ID, ITEM_YINGHUN, ITEM_JINJIEGUO, ITEM_FISH_SHOP } = ItemDefine;

type Row = readonly [panelID: number, feature: number, desc: string, reward: Pieces];

/**
 * The order of the rows is the order of the list, and it also gives the entries their ids.
 */
const arenas: readonly Row[] = [
  [
    46,
    RoleSystemId.ROLE_SYSTEM_ID10006,
    '与城中群英一较高下，争夺每日排名奖励',
    [
      [ITEM_ZUANSHI, 100],
      [106, 300],
    ],
  ],
  [37, RoleSystemId.ROLE_SYSTEM_ID10007, '登上王座，号令群雄', [[ITEM_ZUANSHI, 300]]],
  [
    515,
    RoleSystemId.ROLE_SYSTEM_ID10019,
    '押运粮船，也可拦截他人的船队',
    [
      [ITEM_GOLD, 50_000],
      [ITEM_JINJIEGUO, 100],
    ],
  ],
  [270, RoleSystemId.ROLE_SYSTEM_ID10035, '挑战名将，赢取他的信物', [[ITEM_ZHAOJINLIN, 2]]],
  [6000, RoleSystemId.ROLE_SYSTEM_ID10023, '下网捕鱼，小心旁人来抢', [[ITEM_FISH_SHOP, 200]]],
  [13, RoleSystemId.ROLE_SYSTEM_ID10006, '君主争锋、组队竞技、巅峰之战，尽在此处', [[ITEM_ZUANSHI, 100]]],
  // These stand at the door to the arenas alone.
  [48, RoleSystemId.ROLE_SYSTEM_ID10009, '三人成军，共战群雄', []],
  [288, RoleSystemId.ROLE_SYSTEM_ID10007, '巅峰对决，步步登高', []],
  [47, RoleSystemId.ROLE_SYSTEM_ID10008, '三军齐出，君主争锋', []],
  [5010, RoleSystemId.ROLE_SYSTEM_ID10020, '盟友同心，共争龙脉', [[ITEM_ZUANSHI, 200]]],
];
const copies: readonly Row[] = [
  [
    246,
    RoleSystemId.ROLE_SYSTEM_ID309,
    '层层而上，看谁登得最高',
    [
      [ITEM_YINGHUN, 200],
      [ITEM_ZUANSHI, 50],
    ],
  ],
  [
    8050,
    RoleSystemId.ROLE_SYSTEM_ID8050,
    '银两、进阶果、碎片与兵符，缺什么便来取什么',
    [
      [ITEM_GOLD, 100_000],
      [ITEM_JINJIEGUO, 100],
    ],
  ],
  [7, RoleSystemId.ROLE_SYSTEM_ID10016, '五将轮番上阵，单骑破敌', [[ITEM_GOLD, 30_000]]],
  [
    86,
    RoleSystemId.ROLE_SYSTEM_ID10013,
    '连过十五关，伤势不会自愈',
    [
      [107, 200],
      [ITEM_GUOGUAN_ID, 1],
    ],
  ],
  [191, RoleSystemId.ROLE_SYSTEM_ID10015, '城池连绵，逐一攻取', [[ITEM_ZHAOJINLIN, 1]]],
  [85, RoleSystemId.ROLE_SYSTEM_ID10014, '攻破修罗据点，夺回失物', [[ITEM_JINJIEGUO, 200]]],
  [
    6010,
    RoleSystemId.ROLE_SYSTEM_ID10024,
    '调遣城中部队，逐一攻占据点',
    [
      [ITEM_GOLD, 20_000],
      [ITEM_YINGHUN, 50],
    ],
  ],
];

/** From the features' own accounts of what they have to offer; for the others it is what the row says. */
function entries(session: Session, rows: readonly Row[]) {
  const table = tableFor(session);
  // Ids count from 1 within the rows given, so both lists have an id 1. copyEntries filters after
  // the numbering: panel 7 keeps id 3 even when it is the only one asked for.
  return rows.map(([panelID, feature, desc, reward], i) => {
    // Spread last below, so its fields win over those of the row. Where no feature speaks for the
    // panel it is undefined, and the spread adds nothing.
    const own = session.features.find(({ plays }) => plays?.[panelID])?.plays?.[panelID](session);
    const items = records(reward);
    // Each row's feature must have an entry in the table; a row added without one would throw
    // here.
    const { lv } = table.find(({ id }) => id === feature)!;
    return { id: i + 1, panelID, roleSystemID: feature, desc, lv, actType: 1, reward: items, showReward: items, ...own };
  });
}

/** What the door to the copies says of those among them that are here as well. */
export const copyEntries = (session: Session, panelIDs: readonly number[]) =>
  entries(session, copies).filter(({ panelID }) => panelIDs.includes(panelID));

/**
 * One red feature is enough. Feature 10007 counts through panel 37, although its row for panel 288
 * has no reward.
 */
export const dots: Feature['dots'] = {
  // Rows without rewards are not in the list itself.
  [RoleSystemId.ROLE_SYSTEM_ID201]: session =>
    [...arenas, ...copies].some(([, feature, , reward]) => reward.length > 0 && isRed(session, feature)),
};

const lists = (session: Session) => ({ list: entries(session, arenas), copyList: entries(session, copies) });

export const answers: Answers = {
  // Many of the dots ask for the player's power.
  CG_JJC_ACT_LIST: session => session.push('GC_JJC_ACT_LIST', session.reckon(lists)),
};
