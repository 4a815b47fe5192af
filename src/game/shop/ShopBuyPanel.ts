/*
 * Shows one article and buys it, either from an ordinary shop or from a market of the world war.
 * `show` stores the article and where it comes from, and `onShow` draws its description and its
 * buttons. A tap goes through `act` to `buy`, which picks the kind of confirmation. The dialog
 * closes by itself on the answer for its own shop, or earlier where nothing is left to wait for.
 */
import { ItemDefine, LangManager } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, type Equip, type GOODS, type ItemData, Msg, ShopItemNet } from '../../net';
import { Alert, CenterBroadcast, CommonBuyPanel, Grid, heldOf, Panel } from '../../ui';
import { features } from '../features';
import { gearBonus } from '../tip/bonuses';
import { currencyName } from './currencyName';

const { ITEM_GOLD, ITEM_ZUANSHI } = ItemDefine;

/** Items of three stars have no hero to show. */
const WITHOUT_HERO = 3;

/** Between two buttons, as far as there is room. */
const GAP = 67;

/** One thing on sale, with what is to be known of it. */
export class ShopBuyPanel extends Panel {
  static readonly instance = new ShopBuyPanel();
  uiClass = view('shop/ShopBuyPanel');

  /**
   * These three also serve as positions in the list of button labels, so the numbers and that list
   * have to change together.
   */
  readonly BUY = 0;
  readonly DETAIL = 1;
  readonly YULAN = 2;

  private data!: GOODS | ShopItemNet;
  private shopType = 0;
  private arg: readonly number[] = [];
  private itemData!: ItemData;

  /** Of a market in the world war `shopType` is the number of the market, and `arg` holds the place in its list. */
  show(data: GOODS | ShopItemNet, shopType: number, arg: readonly number[] = []): void {
    this.data = data;
    this.shopType = shopType;
    this.arg = arg;
    // The two sources keep the item under different names; from here on the drawing code need not
    // tell them apart.
    this.itemData = data instanceof ShopItemNet ? data.item : data.itemData;
    this.openAnew();
  }

  GC_SHOP_BUY(shopType: number, _item: ItemData): void {
    // An answer for another shop leaves the dialog open.
    if (this.inStage() && shopType === this.shopType) this.close();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.grid.setType(Grid.GRID_TYPE2 + Grid.GRID_TYPE3 + Grid.GRID_TYPE4 + Grid.GRID_TYPE8);
  }

  override onShow(): void {
    const { ui, itemData } = this;
    const isEquip = itemData.mainType === ItemDefine.MAINTYPE_EQUIP;
    ui.grid.setItemData(itemData);
    ui.grid.setCount(itemData.cnt);
    ui.txtName.text = itemData.name;
    ui.boxItem.visible = !isEquip;
    ui.boxEquip.visible = isEquip;
    if (isEquip) this.showEquip(itemData.equip[0]);
    else ui.txtDesc.innerHTML = LangManager.getLang(itemData.desc2 || itemData.desc1);
    this.showButtons();
  }

  /**
   * Copes with an item of gear that carries no equipment data: the attributes are emptied and the
   * set lines hidden, so nothing stays from the article shown before.
   */
  private showEquip(equip: Equip | undefined): void {
    const { attrs, txtSuit, suitAttrs } = this.ui;
    const bonus = equip ? gearBonus(equip) : null;
    attrs.setAttrs(equip?.attr ?? []);
    txtSuit.visible = suitAttrs.visible = bonus !== null;
    txtSuit.text = bonus?.title ?? '';
    suitAttrs.setLines(bonus?.lines ?? []);
  }

