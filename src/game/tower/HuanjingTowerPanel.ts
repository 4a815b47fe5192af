import { GameEvent, GameEventManager, Global, HelpDefine, Hero, LangManager, RoleAttr, Utils } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, CampTowerNet, DOUBLE_TAP, type HuanJingTowerData, type ItemData, type LoveIcon, Msg } from '../../net';
import { CenterBroadcast, CommonBuyPanel, CommonHelpPanel, countdown, Panel, PanelDefine, PanelManager } from '../../ui';
import { showTaskButton } from '../confidant/taskButton';
import { features } from '../features';
import { reach } from '../openScreen';
import { BillboardDefine } from '../ranking/BillboardDefine';
import { CAMPS_OPEN_ABOVE, campOf } from './camps';
import { campType, drawUp } from './fights';
import { type Floor, FloorList, stacked } from './floors';
import { HuangjingRewardPanel } from './HuangjingRewardPanel';
import { HuanjingInfoPanel } from './HuanjingInfoPanel';

/** So many floors are always seen. */
const LEAST = 4;
const LEAST_OF_CAMPS = 3;

/** The tower that all heroes climb, or one for the heroes of a camp. */
export class HuanjingTowerPanel extends Panel {
  static readonly instance = new HuanjingTowerPanel();
  uiClass = view('huanjing/HuanjingTowerPanel');
  override res = ['huanjing'];

  /** The tower that it shows: 0 for the one of all camps. */
  camp = 0;
  readonly campType = campType;
  /** The one that the open screen is made up for. */
  private shown = 0;

  private tili = 0;
  /** The moment, in ms, of the next key. */
  private refreshLeftSec = 0;
  private list: Floor[] = [];
  private hasReward = 0;
  private loveIcon: readonly LoveIcon[] = [];
  private campData = new CampTowerNet();
  private needItemID = 0;
  private needItemCnt = 0;
  private buyItem: ItemData | null = null;
  private isFirst = true;
  private floors!: FloorList;

  show(camp = 0): void {
    this.camp = camp;
    this.request(() => (camp === 0 ? Msg.CG_HUANGJINGTOWER_QUERY() : Msg.CG_CAMPTOWER_QUERY(camp)));
  }

  override onFirst(): void {
    this.setFull();
    const { ui } = this;
    this.floors = new FloorList(ui.scroll, {
      fight: floor => this.onRole(floor),
      look: floor => this.onFight(floor),
    });
    ui.btnClose.on(Event.CLICK, this, this.onReturn);
    ui.btnAdd.on(Event.CLICK, this, this.onAdd);
    ui.btnRule.on(Event.CLICK, this, this.onRule);
    ui.btnPaihang.on(Event.CLICK, this, this.onPaihang);
    ui.btnSkip.on(Event.CLICK, this, this.onSD);
    ui.btnReward.on(Event.CLICK, this, this.showReward);
    ui.btnZhenYing.on(Event.CLICK, this, () => CenterBroadcast.show(LangManager.getLang('通天塔通关300层后开放')));
    ui.btnShilian.on(Event.CLICK, this, () => PanelManager.open(PanelDefine.PANEL_ID_5030));
  }

  override onShow(): void {
    this.isFirst = true;
    GameEventManager.event(GameEvent.CLOSE_MENU, [this]);
    const { ui, camp } = this;
    this.shown = camp;
    ui.txtTitle.text = camp === 0 ? '通天塔' : LangManager.getLangArg('{1}之塔', [Utils.getCampStr(campOf(camp))]);
    ui.imgBg.skin = `res/image/com/huanjing/bg_tower${camp}.jpg`;
    ui.boxYaoshi.visible = camp === 0;
    ui.boxCombatCnt.visible = camp !== 0;
    showTaskButton(ui, this.loveIcon);
    this.refresh();
    if (camp === 0) Msg.CG_HUANGJINGTOWER_BUY_TILI_QUERY();
  }

  /** The tower of a camp has new fights, or is closed. */
  protected override onNewDay(): void {
    this.show(this.camp);
  }

  GC_HUANGJINGTOWER_QUERY(
    tili: number,
    refreshTiliTime: number,
    list: readonly HuanJingTowerData[],
    hasReward: number,
    loveIcon: readonly LoveIcon[],
  ): void {
    this.tili = tili;
    this.refreshLeftSec = Date.now() + refreshTiliTime * 1000;
    this.list = stacked(list.map(floorOf), LEAST);
    this.hasReward = hasReward;
    this.loveIcon = loveIcon;
    this.arrive(0);
  }

  GC_CAMPTOWER_QUERY(data: CampTowerNet): void {
    this.campData = data;
    this.arrive(data.copyID);
  }

  GC_HUANGJINGTOWER_REWARD_GET(hasReward: number): void {
    this.hasReward = hasReward;
    if (this.inStage()) this.refresh();
  }

  GC_HUANGJINGTOWER_BUY_TILI_QUERY(needItemID: number, needItemCnt: number, buyItem: ItemData): void {
    this.needItemID = needItemID;
    this.needItemCnt = needItemCnt;
    this.buyItem = buyItem;
  }

