/*
 * Keeps the war souls of the local world, answers the requests about them, and gives the bonuses
 * and refunds that belong to them. A request that changes something finds the hero and his soul,
 * checks the step, charges for it, changes the `Soul` in place and then pushes the new state. Only
 * `lv` and `nodes` are kept: limits, costs, statuses and dots are worked out from them each time.
 * Nodes count from 0 in here and from 1 in messages.
 */
import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { type Attrs, addAttrs, attrList } from '../../../../server/attributes';
import { affords, charge, countOf, give, records } from '../../../../server/bag';
import { did } from '../../../../server/deeds';
import { type Owned, Roster, strongest } from '../../../../server/roster';
import { heroOf } from '../../../../server/world';
import { itemRecord } from '../../../../server/world/items';
import { attributes } from '../../../core/ids/attributes';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { SEPARATOR } from '../../../net/separators';
import { dismiss, givenUp } from '../server';

const { ITEM_GOLD: SILVER, ITEM_YINGHUN: ESSENCE } = ItemDefine;

/** The five beasts of the sky, with the stars that make up each of them, and the skill that it brings. */
const kinds = [
  {
    name: '青龙',
    stars: ['角宿', '亢宿', '氐宿', '房宿', '心宿'],
    icon: 411,
    skill: '苍龙吟',
    text: '攻击提升{1}%',
    attr: 'ATK_RATE',
    value: 300,
  },
  {
    name: '白虎',
    stars: ['奎宿', '娄宿', '胃宿', '昴宿', '参宿'],
    icon: 421,
    skill: '啸山林',
    text: '攻击提升{1}%',
    attr: 'ATK_RATE',
    value: 300,
  },
  {
    name: '朱雀',
    stars: ['井宿', '鬼宿', '柳宿', '星宿', '翼宿'],
    icon: 431,
    skill: '浴火翎',
    text: '生命提升{1}%',
    attr: 'HP_RATE',
    value: 400,
  },
  {
    name: '玄武',
    stars: ['斗宿', '牛宿', '女宿', '虚宿', '危宿'],
    icon: 441,
    skill: '负山甲',
    text: '防御提升{1}%',
    attr: 'DEF_RATE',
    value: 800,
  },
  {
    name: '麒麟',
    stars: ['天枢', '天璇', '天玑', '天权', '玉衡'],
    icon: 451,
    skill: '踏云瑞',
    text: '生命提升{1}%',
    attr: 'HP_RATE',
    value: 400,
  },
] as const;

/** What the nodes raise, and the stars that a hero needs for each. */
const nodes = [
  { attr: 'ATK_RATE', value: 100, star: 1 },
  { attr: 'HP_RATE', value: 150, star: 3 },
  { attr: 'DEF_RATE', value: 200, star: 5 },
  { attr: 'SPEED_RATE', value: 100, star: 7 },
  { attr: 'ATK_RATE', value: 250, star: 9 },
] as const;
/**
 * The highest level of a node. `FULL` in figure.ts is something else: the status 2 that `statusOf`
 * gives to such a node.
 */
const FULL = 5;
const TOP = nodes.length - 1;
/** These end with another copy of the hero. */
const withCopy = [2, TOP];
/**
 * Fragments of a hero, kept in the bag under his own id, that stand for one copy of him.
 */
const TO_A_HERO = 50;
const LEVELS = 10;
const perLevel: Attrs = { ATK: 200, HP: 2000 };

interface Soul {
  lv: number;
  /** How far each node is. */
  nodes: number[];
}

/** The war souls that are awake, by the heroes' places in the roster. */
class WarSouls {
  static readonly kept = 'warSouls';
  /**
   * A hero without an entry here has a sleeping soul.
   */
  souls = new Map<number, Soul>();

