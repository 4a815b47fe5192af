import { LangManager, Utils } from '../../../core';
import { Handler, type Row, view } from '../../../engine';
import { askOnce, hear, type ItemData, Msg, type NdCustomNet, type ServerFields } from '../../../net';
import { CenterBroadcast, countdown, GridType, type RapidScrollView, rapidList, signals } from '../../../ui';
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
        ItemGift: (row, gift: NdCustomNet) => this.drawGift(row, gift),
        ItemButton: ({ pay, txtSellOut }, gift) => {
          const isSold = gift.state === SOLD;
          const [product] = gift.buyItem;
          txtSellOut.visible = isSold;
          pay.visible = !isSold;
          pay.show(product ?? null, false, () => (product ? this.onClickBuy(gift) : this.onClickGet(gift)));
        },
      },
    );
  }

  override onShow(): void {
    const { txtTitle, txtTime } = this.ui;
    txtTitle.text = this.data?.name ?? '';
    countdown(txtTime, Date.now() + this.leftTimeValue * 1000, { words: '剩余时间：{1}', over: null });
    super.onShow();
  }

  protected override render({ giftList }: Told): void {
    const left = ({ limitCnt, nowCnt }: NdCustomNet) => limitCnt - nowCnt;
    this.gifts.updateView([...giftList].sort((a, b) => left(b) - left(a)));
  }

  /** What is always in it stands first, then what the player chooses. */
  private drawGift(row: GiftRow, gift: NdCustomNet): void {
    const { fixed, name, limitCnt, state } = gift;
    const isSold = state === SOLD;
    row.txtName.text = name;
    const limit = limitCnt === 0 ? Utils.font('0', signals().bad, 22) : limitCnt;
    row.txtCnt.innerHTML = isSold ? '' : LangManager.getLangArg('限购：{1}', [limit]);
    const choices = choicesOf(gift);
    for (let i = 0; i < CELLS; i++) {
      const choice = choices[i - fixed.length];
      const item: ItemData | undefined = fixed[i] ?? choice?.stored;
      const cell = row[`grid${i}`];
      const isOpen = choice !== undefined && !isSold;
      row[`box${i}`].visible = item !== undefined || isOpen;
      row[`imgChange${i}`].visible = isOpen && item !== undefined;
      row[`imgJia${i}`].visible = i === fixed.length && i > 0 && choice !== undefined;
      cell.setType(isOpen ? GridType.ITEM2 : GridType.ITEM1);
      cell.setItemData(item);
      if (!item) cell.setIcon(EMPTY);
      cell.setClick(isOpen ? new Handler(this, this.openSelectPanel, [gift]) : null);
    }
  }

  private onClickBuy(gift: NdCustomNet): void {
    const [choice] = choicesOf(gift);
    if (choice && !choice.stored) CenterBroadcast.show(LangManager.getLang('暂未选择购买商品'));
    else features.ShopDefine?.payItem(gift.buyItem[0]);
  }

  private onClickGet({ id }: NdCustomNet): void {
    askOnce('GC_ABS_ND_CUSTOM_QUERY', () => Msg.CG_ABS_ND_CUSTOM_GET(id, this.actID));
  }

  private openSelectPanel(gift: NdCustomNet): void {
    GiftSelectPanel.instance.show(gift, this.actID);
  }

  /** Asks for the gifts again. */
  updateInfo(): void {
    if (this.inStage()) this.ask();
  }
}

const page = KFSelectGiftPanel.instance;
enterPage(page, [ownPages.customGifts], { GC_ABS_ND_CUSTOM_QUERY: told => page.tell(told) });

hear('GC_ABS_ND_CUSTOM_SELECT', ({ ret }) => {
  if (ret === 0) return;
  GiftSelectPanel.instance.close();
  page.updateInfo();
});
