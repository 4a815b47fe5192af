/*
 * Shows how far the player is from his next level, as two bars for people and land with a line of
 * text above the rank's limits. The whole dialog is redrawn when it is shown and at each attribute
 * update while it is on stage. Its two buttons only ask the server about an item;
 * `openGetWayPanel` takes such an item and leads on to the ways to get more.
 */
import { ConfigManager, GameEvent, GameEventManager, Hero, LangManager, ProductId, RoleAttr, Utils } from '../../core';
import { Event, view } from '../../engine';
import { type ItemData, Msg } from '../../net';
import { CommonGetPanel, Panel, PanelDefine, PanelManager, signals } from '../../ui';
import { EpochData } from '../epoch/EpochData';
import { features } from '../features';
import { shareOf } from './shareOf';

const FULL_BAR = 330;
const { good: ENOUGH, bad: SHORT } = signals();

/** What the next level of the player asks for. */
export class MainLevelInfoPanel extends Panel {
  static readonly instance = new MainLevelInfoPanel();
  uiClass = view('main/MainLevelInfoPanel');

  show(): void {
    this.open();
  }

  override onFirst(): void {
    this.setDialog(true, 0);
    this.ui.btnPop.on(Event.CLICK, this, () => Msg.CG_ITEM_QUERY(ProductId.RENKOU));
    this.ui.btnLand.on(Event.CLICK, this, () => Msg.CG_ITEM_QUERY(ProductId.LINGTU));
    GameEventManager.on(GameEvent.UPDATE_ATTR, this, this.updateProductInfo);
  }

  override onShow(): void {
    this.updateProductInfo();
  }

  updateProductInfo(): void {
    // The listener from `onFirst` is not taken off here on closing, so updates also arrive while
    // the dialog is away.
    if (!this.inStage()) return;
    this.showNeed('Pop', Hero.getAttr(RoleAttr.POP), Hero.getAttr(RoleAttr.POPMAX));
    this.showNeed('Land', Hero.getAttr(RoleAttr.EXP), Hero.getAttr(RoleAttr.EXP_MAX));
    const { lv } = Hero.roleBase;
    // Epochs count from 1, the list from 0. Without an entry there is no limit. With a limit of
    // 20, level 19 is offered 20, while level 20 is told to rise in office first.
    const highest = ConfigManager.epochList[EpochData.curEpoch - 1]?.[10].lvMax ?? Infinity;
    this.ui.txtCond.innerHTML =
      lv >= highest
        ? Utils.font(LangManager.getLang('需要提升官职才能升级'), SHORT)
        : LangManager.getLangArg('满足以下条件可晋升至{1}', [Utils.font(LangManager.getLangArg('{1}级', [lv + 1]), ENOUGH)]);
  }

  /** The ways to get more people or land, when the item that stands for them has been asked for here. */
  openGetWayPanel(item: ItemData | null): void {
    if (!item) return;
    // Whatever is not `RENKOU` counts as land, whose amounts are kept in the `EXP` attributes.
    const [held, needed] = item.id === ProductId.RENKOU ? [RoleAttr.POP, RoleAttr.POPMAX] : [RoleAttr.EXP, RoleAttr.EXP_MAX];
    // Overwrites the count of the item passed in: it now holds the amount needed, not the amount
    // owned.
    CommonGetPanel.instance.show(Object.assign(item, { cnt: Hero.getAttr(needed) }), held);
  }

  /**
   * The name completes three view names, such as `txtPop`, `imgPopFull` and `imgPop`, so renaming
   * one in the view breaks this. Having exactly the needed amount is enough.
   */
  private showNeed(name: 'Pop' | 'Land', value: number, needed: number): void {
    const { ui } = this;
    const isEnough = value >= needed;
    ui[`txt${name}`].innerHTML = `${Utils.font(value, isEnough ? ENOUGH : SHORT)}/${needed}`;
    ui[`img${name}Full`].visible = isEnough;
    ui[`img${name}`].width = FULL_BAR * shareOf(value, needed);
  }
}

declare global {
  interface Features {
    MainLevelInfoPanel: MainLevelInfoPanel;
  }
}

features.MainLevelInfoPanel = MainLevelInfoPanel.instance;
PanelManager.register([PanelDefine.PANEL_ID_8040], MainLevelInfoPanel.instance);
