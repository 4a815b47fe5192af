/*
 * Keeps a level and a tier for each of the six runes, and derives prices, attributes and the
 * master's level from them. A level rises by one until a breakthrough is due, which then has to be
 * paid for before the next level. Each rune strengthens the heroes of its own camp, while the
 * master, who follows the lowest rune, gives a shared bonus. After a successful upgrade or
 * breakthrough the client gets the outcome and then a fresh detail record.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { type Attrs, attrList, timesAttrs } from '../../../../server/attributes';
import { affords, charge, records } from '../../../../server/bag';
import { did } from '../../../../server/deeds';
import { heroOf } from '../../../../server/world';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { RoleSystemId } from '../../../core/ids/RoleSystemId';
import { IDTYPE } from '../../role/others/comparison/categories';
import { isOpen } from '../../roleSystem/server';

const COINS = 110;
const SCROLLS = 127;
const camps = [1, 2, 3, 4, 5, 6];
/** So many levels each breakthrough opens. */
const TIER = 10;
const LAST = 100;
/** The master rises when all six have gained so many levels. */
const MASTER_STEP = 5;
const perLevel: Attrs = { ATK: 25, HP: 250 };
/**
 * Kept under names of their own so that the detail record can tell them from the master's rates;
 * bonuses renames them for the heroes.
 */
const perTier: Attrs = { VALHALLA_LINGWEN_ATK_RATE: 100, VALHALLA_LINGWEN_HP_RATE: 100 };
const perMaster: Attrs = { ATK_RATE: 50, HP_RATE: 50 };

/** The runes, by camp. */
class CampRunes {
  static readonly kept = 'campRunes';
  levels = [0, 0, 0, 0, 0, 0];
  tiers = [0, 0, 0, 0, 0, 0];

  begin({ isNew }: Session): void {
    if (!isNew) {
      // Tier 1 fits levels 10 to 20. The fourth rune, at 20, starts with its second breakthrough
      // due.
      this.levels = [17, 14, 19, 20, 12, 15];
      this.tiers = [1, 1, 1, 1, 1, 1];
    }
  }
}

interface Rune {
  lv: number;
  tier: number;
}

/**
 * Returns a copy of the two numbers. Raising a rune means writing to the arrays in CampRunes, and
 * the copy then still shows the old state.
 */
const runeOf = (session: Session, camp: number): Rune => {
  const { levels, tiers } = session.state(CampRunes);
  return { lv: levels[camp - 1], tier: tiers[camp - 1] };
};

/**
 * At level 20 with tier 1, (1 + 1) * 10 = 20, so it is due; with tier 2 the next is due at 30.
 * Level 100 is excluded, so the last breakthrough comes at 90 and the tier ends at 9.
 */
const isTierDue = ({ lv, tier }: Rune) => lv < LAST && lv === (tier + 1) * TIER;

/**
 * A rune at level 17 costs 22 of COINS and 36000 gold; a breakthrough at level 20 costs 4 of
 * SCROLLS. The dialog shows the prices by position, so the gold must stay second.
 */
const costOf = (rune: Rune): Pieces =>
  isTierDue(rune)
    ? [[SCROLLS, 2 * (rune.tier + 1)]]
    : [
        [COINS, 5 + rune.lv],
        [ItemDefine.ITEM_GOLD, 2000 * (rune.lv + 1)],
      ];

/** What it has not brought yet is left out. */
const attrsOf = ({ lv, tier }: Rune): Attrs => ({
  ...(lv > 0 && timesAttrs(perLevel, lv)),
  ...(tier > 0 && timesAttrs(perTier, tier)),
});

/**
 * The weakest rune decides: levels 17, 14, 19, 20, 12 and 15 give floor(12 / 5) = 2.
 */
const masterOf = (session: Session) => Math.floor(Math.min(...session.state(CampRunes).levels) / MASTER_STEP);
const masterAttrs = (master: number) => (master > 0 ? attrList(timesAttrs(perMaster, master)) : []);

export function bonuses(session: Session, { id }: { id: number }): Attrs {
  // A rune without a breakthrough has no rates in its attributes, hence the defaults of 0. What
  // remains in attrs is the flat ATK and HP, which are absent at level 0.
  const {
    VALHALLA_LINGWEN_ATK_RATE: ATK_RATE = 0,
    VALHALLA_LINGWEN_HP_RATE: HP_RATE = 0,
    ...attrs
  } = attrsOf(runeOf(session, heroOf(id).camp));
  return { ...attrs, ATK_RATE, HP_RATE };
}

export const sharedBonuses: Feature['sharedBonuses'] = session => timesAttrs(perMaster, masterOf(session));

const isRuneOpen = (session: Session) => isOpen(session, RoleSystemId.ROLE_SYSTEM_ID10045);

/**
 * Since costOf picks the price by state, this covers a due breakthrough as well as an ordinary
 * level.
 */
export const canRaiseRune = (session: Session): boolean =>
  isRuneOpen(session) &&
  camps.some(camp => {
    const rune = runeOf(session, camp);
    return rune.lv < LAST && affords(session, costOf(rune));
  });

const entries = (session: Session) => camps.map(campID => ({ campID, lv: runeOf(session, campID).lv }));

