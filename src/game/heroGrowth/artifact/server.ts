/*
 * Tells what an artifact needs for its next level and feeds it. Food short of a level is
 * remembered by the hero's place in the roster; enough food swaps the piece for the next one and
 * turns the surplus into jade. Both answers first look for a hero whose artifact can still rise.
 */
import type { Answers, Session } from '../../../../server';
import { announce } from '../../../../server/announce';
import { give, pay, records } from '../../../../server/bag';
import { did } from '../../../../server/deeds';
import { type Owned, Roster } from '../../../../server/roster';
import { itemRecord, items } from '../../../../server/world/items';
import { ItemDefine } from '../../../core/ids/ItemDefine';
import { tellPiece } from '../../hero/gear/server';

const { EQUIP_SUBTYPE_SHENQI: ARTIFACT, ITEM_SHENQI_EXP_ID1, ITEM_SHENQI_EXP_ID2, ITEM_YUSHI: JADE } = ItemDefine;

/**
 * An artifact of this grade or above has no next level, so its wearer gets no terms and cannot
 * feed it.
 */
const MOST = 7;
/** The next level is the next piece in the catalogue. */
const STEP = 100;
/** What is fed beyond a level comes back as jade. */
const TO_A_JADE = 10;

/** What has been fed to the artifacts since their last level. */
class Fed {
  static readonly kept = 'artifacts';
  /** By the hero's place in the roster. */
  exp = new Map<number, number>();
}

/**
 * Returns 0 for whatever is not food, which makes the request fail below.
 */
const expOf = (id: number): number => {
  if (id === ITEM_SHENQI_EXP_ID1) return 100;
  if (id === ITEM_SHENQI_EXP_ID2) return 10;
  const item = items.get(id);
  return item?.subType === ARTIFACT && item.equip ? (item.equip as { exp: number }[])[0].exp : 0;
};

/**
 * Grade 1 needs 200, grade 2 needs 400.
 */
const needOf = (grade: number) => 100 * 2 ** grade;

function wearer(session: Session, heroIndex: number): Owned | undefined {
  const hero = session.state(Roster).get(heroIndex);
  return hero?.gear[ARTIFACT] && itemRecord(hero.gear[ARTIFACT]).rare < MOST ? hero : undefined;
}

const leftFor = (session: Session, { index, gear }: Owned) =>
  needOf(itemRecord(gear[ARTIFACT]).rare) - (session.state(Fed).exp.get(index) ?? 0);

export const answers: Answers = {
  CG_SHENQI_UPLV_QUERY(session, { heroID, heroIndex }) {
    const hero = wearer(session, heroIndex);
    if (!hero) return;
    const equip = itemRecord(hero.gear[ARTIFACT] + STEP);
    session.push('GC_SHENQI_UPLV_QUERY', { heroID, heroIndex, needExp: leftFor(session, hero), equip });
  },

  CG_SHENQI_UPLV_DO(session, { heroID, heroIndex, equipIDList, equipCntList }) {
    const hero = wearer(session, heroIndex);
    // Pairs ids and counts by place. An id without a count gets undefined, which the check for
    // count > 0 refuses.
    const food = equipIDList.map((id, i) => [id, equipCntList[i]] as const);
    if (food.length === 0) {
      announce(session, '请先放入材料');
      return;
    }
    // Payment stands last, so nothing is taken for a request that fails another check.
    if (!hero || food.some(([id, count]) => expOf(id) === 0 || !(count > 0)) || !pay(session, food)) return;
    const { exp } = session.state(Fed);
    // Negative while food is lacking. With 100 of 200 already fed, another 200 gives 200 - 100 =
    // 100 beyond.
    const beyond = food.reduce((sum, [id, count]) => sum + expOf(id) * count, 0) - leftFor(session, hero);
    // A surplus of 105 gives 10 jade and the remaining 5 are dropped. A negative result is skipped
    // below.
    const jade = Math.floor(beyond / TO_A_JADE);
    // Exactly enough, 0 beyond, already raises the piece. Otherwise need plus the negative rest is
    // the new total: 200 - 100 = 100 fed.
    if (beyond >= 0) {
      // The next level starts from nothing, as the surplus has become jade.
      exp.delete(heroIndex);
      session.state(Roster).change(session, heroIndex, { gear: { ...hero.gear, [ARTIFACT]: hero.gear[ARTIFACT] + STEP } });
      did(session, 'artifact');
      tellPiece(session, hero, ARTIFACT);
    } else exp.set(heroIndex, needOf(itemRecord(hero.gear[ARTIFACT]).rare) + beyond);
    const refunds = jade > 0 ? records([[JADE, jade]]) : [];
    if (jade > 0) give(session, [[JADE, jade]]);
    // Sent after a failed rise too, with an empty list when there is no jade.
    session.push('GC_SHENQI_UPLV_DO', { heroID, heroIndex, equip: refunds });
  },
};
