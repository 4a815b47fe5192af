/*
 * Registers the receivers of the guild's server messages and passes each on to the panel or dialog
 * it concerns. Where a message changes UnionData, that comes before the red dots are drawn, since
 * redPoint reads them from there. Some receivers also close dialogs the player may no longer use
 * or ask the server for a newer list.
 */
import { LangManager } from '../../core';
import { handle, Msg } from '../../net';
import { CenterBroadcast, type Panel, PanelDefine, PanelManager, UIManager } from '../../ui';
import { features } from '../features';
import { FamilyPanel } from './FamilyPanel';
import { FamilyChangeDialog } from './members/FamilyChangeDialog';
import { FamilyDetailPanel } from './members/FamilyDetailPanel';
import { FamilyEmailDialog } from './members/FamilyEmailDialog';
import { FamilyManageDialog } from './members/FamilyManageDialog';
import { FamilyRecordDialog } from './members/FamilyRecordDialog';
import { FamilyShenqingDialog } from './members/FamilyShenqingDialog';
import { UnionData } from './UnionData';

const hub = FamilyPanel.instance;
const members = FamilyDetailPanel.instance;

/** With the last application the red dots go as well. */
function noteApplications(count: number): void {
  // As long as one application is left, the flag stays as it was.
  if (count > 0) return;
  UnionData.hasApply = 0;
  hub.redPoint();
  members.showDots();
}

/** Closing one that isn't there would bring back others. */
const putAway = (screen: Panel) => screen.inStage() && screen.close();

// What the guild's activities are told they take themselves.
handle('UnionHandler', {
  GC_UNION_QUERY: (...answer) => hub.GC_UNION_QUERY(...answer),
  GC_UNION_RECOMMEND: (type, guilds) => hub.GC_UNION_RECOMMEND(type, guilds),
  GC_UNION_LING_DI_QUERY: (...gate) => hub.GC_UNION_LING_DI_QUERY(...gate),

  GC_UNION_APPLY_JOIN(): void {
    hub.GC_UNION_APPLY_JOIN();
    // Who is looking at the applications sees the new one among them.
    if (FamilyShenqingDialog.instance.inStage()) Msg.CG_UNION_APPLY_MSG();
  },

  GC_CLOSE_PAGE: (...dots) => hub.GC_CLOSE_PAGE(...dots),

  GC_UNION_LEAVE(): void {
    UnionData.leave();
    putAway(FamilyChangeDialog.instance);
    // Only a player who is looking at the guild is sent to the city; otherwise he stays where he
    // is.
    if (hub.inStage() || members.inStage()) UIManager.enterCity();
  },

  GC_UNION_AGREE_JOIN_UPDATE_MEMBER(unionMember): void {
    members.GC_UNION_AGREE_JOIN_UPDATE_MEMBER(unionMember);
    hub.redPoint();
    // Checked after members has taken the change: if the player himself no longer leads, the
    // dialog for managing others is closed.
    if (!UnionData.leads) putAway(FamilyManageDialog.instance);
    FamilyManageDialog.instance.GC_UNION_AGREE_JOIN_UPDATE_MEMBER(unionMember);
  },

  GC_UNION_CHANGE_MSG(union): void {
    members.GC_UNION_CHANGE_MSG(union);
    // Without the open dialog the change is taken in silently.
    if (FamilyChangeDialog.instance.inStage()) CenterBroadcast.show(LangManager.getLang('修改成功！'));
  },

  GC_UNION_SIGN_IN(...signIn): void {
    // First the sign-in, then the dots: redDetail depends on maySignIn.
    members.GC_UNION_SIGN_IN(...signIn);
    hub.redPoint();
  },

  GC_UNION_GET_LOG: lines => FamilyRecordDialog.instance.GC_UNION_GET_LOG(lines),

  GC_UNION_APPLY_MSG(applications): void {
    FamilyShenqingDialog.instance.GC_UNION_APPLY_MSG(applications);
    noteApplications(applications.length);
  },

  GC_UNION_AGREE_JOIN_UPDATE_APPLY(applications): void {
    FamilyShenqingDialog.instance.GC_UNION_AGREE_JOIN_UPDATE_APPLY(applications);
    noteApplications(applications.length);
  },

  GC_UNION_MAIL: flag => FamilyEmailDialog.instance.GC_UNION_MAIL(flag),

  /** Whether the prayer in the chat can still be helped with. */
  GC_UNION_PRAY_STATE(state): void {
    // State 0 leads on to another panel, with an open chat put away first; other values only bring
    // a notice.
    if (state === 0) {
      if (features.ChatPanel) putAway(features.ChatPanel);
      PanelManager.open(PanelDefine.PANEL_ID_321);
    } else CenterBroadcast.show(LangManager.getLang('祈愿已完成'));
  },

  // Here and below, a screen that has not registered itself in features is skipped and the message
  // is dropped.
  GC_UNION_BUILD_HELP_DOT: helpCnt => features.MenuPanel?.GC_UNION_BUILD_HELP_DOT(helpCnt),
  GC_UNION_ECTYPE_REWARD: (...result) => features.BattleEndPanel?.GC_UNION_ECTYPE_REWARD(...result),
});
