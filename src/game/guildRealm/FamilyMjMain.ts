import { HelpDefine, Hero, ItemDefine, LangManager, type Magic, Utils } from '../../core';
import { Event, type Sprite, timer, view } from '../../engine';
import { type Handlers, Msg } from '../../net';
import { CenterBroadcast, CommonHelpPanel, countdown, Panel, PanelDefine, PanelManager } from '../../ui';
import { features } from '../features';
import { openScreen } from '../openScreen';
import { FamilyMjTreasurtDialog } from './FamilyMjTreasurtDialog';
import { RealmData } from './RealmData';

type State = Parameters<Handlers['UnionTerrHandler']['GC_UNION_TERR_QUERY']>;

const SECOND = 1000;

/** The guild's secret realm: the way to the relic, and to the contest for its treasure. */
export class FamilyMjMain extends Panel {
  static readonly instance = new FamilyMjMain();
  uiClass = view('familyMj/FamilyMjMain');

  private m_aniList: Magic[] = [];

  /**
   * Asks again when the phase ends or stamina grows, also behind other screens: the answer closes the relic when nobody
   * explores it any more. Never at once, though, or a server that rounds down would be asked without end.
   */
  GC_UNION_TERR_QUERY(...state: State): void {
    RealmData.GC_UNION_TERR_QUERY(...state);
    const { isOver, phaseTime, staminaTime } = RealmData;
    const askAt = (moment: number, ask: () => void) => {
      if (moment > 0) timer.once(Math.max(moment - Date.now(), SECOND), this, ask);
      else timer.clear(this, ask);
    };
    // The next season begins for those who wait for it; others are not to miss any of it.
    const goesOn = !isOver || (this.isAwaited && phaseTime > Date.now());
    askAt(goesOn ? phaseTime : 0, this.askPhase);
    askAt(this.inStage() ? staminaTime : 0, this.askStamina);
    if (this.inStage()) this.showState();
  }

  /** The player is here, or looks at how the last contest has ended. */
  private get isAwaited(): boolean {
    return this.inStage() || features.FamilyMjTreasureFight?.inStage() === true;
  }

  private askPhase(): void {
    if (!RealmData.isOver || this.isAwaited) Msg.CG_UNION_TERR_QUERY();
  }

  private askStamina(): void {
    Msg.CG_UNION_TERR_QUERY();
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    const tap = (node: Sprite, call: () => void) => node.on(Event.CLICK, this, call);
    tap(ui.btnExplore, this.explore);
    tap(ui.btnContest, () => features.FamilyMjTreasureFight?.show());
    tap(ui.btnRank, () => openScreen(features.FamilyMjRankListPanel));
    tap(ui.btnTreasure, () => FamilyMjTreasurtDialog.instance.open());
    tap(ui.btnHelp, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_45));
    Utils.setItemIcon(ui.imgStamina, ItemDefine.ITEM_TILI);
  }

  override onShow(): void {
    Msg.CG_UNION_TERR_QUERY();
    this.showState();
    const { boxEffect, btnContest, btnExplore } = this.ui;
    const play = (parent: Sprite, x: number, y: number, effect: string, scale = 1) =>
      this.m_aniList.push(Utils.playMagic(parent, x, y, `createRole/${effect}`, undefined, true, scale));
    play(boxEffect, 0, 0, 'niao');
    play(boxEffect, 0, 0, 'guangshu');
    play(boxEffect, 0, -150, 'shanguang');
    for (const button of [btnContest, btnExplore]) play(button, button.width / 2, button.height / 2, 'yinghuochong', 0.5);
  }

  override onHide(): void {
    Msg.CG_CLOSE_PAGE();
    for (const effect of this.m_aniList) effect.dispose();
    this.m_aniList = [];
  }

  private showState(): void {
    const { ui } = this;
    const { isEndFight, isExploring, isOver, relicTiLi, relicTiLiMax, staminaTime, phaseTime } = RealmData;
    const isKnown = isEndFight > 0;
    ui.imgCleared.visible = RealmData.ruinsSatatus === 1;
    ui.imgExplored.visible = isKnown && !isExploring;
    ui.imgOver.visible = isOver;
    ui.boxStamina.visible = isExploring;
    ui.txtStamina.text = `${relicTiLi}/${relicTiLiMax}`;
    countdown(ui.txtStaminaTime, isExploring ? staminaTime : 0, { format: Utils.toClockHMS, box: ui.boxStaminaTime });
    const words = isExploring ? '{1}后开始' : '{1}后结束';
    countdown(ui.txtTime, isOver ? 0 : phaseTime, { format: Utils.toClockHMS, words, box: ui.boxTime });
    ui.txtNote.text = isOver ? '宝藏已发送' : '每天22点邮件发送奖励';
  }

  private explore(): void {
    if (RealmData.isExploring) features.FamilyMjTreasure?.checkShow();
    else CenterBroadcast.show(LangManager.getLang('遗迹探索活动已结束！'));
  }
}

declare global {
  interface Features {
    FamilyMjMain: FamilyMjMain;
  }
}

features.FamilyMjMain = FamilyMjMain.instance;
// Who has no guild yet finds one first.
PanelManager.register([PanelDefine.PANEL_ID_133], FamilyMjMain.instance, () =>
  openScreen(Hero.unionName ? FamilyMjMain.instance : features.FamilyPanel),
);
