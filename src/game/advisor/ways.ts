/*
 * Builds one made-up advisor and one made-up bond on the real net classes and exports a map from
 * names to functions, each bringing one advisor panel on screen with fixed data. Panels whose
 * content belongs to the hall go through a wrapper that opens the hall first; the others are
 * called directly. Nothing is shown while the module loads, because each entry is a function that
 * runs when it is called.
 */
import { ConfigManager } from '../../core';
import { AdvisorAttrNet, AdvisorBondMemberNet, AdvisorBondNet, AdvisorNet, Attr } from '../../net';
import { opened } from '../../ui';
import { ConsultantAttrTip } from './bonds/ConsultantAttrTip';
import { ConsultantGetJiBanPanel } from './bonds/ConsultantGetJiBanPanel';
import { ConsultantJiBanDetailPanel } from './bonds/ConsultantJiBanDetailPanel';
import { ConsultantJiBanPanel } from './bonds/ConsultantJiBanPanel';
import { ConsultantAutoSelectPanel } from './ConsultantAutoSelectPanel';
import { ConsultantPanel } from './ConsultantPanel';
import { ConsultantFirstGetPanel } from './candidates/ConsultantFirstGetPanel';
import { ConsultantFirstPanel } from './candidates/ConsultantFirstPanel';
import { ConsultantGoodPanel } from './candidates/ConsultantGoodPanel';
import { ConsultantXueShiPanel } from './learning/ConsultantXueShiPanel';
import { ConsultantXueShiUpPanel } from './learning/ConsultantXueShiUpPanel';

/**
 * Assigning onto a new instance leaves the class's own value in each field not named here.
 */
const gain = (key: number, value: number) =>
  Object.assign(new AdvisorAttrNet(), { attr: Object.assign(new Attr(), { key, value }), item: [], hero: [] });
/**
 * One value rises and one falls: 320 is above zero, -120 below. Under the rules of isWanted with
 * both conditions switched on, he fails when all must rise and can pass when one is enough.
 */
const advisor = Object.assign(new AdvisorNet(), {
  id: 11,
  body: '400032',
  name: '廪仲和',
  place: 3,
  type: 1,
  quality: 3,
  lv: 24,
  suLv: 9,
  index: 1,
  list: [gain(1, 2400), gain(22, 600)],
  zhandouli: 320,
  speed: -120,
});
const member = (id: number, isNew: number) => Object.assign(new AdvisorBondMemberNet(), { id, isNew });
/**
 * Two members, 5 with isNew 0 and 13 with isNew 1, so both states are seen in one bond.
 */
const bond = Object.assign(new AdvisorBondNet(), { id: 4, idList: [member(5, 0), member(13, 1)] });

/** What they are about lies in the hall. */
const inHall = (show: () => void) => async () => {
  // The panel is shown after the hall has opened; without the wait it would be called first.
  await opened(ConsultantPanel.instance);
  show();
};

export default {
  ConsultantAutoSelectPanel: inHall(() => ConsultantAutoSelectPanel.instance.show()),
  ConsultantXueShiPanel: () => ConsultantXueShiPanel.instance.show(),
  // Calls the method named after a server message directly, with 6 and 7 as its arguments, so no
  // request has to go out.
  ConsultantXueShiUpPanel: () => ConsultantXueShiUpPanel.instance.GC_BUSINESS_ADVISOR_SU_LVUP(6, 7),
  ConsultantFirstPanel: inHall(() => ConsultantFirstPanel.instance.show(advisor)),
  ConsultantGoodPanel: inHall(() => ConsultantGoodPanel.instance.show(advisor)),
  ConsultantFirstGetPanel: inHall(() => ConsultantFirstGetPanel.instance.show(bond)),
  'ConsultantJiBanPanel:summary': async () => {
    // Each step waits for the one before. The tab is chosen last, on a panel that is already open.
    await opened(ConsultantPanel.instance);
    await opened(ConsultantJiBanPanel.instance);
    ConsultantJiBanPanel.instance.ui.tabMain.selectedIndex = 1;
  },
  // The cast turns off the type check: the panel receives these two fields and no others.
  ConsultantJiBanDetailPanel: () => ConsultantJiBanDetailPanel.instance.show({ id: 4, cnt: 2 } as never),
  // The list is read at the call, not at load, so the configuration has to be there by then.
  ConsultantAttrTip: () => ConsultantAttrTip.instance.show(ConfigManager.staffList[10]),
  ConsultantGetJiBanPanel: () => ConsultantGetJiBanPanel.instance.show({ id: 16 }),
};
