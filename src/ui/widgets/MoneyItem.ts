/*
 * Shows the amount of one currency beside its icon and leads to more of it at a tap. Setting a
 * type builds the view once, picks the icon and reads the amount; a bar can instead be given a
 * picture and a text of its own. A bar enters a static list when constructed and leaves it when
 * destroyed, and the static update methods go through that list. Changes in the bag come in by the
 * subscription near the end. A tap on the icon or the button looks up the type in a table of ways
 * to get more.
 */
import { features, GameEvent, GameEventManager, Hero, ItemDefine, RoleAttr, Utils, YunyingDefine } from '../../core';
import { Box, Event, registerNode, view } from '../../engine';
import { Msg } from '../../net';
import { BagData } from '../items';
import { CenterBroadcast } from '../notices/CenterBroadcast';
import { PanelDefine } from '../PanelDefine';
import { PanelManager } from '../PanelManager';
import { addArea, widenBar } from './AmountBar';
import { Widget } from './Widget';

const BarView = view('component/MoneyItem', Widget);

/** The bar of one currency: it knows the amount, and where there is more. */
export class MoneyItem extends Box {
  // Diamonds and gold are attributes of the player, the others items.
  static readonly ZUANSHI = RoleAttr.ZUANSHI;
  static readonly JINBI = RoleAttr.JINBI;
  static readonly ZILUOLAN = ItemDefine.ITEM_ZILUOLAN;
  static readonly YINHUN = ItemDefine.ITEM_YINGHUN;
  static readonly JINJIEGUO = ItemDefine.ITEM_JINJIEGUO;
  static readonly SHOULINGDAN = ItemDefine.ITEM_SHOULINGDAN;
  static readonly UNIONCOIN = ItemDefine.ITEM_UNION_COIN;
  static readonly QIYUANDENG = ItemDefine.ITEM_QIYUANDENG;
  static readonly ZHAOJINLIN = ItemDefine.ITEM_ZHAOJINLIN;
  static readonly SHENJIANGLING = ItemDefine.ITEM_SHENJIANGLING;
  static readonly SHENBING = ItemDefine.ITEM_SHENBING;
  static readonly HONGNI = ItemDefine.ITEM_HONGNI;
  static readonly SHENGLINGJZ = ItemDefine.ITEM_SHENGLINGJZ;
  static readonly SHENGLINGTM = ItemDefine.ITEM_SHENGLINGTM;
  static readonly TIANSHU = ItemDefine.ITEM_TIANSHU;
  static readonly SHUIJING = ItemDefine.ITEM_SHUIJING_UPLEVEL_ID;
  static readonly JUXIANQI = ItemDefine.ITEM_JUXIANQI;
  static readonly DIANJI = ItemDefine.ITEM_DIANJI;
  static readonly SPEEDCARD = ItemDefine.ITEM_SPEEDCARD;
  static readonly ZHUNATOU = ItemDefine.ITEM_ZHUNATOU;
  static readonly SHIKONGCHIP = ItemDefine.ITEM_SHIKONGCHIP;

  /** All there are. */
  static readonly list = new Set<MoneyItem>();

  /** Made with the first type or icon. */
  ui!: InstanceType<typeof BarView>;
  /** Runs at a tap on the bar itself. */
  bgClkFn: (() => void) | null = null;
  /**
   * 0 means no currency: `update` then leaves the text alone, so what `setIcon` wrote on such a
   * bar stays.
   */
  private _type = 0;
  private onAdd: (() => void) | null = null;

  constructor() {
    super();
    MoneyItem.list.add(this);
  }

  /** After a lost connection the bag comes as a whole, which is no change. */
  protected override onStaged(): void {
    super.onStaged();
    this.update();
  }

  protected override onDestroyed(): void {
    super.onDestroyed();
    // Otherwise the static list would keep the bar in memory, and updates would still write to its
    // destroyed nodes.
    MoneyItem.list.delete(this);
  }

  static getValue(type: number): number {
    // Attribute keys and item ids share this one parameter, so these two must be tested before the
    // number is taken for an item id.
    if (type === MoneyItem.ZUANSHI || type === MoneyItem.JINBI) return Hero.getAttr(type);
    return type === MoneyItem.ZILUOLAN ? (features.FiefPanel?.violet ?? 0) : BagData.getCountByID(type);
  }

  static getValueByItemId(id: number): number {
    return MoneyItem.getValue(id);
  }

  /** Diamonds or gold have changed. */
  static attrUpdate(): void {
    // The bars are refreshed before the event goes out, so its listeners find them up to date.
    for (const bar of MoneyItem.list) bar.update();
    GameEventManager.event(GameEvent.UPDATE_MONEY);
  }

  static updateType(type: number): void {
    // Touches just the bars of this type and sends no `UPDATE_MONEY`, unlike `attrUpdate`.
    for (const bar of MoneyItem.list) if (bar._type === type) bar.update();
  }

  /** The bag has changed. */
  static itemUpdate(_itemID: number): void {
    // The id is ignored: one changed item refreshes the bars of every type and sends the event
    // too.
    MoneyItem.attrUpdate();
  }

  /** The type by its name, for scenes. */
  set currency(name: Currency) {
    this.setType(MoneyItem[name]);
  }

  /** `uiClass` is another view with the same nodes, for a bar that has none yet. */
  setType(type: number, uiClass = BarView): void {
    this.build(uiClass);
    this._type = type;
    // Diamonds and gold are attribute keys, for which `icons` holds the matching item; any other
    // type is itself the item id.
    Utils.setItemIcon(this.ui.icon, icons[type] ?? type);
    if (withoutMore.has(type)) this.hideAdd(false);
    this.update();
  }

