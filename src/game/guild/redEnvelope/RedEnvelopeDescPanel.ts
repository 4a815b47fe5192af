/*
 * Shows a single envelope: its sender, its contents, and everybody who has had a share. `show`
 * keeps the id and opens the panel, `onShow` asks the server, and the answer arrives in
 * `GC_UNION_REDBAG_CHECK`, called from the table in FRedEnvelopePanel.ts. The rows read `best` and
 * `picture` from the panel while they are drawn, so `redBag` and `best` must be set before the
 * list is updated.
 */
import { LangManager, Utils } from '../../../core';
import { view } from '../../../engine';
import { Msg, type RedBagCntNet, type RedBagGetNet, type UnionRedBagNet } from '../../../net';
import { Panel, type RapidScrollView, rapidList } from '../../../ui';

/** One envelope, and who got how much of it. Whoever looks into it for the first time takes his share. */
export class RedEnvelopeDescPanel extends Panel {
  static readonly instance = new RedEnvelopeDescPanel();
  uiClass = view('familyRed/RedEnvelopeDescPanel');

  private id = 0;
  private redBag: UnionRedBagNet | null = null;
  /** Who got the most. */
  private best: RedBagGetNet | null = null;
  private list!: RapidScrollView<RedBagGetNet>;

  /** Without `isOpen` it only asks for the envelope. */
  show(id: number, isOpen = 1): void {
    this.id = id;
    if (isOpen) this.openAnew();
    else Msg.CG_UNION_REDBAG_CHECK(id);
  }

  GC_UNION_REDBAG_CHECK(redBag: UnionRedBagNet, counts: RedBagCntNet, grabs: readonly RedBagGetNet[]): void {
    // Drops what comes after closing, and the answer for an envelope that was asked for before the
    // present one.
    if (!this.inStage() || redBag.id !== this.id) return;
    this.redBag = redBag;
    const getList = [...grabs].sort((a, b) => a.time - b.time);
    // The 0 stands in for an empty list, where Math.max alone would give -Infinity; `best` is then
    // null. The list is sorted by time, so a tie goes to the earlier: of 300, 900 and 900 it is
    // the second.
    const most = Math.max(...getList.map(({ getItemCnt }) => getItemCnt), 0);
    this.best = getList.find(({ getItemCnt }) => most > 0 && getItemCnt === most) ?? null;
    const { ui } = this;
    const { roleBase, redBagItem } = redBag;
    ui.head.showPlayer(roleBase);
    ui.head.setTopLeftLv1(0);
    ui.txtSender.text = LangManager.getLangArg('{1}的红包', [Utils.nickConvert(roleBase.name, roleBase.svrName)]);
    ui.imgItem.skin = this.picture;
    ui.txtItem.text = redBagItem.cnt;
    ui.txtTaken.text = LangManager.getLangArg('{1}/{2}个', [counts.isGetRedCnt, counts.totalRedCnt]);
    ui.txtMine.text = `${Utils.numberFix(counts.getItemCnt)}/${Utils.numberFix(counts.totalItemCnt)}`;
    ui.boxInside.visible = true;
    this.list.updateView(getList, 'top');
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelGrabs,
      { spacingY: 10 },
      {
        ItemHead: ({ head }, { roleBase }: RedBagGetNet) => head.showPlayer(roleBase),
        ItemIcon: ({ imgCoin, imgBest }, grab) => {
          imgCoin.skin = this.picture;
          imgBest.visible = grab === this.best;
        },
        ItemText: ({ txtName, txtCnt, txtBest }, grab) => {
          txtName.text = Utils.nickConvert(grab.roleBase.name, grab.roleBase.svrName);
          txtCnt.text = grab.getItemCnt;
          txtBest.text = grab === this.best ? '手气最佳' : '';
        },
      },
    );
  }

  /** Hides the last envelope until the answer has come, so that it cannot be opened by mistake. */
  override onShow(): void {
    this.ui.boxInside.visible = false;
    Msg.CG_UNION_REDBAG_CHECK(this.id);
  }

  private get picture(): string {
    // To be read only after an answer has set `redBag`; with null it throws.
    return `res/image/com/equipment/${this.redBag!.redBagItem.id}.png`;
  }
}
