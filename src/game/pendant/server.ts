/*
 * Keeps the server's side of ornaments and pendants: it answers the client's requests, takes
 * payment, gives refunds and works out what a hero gains. The state is one Ornaments object per
 * session, with ornament levels, worn pendants and bag stacks. A request finds its hero or stack,
 * checks the terms, charges, changes the maps and pushes the new state; a refused one ends without
 * an answer. Spending is not recorded: refunds are added up again from the cost of the levels
 * passed. Once the session has begun, the bag changes through put and take, which also tell the
 * client.
 */
import type { Answers, Feature, Pieces, Session } from '../../../server';
import { type Attrs, addAttrs, attrList } from '../../../server/attributes';
import { affords, charge, give, purses, records, summed } from '../../../server/bag';
import { did } from '../../../server/deeds';
import { inParts } from '../../../server/parts';
import { type Owned, ownStrength, Roster, strongest, wornRecord } from '../../../server/roster';
import { powerOf } from '../../../server/world';
import { itemRecord } from '../../../server/world/items';
import { allPendants, kindOfPendant, pendantAttrs, pendantID, rarityOfPendant } from '../../../server/world/pendants';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';

const {
  ITEM_GOLD: SILVER,
  ITEM_ZUANSHI: INGOT,
  ITEM_PEIYU: CHIPS,
  ITEM_YUSHI: JADE,
  EQUIP_SUBTYPE_SHUIJIN: CRYSTAL,
} = ItemDefine;

/** Stars that a hero needs for an ornament. */
const STARS = 10;
/** Levels of an ornament; it counts no further than the hero's crystal. */
const MOST_LEVELS = 7;
/** The levels that open its holes. */
const holes = [1, 2, 3, 4, 6];
const MOST_PENDANT_LEVELS = 20;
/**
 * A flat sum of INGOT for resetting an ornament; the reset of a pendant goes by rarity instead, in
 * resetCost.
 */
const RESET_PRICE = 50;
/**
 * How many of the strongest heroes the red dot looks at.
 */
const MINDED = 6;

interface Pendant {
  id: number;
  lv: number;
}

/**
 * With holes numbered 1 to 5, the last digit is the hole and the rest the hero: hero 12 with hole
 * 3 gives 123.
 */
const keyOf = ({ index }: Pick<Owned, 'index'>, hole: number) => index * 10 + hole;

/**
 * The defaults suit a worn pendant, which has no place in the bag and counts as one.
 */
const recordOf = ({ id, lv }: Pendant, yupeiIdx = 0, cnt = 1) => ({
  ...itemRecord(id, cnt),
  yupei: [{ yupeiIdx, yupeiType: kindOfPendant(id), lv, attrs: attrList(pendantAttrs(id, lv)) }],
});

/** The ornaments of the heroes, and all pendants. */
export class Ornaments {
  static readonly kept = 'ornaments';
  /** By the hero's index. */
  levels = new Map<number, number>();
  /** Pendants on heroes, by hero and hole. */
  worn = new Map<number, Pendant>();
  /** In the bag, by their place there. Only plain ones lie on one another. */
  bag = new Map<number, Pendant & { cnt: number }>();

  begin(session: Session): void {
    if (session.isNew) return;
    // Commoner pendants start in larger stacks: rarity 2 with an id that leaves 1 when divided by
    // 3 gives 9 - 4 + 1 = 6. At rarity 6 the sum is below 1, and the lower bound leaves one piece.
    // No change message is pushed here, as add does not tell the client.
    for (const id of allPendants) this.add({ id, lv: 0 }, Math.max(1, 9 - 2 * rarityOfPendant(id) + (id % 3)));
    this.add({ id: pendantID(1, 5), lv: 4 });
    this.add({ id: pendantID(2, 4), lv: 7 });
    this.add({ id: pendantID(4, 6), lv: 2 });
    for (const { hero } of strongest(session).filter(({ hero }) => hero.star >= STARS)) {
      this.levels.set(hero.index, 3);
      this.worn.set(keyOf(hero, 1), { id: pendantID(1, 5), lv: 3 });
      this.worn.set(keyOf(hero, 2), { id: pendantID(2, 4), lv: 0 });
    }
    give(session, [
      [CHIPS, 800],
      [JADE, 3000],
    ]);
  }