  private showButtons(): void {
    const { opflag, suipian } = this.itemData;
    // `opflag` holds one permission per bit: with `bit` 3 the mask is 8, and a flag of 12 allows
    // it.
    const can = (bit: number) => (opflag & (1 << bit)) !== 0;
    // An item without an entry in `suipian` passes this test as well; just an entry with three
    // stars rules the details out.
    const hasHero = suipian[0]?.star !== WITHOUT_HERO;
    // Buying stands last and has no condition, so there is at least one button.
    const kinds = [
      ...(can(ItemDefine.ITEM_OP_DETAIL) && hasHero ? [this.DETAIL] : []),
      ...(can(ItemDefine.ITEM_OP_YULAN) ? [this.YULAN] : []),
      this.BUY,
    ];
    const { boxButtons, btnFirst, btnSecond, btnThird } = this.ui;
    const places = [btnFirst, btnSecond, btnThird];
    const { width } = btnThird;
    // Takes 67 if the row has room, and otherwise half of what is left. Two buttons of 166 leave
    // 244 of 576, so 67 holds; three leave 78, which gives 39.
    const gap = Math.min(GAP, (boxButtons.width - width * kinds.length) / 2);
    // Centres the group: two buttons with their gap take 399 of 576 and start at 88.5, while three
    // fill the row and start at 0.
    const left = (boxButtons.width - width * kinds.length - gap * (kinds.length - 1)) / 2;
    // Fills the places from the right. With two kinds `at` runs through -1, 0 and 1, so the first
    // button finds no kind and is hidden.
    places.forEach((button, i) => {
      // The last place is that of buying.
      const at = i - places.length + kinds.length;
      const kind = kinds[at];
      button.visible = kind !== undefined;
      if (!button.visible) return;
      // `x` refers to the origin of the button, so the origin is added to the left edge.
      button.x = left + at * (width + gap) + button.originX;
      button.label = ['购买', '详情', '预览'][kind];
      button.on(Event.CLICK, this, this.act, [kind]);
    });
  }

  private act(kind: number): void {
    const { id } = this.itemData;
    if (kind === this.BUY) this.buy();
    else if (kind === this.YULAN) Msg.CG_SUIPIAN_HERO_SUMMON_QUERY(id);
    else {
      // The details take over from this dialog, while the preview above leaves it open.
      Msg.CG_SUIPIAN_HERO_QUERY(id);
      this.close();
    }
  }

  private buy(): void {
    // Takes the cases in turn. With a limit of 5, five bought means sold out and two bought leads
    // to the question how many; a limit of 1 not yet used, or of 0, leads to a plain confirmation
    // for one piece.
    const { data, shopType, arg } = this;
    // Nothing is confirmed there: a second tap would buy a second one.
    if (data instanceof ShopItemNet) askOnce('GC_WORLDWAR_SHOP_BUY', () => Msg.CG_WORLDWAR_SHOP_BUY(shopType, arg[0]));
    else if (data.maxCanBuy > 0 && data.nowBuy >= data.maxCanBuy) CenterBroadcast.show(LangManager.getLang('已售罄'));
    else if (data.maxCanBuy > 1) this.askHowMany(data);
    else
      Alert.show(LangManager.getLang('是否确认兑换？'), answer => {
        if (answer === Alert.CONFIRM) this.buyOne(data);
      });
  }

  private askHowMany({ needItemID: id, price, nowBuy, maxCanBuy, itemIndex, itemData }: GOODS): void {
    // Kept for the callback, which runs later, when the panel may already show an article of
    // another shop.
    const { shopType } = this;
    const buy = (count: number) => Msg.CG_SHOP_BUY(shopType, itemData.id, itemIndex, count);
    // Caps the choice at what is left: a limit of 5 with 2 bought allows 3.
    CommonBuyPanel.instance.setMaxCnt(maxCanBuy - nowBuy);
    CommonBuyPanel.instance.show(itemData, `res/image/com/equipment/${id}.png`, price, heldOf({ id }), buy);
  }

  /** For gold and diamonds the dialog waits for the answer. */
  private buyOne({ needItemID: id, price, itemIndex, itemData }: GOODS): void {
    const isMoney = id === ITEM_GOLD || id === ITEM_ZUANSHI;
    // Checks the purse for gold and diamonds alone; in other currencies the request goes out
    // whatever is held.
    const isShort = isMoney && price > heldOf({ id });
    if (isShort) CenterBroadcast.show(LangManager.getLangArg('{1}不足', [currencyName(id)]));
    else Msg.CG_SHOP_BUY(this.shopType, itemData.id, itemIndex, 1);
    // With enough gold the dialog stays until `GC_SHOP_BUY` closes it. When money is short no
    // answer will come, so it closes here.
    if (isShort || !isMoney) this.close();
  }
}

declare global {
  interface Features {
    ShopBuyPanel: ShopBuyPanel;
  }
}

features.ShopBuyPanel = ShopBuyPanel.instance;
