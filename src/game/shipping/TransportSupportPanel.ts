import { LangManager, Utils } from '../../core';
import { Event, view } from '../../engine';
import { type CaoyunFriendNet, Pages } from '../../net';
import { CenterBroadcast, GridType, Panel, type RapidScrollView, rapidList } from '../../ui';
import { dispatch, TransportListPanel } from './TransportListPanel';

const BEST = 5;
/** His own ship is on the river. */
const BUSY = 2;
/** The cells of his heroes overlap by 5. */
const OVERLAP = -23;

/** Which friend guards the ship. */
export class TransportSupportPanel extends Panel {
  static readonly instance = new TransportSupportPanel();
  uiClass = view('ship/TransportSupportPanel');
  override res = ['ship'];

  list: readonly CaoyunFriendNet[] = [];
  svrName = '';

  private readonly pages = new Pages<CaoyunFriendNet>();
  private rows!: RapidScrollView<CaoyunFriendNet>;

  GC_CAOYUN_FRIEND_QUERY(list: readonly CaoyunFriendNet[], isEnd: number, svrName: string): void {
    const all = this.pages.add(list, isEnd);
    this.svrName = svrName;
    if (!all) return;
    this.list = all;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    this.rows = rapidList(
      ui.panelFriends,
      { spacingY: 8 },
      {
        ItemBg: ({ imgRow }, friend: CaoyunFriendNet) => void imgRow.on(Event.CLICK, this, this.choose, [friend]),
        ItemHead: ({ head }, { roleBase }) => head.showPlayer(roleBase),
        ItemLabel: (row, { roleBase, status }) => {
          row.txtName.text = `[${this.svrName}]${roleBase.name}`;
          row.txtPower.text = Utils.getZdlNum(roleBase.zhandouli);
          row.txtBusy.visible = status === BUSY;
        },
        ItemBox({ rewards }, { heros }) {
          rewards.line.setGridType(GridType.HERO1);
          rewards.line.setSpaceX(OVERLAP);
          rewards.show(heros);
        },
        ItemMark: ({ imgChosen }, { roleBase }) => {
          imgChosen.visible = roleBase.uuid === TransportListPanel.instance.uuid;
        },
      },
    );
    ui.btnOk.on(Event.CLICK, this, this.send);
  }

  override onShow(): void {
    TransportListPanel.instance.uuid = '';
    this.rows.updateView([...this.list], 'top');
  }

  override onHide(manualClose: boolean): void {
    TransportListPanel.instance.uuid = '';
    if (manualClose) this.list = [];
  }

  /** A second tap takes the choice back. */
  private choose({ roleBase, status }: CaoyunFriendNet): void {
    if (status === BUSY) return;
    const shipping = TransportListPanel.instance;
    shipping.uuid = shipping.uuid === roleBase.uuid ? '' : roleBase.uuid;
    this.rows.updateItem();
  }

  private send(): void {
    const { uuid } = TransportListPanel.instance;
    if (!uuid) {
      CenterBroadcast.show(LangManager.getLang('未选择好友'));
      return;
    }
    if (!dispatch(uuid, BEST)) return;
    this.close();
    TransportListPanel.instance.close();
  }
}
