/*
 * Answers the client's login and keeps the player's level and standing up to date for the rest of
 * the session. The login sends his role first, then his attributes and what he has paid for, and
 * afterwards sets up two watches and a check that runs every second. That check raises him one
 * level at a time once people, land, rank and waiting time allow it.
 */
import type { Answers, Session } from '../../../server';
import { attrList } from '../../../server/attributes';
import { Bag } from '../../../server/bag';
import { hasCard } from '../../../server/cards';
import { DAY, now } from '../../../server/clock';
import { done } from '../../../server/deeds';
import { noteHost } from '../../../server/host';
import { LAND, ownRole, PEOPLE, Player } from '../../../server/player';
import { ownPower } from '../../../server/roster';
import { vipLevel } from '../../../server/vip';
import { epochs } from '../../../server/world';
import { Guild } from '../guild/members/server';
import english from './lang.en.json' with { type: 'json' };

const SECOND = 1000;
/** Beyond this level each takes 2 seconds longer than the one before: a large city fills in no time. */
const QUICK_LEVELS = 20;

/** People and land carry him to the next level, as far as his rank allows. */
function checkLevel(session: Session): void {
  // Missing attributes count as 0 and so hold nothing back. Both people and land must have reached
  // their maximum, and epochs is read with epoch - 1 because epochs count from 1.
  const player = session.state(Player);
  const { level: oldLv, epoch } = player;
  const { POP = 0, POPMAX = 0, EXP = 0, EXP_MAX = 0, FLOWER = 0 } = player.attrs;
  if (POP < POPMAX || EXP < EXP_MAX || oldLv >= epochs[epoch - 1].level) return;
  // At level 25 he waits 10 seconds since the last rise; up to level 20 the product is 0 or less,
  // so there is no wait.
  if (now() - player.risen < 2 * (oldLv - QUICK_LEVELS)) return;
  player.risen = now();
  const newLv = oldLv + 1;
  const flower = FLOWER + 10 * oldLv;
  // Both build values follow 100 + 5 × level, the second for the new level: from 20 to 21 they are
  // 200 and 205. FLOWER grows by 10 × the old level, here 200.
  session.push('GC_LEVEL_UP', {
    data: {
      oldLv,
      newLv,
      buildAttr: 100 + 5 * oldLv,
      nbuildAttr: 105 + 5 * oldLv,
      attr: attrList({ FLOWER }),
      nattr: attrList({ FLOWER: flower }),
    },
  });
  // The maximums grow with the level, so the next rise needs more people and land.
  player.set(session, { LEVEL: newLv, POPMAX: newLv * PEOPLE, EXP_MAX: newLv * LAND, FLOWER: flower });
}

/** What he has paid for, as the client asks it everywhere. */
const paid = (session: Session) => ({
  monthCard: Number(hasCard(session, 'month')),
  finalCard: Number(hasCard(session, 'lifetime')),
  firstCharge: Number(done(session, 'charge') > 0),
});

export const answers: Answers = {
  CG_ASK_LOGIN(session, { pf, lang }) {
    noteHost(session, pf);
    const player = session.state(Player);
    // Names are shown as they are: one that the player hasn't chosen himself is to be in his language.
    if (/^(en|us)$/.test(lang)) player.name = (english as Record<string, string | undefined>)[player.name] ?? player.name;
    // Built after the name has been settled above, so that a role made from the player carries the
    // translated name.
    const roleBase = ownRole(session);
    const { id, banner: bannerID } = session.state(Guild);
    // A guild with id 7 is told as "10007", and no guild as an empty text.
    session.push('GC_ZZ_HUMAN_INFO', {
      roleBase,
      identity: roleBase.identity,
      createTimeTS: player.created,
      debug: Number(session.isDebug),
      unionName: roleBase.unionName,
      unionIdentity: id ? String(10_000 + id) : '',
      vipLv: vipLevel(session),
      bannerID,
      isNew: Number(session.isNew && player.level === 1),
      serverOpenTime: now() - 30 * DAY,
      serverOpenDay: 30,
    });
    // Later entries win: the bag's money replaces attributes of the same name, and the power just
    // worked out for the role replaces both.
    player.set(session, { ...player.attrs, ...session.state(Bag).money, ZHANDOULI: roleBase.zhandouli });
    session.push('GC_UPDATE_ENTER', paid(session));
    // Inside the second callback now is the new payment state, not the clock.
    session.watch(
      () => paid(session),
      now => session.push('GC_UPDATE_ENTER', now),
    );
    session.watch(
      () => ownPower(session),
      power => player.set(session, { ZHANDOULI: power }),
    );
    session.every(SECOND, () => checkLevel(session));
  },

  CG_HEART_BEAT(session) {
    session.push('GC_HEART_BEAT', { timeStamp: now() });
  },

  CG_ENTER_CITY_OK() {},

  CG_CLIENT_ERROR(_session, { err }) {
    console.error(`The client reports: ${err}`);
  },

  CG_CLIENT_LOAD_ERROR(_session, { err }) {
    console.error(`The client could not load ${err}`);
  },
};
