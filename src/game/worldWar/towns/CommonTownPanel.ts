/*
 * Fills one dialog for ordinary towns, chiefs and lairs, choosing captions, rewards and buttons by
 * buildType and state. showTown() redraws everything from `data`, which TownDialog sets
 * beforehand. The buttons lead to the inherited sweep() and claim(), and to an attack() that first
 * compares the town with what the map knows of it.
 */
import { LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import { GRID_TYPE2, GRID_TYPE3, GRID_TYPE5, GRID_TYPE9 } from '../../../ui/grids/GridType';
import { features } from '../../features';
import { BuildType, TownState } from '../buildTypes';
import { WorldWarLogic } from '../WorldWarLogic';
import { TownDialog } from './TownDialog';

const BAR = 416;
const captions: Record<number, string> = { 1: '目前进度', 2: '目前进度', 3: 'boss血量', 4: '关卡次数' };

/** A town with its defenders, or a place where monsters are. */
export class CommonTownPanel extends TownDialog {
  static readonly instance = new CommonTownPanel();
  uiClass = view('worldwar/CommonTownPanel');
  override res = ['worldwar', 'cn/worldwar'];

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    const middle = ui.boxReward.width / 2;
    this.prepareRow(ui.lineReward, middle);
    this.prepareRow(ui.lineMonster, middle);
    ui.lineMonster.setGridType(GRID_TYPE2 + GRID_TYPE3 + GRID_TYPE5 + GRID_TYPE9);
    ui.btnFight.on(Event.CLICK, this, this.attack);
    ui.btnSweep.on(Event.CLICK, this, this.sweep);
    ui.btnGet.on(Event.CLICK, this, this.claim);
  }

  protected override showTown(): void {
    const { ui, data } = this;
    const isLair = data.buildType === BuildType.SHUAGUAI;
    ui.txtTitle.text = data.name;
    ui.txtLimit.text = data.limitDesc || LangManager.getLang('无');
    ui.lineMonster.setDatas(data.monsters);
    ui.txtReward.text = isLair ? '奖励' : '占领奖励';
    // A lair pays its single reward for a hunt; a town has its owner's rewards, which wait to be
    // claimed after it is taken.
    this.showRewards(ui.lineReward, isLair ? data.singleReward : data.ownerRewards, ui.buff);
    if (captions[data.buildType]) ui.txtProgress.text = captions[data.buildType];
    // With a value2 of 0 there is no end to count towards: 无限 replaces the bar, and a text such as
    // "3/0" that showProgress() still writes stays hidden inside boxBar.
    const isEndless = data.value2 === 0;
    ui.boxBar.visible = !isEndless;
    ui.txtEndless.text = isEndless ? LangManager.getLang('无限') : '';
    this.showProgress(ui.imgBar, ui.txtBar, BAR, data.buildType === BuildType.CHIEF);
    ui.btnFight.visible = data.state === TownState.OPEN;
    ui.btnSweep.visible = data.state === TownState.SWEEP;
    this.showClaim(ui.btnGet, data.state === TownState.READY || data.state === TownState.TAKEN);
    ui.boxActs.visible = ui.btnFight.visible || ui.btnSweep.visible || ui.btnGet.visible;
  }

  /** The map may know by now that the town needs no fight any more. */
  protected override attack(): void {
    const { ui, data } = this;
    // Reading isTired also broadcasts the lack of stamina. Leaving here keeps super.attack() from
    // reading it again and showing the message twice.
    if (this.isTired) return;
    const known = WorldWarLogic.getBuildDataById(data.id);
    if (data.state === TownState.OPEN && known) {
      ui.btnSweep.visible = known.state === TownState.SWEEP;
      ui.btnFight.visible = !ui.btnSweep.visible;
    }
    super.attack();
  }
}

declare global {
  interface Features {
    CommonTownPanel: CommonTownPanel;
  }
}

features.CommonTownPanel = CommonTownPanel.instance;