  /** What is told of another tower waits until the player goes there. */
  private arrive(tower: number): void {
    if (tower !== this.camp) return;
    this.showAnswer(() => {
      // The ways to get an item lead from one tower straight to another.
      if (tower !== this.shown) {
        this.onShow();
        return;
      }
      showTaskButton(this.ui, this.loveIcon);
      this.refresh();
    });
  }

  private refresh(): void {
    if (this.camp === 0) this.setClimbInfo();
    else this.setCampInfo();
    this.isFirst = false;
  }

  setClimbInfo(): void {
    const { ui, floors } = this;
    this.showFloors(this.list, this.hasReward);
    ui.txtKeyCnt.text = this.tili;
    countdown(ui.txtTime, this.refreshLeftSec, {
      format: Utils.toClockHMS,
      box: ui.imgTimeDi,
      end: () => this.askAgain(),
    });
    ui.btnZhenYing.visible = floors.here > 0 && floors.here < CAMPS_OPEN_ABOVE;
  }

  /** Another key is there. */
  private askAgain(): void {
    if (this.camp === 0 && this.inStage()) this.show();
  }

  setCampInfo(): void {
    const { leftCnt, list, hasReward } = this.campData;
    this.showFloors(stacked(list.map(floorOf), LEAST_OF_CAMPS), hasReward);
    this.ui.txtCombatCnt.text = LangManager.getLangArg('今日可挑战次数：{1}', [leftCnt]);
    this.ui.btnZhenYing.visible = false;
  }

  private showFloors(list: Floor[], hasReward: number): void {
    this.floors.show(list, `huanjing/img_tower${this.camp}`, this.isFirst ? 'bottom' : undefined);
    this.ui.imgRewardRed.visible = hasReward === 1;
    this.isSD(list);
  }

  /** Sets the button that fights the lowest of these floors. */
  isSD(floors: readonly Floor[]): void {
    const here = floors.at(-1)?.lv ?? 0;
    // Above the last floor there is nobody to fight.
    this.ui.btnSkip.visible = here > 0;
    this.ui.btnSkip.label = isByHand(here) ? '挑战' : '快速战斗';
  }

  /** Tells who stands on a floor. Like a fight, only on the one that the player has come to. */
  onFight({ lv }: { lv: number }, openLv = this.floors.here): void {
    if (lv > 0 && lv === openLv) HuanjingInfoPanel.instance.show(lv, this.camp);
  }

  onRole({ lv }: { lv: number }, openLv = this.floors.here): void {
    if (lv > 0 && lv === openLv) drawUp(this.camp, lv);
  }

  onSD(): void {
    const { camp } = this;
    const floor = this.floors.here;
    if (floor === 0) return;
    if (isByHand(floor)) {
      drawUp(camp, floor);
      return;
    }
    const editor = features.ZZTeamShapePanel;
    askOnce(
      'GC_COMBAT_FINISH',
      () => {
        // The result offers to fight once more, which is the editor's to do.
        if (editor) {
          editor.curCombatType = campType[camp];
          editor.curCombatPara = String(floor);
        }
        Global.IsQuickBattle = true;
        if (camp === 0) Msg.CG_HUANGJINGTOWER_SAODANG(floor);
        else Msg.CG_CAMPTOWER_SAODANG(camp, floor);
      },
      DOUBLE_TAP,
    );
  }

  onAdd(): void {
    if (!this.buyItem) return;
    const held = Hero.getAttr(RoleAttr.ZUANSHI);
    const currency = `res/image/com/equipment/${this.needItemID}.png`;
    CommonBuyPanel.instance.setMaxCnt(Math.floor(held / this.needItemCnt));
    CommonBuyPanel.instance.show(
      this.buyItem,
      currency,
      this.needItemCnt,
      held,
      count => this.buy(count),
      1,
      false,
      false,
      false,
    );
  }

  private buy(count: number): void {
    if (count <= 0) return;
    this.request(() => Msg.CG_HUANGJINGTOWER_BUY_TILI_DO(count));
  }

  onRule(): void {
    CommonHelpPanel.instance.show(this.camp === 0 ? HelpDefine.HELP_MISC_15 : HelpDefine.HELP_MISC_106);
  }

  onPaihang(): void {
    reach(features.BillboardMainPanel, panel => panel.show(BillboardDefine.ROLE_ZAVO, this.camp));
  }

  showReward(): void {
    HuangjingRewardPanel.instance.show(this.camp);
  }

  onReturn(): void {
    this.close();
  }
}

/** The first two of ten floors can't be fought quickly. */
const isByHand = (floor: number) => floor % 10 === 1 || floor % 10 === 2;

const floorOf = ({ lv, bodyID }: HuanJingTowerData): Floor => ({ lv, bodies: bodyID ? [bodyID] : [] });

const panel = HuanjingTowerPanel.instance;
PanelManager.register([PanelDefine.PANEL_ID_15], panel, () => panel.show());
// After a fight it is opened without a number, and shows the same tower as before.
PanelManager.register([PanelDefine.PANEL_ID_8053], panel, (camp = panel.camp || 1) => panel.show(camp));

declare global {
  interface Features {
    HuanjingTowerPanel: HuanjingTowerPanel;
  }
}

features.HuanjingTowerPanel = panel;