function tellRune(session: Session, campID: number): void {
  const rune = runeOf(session, campID);
  const isDue = isTierDue(rune);
  const isMax = rune.lv === LAST;
  // The preview raises whichever of the two comes next: the tier when a breakthrough is due,
  // otherwise the level. It goes unused at the last level.
  const next = isDue ? { ...rune, tier: rune.tier + 1 } : { ...rune, lv: rune.lv + 1 };
  // At most one of costItems and needItems is filled. The client takes a filled needItems as the
  // sign of a breakthrough.
  session.push('GC_VALHALLA_LINGWEN_DETAIL_QUERY', {
    info: { campID, lv: rune.lv },
    isMax: Number(isMax),
    nowAttr: attrList(attrsOf(rune)),
    nextAttr: isMax ? [] : attrList(attrsOf(next)),
    costItems: isMax || isDue ? [] : records(costOf(rune)),
    needItems: isDue ? records(costOf(rune)) : [],
  });
}

export const dots: Feature['dots'] = { [RoleSystemId.ROLE_SYSTEM_ID10045]: canRaiseRune };
export const deeds: Feature['deeds'] = { campRune: ['强化阵营灵纹{1}次', 320] };
export const path: Feature['path'] = [[70, 'campRune', 1, '点亮一枚灵纹，壮大一个阵营', [[COINS, 10]]]];

/** Others have brought all six equally far. */
const othersLevel = (lv: number) => Math.floor(lv / 6);

/**
 * The other player's runes are derived from his level alone: at level 100 each counts as floor(100
 * / 6) = 16, which makes 96 in all and a master of 3.
 */
export const compared: Feature['compared'] = {
  [IDTYPE.LINGWEN]: {
    name: '灵纹',
    screen: 320,
    feature: RoleSystemId.ROLE_SYSTEM_ID10045,
    own: session => session.state(CampRunes).levels.reduce((sum, lv) => sum + lv, 0),
    other: ({ lv }) => camps.length * othersLevel(lv),
    tell: (session, { lv }) =>
      session.push('GC_ROLE_COMPARE_LINGWEN', {
        self: { masterLv: masterOf(session), list: entries(session) },
        other: {
          masterLv: Math.floor(othersLevel(lv) / MASTER_STEP),
          list: camps.map(campID => ({ campID, lv: othersLevel(lv) })),
        },
      }),
  },
};

export const answers: Answers = {
  CG_VALHALLA_LINGWEN_BASE_QUERY(session) {
    session.push('GC_VALHALLA_LINGWEN_BASE_QUERY', {
      list: entries(session),
      masterLv: masterOf(session),
      isOpen: Number(isRuneOpen(session)),
    });
  },

  CG_VALHALLA_LINGWEN_MASTER_QUERY(session) {
    const masterLv = masterOf(session);
    // The master is full at 100 / 5 = 20, when all six runes have reached the last level.
    const isMax = masterLv === LAST / MASTER_STEP;
    session.push('GC_VALHALLA_LINGWEN_MASTER_QUERY', {
      masterLv,
      isMax: Number(isMax),
      nextLingWenLv: (masterLv + 1) * MASTER_STEP,
      attrsNow: masterAttrs(masterLv),
      attrsNext: isMax ? [] : masterAttrs(masterLv + 1),
    });
  },

  CG_VALHALLA_LINGWEN_DETAIL_QUERY: (session, { campID }) => void (camps.includes(campID) && tellRune(session, campID)),

  CG_VALHALLA_LINGWEN_UP(session, { campID }) {
    if (!isRuneOpen(session) || !camps.includes(campID)) return;
    const rune = runeOf(session, campID);
    // The charge stands last, so nothing is taken from a rune that is full or waiting for a
    // breakthrough.
    if (rune.lv === LAST || isTierDue(rune) || !charge(session, costOf(rune))) return;
    // Read before the level goes up, to be compared afterwards. Raising a lone weakest rune from
    // 14 to 15 lifts the master from 2 to 3; most upgrades leave him as he was and send no master
    // message.
    const masterLvOld = masterOf(session);
    session.state(CampRunes).levels[campID - 1]++;
    did(session, 'campRune');
    session.push('GC_VALHALLA_LINGWEN_UP', { campID });
    tellRune(session, campID);
    const masterLvNew = masterOf(session);
    if (masterLvNew === masterLvOld) return;
    const [attrsOld, attrsNew] = [masterLvOld, masterLvNew].map(masterAttrs);
    session.push('GC_VALHALLA_LINGWEN_MASTER_ACTIVE', { masterLvOld, masterLvNew, attrsOld, attrsNew });
  },

  CG_VALHALLA_LINGWEN_TUPO(session, { campID }) {
    if (!isRuneOpen(session) || !camps.includes(campID)) return;
    const rune = runeOf(session, campID);
    if (!isTierDue(rune) || !charge(session, costOf(rune))) return;
    // Only the tier rises, which ends the due state and lets the level move on. The master depends
    // on levels alone, so he needs no check here.
    session.state(CampRunes).tiers[campID - 1]++;
    did(session, 'campRune');
    session.push('GC_VALHALLA_LINGWEN_TUPO', { campID });
    tellRune(session, campID);
  },
};
