/*
 * Plays the relic through its screens, from login to the last battle, by tapping what a player
 * would tap. The helpers build on each other: `explore` turns cells until the wanted kind is open,
 * `fightAt` taps such a cell and starts the battle, and `watch` sees it through and returns to the
 * grid. Progress is read from the shared `RelicData`, which the game itself updates, so each step
 * must settle before the next looks at it.
 */
import { expect, test, vi } from 'vitest';
import { logIn, open, pass, settle, tap, texts, wait } from '../../../../test/harness';
import { LoadingPanel, RapidScrollView } from '../../../ui';
import '../../battle/BattlePanel';
import { BattleRt } from '../../battle/BattleRt';
import { BattleEndPanel } from '../../battle/result/BattleEndPanel';
import { ZZTeamShapePanel } from '../../lineup/ZZTeamShapePanel';
import { MenuPanel } from '../../main/MenuPanel';
import { CellState } from '../relic/cells';
import { FamilyMjTreasure } from '../relic/FamilyMjTreasure';
import { RelicData } from '../relic/RelicData';
import { FamilyMjAssistMember } from './guards/FamilyMjAssistMember';
import { FamilyMjMonsterInfo } from './guards/FamilyMjMonsterInfo';
import { FamilyMjSelectEvent } from './guards/FamilyMjSelectEvent';
import { MonsterDialog } from './guards/MonsterDialog';
import { FamilyMjAssistPanel } from './help/FamilyMjAssistPanel';

// Eager loading runs these modules at once, so that whatever they register on import is there
// before login. Tests and the server, art and ways modules are kept out.
import.meta.glob(
  [
    '../../**/*Handler.ts',
    '../../main/MainPanel.ts',
    '../../city/**/*.ts',
    '!../../**/*.test.ts',
    '!../../**/{server,art,ways}.ts',
  ],
  { eager: true },
);

const grid = FamilyMjTreasure.instance;
const info = FamilyMjMonsterInfo.instance;
const { LIT, MONSTERS, STATUE, EMPTY } = CellState;

vi.setConfig({ testTimeout: 120_000 });
vi.setSystemTime(900_000 * 2_000_000);

/**
 * Gives the zero-based index of the first unlocked cell in this state, or -1 when there is none.
 */
const holding = (state: number) => RelicData.ruinsLevelMsg.findIndex(({ status, isLock }) => status === state && isLock === 0);

async function tapCell(place: number): Promise<void> {
  // Rows have seven cells. The first three columns are reached with the map scrolled to the left,
  // the others to the right: place 9 is column 2 and scrolls to 0, place 10 is column 3 and
  // scrolls to 1000.
  grid.ui.panelMap.scrollTo(place % 7 < 3 ? 0 : 1000, 0);
  pass(700);
  tap(grid.ui[`mapItem${place}` as 'mapItem0']);
  await settle();
}

/** Turns cells until he stands before somebody. */
async function explore(guard: number): Promise<number> {
  while (holding(guard) < 0) {
    // Locked cells do not count, so on the way to a statue any open monsters are fought first. In
    // a search for monsters this stays -1 and the next lit cell is turned.
    const other = guard === STATUE ? holding(MONSTERS) : -1;
    if (other >= 0) await fightAt(other);
    else await tapCell(holding(LIT));
  }
  return holding(guard);
}

/** The battle, its result, and the way back. */
async function watch(): Promise<void> {
  // The battle must be on stage and the loading screen gone, as the exit button is tapped right
  // after.
  await wait(() => BattleRt.instance.inStage() && !LoadingPanel.instance.inStage());
  tap('btnExit');
  await wait(() => BattleEndPanel.instance.inStage());
  pass(1000);
  tap('btnOK');
  await wait(() => grid.inStage());
}

async function fightAt(place: number): Promise<void> {
  await open(MonsterDialog.instance, () => tapCell(place));
  tap('btnFight');
  await watch();
}

test('the relic: monsters fall to the team and to a member, a statue with the help of the guild; others are helped', async () => {
  await logIn('relic hunter');
  await wait(() => MenuPanel.instance.inStage() && !LoadingPanel.instance.inStage());
  await open(ZZTeamShapePanel.instance, () => grid.checkShow());
  pass(2000);
  tap('btnSave');
  await wait(() => grid.inStage());

  const monsters = await explore(MONSTERS);
  await fightAt(monsters);
  expect(RelicData.ruinsLevelMsg[monsters].status).toBe(EMPTY);

  // The first monsters' cell is now empty, so this search ends at another one.
  const others = await explore(MONSTERS);
  await open(MonsterDialog.instance, () => tapCell(others));
  await open(FamilyMjAssistMember.instance, () => tap('btnHelp'));
  pass(1000);
  tap(FamilyMjAssistMember.instance.ui.panelMembers.find('btnFight')!);
  await watch();

  const statue = await explore(STATUE);
  await open(FamilyMjSelectEvent.instance, () => tapCell(statue));
  await open(info, () => tap('btnFight'));
  const { txtHp } = info.ui;
  tap(info.ui.btnHelp);
  await settle();
  pass(9000);
  // The guild's help has to show as lost health before the player strikes.
  await vi.waitFor(() => expect(txtHp.text).not.toBe('100%'), 5000);
  tap(info.ui.btnFight);
  await watch();
  expect(RelicData.ruinsLevelMsg[statue].status).toBe(EMPTY);

  await open(FamilyMjAssistPanel.instance, () => tap('btnAssist'));
  pass(1000);
  const { panelHelps } = FamilyMjAssistPanel.instance.ui;
  // One such title is expected per row, so its position among them serves as the row index in the
  // list.
  const wishes = texts(panelHelps).filter(text => /求助$/.test(text));
  const row = panelHelps.getComponent(RapidScrollView)!.getItemListByIndex(wishes.indexOf('挑战雕像求助'))!;
  await open(info, () => tap(row.find(({ name }) => name === 'ItemButton')!.childNamed('btnHelp')!));
  expect(info.ui.txtLeft.text).toBe('剩余助战次数：5');
  await open(ZZTeamShapePanel.instance, () => tap(info.ui.btnFight));
  pass(2000);
  tap('btnChallange');
  await watch();
});
