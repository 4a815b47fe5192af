/*
 * Plays the server to three mail panels: a test taps or shows something, feeds an answer in with
 * `receive`, and compares what the panels draw and what `sent` hands back. Reading `sent` also
 * empties it, so a bare call drops earlier messages before the step that counts. The panels are
 * single instances shared by all tests, and so is the toast layer. The last two tests log in and
 * let the local mail server answer instead.
 */
import { afterEach, expect, test } from 'vitest';
import { goOnTo, logIn, open, pass, receive, sent, settle, tap, texts, wait } from '../../../test/harness';
import { Global, Hero, RoleAttr } from '../../core';
import { ItemData, MailNet, Msg } from '../../net';
import { Alert, BagData, RewardCommonPanel } from '../../ui';
import { MailPanel } from './MailPanel';
import { MailReadPanel } from './MailReadPanel';
import { MailWritePanel } from './MailWritePanel';
import './MailHandler';
import { send } from './server';
import '../role/RoleHandler';
import '../roleSystem/RoleSystemHandler';

const mailbox = MailPanel.instance;
const reader = MailReadPanel.instance;
const writer = MailWritePanel.instance;
const toasts = () => texts(Global.broadcastLayer);
/**
 * The default uuid `a` ties a mail to the answers below; an answer naming `b` is for a mail that
 * is not open.
 */
const mail = (fields: Partial<MailNet>) => Object.assign(new MailNet(), { uuid: 'a', type: 1, ...fields });

// Toasts outlive the tap that raised them; without this pause one could still be on the layer when
// the next test reads it.
afterEach(() => pass(5000));

/** Asks for the mailbox, and gives it these mails. */
function show(list: Partial<MailNet>[] = [], dotFlag = 0): void {
  mailbox.show();
  receive('GC_MAIL_QUERY', { isEnd: 1, list, dotFlag });
}

async function read(entry: Partial<MailNet>, answer: Parameters<typeof receive<'GC_MAIL_READ'>>[1] = {}): Promise<void> {
  await open(mailbox, show);
  await open(reader, () => reader.show(mail(entry)));
  receive('GC_MAIL_READ', { uuid: 'a', ...answer });
  // The dialog closes up with the next frame.
  pass(20);
  // Opening both panels sends queries of its own; they are dropped so that a test sees only what
  // its own taps cause.
  sent();
}

test('unread mails stand first, then gifts, then the latest; a tap opens one', async () => {
  const list = [
    { uuid: 'read', read: 1, sendTime: 9, senderName: '甲' },
    { uuid: 'old', sendTime: 1, senderName: '乙' },
    { uuid: 'new', sendTime: 5, senderName: '丙' },
    { uuid: 'gift', flag: 1, senderName: '丁' },
  ];
  await open(mailbox, () =>
    show(
      list.map(each => ({ type: 1, ...each })),
      2,
    ),
  );
  // Sender names are one character long, so the length filter below picks them out of the other
  // texts. `甲` has the latest time, 9, yet comes last because it is read; `丙` with 5 precedes `乙`
  // with 1.
  pass(100);
  expect(texts(mailbox.ui.panelMails).filter(text => text.length === 1)).toEqual(['丁', '丙', '乙', '甲']);
  // The `dotFlag` of 2 sets only the bit for system mails; 1 would be the one for players' mails.
  expect([mailbox.ui.redSystem.visible, mailbox.ui.redPlayer.visible]).toEqual([true, false]);
  sent();
  await open(reader, () => tap('imgBg'));
  expect(sent()).toHaveLength(1);
});

test('whoever has gone on before the mailbox came is not led back to it by later mails', async () => {
  await open(mailbox, show);
  mailbox.close();
  // This second request is still unanswered when the writer opens. One answer then arrives while
  // the writer is up and one after it has closed, and neither may bring the mailbox back.
  mailbox.show();
  await goOnTo(writer);
  receive('GC_MAIL_QUERY', { isEnd: 1 });
  writer.close();
  receive('GC_MAIL_QUERY', { isEnd: 1 });
  expect(mailbox.inStage()).toBe(false);
});

