import { LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { type Attr, ItemData, Msg } from '../../net';
import { BagData, GridType, Panel } from '../../ui';

const ROWS = 3;

/** Souls that strengthen everybody, one after another. */
export class PetSoulPanel extends Panel {
  static readonly instance = new PetSoulPanel();
  uiClass = view('pet/PetSoulPanel');
  override res = ['moshou'];

  private cur = 0;
  private max = 0;
  private curAttrs: readonly Attr[] = [];
  private nextAttrs: readonly Attr[] = [];
  private costItem = new ItemData();

  override onFirst(): void {
    this.setDialog();
    this.ui.cellCost.setType(GridType.ITEM1);
    this.ui.btnUse.on(Event.CLICK, this, () => Msg.CG_PET_SOUL_USE());
  }

  override onShow(): void {
    const source = Utils.font(LangManager.getLang('活动获取'), '#c23a2e', 24);
    this.ui.txtSource.innerHTML = `（${LangManager.getLang('来源：')}${source}）`;
    Msg.CG_PET_SOUL_QUERY();
  }

  GC_PET_SOUL_QUERY(cur: number, max: number, curAttrs: readonly Attr[], nextAttrs: readonly Attr[], costItem: ItemData): void {
    Object.assign(this, { cur, max, curAttrs, nextAttrs, costItem });
    if (this.inStage()) this.draw();
  }

  /** What the next one would bring is seen by those who have one. */
  private draw(): void {
    const { cur, max, curAttrs, nextAttrs, costItem, ui } = this;
    const cnt = BagData.getCountByID(costItem.id);
    ui.txtCount.text = `${cur}/${max}`;
    ui.attrs.setAttrs(curAttrs.slice(0, ROWS), cnt > 0 ? nextAttrs.slice(0, ROWS) : [], 'next');
    ui.cellCost.setItemData(Object.assign(costItem, { cnt }));
    ui.cellCost.setGray(cnt === 0);
    ui.btnUse.disabled = cur >= max;
  }
}
