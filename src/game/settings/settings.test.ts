/*
 * Tests the switches, the account on the settings screen, the bug report, the help panel and the
 * saved battles. Some tests play the server's part themselves through receive and look at what was
 * sent; the last two log in and work with real records. The panels and Settings are single
 * instances shared by all tests, so a test starts from a known word and with the earlier messages
 * taken out.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { logIn, open, pass, receive, sent, settle, tap, texts } from '../../../test/harness';
import { enter } from '../../../test/world';
import { Global, MySoundManager } from '../../core';
import { listen } from '../../net';
import { PlatformManager } from '../../platform';
import { Alert } from '../../ui';
import { BugReportPanel } from './BugReportPanel';
import { GameHelpPanel } from './GameHelpPanel';
import { GameSetPanel } from './GameSetPanel';
import { Settings, SettingsType } from './Settings';
import './SettingHandler';
import '../battle/CombatHandler';

const screen = GameSetPanel.instance;
const help = GameHelpPanel.instance;
const toasts = () => texts(Global.broadcastLayer);
/**
 * Bits 0, 1 and 16, for music, effects and voice: 65539.
 */
const usual = 1 + 2 + 65536;

beforeEach(() => {
  Settings.Flag = 0;
  pass(5000);
  sent();
});

test.each([
  ['what the server keeps counts', 8, 5, 5],
  ['a player without any has the usual ones', 0, 0, usual],
  ['they leave others as they are', 8, -1, usual + 8],
])('switches: %s', (_, before, flag, after) => {
  Settings.Flag = before;
  receive('GC_SETTING_SYSTEM', { flag });
  // With -1 the usual bits join the word at hand, so 8 becomes 65547, while 5 replaces the 8
  // altogether. The empty list shows that taking over the server's word does not save it back.
  expect([Settings.Flag, sent()]).toEqual([after, []]);
});

test('a tick is heard at once, and saved whole', async () => {
  receive('GC_SETTING_SYSTEM', {});
  await open(screen);
  expect([screen.ui.ckbMusic.selected, screen.ui.ckbWorldChat.selected]).toEqual([false, false]);
  tap('ckbMusic');
  // A tick in this box means silence, so it clears the music's bit; the tick for the world chat
  // sets one.
  expect([screen.ui.ckbMusic.selected, Settings.isOpenMusic, MySoundManager.getStopMusic()]).toEqual([true, false, true]);
  tap('ckbWorldChat');
  tap('ckbMusic');
  const flags = sent().map(([name, { flag }]) => name === 'CG_SETTING_SYSTEM' && flag);
  // Each save carries the whole word: 65538 without music, 65546 with the ban added, 65547 with
  // music again.
  expect(flags).toEqual([usual - 1, usual - 1 + 8, usual + 8]);
  expect([Settings.isBanWorldMsg, MySoundManager.getStopMusic()]).toEqual([true, false]);
});

test('the answer to one switch does not undo the next', () => {
  receive('GC_SETTING_SYSTEM', {});
  Settings.isBanWorldMsg = true;
  Settings.isBanUnionMsg = true;
  // The first answer finds a later save still waiting and leaves the word alone; the second is the
  // answer to that last save.
  for (const flag of [usual + 8, usual + 8 + 32]) {
    receive('GC_SETTING_SYSTEM', { flag });
    expect(Settings.Flag).toBe(usual + 8 + 32);
  }
  // Nothing waits any more, so the server's word counts even though it takes a switch back.
  receive('GC_SETTING_SYSTEM', { flag: usual + 8 });
  expect(Settings.Flag).toBe(usual + 8);
});

test('with everything off the word is still none of a player without switches', () => {
  receive('GC_SETTING_SYSTEM', {});
  Settings.isOpenMusic = Settings.isOpenSoundEffect = false;
  // The voice's bit keeps the word above 0. A word of 0 would bring music and effects back with
  // the next answer.
  expect(Settings.Flag).toBe(1 << SettingsType.VOICE);
});

