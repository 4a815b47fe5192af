/*
 * Answers the client's requests about switches, bug reports, help texts and saved battles. The
 * word of switches and the records live in the session's state; an answer reads or changes them
 * and pushes the result back. A battle is kept as the arguments of fight, so that looking at it
 * means fighting it again.
 */
import type { Answers, Session } from '../../../server';
import { announce } from '../../../server/announce';
import { type Battle, fight, play, Seen } from '../../../server/battle';
import { now } from '../../../server/clock';
import { near } from '../../../server/ranking';
import { rivalSide } from '../../../server/sides';
import { strategy } from '../../../server/world';
import { SEPARATOR } from '../../net/separators';
import { sidesOf } from '../lineup/server';

const rules = [
  '每日可免费参与一次，其后每次消耗相应的道具或元宝。',
  '参与次数于每日0点重置，未用完的次数不会累积。',
  '奖励即时发放至背包；背包已满时，奖励通过邮件发放，邮件保留七日。',
  '排名每十分钟刷新一次，结算以当日22点的名次为准，名次相同者以先到者为先。',
  '活动期间若主公更换联盟，已获得的积分仍归原联盟所有。',
];

const MOST_RECORDS = 20;
const CAMPAIGN = 1;

/** The word of the player's switches; 0 until he has changed one. */
class Switches {
  static readonly kept = 'switches';
  flag = 0;
}

/** The battles that the player has saved, the latest first. */
class Records {
  static readonly kept = 'records';
  last = 0;
  list: { id: string; time: number; won: boolean; type: number; replay: Battle['replay'] }[] = [];

  /**
   * Gives a player who is not new some battles to look at. The index sets the age: 0 is dated 120
   * seconds back, 1 is 80 and 2 is 40. As add puts its record in front, the latest ends up first.
   */
  begin(session: Session): void {
    if (session.isNew) return;
    const [own] = sidesOf(session, CAMPAIGN);
    for (const [i, rival] of near(session).slice(2).entries())
      this.add(fight(own, rivalSide(rival), i), CAMPAIGN, now() - (3 - i) * 40_000);
  }

  /**
   * Ids come from a counter and not from the length of the list, so a deletion never frees one for
   * a later battle.
   */
  add({ won, replay }: Battle, type: number, time = now()): void {
    this.list = [{ id: String(++this.last), time, won, type, replay }, ...this.list].slice(0, MOST_RECORDS);
  }
}

const tellRecords = (session: Session) =>
  session.push('GC_COMBAT_VIDEO_QUERY', {
    list: session.state(Records).list.map(({ id, time, won, type, replay: [attacker, defender] }) => ({
      videoUuid: id,
      combatTime: time,
      isWin: Number(won),
      type,
      atkRoleBase: attacker.role,
      defRoleBase: defender.role,
    })),
  });

/** A text has room for one template: the lines of a longer one are filled here. */
function filled(line: string): string {
  // The first part is the template, the others are its values, counted from 1: "{1}/{2}" followed
  // by 3 and 5 becomes "3/5".
  const [template, ...values] = line.split(SEPARATOR);
  return template.replace(/\{(\d)\}/g, (_, number) => values[number - 1]);
}

export const answers: Answers = {
  // The flag is 0 for a player who has saved nothing, which the client takes as the usual
  // switches.
  CG_ASK_LOGIN: session => session.push('GC_SETTING_SYSTEM', session.state(Switches)),

  CG_SETTING_SYSTEM(session, { flag }) {
    session.state(Switches).flag = flag;
    // The same word goes back, because the client finds the save that was answered by comparing
    // words.
    session.push('GC_SETTING_SYSTEM', { flag });
  },

  CG_BUG_REPORT(session, { content }) {
    console.log(`A player reports: ${content}`);
    session.push('GC_BUG_REPORT', {});
    announce(session, '反馈已提交，感谢您的支持');
  },

  CG_STRATEGY_QUERY: session =>
    session.push('GC_STRATEGY_QUERY', { list: strategy.map(({ title }, i) => ({ id: i + 1, name: title })) }),

  CG_EXPLAIN_DETAIL(session, { id }) {
    // Undoes the i + 1 of the list above; an id without a page gets no answer.
    const page = strategy[id - 1];
    if (page) session.push('GC_EXPLAIN_DETAIL', { id, ...page });
  },

  CG_COMBAT_SAVE_VIDEO(session) {
    const { battle, type } = session.state(Seen);
    if (!battle) return;
    session.state(Records).add(battle, type);
    announce(session, '已存入帮助中心的战斗记录');
  },

  CG_COMBAT_VIDEO_QUERY: tellRecords,

  CG_COMBAT_LOOK_VIDEO(session, { videoUuid, type: lookType }) {
    const record = session.state(Records).list.find(({ id }) => id === videoUuid);
    // The type in the request goes on as lookType, while the kind of battle comes from the record.
    if (record) play(session, fight(...record.replay), { type: record.type, isVideo: 1, lookType });
  },

  CG_COMBAT_DEL_VIDEO(session, { videoUuid }) {
    const records = session.state(Records);
    records.list = records.list.filter(({ id }) => id !== videoUuid);
    tellRecords(session);
  },

  CG_HELP_MISC_QUERY(session, { id }) {
    // The first feature with a help for this id supplies the lines. Without one, id 5 gives 2 + 1
    // * 4 = 6 lines, the sixth of which starts the rules over.
    const own = session.features.find(({ helps }) => helps?.[id])?.helps?.[id](session);
    // Short and long texts, so that the dialog shows both.
    const lines = own ?? Array.from({ length: 2 + (id % 4) * 4 }, (_, i) => `${i + 1}、${rules[i % rules.length]}`);
    session.push('GC_HELP_MISC_QUERY', { id, title: '帮助', content: lines.map(filled).join('<br/>') });
  },

  CG_ITEM_RANDOM_CONTENT_HELP(session) {
    // The last numbers of the rows add up to 100.
    const content = '元宝;100;25|粮草;5000;40|招贤令;1;20|紫色武将碎片;10;10|橙色兵符;1;5|';
    session.push('GC_HELP_MISC_QUERY', { id: 150, title: '概率', content });
  },
};