  getType(): number {
    return this._type;
  }

  update(): void {
    if (this._type) this.ui.txtMoney.text = Utils.formatNumber(MoneyItem.getValue(this._type) || 0);
  }

  /** Shows what is no currency. */
  setIcon(picture: string, text: string | number, onAdd: (() => void) | null = null): void {
    this.build();
    this.ui.txtMoney.text = text;
    Utils.loadImage(this.ui.icon, picture);
    this.onAdd = onAdd;
    // Without a handler the button is hidden, and `getMore` then ignores taps on the icon as well.
    this.hideAdd(onAdd !== null);
  }

  setFontStyle(fontSize: number, color: string, strokeColor: string, stroke: number): void {
    // Needs the view, so `setType` or `setIcon` must have run first; the same holds for the other
    // methods that change its look.
    this.ui.txtMoney.fontSize = fontSize;
    this.ui.txtMoney.color = color;
    this.ui.txtMoney.strokeColor = strokeColor;
    this.ui.txtMoney.stroke = stroke;
    this.ui.txtMoney.italic = false;
  }

  setIconWHP(width: number, height: number, x = 12, y = 0): void {
    this.ui.icon.width = width;
    this.ui.icon.height = height;
    this.ui.icon.x = x;
    this.ui.icon.y = y;
  }

  /** Shows the button when `visible`. */
  hideAdd(visible: boolean): void {
    this.ui.btnAdd.visible = visible;
  }

  setBgWidth(width = 149): void {
    widenBar(this.ui, width);
  }

  showBlankBg(): void {
    this.showBg('res/image/com/common/blank.png');
  }

  showBg(picture?: string): void {
    if (picture) this.ui.bg.skin = picture;
  }

  private build(uiClass = BarView): void {
    // A second call keeps the first view and its listeners, whatever class it is given.
    if (this.ui) return;
    this.ui = this.addChild(new uiClass());
    const { bg, icon, btnAdd } = this.ui;
    btnAdd.hitArea = addArea;
    // The field is read at the tap, so it may be set or replaced at any time.
    bg.on(Event.CLICK, this, () => this.bgClkFn?.());
    icon.on(Event.CLICK, this, this.getMore);
    btnAdd.on(Event.CLICK, this, this.getMore);
  }

  private getMore(): void {
    // The icon listens as well, and must do nothing where the button is hidden.
    if (!this.ui.btnAdd.visible) return;
    // A handler from `setIcon` comes first, then the entry for the type, then the general list of
    // ways.
    const getMore = this.onAdd ?? sources[this._type] ?? ItemDefine.CG_ITEM_PATH;
    getMore(this._type);
  }
}

/**
 * Keeps the names without small letters, so that `list` or `getValue` can't be given as a
 * currency.
 */
type Currency = keyof typeof MoneyItem & Uppercase<string>;

/**
 * The tables below use the class's static fields as keys, so they have to come after the class;
 * its methods read them only when called.
 */
const M = MoneyItem;

const icons: Record<number, number> = { [M.ZUANSHI]: ItemDefine.ITEM_ZUANSHI, [M.JINBI]: ItemDefine.ITEM_GOLD };

const withoutMore = new Set<number>([
  ...[M.JINBI, M.SHENJIANGLING, M.SHENBING, M.HONGNI, M.SHENGLINGJZ],
  ...[M.SHENGLINGTM, M.TIANSHU, M.SHUIJING, M.JUXIANQI, M.DIANJI],
]);

/** The server's answer opens the screen that sells them. */
function buyDiamonds(): void {
  const shop = PanelManager.getPanel(PanelDefine.PANEL_ID_99);
  if (shop) shop.request(() => Msg.CG_YUNYING_GROUP_LIST(PanelDefine.PANEL_ID_99));
  else CenterBroadcast.notYet();
}

/** The screen of resource packs, which one edition does not have. */
const pack = (tab: number) => (type: number) => {
  // The edition is checked at the tap: there `tab` is unused and the ways to get the item are
  // shown instead.
  if (Utils.isDLMT()) waysTo(type);
  else if (features.ResourceLBPanel) features.ResourceLBPanel.show(tab);
  else CenterBroadcast.notYet();
};
const waysTo = (type: number) => ItemDefine.CG_ITEM_PATH(type, 1);

/** Of all others the ways to get them are shown. */
const sources: Record<number, (type: number) => void> = {
  [M.ZUANSHI]: buyDiamonds,
  [M.ZILUOLAN]: () => Msg.CG_GARDEN_BUY_VIOLET_QUERY(),
  [M.YINHUN]: pack(YunyingDefine.SPECIFIC_TYPE1),
  [M.JINJIEGUO]: pack(YunyingDefine.SPECIFIC_TYPE2),
  [M.SHOULINGDAN]: pack(YunyingDefine.SPECIFIC_TYPE3),
  [M.UNIONCOIN]: pack(YunyingDefine.SPECIFIC_TYPE5),
  [M.QIYUANDENG]: waysTo,
};

// Subscribed once for the whole class, not per bar, so no bar has to unsubscribe.
BagData.changes.on(Event.CHANGE, MoneyItem, MoneyItem.itemUpdate);
registerNode('MoneyItem', MoneyItem);

declare global {
  interface SceneClasses {
    MoneyItem: MoneyItem;
  }
}
