import type { Answers, Feature, Session } from '../../../../server';
import { done } from '../../../../server/deeds';
import { inApps } from '../../../../server/host';
import { PanelDefine } from '../../../ui/PanelDefine';

const { PANEL_ID_8101 } = PanelDefine;
/** What the player must have paid to be served alone. */
const NEEDED = 1000;

const paid = (session: Session) => ({ needCharge: NEEDED, nowCharge: done(session, 'charge') });

const players = new Map<string, Session>();

/** The number of the one who serves a player alone; -1 while he has not paid enough. */
export function stewardOf(account: string): number {
  const session = players.get(account);
  return session && done(session, 'charge') >= NEEDED ? 1 : -1;
}

export const events: Feature['events'] = {
  [PANEL_ID_8101]: {
    group: PANEL_ID_8101,
    screen: PANEL_ID_8101,
    name: 'VIP客服',
    left: inApps('wx'),
    tell: session => session.push('GC_ZV_VIPQQ_QUERY', { ...paid(session), iconPath: 'service', weixin: 'wangcheng-vip' }),
  },
};

export const shortcuts: Feature['shortcuts'] = { [PANEL_ID_8101]: { name: 'VIP客服', icon: 10317, isLeft: true, inApp: true } };

export const answers: Answers = {
  CG_ASK_LOGIN: (session, { account }) => void players.set(account, session),

  CG_CASSOVINE_VIPQQ_QUERY: session => session.push('GC_CASSOVINE_VIPQQ_QUERY', paid(session)),
};