  private add(pendant: Pendant, count = 1): number {
    // A plain pendant joins the plain stack of its id. A strengthened one finds no match and takes
    // the lowest free place: with 1, 2 and 4 in use it goes to 3.
    const [known] = [...this.bag].find(([, { id, lv }]) => lv === 0 && pendant.lv === 0 && id === pendant.id) ?? [];
    let place = known ?? 1;
    if (!known) while (this.bag.has(place)) place++;
    this.bag.set(place, { ...pendant, cnt: count + (this.bag.get(place)?.cnt ?? 0) });
    return place;
  }

  put(session: Session, pendant: Pendant, count = 1): void {
    this.tell(session, this.add(pendant, count));
  }

  /** False when there are too few. */
  take(session: Session, place: number, count = 1): boolean {
    // An empty place or too small a stack changes nothing. A stack that reaches 0 is deleted,
    // which frees its place and lets tell report it with an empty itemData.
    const stack = this.bag.get(place);
    if (!stack || stack.cnt < count) return false;
    stack.cnt -= count;
    if (stack.cnt === 0) this.bag.delete(place);
    this.tell(session, place);
    return true;
  }

  private tell(session: Session, itemIndex: number): void {
    const stack = this.bag.get(itemIndex);
    const itemData = stack ? [recordOf(stack, itemIndex, stack.cnt)] : [];
    session.push('GC_YUPEI_BAG_CHANGE', { itemID: stack?.id, itemIndex, itemData });
  }

  /**
   * An id has at most one plain stack, since add joins them, so the first match is the whole
   * number. Without one, both values are 0.
   */
  plain(id: number): [place: number, count: number] {
    const [place, stack] = [...this.bag].find(([, each]) => each.id === id && each.lv === 0) ?? [];
    return [place ?? 0, stack?.cnt ?? 0];
  }
}

// Shops and rewards give them like any other item.
for (const id of allPendants)
  purses.set(id, {
    // Strengthened pendants are not counted, so a price or shop that works through the purse
    // cannot use them up.
    count: session => session.state(Ornaments).plain(id)[1],
    set(session, count) {
      // The wanted total is turned into a difference: from 3 held to 5 wanted, two are put in. An
      // equal number sends no message.
      const ornaments = session.state(Ornaments);
      const [place, held] = ornaments.plain(id);
      if (count > held) ornaments.put(session, { id, lv: 0 }, count - held);
      else if (count < held) ornaments.take(session, place, held - count);
    },
  });

const levelOf = (session: Session, { index }: Owned) => session.state(Ornaments).levels.get(index) ?? 0;
/**
 * The list has an entry for each hole, undefined where it is empty, so entry i belongs to hole i +
 * 1. In pendantsOf the gaps are gone and that link no longer holds.
 */
const wornBy = (session: Session, hero: Owned): (Pendant | undefined)[] =>
  holes.map((_, i) => session.state(Ornaments).worn.get(keyOf(hero, i + 1)));
const pendantsOf = (session: Session, hero: Owned) => wornBy(session, hero).filter(pendant => pendant !== undefined);
const crystalLevel = ({ gear }: Owned) => (gear[CRYSTAL] ? itemRecord(gear[CRYSTAL]).rare : 0);

/**
 * Values grow with the square of the level: level 2 gives 600 ATK, 200 DEF and 6000 HP, four times
 * level 1.
 */
const ornamentAttrs = (lv: number): Attrs => ({ ATK: 150 * lv * lv, DEF: 50 * lv * lv, HP: 1500 * lv * lv });

/** Of the level after this one. */
const levelCost = (lv: number): Pieces =>
  lv < MOST_LEVELS
    ? [
        [JADE, 100 * (lv + 1)],
        [SILVER, 50_000 * (lv + 1)],
      ]
    : [];

/**
 * The price of the next step, empty at level 20. For rarity 4 at level 0 it is 4 CHIPS and 8000
 * SILVER, and twice that at level 1.
 */
const pendantCost = ({ id, lv }: Pendant): Pieces =>
  lv < MOST_PENDANT_LEVELS
    ? [
        [CHIPS, rarityOfPendant(id) * (lv + 1)],
        [SILVER, 2000 * rarityOfPendant(id) * (lv + 1)],
      ]
    : [];

