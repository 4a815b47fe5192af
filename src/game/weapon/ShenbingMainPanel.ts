/*
 * Holds three pages behind one row of tabs. `show` notes the wanted tab, `onShow` settles which
 * open one it can be, and the `TabHub` then asks `choose` before it puts the page into the box.
 * The curios and runes pages are reached through `features`.
 */
import { GameEvent, GameEventManager, RoleSystemId } from '../../core';
import { view } from '../../engine';
import { Panel, PanelDefine, PanelManager, showTabs, TabHub } from '../../ui';
import { features } from '../features';
import { RoleSystemData } from '../roleSystem/RoleSystemData';
import { ShenbingPanel } from './ShenbingPanel';

/**
 * The order is that of the labels in the scene and of SHENBING, QIWU and LINGWEN. Pages are
 * functions, so `features` is read only when a tab is used, after the pages have registered.
 */
const tabs = [
  { feature: RoleSystemId.ROLE_SYSTEM_ID10010, page: () => ShenbingPanel.instance },
  { feature: RoleSystemId.ROLE_SYSTEM_ID10044, page: () => features.ValhallaQWZPanel },
  { feature: RoleSystemId.ROLE_SYSTEM_ID10045, page: () => features.ValhallaLingwenPanel },
];

/** The hub of divine weapons, curios and camp runes. */
export class ShenbingMainPanel extends Panel {
  static readonly instance = new ShenbingMainPanel();
  readonly SHENBING = 0;
  readonly QIWU = 1;
  readonly LINGWEN = 2;
  uiClass = view('shenbing/ShenbingMainPanel');

  private curType: number = this.SHENBING;
  private hub!: TabHub;

  show(type: number): void {
    this.curType = type;
    this.openAnew();
  }

  override onFirst(): void {
    this.setFull();
    const { btnTab: bar, boxPanel: box } = this.ui;
    this.hub = new TabHub(this, { bar, box, page: tab => tabs[tab].page(), choose: tab => this.choose(tab) });
  }

  /** A tab whose feature is not open yet gives way to the next one. */
  override onShow(): void {
    const seen = tabs.map(({ feature }) => RoleSystemData.isOpen(feature, false, false));
    showTabs(this.ui.btnTab, seen);
    // Searches forward only: with [true, false, true] and tab 1 it finds 2; with [true, false,
    // false] it gives -1 and the panel closes.
    const tab = seen.indexOf(true, this.curType);
    if (tab < 0) {
      RoleSystemData.isOpen(tabs[this.curType].feature, true, false);
      this.close();
      return;
    }
    GameEventManager.event(GameEvent.OPEN_HEAD, this);
    this.hub.select(tab);
  }

  /** Camp runes wait for the server's word. */
  private choose(tab: number): boolean {
    this.curType = tab;
    this.ui.imgInfo.visible = tab !== this.QIWU;
    if (tab !== this.LINGWEN) return true;
    // Takes the last page away while the runes are asked for. `ask` gets the hub and the tab to go
    // on with, and the false below keeps the hub from showing the page now.
    this.hub.clear();
    features.ValhallaLingwenPanel!.ask(this.hub, tab);
    return false;
  }
}

declare global {
  interface Features {
    ShenbingMainPanel: ShenbingMainPanel;
  }
}

const hub = ShenbingMainPanel.instance;
features.ShenbingMainPanel = hub;
PanelManager.register([PanelDefine.PANEL_ID_313], hub, () => hub.show(hub.SHENBING));
