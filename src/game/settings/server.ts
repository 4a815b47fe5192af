import type { Answers } from '../../../server';

const rules = [
  '每日可免费参与一次，其后每次消耗相应的道具或元宝。',
  '参与次数于每日0点重置，未用完的次数不会累积。',
  '奖励即时发放至背包；背包已满时，奖励通过邮件发放，邮件保留七日。',
  '排名每十分钟刷新一次，结算以当日22点的名次为准，名次相同者以先到者为先。',
  '活动期间若主公更换联盟，已获得的积分仍归原联盟所有。',
];

export const answers: Answers = {
  CG_HELP_MISC_QUERY(session, { id }) {
    // Short and long texts, so that the dialog shows both.
    const lines = Array.from({ length: 2 + (id % 4) * 4 }, (_, i) => `${i + 1}、${rules[i % rules.length]}`);
    session.push('GC_HELP_MISC_QUERY', { id, title: '帮助', content: lines.join('<br/>') });
  },

  CG_ITEM_RANDOM_CONTENT_HELP(session) {
    const content = '元宝;100;25|粮草;5000;40|招贤令;1;20|紫色武将碎片;10;10|橙色兵符;1;5|';
    session.push('GC_HELP_MISC_QUERY', { id: 150, title: '概率', content });
  },
};
