import type { Answers, Session } from '../../../server';
import { firstBody } from '../../../server/world';
import { attributes } from '../../core/ids/attributes';

type Attrs = Partial<Record<keyof typeof attributes, number>>;

/**
 * The player as every feature's answers may need him. An account whose name begins with "new" starts from nothing; one that
 * begins with "debug" plays in debug mode.
 */
export class Player {
  account = '';
  name = '云中君';
  epoch = 4;
  /** Territory of the city, in thousandths of a screen's width. */
  zone = 4000;
  isNew = 0;
  debug = 0;
  readonly attrs: Attrs = {
    ...{ LEVEL: 56, EXP: 4200, EXP_MAX: 5000, ZHANDOULI: 1_286_000, FLOWER: 98_000 },
    ...{ ZUANSHI: 12_680, JINBI: 3_580_000, POP: 8600, POPMAX: 12_000 },
  };

  enter(account: string): void {
    // The client puts the server's id before the name.
    this.account = account.replace(/^\d+-/, '');
    this.debug = Number(this.account.startsWith('debug'));
    if (!this.account.startsWith('new')) return;
    Object.assign(this, { name: '新主公', epoch: 1, zone: 1000, isNew: 1 });
    Object.assign(this.attrs, { LEVEL: 1, EXP: 0, EXP_MAX: 100, ZHANDOULI: 1000, FLOWER: 0 });
    Object.assign(this.attrs, { ZUANSHI: 0, JINBI: 1000, POP: 10, POPMAX: 50 });
  }

  /** Changes what he has, and tells the client. */
  set(session: Session, attrs: Attrs): void {
    Object.assign(this.attrs, attrs);
    const names = Object.keys(attrs) as (keyof Attrs)[];
    session.push('GC_ROLE_ATTR', { attrs: names.map(name => ({ key: attributes[name][0], value: attrs[name] })) });
  }
}

export const answers: Answers = {
  CG_ASK_LOGIN(session, { account }) {
    const player = session.state(Player);
    player.enter(account);
    const now = Math.floor(Date.now() / 1000);
    const { name, epoch, isNew, debug, attrs } = player;
    session.push('GC_ZZ_HUMAN_INFO', {
      roleBase: {
        ...{ uuid: `local-${player.account}`, name, lv: attrs.LEVEL, epoch, sex: 1, maxLv: 120, svrIndex: 1, svrName: '本地' },
        ...{ head: Number(firstBody), headFrame: 1, body: firstBody },
        ...{ identity: '100001', zhandouli: attrs.ZHANDOULI, flower: attrs.FLOWER },
      },
      identity: '100001',
      createTimeTS: isNew ? now : now - 30 * 86400,
      isNew,
      debug,
      serverOpenTime: now - 30 * 86400,
      serverOpenDay: 30,
    });
    player.set(session, attrs);
    session.push('GC_ENTER_CITY', {});
  },

  CG_HEART_BEAT(session) {
    session.push('GC_HEART_BEAT', { timeStamp: Math.floor(Date.now() / 1000) });
  },

  CG_ENTER_CITY_OK() {},

  CG_CLIENT_ERROR(_session, { err }) {
    console.error(`The client reports: ${err}`);
  },

  CG_CLIENT_LOAD_ERROR(_session, { err }) {
    console.error(`The client could not load ${err}`);
  },
};
