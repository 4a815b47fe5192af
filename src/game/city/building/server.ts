import type { Answers, Feature, Pieces, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { give, pay, records } from '../../../../server/bag';
import { did } from '../../../../server/deeds';
import { allImprovements } from '../../../../server/improvements';
import { Player } from '../../../../server/player';
import { heroRecord, type Owned, Roster } from '../../../../server/roster';
import { assetId, assets, buildings, CityAttribute, cityAttributes, heroOf, products } from '../../../../server/world';
import { ProductId } from '../../../core/ids/ProductId';
import { SEPARATOR } from '../../../net/separators';
import { ProductionOp } from '../operations';
import { City, employ, hasBuilt, nameAt, places, tellDetails, trades } from '../server';

const { SHIWU, MUCAI, SHITOU, TIEKUANG, LINGTU } = ProductId;
/** Who finds work there without any tools. */
const BARE_HANDS = 10;
/** Of the people beyond so many this part stays free for arms. */
const TOWN = 1000;
const FOR_ARMS = 0.35;
/** From which level of the building on there are its things, for how many people a level of each has work, and its price. */
const equipment = [
  { from: 1, posts: 2, product: MUCAI },
  { from: 10, posts: 1, product: SHIWU },
  { from: 30, posts: 1, product: SHITOU },
  { from: 60, posts: 2, product: TIEKUANG },
];
/** From which level on a further general finds a seat. */
const seats = [1, 15, 35, 60];

/** What the workers have to hand, and who leads them. */
class Works {
  static readonly kept = 'works';
  /** The levels of the things there, by place. */
  assets = new Map<number, number[]>();
  /** Where generals serve, by their index. */
  generals = new Map<number, number>();

  begin(session: Session): void {
    if (session.isNew) return;
    for (const [id, level] of session.state(City).levels)
      if (hasBuilt(session, id, 'production')) this.assets.set(id, Array(equipment.length).fill(Math.floor(level * 0.8)));
  }
}

/** Who of the heroes leads the people there. */
const generalsAt = (session: Session, id: number): Owned[] =>
  [...session.state(Works).generals].flatMap(([index, place]) => (place === id && session.state(Roster).get(index)) || []);

/** The things that the building has room for by now. */
function thingsOf(session: Session, id: number) {
  const level = session.state(City).levelOf(id);
  return equipment.flatMap(({ from, posts, product }, i) => {
    if (level < from) return [];
    const cost: Pieces = [[product, Math.round(20 * buildings[id - 1].group * level ** 1.4)]];
    return { i, posts, cost, lv: session.state(Works).assets.get(id)?.[i] ?? 0, lvMax: level };
  });
}

const postsOf = (session: Session, id: number): number =>
  thingsOf(session, id).reduce((sum, { posts, lv }) => sum + posts * lv, BARE_HANDS);

/** How many more may take up work: a great city needs part of its people for the army. */
function handsLeft(session: Session): number {
  const { POP = 0 } = session.state(Player).attrs;
  const workers = places(session, 'production').reduce((sum, id) => sum + session.state(City).staffOf(id), 0);
  return POP - Math.floor(FOR_ARMS * Math.max(POP - TOWN, 0)) - workers;
}

function hire(session: Session, id: number, wanted: number): void {
  const free = postsOf(session, id) - session.state(City).staffOf(id);
  const hands = handsLeft(session);
  if (hands <= 0) announce(session, '其余百姓须留作兵源');
  did(session, 'hire', employ(session, id, Math.max(Math.min(wanted, free, hands), 0)));
}

/** The city attributes that two of a general's talents improve. */
function talentsOf({ id, star }: Owned) {
  const rates = cityAttributes.filter(([key, , kind]) => kind === 'rate' && key < CityAttribute.ARRIVALS);
  const value = 200 * heroOf(id).rating + 50 * star;
  return [id, id * 5 + 3].map((seed, i) => ({ key: rates[seed % rates.length][0], value: Math.round(value / (i + 1)) }));
}

/** How an effect acts on the output: it raises the speed, adds to it, or raises all that the city makes. */
const RAISES = 0;
const ADDS = 1;
const RAISES_ALL = 2;

function effectsOn(session: Session, id: number) {
  const { product } = buildings[id - 1];
  const sums = new Map(allImprovements(session));
  for (const hero of generalsAt(session, id))
    for (const { key, value } of talentsOf(hero)) sums.set(key, (sums.get(key) ?? 0) + value);
  return cityAttributes.flatMap(([key, , kind, serves]) => {
    const value = sums.get(key) ?? 0;
    if (value === 0) return [];
    if (key === CityAttribute.OUTPUT) return { id: key, compound: RAISES_ALL, value };
    return serves === product ? { id: key, compound: kind === 'rate' ? RAISES : ADDS, value } : [];
  });
}

function outputOf(session: Session, id: number): number {
  const effects = effectsOn(session, id);
  const sum = (kind: number) => effects.reduce((sum, { compound, value }) => sum + (compound === kind ? value : 0), 0);
  return Math.round((session.state(City).staffOf(id) + sum(ADDS)) * (1 + sum(RAISES) / 10_000) * (1 + sum(RAISES_ALL) / 10_000));
}

/** The part of its details that only such buildings have. */
function detailsOf(session: Session, id: number) {
  return {
    desc: ['此处出产{1}，人手越足，产出越多。', products[buildings[id - 1].product]].join(SEPARATOR),
    worker: '工人',
    pop: session.state(City).staffOf(id),
    popMax: postsOf(session, id),
    assetList: thingsOf(session, id).map(({ i, posts, cost, lv, lvMax }) => {
      const [name, , , desc] = assets[id][i];
      const icon = String(assetId(id, i));
      return { id: i + 1, name, icon, desc, lv, lvMax, unlock: 1, popCap: posts, rare: i + 2, needProduct: records(cost) };
    }),
    limitPatch: seats,
    heroPatch: generalsAt(session, id).map(hero => ({ hero: heroRecord(session, hero) })),
  };
}

/** Raises one of the things there by a level, or all of them as far as they go. */
function equip(session: Session, id: number, param: string): void {
  const works = session.state(Works);
  const [chosen, all] = param.split('|').map(Number);
  const improve = ({ i, cost, lv, lvMax }: ReturnType<typeof thingsOf>[number]) => {
    if (lv >= lvMax || !pay(session, cost)) return false;
    works.assets.set(id, Object.assign(works.assets.get(id) ?? equipment.map(() => 0), { [i]: lv + 1 }));
    return true;
  };
  if (all) while (thingsOf(session, id).some(improve));
  else
    thingsOf(session, id)
      .filter(({ i }) => i === chosen - 1)
      .some(improve);
}

/** Gives a general a seat there, or takes him off it. */
function appoint(session: Session, id: number, index: number): void {
  const { generals } = session.state(Works);
  const roster = session.state(Roster);
  if (!roster.get(index)) return;
  const level = session.state(City).levelOf(id);
  const isFull = generalsAt(session, id).length >= seats.filter(from => level >= from).length;
  if (generals.get(index) === id) generals.delete(index);
  else if (isFull) announce(session, '已无空席，请先撤下一位武将');
  else generals.set(index, id);
  roster.change(session, index, {});
}

/** Goods go to the stores, and new land to the player, as far as his level can hold it. */
function work(session: Session, seconds: number): Pieces {
  const { EXP = 0, EXP_MAX = 0 } = session.state(Player).attrs;
  const made = places(session, 'production').flatMap(id => {
    if (!hasBuilt(session, id, 'production')) return [];
    const { product } = buildings[id - 1];
    const amount = outputOf(session, id) * seconds;
    return [[product, product === LINGTU ? Math.max(Math.min(amount, EXP_MAX - EXP), 0) : amount] as const];
  });
  const brought = made.filter(([, amount]) => amount > 0);
  give(session, brought);
  return brought;
}

trades.production = { roomAt: postsOf, speedOf: outputOf, detailsOf, work };

export const heroFields: Feature['heroFields'] = (session, hero) => {
  const place = session.state(Works).generals.get(hero.index) ?? 0;
  return { buildID: place, buildName: place ? nameAt(session, place) : '', product: talentsOf(hero) };
};

export const answers: Answers = {
  CG_BUSINESS_OP(session, { id, op, param }) {
    if (!hasBuilt(session, id, 'production')) return;
    switch (op) {
      case ProductionOp.RAISE_ASSET:
        equip(session, id, param);
        break;
      case ProductionOp.ADD_WORKERS:
        hire(session, id, Number(param) || 0);
        break;
      case ProductionOp.APPOINT:
        appoint(session, id, Number(param.split('|')[1]));
        break;
      case ProductionOp.ASK_SPEED:
        session.push('GC_BUSINESS_ATTR_PREVIEW', { preView: effectsOn(session, id) });
        return;
      default:
        return;
    }
    tellDetails(session, id);
  },
};
