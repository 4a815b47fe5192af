/*
 * Lets the player put a spirit into one slot of a piece, replace it or take it out. Each opening
 * reads the present spirit from the panel of the piece and the fitting ones from the bag. A row's
 * button sends the request for the slot given to show, and the server's answer closes the dialog,
 * so the list is not updated while it stands open.
 */
import { features, LangManager, RoleAttr } from '../../core';
import { Event, view } from '../../engine';
import { type Attr, askOnce, Msg, type QilingData } from '../../net';
import { CenterBroadcast, GridType, Panel, type RapidScrollView, rapidList, setKind } from '../../ui';
import { QiLingBagData } from './QiLingBagData';

const textOf = (attr?: Attr) => (attr ? `${RoleAttr.getAttrName(attr)}  +${RoleAttr.getAttrValue(attr)}` : '');

/** The spirits for one slot of a piece: first the one that is there, then those of the bag. */
export class QiLingSelectPanel extends Panel {
  static readonly instance = new QiLingSelectPanel();
  uiClass = view('heroSystem/qiling/QiLingSelectPanel');

  private heroID = 0;
  private heroIdx = 0;
  private subType = 0;
  private pos = 0;
  private inside: QilingData | null = null;
  private list!: RapidScrollView<QilingData>;

  show(heroID: number, heroIdx: number, subType: number, pos: number): void {
    this.heroID = heroID;
    this.heroIdx = heroIdx;
    this.subType = subType;
    this.pos = pos;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelSpirits,
      { spacingY: 10 },
      {
        ItemCell: ({ cell }, spirit: QilingData) => {
          cell.setType(GridType.ITEM1);
          cell.setItemData(spirit);
          cell.setTopText(`+${spirit.lv}`);
        },
        ItemLabel: (row, { name, attrs }) => {
          row.txtName.text = name;
          row.txtAttr0.text = textOf(attrs[0]);
          row.txtAttr1.text = textOf(attrs[1]);
          // Rows are filled again for other spirits, so this is set both ways rather than only
          // hidden.
          row.txtAttr1.visible = attrs.length > 1;
        },
        ItemBtn: ({ btnPut }, spirit) => {
          // Compares the objects themselves: the present spirit was put into the list as the very
          // one kept in inside.
          const isInside = spirit === this.inside;
          // The present spirit can be taken out; the others replace it, or are simply put in when
          // the slot is empty.
          btnPut.label = isInside ? '卸下' : this.inside ? '替换' : '镶嵌';
          setKind(btnPut, isInside ? 'wood' : 'jade');
          btnPut.on(Event.CLICK, this, this.put, [isInside ? 0 : spirit.id]);
        },
      },
    );
  }

  override onShow(): void {
    // Reached through features because the panel of the piece imports this module, and an import
    // back would make a circle.
    this.inside = features.QiLingPanel?.getQiLing(this.subType, this.pos)[0] ?? null;
    const spirits = QiLingBagData.getList(QiLingBagData.QILING).map(({ source }): QilingData => source);
    // The bag holds spirits for all pieces; only those that name this subType are offered.
    const fitting = spirits.filter(({ subTypeList }) => subTypeList.includes(this.subType));
    this.list.updateView(this.inside ? [this.inside, ...fitting] : fitting, 'top');
  }

  /** 0 takes out what is there. */
  private put(id: number): void {
    // The request is tied to the name of its answer, which is the message that closes the dialog.
    askOnce('GC_QILING_PUT', () => Msg.CG_QILING_PUT(this.heroID, this.heroIdx, this.subType, this.pos, id));
  }

  GC_QILING_PUT(): void {
    // The answer may come after the player has closed the dialog; the message of success is shown
    // either way.
    if (this.inStage()) this.close();
    CenterBroadcast.show(LangManager.getLang('操作成功'));
  }
}
