import type { Answers, Session } from '../../../server';
import { now } from '../../../server/clock';
import { firstBody } from '../../../server/world';
import { attributes } from '../../core/ids/attributes';

const DAY = 86400;

type Attrs = Partial<Record<keyof typeof attributes, number>>;

/** The player as every feature's answers may need him. */
export class Player {
  static readonly kept = 'player';
  name = '云中君';
  epoch = 7;
  created = now() - 30 * DAY;
  attrs: Attrs = {
    ...{ LEVEL: 80, EXP: 6200, EXP_MAX: 8000, ZHANDOULI: 1_286_000, FLOWER: 98_000 },
    ...{ ZUANSHI: 12_680, JINBI: 3_580_000, POP: 2600, POPMAX: 4000 },
  };

  begin(session: Session): void {
    if (!session.isNew) return;
    Object.assign(this, { name: '新主公', epoch: 1, created: now() });
    this.attrs = { LEVEL: 1, EXP: 0, EXP_MAX: 100, ZHANDOULI: 1000, FLOWER: 0, ZUANSHI: 0, JINBI: 1000, POP: 10, POPMAX: 50 };
  }

  /** Changes what he has, and tells the client. */
  set(session: Session, attrs: Attrs): void {
    Object.assign(this.attrs, attrs);
    const names = Object.keys(attrs) as (keyof Attrs)[];
    session.push('GC_ROLE_ATTR', { attrs: names.map(name => ({ key: attributes[name][0], value: attrs[name] })) });
  }
}

export const answers: Answers = {
  CG_ASK_LOGIN(session) {
    const player = session.state(Player);
    const { name, epoch, created, attrs } = player;
    session.push('GC_ZZ_HUMAN_INFO', {
      roleBase: {
        ...{ uuid: `local-${session.name}`, name, lv: attrs.LEVEL, epoch, sex: 1, maxLv: 120, svrIndex: 1, svrName: '本地' },
        ...{ head: Number(firstBody), headFrame: 1, body: firstBody },
        ...{ identity: '100001', zhandouli: attrs.ZHANDOULI, flower: attrs.FLOWER },
      },
      identity: '100001',
      createTimeTS: created,
      isNew: Number(session.isNew && attrs.LEVEL === 1),
      debug: Number(session.isDebug),
      serverOpenTime: now() - 30 * DAY,
      serverOpenDay: 30,
    });
    player.set(session, attrs);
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
