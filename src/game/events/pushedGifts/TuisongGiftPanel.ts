/*
 * Shows the packs still to be bought one at a time and lets the player step through them. Opening
 * from the icon takes two questions: the group list yields an event, its id is asked about in
 * detail, and the packs that arrive fill libao and bring up the panel. A purchase shortens libao.
 * Both changes run through refresh, then choose, then showPack, so the selected index and the
 * drawn pack stay in step.
 */
import { Global, ItemDefine, LangManager } from '../../../core';
import { Event, Handler, type Row, view } from '../../../engine';
import { Msg, type TuiSongLiBao, type YunYingFuncNet } from '../../../net';
import { countdown, Panel, PanelDefine, PanelManager } from '../../../ui';
import { BattleManager } from '../../battle/BattleManager';
import { features } from '../../features';

const { PANEL_ID_152: GROUP } = PanelDefine;
const { ITEM_ZUANSHI } = ItemDefine;
const SECOND = 1000;
const WIDE = 450;
const TAB = 42;
/** How much more a pack is worth than it costs, in percent, by its grade. */
const rebates = [600, 800, 1000, 1200, 1500, 1800];

interface Pack extends TuiSongLiBao {
  /** When the offer ends, in ms. */
  until: number;
}

/** Packs that go one by one. They come by themselves, but not into a battle. */
export class TuisongGiftPanel extends Panel {
  static readonly instance = new TuisongGiftPanel();
  uiClass = view('yuying/tuisongGift/TuisongGiftPanel');

  /** Those that the player has not bought. */
  private libao: Pack[] = [];

  show(): void {
    this.request(() => Msg.CG_YUNYING_GROUP_LIST(GROUP));
  }

  GC_YUNYING_GROUP_LIST(_panelID: number, [event]: YunYingFuncNet[]): void {
    if (event) Msg.CG_ABS_ACT_DETAIL_QUERY(event.id);
  }

  GC_PRESENT_TUISONGLIBAO_QUERY(libao: TuiSongLiBao[]): void {
    const left = libao.filter(({ isBuy }) => isBuy === 0).sort((a, b) => a.id - b.id);
    // A fixed end keeps the countdown right however late a pack is looked at: leftTime 100 ends
    // 100,000 ms after the answer, not after the click.
    this.libao = left.map(pack => Object.assign(pack, { until: Date.now() + pack.leftTime * SECOND }));
    // A panel on stage takes even an empty answer, and refresh then closes it. One that is off
    // stage opens only if something is left and no battle runs.
    if (this.inStage() || (left.length > 0 && BattleManager.state === BattleManager.STATE_STOP))
      this.showAnswer(() => this.refresh(this.ui.list.selectedIndex));
  }

  GC_PRESENT_TUISONGLIBAO_BUY(bought: number): void {
    this.libao = this.libao.filter(({ id }) => id !== bought);
    if (this.inStage()) this.refresh(0);
  }

  override onFirst(): void {
    this.setDialog();
    // Closing it opens nothing else.
    this.setParent(Global.dialogLayer);
    const { list, btnLeft, btnRight } = this.ui;
    list.renderHandler = new Handler(this, this.drawTab);
    list.selectHandler = new Handler(this, this.showPack);
    btnLeft.on(Event.CLICK, this, this.step, [-1]);
    btnRight.on(Event.CLICK, this, this.step, [1]);
  }

  override onShow(): void {
    this.refresh(0);
  }

  private refresh(index: number): void {
    const { libao } = this;
    const { list, btnLeft, btnRight } = this.ui;
    if (libao.length === 0) {
      this.close();
      return;
    }
    const hasTabs = libao.length > 1;
    list.visible = btnLeft.visible = btnRight.visible = hasTabs;
    // Each tab takes 42 px, so four packs make 168; from eleven on (462) the width stays at 450.
    list.width = Math.min(libao.length * TAB, WIDE);
    list.array = libao;
    this.choose(Math.min(Math.max(index, 0), libao.length - 1));
  }

  private choose(index: number): void {
    const { list } = this.ui;
    // After a purchase the index may stay 0 while another pack has moved under it, so the pack is
    // drawn directly instead of waiting for a change of selection.
    if (list.selectedIndex === index) this.showPack(index);
    else list.selectedIndex = index;
  }

  /** From the last one on to the first. */
  private step(by: number): void {
    const { length } = this.libao;
    // Adding the length keeps the remainder from going negative: of three packs, -1 from index 0
    // gives (0 - 1 + 3) % 3 = 2.
    this.choose((this.ui.list.selectedIndex + by + length) % length);
  }

  private drawTab(row: Row<'yuying/tuisongGift/TuisongGiftPanel', 'list'>, index: number): void {
    row.btn.selected = index === this.ui.list.selectedIndex;
  }

  private showPack(index: number): void {
    const { ui } = this;
    const pack = this.libao[index];
    if (!pack) return;
    const { desc, reward, giftVipExp, fanli, buyItem, until } = pack;
    // Grades count from 1, so grade 3 reads 1000%. A grade outside the table gives undefined,
    // which leaves the text blank.
    const rebate = rebates[fanli - 1];
    ui.list.scrollTo(index);
    ui.txtDesc.innerHTML = LangManager.getLang(desc);
    ui.rewards.line.setLRIcons([{ itemID: ITEM_ZUANSHI }], reward[0]?.id === ITEM_ZUANSHI);
    ui.rewards.show(reward);
    ui.txtExp.text = giftVipExp > 0 ? LangManager.getLangArg('+{1}VIP', [giftVipExp]) : '';
    ui.txtValue.text = rebate ? `${rebate}%` : '';
    ui.pay.show(buyItem, false);
    // When the shown pack runs out, the whole panel closes, whatever time the others have.
    countdown(ui.txtTime, until, { words: '{1}后消失', end: () => this.close() });
  }
}

declare global {
  interface Features {
    TuisongGiftPanel: TuisongGiftPanel;
  }
}

const panel = TuisongGiftPanel.instance;
features.TuisongGiftPanel = panel;
PanelManager.register([GROUP], panel, () => panel.show());
