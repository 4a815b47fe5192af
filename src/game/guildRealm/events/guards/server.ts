/*
 * Answers for the relic cells that hold monsters or a statue. The handlers put into encounters
 * push what the player sees of such a cell; for a statue, the oper he sends back either shows its
 * guards or trades orders for an easy win through topple. Monsters can also be fought by a guild
 * member in the player's place: memberFight supplies the foes and the member's side, then notes in
 * Called that he has been used for that cell. Those notes hold only while relic and layer stay the
 * same.
 */
import type { Answers, Feature, Session } from '../../../../../server';
import { countOf, pay, records } from '../../../../../server/bag';
import { type Fight, fight, type Side } from '../../../../../server/battle';
import { now } from '../../../../../server/clock';
import { rivalSide } from '../../../../../server/sides';
import { rivalOf } from '../../../../../server/world';
import { itemRecord } from '../../../../../server/world/items';
import { CombatDefine } from '../../../../core/ids/CombatDefine';
import { ItemDefine } from '../../../../core/ids/ItemDefine';
import { showBattle } from '../../../battle/server';
import { memberRecords } from '../../../guild/server';
import { sidesOf } from '../../../lineup/server';
import { CellState } from '../../relic/cells';
import { beaten, foesOf, rewardOf, strike } from '../../relic/fights/server';
import { isFallen, relicOf, stateOf } from '../../relic/progress/server';
import { encounters } from '../../relic/server';

const { MONSTERS, STATUE } = CellState;
const { ITEM_DIAOXIANGZHILING: ORDER } = ItemDefine;
const { COMBAT_TYPE24: TEAM, COMBAT_TYPE27: MEMBER } = CombatDefine;
const RELIC = 134;
const MUST_FIGHT = 1;
const ASKS_FOR_HEROES = 2;
/** So many orders beat a statue, times its layer. */
const ORDERS = 3;

/** Those who guard a cell, with the life that is left to them. */
export const guardRecords = ({ fighters }: Side) =>
  fighters.map(({ hpNow, ...foe }) => ({ ...foe, index: foe.pos, job: foe.army, rating: 4, hp: hpNow ?? foe.hp, hpMax: foe.hp }));

const shown = (session: Session, id: number) => ({
  heroList: guardRecords(foesOf(session, id)),
  reward: records(rewardOf(session, id)),
  status: Number(isFallen(session)),
});

const ordersFor = (session: Session) => ORDERS * relicOf(session).layer;

encounters[MONSTERS] = (session, id) => session.push('GC_UNION_TERR_RELIC_MONSTER', shown(session, id));
encounters[STATUE] = (session, id) => {
  // The parity of relic number plus layer picks the mode, so neighbouring layers differ: relic 3
  // on layer 1 gives 4, which is even, and the statue must be fought; layer 2 gives 5 and it asks
  // for heroes.
  const { number, layer } = relicOf(session);
  session.push('GC_UNION_TERR_RELIC_BOSS_INFO', {
    curSy: countOf(session, ORDER),
    needSy: ordersFor(session),
    name: itemRecord(ORDER).name,
    gridId: id,
    mode: (number + layer) % 2 === 0 ? MUST_FIGHT : ASKS_FOR_HEROES,
  });
};

export const tellStatue = (session: Session, id: number): void =>
  session.push('GC_UNION_TERR_RELIC_BOSS_FIGHT_INFO', shown(session, id));

/** The statue gives way: one blow is enough. */
export function topple(session: Session, id: number): void {
  const statue = foesOf(session, id);
  // The guards are cut to 1 life on copies, so the side that foesOf returned stays as it was.
  // beaten runs below without a look at the outcome, so callers have to check the cell, and the
  // price or the heroes, beforehand.
  const crumbling = { ...statue, fighters: statue.fighters.map(foe => ({ ...foe, hpNow: 1 })) };
  const battle = fight(sidesOf(session, TEAM)[0], crumbling, now());
  showBattle(session, battle, { type: TEAM, items: records(beaten(session, id)), panelIDs: [RELIC] }, true);
}

// Members who fight for the player: each once for a cell.

/** Whom he has called against the monsters of his layer, by cell. */
class Called {
  static readonly kept = 'relicCalled';
  relic = 0;
  layer = 0;
  cells = new Map<number, string[]>();
}

function calledTo(session: Session, id: number): string[] {
  const called = session.state(Called);
  const { number: relic, layer } = relicOf(session);
  // The notes are emptied before they are read, so a member called on layer 1 can be called again
  // for the same cell id on layer 2.
  if (called.relic !== relic || called.layer !== layer) {
    called.relic = relic;
    called.layer = layer;
    called.cells = new Map();
  }
  return called.cells.get(id) ?? [];
}

const memberFight: Fight = {
  // The param is the member's uuid and the cell id, joined by a bar. The list of foes stays empty
  // if the cell holds no monsters now, if he was already called for it, or if no other member has
  // that uuid.
  foes(session, param) {
    const [uuid, id] = param.split('|');
    const isFree = stateOf(session, Number(id)) === MONSTERS && !calledTo(session, Number(id)).includes(uuid);
    return isFree && members(session).some(({ roleBase }) => roleBase?.uuid === uuid) ? [foesOf(session, Number(id))] : [];
  },

  own: (_, param) => [rivalSide(rivalOf(param.split('|')[0])!)],

  ended(session, [battle], param) {
    const [uuid, id] = param.split('|');
    // Noted whether he won or lost, so another try at this cell needs somebody else.
    session.state(Called).cells.set(Number(id), [...calledTo(session, Number(id)), uuid]);
    return { items: records(strike(session, Number(id), battle)), panelIDs: [RELIC] };
  },
};

/** Without the player himself. */
const members = (session: Session) => memberRecords(session)!.slice(1);

export const fights: Feature['fights'] = { [MEMBER]: memberFight };

const FIGHT = 1;
const BRIBE = 2;

export const answers: Answers = {
  CG_UNION_TERR_RELIC_BOSS_FIGHT_INFO(session, { gridId, oper }) {
    if (stateOf(session, gridId) !== STATUE) return;
    if (oper === FIGHT) tellStatue(session, gridId);
    // pay stands last in the condition, so orders are taken only for a bribe at a statue's cell;
    // on layer 2 that is 3 * 2 = 6 of them.
    if (oper === BRIBE && pay(session, [[ORDER, ordersFor(session)]])) topple(session, gridId);
  },

  CG_UNION_TERR_RELIC_HELP_UNION_QUERY(session, { gridId }) {
    const called = calledTo(session, gridId);
    const list = members(session).map(unionMember => ({
      unionMember,
      status: Number(called.includes(unionMember.roleBase!.uuid!)),
    }));
    session.push('GC_UNION_TERR_RELIC_HELP_UNION_QUERY', { gridId, list });
  },
};
