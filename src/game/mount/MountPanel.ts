/*
 * Shows the player's mounts with the level they share, and sends the requests to tame, ride and
 * raise them. The server's answer is the single source of state: GC_BUSINESS_MOUNT_QUERY stores it
 * in the fields, sorts the list and has the panel drawn from them. The chosen mount is kept as an
 * index into that sorted list. Drawing falls into two halves, showSelected for the chosen mount
 * and showLevel for the level and its cost.
 */
import { LangManager, type Magic, RoleAttr, Utils } from '../../core';
import { type Box, Event, Handler, type Label, type Picture, type RichText, view } from '../../engine';
import { type Attr, askOnce, type Handlers, handle, type ItemData, type MountNet, Msg } from '../../net';
import { CenterBroadcast, CommonGetPanel, MoneyItem, Panel, PanelDefine, PanelManager, signals } from '../../ui';
import { offerGift } from '../events/offerGift';
import { features } from '../features';
import { MountAttrTipPanel } from './MountAttrTipPanel';

const FULL_BAR = 407;
const GIFT = 'onMountResLvUp';
/** How many mounts are in view. */
const IN_VIEW = 5;

/**
 * Looks at the first cost alone. An empty list gives false, so a mount without a cost shows no red
 * dot.
 */
const affords = ([cost]: readonly ItemData[]): boolean => cost !== undefined && MoneyItem.getValue(cost.id) >= cost.cnt;

/** What can be tamed first, then what is owned; among equals the plain ones first. */
const rankOf = ({ item, status }: MountNet) => (affords(item) ? 100 : status);

const written = (attr: Attr) => `${RoleAttr.getAttrName(attr)}+${RoleAttr.getAttrValue(attr)}`;

/** The mounts, of which one is ridden, and the level that they share. */
export class MountPanel extends Panel {
  static readonly instance = new MountPanel();
  uiClass = view('mount/MountPanel');
  override res = ['mount'];

  star = 0;
  lv = 0;
  upGradeLv = 0;
  curAttr: Attr[] = [];
  netxAttr: Attr[] = [];
  baseAttr: Attr[] = [];
  upNeed: ItemData[] = [];
  upGradeNeed: ItemData[] = [];
  activeId = 0;
  list: MountNet[] = [];
  private curSelectIndex = 0;
  /** The next showing scrolls to the mount that is ridden. */
  private isShow = false;
  /**
   * The values last seen, kept to notice a rise. Empty means that there is nothing to compare with
   * yet.
   */
  private oldAttr: Attr[] = [];
  private glow: Magic | null = null;

  /** Opens on the answer. */
  show(): void {
    this.isShow = true;
    this.request(() => Msg.CG_BUSINESS_MOUNT_QUERY());
  }

  /**
   * The parameters come by position, so the order in which they are unpacked must match the
   * message.
   */
  GC_BUSINESS_MOUNT_QUERY(...state: Parameters<Handlers['BusinessHandler']['GC_BUSINESS_MOUNT_QUERY']>): void {
    const [star, lv, upGradeLv, curAttr, netxAttr, baseAttr, upNeed, upGradeNeed, activeId, list] = state;
    this.star = star;
    this.lv = lv;
    this.upGradeLv = upGradeLv;
    this.curAttr = curAttr;
    this.netxAttr = netxAttr;
    this.baseAttr = baseAttr;
    this.upNeed = upNeed;
    this.upGradeNeed = upGradeNeed;
    this.activeId = activeId;
    // Sorts a copy and leaves the message's array alone. An affordable mount ranks 100, the others
    // by their status, higher first; equal ranks go by rare, lower first.
    this.list = [...list].sort((a, b) => rankOf(b) - rankOf(a) || a.rare - b.rare);
    // The first answer after opening just sets the values to compare with. Later a change in the
    // first attribute counts as a rise, and celebrate must run before oldAttr is replaced, since
    // it moves from the old values to the new.
    if (this.oldAttr.length === 0) this.oldAttr = curAttr;
    else if (this.oldAttr[0].value !== curAttr[0]?.value) {
      if (this.inStage()) this.celebrate();
      this.oldAttr = curAttr;
    }
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.list.renderHandler = new Handler(this, this.drawCell);
    ui.btnLeft.on(Event.CLICK, this, this.turn, [-1]);
    ui.btnRight.on(Event.CLICK, this, this.turn, [1]);
    ui.btnCreate.on(Event.CLICK, this, this.create);
    ui.btnUse.on(Event.CLICK, this, () => this.request(() => Msg.CG_BUSINESS_MOUNT_ACTIVE(this.selected.id)));
    // Both buttons send the same request, so the choice between a level and a tier is not made
    // here.
    for (const button of [ui.btnUpLv, ui.btnUpGrade]) button.on(Event.CLICK, this, this.raise);
    ui.btnDetail.on(Event.CLICK, this, () => MountAttrTipPanel.instance.show());
    offerGift(ui.btnGift, ui.txtGift, () => GIFT);
  }