  /** Of a player of some weeks the best two are awake, and one is about to take a great step. */
  begin(session: Session): void {
    if (session.isNew) return;
    const [first, second] = strongest(session).map(({ hero }) => hero);
    // Two full nodes allow 10 * (2 + 1) = 30 levels, so 14 can still rise. The third node goes
    // from 4 to 5 next, a step that asks for a copy.
    this.souls.set(first.index, { lv: 14, nodes: [FULL, FULL, 4, 0, 0] });
    this.souls.set(second.index, { lv: 6, nodes: [3, 0, 0, 0, 0] });
  }
}

/**
 * Counts from 0: hero 200 gives 200 % 5 = 0, the first beast. Messages carry it plus 1, to match
 * the numbers of the pictures.
 */
const kindOf = ({ id }: Owned) => id % kinds.length;
const soulOf = (session: Session, { index }: Owned) => session.state(WarSouls).souls.get(index);
const fullOnes = (soul: Soul) => soul.nodes.filter(lv => lv === FULL).length;

/**
 * `to` is the level to be reached. The third node, index 2, costs 100 * 3 * 5 = 1500 for its last
 * step.
 */
const stepCost = (node: number, to: number): Pieces => [[ESSENCE, 100 * (node + 1) * to]];
const asksCopy = (node: number, to: number) => to === FULL && withCopy.includes(node);
/**
 * The price of going from `lv` to `lv + 1`: from 14 it is 50 + 140 = 190 essence and 15000 silver.
 */
const levelCost = (lv: number): Pieces => [
  [ESSENCE, 50 + 10 * lv],
  [SILVER, 1000 * (lv + 1)],
];

/**
 * 10 levels while no node is full, and 10 more for each full one, up to 60.
 */
const mostLevel = (soul: Soul) => LEVELS * (fullOnes(soul) + 1);
const atLevel = (lv: number): Attrs => ({ ATK: perLevel.ATK! * lv, HP: perLevel.HP! * lv });

/** The top node wakes the skill, and every full one makes it stronger. */
const skillLevel = (soul: Soul) => (soul.nodes[TOP] === FULL ? fullOnes(soul) : 0);

export function bonuses(session: Session, hero: Owned): Attrs {
  const soul = soulOf(session, hero);
  if (!soul) return {};
  // `atLevel` makes a new object each time, so adding to it leaves `perLevel` as it is.
  const attrs = atLevel(soul.lv);
  // The last level of a node is for the skill.
  nodes.forEach(({ attr, value }, i) => addAttrs(attrs, { [attr]: value * Math.min(soul.nodes[i], FULL - 1) }));
  // This part is 0 until the top node is full. With all five full, the first beast adds 300 * 5 =
  // 1500.
  const { attr, value } = kinds[kindOf(hero)];
  return addAttrs(attrs, { [attr]: value * skillLevel(soul) });
}

/** What has been put into it comes back, copies of the hero as fragments. */
export function dismissed(session: Session, hero: Owned): void {
  const soul = soulOf(session, hero);
  if (!soul) return;
  // Runs from 0 to `lv - 1`, as `levelCost` takes the level that is left. The steps of a node run
  // from 1 to `lv`, as `stepCost` takes the level that is reached.
  for (let lv = 0; lv < soul.lv; lv++) give(session, levelCost(lv));
  soul.nodes.forEach((lv, node) => {
    for (let to = 1; to <= lv; to++) {
      give(session, stepCost(node, to));
      if (asksCopy(node, to)) give(session, [[hero.id, TO_A_HERO]]);
    }
  });
  // The entry has to go, or a second call would refund it again.
  session.state(WarSouls).souls.delete(hero.index);
}

/**
 * A function and not a constant, because the steps write into `nodes`, and each soul needs an
 * array of its own.
 */
const sleeping = (): Soul => ({ lv: 0, nodes: [0, 0, 0, 0, 0] });

/**
 * 0: the hero lacks stars. 1: it can go up. 2: it is full. 3: the node before it is not full yet.
 * With five stars and two full nodes, the third node has 1 and the fourth 3.
 */
