/*
 * Shows the figures of the player whose card HeroInfoDialog holds, and leads to six pages about
 * what he has. Opening copies the role and its data from that dialog, and each showing writes them
 * into the texts and pictures. The buttons hand the same role on to the pages, which ask the
 * server for the rest themselves.
 */
import { LangManager, Utils } from '../../../../core';
import { Event, view } from '../../../../engine';
import type { ChatPlayInfo, RoleBase } from '../../../../net';
import { Panel } from '../../../../ui';
import '../../../epoch/EpochItem';
import { features } from '../../../features';
import { HeroInfoDialog } from '../HeroInfoDialog';
import { RoleFengDiPanel } from './RoleFengDiPanel';
import { RoleHongYanPanel } from './RoleHongYanPanel';
import { RoleMuLiaoPanel } from './RoleMuLiaoPanel';
import { RoleShenXianPanel } from './RoleShenXianPanel';
import { RoleWuJiangPanel } from './RoleWuJiangPanel';
import { RoleZuoQiPanel } from './RoleZuoQiPanel';

/** What the player on the card has come to, and ways to all that he has. */
export class RoleInfoDetailPanel extends Panel {
  static readonly instance = new RoleInfoDetailPanel();
  uiClass = view('roleInfo/RoleInfoDetailPanel');

  private roleBase!: RoleBase;
  private roleData!: ChatPlayInfo;

  show(): void {
    // The dialog must hold both by now, because onShow reads them without a check.
    const { roleBase, roleData } = HeroInfoDialog.instance;
    this.roleBase = roleBase;
    this.roleData = roleData;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    // The buttons are tied only once, but each click reads this.roleBase anew, so they lead to the
    // player shown at that moment and not to the first one.
    const { btnWuJiang, btnHongYan, btnShenXian, btnZuoQi, btnFengDi, btnMuLiao } = this.ui;
    for (const [button, page] of [
      [btnWuJiang, RoleWuJiangPanel.instance],
      [btnHongYan, RoleHongYanPanel.instance],
      [btnShenXian, RoleShenXianPanel.instance],
      [btnZuoQi, RoleZuoQiPanel.instance],
      [btnFengDi, RoleFengDiPanel.instance],
      [btnMuLiao, RoleMuLiaoPanel.instance],
    ] as const)
      button.on(Event.CLICK, this, () => page.show(this.roleBase));
  }

  override onShow(): void {
    const { ui } = this;
    const { body, epoch, name, lv, flower } = this.roleBase;
    const { bannerID, unionName, svrName, techCnt, eco, pop, terr, mapName, battle } = this.roleData;
    ui.role.body = body;
    ui.epoch.setData(epoch);
    // Without a banner the skin is emptied, or that of the player before would stay.
    ui.imgBanner.skin = bannerID ? `res/image/com/familyFlag/${bannerID}.png` : '';
    ui.txtName.text = name;
    ui.txtUnion.text = unionName;
    ui.txtLv.text = `Lv.${lv}`;
    ui.txtServer.text = LangManager.getLangArg('区服：{1}', [svrName]);
    const { formatNumber } = Utils;
    ui.txtValue1.text = LangManager.getLangArg('{1}项', [techCnt]);
    ui.txtValue2.text = formatNumber(eco);
    ui.txtValue3.text = LangManager.getLangArg('{1}人', [formatNumber(pop)]);
    ui.txtValue4.text = LangManager.getLangArg('{1}亩', [formatNumber(terr)]);
    ui.txtValue5.text = `${LangManager.getLang(mapName)} ${battle}`;
    ui.txtValue6.text = Utils.getZdlNum(flower);
  }

  override onHide(): void {
    // Takes the figure away while the panel is closed; onShow sets it again.
    this.ui.role.body = '';
  }
}

/**
 * Adds the panel to the global type, without which the assignment below would not compile.
 */
declare global {
  interface Features {
    RoleInfoDetailPanel: RoleInfoDetailPanel;
  }
}

// Runs on import, so this module has to be loaded before the panel is looked up in features.
features.RoleInfoDetailPanel = RoleInfoDetailPanel.instance;
