/*
 * Lists the gifts of an event and lets the player fill, buy or claim them. An answer from the
 * server goes through tell to render, which sorts the gifts, and the row renderers then draw the
 * contents and the button of each. Filling happens in GiftSelectPanel; once a choice is accepted
 * the page asks for the gifts again, because the rows show what the server has stored, not what
 * was clicked.
 */
import { LangManager, Utils } from '../../../core';
import { Handler, type Row, view } from '../../../engine';
import { askOnce, hear, type ItemData, Msg, type NdCustomNet, type ServerFields } from '../../../net';
import { CenterBroadcast, ClaimState, countdown, GridType, type RapidScrollView, rapidList, signals } from '../../../ui';
import { features } from '../../features';
import { EventPage, enterPage } from '../EventPage';
import { ownPages } from '../numbers';
import { GiftSelectPanel } from './GiftSelectPanel';
import { choicesOf, EMPTY, SOLD } from './slots';

type Told = ServerFields['GC_ABS_ND_CUSTOM_QUERY'];
type GiftRow = Row<'yuying/kaifu/KFSelectGiftPanel', 'itemGift'>['ItemGift'];

const CELLS = 6;

/** Gifts that the player fills himself, at least in part, before he buys them. */
export class KFSelectGiftPanel extends EventPage<Told> {
  static readonly instance = new KFSelectGiftPanel();
  uiClass = view('yuying/kaifu/KFSelectGiftPanel');
  private gifts!: RapidScrollView<NdCustomNet>;

  override onFirst(): void {
    this.gifts = rapidList(
      this.ui.panelGifts,
      { spacingY: 8 },
      {
        ItemGift: (row, gift: NdCustomNet) => this.onRender(row, gift),
        ItemButton: ({ pay, txtSellOut }, gift) => {
          const isSold = gift.state === SOLD;
          // An empty buyItem marks a free gift: the button then gets null for a product, and a
          // click claims the gift instead of paying.
          const [product] = gift.buyItem;
          txtSellOut.visible = isSold;
          pay.visible = !isSold;
          pay.show(product ?? null, false, () => (product ? this.onClickBuy(gift) : this.onClickGet(gift)));
        },
      },
    );
  }

  override onShow(): void {
    this.ui.txtTitle.text = this.data?.name ?? '';
    this.onTime();
    super.onShow();
  }

  GC_ABS_ND_CUSTOM_QUERY(giftList: NdCustomNet[]): void {
    this.tell({ giftList });
  }

  /** Counts down from what was left when the page opened. */
  onTime(): void {
    // leftTimeValue is in seconds and the clock in milliseconds: 90 left gives an end 90,000 ms
    // from now.
    countdown(this.ui.txtTime, Date.now() + this.leftTimeValue * 1000, { words: '剩余时间：{1}', over: null });
  }

  /** Those that are free. */
  protected override claims({ giftList }: Told) {
    // A gift with a product to buy never counts as a claim, whatever its state.
    return giftList
      .filter(({ buyItem }) => buyItem.length === 0)
      .map(({ id, state, fixed, one, two, three }) => ({
        id,
        state: state === SOLD ? ClaimState.TAKEN : ClaimState.READY,
        items: [...fixed, ...one, ...two, ...three],
      }));
  }

  protected override render({ giftList }: Told): void {
    const left = ({ limitCnt, nowCnt }: NdCustomNet) => limitCnt - nowCnt;
    // Gifts that can be had most often come first: a limit of 5 with 2 taken leaves 3 and stands
    // above a limit of 1 with 1 taken. Equal ones keep the server's order. The copy is needed
    // because sort would reorder the list in the stored answer.
    this.gifts.updateView([...giftList].sort((a, b) => left(b) - left(a)));
  }

  /** What is always in it stands first, then what the player chooses. */
  onRender(row: GiftRow, gift: NdCustomNet): void {
    const { fixed, name, limitCnt, state } = gift;
    const isSold = state === SOLD;
    row.txtName.text = name;
    const limit = limitCnt === 0 ? Utils.font('0', signals().bad, 22) : limitCnt;
    row.txtCnt.innerHTML = isSold ? '' : LangManager.getLangArg('限购：{1}', [limit]);
    const choices = choicesOf(gift);
    for (let i = 0; i < CELLS; i++) {
      // The choices follow the fixed items. With 2 fixed items and 2 choices, cells 0 and 1 are
      // fixed, 2 and 3 take choices 0 and 1, and 4 and 5 find nothing and are hidden. For the
      // fixed cells the index is negative and gives undefined.
      const choice = choices[i - fixed.length];
      const item: ItemData | undefined = fixed[i] ?? choice?.stored;
      const cell = row[`grid${i}`];
      const isOpen = choice !== undefined && !isSold;
      // An empty place is shown only as long as it can be filled; once the gift is sold it
      // disappears.
      row[`box${i}`].visible = item !== undefined || isOpen;
      row[`imgChange${i}`].visible = isOpen && item !== undefined;
      // The plus joins the fixed part to the first choice, so it is left out where the choices
      // begin at cell 0 and nothing stands before them.
      row[`imgJia${i}`].visible = i === fixed.length && i > 0 && choice !== undefined;
      cell.setType(isOpen ? GridType.ITEM2 : GridType.ITEM1);
      cell.setItemData(item);
      if (!item) cell.setIcon(EMPTY);
      cell.setClick(isOpen ? new Handler(this, this.openSelectPanel, [gift]) : null);
    }
  }

  onClickBuy(gift: NdCustomNet): void {
    const [product] = gift.buyItem;
    const [choice] = choicesOf(gift);
    if (!product) return;
    if (choice && !choice.stored) CenterBroadcast.show(LangManager.getLang('暂未选择购买商品'));
    else features.ShopDefine?.payItem(product);
  }

  onClickGet({ id, buyItem }: NdCustomNet): void {
    // What has a price can't be claimed through this call.
    if (buyItem.length > 0) return;
    askOnce('GC_ABS_ND_CUSTOM_QUERY', () => Msg.CG_ABS_ND_CUSTOM_GET(id, this.actID));
  }

  openSelectPanel(gift: NdCustomNet): void {
    // A gift that is sold keeps its contents, so the dialog doesn't open for it.
    if (gift.state !== SOLD) GiftSelectPanel.instance.show(gift, this.actID);
  }

  /** Asks for the gifts again. */
  updateInfo(): void {
    if (this.inStage()) this.ask();
  }
}

const page = KFSelectGiftPanel.instance;
enterPage(page, [ownPages.customGifts], { GC_ABS_ND_CUSTOM_QUERY: ({ giftList }) => page.GC_ABS_ND_CUSTOM_QUERY(giftList) });

// The dialog deals with the answer first and closes itself unless ret is 0. Only then are the
// gifts asked for again; at 0 nothing has changed and the dialog stays open.
hear('GC_ABS_ND_CUSTOM_SELECT', ({ ret }) => {
  GiftSelectPanel.instance.GC_ABS_ND_CUSTOM_SELECT(ret);
  if (ret !== 0) page.updateInfo();
});
