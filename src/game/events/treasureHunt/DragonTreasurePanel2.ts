import { features, Utils } from '../../../core';
import { Event, Handler, timer, view } from '../../../engine';
import { hear, type ItemData, Msg } from '../../../net';
import { BagData, BuyTenPanel, CommonHelpPanel, countdown, PanelDefine, PanelManager } from '../../../ui';
import { enterPage } from '../EventPage';
import { toFair } from '../homes';
import { FAIR } from '../numbers';
import { peekGroup } from '../peekGroup';
import { CELLS, type Told, TreasureBoard } from './TreasureBoard';

const { PANEL_ID_225, PANEL_ID_278, PANEL_ID_306, PANEL_ID_307, PANEL_ID_308 } = PanelDefine;
/** The help text that tells how likely the prizes are. */
const ODDS = 117;
/** Full rounds of the light before it comes to the prize. */
const minCirle = 2;
const PAUSE = 200;

/** Three treasure hunts, each in a landscape of its own. The light stops at what was won. */
export class DragonTreasurePanel2 extends TreasureBoard {
  static readonly instance = new DragonTreasurePanel2();
  /** How each of them looks, by its number: the colour of the records. */
  static readonly layout_of_panel: Record<number, readonly [ink: string]> = {
    [PANEL_ID_306]: ['#dff5ff'],
    [PANEL_ID_307]: ['#fff4d8'],
    [PANEL_ID_308]: ['#ffe6ef'],
  };
  uiClass = view('dragonTreasure/DragonTreasurePanel2');
  protected readonly pace = 50;
  protected readonly noRecord = '您还未加入寻宝之旅哦~';
  /** Where the light has stopped; 0 also where it has not run yet. */
  private endIndex = 0;

  override onFirst(): void {
    super.onFirst();
    this.ui.btnTanhao.on(Event.CLICK, this, this.showOdds);
  }

  /** On the board of another hunt nothing has been won yet. */
  override begin(...opening: Parameters<TreasureBoard['begin']>): void {
    if (opening[0].id !== this.actID && this.initFlag && this.needRun <= 0) {
      this.cell(this.endIndex).select(false);
      this.endIndex = 0;
    }
    super.begin(...opening);
  }

  override onShow(): void {
    super.onShow();
    countdown(this.ui.txtTime, this.timeStamp);
    // It may still be running since the last time.
    if (this.needRun > 0) return;
    this.curIndex = 0;
    if (this.leftTimeValue > 0 && this.endIndex > 0) this.cell(this.endIndex).select();
  }

  override updateCnt(): void {
    const item = this.itemDraw;
    if (this.inStage() && item) this.ui.money1.updateMoney(BagData.getCountByID(item.id));
  }

  protected override get ink(): string {
    return DragonTreasurePanel2.layout_of_panel[this.panelID]?.[0] ?? '#fff4d8';
  }

  /** None where draws are free. */
  private get itemDraw(): ItemData | null {
    return this.told?.itemDraw.id ? this.told.itemDraw : null;
  }

  protected override render(told: Told): void {
    const { money1, icon1, icon3, imgBg } = this.ui;
    const item = this.itemDraw;
    money1.visible = item !== null;
    if (item) {
      const buy = Utils.isDLMT() ? null : new Handler(this, () => BuyTenPanel.instance.show(item.id));
      money1.init(null, buy, `res/image/com/equipment/${item.id}.png`);
      this.showIcon(item.id, icon1, icon3);
    }
    if (this.data) imgBg.skin = `res/image/com/dragonTreasure/${this.panelID}.jpg`;
    super.render(told);
  }

  protected override start(won: readonly number[]): void {
    this.curIndex = 0;
    if (this.endIndex !== 0) this.cell(this.endIndex).select(false);
    this.endIndex = won.at(-1)! - 1;
    this.needRun = minCirle * CELLS + this.endIndex;
  }

  protected override step(): void {
    this.cell(this.curIndex).select(false);
    if (this.needRun <= 0) return;
    this.curIndex = (this.curIndex + 1) % CELLS;
    this.cell(this.curIndex).select();
  }

  /** Of several prizes none is lit. */
  protected override land(rewards: readonly ItemData[], show: () => void): void {
    if (rewards.length === 1) this.cell(this.endIndex).win();
    timer.once(PAUSE, this, show);
  }

  private showOdds(): void {
    const { instance: help } = CommonHelpPanel;
    help.type = ODDS;
    help.request(() => Msg.CG_ABS_ACT_DRAWTREASURE_DRAW_INFO(this.actID));
  }
}

declare global {
  interface Features {
    DragonTreasurePanel2: DragonTreasurePanel2;
  }
}

features.DragonTreasurePanel2 = DragonTreasurePanel2.instance;
const page = DragonTreasurePanel2.instance;
enterPage(
  page,
  [PANEL_ID_306, PANEL_ID_307, PANEL_ID_308],
  {
    GC_ABS_ACT_DRAWTREASURE_QUERY: told => page.tell(told),
    GC_ABS_ACT_DRAWTREASURE_DESC_QUERY: ({ list }) => page.GC_ABS_ACT_DRAWTREASURE_DESC_QUERY(list),
  },
  toFair,
);
// Links name this number for any of the three: they lead to one that is open.
PanelManager.register([PANEL_ID_278], page, () =>
  peekGroup(FAIR, list => {
    const hunt = list.find(({ panelID }) => PanelManager.getPanel(panelID) === page);
    toFair(hunt?.panelID ?? PANEL_ID_278);
  }),
);
// What was won comes under numbers of its own.
hear('GC_ABS_ACT_DRAWTREASURE_DRAW', ({ panelID, list, getList }) => {
  if (panelID === PANEL_ID_225 || panelID === PANEL_ID_278) page.GC_ABS_ACT_DRAWTREASURE_DRAW(list, getList);
});