test('the mailbox keeps its height, however many mails a tab has, and fills it', async () => {
  await open(mailbox, show);
  // The counts go up and down again, so a height left over from a longer or shorter list would
  // show. The set shrinks to one value only if all five heights are 720.
  const heights = [1, 3, 40, 3, 40].map(count => {
    receive('GC_MAIL_QUERY', {
      isEnd: 1,
      list: Array.from({ length: count }, (_, i) => ({ uuid: `${i}`, type: 1, senderName: `${i}` })),
    });
    pass(1000);
    return mailbox.ui.panelMails.height;
  });
  expect(new Set(heights)).toEqual(new Set([720]));
  // The names count from 0, so `5` is the sixth mail: the list must have drawn at least that far
  // down.
  expect(texts(mailbox.ui.panelMails)).toContain('5');
});

test('the buttons below mean the mails of the chosen tab', async () => {
  await open(mailbox, show);
  tap('btnDelete');
  expect([mailbox.ui.panelMailsEmpty.visible, toasts()]).toEqual([true, ['没有邮件可删哦']]);
  tap('item1');
  receive('GC_MAIL_QUERY', { isEnd: 1, list: [mail({ type: 2 })] });
  // Drops what choosing the tab has sent, so that the check below covers only the two taps that
  // follow.
  sent();
  tap('btnAutoGet');
  await open(Alert.instance, () => tap('btnDelete'));
  // Nothing may go out yet: this mail has no gift to claim, and deleting waits for the player to
  // confirm.
  expect(sent()).toEqual([]);
  tap('btnConfirm');
  expect(sent()).toEqual([['CG_MAIL_ALL_DEL', { type: 2 }]]);
});

// Columns after the title: number of attachments, whether they were taken, x of the first three
// cells, button to tap, message expected. Seven cells start at 0 and follow every 90; a single one
// sits at 250.
test.each([
  ['one stands in the middle', 1, 0, [250], 'btnGet', 'CG_MAIL_GET'],
  ['many begin at the edge, and those taken can only be thrown away', 7, 1, [0, 90, 180], 'btnDel', 'CG_MAIL_DEL'],
])('attachments: %s', async (_, count, get, places, button, message) => {
  await read({ get }, { items: Array.from({ length: count }, () => Object.assign(new ItemData(), { icon: 101 })) });
  const cells = reader.ui.panelItems.children.filter(({ name }) => name === 'GridBg');
  expect([cells.length, cells.slice(0, 3).map(({ x }) => x)]).toEqual([count, places]);
  tap(button);
  expect(sent()).toEqual([[message, { uuid: 'a' }]]);
});

test('what comes for another mail changes nothing', async () => {
  await read({}, { title: '捷报' });
  receive('GC_MAIL_READ', { uuid: 'b', title: '噩耗' });
  receive('GC_MAIL_DEL', { uuid: 'b' });
  expect([reader.inStage(), reader.ui.txtMailTitle.text, sent()]).toEqual([true, '捷报', []]);
  // The same message with the open mail's uuid closes the reader and makes the mailbox ask for its
  // list again.
  receive('GC_MAIL_DEL', { uuid: 'a' });
  expect([reader.inStage(), sent()]).toEqual([false, [['CG_MAIL_QUERY', { type: 1 }]]]);
});

test('the mailbox hears of a claim whose mail was closed at once, and stays closed when nobody waits for it', async () => {
  await read({}, { items: [Object.assign(new ItemData(), { icon: 101 })] });
  tap('btnGet');
  reader.close();
  // Drops the claim itself; the query expected next must come from its answer, though the reader
  // is already gone.
  sent();
  receive('GC_MAIL_GET', { uuid: 'a' });
  expect(sent()).toEqual([['CG_MAIL_QUERY', { type: 1 }]]);
  mailbox.close();
  receive('GC_MAIL_QUERY', { isEnd: 1 });
  await settle();
  expect(mailbox.inStage()).toBe(false);
});

