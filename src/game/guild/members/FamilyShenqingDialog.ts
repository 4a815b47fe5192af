import { Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, DOUBLE_TAP, type Handlers, Msg } from '../../../net';
import { Panel, type RapidScrollView, rapidList } from '../../../ui';
import { UnionData } from '../UnionData';

type Applications = Parameters<Handlers['UnionHandler']['GC_UNION_APPLY_MSG']>[0];
const REFUSE = 0;
const ACCEPT = 1;

/** Who would like to join the guild. */
export class FamilyShenqingDialog extends Panel {
  static readonly instance = new FamilyShenqingDialog();
  uiClass = view('family/FamilyShenqingDialog');

  private list!: RapidScrollView<Applications[number]>;

  GC_UNION_APPLY_MSG(applications: Applications): void {
    if (this.inStage()) this.showApplications(applications);
  }

  GC_UNION_AGREE_JOIN_UPDATE_APPLY(applications: Applications): void {
    if (this.inStage()) this.showApplications(applications);
  }

  /** The list stays where it is: what moves under the finger is tapped by mistake. */
  private showApplications(applications: Applications): void {
    this.list.updateView(applications);
    this.ui.btnRefuseAll.disabled = applications.length === 0;
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnRefuseAll.on(Event.CLICK, this, () => Msg.CG_UNION_ONE_KEY_DISAGREE());
    this.list = rapidList(
      this.ui.panelApplications,
      { spacingY: 8 },
      {
        ItemHead: ({ head }, { roleBase }: Applications[number]) => head.showPlayer(roleBase),
        ItemText: ({ txtName, txtPrestige }, { roleBase }) => {
          txtName.text = Utils.nickConvert(roleBase.name, roleBase.svrName);
          txtPrestige.text = Utils.getZdlNum(roleBase.flower);
        },
        ItemButton: ({ btnRefuse, btnAccept }, { roleBase: { uuid, svrIndex } }) => {
          btnRefuse.on(Event.CLICK, this, this.answer, [uuid, svrIndex, REFUSE]);
          btnAccept.on(Event.CLICK, this, this.answer, [uuid, svrIndex, ACCEPT]);
        },
      },
    );
  }

  /** Nobody is refused before he has been seen. */
  override onShow(): void {
    this.ui.btnRefuseAll.disabled = true;
    this.list.toTop();
    Msg.CG_UNION_APPLY_MSG();
  }

  /** The next one moves up under the finger: a second tap is not meant for him. */
  private answer(uuid: string, svrIndex: number, flag: number): void {
    if (!UnionData.checkLeads('你没有这个权限')) return;
    askOnce('GC_UNION_AGREE_JOIN_UPDATE_APPLY', () => Msg.CG_UNION_AGREE_JOIN(uuid, svrIndex, flag), DOUBLE_TAP);
  }
}
