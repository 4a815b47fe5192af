/*
 * Lists the pendants that can go into one hole and sends the player's choice to the server. `show`
 * stores the hole and its present pendant, `onShow` opens the tab of that pendant's kind, and
 * `onTab` refills the list from YuPeiData. The row buttons send the stored hero and hole along
 * with the pendant.
 */
import { RoleAttr, Utils } from '../../core';
import { Event, Handler, view } from '../../engine';
import { type ItemData, Msg } from '../../net';
import { type DataYuPei, Grid, GridLogic, GridType, Panel, type RapidScrollView, rapidList, signals } from '../../ui';
import { YuPeiData } from './YuPeiData';

const GREEN = signals().good;

/** The pendants of the bag by their kinds, for one hole of an ornament; the worn one comes first. */
export class PeiShiListPanel extends Panel {
  static readonly instance = new PeiShiListPanel();
  uiClass = view('smithy/peishi/PeiShiListPanel');

  private data: DataYuPei | null = null;
  private heroIdx = 0;
  private heroID = 0;
  private holeID = 0;
  private list!: RapidScrollView<DataYuPei>;

  show(data: ItemData | null, heroIdx: number, heroID: number, holeID: number): void {
    this.data = GridLogic.create(data) as DataYuPei | null;
    this.heroIdx = heroIdx;
    this.heroID = heroID;
    this.holeID = holeID;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.tab.selectHandler = new Handler(this, this.onTab);
    this.list = rapidList(
      this.ui.listPanel,
      { spacingY: 10 },
      {
        ItemCell: ({ grid }, pendant: DataYuPei) => {
          grid.setType(GridType.ITEM1 + Grid.GRID_TYPE9);
          grid.setData(pendant);
        },
        ItemLabel: ({ txtName, txtAttr, txtPut }, pendant) => {
          txtName.text = pendant.name;
          txtAttr.innerHTML = pendant.attrs
            .map(attr => Utils.font(`+${RoleAttr.getAttrName(attr)} ${RoleAttr.getAttrValue(attr)}`, GREEN))
            .join(Utils.BR);
          // By identity: `onTab` puts this.data itself into the list, so the mark goes to that
          // very object and not to a pendant equal to it.
          txtPut.visible = pendant === this.data;
        },
        ItemBtn: ({ btnPuton, btnPutoff }, pendant) => {
          btnPutoff.visible = pendant === this.data;
          btnPuton.visible = !btnPutoff.visible;
          btnPuton.on(Event.CLICK, this, this.putOn, [pendant]);
          btnPutoff.on(Event.CLICK, this, this.putOff, [pendant]);
        },
      },
    );
  }

  override onShow(): void {
    const { tab } = this.ui;
    // -1 first, so that the next line changes the index even if the same tab was open last time;
    // `onTab` ignores it. A worn pendant of kind 3 opens tab 2, and without one it is tab 0.
    tab.selectedIndex = -1;
    tab.selectedIndex = this.data ? this.data.yupeiType - 1 : 0;
  }

  private onTab(tab: number): void {
    if (tab < 0) return;
    // Tabs count from 0 and kinds from 1. The worn pendant is not among those of the bag, so it is
    // added here, but just under its own kind.
    const worn = this.data?.yupeiType === tab + 1 ? [this.data] : [];
    this.list.updateView([...worn, ...YuPeiData.getDatasByType(tab + 1)], 'top');
  }

  private putOn({ id, index }: DataYuPei): void {
    Msg.CG_PEISHI_HOLE_WEAR_DO(this.heroIdx, this.heroID, this.holeID, id, index);
    this.close();
  }

  private putOff({ id }: DataYuPei): void {
    Msg.CG_PEISHI_HOLE_WEAR_OFF(this.heroIdx, this.heroID, this.holeID, id);
    this.close();
  }
}
