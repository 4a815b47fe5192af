import { GameEvent, GameEventManager, LangManager, Utils } from '../../core';
import { Event, registerNode, timer, view } from '../../engine';
import { askOnce, GetWayBuy, GetWayCard, GetWayNomal, type GetWayShop, type ItemData, Msg } from '../../net';
import {
  Alert,
  BagData,
  CenterBroadcast,
  CommonGetPanel,
  Grid,
  GridLogic,
  MoneyItem,
  PanelManager,
  signals,
  UIManager,
  Widget,
} from '../../ui';
import { BuildingOp } from '../city/operations';
import { features } from '../features';
import { CommonShopBuyPanel } from './CommonShopBuyPanel';

type Way = GetWayNomal | GetWayBuy | GetWayCard | GetWayShop;

/** Boxes of a product, each as much as the city makes in an hour. */
const HOURLY_BOX = 962;
/** Boxes of which only a product that the city makes can be taken. */
const PRODUCT_BOX = 961;
/** A card that is used without asking how many. */
const AT_ONCE = 2;

/** How wide the texts are beside two buttons, and beside one. */
const NARROW = 212;
const WIDE = 336;

const DIAMONDS = 'res/image/com/common/icon_zuanshi.png';

/** One way to get what is missing: a place to go to, a purchase, something in the bag, or an offer of a shop. */
export class GetItem extends view('tip/GetItem', Widget) {
  private way!: Way;

  constructor() {
    super();
    this.grid.setType(Grid.GRID_TYPE1);
    this.btnGo.on(Event.CLICK, this, this.go);
    this.btnBuyUse.on(Event.CLICK, this, this.buy, [false]);
    this.btnQuickBuy.on(Event.CLICK, this, this.buy, [true]);
    this.btnUse.on(Event.CLICK, this, this.use);
    this.btnQuickUse.on(Event.CLICK, this, this.useMissing);
    this.btnBuy.on(Event.CLICK, this, this.buyOffer);
  }

  setData(way: Way): void {
    this.way = way;
    const isCard = way instanceof GetWayCard;
    const isPurchase = way instanceof GetWayBuy;
    const isPlace = way instanceof GetWayNomal;
    this.imgIcon.visible = !isCard;
    this.grid.visible = this.txtHave.visible = this.btnUse.visible = isCard;
    this.btnBuyUse.visible = isPurchase;
    this.boxQuickBuy.visible = isPurchase && missing() > 0;
    this.btnGo.visible = isPlace;
    this.btnBuy.visible = !isCard && !isPurchase && !isPlace;
    this.boxPrice.visible = isPurchase || this.btnBuy.visible;
    this.btnQuickUse.visible = false;
    if (isCard) this.showCard(way);
    else if (isPurchase) this.showPurchase(way);
    else this.showPlace(way);
    const hasQuickWay = this.boxQuickBuy.visible || this.btnQuickUse.visible;
    for (const text of [this.txtName, this.txtDesc]) text.width = hasQuickWay ? NARROW : WIDE;
  }

  /** A screen or a shop. */
  private showPlace(way: GetWayNomal | GetWayShop): void {
    this.describe(way.name, way.desc);
    Utils.loadImage(this.imgIcon, `res/image/com/commonpanel/getWayIcon/${way.icon}.png`);
    if (way instanceof GetWayNomal) return;
    Utils.setItemIcon(this.imgPrice, way.item.needItemID);
    this.txtPrice.text = way.item.price;
  }

  private showPurchase({ name, desc, icon, price }: GetWayBuy): void {
    this.describe(name, desc);
    Utils.setItemIcon(this.imgIcon, icon);
    this.imgPrice.skin = this.imgQuickPrice.skin = DIAMONDS;
    this.txtPrice.text = price;
    const times = this.timesMissing();
    const isAffordable = MoneyItem.getValue(MoneyItem.ZUANSHI) >= times * price;
    this.txtQuickCnt.text = LangManager.getLangArg('补齐x{1}', [times]);
    this.txtQuickPrice.text = Utils.formatNumber(times * price);
    this.txtQuickPrice.color = signals()[isAffordable ? 'good' : 'bad'];
    this.btnQuickBuy.disabled = !isAffordable;
  }

