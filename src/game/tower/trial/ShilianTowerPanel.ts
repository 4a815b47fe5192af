/*
 * Shows the climb through the trial tower and leads to its fights, details, rewards, stars, shop
 * and ranking. Opening the panel asks the server for the state and meanwhile draws what is already
 * known. The answer is stored in the fields first and then drawn by setClimbInfo, which reads
 * nothing but those fields and the floor list. Red dots arrive separately and are kept while the
 * panel is closed.
 */
import { HelpDefine, LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { Msg, type ShilianTowerData } from '../../../net';
import { CommonHelpPanel, Panel, PanelDefine, PanelManager } from '../../../ui';
import { features } from '../../features';
import { ShilianRankPanel } from '../../ranking/FeatureRankPanel';
import { type Floor, FloorList, stacked } from '../floors';
import { RECORD, REWARDS } from './redStates';
import { ShilianBoxPanel } from './ShilianBoxPanel';
import { ShilianInfoPanel } from './ShilianInfoPanel';
import { ShilianRewardPanel } from './ShilianRewardPanel';
import { ShilianSelectStarPanel } from './ShilianSelectStarPanel';

const LEAST = 3;

/** A tower whose floors have stars to be won, also later. */
export class ShilianTowerPanel extends Panel {
  static readonly instance = new ShilianTowerPanel();
  uiClass = view('shilian/ShilianTowerPanel');
  override res = ['shilian'];

  /** The floor that can be fought again at once. */
  private nowLv = 0;
  /**
   * Below 0 means the count is not known, and setClimbInfo then leaves the text as it is.
   */
  private saodangCnt = -1;
  /**
   * Filled from the start, since onShow draws the floors before the first answer is there.
   */
  private list: Floor[] = stacked([], LEAST);
  private isTopLv = false;
  private redState = 0;
  private floors!: FloorList;

  show(): void {
    this.openAnew();
  }

  /** The kind of its fights. */
  get combatType(): number {
    // Stored on the details panel alone, so that fights started from either panel use one value.
    return ShilianInfoPanel.instance.combatType;
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    this.floors = new FloorList(ui.scroll, {
      fight: ({ lv }) => this.fight(String(lv)),
      look: ({ lv }) => ShilianInfoPanel.instance.show(lv, false),
    });
    ui.btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_200));
    ui.btnPaihang.on(Event.CLICK, this, () => ShilianRankPanel.instance.ask());
    // For floor 12 this gives "12|1"; the server takes the floor from the part before the bar.
    ui.btnSkip.on(Event.CLICK, this, () => this.fight(`${this.floors.here}|1`));
    ui.btnSd.on(Event.CLICK, this, () => ShilianInfoPanel.instance.show(this.nowLv, true));
    ui.btnReward.on(Event.CLICK, this, () => ShilianRewardPanel.instance.openAnew());
    ui.btnStar.on(Event.CLICK, this, () => ShilianSelectStarPanel.instance.openAnew());
    ui.btnShop.on(Event.CLICK, this, () => ShilianBoxPanel.instance.openAnew());
  }

  override onShow(): void {
    this.request(() => Msg.CG_SHILIAN_TOWER_QUERY());
    this.setClimbInfo();
    Utils.playMagic(this.ui, this.ui.width / 2, this.ui.height / 2, 'fx_yun', 'animation');
  }

  /** There are new quick battles. */
  protected override onNewDay(): void {
    this.request(() => Msg.CG_SHILIAN_TOWER_QUERY());
  }

  override onHide(): void {
    ShilianRankPanel.instance.callOff();
  }

  GC_SHILIAN_TOWER_QUERY(saodangCnt: number, nowLv: number, list: readonly ShilianTowerData[], combatType: number): void {
    this.nowLv = nowLv;
    // The server lists the floors from the next one on, so an empty list means that the last one
    // is passed.
    this.isTopLv = list.length === 0;
    this.list = stacked(list.map(floorOf), LEAST);
    ShilianInfoPanel.instance.combatType = combatType;
    this.saodangCnt = saodangCnt;
    this.showAnswer(() => this.setClimbInfo());
  }

  GC_SHILIAN_TOWER_DOT(redState: number): void {
    this.redState = redState;
    if (this.inStage()) this.showRed();
  }

  private setClimbInfo(): void {
    const { ui, floors, saodangCnt } = this;
    // Comes before the buttons, as the visibility of both depends on floors.here.
    floors.show(this.list, 'shilian/tower_huibai', 'bottom');
    this.showRed();
    ui.txtTop.visible = this.isTopLv;
    // With nothing passed there is no floor to repeat. After floor 11, with 12 ahead, both buttons
    // show; after floor 200 only this one does.
    ui.btnSd.visible = this.nowLv > 0 && floors.here !== 1;
    ui.btnSkip.visible = floors.here > 0;
    ui.txtSD.text = LangManager.getLangArg('速战第{1}层', [this.nowLv]);
    if (saodangCnt >= 0) ui.txtBuyCnt.text = LangManager.getLang('今日剩余速战次数：') + saodangCnt;
  }

  private showRed(): void {
    // One dot stands for both tabs of the reward panel, so either bit lights it.
    this.ui.imgRewardRed.visible = (this.redState & (REWARDS | RECORD)) !== 0;
  }

  private fight(param: string): void {
    // Nothing happens if the lineup feature has not been registered.
    features.ZZTeamShapePanel?.show(this.combatType, param);
  }
}

const floorOf = ({ lv, bodyIDs, items }: ShilianTowerData): Floor => ({ lv, items, bodies: bodyIDs.map(({ body }) => body) });

PanelManager.register([PanelDefine.PANEL_ID_5030], ShilianTowerPanel.instance);
