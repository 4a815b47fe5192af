/*
 * Takes the server's answers about the guild into UnionData and draws the main window from there.
 * Each handler stores what it brings before the window is redrawn; while the window is closed the
 * data is still kept, and the next onShow draws it. News of the guild itself goes through setInfo,
 * a change of members alone through showMembers. The buttons lead to the other dialogs or send
 * requests, and those for managing check the player's post first.
 */
import { HelpDefine, Hero, LangManager, Utils } from '../../../core';
import { Event, type Sprite, view } from '../../../engine';
import { askOnce, type ItemData, Msg, type UnionMember, type UnionMsg } from '../../../net';
import {
  Alert,
  CenterBroadcast,
  CommonHelpPanel,
  countdown,
  Panel,
  type RapidScrollView,
  rapidList,
  writeOnline,
} from '../../../ui';
import { features } from '../../features';
import { flagOf } from '../flagOf';
import { byPresence, UnionData } from '../UnionData';
import { FamilyChangeDialog } from './FamilyChangeDialog';
import { FamilyEmailDialog } from './FamilyEmailDialog';
import { FamilyManageDialog } from './FamilyManageDialog';
import { FamilyRecordDialog } from './FamilyRecordDialog';
import { FamilyShenqingDialog } from './FamilyShenqingDialog';
import { FamilyZhaomuDialog } from './FamilyZhaomuDialog';
import { showBadge } from './showBadge';

const LEADER = 1;
/**
 * Full width of imgExp, the same 300 that the scene gives the bar: change both together.
 */
const FULL_BAR = 300;
/** Seconds after which a leader who stays away can be replaced. */
const PATIENCE = 72 * 3600;

/** The player's guild and its members. He signs in here each day; those who lead it find their tools. */
export class FamilyDetailPanel extends Panel {
  static readonly instance = new FamilyDetailPanel();
  uiClass = view('family/FamilyDetailPanel');

  private list!: RapidScrollView<UnionMember>;

  /**
   * Read through to UnionData, so there is no second copy that could grow old.
   */
  get post(): number {
    return UnionData.userPost;
  }

  get hasApply(): number {
    return UnionData.hasApply;
  }

  sortList(a: UnionMember, b: UnionMember): number {
    return byPresence(a, b);
  }

  /**
   * Everything is stored before setInfo runs, because it draws the guild, the members, the dot and
   * the sign-in button in one go.
   */
  GC_UNION_QUERY(post: number, members: readonly UnionMember[], union: UnionMsg, signIn: number, hasApply: number): void {
    UnionData.userPost = post;
    UnionData.hasApply = hasApply;
    UnionData.setMembers(members);
    UnionData.setUnion(union);
    UnionData.setSignIn(signIn);
    this.setInfo();
  }

  GC_UNION_AGREE_JOIN_UPDATE_MEMBER(members: readonly UnionMember[]): void {
    UnionData.setMembers(members);
    this.showMembers();
  }

  GC_UNION_CHANGE_MSG(union: UnionMsg): void {
    UnionData.setUnion(union);
    this.setInfo();
  }

