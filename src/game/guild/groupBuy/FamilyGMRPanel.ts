/*
 * Lets the player bargain a pack's price down and buy it. `show` sends a query, `pages` gathers
 * the parts of the answer, and only when they are whole are the fields replaced and the dialog
 * drawn from them. Bargaining and buying go through `ask` and are answered by the same message, so
 * the screen follows the server's figures and changes none by itself. The handlers at the end also
 * serve `FamilyGMRTips`.
 */
import { LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, type Handlers, handle, type ItemData, Msg, Pages } from '../../../net';
import { Alert, Panel, type RapidScrollView, RewardCommonPanel, rapidList } from '../../../ui';
import { features } from '../../features';
import { UnionData } from '../UnionData';
import { FamilyGMRTips } from './FamilyGMRTips';

type Told = Parameters<Handlers['UnionHandler']['GC_UNION_GALMORETE_QUERY']>;
type Cut = Told[6][number];

/** A pack whose price the members bring down together. */
export class FamilyGMRPanel extends Panel {
  static readonly instance = new FamilyGMRPanel();
  uiClass = view('family/FamilyGMRPanel');

  private price = 0;
  private curPrice = 0;
  private isCut = 0;
  private isBuy = 0;
  private item: readonly ItemData[] = [];
  private cuts: Cut[] = [];
  private readonly pages = new Pages<Cut>();
  private list!: RapidScrollView<Cut>;

  /** Opens when the answer is whole. */
  show(): void {
    // Drops parts left over from an earlier query, which would otherwise mix with the new answer.
    this.pages.clear();
    this.request(() => Msg.CG_UNION_GALMORETE_QUERY());
  }

  GC_UNION_GALMORETE_QUERY(...[price, curPrice, isEnd, isCut, isBuy, item, part]: Told): void {
    const cuts = this.pages.add(part, isEnd);
    if (!cuts) return;
    // Compares the old flag with the new one, so it must come before the fields are overwritten. A
    // change from 1 to 0 while the dialog is on stage means a purchase went through; opening it
    // later, with the pack already bought, shows no reward again.
    const isBought = this.inStage() && this.isBuy > 0 && isBuy === 0;
    this.price = price;
    this.curPrice = curPrice;
    this.isCut = isCut;
    this.isBuy = isBuy;
    this.item = item;
    this.cuts = cuts;
    this.showAnswer();
    if (isBought) RewardCommonPanel.instance.show(item);
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.btnCut.on(Event.CLICK, this, () => this.ask(() => Msg.CG_UNION_GALMORETE_CUT()));
    ui.btnBuy.on(Event.CLICK, this, this.buy);
    ui.btnRule.on(Event.CLICK, this, () => FamilyGMRTips.instance.show());
    this.list = rapidList(
      ui.panelCuts,
      { spacingY: 6 },
      {
        ItemText: ({ txtName, txtPrice }, { role, price }: Cut) => {
          txtName.text = Utils.nickConvert(role.name, role.svrName);
          txtPrice.text = `-${price}`;
        },
      },
    );
  }

  override onShow(): void {
    const { ui, price, curPrice, cuts } = this;
    // At 980 of 980 the strike, the tag and the sum are hidden; at 900 they appear, with a cut of
    // 80.
    ui.boxCut.visible = ui.imgNew.visible = ui.imgStrike.visible = curPrice < price;
    ui.txtNew.text = curPrice;
    ui.txtOld.text = price;
    // Measured after the text is set, so the strike fits this price and not the last one.
    ui.imgStrike.width = ui.txtOld.textWidth + 8;
    ui.txtCut.text = price - curPrice;
    ui.btnCut.disabled = !this.isCut;
    ui.btnBuy.disabled = !this.isBuy;
    ui.rewards.show(this.item);
    ui.txtCount.text = `${cuts.length}/${UnionData.unionData?.curCnt ?? 0}`;
    this.list.updateView(cuts);
  }

  /** There is another pack, at the full price. */
  protected override onNewDay(): void {
    this.show();
  }

  private buy(): void {
    // `item` is kept to tell whether the question is still current: if an answer has put another
    // in its place meanwhile, `buy` starts again with the new price.
    const { curPrice, item } = this;
    const pay = () => this.ask(() => Msg.CG_UNION_GALMORETE_BUY());
    // A pack bargained down to nothing costs nothing, so there is nothing to confirm.
    if (curPrice <= 0) {
      pay();
      return;
    }
    const question = '确定花费{1}购买礼包?<br>(建议所有联盟成员议价后购买)';
    Alert.show(LangManager.getLangArg(question, [curPrice]), answer => {
      if (answer !== Alert.CONFIRM) return;
      // The question may be of yesterday.
      if (this.item === item) pay();
      else this.buy();
    });
  }

  /** Once until it is answered: each member bargains and buys once, and a second tap would be refused. */
  private ask(send: () => void): void {
    // The server answers a bargain and a purchase with the query's own message, so that is the
    // name to wait for.
    askOnce('GC_UNION_GALMORETE_QUERY', () => this.request(send));
  }
}

handle('UnionHandler', {
  GC_UNION_GALMORETE_QUERY: (...told) => FamilyGMRPanel.instance.GC_UNION_GALMORETE_QUERY(...told),
  GC_UNION_GALMORETE_NOT_CUT: members => FamilyGMRTips.instance.GC_UNION_GALMORETE_NOT_CUT(members),
});

declare global {
  interface Features {
    FamilyGMRPanel: FamilyGMRPanel;
  }
}

features.FamilyGMRPanel = FamilyGMRPanel.instance;