  override onShow(): void {
    const { list } = this.ui;
    const ridden = this.list.findIndex(({ id }) => id === this.activeId);
    // If no mount is ridden, findIndex gives -1 and the earlier choice stays.
    if (ridden >= 0) this.curSelectIndex = ridden;
    list.array = this.list;
    // Two less than the chosen index puts it in the middle of the five in view: index 4 scrolls to
    // 2, which shows 2 to 6. Clearing isShow afterwards leaves the scroll position alone when
    // onShow runs again.
    if (this.isShow) list.scrollTo(Math.max(this.curSelectIndex - 2, 0));
    this.isShow = false;
  }

  /**
   * Emptying oldAttr keeps the next opening from celebrating a change that came about while the
   * panel was closed.
   */
  override onHide(): void {
    this.ui.figure.body = null;
    this.glow?.dispose();
    this.glow = null;
    this.oldAttr = [];
  }

  private get selected(): MountNet {
    return this.list[this.curSelectIndex];
  }

  /**
   * The red dots and the costs depend on what the player holds, so the cells, the chosen mount and
   * the level are drawn anew together.
   */
  override showHeld(): void {
    this.ui.list.refresh();
    this.showSelected();
    this.showLevel();
  }

  // The level.

  private showLevel(): void {
    const { ui, star, lv, upGradeLv, curAttr, netxAttr } = this;
    // At the last level of a tier the panel switches over: the cost comes from upGradeNeed instead
    // of upNeed, and a preview of the next tier appears.
    const isFull = lv >= upGradeLv;
    ui.txtLevel.text = LangManager.getLangArg('{1}阶 {2}级', [star, lv]);
    ui.txtPro.text = `${lv}/${upGradeLv}`;
    // Capped at 1 so that the bar cannot outgrow its frame: level 5 of 10 gives 203.5, level 12 of
    // 10 gives 407.
    ui.imgPro.width = Math.min(lv / upGradeLv, 1) * FULL_BAR;
    [ui.attr1, ui.attr2, ui.attr3].forEach((row, i) => {
      row.visible = i < curAttr.length;
      if (row.visible) this.showGain(row, curAttr[i], netxAttr[i]);
    });
    ui.boxUp.visible = isFull;
    [ui.txtUpAttr1, ui.txtUpAttr2].forEach((text, i) => this.showPreview(text, isFull ? this.baseAttr[i] : undefined));
    const need = isFull ? this.upGradeNeed : this.upNeed;
    const tips = isFull ? '所有座驾等级共享，当前可升阶.' : '所有座驾等级共享，当前可升级.';
    // Nothing leads beyond the last tier.
    ui.txtTip.text = need.length > 0 ? tips : '已满级';
    ui.btnUpGrade.visible = isFull && need.length > 0;
    ui.btnUpLv.visible = !isFull;
    // At the last tier need is empty, affords gives false and both dots go out.
    ui.redUpGrade.visible = ui.redUpLv.visible = affords(need);
    Utils.setItemIcon(ui.imgNeed, need[0]?.icon ?? '');
    ui.txtNeed.visible = need.length > 0;
    if (need[0]) this.showCost(ui.txtNeed, need, Utils.formatNumber);
  }

  /** The tap after the last level of a tier would pay for the next tier. */
  private raise(): void {
    askOnce('GC_BUSINESS_MOUNT_QUERY', () => this.request(() => Msg.CG_BUSINESS_MOUNT_UP(this.activeId)));
  }

  private showGain(row: Box, now: Attr, next: Attr | undefined): void {
    // Without a next value the current one is written twice, which reads as no further gain.
    const texts = [RoleAttr.getAttrName(now), `+${RoleAttr.getAttrValue(now)}`, `+${RoleAttr.getAttrValue(next ?? now)}`];
    texts.forEach((text, i) => {
      (row.childNamed(`txt${i + 1}`) as Label).text = text;
    });
  }

  /** What a new tier raises: the attribute with all that the mounts of the player add to it. */
  private showPreview(text: RichText, base: Attr | undefined): void {
    text.visible = base !== undefined;
    if (!base) return;
    // Takes this attribute from the mounts whose status is 1. A base of 100 with mounts that add
    // 20 and 30 is shown as 150.
    const added = this.list.flatMap(({ status, attr }) => (status === 1 ? attr.filter(({ key }) => key === base.key) : []));
    const value = added.reduce((sum, attr) => sum + attr.value, base.value);
    text.innerHTML = `${written({ key: base.key, value })}${Utils.font('(+1%)', signals().good)}`;
  }

