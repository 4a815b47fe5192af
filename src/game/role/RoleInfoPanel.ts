/*
 * Shows the player's level, rank, income and progress, and opens the panels for his name, looks
 * and settings. Showing it fills everything afresh from Hero, ProductManager and EpochData; while
 * it is open, RoleHandler calls the small update methods as news arrives. Those methods check for
 * themselves whether the panel has been built or is on the stage, so they may be called at any
 * time.
 */
import { ConfigManager, Hero, LangManager, RoleAttr, RoleSystemId, Utils } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, Msg } from '../../net';
import { Panel } from '../../ui';
import { ProductManager } from '../city/ProductManager';
import { EpochData } from '../epoch/EpochData';
import { features } from '../features';
import { RoleSystemData } from '../roleSystem/RoleSystemData';
import { GameHelpPanel } from '../settings/GameHelpPanel';
import { GameSetPanel } from '../settings/GameSetPanel';
import { ChangeHeadPanel } from './looks/ChangeHeadPanel';
import { ChangeNamePanel } from './looks/ChangeNamePanel';

/** What the player has come to, and ways to his name, his looks and his settings. */
export class RoleInfoPanel extends Panel {
  static readonly instance = new RoleInfoPanel();
  uiClass = view('roleInfo/RoleInfoPanel');

  override onFirst(): void {
    this.setDialog();
    const { btnGameSet, btnChangeHead, btnModiName, btnReward, btnHelp } = this.ui;
    btnGameSet.on(Event.CLICK, this, () => GameSetPanel.instance.open());
    btnChangeHead.on(Event.CLICK, this, () => ChangeHeadPanel.instance.open());
    btnModiName.on(Event.CLICK, this, () => ChangeNamePanel.instance.open());
    btnHelp.on(Event.CLICK, this, () => GameHelpPanel.instance.open());
    // Asks for the day's pay and names the message that answers it. RoleHandler listens to the
    // same message and refreshes the button and its dot.
    btnReward.on(Event.CLICK, this, () => askOnce('GC_BUSINESS_EPOCH_QUERY', () => Msg.CG_BUSINESS_EPOCH_GET_DAYREWARD()));
  }

  override onShow(): void {
    const { txtLv, txtValue1, txtValue2, txtValue3, txtValue4, role } = this.ui;
    const { epoch, name, body } = Hero.roleBase;
    // Epochs count from 1 and the list from 0, so epoch 7 is read from index 6. The grade and the
    // position come from different columns of that row.
    const rank = ConfigManager.epochList[epoch - 1];
    const level = LangManager.getLangArg('{1}级', [Hero.getAttr(RoleAttr.LEVEL)]);
    txtLv.text = [level, LangManager.getLang(rank[3].grade), LangManager.getLang(rank[2].position)].join(' ');
    this.heroName = name;
    const { formatNumber } = Utils;
    txtValue1.text = LangManager.getLangArg('{1}/秒', [formatNumber(ProductManager.getTotalWorth())]);
    txtValue2.text = LangManager.getLangArg('{1}人', [formatNumber(Hero.getAttr(RoleAttr.POP))]);
    txtValue3.text = LangManager.getLangArg('{1}亩', [formatNumber(Hero.getAttr(RoleAttr.EXP))]);
    txtValue4.text = formatNumber(Hero.getAttr(RoleAttr.FLOWER));
    this.showProgress();
    Msg.CG_ROLE_COMBATHERO_QUERY();
    this.refreshRedDot();
    role.body = body;
    this.updateRewardStatus();
  }

  override onHide(): void {
    // Empties the figure while the panel is hidden; onShow sets it again from Hero.
    this.ui.role.body = '';
  }

  set heroName(name: string) {
    // RoleHandler may set the name before the panel was first opened, when there is no text node
    // yet. Nothing is lost, as onShow takes the name from Hero.
    if (this.initFlag) this.ui.txtName.text = name;
  }

  /** Of his looks. */
  refreshRedDot(): void {
    if (this.initFlag) this.ui.redHead.visible = RoleSystemData.isRed(RoleSystemId.ROLE_SYSTEM_ID401);
  }

  /** Of what his rank pays each day. */
  updateRewardStatus(): void {
    if (!this.inStage()) return;
    // A status of 1 shows the dot and leaves the button usable, 0 disables the button, and other
    // values give a usable button without a dot.
    this.ui.redReward.visible = EpochData.status === 1;
    this.ui.btnReward.disabled = EpochData.status === 0;
  }

  updateHeroBody(): void {
    if (this.inStage()) this.ui.role.body = Hero.roleBase.body;
  }

  private showProgress(): void {
    const { boxProgress, boxAttr5, boxAttr6, txtValue5, txtValue6 } = this.ui;
    // Takes the first entry of each list. An empty list yields undefined, and its value is then
    // hidden.
    const [[technology], [army]] = [EpochData.ech, EpochData.mili];
    boxAttr5.visible = technology !== undefined;
    boxAttr6.visible = army !== undefined;
    // With both values missing the whole row goes, so that no gap is left for it.
    boxProgress.visible = boxAttr5.visible || boxAttr6.visible;
    txtValue5.text = technology ? LangManager.getLangArg('{1}项', [technology.cur]) : '';
    txtValue6.text = army ? army.cur : '';
  }
}

declare global {
  interface Features {
    RoleInfoPanel: RoleInfoPanel;
  }
}

// Lets ChangeHeadPanel reach this panel through features. This file imports ChangeHeadPanel, so an
// import back would make a circle.
features.RoleInfoPanel = RoleInfoPanel.instance;
