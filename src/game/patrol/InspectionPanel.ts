import { HelpDefine } from '../../core';
import { Event, timer, view } from '../../engine';
import { askOnce, ItemData, Msg, type PatrolEvent, type PatrolLove, type PatrolNet } from '../../net';
import { CommonGetPanel, CommonHelpPanel, countdown, Panel, PanelDefine, PanelManager, UIManager } from '../../ui';
import { offerGift } from '../events/offerGift';
import { features } from '../features';
import { InspectionRankPanel } from '../ranking/FeatureRankPanel';
import { InspectionScoreRewardPanel } from './InspectionScoreRewardPanel';
import { InspectionTaskTalkPanel } from './InspectionTaskTalkPanel';
import { InspectionZJTalkPanel } from './InspectionZJTalkPanel';

const MOST = 20;
const ONE = 1;
const TEN = 2;
const GIFT = 'onPatrol';
/** Before a visitor who has just come begins to speak, in ms. */
const PAUSE = 2000;

/** Tours of inspection, over the city: they cost strength, and bring rewards and visitors. */
export class InspectionPanel extends Panel {
  static readonly instance = new InspectionPanel();
  uiClass = view('inspection/InspectionPanel');

  /** What the last tour has met with. */
  eventdata: PatrolEvent | null = null;
  loveEvent: readonly PatrolLove[] = [];
  private tiLi = 0;
  /** What strength is made of, as soon as the server has told. */
  private itemID: ItemData | null = null;

  show(): void {
    this.open();
  }

  override onFirst(): void {
    this.setDialog(false, 0, 0);
    const { btnStart, btnTen, btnTenTips, btnAdd, btnJiangLi, btnPaiHang, btnHelp, btnGift } = this.ui;
    btnStart.on(Event.CLICK, this, this.start);
    btnTen.on(Event.CLICK, this, this.showTiLi);
    btnTenTips.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_225));
    btnAdd.on(Event.CLICK, this, this.addTiLi);
    btnJiangLi.on(Event.CLICK, this, () => InspectionScoreRewardPanel.instance.show());
    btnPaiHang.on(Event.CLICK, this, () => InspectionRankPanel.instance.ask());
    btnHelp.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_213));
    offerGift(btnGift, this.ui.txtGift, () => GIFT);
  }

  override onShow(): void {
    Msg.CG_BUSINESS_PATROL_QUERY();
  }

  override onHide(): void {
    InspectionRankPanel.instance.callOff();
    features.MainPanel?.showMainPanelUI(true);
    features.BuildMapPanel?.showXunShi(false);
  }

  GC_BUSINESS_PATROL_QUERY(tiLi: number, itemID: ItemData, refreshTiliTime: number): void {
    if (!this.inStage()) return;
    this.tiLi = tiLi;
    this.itemID = itemID;
    features.MainPanel?.showMainPanelUI(false);
    features.BuildMapPanel?.showXunShi(true);
    // From now on the visitors in the city can be tapped.
    this.ui.childAt(0)!.visible = false;
    this.showTiLi();
    this.ui.redStart.visible = tiLi > 0;
    countdown(this.ui.txtTime, refreshTiliTime > 0 ? Date.now() + refreshTiliTime * 1000 : 0, {
      words: '{1}后+1',
      end: () => Msg.CG_BUSINESS_PATROL_QUERY(),
    });
  }

  GC_BUSINESS_PATROL_DO(event: PatrolEvent, loveEvent: readonly PatrolLove[]): void {
    this.eventdata = event;
    this.loveEvent = loveEvent;
    if (loveEvent.length > 0) InspectionZJTalkPanel.instance.show(loveEvent[0]);
    else this.showReward();
  }

  showReward(): void {
    if (this.eventdata) features.BuildMapPanel?.playXunShiAni(this.eventdata.id);
  }

  GC_BUSINESS_PATROL_UPDATE(npc: PatrolNet): void {
    features.BuildMapPanel?.updateNpc(npc);
    if (this.inStage() && npc.status === 0 && npc.leftTime > 0) timer.after(PAUSE, this, this.talk, [npc]);
  }

  /** Of two tours at once only the last one's rewards would be told. */
  private start(): void {
    askOnce('GC_BUSINESS_PATROL_DO', () => Msg.CG_BUSINESS_PATROL_DO(this.ui.btnTen.selected ? TEN : ONE));
  }

  /** When the player has gone elsewhere meanwhile, or listens to a confidant, the visitor waits on the map. */
  private talk(npc: PatrolNet): void {
    if (this.inStage() && !InspectionZJTalkPanel.instance.inStage()) InspectionTaskTalkPanel.instance.show(npc);
  }

  private showTiLi(): void {
    const { txtTiLi, btnTen } = this.ui;
    txtTiLi.text = `${this.tiLi}/${MOST}`;
    txtTiLi.color = this.tiLi >= (btnTen.selected ? 10 : 1) ? '#e6e6e6' : '#ff4040';
  }

  private addTiLi(): void {
    if (!this.itemID) return;
    const ways = CommonGetPanel.instance;
    ways.callBack = () => this.inStage() && Msg.CG_BUSINESS_PATROL_QUERY();
    ways.show(Object.assign(new ItemData(), this.itemID, { cnt: 10 }));
  }
}

PanelManager.register([PanelDefine.PANEL_ID_8002], InspectionPanel.instance, () => {
  // Who is sent here from another screen has to see the city.
  if (features.MainPanel?.inStage() === false) UIManager.enterCity();
  InspectionPanel.instance.show();
});

declare global {
  interface Features {
    InspectionPanel: InspectionPanel;
  }
}

features.InspectionPanel = InspectionPanel.instance;
