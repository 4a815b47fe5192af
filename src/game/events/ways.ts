/*
 * Maps the names of event panels to functions that open them. The first goes to the shared
 * container by group, the others through PanelManager by their number.
 */
import { PanelManager } from '../../ui';
import { AbsActiviytPanel } from './AbsActiviytPanel';

const container = AbsActiviytPanel.instance;

/** Opens the page of an event where the player finds it. */
export const eventPage = (group: number, panelID: number) => () => container.show(group, panelID);

/** The number of a page leads to it. */
const page = (panelID: number) => () => PanelManager.open(panelID);

/**
 * Each entry is a function, so nothing opens while the table is built. SuperFirstChargePanel and
 * FirstChargePage share number 50 and lead to the same place.
 */
export default {
  // Names a group only, without a panel number.
  AbsActiviytPanel: () => container.show(110),
  TequanMainPanel: page(45),
  FundMainPanel: page(44),
  WonderfulWelfarePanel: page(43),
  LimitDayPanel: page(79),
  LimitWeekPanel: page(80),
  LimitMonthPanel: page(81),
  CDKeyPanel: page(84),
  LifeTeQuanCardPanel: page(3074),
  MonthCard1Panel: page(88),
  MonthCard2Panel: page(87),
  MonthTeQuanCardPanel: page(3073),
  InfinitealCallPanel: page(3069),
  TianxuanPanel: page(207),
  SdtequanPanel: page(90),
  LifeCardPanelFR: page(8060),
  HappyFishPrivilegePanel: page(6001),
  SumDayGiftPanel: page(82),
  MonthlyPanel: page(42),
  MonthlySummonPanel: page(8061),
  MonthlyJingjiPanel: page(8062),
  MonthlyAwakePanel: page(8063),
  VipPanel: page(99),
  SuperFirstChargePanel: page(50),
  FirstChargePage: page(50),
};
