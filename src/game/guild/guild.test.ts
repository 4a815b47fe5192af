/*
 * Plays the server and the finger for the guild screens. A test opens a panel, feeds it answers
 * through `receive`, taps its controls, lets time go by with `pass`, and then compares what went
 * out, what was broadcast and which texts are on the screen. `sent` hands out the messages since
 * its last call, so a bare call throws away what opening a panel has sent. The panels and
 * `UnionData` are single objects shared by the tests, so a test that needs a certain guild first
 * sets it with `inGuild`.
 */
import { afterEach, expect, test } from 'vitest';
import { open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { Global, Hero } from '../../core';
import { clock } from '../../engine';
import { RoleBase } from '../../net';
import { Alert } from '../../ui';
import { FamilyFubenPanel } from './dungeon/FamilyFubenPanel';
import { FamilyPanel } from './FamilyPanel';
import { FamilyHelpPanel } from './help/FamilyHelpPanel';
import { FamilyChangeDialog } from './members/FamilyChangeDialog';
import { FamilyDetailPanel } from './members/FamilyDetailPanel';
import { FamilyEmailDialog } from './members/FamilyEmailDialog';
import { FamilyManageDialog } from './members/FamilyManageDialog';
import { FamilyShenqingDialog } from './members/FamilyShenqingDialog';
import { FRedEnvelopePanel } from './redEnvelope/FRedEnvelopePanel';
import { NewRedBagPanel } from './redEnvelope/NewRedBagPanel';
import { RedEnvelopeDescPanel } from './redEnvelope/RedEnvelopeDescPanel';
import { FamilyTaskPanel } from './tasks/FamilyTaskPanel';
import { UnionData } from './UnionData';
import './UnionHandler';

const hub = FamilyPanel.instance;
const members = FamilyDetailPanel.instance;
const toasts = () => texts(Global.broadcastLayer);
/**
 * The uuid serves as the name too, so that a row can be found by its text. A `lastLogoutTime` of 0
 * stands for somebody who is online; other values are seconds since he left.
 */
const member = (uuid: string, post: number, lastLogoutTime = 0) => ({ roleBase: { uuid, name: uuid }, post, lastLogoutTime });

Hero.roleBase = Object.assign(new RoleBase(), { uuid: 'me', name: '我' });
Hero.uuid = 'me';
// Toasts and timers of one test must have run out before the next, which may compare the whole
// list of toasts.
afterEach(() => pass(5000));

/**
 * The hub opens through the arriving answer here, not through a call of `show`. The player stands
 * in the member list with the same post as in the answer itself, and `hasApply` gives leaders a
 * red dot to lose later.
 */
const inGuild = (post: number, others: ReturnType<typeof member>[] = []) =>
  open(hub, () =>
    receive('GC_UNION_QUERY', {
      post,
      unionMember: [member(Hero.uuid, post), ...others],
      hasApply: 1,
      signIn: 60,
      unionMsg: { name: '山', unionUuid: 'guild-3', unionIdentity: '10003', lv: 2, bannerID: 3, maxExp: 0 },
    }),
  );

test('whom a guild takes in while he is elsewhere is told, and stays there', async () => {
  // Type 3 carries no guild data, so the client has to ask for the guild before it can name it in
  // the toast.
  receive('GC_UNION_RECOMMEND', { type: 3 });
  expect(sent()).toEqual([['CG_UNION_QUERY', {}]]);
  receive('GC_UNION_QUERY', { post: 3, unionMsg: { name: '山' } });
  expect([hub.inStage(), toasts()]).toEqual([false, ['您已加入联盟山']]);

  // Another one looks for a guild as he hears of it, and goes.
  await open(hub, () => receive('GC_UNION_RECOMMEND', { type: 1 }));
  // The hub closes between the news and the answer, so the late answer must not bring it back.
  receive('GC_UNION_RECOMMEND', { type: 3 });
  hub.close();
  receive('GC_UNION_QUERY', { post: 3, unionMsg: { name: '山' } });
  expect(hub.inStage()).toBe(false);
});

test('a guild that was searched for is not among the recommended ones', async () => {
  await open(hub, () => receive('GC_UNION_RECOMMEND', { type: 1, unionMsg: [{ name: '山' }] }));
  hub.ui.btnType.selectedIndex = FamilyPanel.SEATCH;
  receive('GC_UNION_RECOMMEND', { type: 2, unionMsg: [{ name: '海' }] });
  sent();
  hub.ui.btnType.selectedIndex = FamilyPanel.TUIJIAN;
  // Going back asks anew, and until the answer comes the list is empty: the guild found by the
  // search must not show up in it.
  expect([sent(), texts(hub.ui.panelGuilds)]).toEqual([[['CG_UNION_QUERY', {}]], []]);
});

test('members stand in order: who is there by post, then who left last; a leader away for three days can be replaced', async () => {
  // The leader has been away for exactly 72 hours, 259200 seconds, which is not yet long enough to
  // replace him.
  await inGuild(3, [member('gone', 1, 72 * 3600), member('late', 3, 60), member('officer', 2), member('plain', 3)]);
  await open(members);
  pass(400);
  const names = () => texts(members.ui.panelMembers).filter(text => ['gone', 'late', 'officer', 'plain'].includes(text));
  // Officer (post 2) and plain (post 3) are online and go by post. Of the absent, 60 seconds come
  // before 259200, although the one away longer is the leader.
  expect(names()).toEqual(['officer', 'plain', 'late', 'gone']);
  // A plain member sees no red dot for applications even though the answer says there are some. A
  // `maxExp` of 0 must still give the bar a width, not a division by zero.
  expect([members.ui.btnImpeach.visible, members.ui.redManage.visible, members.ui.imgExp.width]).toEqual([false, false, 300]);
  tap(members.ui.btnManage);
  tap(members.ui.btnMail);
  expect(toasts()).toEqual(['对不起，你没有权限']);
  // One second more, 259201, passes the limit and the button appears.
  receive('GC_UNION_QUERY', { post: 3, unionMember: [member('gone', 1, 72 * 3600 + 1)], unionMsg: {} });
  expect(members.ui.btnImpeach.visible).toBe(true);
});

test('an officer expels plain members only; who loses his post leaves the dialog', async () => {
  await inGuild(2, [member('leader', 1), member('plain', 3)]);
  const dialog = FamilyManageDialog.instance;
  await open(dialog, () => dialog.show(UnionData.unionMember));
  pass(400);
  sent();
  // Only one row may offer this button to an officer, so the question that follows has to name the
  // plain member and not the leader.
  tap('btnExpel');
  await settle();
  pass(400);
  expect(texts(Alert.instance.ui)).toContain('是否将plain踢出联盟');
  tap(Alert.instance.ui.btnConfirm);
  expect(sent()).toEqual([['CG_UNION_MEMBER_MAN', { op: 1, uuid: 'plain' }]]);
  // The update makes the player himself a plain member, and the dialog closes without a tap.
  receive('GC_UNION_AGREE_JOIN_UPDATE_MEMBER', { unionMember: [member(Hero.uuid, 3)] });
  expect(dialog.inStage()).toBe(false);
});

test('a post that is taken away is not given back by asking again before the answer', async () => {
  await inGuild(1, [member('officer', 2)]);
  const dialog = FamilyManageDialog.instance;
  await open(dialog, () => dialog.show(UnionData.unionMember));
  pass(400);
  sent();
  // The second round runs before any answer has come, so the list still shows the officer with his
  // old post. Only the first confirmation may send something.
  for (let i = 0; i < 2; i++) {
    await open(Alert.instance, () => tap('btnAppoint'));
    pass(600);
    tap(Alert.instance.ui.btnConfirm);
    pass(600);
  }
  expect(sent()).toEqual([['CG_UNION_MEMBER_MAN', { op: 2, uuid: 'officer' }]]);
});

test('a double tap answers one application, not the next as well', async () => {
  await inGuild(1);
  const dialog = FamilyShenqingDialog.instance;
  await open(dialog);
  const from = (...names: string[]) => ({ applyMsg: names.map(uuid => ({ roleBase: { uuid, name: uuid } })) });
  receive('GC_UNION_APPLY_MSG', from('a', 'b'));
  pass(400);
  sent();
  // The first tap answers a. The new list then puts b under the same button, where a second tap of
  // the same finger would land.
  tap('btnAccept');
  receive('GC_UNION_AGREE_JOIN_UPDATE_APPLY', from('b'));
  // After 200 ms the button is still deaf; after 300 more it takes the tap for b.
  pass(200);
  tap('btnAccept');
  expect(sent()).toHaveLength(1);
  pass(300);
  tap('btnAccept');
  expect([sent().length, hub.ui.redApply.visible]).toEqual([1, true]);
  // An update without applications empties the list, and the red dot on the hub goes out with it.
  receive('GC_UNION_AGREE_JOIN_UPDATE_APPLY', {});
  expect(hub.ui.redApply.visible).toBe(false);
});

test('a new application comes to the others, without moving the list under the finger', async () => {
  await inGuild(1);
  const dialog = FamilyShenqingDialog.instance;
  const { panelApplications } = dialog.ui;
  // Twenty rows are more than the panel can show at once, so there is something to scroll.
  const applyMsg = Array.from({ length: 20 }, (_, i) => ({ roleBase: { uuid: `${i}`, name: `${i}` } }));
  await open(dialog);
  receive('GC_UNION_APPLY_MSG', { applyMsg });
  pass(400);
  panelApplications.scrollTo(0, 500);
  sent();
  // The news holds no application itself; the open dialog asks for the whole list again.
  receive('GC_UNION_APPLY_JOIN', {});
  expect(sent()).toEqual([['CG_UNION_APPLY_MSG', {}]]);
  receive('GC_UNION_APPLY_MSG', { applyMsg: [...applyMsg, { roleBase: { uuid: 'new' } }] });
  pass(400);
  // The refreshed list has 21 rows and keeps its offset of 500. Opening the dialog anew starts at
  // 0 instead.
  expect(panelApplications.vScrollBar!.value).toBe(500);
  dialog.close();
  await open(dialog);
  pass(400);
  expect(panelApplications.vScrollBar!.value).toBe(0);
  dialog.close();
});

test('a mail goes out once, and keeps its text if it was refused', async () => {
  const dialog = FamilyEmailDialog.instance;
  await open(dialog, () => dialog.show('@all'));
  dialog.ui.txtContent.text = '今晚集合';
  sent();
  tap(dialog.ui.btnSend);
  tap(dialog.ui.btnSend);
  expect(sent()).toEqual([['CG_UNION_MAIL', { content: '今晚集合' }]]);
  // Flag 1 is a refusal: the dialog stays open with the text, so it can be sent again. Flag 0
  // closes it and clears the text.
  receive('GC_UNION_MAIL', { flag: 1 });
  expect([dialog.inStage(), dialog.ui.txtContent.text]).toEqual([true, '今晚集合']);
  receive('GC_UNION_MAIL', { flag: 0 });
  expect([dialog.inStage(), dialog.ui.txtContent.text]).toEqual([false, '']);
});

test('a guild cannot be named with blanks alone; another name is confirmed', async () => {
  await inGuild(1);
  const dialog = FamilyChangeDialog.instance;
  await open(dialog, () => dialog.show());
  sent();
  // Two blanks are not an empty string, so a check of the bare length would let them through.
  dialog.ui.inputName.text = '  ';
  tap('btnName');
  expect([sent(), toasts()]).toEqual([[], ['输入不能为空']]);
  dialog.ui.inputName.text = '海';
  tap('btnName');
  expect(sent()).toEqual([['CG_UNION_CHANGE_NAME', { name: '海' }]]);
  receive('GC_UNION_CHANGE_MSG', { unionMsg: { name: '海' } });
  expect(toasts()).toContain('修改成功！');
  dialog.close();
});

test('envelopes to grab stand first, the best on top; a new one is announced for ten seconds', async () => {
  const screen = FRedEnvelopePanel.instance;
  await open(screen);
  const bag = (id: number, state: number, redBagType: number) => ({ id, state, redBagType, roleBase: { name: `甲${id}` } });
  // The list comes in two parts, and `isEnd` 1 marks the last one. Envelopes 2 and 3 have state 0
  // and do not belong in the panel for grabbing.
  receive('GC_UNION_REDBAG_QUERY', { redBag: [bag(1, 2, 5), bag(2, 0, 5), bag(3, 0, 5)], isEnd: 0 });
  receive('GC_UNION_REDBAG_QUERY', { redBag: [bag(4, 1, 3), bag(5, 1, 5)], isEnd: 1 });
  pass(400);
  const names = () => texts(screen.ui.panelGrab).filter(text => text.startsWith('甲'));
  // State 1 can still be grabbed: 5 with type 5 stands before 4 with type 3, and 1 with state 2
  // comes last.
  expect(names()).toEqual(['甲5', '甲4', '甲1']);
  // Grabbing 5 moves it behind those that are still open, with no new query.
  receive('GC_UNION_REDBAG_GET', { id: 5 });
  pass(400);
  expect(names()).toEqual(['甲4', '甲1', '甲5']);

  const notice = NewRedBagPanel.instance;
  await open(notice, () => receive('GC_UNION_REDBAG_NEW', { redBag: bag(6, 1, 1) }));
  // A second envelope and an answer about the first arrive while the notice is up; neither may
  // close it early. It is still there after 9900 ms and gone after 10200.
  receive('GC_UNION_REDBAG_NEW', { redBag: bag(7, 1, 1) });
  receive('GC_UNION_REDBAG_CHECK', { redBag: bag(6, 2, 1) });
  pass(9900);
  expect(notice.inStage()).toBe(true);
  pass(300);
  expect(notice.inStage()).toBe(false);
});

test('the luckiest is who got the most first; nobody is where all got nothing', async () => {
  const dialog = RedEnvelopeDescPanel.instance;
  await open(dialog, () => dialog.show(3));
  const grab = (name: string, time: number, getItemCnt: number) => ({ roleBase: { name }, time, getItemCnt });
  const best = () => texts(dialog.ui.panelGrabs).filter(text => text === '手气最佳').length;
  // Both got 7, but time 5 is earlier than time 9, so just one row carries the mark.
  receive('GC_UNION_REDBAG_CHECK', { redBag: { id: 3 }, getList: [grab('乙', 9, 7), grab('甲', 5, 7)] });
  pass(400);
  expect(best()).toBe(1);
  // The highest count is 0 here, and a highest count of nothing earns no mark.
  receive('GC_UNION_REDBAG_CHECK', { redBag: { id: 3 }, getList: [grab('乙', 9, 0)] });
  pass(400);
  expect(best()).toBe(0);
});

test('the boss: its life in percent, free fights, and none when they are used up', async () => {
  const dungeon = FamilyFubenPanel.instance;
  // One of three life points gives 33.33%, and 4 fights less 3 used leave 1/4.
  const state = { bossBody: '405010', curHp: 1, maxHp: 3, realLv: 60, maxFightCnt: 4 };
  await open(dungeon, () => receive('GC_UNION_COPY_QUERY', { ...state, curFightCnt: 3 }));
  const { ui } = dungeon;
  expect([ui.txtHp.text, ui.txtRank1.text, ui.txtLeft.text, ui.btnFight.label]).toEqual([
    '33.33%',
    '虚位以待',
    '1/4',
    '免费挑战',
  ]);
  // With 4 of 4 used the label loses its word for free, and a tap gives a toast but sends nothing.
  receive('GC_UNION_COPY_QUERY', { ...state, curFightCnt: 4 });
  sent();
  tap(ui.btnFight);
  expect([ui.btnFight.label, toasts(), sent()]).toEqual(['挑战', ['次数不足'], []]);
});

test.each([
  ['fights', FamilyFubenPanel.instance, 'CG_UNION_COPY_QUERY'],
  ['support', FamilyHelpPanel.instance, 'CG_UNION_PRAY_QUERY'],
  ['envelopes', FRedEnvelopePanel.instance, 'CG_UNION_REDBAG_SEND_NORMAL_QUERY'],
])('whoever has no %s left can go on at midnight', async (_, screen, question) => {
  receive('GC_UNION_COPY_QUERY', {});
  await open(screen);
  sent();
  // The clock jumps a whole day, 86400000 ms; the second that passes afterwards lets the open
  // screen notice the new date.
  clock.advance(86_400_000);
  pass(1000);
  expect(sent()).toContainEqual([question, {}]);
});

test('tasks that wait for their reward stand first; a guild that is too young is told what it needs', async () => {
  await inGuild(3);
  const screen = FamilyTaskPanel.instance;
  await open(screen);
  const task = (id: number, state: number) => ({ id, state, desc: `甲${id}`, needLv: 3, panelID: 46, needCnt: 1 });
  // State 1 waits for its reward, 0 is still open and 2 is finished, which gives 3, then 2 and 4
  // in their old order, then 1.
  receive('GC_UNION_DAILY_TASK_QUERY', { unionTaskMsg: [task(1, 2), task(2, 0), task(3, 1), task(4, 0)] });
  pass(400);
  expect(texts(screen.ui.list).filter(text => text.startsWith('甲'))).toEqual(['甲3', '甲2', '甲4', '甲1']);
  // The task needs level 3 and the guild has level 2, so the player is told so and stays on the
  // screen.
  tap('btnGo');
  expect([toasts(), screen.inStage()]).toEqual([['联盟等级3级开启'], true]);
  // At midnight there are new ones.
  sent();
  clock.advance(86_400_000);
  pass(1000);
  expect(sent()).toContainEqual(['CG_UNION_DAILY_TASK_QUERY', {}]);
  // Straight after the login nothing is known of the guild.
  UnionData.unionData = null;
  // Without guild data no level can be compared, and the tap must go on instead of failing on
  // null.
  tap('btnGo');
  expect(screen.inStage()).toBe(false);
});
