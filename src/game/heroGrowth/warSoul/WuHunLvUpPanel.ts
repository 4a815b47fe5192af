/*
 * Shows the level, bonuses and price of a war soul and sends the order to raise it. ask sends the
 * query; the answer lands in GC_WUHUN_LV_QUERY, which keeps it in fields and calls showAnswer, and
 * onShow draws from those fields and from WarSoul. GC_WUHUN_LV_UP brings no new level, it
 * refreshes the dot and plays the effect, so fresh numbers need another GC_WUHUN_LV_QUERY.
 */
import { RoleAttr, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { type Attr, askOnce, type ItemData, Msg } from '../../../net';
import { GridType, Panel, showCost } from '../../../ui';
import { itemsOf, showFigure } from './figure';
import { WarSoul } from './WarSoul';
import { WuHunTip } from './WuHunTip';

/** What comes next: a level, a node that must awaken first, or nothing more. */
const READY = 1;
const CAPPED = 2;

/** So many bonuses have room. */
const SHOWN = 2;

/** Raises the level of a war soul, up to the cap that its nodes allow. */
export class WuHunLvUpPanel extends Panel {
  static readonly instance = new WuHunLvUpPanel();
  uiClass = view('heroSystem/WuHunLvUpPanel');
  override res = ['wuhun'];

  private lv = 0;
  private maxLv = 0;
  private items: readonly ItemData[] = [];
  private attrs: readonly Attr[] = [];
  private nextAttrs: readonly Attr[] = [];
  private status = 0;
  /** The player waits for it. What is told after he has closed it doesn't bring it back. */
  private isAsked = false;

  /** Opens when the level is there. */
  ask(heroIndex: number): void {
    this.isAsked = true;
    this.request(() => Msg.CG_WUHUN_LV_QUERY(heroIndex));
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnWoke.on(Event.CLICK, this, this.onWoke);
    this.ui.cellItem.setType(GridType.ITEM1);
    itemsOf(this.ui).forEach((item, i) => {
      item.on(Event.CLICK, this, this.onHunSkill, [i]);
    });
  }

  onHunSkill(index: number): void {
    WuHunTip.instance.show(WarSoul.name, WarSoul.kind, WarSoul.nodes[index]);
  }

  GC_WUHUN_LV_QUERY(
    lv: number,
    maxLv: number,
    items: readonly ItemData[],
    attrs: readonly Attr[],
    nextAttrs: readonly Attr[],
    status: number,
  ): void {
    // Off stage an answer counts only if ask is waiting for it; on stage it is taken unasked.
    if (!this.inStage() && !this.isAsked) return;
    // Compares the old bonuses with the new ones, so it must run before attrs is replaced. Off
    // stage the old ones may belong to another hero.
    if (this.inStage() && this.attrs.length > 0) this.ui.boxFloat.rise(this.attrs, attrs);
    this.lv = lv;
    this.maxLv = maxLv;
    this.items = items;
    this.attrs = attrs;
    this.nextAttrs = nextAttrs;
    this.status = status;
    this.isAsked = false;
    this.showAnswer();
  }

  override onShow(): void {
    const { ui, lv, maxLv, status } = this;
    const { name, kind, nodes } = WarSoul;
    // Level 9 of 10 shows 9 and 10 side by side; level 10 of 10 shows txtMax.
    const isCapped = lv >= maxLv;
    ui.boxLv.visible = !isCapped;
    ui.txtLv.text = lv;
    ui.txtNextLv.text = lv + 1;
    ui.txtMax.visible = isCapped;
    // CAPPED means that another node can lift the limit, any other status that the end is reached.
    ui.txtMax.text = status === CAPPED ? '当前已满级' : '已满级';
    ui.txtLevel.text = `Lv.${lv}`;
    Utils.loadImage(ui.imgBg, `res/image/com/wuhun/image_wuhunbg${kind}.jpg`);
    ui.imgIcon.skin = `res/image/com/wuhun/icon_wuhun${kind}.png`;
    ui.txtName.text = name;
    showFigure(ui, kind, nodes);
    // 0 hides the number of each node; the dialog is about the level of the whole.
    for (const item of itemsOf(ui)) item.setLv(0);
    this.showBonuses(isCapped);
    this.showPrice();
  }

  private showBonuses(isCapped: boolean): void {
    const { attrs, nextAttrs } = this;
    const plus = (attr?: Attr) => `+${attr ? RoleAttr.getAttrValue(attr) : 0}`;
    // The longer list gives the lines, so a bonus that begins at the next level appears as +0 with
    // its next value. Both lists are paired by position.
    const keys = nextAttrs.length > attrs.length ? nextAttrs : attrs;
    this.ui.attrs.setLines(
      keys.slice(0, SHOWN).map(({ key }, i) => ({
        icon: `res/image/com/ui/attrs/${key}.png`,
        name: RoleAttr.getAttrNameByKey(key),
        value: plus(attrs[i]),
        ...(!isCapped && { next: plus(nextAttrs[i]) }),
      })),
    );
  }

  private showPrice(): void {
    const { boxCost, txtStatus, cellItem, txtItem, costMoney, redWoke } = this.ui;
    const { status, items } = this;
    // Order counts: the material first, the money second and optional.
    const [material, money] = items;
    boxCost.visible = status === READY;
    txtStatus.visible = !boxCost.visible;
    txtStatus.text = status === CAPPED ? '觉醒下一颗武魂可提升等级上限' : '已升至最高等级，人力终有穷时';
    redWoke.visible = WarSoul.canRaise;
    // Without READY the items are left alone and may be empty.
    if (!boxCost.visible) return;
    cellItem.setItemData(material);
    cellItem.setCount(0);
    showCost(txtItem, material, { format: Utils.numberFix });
    costMoney.visible = money !== undefined;
    if (!money) return;
    costMoney.setIcon(money.icon);
    costMoney.setCount(money.id, money.cnt);
  }

  onWoke(): void {
    if (WarSoul.isCurrent) askOnce('GC_WUHUN_LV_UP', () => Msg.CG_WUHUN_LV_UP(WarSoul.heroIndex));
  }

  GC_WUHUN_LV_UP(): void {
    if (!this.inStage()) return;
    const { boxMain, redWoke } = this.ui;
    // take has stored the new dot before this runs.
    redWoke.visible = WarSoul.canRaise;
    Utils.playMagicOnce(boxMain, boxMain.width / 2, boxMain.height / 3, 10457, 'animation');
  }
}