const total = (costs: readonly Pieces[]) => summed(costs.flat());

/**
 * Adds up the steps from one level to another, the last one excluded: from 1 to 3 are the costs at
 * levels 1 and 2, together 500 JADE and 250,000 SILVER.
 */
const spentOnLevels = (from: number, to: number) => total(Array.from({ length: to - from }, (_, i) => levelCost(from + i)));
const spentOnPendant = ({ id, lv }: Pendant) => total(Array.from({ length: lv }, (_, i) => pendantCost({ id, lv: i })));

// Suits: so many pendants of a rarity or better. The last one that is complete counts.

const suits = [4, 5, 6].flatMap((rare, i) => [3, 5].map((needCnt, j) => ({ rare, needCnt, value: 200 + 400 * i + 200 * j })));

const countFrom = (pendants: readonly Pendant[], rare: number) => pendants.filter(({ id }) => rarityOfPendant(id) >= rare).length;
/** From 1; 0 for none. */
const activeSuit = (pendants: readonly Pendant[]) =>
  suits.findLastIndex(({ rare, needCnt }) => countFrom(pendants, rare) >= needCnt) + 1;

function pendantBonus(pendants: readonly Pendant[]): Attrs {
  const attrs: Attrs = {};
  for (const { id, lv } of pendants) addAttrs(attrs, pendantAttrs(id, lv));
  // Without a complete suit the number is 0, the lookup at -1 gives undefined, and the pendants
  // count alone. Three of rarity 5 and two of rarity 4 complete suits 1, 2 and 3, so suit 3 adds
  // 600.
  const suit = suits[activeSuit(pendants) - 1];
  return suit ? addAttrs(attrs, { ATK_RATE: suit.value }) : attrs;
}

export const bonuses: Feature['bonuses'] = (session, hero) => {
  // Level 4 with a crystal of 3 counts as 3, and without a crystal the ornament gives nothing.
  // Pendants count in full either way.
  const counted = Math.min(levelOf(session, hero), crystalLevel(hero));
  return addAttrs(counted > 0 ? ornamentAttrs(counted) : {}, pendantBonus(pendantsOf(session, hero)));
};

/** All pendants go back into the bag. */
function strip(session: Session, hero: Owned): Pendant[] {
  const ornaments = session.state(Ornaments);
  // The pendants are read before the holes are emptied, and the list is returned because a reset
  // reports them to the client.
  const pendants = pendantsOf(session, hero);
  holes.forEach((_, i) => {
    ornaments.worn.delete(keyOf(hero, i + 1));
  });
  for (const pendant of pendants) ornaments.put(session, pendant);
  return pendants;
}

export const dismissed: Feature['dismissed'] = (session, hero) => {
  strip(session, hero);
  // The level is still needed for the refund, so it is deleted afterwards. Here the sum starts at
  // 0 and includes the opening: level 3 returns 600 JADE and 300,000 SILVER.
  give(session, spentOnLevels(0, levelOf(session, hero)));
  session.state(Ornaments).levels.delete(hero.index);
};

export const deeds: Feature['deeds'] = { ornament: ['佩饰提升{1}级', 9], pendant: ['强化佩玉{1}次', 9] };
export const path: Feature['path'] = [
  [62, 'ornament', 1, '在熔炉开启佩饰', levelCost(0), session => strongest(session).some(({ hero }) => hero.star >= STARS)],
];

/** There is a hole for a pendant of the bag, or the next level can be paid and counts. */
function canImprove(session: Session, hero: Owned): boolean {
  const lv = levelOf(session, hero);
  const kinds = pendantsOf(session, hero).map(({ id }) => kindOfPendant(id));
  // Level 5 opens no hole, so the open ones are counted from the list: four at levels 4 and 5,
  // five from level 6.
  const hasRoom = kinds.length < holes.filter(need => lv >= need).length;
  const isFitting = [...session.state(Ornaments).bag.values()].some(({ id }) => !kinds.includes(kindOfPendant(id)));
  return (hasRoom && isFitting) || (lv < crystalLevel(hero) && affords(session, levelCost(lv)));
}

