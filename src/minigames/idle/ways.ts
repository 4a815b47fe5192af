/*
 * Brings the game into a chosen state, one function for each named view. Each function starts with
 * begin, which discards the screens, loads the tables and fills the shared data like that of a
 * practised player, and only then opens its panel and clicks on to the wanted state.
 */
import { MassLoader } from '../../core';
import { Handler } from '../../engine';
import { opened, type Panel } from '../../ui';
import { BagControl } from './BagControl';
import { ChapterControl } from './ChapterControl';
import { ExpeditionControl } from './ExpeditionControl';
import { FightControl } from './FightControl';
import { GameData } from './GameData';
import { GAME_CONF, GAME_JSON, GameUtils } from './GameUtils';
import game from './game';
import { HangUpGameMainPanel } from './HangUpGameMainPanel';
import { HomeControl } from './HomeControl';
import { ManorControl } from './ManorControl';
import { ResultControl } from './ResultControl';

const data = GameData.getInstance();

/** What the title screen loads, for somebody who has played for a while. */
async function begin(): Promise<void> {
  for (const screen of game.screens) screen.dispose();
  await opened(HangUpGameMainPanel.instance);
  await new Promise<void>(done => {
    MassLoader.load(
      [...GAME_CONF, ...GAME_JSON],
      Handler.create(null, () => done()),
    );
  });
  await opened(HomeControl.instance);
  data.bagData = [];
  const heroes = GameUtils.getInstance().getConf('heroDJT').children;
  // Common heroes come in stacks: a weight of 40 gives three copies, one of 5 a single copy.
  data.addBag(heroes.flatMap(({ attributes: { id, weight } }) => Array(Math.ceil(Number(weight) / 15)).fill(Number(id))));
  const [first, second] = data.missionStatic;
  first.isPass = second.isPass = true;
  // 200 of the 600 seconds are over, so this expedition is still under way, while the next one
  // ended long ago.
  first.time = GameUtils.getInstance().getTimes() - 200_000;
  second.time = 1;
  data.g_manorLv = 1;
}

const to = (panel: Panel, then?: () => void) => async () => {
  await begin();
  await opened(panel);
  then?.();
};

const home = HomeControl.instance;
const chapter = (number: number) => async () => {
  await begin();
  data.Current = number;
  await opened(FightControl.instance);
};

export default {
  HomeControl: to(home),
  'HomeControl:one': to(home, () => home.ui.oneBtn.click()),
  'HomeControl:ten': to(home, () => {
    const { tenBtn, heroBox } = home.ui;
    tenBtn.click();
    // Two of the ten cards stay face down, so both sides can be seen.
    for (const card of heroBox.children.slice(0, 8)) card.emit('click');
  }),
  'HomeControl:help': to(home, () => home.ui.helpBtn.click()),
  'HomeControl:gift': to(home, () => home.ui.libateBtn.click()),
  BagControl: to(BagControl.instance),
  ExpeditionControl: to(ExpeditionControl.instance),
  ManorControl: to(ManorControl.instance),
  'ManorControl:unlock': to(ManorControl.instance, () => {
    // With the manor at level 1, index 2 is the next to unlock.
    ManorControl.instance.ui.manorList.cells[2].clickItem.click();
  }),
  ChapterControl: to(ChapterControl.instance),
  FightControl: chapter(1),
  'FightControl:bow': chapter(4),
  ResultControl: async () => {
    await chapter(2)();
    data.Chapter = { num: 2, star: 2, state: 2 };
    // 120 is just within the two stars of chapter 2, in keeping with the record above.
    ResultControl.instance.show(0, 120);
  },
};