  GC_UNION_SIGN_IN(union: UnionMsg, nextTime: number, item: ItemData): void {
    CenterBroadcast.showItem([item]);
    // Stored before the guild is redrawn: setInfo ends in showSignIn, which reads the new time.
    UnionData.setSignIn(nextTime);
    this.GC_UNION_CHANGE_MSG(union);
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    // Binds the panel as `this`, which is why leave and impeach can be handed over as bare
    // methods.
    const tap = (button: Sprite, call: () => void) => button.on(Event.CLICK, this, call);
    tap(ui.btnManage, () => void (ui.boxManage.visible = !ui.boxManage.visible));
    tap(ui.btnLog, () => FamilyRecordDialog.instance.open());
    tap(ui.btnSign, () => askOnce('GC_UNION_SIGN_IN', () => Msg.CG_UNION_SIGN_IN()));
    tap(ui.btnRule, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_31));
    tap(ui.btnLeave, this.leave);
    tap(ui.btnImpeach, this.impeach);
    // What only those who lead it may do.
    const lead = (button: Sprite, call: () => void) =>
      tap(button, () => {
        // Checked at each tap and not once in onFirst, so a post won or lost meanwhile counts.
        if (UnionData.unionData && UnionData.checkLeads()) call();
      });
    lead(ui.btnSetting, () => FamilyChangeDialog.instance.show());
    lead(ui.btnMail, () => FamilyEmailDialog.instance.show('@all'));
    lead(ui.btnApply, () => FamilyShenqingDialog.instance.open());
    lead(ui.btnMembers, () => FamilyManageDialog.instance.show(UnionData.unionMember));
    lead(ui.btnRecruit, () => FamilyZhaomuDialog.instance.open());
    this.list = rapidList(
      ui.panelMembers,
      { spacingY: 8 },
      {
        ItemHead: ({ head }, { roleBase }: UnionMember) => head.showPlayer(roleBase),
        ItemText: ({ txtName, txtServer, txtPrestige, txtOnline, txtPost, imgPost }, { roleBase, post, lastLogoutTime }) => {
          txtName.text = roleBase.name;
          txtServer.text = roleBase.svrName;
          txtPrestige.text = Utils.getZdlNum(roleBase.flower);
          writeOnline(txtOnline, lastLogoutTime <= 0, lastLogoutTime);
          showBadge(txtPost, imgPost, post, '盟主');
        },
      },
    );
  }

  /** Before anything of the guild is known, the answer opens the hub alone. */
  override onShow(): void {
    if (!UnionData.unionData) {
      Msg.CG_UNION_QUERY();
      this.close();
      return;
    }
    // The panel is one lasting instance, so tools left open last time are folded away here.
    this.ui.boxManage.visible = false;
    this.setInfo();
  }

  override onHide(): void {
    Msg.CG_CLOSE_PAGE();
  }

  private setInfo(): void {
    const { unionData: union, unionMember } = UnionData;
    // Answers may come while the window is closed or the guild unknown; then there is nothing to
    // draw.
    if (!this.inStage() || !union) return;
    const { ui } = this;
    this.showDots();
    ui.imgFlag.skin = flagOf(union.bannerID);
    ui.txtUnion.text = union.name;
    ui.txtLv.text = `LV.${union.lv}`;
    // A maxExp of 0 marks the top level; it must be caught here, or the width below would be
    // divided by zero. Otherwise the bar grows in proportion: 400 of 12000 gives 300 * 400 / 12000
    // = 10.
    const isTop = union.maxExp === 0;
    ui.txtExp.text = isTop ? LangManager.getLang('满级') : `${union.exp}/${union.maxExp}`;
    ui.imgExp.width = isTop ? FULL_BAR : (FULL_BAR * union.exp) / union.maxExp;
    ui.txtCnt.text = `${union.curCnt}/${union.maxCnt}`;
    ui.txtNotice.text = union.notice;
    const leader = unionMember.find(({ post }) => post === LEADER);
    // Shown to any member but the leader himself, and only past 72 * 3600 = 259200 seconds;
    // exactly that many is not enough. A leader who is online has 0 or less and never qualifies.
    ui.btnImpeach.visible = leader !== undefined && leader.lastLogoutTime > PATIENCE && leader.roleBase.uuid !== Hero.uuid;
    this.list.updateView(unionMember, 'top');
    this.showSignIn();
  }

  private showMembers(): void {
    const { unionData: union, unionMember } = UnionData;
    if (!this.inStage() || !union) return;
    // No 'top' here, unlike in setInfo: the list keeps its place when members change.
    this.list.updateView(unionMember);
    // Counted from the list, because this message brings no new guild record and curCnt may lag
    // behind.
    this.ui.txtCnt.text = `${unionMember.length}/${union.maxCnt}`;
  }

  showDots(): void {
    if (!this.inStage()) return;
    // The outer dot leads to the inner one, so both share one condition; plain members see
    // neither.
    this.ui.redManage.visible = this.ui.redApply.visible = UnionData.leads && UnionData.hasApply === 1;
  }

  /**
   * An arrow function, so that countdown can call it bare as `end` and the button is drawn anew
   * when the time is up.
   */
  private showSignIn = (): void => {
    const { btnSign, redSign, txtSign } = this.ui;
    btnSign.disabled = !UnionData.maySignIn;
    redSign.visible = UnionData.maySignIn;
    countdown(txtSign, UnionData.signInTime, { format: Utils.toClockHMS, end: this.showSignIn });
  };

  private leave(): void {
    if (!UnionData.unionData) return;
    if (UnionData.isLeader) CenterBroadcast.show(LangManager.getLang('会长不能退出联盟'));
    else
      Alert.show(LangManager.getLang('是否退出联盟'), answer => {
        if (answer === Alert.CONFIRM) Msg.CG_UNION_LEAVE();
      });
  }

  private impeach(): void {
    // The 72 hours told here are those of PATIENCE: change both together.
    const question = '会长离线72小时候后可以弹劾会长，您将成为新的会长，确认要花费500元宝弹劾会长吗？';
    Alert.show(LangManager.getLang(question), answer => {
      if (answer === Alert.CONFIRM) features.FamilyPanel?.request(() => Msg.CG_UNION_IMPEACH());
    });
  }
}