export const dots: Feature['dots'] = {
  [RoleSystemId.ROLE_SYSTEM_ID10042]: session =>
    strongest(session)
      .slice(0, MINDED)
      .some(({ hero }) => hero.star >= STARS && canImprove(session, hero)),
};

export const helps: Feature['helps'] = {
  207: () => [
    '1、10星以上的武将可以开启佩饰，佩饰等级越高，属性越多。',
    '2、佩饰等级超过饰品等级的部分不生效。',
    '3、佩饰共有五个孔位，每名武将同一种佩玉只能佩戴一枚。',
    '4、佩戴足够数量的高品质佩玉可激活套装属性。',
  ],
  208: () => ['1、熔炼佩玉可获得佩玉材料和玉石。', '2、重置已强化的佩玉，返还全部强化材料。'],
};

/**
 * The gate for requests that name a hero: one who is missing or has fewer than ten stars gives
 * undefined, and the request ends there.
 */
const wearer = (session: Session, index: number): Owned | undefined => {
  const hero = session.state(Roster).get(index);
  return hero && hero.star >= STARS ? hero : undefined;
};

function tellOrnament(session: Session, hero: Owned): void {
  const lv = levelOf(session, hero);
  const pendants = wornBy(session, hero);
  session.push('GC_PEISHI_MAIN_QUERY', {
    heroIdx: hero.index,
    heroID: hero.id,
    shipingLv: crystalLevel(hero),
    peishiLv: lv,
    shiping: hero.gear[CRYSTAL] ? [wornRecord(session, hero, CRYSTAL)] : [],
    hole: holes.map((holeOpenLV, i) => {
      const pendant = pendants[i];
      // 0 is a locked hole, 1 an open and empty one, 2 a filled one.
      const state = lv < holeOpenLV ? 0 : pendant ? 2 : 1;
      return { holeID: i + 1, state, holeOpenLV, gem: pendant ? [recordOf(pendant)] : [] };
    }),
    attrs: lv > 0 ? attrList(ornamentAttrs(lv)) : [],
    attrsNext: lv < MOST_LEVELS ? attrList(ornamentAttrs(lv + 1)) : [],
    needItem: records(levelCost(lv)),
  });
}

function raise(session: Session, hero: Owned | undefined, isNew: boolean): void {
  if (!hero) return;
  const lv = levelOf(session, hero);
  const cost = levelCost(lv);
  // Opening is valid at level 0 and raising from level 1 on; a mismatch or the top level ends it.
  // Payment is tried last, so nothing is taken for a step that the other checks refuse.
  if (isNew !== (lv === 0) || cost.length === 0 || !charge(session, cost)) return;
  session.state(Ornaments).levels.set(hero.index, lv + 1);
  did(session, 'ornament');
  tellOrnament(session, hero);
}

function putOn(session: Session, hero: Owned, hole: number, place: number): void {
  const ornaments = session.state(Ornaments);
  const stack = ornaments.bag.get(place);
  // The comparison is negated for the sake of unknown holes: for hole 6 the needed level is
  // undefined, the comparison is false, and the request is refused.
  if (!stack || !(levelOf(session, hero) >= holes[hole - 1])) return;
  const { id, lv } = stack;
  // The suit has to be noted before the holes change, to tell below whether this pendant completes
  // a higher one.
  const before = activeSuit(pendantsOf(session, hero));
  ornaments.take(session, place);
  // The ornament in this hole comes off, and so does another one of the same kind.
  wornBy(session, hero).forEach((pendant, i) => {
    if (!pendant || (i + 1 !== hole && kindOfPendant(pendant.id) !== kindOfPendant(id))) return;
    ornaments.worn.delete(keyOf(hero, i + 1));
    ornaments.put(session, pendant);
  });
  // A new object is stored, so strengthening the worn pendant later leaves the stack in the bag
  // untouched.
  ornaments.worn.set(keyOf(hero, hole), { id, lv });
  session.push('GC_PEISHI_HOLE_WEAR_DO', {});
  tellOrnament(session, hero);
  const after = activeSuit(pendantsOf(session, hero));
  // An equal or lower suit is not announced. Going from 0 to 1, for example, reports suit 1 with
  // its value of 200.
  if (after <= before) return;
  const { rare, needCnt, value } = suits[after - 1];
  session.push('GC_YUPEI_SUIT_ACTIVE', { rare, cnt: needCnt, attr: attrList({ ATK_RATE: value })[0] });
}

