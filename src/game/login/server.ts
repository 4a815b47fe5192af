import type { Answers, Session } from '../../../server';
import { type Attrs, attrList } from '../../../server/attributes';
import { hasCard } from '../../../server/cards';
import { now } from '../../../server/clock';
import { done } from '../../../server/deeds';
import { noteHost } from '../../../server/host';
import { vipLevel } from '../../../server/vip';
import { epochs, firstBody, mounts } from '../../../server/world';
import { Bag } from '../bag/server';
import { Guild } from '../guild/members/server';
import { ownPower } from '../hero/server';

const SECOND = 1000;
const DAY = 86400;
/** What each level asks for: people and land. */
const PEOPLE = 50;
const LAND = 100;
/** Beyond this level each takes 2 seconds longer than the one before: a large city fills in no time. */
const QUICK_LEVELS = 20;

/** The player himself: name and looks, rank, and what the client calls his attributes. */
export class Player {
  static readonly kept = 'player';
  name = '云中君';
  sex = 1;
  head = Number(firstBody);
  headFrame = 1;
  body = firstBody;
  /** The title he wears. */
  title = 0;
  /** The mount he rides. */
  ridden = 2;
  epoch = 7;
  created = now() - 30 * DAY;
  /** When he reached his level. */
  risen = 0;
  attrs: Attrs = { LEVEL: 80, POP: 3600, POPMAX: 80 * PEOPLE, EXP: 7200, EXP_MAX: 80 * LAND, FLOWER: 98_000 };

  begin(session: Session): void {
    if (!session.isNew) return;
    this.name = '新主公';
    this.epoch = 1;
    this.ridden = 1;
    this.created = now();
    this.attrs = { LEVEL: 1, POP: 10, POPMAX: PEOPLE, EXP: 0, EXP_MAX: LAND, FLOWER: 0 };
  }

  get level(): number {
    return this.attrs.LEVEL!;
  }

  /** Changes what he has, and tells the client. */
  set(session: Session, attrs: Attrs): void {
    Object.assign(this.attrs, attrs);
    session.push('GC_ROLE_ATTR', { attrs: attrList(attrs) });
  }
}

/** The player's record, as others see him. */
export function ownRole(session: Session) {
  const { name, sex, head, headFrame, body, title, ridden, epoch, level, attrs } = session.state(Player);
  const { id, name: unionName } = session.state(Guild);
  return {
    uuid: `local-${session.name}`,
    identity: '100001',
    name,
    sex,
    head,
    headFrame,
    body,
    chenghao: title,
    epoch,
    mountBody: mounts.find(({ id }) => id === ridden)?.body ?? '',
    lv: level,
    maxLv: epochs[epoch - 1].level,
    flower: attrs.FLOWER,
    zhandouli: ownPower(session),
    unionUuid: id ? `guild-${id}` : '',
    unionName,
    svrIndex: 1,
    svrName: '本地',
  };
}

/** People and land carry him to the next level, as far as his rank allows. */
function checkLevel(session: Session): void {
  const player = session.state(Player);
  const { level: oldLv, epoch } = player;
  const { POP = 0, POPMAX = 0, EXP = 0, EXP_MAX = 0, FLOWER = 0 } = player.attrs;
  if (POP < POPMAX || EXP < EXP_MAX || oldLv >= epochs[epoch - 1].level) return;
  if (now() - player.risen < 2 * (oldLv - QUICK_LEVELS)) return;
  player.risen = now();
  const newLv = oldLv + 1;
  const flower = FLOWER + 10 * oldLv;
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
  player.set(session, { LEVEL: newLv, POPMAX: newLv * PEOPLE, EXP_MAX: newLv * LAND, FLOWER: flower });
}

/** What he has paid for, as the client asks it everywhere. */
const paid = (session: Session) => ({
  monthCard: Number(hasCard(session, 'month')),
  finalCard: Number(hasCard(session, 'lifetime')),
  firstCharge: Number(done(session, 'charge') > 0),
});

export const answers: Answers = {
  CG_ASK_LOGIN(session, { pf }) {
    noteHost(session, pf);
    const player = session.state(Player);
    const roleBase = ownRole(session);
    const { id, banner: bannerID } = session.state(Guild);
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
    player.set(session, { ...player.attrs, ...session.state(Bag).money, ZHANDOULI: roleBase.zhandouli });
    session.push('GC_UPDATE_ENTER', paid(session));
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