test('the account can be copied, and changed where the host lets one', async () => {
  Object.assign(Global, { GLOBAL_ACCOUNT: 'lu', GLOBAL_SERVER_ID: 46, GLOBAL_SERVER_NAME: '赤壁' });
  const copy = vi.spyOn(PlatformManager, 'webCopyString').mockReturnValue(true);
  vi.spyOn(PlatformManager, 'isRB').mockReturnValueOnce(true);
  await open(screen);
  expect(texts(screen.ui)).toEqual(expect.arrayContaining(['ID:46-lu', '区服:赤壁']));
  expect(screen.ui.btnExit.visible).toBe(false);
  // The news reaches a screen that is already open, and the button must appear without opening it
  // anew.
  PlatformManager.onShowChangeAccount(1);
  expect(screen.ui.btnExit.visible).toBe(true);
  tap('btnCopy');
  expect(copy).toHaveBeenCalledWith('46-lu');
});

test('a report is sent with something in it, and closes when it was taken', async () => {
  const report = BugReportPanel.instance;
  await open(report);
  // Blanks and a quotation mark alone count as nothing: no message leaves, and the player is told.
  report.ui.txtInput.text = ' " ';
  tap('btnReport');
  expect([sent(), toasts()]).toEqual([[], ['内容不能为空']]);
  report.ui.txtInput.text = ' 门坏了 ';
  tap('btnReport');
  // The panel waits for the server's receipt before it closes, and the text goes out without the
  // blanks around it.
  expect([report.inStage(), sent()]).toEqual([true, [['CG_BUG_REPORT', { type: 0, content: '门坏了' }]]]);
  receive('GC_BUG_REPORT', {});
  expect(report.inStage()).toBe(false);
});

test('a text that comes late does not stand under the title of another', async () => {
  await open(help);
  receive('GC_STRATEGY_QUERY', {
    list: [
      { id: 4, name: '养成' },
      { id: 5, name: '内政' },
    ],
  });
  pass(100);
  // Takes out what was sent so far, so that the next check sees the request of the tap alone.
  sent();
  tap('imgBg');
  expect(sent()).toEqual([['CG_EXPLAIN_DETAIL', { id: 5 }]]);
  // This text belongs to the page that the player has left; the title and text of page 5 must
  // stand.
  receive('GC_EXPLAIN_DETAIL', { id: 4, content: '先练主力' });
  receive('GC_EXPLAIN_DETAIL', { id: 5, content: '先有粮' });
  expect(texts(help.ui.boxHelp)).toEqual(['内政', '先有粮']);
  tap('btnBack');
  expect(texts(help.ui.boxHelp)).toEqual(['养成', '内政']);
});

test('a saved battle is fought again as it was, and can be deleted', async () => {
  await logIn('historian');
  await open(help, () => help.showVideoRecord());
  await settle();
  const { listVideo } = help.ui;
  expect(listVideo.array).toHaveLength(3);
  // The latest comes first, so the last row is the oldest. As the check after the deletion shows,
  // the tap on btnDel falls on that row.
  const oldest = listVideo.array.at(-1);
  await open(Alert.instance, () => tap('btnDel'));
  tap('btnConfirm');
  await settle();
  expect(listVideo.array).toHaveLength(2);
  expect(listVideo.array).not.toContainEqual(oldest);
  const ended = vi.fn();
  listen('CombatHandler', { GC_COMBAT_FINISH: ended });
  await open(Alert.instance, () => tap('btnReplay'));
  tap('btnConfirm');
  await settle();
  // Two rows are left, and the last one is replayed: fought again, it must end as its record says.
  const { isWin: ret } = listVideo.array[1];
  expect(ended).toHaveBeenCalledWith(expect.objectContaining({ ret, isVideo: 1, lookType: 2 }));
});

test('what a player keeps is the battle that he has seen last, whoever fought it', async () => {
  const { ask } = await enter('keeper');
  const records = async () => (await ask('CG_COMBAT_VIDEO_QUERY')).GC_COMBAT_VIDEO_QUERY.list;
  // The second record is taken, so that the battle saved below differs from the one already on
  // top.
  const [, { videoUuid, defRoleBase }, ...others] = await records();
  await ask('CG_COMBAT_LOOK_VIDEO', { videoUuid });
  await ask('CG_COMBAT_SAVE_VIDEO');
  const [kept, ...before] = await records();
  // The saved battle is a new record in front and pushes none out: behind it stand the two taken
  // apart above and the others.
  expect([kept.defRoleBase.name, before.length]).toEqual([defRoleBase.name, others.length + 2]);
});