  /**
   * The way of writing applies to what is held; the cost is written in full. Holding exactly the
   * cost counts as enough.
   */
  private showCost(label: Label, [{ id, cnt }]: readonly ItemData[], write: (count: number) => string = String): void {
    const held = MoneyItem.getValue(id);
    label.text = `${write(held)}/${cnt}`;
    label.color = signals(label)[held >= cnt ? 'good' : 'bad'];
  }

  private celebrate(): void {
    // A rise may follow while the last glow still plays, so that one is removed first.
    this.glow?.dispose();
    this.glow = Utils.playMagic(this.ui.boxGuang, 0, 0, '10160', 'animation');
    this.ui.updataBox.rise(this.oldAttr, this.curAttr);
  }

  // The mounts.

  private drawCell(cell: Box, index: number): void {
    const { name, icon, rare, item } = this.list[index];
    const part = (part: string) => cell.childNamed(part)!;
    const isChosen = index === this.curSelectIndex;
    Utils.loadImage(part('imgFrame') as Picture, `res/image/com/grid/image_gridBg${rare}.png`);
    Utils.loadImage(part('imgIcon') as Picture, `res/image/com/mount/icon/${icon}.png`);
    (part('txtName') as Label).text = LangManager.getLang(name);
    part('txtName').visible = part('imgXz').visible = isChosen;
    part('imgRed').visible = affords(item);
    cell.on(Event.CLICK, this, this.select, [index]);
  }

  /**
   * The cells are redrawn because the name and the mark of the chosen one depend on
   * curSelectIndex.
   */
  select(index: number): void {
    this.curSelectIndex = index;
    this.ui.list.refresh();
    this.showSelected();
  }

  /**
   * Does not check the ends of the list: showSelected disables the left button at the first mount
   * and the right one at the last.
   */
  private turn(by: 1 | -1): void {
    const index = this.curSelectIndex + by;
    const { list } = this.ui;
    const first = list.startIndex;
    this.select(index);
    // Moves the list when the choice leaves the five in view. With 0 to 4 in view, going on to 5
    // scrolls to 2, so the chosen one is fourth and its successor can be seen. Going back to the
    // first in view scrolls one further, but not below 0.
    if (by > 0 && index - IN_VIEW >= first) list.tweenTo(index - 3);
    else if (by < 0 && index <= first) list.tweenTo(Math.max(index - 1, 0));
  }

  private showSelected(): void {
    const { ui, selected, star } = this;
    // An empty list has no chosen mount, and there is nothing to draw.
    if (!selected) return;
    const { id, body, attr, status, item, needStar } = selected;
    ui.btnLeft.disabled = this.curSelectIndex === 0;
    ui.btnRight.disabled = this.curSelectIndex === this.list.length - 1;
    const isOwned = status !== 0;
    ui.figure.body = `mount/${body}`;
    [ui.txtAttr1, ui.txtAttr2].forEach((label, i) => {
      label.visible = i < attr.length;
      if (label.visible) label.text = written(attr[i]);
    });
    ui.imgCur.visible = isOwned && id === this.activeId;
    ui.btnUse.visible = isOwned && id !== this.activeId;
    ui.boxNotOwned.visible = !isOwned;
    ui.boxCost.visible = item.length > 0;
    ui.redCreate.visible = affords(item);
    if (item[0]) {
      Utils.setItemIcon(ui.imgCost, item[0].icon);
      this.showCost(ui.txtCost, item);
    }
    ui.txtTier.visible = needStar > star;
    ui.txtTier.text = LangManager.getLangArg('座驾阶级 {1}', [`${star}/${needStar}`]);
    ui.txtTier.color = signals(ui.txtTier).bad;
  }

  private create(): void {
    const { id, needStar, item } = this.selected;
    // The tier is checked before the cost, so a player who lacks both is told about the tier. A
    // mount without a cost skips the second check and is requested at once.
    if (this.star < needStar) CenterBroadcast.show(LangManager.getLang('座驾阶级不足'));
    else if (item.length > 0 && !affords(item)) CommonGetPanel.instance.show(item);
    else askOnce('GC_BUSINESS_MOUNT_QUERY', () => this.request(() => Msg.CG_BUSINESS_MOUNT_SET(id)));
  }
}

declare global {
  interface Features {
    MountPanel: MountPanel;
  }
}

const panel = MountPanel.instance;
// MountAttrTipPanel reads the panel from here instead of importing it, since this module already
// imports that one.
features.MountPanel = panel;
PanelManager.register([PanelDefine.PANEL_ID_316], panel);
// The method is bound because the handler calls it detached from the panel.
handle('BusinessHandler', { GC_BUSINESS_MOUNT_QUERY: panel.GC_BUSINESS_MOUNT_QUERY.bind(panel) });