function tellPendant(session: Session, hero: Owned, holeID: number): void {
  const pendant = session.state(Ornaments).worn.get(keyOf(hero, holeID));
  if (!pendant) return;
  const { id, lv } = pendant;
  const now = attrList(pendantAttrs(id, lv));
  // Gains are matched by position, so both lists need the same attributes in the same order. At
  // level 20 they are computed but not sent, as there is no further step.
  const gains = attrList(pendantAttrs(id, lv + 1)).map(({ key, value }, i) => ({ key, value: value - now[i].value }));
  const cost = pendantCost(pendant);
  session.push('GC_YUPEI_UP_QUERY', {
    heroID: hero.id,
    heroIndex: hero.index,
    holeID,
    curLv: lv,
    maxLv: MOST_PENDANT_LEVELS,
    upNeed: records(cost),
    upAttrs: cost.length > 0 ? gains : [],
  });
}

/** What comes of breaking down one piece. */
const remains = (pendant: Pendant): Pieces => {
  const rare = rarityOfPendant(pendant.id);
  // The first entry of the total is taken as CHIPS, and the SILVER spent does not come back.
  // Rarity 4 at level 2 returns 2 * 16 + 12 = 44 CHIPS and 20 JADE; for a plain one the default
  // adds 0.
  const [[, chips] = [CHIPS, 0]] = spentOnPendant(pendant);
  return [
    [CHIPS, 2 * rare * rare + chips],
    [JADE, 5 * rare],
  ];
};

const resetCost = ({ id }: Pendant) => [INGOT, 10 * rarityOfPendant(id)] as const;

