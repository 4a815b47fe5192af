/*
 * Runs the dungeon on the server: five heroes fight one at a time against thirty monsters in a
 * row, and wounds on both sides last from fight to fight. The day's progress lives in Dungeon and
 * is reached through dungeonOf, which starts it anew when the day has changed. Saving a team sets
 * it out; after that the battle code calls the hooks of fight, whose ended books the result, pays
 * the loot and tells the client. Potions, charms and the goods of merchants belong to the same day
 * and go with it.
 */
import type { Answers, Feature, Pieces, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { charge, give, purses, records, summed } from '../../../server/bag';
import type { Battle, Fight, Side } from '../../../server/battle';
import { leftToday, today } from '../../../server/clock';
import { did, hadDone } from '../../../server/deeds';
import { Player } from '../../../server/player';
import { rivals } from '../../../server/ranking';
import { heroRecord, ownPower, ownStrength, Roster } from '../../../server/roster';
import { monsterSide, ofPower, wounded } from '../../../server/sides';
import { itemRecord, worth } from '../../../server/world/items';
import { CombatDefine } from '../../core/ids/CombatDefine';
import { ItemDefine } from '../../core/ids/ItemDefine';
import { RoleSystemId } from '../../core/ids/RoleSystemId';
import { uses } from '../bag/server';
import { isQuick, sidesOf, teamsOf } from '../lineup/server';
import { BillboardDefine } from '../ranking/BillboardDefine';

const { ITEM_GOLD, ITEM_ZUANSHI, ITEM_JINJIEGUO, ITEM_ZHAOJINLIN, ITEM_SHOULINGDAN } = ItemDefine;
const TYPE = CombatDefine.COMBAT_TYPE6;
const PANEL = 7;
const SQUAD = 5;
/** Formations in a stage, and in all five. */
const STAGE = 6;
/**
 * Five stages of six formations. A formation of 31 means that the chain is cleared.
 */
const LAST = 30;
const CLEARED = -1;
const FULL = 100;
const WON = 1;
const HELD = 2;
const FALLEN = 0;

/** Each potion with the share of his life that it gives back. */
const potions = new Map([
  [330, 0.3],
  [331, 0.6],
  [332, 1],
]);
/** Charms for all five, with what each one raises by so many percent. */
const charms = [
  [333, 'atk'],
  [334, 'def'],
  [335, 'speed'],
] as const;
/**
 * Ten charms, the most that are found, raise a value by 50 percent.
 */
const RISE = 5;
const MOST_CHARMS = 10;

/** Goods that a merchant has left. They stay until the day ends. */
interface Good {
  tier: number;
  /**
   * The formation after which he came; as one merchant comes at most, it is unique within a day.
   */
  index: number;
  item: number;
  count: number;
  /** Percent of the full price. */
  rate: number;
}

/** How far five heroes have come today, and how they fare. */
class Dungeon {
  static readonly kept = 'dungeon';
  day = 0;
  /** By their places; empty until the player has chosen. */
  team: number[] = [];
  /**
   * The number of a hero, as in team, and not his place.
   */
  front = 0;
  /** Of one hero on the average when they set out: the monsters are measured by it. */
  power = 0;
  /** What is left of who was hurt, as a share of his life, and the energy that he has gathered. */
  life = new Map<number, number>();
  /**
   * Who is missing here has not fought yet and counts with half of FULL, 50.
   */
  energy = new Map<number, number>();
  formation = 1;
  /** What is left of the present monster. */
  foe = 1;
  supplies = new Map<number, number>();
  goods: Good[] = [];
  /** The farthest of all days. */
  best = 0;

  begin(session: Session): void {
    if (session.isNew) return;
    // With a best of 8, a player who is not new passes four formations when he first sets out.
    this.best = 8;
    hadDone(session, 'dungeon', 40);
  }
}

/**
 * Renews the day upon the first access after it has changed, so no timer is needed. Code that
 * reads the day's state has to come through here, or it may see yesterday's team. The front and
 * the power are left alone, because saved sets both when a team sets out; best outlasts the days.
 */
function dungeonOf(session: Session): Dungeon {
  const dungeon = session.state(Dungeon);
  if (dungeon.day === today()) return dungeon;
  dungeon.day = today();
  dungeon.team = [];
  dungeon.life.clear();
  dungeon.energy.clear();
  dungeon.formation = 1;
  dungeon.foe = 1;
  dungeon.supplies = new Map([
    [330, 3],
    [331, 1],
  ]);
  dungeon.goods = [];
  return dungeon;
}

// Gives potions and charms purses of their own, whose counts lie in the day's supplies and so
// vanish with them.
for (const id of [...potions.keys(), ...charms.map(([charm]) => charm)])
  purses.set(id, {
    count: session => dungeonOf(session).supplies.get(id) ?? 0,
    set: (session, count) => void dungeonOf(session).supplies.set(id, count),
  });

for (const [id, share] of potions)
  uses.set(id, (session, count) => {
    const { front, life } = dungeonOf(session);
    // A missing entry means unhurt. From 0.5 one potion 330 leads to 0.8, and from 0.9 to 1, never
    // beyond.
    const left = life.get(front) ?? 1;
    // The fallen cannot be healed and the unhurt need nothing, so the potion goes back into the
    // supplies.
    if (left === 0 || left === 1) {
      give(session, [[id, count]]);
      announce(session, '出战武将无需用药');
    } else life.set(front, Math.min(left + share * count, 1));
    // Read after the healing, so that hp is the new value. Before a team is chosen there is no
    // such hero, and nothing is sent.
    const hero = squad(session).find(({ heroSimple }) => heroSimple.index === front);
    if (!hero) return;
    const { hp } = hero.heroSimple;
    session.push('GC_DILAO_ITEM_CHANGE', { id, cnt: dungeonOf(session).supplies.get(id), pos: front, hp, mp: hero.mp });
  });

// What the client is told.

function squad(session: Session) {
  const { team, front, life, energy } = dungeonOf(session);
  // Places for which the roster has no hero drop out, so this list can be shorter than the team.
  return team.flatMap(index => {
    const hero = session.state(Roster).get(index);
    if (!hero) return [];
    const hpMax = ownStrength(session, hero).hp;
    // Rounded up, so that a hero with a trace of life does not look fallen: 0.4 of a point shows
    // as 1.
    const heroSimple = { ...heroRecord(session, hero), hpMax, hp: Math.ceil(hpMax * (life.get(index) ?? 1)) };
    const isFight = Number(index === front && heroSimple.hp > 0);
    return { heroSimple, isFight, mp: energy.get(index) ?? FULL / 2, maxMp: FULL, name: heroSimple.name };
  });
}

/** Who bars the way there. */
function monster(session: Session, formation: number): Side {
  const { power } = dungeonOf(session);
  const { role, fighters } = monsterSide(8 * formation);
  const [leader] = fighters;
  const lv = session.state(Player).level + formation;
  // The factor grows ever faster: 0.33 at the first formation, 0.78 at the tenth and 2.82 at the
  // thirtieth. It multiplies the power noted when the team set out, so heroes who grow later that
  // day gain an edge.
  return ofPower({ role, fighters: [{ ...leader, pos: 2, lv }] }, power * (0.3 + 0.03 * formation + 0.0018 * formation ** 2));
}

const bufferItem = (session: Session) =>
  charms.map(([id]) => ({ item: itemRecord(id, dungeonOf(session).supplies.get(id) ?? 0), maxCnt: MOST_CHARMS }));

const goodRecord = ({ index, item, count, rate, tier }: Good) => {
  // The client and the purchase both take the price from here. At a worth of 2, 200 pieces at a
  // rate of 80 come to 320.
  const price = Math.ceil((worth(item) * count * rate) / 100);
  // Tier 1 costs silver, at a thousand times that number; higher tiers cost the number itself in
  // the other currency. One of the two fields is thus 0, by which goods.ts picks the currency.
  const isForSilver = tier === 1;
  return {
    index,
    item: itemRecord(item, count),
    zuanshi: isForSilver ? 0 : price,
    jinbi: isForSilver ? price * 1000 : 0,
    zhekou: rate,
  };
};

function tell(session: Session): void {
  const { formation, foe, supplies } = dungeonOf(session);
  const isCleared = formation > LAST;
  // Shows at most twelve monsters: at formation 25 the six that remain, and after the last none.
  const ahead = Array.from({ length: Math.min(LAST - formation + 1, 12) }, (_, i) => {
    const [{ icon, name, body, army, lv, hp }] = monster(session, formation + i).fighters;
    // Wounds belong to the first monster alone; those behind him are whole.
    const left = i === 0 ? Math.ceil(hp * foe) : hp;
    return {
      heroSimple: { id: icon, index: i + 1, icon, name, body, job: army, camp: army, rating: 2, lv, hp: left, hpMax: hp },
    };
  });
  // Formation 7 is sent as id 7 and stage 2. After the last one the id stays at 30, and a diff of
  // -1 says that it is over.
  session.push('GC_DILAO_QUERY', {
    isOpen: 1,
    coolTime: leftToday(),
    id: Math.min(formation, LAST),
    diff: isCleared ? CLEARED : Math.ceil(formation / STAGE),
    hpItem: [...potions.keys()].map(id => itemRecord(id, supplies.get(id) ?? 0)),
    bufferItem: bufferItem(session),
    heroList: squad(session),
    monsterList: ahead,
    isQuickFight: Number(isQuick(session, TYPE)),
  });
}

const tellCounts = (session: Session) =>
  session.push('GC_DILAO_SHOP_CNTS', {
    cnts: [1, 2, 3].map(tier => dungeonOf(session).goods.filter(good => good.tier === tier).length),
  });

const tellGoods = (session: Session, tier: number) =>
  session.push('GC_DILAO_SHOP_QUERY', {
    type: tier,
    list: dungeonOf(session)
      .goods.filter(good => good.tier === tier)
      .map(goodRecord),
  });

// What lies on the way.

const lootOf = (formation: number): Pieces => [
  [ITEM_GOLD, 3000 + 1000 * formation],
  ...(formation % 3 === 0 ? ([[ITEM_JINJIEGUO, 20 + 2 * formation]] as const) : []),
  ...(formation % STAGE === 0 ? ([[ITEM_ZUANSHI, 5 * formation]] as const) : []),
];

function found(session: Session, formation: number): Pieces {
  // The charms take turns: formation 1 brings 334, formation 2 brings 335 and formation 3 brings
  // 333.
  const [charm] = charms[formation % charms.length];
  // Whoever holds ten of a charm finds no more of it, while the potion still comes.
  const isFull = (dungeonOf(session).supplies.get(charm) ?? 0) >= MOST_CHARMS;
  const potion = [...potions.keys()][formation % STAGE === 0 ? 2 : formation % 2];
  // Even formations bring one potion: 332 after each sixth, as after 12, and otherwise 330, as
  // after 4.
  return [...(isFull ? [] : ([[charm, 1]] as const)), ...(formation % 2 === 0 ? ([[potion, 1]] as const) : [])];
}

const wares: Pieces = [
  [ITEM_JINJIEGUO, 200],
  [ITEM_ZHAOJINLIN, 1],
  [ITEM_SHOULINGDAN, 200],
];

/** After every fourth formation a merchant comes by; what he offers stays in his box. */
function merchant(session: Session, formation: number): Good | null {
  if (formation % 4 !== 0) return null;
  // Formations 4 and 8 belong to tier 1, 12 to 20 to tier 2, and 24 and 28 to tier 3.
  const tier = Math.ceil(formation / 10);
  const [item, count] = wares[(formation / 4) % wares.length];
  // Higher tiers sell more for less: after formation 12 comes the first ware, 2 times 200 pieces
  // at 70 percent.
  const good = { tier, index: formation, item, count: count * tier, rate: 90 - 10 * tier };
  dungeonOf(session).goods.push(good);
  return good;
}

// Fighting.

/** Who stands in front, alone, as the last fight has left him, and with the charms. */
function champion(session: Session): Side {
  const { front, team, life, energy, supplies } = dungeonOf(session);
  const [{ role, fighters }] = sidesOf(session, TYPE);
  // Positions of fighters count from 1, but places in the team from 0.
  const fighter = fighters.find(({ pos }) => pos === team.indexOf(front) + 1);
  const left = life.get(front) ?? 1;
  // Without a hero able to fight the side stays empty.
  if (!fighter || left === 0) return { role, fighters: [] };
  // The full hp stays as it was and hpNow carries the wound, so settle can work out the share
  // again. He fights from position 2, where the monster stands as well.
  const raised = { ...fighter, pos: 2, hpNow: Math.ceil(fighter.hp * left), mpNow: energy.get(front) ?? FULL / 2 };
  // Raises from the plain value: three charms turn an attack of 200 into 230.
  for (const [charm, attribute] of charms)
    raised[attribute] = Math.round(fighter[attribute] * (1 + ((supplies.get(charm) ?? 0) * RISE) / 100));
  return { role, fighters: [raised] };
}

/** What the fight has left of both, and who stands in front now. */
function settle(session: Session, { left, leftFoes }: Battle): void {
  const dungeon = dungeonOf(session);
  const { front, team, life, energy } = dungeon;
  const [survivor] = left;
  const [foe] = leftFoes;
  // Stored as a share, not in points, so it still fits if the hero's full life changes during the
  // day.
  life.set(front, survivor ? survivor.hpNow! / survivor.hp : 0);
  energy.set(front, Math.min(survivor?.mpNow ?? 0, FULL));
  // A monster that survives keeps its wounds for the next fight. A beaten one resets this to 1 for
  // its successor.
  dungeon.foe = foe ? foe.hpNow! / foe.hp : 1;
  // The first in the order of places who has not fallen steps forward. With nobody left the fallen
  // hero stays in front, and champion then gives an empty side.
  if (!survivor) dungeon.front = team.find(index => index > 0 && life.get(index) !== 0) ?? front;
}

const fight: Fight = {
  refuses(session) {
    const { team, formation } = dungeonOf(session);
    const isOver = formation > LAST;
    if (isOver) announce(session, '敌阵已全部攻破');
    // Without a team the fight is refused silently; a cleared chain is announced as well.
    return isOver || team.length === 0;
  },

  foes(session) {
    const { formation, foe } = dungeonOf(session);
    return [wounded(monster(session, formation), () => foe)];
  },
  own: session => [champion(session)],

  ended(session, [battle]) {
    const dungeon = dungeonOf(session);
    // Taken before the count goes up, since loot, merchant and best refer to the formation just
    // beaten.
    const { formation } = dungeon;
    const { won } = battle;
    // Comes first, because the state told below and the question whether all have fallen read the
    // lives that it stores.
    settle(session, battle);
    const loot = won ? [...lootOf(formation), ...found(session, formation)] : [];
    const offer = won ? merchant(session, formation) : null;
    // Given before anything is sent, so that the charms in the message include the one just found.
    give(session, loot);
    if (won) {
      dungeon.formation++;
      dungeon.best = Math.max(dungeon.best, formation);
      did(session, 'dungeon');
    }
    const items = records(loot);
    session.push('GC_DILAO_FIGHT_RESULT', {
      result: won ? WON : HELD,
      type: offer?.tier,
      items,
      bufferItem: bufferItem(session),
      shopItem: offer ? [goodRecord(offer)] : [],
    });
    tell(session);
    // As long as one of them stands, the next one steps forward.
    const isLost = dungeon.team.every(index => index === 0 || dungeon.life.get(index) === 0);
    // A fight without a victory is held while another hero can go on, and lost when the last has
    // fallen. The message above says HELD in both cases.
    return { ret: won ? WON : isLost ? FALLEN : HELD, items, panelIDs: [PANEL] };
  },

  /** The first team of a day skips half of the formations that the player has ever beaten. */
  saved(session) {
    const dungeon = dungeonOf(session);
    // Later saves of the day change neither the team nor the progress; they just have the state
    // sent again.
    if (dungeon.team.length === 0) {
      dungeon.team = teamsOf(session, TYPE)[0].slice(0, SQUAD);
      dungeon.front = dungeon.team.find(Boolean) ?? 0;
      // Fixed for the day, so that the monsters do not grow along with the heroes.
      dungeon.power = ownPower(session) / 6;
      const known = Math.floor(dungeon.best / 2);
      // A best of 8 brings the loot of formations 1 to 4, whose silver alone is 4000 + 5000 + 6000
      // + 7000 = 22000. Merchants are passed by, and best stays as it is.
      const gains = summed(Array.from({ length: known }, (_, i) => [...lootOf(i + 1), ...found(session, i + 1)]).flat());
      dungeon.formation = known + 1;
      give(session, gains);
      if (known > 0) session.push('GC_DILAO_SAODANG', { items: records(gains) });
    }
    tell(session);
  },
};

export const fights: Feature['fights'] = { [TYPE]: fight };
export const deeds: Feature['deeds'] = { dungeon: ['单骑破阵获胜{1}次', PANEL, 3] };
export const path: Feature['path'] = [[47, 'dungeon', 2, '单骑破阵获胜{1}次']];
export const dots: Feature['dots'] = {
  // Lit until a team has set out today.
  [RoleSystemId.ROLE_SYSTEM_ID10016]: session => dungeonOf(session).team.length === 0,
};
export const plays: Feature['plays'] = { [PANEL]: () => ({ state: 1, startLefTime: leftToday() }) };

const strongest = Math.max(...rivals().map(({ power }) => power));
export const boards: Feature['boards'] = {
  [BillboardDefine.ROLE_DILAO]: {
    // Read without dungeonOf, since best does not depend on the day.
    own: session => session.state(Dungeon).best,
    // Rivals get a likely result from their power: the strongest reaches 30, and one with a
    // quarter of that power 15.
    other: ({ power }) => Math.round(LAST * Math.sqrt(power / strongest)),
  },
};

export const helps: Feature['helps'] = {
  14: () => [
    '选五位武将，每次一人出战，连破三十阵。伤势与怒气会带入下一战，敌将的伤势也不会痊愈。',
    '点击武将可换他上前；点击药品可为出战武将疗伤。灵符对五人皆有效。',
    '每破四阵会遇到商人。他的货物留在宝箱中，当日零点收回。',
    '每日零点重新开始，曾经走过的路，有一半可以直接通过。',
  ],
};

export const answers: Answers = {
  CG_JUMP_ICON(session, { panelID }) {
    if (panelID === PANEL) tell(session);
  },

  /** The number of a hero comes cut to eight bits. */
  CG_DILAO_UPDATE_FIGHT(session, { pos }) {
    const dungeon = dungeonOf(session);
    // Compares the low bytes: hero 300 arrives as 44 and is found by 300 & 0xff. Empty places are
    // skipped, as 0 would match a number cut to 0.
    const index = dungeon.team.find(each => each > 0 && (each & 0xff) === (pos & 0xff));
    if (!index) return;
    if (dungeon.life.get(index) === 0) announce(session, '该武将已力竭');
    else dungeon.front = index;
    // Sent after a refusal too, so the client learns who really stands in front.
    session.push('GC_DILAO_UPDATE_FIGHT', { pos: dungeon.front });
  },

  CG_DILAO_SHOP_CNTS: tellCounts,
  CG_DILAO_SHOP_QUERY: (session, { type }) => tellGoods(session, type),

  CG_DILAO_SHOP_BUY(session, { type, index }) {
    const dungeon = dungeonOf(session);
    // Goods that are sold or from an earlier day are not found, so a repeated request costs
    // nothing.
    const good = dungeon.goods.find(each => each.tier === type && each.index === index);
    if (!good) return;
    const { zuanshi, jinbi } = goodRecord(good);
    // If the player cannot pay, the good stays in the box and no answer about a purchase is sent.
    if (!charge(session, [zuanshi ? [ITEM_ZUANSHI, zuanshi] : [ITEM_GOLD, jinbi]])) return;
    dungeon.goods = dungeon.goods.filter(each => each !== good);
    give(session, [[good.item, good.count]]);
    session.push('GC_DILAO_SHOP_BUY', {});
  },
};
