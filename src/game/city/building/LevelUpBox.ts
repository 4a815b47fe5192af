import { Hero, LangManager, Utils } from '../../../core';
import { Event, type Sprite } from '../../../engine';
import { askOnce, type BuildingInfo, DOUBLE_TAP, type Handlers, type ItemData, isAsked, Msg } from '../../../net';
import { CommonGetPanel, PanelDefine, PanelManager } from '../../../ui';
import { features } from '../../features';
import { BuildingOp } from '../operations';
import { ProductManager } from '../ProductManager';
import { BuildQuickUpTipsPanel } from '../tips/BuildQuickUpTipsPanel';
import { BuildUpNeedTipsPanel, LEVEL_UP } from '../tips/BuildUpNeedTipsPanel';
import { capacities, type Details, isOnOffer } from './details';

interface OneKeyStatus {
  getQuickUpStatu(): boolean;
  setQuickUpStatu(on: boolean): boolean;
}

/** What the next level of a building brings, and what it takes. */
export class LevelUpBox {
  /** Of the next level, as the server told last. */
  needProduct: ItemData[] = [];
  private isAllowed = false;
  /** The building of which the server told last. */
  private toldOf = 0;

  constructor(
    private readonly ui: Details,
    private readonly info: () => BuildingInfo,
    private readonly oneKey: OneKeyStatus,
  ) {
    const tap = (button: Sprite, call: () => void) => button.on(Event.CLICK, this, call);
    tap(ui.btnUpLevel, this.upLevel);
    tap(ui.BoxQuikeUpLevel, () => PanelManager.open(PanelDefine.PANEL_ID_3074));
    tap(ui.btnHelp, () => BuildUpNeedTipsPanel.instance.show(LEVEL_UP));
    tap(ui.btnQuickUpHelp, () => BuildQuickUpTipsPanel.instance.open());
    tap(ui.toggleQuickUp, this.toggleQuickUp);
    tap(ui.boxNeed1.btnToGet, this.toGetTask);
  }

  show(...[flower, cap, lv, lvMax, needProduct]: Parameters<Handlers['BusinessHandler']['GC_BUSINESS_LV_UP']>): void {
    const { ui } = this;
    const capacity = capacities[this.info().type];
    this.needProduct = needProduct;
    ui.effects.setLines([
      { icon: 'res/image/com/build/jz_icon_rongyao.png', name: '威望', gain: `+${Utils.formatNumber(flower)}` },
      ...(capacity
        ? [{ icon: 'res/image/com/build/jz_icon_tunbing.png', name: capacity, gain: `+${Utils.formatNumber(cap)}` }]
        : []),
    ]);
    this.toldOf = this.info().id;
    this.veil();
    this.isAllowed = ui.boxNeed1.setCondition('个人等级', lvMax, lv + 1, String);
    ui.costs.setCosts(needProduct);
    ui.txtBuildLv.text = LangManager.getLangArg('{1}级', [lv]);
    this.updateFinalCardState();
  }

  /** What another building brings and costs is neither to be read nor to be paid. */
  veil(): void {
    const { effects, boxNeed1, costs, btnUpLevel, btnHelp } = this.ui;
    const isTold = this.toldOf === this.info().id;
    for (const part of [effects, boxNeed1, costs]) part.alpha = Number(isTold);
    btnUpLevel.disabled = btnHelp.disabled = !isTold;
  }

  updateFinalCardState(): void {
    const { ui, oneKey } = this;
    ui.toggleQuickUp.visible = ui.btnQuickUpHelp.visible = Hero.finalCard;
    ui.BoxQuikeUpLevel.visible = !Hero.finalCard && isOnOffer();
    if (Hero.finalCard) oneKey.setQuickUpStatu(oneKey.getQuickUpStatu());
  }

  private toggleQuickUp(): void {
    const { toggleQuickUp } = this.ui;
    // Too early, it stays off.
    if (!this.oneKey.setQuickUpStatu(toggleQuickUp.selected)) toggleQuickUp.selected = false;
  }

  private upLevel(): void {
    // A double tap is not to ask for the next level's conditions over the celebration of this one.
    if (isAsked('GC_BUSINESS_LV_UP_RESULT')) return;
    const missing = ProductManager.getNeedAddItemList(this.needProduct);
    if (!this.isAllowed) this.toGetTask();
    else if (missing.length > 0) CommonGetPanel.instance.show(missing);
    else {
      const param = this.oneKey.getQuickUpStatu() ? '1' : '';
      askOnce('GC_BUSINESS_LV_UP_RESULT', () => Msg.CG_BUSINESS_OP(this.info().id, BuildingOp.LEVEL_UP, param), DOUBLE_TAP);
    }
  }

  /** The lord himself has to rise first. */
  private toGetTask(): void {
    features.MainLevelInfoPanel?.show();
  }
}