function statusOf(hero: Owned, soul: Soul, node: number): number {
  if (soul.nodes[node] === FULL) return 2;
  if (node > 0 && soul.nodes[node - 1] < FULL) return 3;
  return hero.star >= nodes[node].star ? 1 : 0;
}

function nodeRecord(hero: Owned, soul: Soul, node: number) {
  const { stars, icon, skill, text, value } = kinds[kindOf(hero)];
  const lv = soul.nodes[node];
  // At least 1, so that a skill still asleep is described with its first strength: 300 * 1 / 100
  // makes 3%.
  const level = Math.max(fullOnes(soul), 1);
  const own = {
    id: icon,
    icon: String(icon),
    name: skill,
    lv: level,
    desc: [text, (value * level) / 100].join(SEPARATOR),
  };
  const { attr, star, value: step } = nodes[node];
  // Four bonuses and then the skill. The second node lists 150, 300, 450 and 600, each the total
  // at that level and not the gain.
  const list = Array.from({ length: FULL }, (_, i) =>
    i + 1 === FULL ? { needLv: FULL, skill: [own] } : { key: attributes[attr][0], value: step * (i + 1), needLv: i + 1 },
  );
  const { camp } = heroOf(hero.id);
  // What the step to `lv + 1` takes. A full node has no such step.
  const upNeed =
    lv === FULL
      ? {}
      : {
          heros: asksCopy(node, lv + 1) ? [{ id: hero.id, icon: hero.id, camp, star: 1, cnt: 1 }] : [],
          items: records(stepCost(node, lv + 1)),
        };
  const status = statusOf(hero, soul, node);
  return { id: node + 1, name: stars[node], lv, icon: String(icon + node), list, upNeed, star, status };
}

/** 1: it sleeps. 2: a node can awaken. 4: its level can rise. */
function dotOf(session: Session, hero: Owned): number {
  const soul = soulOf(session, hero);
  if (!soul) return 1;
  // At most one node has status 1, since those behind it wait for it. If none has, the index is -1
  // and `to` is of no use, which is why `node >= 0` is tested first below.
  const node = nodes.findIndex((_, i) => statusOf(hero, soul, i) === 1);
  const to = soul.nodes[node] + 1;
  const canAwaken = node >= 0 && affords(session, stepCost(node, to)) && (!asksCopy(node, to) || hasCopy(session, hero));
  const canRise = soul.lv < mostLevel(soul) && affords(session, levelCost(soul.lv));
  // The two add up: 6 means that a node can awaken and the level can rise.
  return (canAwaken ? 2 : 0) + (canRise ? 4 : 0);
}

const isCopy = (hero: Owned, each: Owned) => each.id === hero.id && each.star === 1;

/** Whether there is somebody to give up. */
const hasCopy = (session: Session, hero: Owned) =>
  [...session.state(Roster).heroes.values()].some(each => isCopy(hero, each) && each !== hero && !each.isLock);

function tell(session: Session, hero: Owned): void {
  const soul = soulOf(session, hero);
  const list = nodes.map((_, i) => nodeRecord(hero, soul ?? sleeping(), i));
  const kind = kindOf(hero);
  const status = Number(soul !== undefined);
  const dot = dotOf(session, hero);
  session.push('GC_WUHUN_JUEXING_QUERY', {
    heroIndex: hero.index,
    name: kinds[kind].name,
    icon: String(kind + 1),
    list,
    status,
    dot,
  });
}

function tellLevel(session: Session, soul: Soul): void {
  const most = mostLevel(soul);
  // 1: the level can rise. 2: it is at its limit, which another full node would raise. 3: all five
  // nodes are full and the limit is final.
  const status = soul.lv < most ? 1 : fullOnes(soul) <= TOP ? 2 : 3;
  session.push('GC_WUHUN_LV_QUERY', {
    lv: soul.lv,
    maxLv: most,
    status,
    items: records(levelCost(soul.lv)),
    attr: attrList(atLevel(soul.lv)),
    nextAttr: attrList(atLevel(soul.lv + 1)),
  });
}

