/*
 * Lets the player pick one hero and asks the server to revive or heal him, depending on the type
 * given to show. Opening empties the list and requests the squad; the answer is stored in
 * GuoguanData before GC_DRILL_HERO draws the heroes that fit the type. The pick is kept by hero
 * number across such updates and forgotten when the panel closes.
 */
import { ItemDefine, LangManager } from '../../core';
import { Event, view } from '../../engine';
import { askOnce, type HeroSimple, Msg } from '../../net';
import { BagData, CenterBroadcast, cellList, GridType, Panel, type RapidScrollView } from '../../ui';
import { GRID_TYPE7 } from '../../ui/grids/GridType';
import { GuoguanData } from './GuoguanData';

const NOBODY = -1;

/** Revives or heals one hero of the squad. */
export class GgLifePanel extends Panel {
  static readonly instance = new GgLifePanel();
  uiClass = view('guoguan/GgLifePanel');
  override res = ['guoguan'];

  private type: number = GuoguanData.TYPE1;
  /** The number of the hero who was picked: his place in the list may change. */
  private picked = NOBODY;
  private list!: RapidScrollView<HeroSimple>;

  show(type: number): void {
    // Set before opening, because onShow takes its texts from it.
    this.type = type;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { heroPanel, btnLife, btnAdd } = this.ui;
    this.list = cellList(
      heroPanel,
      { type: GridType.HERO2 + GRID_TYPE7, itemHeight: 134, spacingX: 10, spacingY: 16 },
      {
        GridBg: cell => cell.setClickCallFun(hero => this.gridClick(hero)),
        GridIcon: (cell, { hp }) => cell.setGray(hp === 0),
        // Cells compare themselves with the pick whenever they are drawn, so changing the pick
        // needs no more than a redraw.
        GridInfo: (cell, { index }) => cell.setChoose(index === this.picked),
      },
    );
    btnLife.on(Event.CLICK, this, this.onLife);
    btnAdd.on(Event.CLICK, GuoguanData, GuoguanData.buy);
  }

  override onShow(): void {
    const { txtBtn, txtTitle } = this.ui;
    const revives = this.type === GuoguanData.TYPE1;
    txtBtn.text = revives ? '复活' : '治愈';
    txtTitle.text = revives ? '复活女神' : '治愈女神';
    // Emptied so that heroes from the last opening are not shown while the answer is on its way.
    this.list.updateView([]);
    Msg.CG_DRILL_HERO();
  }

  override showHeld(): void {
    this.updateItemCnt();
  }

  override onHide(): void {
    this.picked = NOBODY;
  }

  /** The whole squad has come. */
  GC_DRILL_HERO(): void {
    if (!this.inStage()) return;
    const heroes = GuoguanData.getHeros(this.type);
    // A hero who has left the list, such as one no longer in need of help, must not stay picked,
    // or the button would still act on him unseen.
    if (!heroes.some(({ index }) => index === this.picked)) this.picked = NOBODY;
    this.list.updateView(heroes, 'top');
  }

  updateItemCnt(): void {
    if (!this.inStage()) return;
    this.ui.txtItemCnt.text = BagData.getCountByID(ItemDefine.ITEM_GUOGUAN_ID);
    this.ui.txtPrice.text = GuoguanData.getPrice(this.type);
  }

  /** Picks him, or nobody any more. */
  gridClick({ index }: HeroSimple): void {
    // With 3 picked, clicking 3 again leaves nobody, while clicking 5 moves the pick to 5.
    this.picked = index === this.picked ? NOBODY : index;
    this.list.updateItem();
  }

  onLife(): void {
    if (this.picked === NOBODY) {
      const question = this.type === GuoguanData.TYPE1 ? '请选择需要复活的武将' : '请选择需要治愈的武将';
      // Tied to GC_DRILL_HERO, the same message that redraws the list.
      CenterBroadcast.show(LangManager.getLang(question));
    } else askOnce('GC_DRILL_HERO', () => Msg.CG_DRILL_OPER_HP(this.type, this.picked));
  }
}
