/*
 * Shows the recipes of four places, lets the player choose one and a number of pieces, and orders
 * them from the server. A tab change asks for recipes and draws those already known; the answer is
 * stored by place and drawn again. The chosen tab and index together decide the current recipe,
 * from which the upper box, stepper, costs and order all follow. Once something is made, the
 * reward waits for the animation, and then the recipes are asked for afresh.
 */
import { HelpDefine, Hero, ItemDefine, LangManager, MySoundManager, Utils } from '../../core';
import { Event, Handler, timer, view } from '../../engine';
import { askOnce, type EquipRecipe, type ItemData, Msg } from '../../net';
import {
  BagData,
  CenterBroadcast,
  CommonHelpPanel,
  cellList,
  Grid,
  GridType,
  lacking,
  Panel,
  type RapidScrollView,
  RewardCommonPanel,
  showCost,
} from '../../ui';
import { EquipHechengDialog } from './EquipHechengDialog';

const { ITEM_GOLD } = ItemDefine;
const POSITIONS = 4;
const ALL = 0;
/** From this level on the player makes all in one go. */
const QUICK_LEVEL = 50;
/** Until the player gets what was made, in ms: others would take its place. */
const MELTING = 1000;

/** Makes better equipment out of several pieces, one place of a hero after the other. */
export class SEquipPanel extends Panel {
  static readonly instance = new SEquipPanel();
  uiClass = view('smithy/SEquipPanel');

  /** What can be made for each place, as far as the server has told. */
  private readonly equipList: EquipRecipe[][] = [];
  /**
   * Counts from 0 like the tabs, while the server counts places from 1, hence the + 1 in every
   * question.
   */
  private equipType = 0;
  private equipSelectIndex = 0;
  private cells!: RapidScrollView<EquipRecipe>;