const IN_ONE_MESSAGE = 40;

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    const list = Array.from(session.state(Ornaments).bag, ([place, stack]) => recordOf(stack, place, stack.cnt));
    for (const { part } of inParts(list, IN_ONE_MESSAGE)) session.push('GC_YUPEI_BAG_LIST', { list: part });
  },

  CG_PEISHI_MAIN_QUERY(session, { heroIdx }) {
    const hero = wearer(session, heroIdx);
    if (hero) tellOrnament(session, hero);
  },

  CG_PEISHI_OPEN_DO: (session, { heroIdx }) => raise(session, wearer(session, heroIdx), true),
  CG_PEISHI_DO_UP: (session, { heroIdx }) => raise(session, wearer(session, heroIdx), false),

  CG_PEISHI_HOLE_WEAR_DO(session, { heroIdx, holeID, yupeiIndex }) {
    const hero = wearer(session, heroIdx);
    if (hero) putOn(session, hero, holeID, yupeiIndex);
  },

  CG_PEISHI_HOLE_WEAR_OFF(session, { heroIdx, holeID }) {
    const hero = wearer(session, heroIdx);
    const { worn } = session.state(Ornaments);
    const pendant = hero && worn.get(keyOf(hero, holeID));
    if (!pendant) return;
    worn.delete(keyOf(hero, holeID));
    session.state(Ornaments).put(session, pendant);
    session.push('GC_PEISHI_HOLE_WEAR_OFF', {});
    tellOrnament(session, hero);
  },

  CG_PEISHI_REMAKE_QUERY(session, { heroIdx, heroID }) {
    const hero = wearer(session, heroIdx);
    // A reset ends at level 1, so at that level there is nothing to give back and the sum starts
    // from there.
    if (!hero || levelOf(session, hero) < 2) return;
    const pendants = pendantsOf(session, hero).map(pendant => recordOf(pendant));
    const payBackList = [...records(spentOnLevels(1, levelOf(session, hero))), ...pendants];
    session.push('GC_PEISHI_REMAKE_QUERY', { heroIdx, heroID, needItem: itemRecord(INGOT, RESET_PRICE), payBackList });
  },

  CG_PEISHI_REMAKE_DO(session, { heroIdx, heroID }) {
    const hero = wearer(session, heroIdx);
    if (!hero || levelOf(session, hero) < 2 || !charge(session, [[INGOT, RESET_PRICE]])) return;
    // The refund is worked out while the old level is still stored; after the level is set to 1 it
    // would be empty.
    const materials = spentOnLevels(1, levelOf(session, hero));
    give(session, materials);
    const pendants = strip(session, hero).map(pendant => recordOf(pendant));
    session.state(Ornaments).levels.set(hero.index, 1);
    session.push('GC_PEISHI_REMAKE_DO', { heroIdx, heroID, payBackList: [...records(materials), ...pendants] });
    tellOrnament(session, hero);
  },

  CG_YUPEI_UP_QUERY(session, { heroIndex, holeID }) {
    const hero = wearer(session, heroIndex);
    if (hero) tellPendant(session, hero, holeID);
  },

  CG_YUPEI_UP_DO(session, { heroID, heroIndex, holeID }) {
    const hero = wearer(session, heroIndex);
    const pendant = hero && session.state(Ornaments).worn.get(keyOf(hero, holeID));
    if (!pendant || pendantCost(pendant).length === 0 || !charge(session, pendantCost(pendant))) return;
    // This changes the very object in the worn map, so nothing needs to be stored again.
    pendant.lv++;
    did(session, 'pendant');
    session.push('GC_YUPEI_UP_DO', { heroID, heroIndex, holeID, yupei: recordOf(pendant) });
  },

  CG_YUPEI_SUIT_QUERY(session, { heroID, heroIndex }) {
    const hero = wearer(session, heroIndex);
    if (!hero) return;
    const pendants = pendantsOf(session, hero);
    session.push('GC_YUPEI_SUIT_QUERY', {
      heroID,
      heroIndex,
      zhandouli: powerOf(ownStrength(session, hero)),
      attrs: attrList(pendantBonus(pendants)),
      list: suits.map(({ rare, needCnt, value }, i) => {
        const [attr] = attrList({ ATK_RATE: value });
        // suitID counts from 1 just as activeSuitID does, where 0 means that none is complete.
        return { suitID: i + 1, rare, needCnt, nowCnt: countFrom(pendants, rare), attr };
      }),
      activeSuitID: activeSuit(pendants),
    });
  },

  CG_YUPEI_FENJIE(session, { isQuery, yupeiIndexList }) {
    const ornaments = session.state(Ornaments);
    const counts = new Map<number, number>();
    // Repeated places are counted first, so that [1, 1, 1, 2] needs three pieces at place 1 and
    // one at place 2. Checked one by one, a stack of a single piece would pass for all three.
    for (const place of yupeiIndexList) counts.set(place, (counts.get(place) ?? 0) + 1);
    const isThere = [...counts].every(([place, count]) => (ornaments.bag.get(place)?.cnt ?? 0) >= count);
    // An empty list would pass the check above, since every holds for no entries.
    if (!isThere || counts.size === 0) return;
    // Computed before anything is taken, because take deletes a used-up stack and the lookup would
    // then fail. A query gets the same result without changing the bag.
    const result = total(yupeiIndexList.map(place => remains(ornaments.bag.get(place)!)));
    if (!isQuery) {
      for (const [place, count] of counts) ornaments.take(session, place, count);
      give(session, result);
    }
    session.push('GC_YUPEI_FENJIE', { isQuery, resultList: records(result) });
  },

  CG_YUPEI_REMAKE(session, { isQuery, yupeiIndex }) {
    const ornaments = session.state(Ornaments);
    const stack = ornaments.bag.get(yupeiIndex);
    // A plain pendant has nothing to return, and the request ends here.
    if (!stack || stack.lv === 0) return;
    const cost = resetCost(stack);
    const result = spentOnPendant(stack);
    if (!isQuery) {
      // Payment comes before the exchange, so a player who cannot pay keeps the strengthened
      // pendant.
      if (!charge(session, [cost])) return;
      ornaments.take(session, yupeiIndex);
      // The stack's object can still be read after its place is freed. The plain pendant may land
      // in another place, joined to a stack of its id.
      ornaments.put(session, { id: stack.id, lv: 0 });
      give(session, result);
    }
    session.push('GC_YUPEI_REMAKE', { isQuery, costItem: itemRecord(...cost), resultList: records(result) });
  },
};
