import { GameEvent, GameEventManager, LangManager, RoleSystemId, Utils } from '../../core';
import { timer, view } from '../../engine';
import { Msg } from '../../net';
import { CenterBroadcast, Panel, PanelDefine, PanelManager, showTabs, TabHub, type TabPage } from '../../ui';
import { features } from '../features';
import { HeroData } from '../hero/HeroData';
import { RoleSystemData } from '../roleSystem/RoleSystemData';
import { SHeChenPanel } from './SHeChenPanel';

const { ROLE_SYSTEM_ID10012: STRENGTHENING, ROLE_SYSTEM_ID10041: REFINING, ROLE_SYSTEM_ID10042: ORNAMENTS } = RoleSystemId;

interface Tab {
  page(): TabPage | undefined;
  /** Its button shows while this is open. */
  feature?: number;
  /** A hero of so many stars is needed. Without one the player is told, and after some frames is back where he was. */
  gate?: readonly [stars: number, text: string, frames: number];
  picture?: string;
}

const tabs: readonly Tab[] = [
  { page: () => SHeChenPanel.instance },
  { page: () => features.SQianghuaPanel, feature: STRENGTHENING, gate: [0, '还没有武将，无法强化', 0] },
  { page: () => features.LianbaoPanel, feature: REFINING, gate: [8, '缺少8星以上的武将', 1] },
  { page: () => features.PeiShiPanel, feature: ORNAMENTS, gate: [10, '缺少10星以上的武将', 10], picture: 'tjp_ps_bg' },
];

/** The forge. Its tabs are screens of their own. */
export class SmithyPanel extends Panel {
  static readonly instance = new SmithyPanel();
  readonly EQUIP = 0;
  readonly QIANGHUA = 1;
  readonly LIANBAO = 2;
  readonly PEISHI = 3;
  uiClass = view('smithy/SmithyPanel');

  /** Whoever leads to strengthening has asked the server already. */
  isQianghuaOpen = false;
  /** Opens with the next recipes that arrive. */
  isSpecialShow = false;
  /** What the next showing begins with: the tab that was entered last, also when another screen has covered the forge. */
  private curType: number = this.EQUIP;
  private isAsking = false;
  private hub!: TabHub;

  /** `equipType` is the tab of the synthesis. */
  show(type: number, equipType = 0): void {
    this.curType = type;
    SHeChenPanel.instance.curType = equipType;
    this.openAnew();
  }

  /** On strengthening, as soon as the forge has something to show in its first tab as well. */
  specialShow(): void {
    this.isSpecialShow = true;
    this.request(() => Msg.CG_EQUIP_HECHENG_QUERY(1));
  }

  /** The recipes are there. */
  openSpecial(): void {
    const isWanted = this.isSpecialShow && !this.inStage();
    this.isSpecialShow = false;
    if (!isWanted) return;
    if (this.hasGoneOn()) this.callOff();
    else this.show(this.QIANGHUA);
  }

  override onFirst(): void {
    this.setFull();
    const { btnTab: bar, boxPanel: box } = this.ui;
    this.hub = new TabHub(this, { bar, box, page: tab => tabs[tab].page(), choose: tab => this.mainTypeChange(tab) });
  }

  override onShow(): void {
    GameEventManager.event(GameEvent.OPEN_HEAD, this);
    this.hub.select(this.curType);
    const isSeen = ({ feature }: Tab) => feature === undefined || RoleSystemData.isOpen(feature, false, false);
    showTabs(this.ui.btnTab, tabs.map(isSeen));
  }

  override onHide(manualClose: boolean): void {
    this.isSpecialShow = false;
    // Covered by another screen, the forge comes back with the same kind of synthesis.
    if (!manualClose && this.curType === this.EQUIP) SHeChenPanel.instance.curType = SHeChenPanel.instance.lastType;
  }

  /** Strengthening waits for the server's word. */
  private mainTypeChange(tab: number): boolean {
    this.isAsking = tab === this.QIANGHUA && !this.isQianghuaOpen;
    if (this.isAsking) Msg.CG_ROLESYSTEM_IS_OPEN(STRENGTHENING);
    return !this.isAsking && this.admits(tab);
  }

  isOpenQianghua(isOpen: boolean): void {
    if (!this.isAsking || !this.inStage()) return;
    this.isAsking = false;
    if (!isOpen) this.hub.refuse(this.QIANGHUA);
    else if (this.admits(this.QIANGHUA)) this.hub.enter(this.QIANGHUA);
  }

  private admits(tab: number): boolean {
    const { gate, picture = 'image_bg' } = tabs[tab];
    if (gate) {
      const [stars, text, frames] = gate;
      if (HeroData.getActiveHeros().every(({ star }) => star < stars)) {
        CenterBroadcast.show(LangManager.getLang(text));
        if (frames > 0) timer.frameOnce(frames, this.hub, this.hub.refuse, [tab]);
        else this.hub.refuse(tab);
        return false;
      }
    }
    this.curType = tab;
    Utils.loadImage(this.ui.imgBg, `res/image/com/smithy/${picture}.jpg`);
    return true;
  }
}

declare global {
  interface Features {
    SmithyPanel: SmithyPanel;
  }
}

const forge = SmithyPanel.instance;
features.SmithyPanel = forge;
PanelManager.register([PanelDefine.PANEL_ID_9], forge, () => forge.specialShow());
// Straight to the synthesis of equipment, and of gems.
PanelManager.register([PanelDefine.PANEL_ID_8044], forge, () => forge.show(forge.EQUIP));
PanelManager.register([PanelDefine.PANEL_ID_8045], forge, () => forge.show(forge.EQUIP, SHeChenPanel.instance.GEM));
