import { RoleAttr } from '../../../core';
import { Event, Handler, view } from '../../../engine';
import { askOnce, type ItemData, Msg } from '../../../net';
import { GridType, Panel, type RapidScrollView, rapidList } from '../../../ui';
import { features } from '../../features';
import { bagGems, gemTypeOf } from '../gemTypes';

const answers = ['GC_LIANBAO_HOLE_WEAR_DO', 'GC_LIANBAO_HOLE_WEAR_OFF'] as const;

/** The gems for a hole, one shape after the other. The one that lies there comes first. */
export class BaoshiSelectPanel extends Panel {
  static readonly instance = new BaoshiSelectPanel();
  uiClass = view('smithy/BaoshiSelectPanel');

  private pageIndex = 0;
  /** What the server has told: a shape, and the gem that lies in the hole. */
  private gemType = 0;
  private gemNow: readonly ItemData[] = [];
  private gems!: RapidScrollView<ItemData>;

  /** The tab is a shape, from 0 on. */
  show(pageIndex: number): void {
    this.pageIndex = pageIndex;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.tab.selectHandler = new Handler(this, this.onTab);
    this.gems = rapidList(
      this.ui.listPanel,
      { spacingY: 17 },
      {
        ItemGrid: ({ grid }, gem: ItemData) => {
          grid.setType(GridType.ITEM1);
          grid.setItemData(gem);
        },
        ItemLabel: (row, gem) => {
          const attr = gem.gem[0].attrs[0];
          row.txtName.text = gem.name;
          row.txtValue.text = `${RoleAttr.getAttrName(attr)} +${RoleAttr.getAttrValue(attr)}`;
          row.lblYixiangqian.visible = this.gemNow.includes(gem);
        },
        ItemBtn: ({ btnPuton, btnPutoff }, gem) => {
          btnPutoff.visible = this.gemNow.includes(gem);
          btnPuton.visible = !btnPutoff.visible;
          btnPuton.on(Event.CLICK, this, this.change, [Msg.CG_LIANBAO_HOLE_WEAR_DO, gem.id]);
          btnPutoff.on(Event.CLICK, this, this.change, [Msg.CG_LIANBAO_HOLE_WEAR_OFF, gem.id]);
        },
      },
    );
  }

  override onShow(): void {
    this.gemType = 0;
    this.gemNow = [];
    this.ui.tab.selectedIndex = this.pageIndex;
  }

  override onHide(): void {
    this.ui.tab.selectedIndex = -1;
  }

  /** The hero and the hole of the screen below. */
  private get place(): [heroIdx: number, heroID: number, holeID: number] {
    const { shownHero, holeIdx } = features.LianbaoPanel!;
    return [...shownHero, holeIdx + 1];
  }

  private onTab(index: number): void {
    if (index < 0) return;
    const [heroIdx, heroID, holeID] = this.place;
    Msg.CG_LIANBAO_HOLE_WEAR_QUERY(heroIdx, heroID, index + 1, holeID);
  }

  GC_LIANBAO_HOLE_WEAR_QUERY(gemType: number, holeID: number, gemNow: readonly ItemData[]): void {
    if (!this.inStage() || gemType !== this.ui.tab.selectedIndex + 1 || holeID !== this.place[2]) return;
    this.gemType = gemType;
    this.gemNow = gemNow;
    this.showHeld('top');
  }

  override showHeld(scroll?: 'top'): void {
    const { gemType, gemNow } = this;
    const others = bagGems().filter(({ id, source }) => gemTypeOf(source) === gemType && id !== gemNow[0]?.id);
    this.gems.updateView([...gemNow, ...others.map(({ source }) => source)], scroll);
  }

  /** Once: whoever asks twice for the only gem of its kind is told, beside the success, that he has none. */
  private change(request: typeof Msg.CG_LIANBAO_HOLE_WEAR_DO, gemID: number): void {
    askOnce(answers, () => request(...this.place, gemID));
  }
}
