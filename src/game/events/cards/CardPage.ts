import { LangManager } from '../../../core';
import { view } from '../../../engine';
import { hear, type ServerFields } from '../../../net';
import { PlatformManager } from '../../../platform';
import { ClaimState, PanelDefine, PanelManager } from '../../../ui';
import { TequanMainPanel } from '../containers';
import { EventPage, enterPage } from '../EventPage';
import { HELD, READY, UNSOLD } from './states';

type Told = ServerFields['GC_LIFE_QUERY'];

/** The page of a card that is sold for real money. It shows the rewards of the purchase and those of each day. */
export abstract class CardPage extends EventPage<Told> {
  uiClass = view('yuying/tequan/CardPage');
  /** Whether the player claims a reward here every day. If not, the page shows a stamp once the card is bought. */
  protected isDaily = true;
  /** Whether its holder also gets without an ad what others have to watch one for. */
  protected readonly sparesAds: boolean = false;
  /** The picture of the card, and what it does. */
  protected abstract readonly banner: string;
  protected abstract readonly text: string;

  /** The number of the card's event. */
  get data_id(): number {
    return this.actID;
  }

  override onFirst(): void {
    this.ui.imgBanner.skin = `res/image/com/tequan/${this.banner}.jpg`;
    this.ui.txtText.innerHTML = this.words();
  }

  override onShow(): void {
    this.ui.txtAd.visible = this.sparesAds && PlatformManager.canUserAd();
    super.onShow();
  }

  /** What stands below the picture, with marks. */
  protected words(): string {
    return LangManager.getLang(this.text);
  }

  /** The card was bought. */
  bought(): void {
    if (this.told) this.tell({ ...this.told, state: READY });
  }

  /** Today's reward was claimed. */
  taken(): void {
    if (this.told) this.tell({ ...this.told, state: HELD });
  }

  /** Like `tell`. What is left out is empty: most cards have only some of it. */
  protected tellPart(told: Partial<Told>): void {
    this.tell({ id: this.actID, itemListFirst: [], item: [], buyItem: [], activeNeed: 0, vipExp: 0, state: UNSOLD, ...told });
  }

  protected override claims({ item, state }: Told) {
    return this.isDaily && state !== UNSOLD
      ? [{ id: 0, state: state === READY ? ClaimState.READY : ClaimState.TAKEN, items: item }]
      : [];
  }

  protected override render({ itemListFirst, item, buyItem: [product], vipExp, state }: Told): void {
    const { ui, isDaily } = this;
    const isBought = isDaily ? state !== UNSOLD : state === HELD;
    ui.txtExp.text = vipExp > 0 ? LangManager.getLangArg('+{1}VIP经验', [vipExp]) : '';
    ui.boxFirst.visible = itemListFirst.length > 0 && !(isBought && isDaily);
    ui.rewardsFirst.line.setLRIcons([{ itemID: itemListFirst[0]?.id }], !isBought);
    ui.rewardsFirst.show(itemListFirst);
    ui.boxDaily.visible = item.length > 0;
    ui.rewardsDaily.show(item, state === HELD);
    ui.pay.visible = product !== undefined && !(isBought && isDaily);
    if (product) ui.pay.show(product, isBought);
    ui.claim.visible = isBought && isDaily;
    ui.claim.show(state === READY ? ClaimState.READY : ClaimState.TAKEN, () => this.take());
  }
}

const { PANEL_ID_90, PANEL_ID_158, PANEL_ID_207, PANEL_ID_516, PANEL_ID_3069, PANEL_ID_3074, PANEL_ID_6001 } = PanelDefine;

/** If two cards have the same event, the first one here gets the answer. */
const order = [PANEL_ID_158, PANEL_ID_3074, PANEL_ID_207, PANEL_ID_90, PANEL_ID_3069, PANEL_ID_516, PANEL_ID_6001];
const cardOf = (id: number) => order.map(panelID => PanelManager.getPanel(panelID) as CardPage).find(card => card?.actID === id);

hear('GC_LIFE_QUERY', told => cardOf(told.id)?.tell(told));
hear('GC_ABS_ACT_GET', ({ id }) => cardOf(id)?.taken());

/** Registers a card under its numbers. */
export function enterCard(card: CardPage, numbers: number[]): void {
  enterPage(card, numbers, {}, panelID => TequanMainPanel.instance.show(panelID));
}