test('a report and its answer stand one below the other, and what came with it can be claimed', async () => {
  Hero.roleBase = { uuid: 'u', name: '云长', lv: 20, epoch: 4 };
  await read({}, { content: '已修好', fbContent: '<b>门坏了', items: [Object.assign(new ItemData(), { icon: 101 })] });
  // The unclosed tag in the player's own report must come out as he typed it, not act as markup.
  expect(texts(reader.ui.boxTalk)).toEqual(expect.arrayContaining(['<b>门坏了', '已修好']));
  expect(reader.ui.boxReply.y).toBeGreaterThan(reader.ui.boxOwn.height);
  tap('btnGet');
  expect(sent()).toEqual([['CG_MAIL_GET', { uuid: 'a' }]]);
});

test('a reply goes to the sender, if mails may be written', async () => {
  await read({ type: 2, identity: '77', svrIndex: 3 });
  tap('btnUseWri');
  // The reader closes at once, but the writer waits until the server has said whether system 10011
  // is open.
  expect([reader.inStage(), sent()]).toEqual([false, [['CG_ROLESYSTEM_IS_OPEN', { id: 10011 }]]]);
  receive('GC_ROLESYSTEM_IS_OPEN', { id: 10011, isOpen: 0 });
  await settle();
  expect([writer.inStage(), toasts()]).toEqual([false, ['功能尚未开放，敬请期待']]);
  // Lets the first toast go, or the next check would find two. No new tap on reply is needed: the
  // later answer with `isOpen` 1 still opens the writer for the same addressee.
  pass(5000);
  await open(writer, () => receive('GC_ROLESYSTEM_IS_OPEN', { id: 10011, isOpen: 1 }));
  tap('btnSend');
  expect([sent(), toasts()]).toEqual([[], ['邮件内容不能为空']]);
  writer.ui.txtContent.text = '字'.repeat(150);
  // The second tap comes before the server has answered and must not send the letter twice. All
  // 150 characters have to arrive uncut.
  for (let i = 0; i < 2; i++) tap('btnSend');
  expect(sent()).toEqual([['CG_MAIL_SEND', { identity: '77', content: '字'.repeat(150), svrIndex: 3 }]]);
  receive('GC_MAIL_SEND', {});
  expect(writer.inStage()).toBe(false);
});

test('claiming all shows what came, also the money that is told after the list', async () => {
  const silver = (value: number) => receive('GC_ROLE_ATTR', { attrs: [{ key: RoleAttr.JINBI, value }] });
  silver(1000);
  const gift = { type: 1, flag: 1 };
  await open(mailbox, () => {
    mailbox.show();
    receive('GC_MAIL_QUERY', { isEnd: 1, list: [mail(gift)] });
  });
  tap('btnAutoGet');
  receive('GC_MAIL_QUERY', { isEnd: 1, list: [mail({ ...gift, get: 1 })] });
  // The list already marks the gift as taken, but the money comes only now. The gain is 21,000
  // less the 1000 held at the start, so the panel must show 20,000.
  silver(21_000);
  await wait(() => RewardCommonPanel.instance.inStage());
  pass(2000);
  expect(texts(RewardCommonPanel.instance.ui)).toContain('20000');
});

test('the local server hands out attachments once', async () => {
  await logIn();
  const before = BagData.getCountByID(123);
  // The season mail holds five of item 123. The first claim marks it as taken, so the second adds
  // nothing and the count rises by 5, not 10.
  for (let i = 0; i < 2; i++) Msg.CG_MAIL_GET('season');
  await settle();
  expect(BagData.getCountByID(123)).toBe(before + 5);
});

test('whoever is at his mailbox sees what comes', async () => {
  const session = await logIn();
  await open(mailbox, () => mailbox.show());
  send(session, '捷报', '大捷', []);
  // `send` only changes the server's stored mails; the watch set up at login notices the raised
  // counter here and pushes the list. System mails carry their title in the sender's place, which
  // is why the title is found.
  session.compare();
  await settle();
  expect(texts(mailbox.ui.panelMails)).toContain('捷报');
});
