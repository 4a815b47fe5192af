/*
 * Collects the guild's settings and sends them in separate requests: the name alone, the notice
 * together with the banner, and the end of the guild after a question. The banner comes back from
 * FamilyLogoDialog through setGuildFlag and waits in a field until the notice is saved. UnionData
 * must hold a guild before show is called, since its banner and notice are read at once.
 */
import { LangManager, Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, Msg } from '../../../net';
import { Alert, CenterBroadcast, Panel } from '../../../ui';
import { features } from '../../features';
import { flagOf } from '../flagOf';
import { UnionData } from '../UnionData';
import { FamilyLogoDialog, SETTINGS } from './FamilyLogoDialog';

/** Gives the guild another name, notice and banner, or ends it. */
export class FamilyChangeDialog extends Panel {
  static readonly instance = new FamilyChangeDialog();
  uiClass = view('family/FamilyChangeDialog');

  private falgIndex = 1;

  /** The notice travels with the banner: it begins as it is, so that a new banner alone leaves it. */
  show(): void {
    this.falgIndex = UnionData.unionData!.bannerID;
    this.openAnew();
  }

  /**
   * Sends nothing: the choice is kept and drawn here, and leaves with the next changeNotice.
   */
  setGuildFlag(index: number): void {
    this.falgIndex = index;
    this.ui.imgFlag.skin = flagOf(index);
  }

  override onFirst(): void {
    this.setDialog();
    const { inputName, inputNotice, btnName, btnFlag, btnNotice, btnDismiss } = this.ui;
    Utils.initTextInput(inputName);
    Utils.initTextInput(inputNotice);
    btnName.on(Event.CLICK, this, this.rename);
    btnFlag.on(Event.CLICK, this, () => FamilyLogoDialog.instance.show(SETTINGS, this.falgIndex));
    btnNotice.on(Event.CLICK, this, this.changeNotice);
    btnDismiss.on(Event.CLICK, this, this.dismiss);
  }

  override onShow(): void {
    this.setGuildFlag(this.falgIndex);
    this.ui.inputNotice.text = UnionData.unionData!.notice;
  }

  private rename(): void {
    const { text } = this.ui.inputName;
    // Blanks alone count as empty, but a name that passes is sent as it was typed.
    if (text.trim()) askOnce('GC_UNION_CHANGE_MSG', () => Msg.CG_UNION_CHANGE_NAME(text));
    else CenterBroadcast.show(LangManager.getLang('输入不能为空'));
  }

  private changeNotice(): void {
    const { text } = this.ui.inputNotice;
    // An empty notice stops the request, and a newly chosen banner waits with it.
    if (text) Msg.CG_UNION_CHANGE_MSG(text, this.falgIndex);
    else CenterBroadcast.show(LangManager.getLang('公告不能为空'));
  }

  private dismiss(): void {
    if (!UnionData.isLeader) {
      CenterBroadcast.show(LangManager.getLang('你没有这个权限'));
      return;
    }
    Alert.show(LangManager.getLang('联盟解散后将不可恢复，是否确定？'), answer => {
      if (answer === Alert.CONFIRM) Msg.CG_UNION_DISMISS();
    });
  }
}

declare global {
  interface Features {
    FamilyChangeDialog: FamilyChangeDialog;
  }
}

// FamilyLogoDialog finds this dialog here; an import from there would close a circle, as this file
// imports that one.
features.FamilyChangeDialog = FamilyChangeDialog.instance;
