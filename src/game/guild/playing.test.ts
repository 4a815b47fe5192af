/*
 * Plays the guild by taps, as three different players: into the raid and back, joining a guild and
 * leaving it, and opening a new envelope. Each test logs in and waits until the menu stands; from
 * there on it takes turns between taps, time that passes by hand, and waits for the next screen.
 * The checks at the end of each way compare which panels are on the stage, along with what they
 * show or what the hero knows.
 */
import { expect, test, vi } from 'vitest';
import { logIn, open, pass, receive, settle, tap, texts, wait } from '../../../test/harness';
import { Hero } from '../../core';
import { Alert, LoadingPanel, PanelDefine, PanelManager } from '../../ui';
import '../battle/BattlePanel';
import { BattleRt } from '../battle/BattleRt';
import { BattleEndPanel } from '../battle/result/BattleEndPanel';
import { ZZTeamShapePanel } from '../lineup/ZZTeamShapePanel';
import { MainPanel } from '../main/MainPanel';
import { MenuPanel } from '../main/MenuPanel';
import { RoleSystemData } from '../roleSystem/RoleSystemData';
import { FamilyFubenPanel } from './dungeon/FamilyFubenPanel';
import { FamilyPanel } from './FamilyPanel';
import { FamilyDetailPanel } from './members/FamilyDetailPanel';
import { NewRedBagPanel } from './redEnvelope/NewRedBagPanel';
import './redEnvelope/FRedEnvelopePanel';
import { RedEnvelopeDescPanel } from './redEnvelope/RedEnvelopeDescPanel';
import '../../../test/wholeGame';

const hub = FamilyPanel.instance;
const dungeon = FamilyFubenPanel.instance;

vi.setConfig({ testTimeout: 120_000 });
// Starts at 1.8e12 ms, a whole number of quarter hours, so that the tests do not depend on the
// hour at which they are run.
vi.setSystemTime(900_000 * 2_000_000);

test('from the grounds of the guild into the raid, and back to both', async () => {
  await logIn('raider');
  await wait(() => MenuPanel.instance.inStage() && !LoadingPanel.instance.inStage());
  pass(1000);
  await open(hub, () => tap('btnFamily'));
  await settle();
  pass(1000);
  await open(dungeon, () => tap('btnFuben'));
  pass(1000);
  await open(ZZTeamShapePanel.instance, () => tap('btnFight'));
  pass(2000);
  tap('btnChallange');
  await wait(() => BattleRt.instance.inStage() && !LoadingPanel.instance.inStage());
  tap('btnExit');
  await wait(() => BattleEndPanel.instance.inStage());
  pass(1000);
  tap('btnOK');
  await wait(() => dungeon.inStage());
  expect([hub.inStage(), dungeon.ui.txtLeft.text]).toEqual([true, '3/4']);
});

test('a player without a guild asks one of those recommended, and finds himself on its grounds until he leaves', async () => {
  await logIn('new here');
  await wait(() => MenuPanel.instance.inStage() && !LoadingPanel.instance.inStage());
  pass(1000);
  // What members do leads him there as well, once it has opened.
  vi.spyOn(RoleSystemData, 'isOpen').mockReturnValue(true);
  await open(hub, () => PanelManager.open(PanelDefine.PANEL_ID_130));
  pass(1000);
  expect([hub.ui.boxGuild.visible, Hero.unionName]).toEqual([false, '']);
  // Noted before the tap, to check later that this name has gone from the screen along with the
  // list of guilds.
  const [name] = texts(hub.ui.panelGuilds);
  tap('btnJoin');
  expect(texts(hub.ui.panelGuilds)).toContain('已申请');
  await settle();
  // Four seconds go by between the request and the refresh, after which he is expected to be a
  // member.
  vi.setSystemTime(Date.now() + 4000);
  tap('btnRefresh');
  await settle();
  pass(500);
  expect([hub.ui.boxGuild.visible, texts().includes(name), Hero.unionName !== '']).toEqual([true, false, true]);

  await open(FamilyDetailPanel.instance, () => tap('btnDetail'));
  pass(1000);
  await open(Alert.instance, () => tap('btnLeave'));
  pass(1000);
  tap('btnConfirm');
  await wait(() => MainPanel.instance.inStage());
  expect([hub.inStage(), Hero.unionName]).toEqual([false, '']);
  await open(hub, () => hub.show());
  pass(1000);
  tap('btnBack');
  await settle();
  expect([hub.inStage(), MainPanel.instance.inStage()]).toEqual([false, true]);
});

test('a new envelope opens over the grounds of the guild, however late they come', async () => {
  await logIn('lucky');
  await wait(() => MenuPanel.instance.inStage() && !LoadingPanel.instance.inStage());
  await open(NewRedBagPanel.instance, () => receive('GC_UNION_REDBAG_NEW', { redBag: { id: 1, state: 1 } }));
  tap('btnRedBag');
  // `NewRedBagPanel` looks for the grounds 500 ms after the tap, so 600 ms cover the first look.
  // If they are not there by then, the wait below has to last through further looks.
  pass(600);
  await wait(() => RedEnvelopeDescPanel.instance.inStage());
  await settle();
  expect([hub.inStage(), RedEnvelopeDescPanel.instance.inStage()]).toEqual([true, true]);
});
