/*
 * Lists the members with the buttons that the player's own post allows, and turns a confirmed tap
 * into one request with an operation number and the member's uuid. The list comes from the caller
 * through show, later from the server's update, which replaces it and redraws the rows if the
 * dialog is open. Labels and buttons are worked out anew as rows are drawn, so they follow the new
 * posts.
 */
import { Hero, LangManager, Utils } from '../../../core';
import { Event, escapeMarkup, view } from '../../../engine';
import { askOnce, Msg, type UnionMember } from '../../../net';
import { Alert, Panel, type RapidScrollView, rapidList, setKind, writeOnline } from '../../../ui';
import { byPresence, UnionData } from '../UnionData';
import { showBadge } from './showBadge';

const OFFICER = 2;
/** What can be done with a member. */
const EXPEL = 1;
/**
 * Also takes the post away again: the request is the same for both.
 */
const APPOINT = 2;
const HAND_OVER = 3;

/** The leader appoints officers, hands the lead over and expels members; officers expel plain members. */
export class FamilyManageDialog extends Panel {
  static readonly instance = new FamilyManageDialog();
  uiClass = view('family/FamilyManageDialog');

  private memberList: UnionMember[] = [];
  private list!: RapidScrollView<UnionMember>;

  show(memberList: readonly UnionMember[]): void {
    this.memberList = [...memberList];
    this.open();
  }

  GC_UNION_AGREE_JOIN_UPDATE_MEMBER(members: readonly UnionMember[]): void {
    // Copied first, because sort works in place and the array handed in is not ours to reorder.
    this.memberList = [...members].sort(byPresence);
    if (this.inStage()) this.list.updateView(this.memberList);
  }

  override onFirst(): void {
    this.setDialog();
    this.list = rapidList(
      this.ui.panelMembers,
      { spacingY: 8 },
      {
        ItemHead: ({ head }, { roleBase }: UnionMember) => head.showPlayer(roleBase),
        ItemText: ({ txtName, txtOnline, txtPost, imgPost }, { roleBase, post, lastLogoutTime }) => {
          txtName.text = Utils.nickConvert(roleBase.name, roleBase.svrName);
          writeOnline(txtOnline, lastLogoutTime <= 0, lastLogoutTime);
          showBadge(txtPost, imgPost, post, '会长');
        },
        ItemButton: ({ btnAppoint, btnHandOver, btnExpel }, { roleBase: { uuid, name }, post }) => {
          const { isLeader, userPost } = UnionData;
          const isOther = uuid !== Hero.uuid;
          btnAppoint.visible = btnHandOver.visible = isOther && isLeader;
          // A lower number is a higher post. An officer (2) can expel a plain member (3 > 2), but
          // not another officer or the leader; the leader can expel anyone but himself.
          btnExpel.visible = isOther && (isLeader || (userPost === OFFICER && post > OFFICER));
          const isOfficer = post === OFFICER;
          btnAppoint.label = isOfficer ? '撤职' : '任命官员';
          setKind(btnAppoint, isOfficer ? 'wood' : 'jade');
          const bind = (button: typeof btnAppoint, op: number, question: string) =>
            button.on(Event.CLICK, this, this.ask, [op, uuid, question, name]);
          bind(btnAppoint, APPOINT, isOfficer ? '是否将其官位罢免' : '是否将其任命为联盟官员');
          bind(btnHandOver, HAND_OVER, '确定将会长转让吗');
          // {1} becomes the name that ask passes on; the other questions have no place for it.
          bind(btnExpel, EXPEL, '是否将{1}踢出联盟');
        },
      },
    );
  }

  override onShow(): void {
    this.list.updateView(this.memberList, 'top');
  }

  private ask(op: number, uuid: string, question: string, name: string): void {
    // Names are chosen by players, so markup in them is escaped before they enter the question.
    Alert.show(LangManager.getLangArg(question, [escapeMarkup(name)]), answer => {
      if (answer !== Alert.CONFIRM) return;
      const send = () => Msg.CG_UNION_MEMBER_MAN(op, uuid);
      // The same request gives a post and takes it away.
      if (op === APPOINT) askOnce('GC_UNION_AGREE_JOIN_UPDATE_MEMBER', send);
      else send();
    });
  }
}