  private showCard(way: GetWayCard): void {
    const { item } = way;
    const owned = BagData.getCountByID(item.id);
    const useful = this.cardsUseful(way);
    this.describe(item.name, item.desc1);
    this.grid.setItemData(item);
    this.txtHave.text = LangManager.getLangArg('拥有:{1}', [Utils.formatNumber(owned)]);
    this.btnUse.disabled = owned === 0;
    // Only a look: the box can still be opened for another product.
    this.btnUse.gray = (item.id === HOURLY_BOX || item.id === PRODUCT_BOX) && speed() === 0;
    this.btnQuickUse.visible = useful > 0;
    this.txtQuickUse.text = LangManager.getLangArg('使用{1}个', [useful]);
  }

  private describe(name: string, desc: string): void {
    this.txtName.text = name;
    this.txtDesc.text = desc;
  }

  private timesMissing(): number {
    return Math.ceil(missing() / (this.way as GetWayBuy).num);
  }

  /** How many cards cover the need, as far as there are any. */
  private cardsUseful({ type, value, item }: GetWayCard): number {
    const owned = BagData.getCountByID(item.id);
    const needed = wanted();
    if (item.id === HOURLY_BOX) {
      if (!needed) return Math.min(owned, 1);
      return speed() > 0 ? Math.min(owned, Math.ceil(missing() / (speed() * 3600))) : 0;
    }
    return type === AT_ONCE && needed ? Math.min(owned, Math.ceil(missing() / value), item.useMax) : 0;
  }

  private go(): void {
    const { panel, arg } = this.way as GetWayNomal;
    // Whoever cannot go there yet stays where he is.
    if (!PanelManager.isOpen(panel)) return;
    UIManager.enterCity();
    timer.after(1, GetItem, () => GameEventManager.event(GameEvent.OPEN_TUJIN, [panel, arg]));
  }

  private buy(allMissing: boolean): void {
    const { id, price } = this.way as GetWayBuy;
    const times = allMissing ? this.timesMissing() : 1;
    Alert.show(LangManager.getLangArg('是否花费{1}元宝购买并使用此道具？', [times * price]), answer => {
      if (answer !== Alert.CONFIRM) return;
      Msg.CG_ITEM_GETWAY_BUY(id, times);
      CommonGetPanel.instance.close();
    });
  }

  private buyOffer(): void {
    CommonShopBuyPanel.instance.show(this.way as GetWayShop);
  }

  private use(): void {
    const { type, item } = this.way as GetWayCard;
    if (type === AT_ONCE) askOnce('GC_ITEM_BAG_CHANGE', () => Msg.CG_ITEM_USE(item.id, 1));
    else if (features.BagUsePanel) features.BagUsePanel.show(GridLogic.create(item)!);
    else CenterBroadcast.notYet();
  }

  private useMissing(): void {
    const way = this.way as GetWayCard;
    const count = this.cardsUseful(way);
    const isBox = way.item.id === HOURLY_BOX;
    const use = () => {
      if (isBox) Msg.CG_BOX_GET_ITEM(HOURLY_BOX, wanted()?.id ?? 0, count);
      else Msg.CG_ITEM_USE(way.item.id, count);
    };
    // Before the bag has changed, a second tap would use as many again.
    if (count <= 0 || !askOnce('GC_ITEM_BAG_CHANGE', use) || !isBox) return;
    const building = features.BuildInfoPanel;
    if (!building?.inStage() || !building.ui.boxUpLevel.visible) return;
    // It was for the next level that the player was short.
    CommonGetPanel.instance.close();
    Msg.CG_BUSINESS_OP(building.buildingInfo.id, BuildingOp.LEVEL_UP, '');
  }
}

/** What the dialog is about at the moment. */
function wanted(): ItemData | undefined {
  const { itemList, curIndex } = CommonGetPanel.instance;
  return itemList[curIndex];
}

/** How much of it the player lacks; 0 or less where he has enough. */
function missing(): number {
  const { needBuyCnt, curIndex } = CommonGetPanel.instance;
  return needBuyCnt[curIndex] ?? 1;
}

/** How much of it the city makes in a second. */
function speed(): number {
  return features.ProductManager?.getSpeedByIcon(wanted()?.icon ?? 0) ?? 0;
}

registerNode('tip/GetItem', GetItem);

declare global {
  interface SceneClasses {
    'tip/GetItem': GetItem;
  }
}
