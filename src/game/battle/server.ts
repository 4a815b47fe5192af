import type { Answers, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { type Battle, type Finish, fight, play } from '../../../server/battle';
import { basicsAttr, expandAttr } from '../../../server/formation';
import { fightOf, isQuick, sidesOf } from '../lineup/server';

const ROUNDS = 15;
const ROUNDS_WITH_BOSS = 5;

/** The last battle, whose further bouts are shown when the client asks for them. */
class Bouts {
  fought: Battle[] = [];
  finish: Finish = {};
}

const speeds = [1, 2, 4];
/** How fast the player likes it. */
class Pace {
  static readonly kept = 'battlePace';
  speed = 1;
}

/** As fast as the player likes it. */
export function showBattle(session: Session, battle: Battle, finish: Finish, isSkipped = false): void {
  const { speed } = session.state(Pace);
  play(session, { ...battle, begin: { ...battle.begin, speed } }, finish, isSkipped);
}

/** Whom the player meets, and what comes of it, his mode of combat knows. */
export function begin(session: Session, type: number, param: string, skips?: boolean): void {
  const rules = fightOf(session, type);
  const isSkipped = skips ?? (rules?.isSkipped?.(session, param) || isQuick(session, type));
  if (!rules || rules.refuses?.(session, param)) return;
  if (rules.sent) {
    rules.sent(session, param);
    return;
  }
  const foes = rules.foes(session, param);
  if (foes.length === 0) {
    announce(session, '现在不能挑战');
    return;
  }
  const own = rules.own?.(session, param) ?? sidesOf(session, type, foes.length);
  if (own.every(({ fighters }) => fighters.length === 0)) return;
  const fought = foes.map((foe, i) => {
    const rounds = foe.fighters.some(({ isBoss }) => isBoss) ? ROUNDS_WITH_BOSS : ROUNDS;
    return fight(own[i] ?? own[0], foe, Date.now() + i, rounds);
  });
  const end = rules.ended(session, fought, param);
  if (!end) return;
  const finish = { type, ...end };
  Object.assign(session.state(Bouts), { fought, finish });
  if (fought.length === 1) showBattle(session, fought[0], finish, isSkipped);
}

export const answers: Answers = {
  CG_COMBAT_BEGIN: (session, { combatType, param }) => begin(session, combatType, param),

  /** A bout by its number alone, or between the record's name and the kind of fight. */
  CG_COMBAT_REPEAT(session, { type, param }) {
    const [id, number] = param.split('|');
    const { kept } = fightOf(session, type) ?? {};
    if (kept && number) {
      const found = kept(session, id, Number(number));
      if (found) showBattle(session, fight(...found.replay), { type, isVideo: 1, ...found.finish });
      return;
    }
    const { fought, finish } = session.state(Bouts);
    const bout = fought[Number(number ?? id) - 1];
    if (bout && finish.type === type) showBattle(session, bout, finish);
  },

  /** Any other would keep all battles from being shown. */
  CG_COMBAT_SPEED(session, { speed }) {
    if (speeds.includes(speed)) session.state(Pace).speed = speed;
  },

  CG_COMBAT_POS_ATTR_QUERY: session => session.push('GC_COMBAT_POS_ATTR_QUERY', { basicsAttr, expandAttr }),
};
