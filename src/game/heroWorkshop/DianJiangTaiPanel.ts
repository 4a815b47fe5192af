import { CombatDefine, HelpDefine, Utils } from '../../core';
import { Event, Tween, view } from '../../engine';
import { type HeroSimple, type HeroStatic, Msg } from '../../net';
import { CommonHelpPanel, type DataHero, LineStars, Panel, PanelDefine, PanelManager, TabHub } from '../../ui';
import { features } from '../features';
import { HeroData } from '../hero/HeroData';
import { DianJiangTaiBackPanel } from './DianJiangTaiBackPanel';
import { DianJiangTaiRetirePanel } from './DianJiangTaiRetirePanel';
import { DianJiangTaiUpPanel } from './DianJiangTaiUpPanel';

const pages = [DianJiangTaiUpPanel.instance, DianJiangTaiBackPanel.instance, DianJiangTaiRetirePanel.instance];
const helps = [HelpDefine.HELP_MISC_9, HelpDefine.HELP_MISC_42, HelpDefine.HELP_MISC_6];

/** Where heroes are promoted, taken back, or retire. */
export class DianJiangTaiPanel extends Panel {
  static readonly instance = new DianJiangTaiPanel();
  readonly PROMOTION = 0;
  readonly BACK = 1;
  readonly RETIRE = 2;
  uiClass = view('dianjiangtai/DianJiangTaiPanel');
  override res = ['dianjiangtai', 'heroSystem', 'cn/bag'];

  // Who stands in the line-ups of the campaign and of the arena's defence, by bag index.
  teamType = 0;
  teamList: readonly number[] = [];
  teamType1 = 0;
  teamList1: readonly number[] = [];
  /** It has asked about a hero itself: the hero screen below need not follow. */
  bDianJiangTai = false;

  private tabIndex: number = this.PROMOTION;
  private stars!: LineStars;
  private hub!: TabHub;

  show(tabIndex: number = this.PROMOTION): void {
    this.tabIndex = tabIndex;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    const { btnTab: bar, boxPanel: box, btnHelp, boxStar } = this.ui;
    this.hub = new TabHub(this, { bar, box, page: tab => pages[tab], choose: tab => this.onTab(tab) });
    this.stars = boxStar.addChild(new LineStars());
    this.stars.setSpace(-10);
    btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(helps[this.tabIndex]));
  }

  override onShow(): void {
    this.askForTeams();
    this.setRedVis(false);
    this.hub.select(this.tabIndex);
  }

  /** Heroes who fight are protected here, and the server tells who they are only when asked. Later changes come by themselves. */
  private askForTeams(): void {
    const { COMBAT_TYPE1, COMBAT_TYPE3 } = CombatDefine;
    if (!this.teamType) Msg.CG_COMBAT_POS_QUERY('', COMBAT_TYPE1);
    if (!this.teamType1) Msg.CG_COMBAT_POS_QUERY('', COMBAT_TYPE3);
  }

  override onHide(manualClose: boolean): void {
    this.ui.figure.body = '';
    this.bDianJiangTai = false;
    // The hero below may have changed, or be gone.
    if (manualClose && features.HeroMainPanel?.inStage()) features.HeroMainPanel.queryData();
  }

  private onTab(tab: number): void {
    this.tabIndex = tab;
    this.ui.boxHero.visible = tab !== this.RETIRE;
    this.updateStaticData();
  }

  setRedVis(vis = false): void {
    this.ui.redPromotion.visible = vis;
  }

  /** Shows a hero above the tabs, or nobody. */
  updateStaticData(data?: Pick<HeroStatic | DataHero, 'weightLv'>, hero?: HeroSimple): void {
    if (!this.inStage()) return;
    const { figure, boxName, imgCamp, txtCamp, txtName, imgRating } = this.ui;
    figure.body = '';
    boxName.visible = hero !== undefined;
    if (!hero) return;
    figure.body = hero.body;
    figure.alpha = 0;
    Tween.to(figure, { alpha: 1 }, 800);
    Utils.playMagicOnce(figure, figure.width / 2, figure.height, 10181);
    Utils.loadImage(imgCamp, `res/image/com/grid/camp${hero.camp}.png`);
    txtCamp.text = Utils.getCampStr(hero.camp);
    // A longer word would hide the emblem, which says the same.
    txtCamp.visible = txtCamp.text.length === 1;
    txtCamp.strokeColor = Utils.getCampTextOutlineColor(hero.camp) ?? '';
    txtName.text = hero.name;
    this.stars.setCount(hero.star, true);
    const weight = data?.weightLv ?? 0;
    const rating = weight === 0 ? HeroData.GetHeroWeightImgPath2(hero.star) : HeroData.GetHeroWeightImgPath(weight);
    Utils.loadImage(imgRating, rating);
  }
}

declare global {
  interface Features {
    DianJiangTaiPanel: DianJiangTaiPanel;
  }
}

const hub = DianJiangTaiPanel.instance;
features.DianJiangTaiPanel = hub;
PanelManager.register([PanelDefine.PANEL_ID_4], hub, (tab?: number) => hub.show(tab));
