import { Action, LangManager, type Magic, Utils } from '../../../core';
import { Event, Handler, type Row, view } from '../../../engine';
import { hear, Msg, type SuperFundNet } from '../../../net';
import { Alert, PanelDefine, PanelManager, signals } from '../../../ui';
import { FundMainPanel } from '../containers';
import '../DayCell';
import { EventPage, enterPage } from '../EventPage';

const GLOW = 10420;
const { PANEL_ID_45: CARDS, PANEL_ID_67, PANEL_ID_68 } = PanelDefine;

// How far the purchase is, as the server tells it.
const FOR_SALE = 1;
const BOUGHT = 2;

/** A fund that is bought once. Each day on which the player logs in then brings a reward. */
export class SuperfundPanel extends EventPage<SuperFundNet> {
  static readonly instance = new SuperfundPanel();
  uiClass = view('yuying/superfund/SuperfundPanel');

  private glow: Magic | null = null;

  GC_SUPER_FUND_QUERY(data: SuperFundNet): void {
    this.tell(data);
  }

  /** Asks how the fund stands now. */
  refresh(): void {
    this.ask();
  }

  override onFirst(): void {
    this.ui.list.renderHandler = new Handler(this, this.showDay);
    this.ui.btnFuli.on(Event.CLICK, this, () => Msg.CG_SUPER_FUND_FULI_QUERY(this.actID));
  }

  override onHide(): void {
    this.callForGifts(false);
  }

  protected override claims({ list }: SuperFundNet) {
    return list.map(({ day, isGet, reward }) => ({ id: day, state: isGet, items: [reward] }));
  }

  protected override render({ list, canBuy, buyItem, zuanshi, vipexp, fuliRed }: SuperFundNet): void {
    const { ui } = this;
    const isBought = canBuy === BOUGHT;
    ui.imgBanner.skin = `res/image/com/superfund/banner${this.panelID}.jpg`;
    ui.txtDesc.innerHTML = this.describe(Utils.font(zuanshi, signals().good));
    ui.list.array = list;
    ui.txtExp.text = vipexp > 0 && !isBought ? LangManager.getLangArg('+{1}VIP经验', [vipexp]) : '';
    ui.pay.show(buyItem, isBought, this.obstacle(canBuy));
    this.callForGifts(fuliRed !== 0);
  }

  /** `ingots` is marked up already. */
  protected describe(ingots: string): string {
    return LangManager.getLangArg('激活后立即获得{1}元宝，连续累计登陆天数可领取豪华奖励', [ingots]);
  }

  /** What a tap on the price does in place of the purchase. */
  protected obstacle(_canBuy: number): (() => void) | undefined {
    return undefined;
  }

  private showDay({ day: cell }: Row<'yuying/superfund/SuperfundPanel', 'list'>, index: number): void {
    const { reward, isGet, day } = this.told!.list[index];
    cell.show(reward, isGet, LangManager.getLangArg('累计{1}天', [day]), () => this.take(day));
  }

  /** The button of the gifts for everybody moves while one of them waits. */
  private callForGifts(on: boolean): void {
    const { btnFuli, redFuli, boxGlow } = this.ui;
    redFuli.visible = on;
    Utils.setShake(btnFuli, on);
    if (on === (this.glow !== null)) return;
    this.glow?.dispose();
    this.glow = on ? Utils.playMagic(boxGlow, 0, 0, GLOW, Action.DEFAULT, true, 0.8) : null;
  }
}

/** The same for those who have the lifetime card. */
export class Superfund2Panel extends SuperfundPanel {
  static override readonly instance = new Superfund2Panel();

  protected override describe(ingots: string): string {
    const card = Utils.font(LangManager.getLang('至尊终身卡'), signals().good);
    const text = '{1}的用户可以在此界面激活基金，激活后立即获得{2}元宝，连续累计登陆天数可领取豪华奖励';
    return LangManager.getLangArg(text, [card, ingots]);
  }

  protected override obstacle(canBuy: number): (() => void) | undefined {
    return canBuy === FOR_SALE ? undefined : offerCard;
  }
}

function offerCard(): void {
  Alert.show('须先激活至尊终身卡才能激活至尊基金，是否前往激活？', answer => {
    if (answer === Alert.CONFIRM) PanelManager.open(CARDS);
  });
}

const funds: Record<number, SuperfundPanel | undefined> = {
  [PANEL_ID_67]: SuperfundPanel.instance,
  [PANEL_ID_68]: Superfund2Panel.instance,
};
export const fundOf = (panelID: number): SuperfundPanel | undefined => funds[panelID];

for (const [name, fund] of Object.entries(funds)) {
  const number = Number(name);
  const answers = {
    GC_SUPER_FUND_QUERY: ({ data }: { data: SuperFundNet }) => void (data.panelID === number && fund!.GC_SUPER_FUND_QUERY(data)),
  };
  enterPage(fund!, [number], answers, panelID => FundMainPanel.instance.show(panelID));
}

// The player may have bought the card in the dialog that covers the page.
hear('GC_LIFE_QUERY', () => {
  if (Superfund2Panel.instance.inStage()) Superfund2Panel.instance.refresh();
});
