/*
 * Maps names of panels, some with a variant after a colon, to functions that bring each panel up
 * in a usable state. Most go through one of two routes: the home screen, which waits for data from
 * the server, or the map of expeditions, which is opened before the panel over it. Some panels get
 * made-up data, so they show without a matching state on the server.
 */
import { Hero } from '../../core';
import { gardenTreasure, Msg, RoleBase } from '../../net';
import { opened, type Panel } from '../../ui';
import { Plot } from './estate';
import { FiefBossPanel } from './expedition/FiefBossPanel';
import { FiefEnemyPanel } from './expedition/FiefEnemyPanel';
import { FiefExpeditionPanel } from './expedition/FiefExpeditionPanel';
import { FiefHelpPanel } from './expedition/FiefHelpPanel';
import { FiefData } from './FiefData';
import { FiefCreatePanel } from './home/FiefCreatePanel';
import { FiefPanel } from './home/FiefPanel';
import { FiefUpgradePanel } from './home/FiefUpgradePanel';
import { FiefBattlePanel } from './raids/FiefBattlePanel';
import { FiefChallengePanel } from './raids/FiefChallengePanel';
import { FiefSearchPanel } from './raids/FiefSearchPanel';

/**
 * Asks every 50 milliseconds and has no time limit, so it waits for as long as the condition stays
 * false.
 */
const until = async (isThere: () => boolean) => {
  while (!isThere()) await new Promise(done => setTimeout(done, 50));
};

const home = async () => {
  await opened(FiefPanel.instance);
  Msg.CG_GARDEN_QUERY();
  // The answer fills FiefData later; without this wait the callers would find no city and no
  // plots.
  await until(() => FiefData.mainCity !== null);
};

const upgrade = (kind: number) => async () => {
  await home();
  const { mainCity, mines, builds } = FiefData;
  // Read after home has finished, since the plots are not there earlier. For mines and works the
  // first plot is taken.
  const plot = kind === Plot.GARDEN_CITY ? mainCity! : kind === Plot.GARDEN_MINE ? mines[0] : builds[0];
  FiefUpgradePanel.instance.show(plot, kind);
};

/** Over the map of expeditions. */
const out = (panel: Panel, way: () => void) => async () => {
  await opened(FiefExpeditionPanel.instance);
  await opened(panel, way);
};
const victim = Object.assign(new RoleBase(), { uuid: 'rival-24', name: '云中白鹤' });
const place = (...args: Parameters<FiefBattlePanel['show']>) =>
  out(FiefBattlePanel.instance, () => FiefBattlePanel.instance.show(...args));

/**
 * The entries with Hero.uuid are wrapped in a function of their own so that it is read when the
 * way is taken; the others fix their arguments as this module loads.
 */
export default {
  FiefPanel: home,
  FiefCreatePanel: async () => {
    await home();
    // An id of 0 marks an empty plot, and at least one must exist, as the result is used
    // unchecked.
    FiefCreatePanel.instance.show(FiefData.mines.find(({ id }) => id === 0)!, Plot.GARDEN_MINE);
  },
  'FiefCreatePanel:works': async () => {
    await home();
    FiefCreatePanel.instance.show(FiefData.builds.find(({ id }) => id === 0)!, Plot.GARDEN_BUILD);
  },
  FiefUpgradePanel: upgrade(Plot.GARDEN_CITY),
  'FiefUpgradePanel:mine': upgrade(Plot.GARDEN_MINE),
  'FiefUpgradePanel:works': upgrade(Plot.GARDEN_BUILD),
  FiefEnemyPanel: out(FiefEnemyPanel.instance, () => {
    const monsterHp = { hp: 1, maxHp: 1 };
    FiefEnemyPanel.instance.show({ index: 1, time: 60, type: 1, state: 0, monsterHp });
  }),
  'FiefEnemyPanel:beaten': out(FiefEnemyPanel.instance, () => {
    const monsterHp = { hp: 0, maxHp: 1 };
    FiefEnemyPanel.instance.show({ index: 2, time: 60, type: 1, state: 1, monsterHp });
  }),
  FiefBossPanel: out(FiefBossPanel.instance, () => Msg.CG_GARDEN_COPY_INFO(1, 0)),
  FiefHelpPanel: out(FiefHelpPanel.instance, () => FiefHelpPanel.instance.open()),
  FiefSearchPanel: out(FiefSearchPanel.instance, () => FiefSearchPanel.instance.show(new gardenTreasure())),
  FiefChallengePanel: out(FiefChallengePanel.instance, () => FiefChallengePanel.instance.show(victim)),
  FiefBattlePanel: place(victim.uuid, 1, 1),
  'FiefBattlePanel:held': place(victim.uuid, 3, 3),
  'FiefBattlePanel:own': async () => place(Hero.uuid, 1, 1, false)(),
  'FiefBattlePanel:lost': async () => place(Hero.uuid, 2, 2, false)(),
};