export const deeds: Feature['deeds'] = { warSoul: ['觉醒武魂{1}次', 8047] };

export const helps: Feature['helps'] = {
  184: () => [
    '每名武将都有一头星兽为武魂，唤醒后可逐颗点亮五颗星宿。',
    '星宿点满，方可点亮下一颗，武魂的等级上限也随之提高。',
    '五颗星宿全部点满，武魂的技能便会苏醒。',
  ],
};

export const answers: Answers = {
  CG_WUHUN_JUEXING_QUERY(session, { heroIndex }) {
    const hero = session.state(Roster).get(heroIndex);
    if (hero) tell(session, hero);
  },

  CG_WUHUN_UNLOCK(session, { heroIndex }) {
    const hero = session.state(Roster).get(heroIndex);
    // A soul that is already awake is left alone, since a new one would wipe its levels.
    if (!hero || soulOf(session, hero)) return;
    session.state(WarSouls).souls.set(heroIndex, sleeping());
    session.push('GC_WUHUN_UNLOCK', { heroIndex, dot: dotOf(session, hero) });
  },

  CG_WUHUN_JUEXING_UP(session, { heroIndex, id, inputIndexList }) {
    const hero = session.state(Roster).get(heroIndex);
    const soul = hero && soulOf(session, hero);
    const node = id - 1;
    // Status 1 is required, so a request cannot skip a node, go beyond a full one or pass over
    // missing stars.
    if (!soul || !nodes[node] || statusOf(hero, soul, node) !== 1) return;
    const to = soul.nodes[node] + 1;
    // A step without a copy asks for 0 heroes, the others for one that fits `isCopy`. A falsy
    // result ends the request before anything is charged.
    const copies = givenUp(session, hero, inputIndexList, Number(asksCopy(node, to)), each => isCopy(hero, each));
    if (!copies) {
      // Three answers: a fitting copy is there but was not chosen; there are fewer than 50
      // fragments, so the item is shown; or there are enough to summon a copy first.
      if (hasCopy(session, hero)) announce(session, '请先选择材料武将');
      else if (countOf(session, hero.id) < TO_A_HERO) session.push('GC_ITEM_QUERY', { item: itemRecord(hero.id, TO_A_HERO) });
      else announce(session, '碎片已足，可在仓库中召唤此武将');
      return;
    }
    // Charged before the copy is dismissed, so a player who cannot pay keeps his hero.
    if (!charge(session, stepCost(node, to))) return;
    dismiss(session, copies);
    soul.nodes[node] = to;
    did(session, 'warSoul');
    session.push('GC_WUHUN_JUEXING_UP', { heroIndex, data: nodeRecord(hero, soul, node), dot: dotOf(session, hero) });
    // A full node opens the next one, if the hero has the stars for it, and makes the skill of all stronger.
    if (to === FULL) tell(session, hero);
  },

  CG_WUHUN_LV_QUERY(session, { heroIndex }) {
    const hero = session.state(Roster).get(heroIndex);
    const soul = hero && soulOf(session, hero);
    if (soul) tellLevel(session, soul);
  },

  CG_WUHUN_LV_UP(session, { heroIndex }) {
    const hero = session.state(Roster).get(heroIndex);
    const soul = hero && soulOf(session, hero);
    // `charge` stands last, so nothing is paid when the soul is missing or at its limit.
    if (!soul || soul.lv >= mostLevel(soul) || !charge(session, levelCost(soul.lv))) return;
    soul.lv++;
    did(session, 'warSoul');
    session.push('GC_WUHUN_LV_UP', { heroIndex, dot: dotOf(session, hero) });
    tellLevel(session, soul);
  },
};
