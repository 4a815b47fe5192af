/*
 * Maps panel names to functions that bring each panel up, with a colon in the key for a further
 * state of the same panel. Panels that lie over the battlefield map go through `field` first, so
 * the main panel is there before they ask for anything. The others open on their own, and the
 * result panels are fed with spoils made up here instead of an answer from the server.
 */
import { CombatDefine } from '../../core';
import { GBRewardBag, ItemData, Msg } from '../../net';
import { opened, type Panel } from '../../ui';
import { BattlefieldArmyPanel } from './armies/BattlefieldArmyPanel';
import { BattleFieldArmyFailPanel, BattleFieldArmyOutLinePanel, BattleFieldArmySuccessPanel } from './armies/results';
import { BattlefieldMainPanel } from './BattlefieldMainPanel';
import { BattleFieldMapPanel } from './chapters/BattleFieldMapPanel';
import { BattlefieldLogPanel } from './log/BattlefieldLogPanel';
import { BattlefieldMonsterPanel } from './points/BattlefieldMonsterPanel';
import { BattlefieldQuickBattlePanel } from './points/BattlefieldQuickBattlePanel';
import { BattlefieldRankPanel } from './rewards/BattlefieldRankPanel';
import { BattlefieldRewardPanel } from './rewards/BattlefieldRewardPanel';
import { BattlefieldHelpPanel } from './support/BattlefieldHelpPanel';

const main = BattlefieldMainPanel.instance;
const field = () => opened(main, () => main.show());

/** Over the map, by what leads there. */
const over = (panel: Panel, way: () => void) => async () => {
  // The map is awaited before `way` runs, because a way may read what the map holds, as `target`
  // does with `main.nextFightID`.
  await field();
  await opened(panel, way);
};
/**
 * The id comes as a function so that it is read only when the request is sent. Read while this
 * module loads, `main.nextFightID` would be taken before the map has been opened.
 */
const point = (id: () => number) => over(BattlefieldMonsterPanel.instance, () => Msg.CG_GARDEN_BATTLE_MONSTER_DEATIL(id(), 0, 0));
const target = point(() => main.nextFightID);
const armies = async () => {
  await target();
  // The army panel is reached through the monster panel, which is closed again so that it does not
  // stay open beside it.
  BattlefieldMonsterPanel.instance.close();
  await opened(BattlefieldArmyPanel.instance, () => BattlefieldArmyPanel.instance.show());
};

const item = (id: number, cnt: number) => Object.assign(new ItemData(), { id, icon: id, cnt, rare: 4, mainType: 1 });
/**
 * Without items the bag gets an empty array, as for the third bag of the outline panel.
 */
const spoils = (name: string, ...items: ItemData[]) =>
  Object.assign(new GBRewardBag(), { id: 3, name, body: '920008', item: items });
const won = [spoils('西凉兵', item(102, 30), item(101, 24_000), item(105, 26)), spoils('西凉校尉', item(102, 40), item(123, 1))];

export default {
  BattlefieldMainPanel: field,
  'BattlefieldMainPanel:march': async () => {
    await field();
    // Both ids are taken from the main panel, so it has to be awaited first.
    Msg.CG_COMBAT_BEGIN(`${main.map.mapID}|${main.nextFightID}|14`, CombatDefine.COMBAT_TYPE66);
  },
  BattlefieldMonsterPanel: target,
  'BattlefieldMonsterPanel:beaten': point(() => 15),
  BattlefieldArmyPanel: armies,
  BattlefieldQuickBattlePanel: over(BattlefieldQuickBattlePanel.instance, () => Msg.CG_GARDEN_BATTLE_SAODANG_BATCH_QUERY()),
  BattleFieldArmyOutLinePanel: () => BattleFieldArmyOutLinePanel.instance.show([...won, spoils('华雄')]),
  BattleFieldArmySuccessPanel: () => BattleFieldArmySuccessPanel.instance.show(won),
  BattleFieldArmyFailPanel: () => BattleFieldArmyFailPanel.instance.show(won),
  BattleFieldMapPanel: over(BattleFieldMapPanel.instance, () => BattleFieldMapPanel.instance.open()),
  BattlefieldRankPanel: () => BattlefieldRankPanel.instance.open(),
  'BattlefieldRankPanel:prizes': async () => {
    await opened(BattlefieldRankPanel.instance);
    // The tab is set after the wait, once the panel has been opened; index 1 is the second tab.
    BattlefieldRankPanel.instance.ui.tab.selectedIndex = 1;
  },
  BattlefieldRewardPanel: () => BattlefieldRewardPanel.instance.open(),
  'BattlefieldRewardPanel:treasury': async () => {
    await opened(BattlefieldRewardPanel.instance);
    BattlefieldRewardPanel.instance.ui.tab.selectedIndex = 1;
  },
  BattlefieldLogPanel: over(BattlefieldLogPanel.instance, () => BattlefieldLogPanel.instance.open()),
  BattlefieldHelpPanel: () => BattlefieldHelpPanel.instance.open(),
  'BattlefieldHelpPanel:hire': async () => {
    await opened(BattlefieldHelpPanel.instance);
    BattlefieldHelpPanel.instance.ui.btnType.selectedIndex = 1;
  },
};
