/*
 * Shows the income and the finds of the current stage on one tab and a help text on the other.
 * Each opening stores the wanted tab, puts up the help text it already has and asks the server for
 * both contents again. The answers arrive later and separately: the stage details are drawn only
 * while the panel is on stage, but the help text is kept for the next opening as well.
 */
import { Global, HelpDefine, ItemDefine, LangManager } from '../../core';
import { Handler, view } from '../../engine';
import { type ItemData, listen, Msg } from '../../net';
import { cellList, GridType, Panel, type RapidScrollView, translatedHelp } from '../../ui';
import { perFiveSeconds } from './income';

const HELP = HelpDefine.HELP_MISC_12;
const TESSALY_BLUE = '#6699cc';

/** What the present stage brings by the minute, and what is found there. */
export class ZzDropPanel extends Panel {
  static readonly instance = new ZzDropPanel();
  static readonly DROP = 0;
  uiClass = view('zhengzhan/ZzDropPanel');

  private type = 0;
  private content = '';
  private list!: RapidScrollView<ItemData>;

  show(type: number): void {
    this.type = type;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    const { ITEM_GOLD, ITEM_YINGHUN, ITEM_EXP } = ItemDefine;
    for (const [icon, item] of [
      [ui.imgIcon0, ITEM_GOLD],
      [ui.imgIcon1, ITEM_YINGHUN],
      [ui.imgIcon2, ITEM_EXP],
    ] as const)
      icon.skin = `res/image/com/equipment/${item}.png`;
    if (Global.isTessaly()) {
      ui.txtLevel.color = '#ffffff';
      ui.txtLevel.stroke = 0;
      ui.txtHtml.style.color = TESSALY_BLUE;
    }
    ui.tab.selectHandler = new Handler(this, this.turn);
    this.list = cellList(
      ui.itemPanel,
      { type: GridType.ITEM1, spacingX: 20, spacingY: 20 },
      { GridLabel: cell => cell.setCount(0) },
    );
  }

  override onShow(): void {
    const { tab, txtHtml } = this.ui;
    txtHtml.innerHTML = this.content;
    // Assigning the index that the tab already has changes nothing, so the boxes are set directly
    // in that case. Otherwise the new index leads to turn through the select handler.
    if (tab.selectedIndex === this.type) this.turn(this.type);
    else tab.selectedIndex = this.type;
    Msg.CG_HELP_MISC_QUERY(HELP);
    Msg.CG_BATTLE_NODE_DETAIL_QUERY();
  }

  private turn(tab: number): void {
    this.ui.box0.visible = tab === ZzDropPanel.DROP;
    this.ui.box1.visible = !this.ui.box0.visible;
  }

  GC_HELP_MISC_QUERY(id: number, _title: string, content: string): void {
    // Answers for other help entries come through here too and must not replace this text.
    if (id !== HELP) return;
    this.content = translatedHelp(content);
    if (this.inStage()) this.ui.txtHtml.innerHTML = this.content;
  }

  GC_BATTLE_NODE_DETAIL_QUERY(
    _battleID: number,
    exp: number,
    jinbi: number,
    greanExp: number,
    items: ItemData[],
    nodeName: string,
  ): void {
    // Nothing is lost by dropping a late answer, since every opening asks again.
    if (!this.inStage()) return;
    const { txtLevel, txtIcon0, txtIcon1, txtIcon2 } = this.ui;
    txtLevel.text = `${LangManager.getLang('关卡')}${nodeName}`;
    // The message brings exp first, but the icons stand in the order gold, ITEM_YINGHUN, exp. A
    // rate of 100 a minute is told as 9/5s, since 100 / 12 is rounded up.
    txtIcon0.text = perFiveSeconds(jinbi);
    txtIcon1.text = perFiveSeconds(greanExp);
    txtIcon2.text = perFiveSeconds(exp);
    this.list.updateView(items, 'top');
  }
}

listen('SettingHandler', { GC_HELP_MISC_QUERY: (...help) => ZzDropPanel.instance.GC_HELP_MISC_QUERY(...help) });
