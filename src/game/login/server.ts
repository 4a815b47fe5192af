import type { Answers } from '../../../server';

/** The player as every feature's answers may need him. An account whose name begins with "new" starts from nothing. */
export class Player {
  account = '';
  name = '云中君';
  lv = 56;
  epoch = 4;
  /** Territory of the city, in thousandths of a screen's width. */
  zone = 4000;
  isNew = 0;

  enter(account: string): void {
    // The client puts the server's id before the name.
    this.account = account.replace(/^\d+-/, '');
    if (this.account.startsWith('new')) Object.assign(this, { name: '新主公', lv: 1, epoch: 1, zone: 1000, isNew: 1 });
  }
}

export const answers: Answers = {
  CG_ASK_LOGIN(session, { account }) {
    const player = session.state(Player);
    player.enter(account);
    const now = Math.floor(Date.now() / 1000);
    const { name, lv, epoch, isNew } = player;
    session.push('GC_ZZ_HUMAN_INFO', {
      roleBase: {
        ...{ uuid: `local-${player.account}`, name, lv, epoch, sex: 1, maxLv: 120, svrIndex: 1, svrName: '本地' },
        ...{ head: 100002, headFrame: 1, body: '100002', identity: '100001', zhandouli: lv * 23000, flower: lv * 1800 },
      },
      identity: '100001',
      createTimeTS: isNew ? now : now - 30 * 86400,
      isNew,
      serverOpenTime: now - 30 * 86400,
      serverOpenDay: 30,
    });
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