  override onFirst(): void {
    const { ui } = this;
    ui.tabEquit.selectHandler = new Handler(this, this.onPosition);
    ui.stepper.change = () => this.showNeeds();
    ui.btnHecheng.on(Event.CLICK, this, this.onHecheng);
    ui.btnAutoHecheng.on(Event.CLICK, this, this.onAutoHecheng);
    ui.btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_16));
    for (const cell of [ui.cellMaterial, ui.cellEquip]) cell.setType(Grid.GRID_TYPE1 + Grid.GRID_TYPE8);
    this.cells = cellList(
      ui.list,
      { type: GridType.ITEM2, shows: ({ itemData: [made] }: EquipRecipe) => made, spacingX: 17, spacingY: 30, paddingLeft: 27 },
      {
        GridBg: (cell, _recipe, index) => cell.setClickCallFun(() => this.select(index)),
        GridInfo: (cell, recipe) => cell.showRedPoint(canMake(recipe)),
        GridAnim: (cell, _recipe, index) => cell.setSelect(index === this.equipSelectIndex),
      },
    );
  }

  override onShow(): void {
    // Choosing the first tab leads to onPosition, which asks for the recipes and draws them.
    this.ui.tabEquit.selectedIndex = 0;
  }

  override onHide(): void {
    // With no tab chosen, setting 0 in onShow is a change again even if the first tab was the last
    // one open. onPosition ignores the negative index.
    this.ui.tabEquit.selectedIndex = -1;
    // Back at 0, the next opening finds the first tab equal to the type and plays no page sound.
    this.equipType = 0;
    this.ui.stepper.stopAddReduceOne();
    EquipHechengDialog.instance.callOff();
  }

  private get isComplete(): boolean {
    // Gaps are not counted, but an empty list is, so a place with nothing to make still counts as
    // told.
    return this.equipList.filter(Boolean).length === POSITIONS;
  }

  private get recipe(): EquipRecipe | undefined {
    // Undefined while the place is untold, its list is empty, or a new list is shorter than the
    // index. The upper box is then hidden and the order does nothing.
    return this.equipList[this.equipType]?.[this.equipSelectIndex];
  }

  private onPosition(index: number): void {
    if (index < 0) return;
    // This must come before equipType is set below, or the two would always be equal.
    if (index !== this.equipType) MySoundManager.playUISound('page');
    // Until all four places are known, 0 asks for all of them; afterwards only the opened one is
    // refreshed.
    Msg.CG_EQUIP_HECHENG_QUERY(this.isComplete ? index + 1 : ALL);
    this.equipType = index;
    this.equipSelectIndex = 0;
    this.draw('top');
  }

  GC_EQUIP_HECHENG_QUERY(pos: number, list: EquipRecipe[]): void {
    // Kept even while the page is off stage, so that it can be drawn at once next time.
    this.equipList[pos - 1] = list;
    if (this.inStage()) this.draw();
  }

  private draw(scroll?: 'top'): void {
    this.cells.updateView(this.equipList[this.equipType] ?? [], scroll);
    this.showRecipe();
  }

  private select(index: number): void {
    this.equipSelectIndex = index;
    // This ends in showHeld, whose updateItem redraws the cells and so moves the selection mark.
    this.showRecipe();
  }

  private showRecipe(): void {
    const { boxEquipNode, cellMaterial, cellEquip, txtMaterial, txtEquip, stepper } = this.ui;
    const { recipe } = this;
    boxEquipNode.visible = recipe !== undefined;
    if (recipe) {
      // The finished piece comes first in itemData, its material second.
      const [made, material] = recipe.itemData;
      cellMaterial.setItemData(material);
      cellEquip.setItemData(made);
      txtMaterial.text = material.name;
      txtEquip.text = made.name;
      // Never below 1, even without material: 7 held at 3 each allow 2 pieces, 2 held still leave
      // the stepper at 1.
      stepper.setMaxCount(Math.max(Math.floor(timesOf(recipe)), 1));
    }
    this.showHeld();
  }

  override showHeld(): void {
    const { equip2Red0, equip2Red1, equip2Red2, equip2Red3, cellEquip, barEquipGrid1, stepper } = this.ui;
    const { recipe } = this;
    // Dots cover all places, not just the open one; an untold place has none.
    [equip2Red0, equip2Red1, equip2Red2, equip2Red3].forEach((dot, i) => {
      dot.visible = this.equipList[i]?.some(canMake) ?? false;
    });
    this.cells.updateItem();
    if (!recipe) return;
    const times = timesOf(recipe);
    cellEquip.setGray(times < 1);
    // A share of one piece, capped when there is more: 4 of 6 fill two thirds, 7 of 6 fill the
    // bar.
    barEquipGrid1.value = Math.min(times, 1);
    stepper.moveMaxCount(Math.max(Math.floor(times), 1));
  }

  /** For as many pieces as the player has chosen. */
  private showNeeds(): void {
    const { recipe } = this;
    if (!recipe) return;
    const { txtEquipGrid1Cnt, txtEquipPrice, stepper } = this.ui;
    const times = stepper.getCount();
    const { id } = recipe.itemData[1];
    showCost(txtEquipGrid1Cnt, { id, cnt: recipe.cnt }, { times, format: String });
    showCost(
      txtEquipPrice,
      { id: ITEM_GOLD, cnt: recipe.price },
      { times, alone: true, format: count => Utils.numberFix(count) },
    );
  }

  private onHecheng(): void {
    const { recipe } = this;
    if (!recipe) return;
    const [made, material] = recipe.itemData;
    // The stepper offers 1 even when material is short, so that case is caught here before
    // anything is sent.
    if (BagData.getCountByID(material.id) < recipe.cnt) {
      CenterBroadcast.show(LangManager.getLangArg('您的{1}不足', [LangManager.getLang(material.name)]));
      return;
    }
    const times = this.ui.stepper.getCount();
    askOnce('GC_EQUIP_HECHENG_DO', () => Msg.CG_EQUIP_HECHENG_DO(made.id, times), MELTING);
  }

  private onAutoHecheng(): void {
    // The dialog works on the open place alone.
    if (Hero.roleBase.lv < QUICK_LEVEL) CenterBroadcast.show(LangManager.getLang('等级≥50级开启'));
    else EquipHechengDialog.instance.show(this.equipType + 1);
  }

  /** The pieces melt into one; then the player gets it. */
  GC_EQUIP_HECHENG_DO(item: ItemData): void {
    // Only the animation needs the page. The reward and the new recipes below come even if the
    // player has left it.
    if (this.inStage()) {
      const { boxEquipNode: box, cellMaterial, cellEquip } = this.ui;
      const play = ({ x, y }: { x: number; y: number }, id: string, action?: string) =>
        Utils.playMagicOnce(box, x + 55, y + 55, id, action);
      play(cellMaterial, '10483');
      // Halfway between the cells: from x 124 and 438 comes 281, and with the 55 added in play,
      // 336, the middle of the page.
      play({ x: (cellMaterial.x + cellEquip.x) / 2, y: cellEquip.y }, '10485');
      // The finished piece lights up 200 ms after the other two effects have started.
      timer.after(200, this, play, [cellEquip, '10484', 'animation1']);
    }
    // The place is read when the timer fires, so the tab open by then is the one asked for.
    timer.after(MELTING, this, () => {
      RewardCommonPanel.instance.show([item]);
      Msg.CG_EQUIP_HECHENG_QUERY(this.equipType + 1);
    });
  }
}

/** For how many pieces there is material. */
const timesOf = ({ itemData, cnt }: EquipRecipe) => BagData.getCountByID(itemData[1].id) / cnt;

/** Whether there is enough for one piece. */
function canMake({ itemData, cnt, price }: EquipRecipe): boolean {
  // Both material and gold must suffice for a single piece. The bar and the grey cell look at the
  // material alone, so a full bar can go without a dot.
  const costs = [
    { id: itemData[1].id, cnt },
    { id: ITEM_GOLD, cnt: price },
  ];
  return lacking(costs).length === 0;
}
