/*
 * Switches between three synthesis pages under one tab bar. A caller sets curType before the panel
 * opens; onShow turns it into a selection on the hub, which reports the entered tab back to
 * onType.
 */
import { view } from '../../engine';
import { Msg } from '../../net';
import { PlatformManager } from '../../platform';
import { Panel, PanelDefine, showTabs, TabHub } from '../../ui';
import { features } from '../features';
import { SEquipPanel } from './SEquipPanel';

/** The forge's tab for synthesis, with tabs for what is made: equipment, runes, gems. */
export class SHeChenPanel extends Panel {
  static readonly instance = new SHeChenPanel();
  readonly EQUIP = 0;
  readonly FUWEN = 1;
  readonly GEM = 2;
  uiClass = view('smithy/SHeChenPanel');

  /** What the next showing begins with. */
  curType: number = this.EQUIP;
  /** The tab that was entered last. */
  lastType: number = this.EQUIP;
  private hub!: TabHub;

  override onFirst(): void {
    const { btnType: bar, boxPanel: box } = this.ui;
    // A function, so that features is read when a page is asked for and not when the hub is built.
    const pages = () => [SEquipPanel.instance, features.SFuwenPanel, features.SGemPanel];
    this.hub = new TabHub(this, { bar, box, page: type => pages()[type], choose: type => this.onType(type) });
  }

  override onShow(): void {
    const hasGems = !PlatformManager.isInCloseList(PanelDefine.PANEL_ID_7006);
    showTabs(this.ui.btnType, [true, true, hasGems]);
    // With gems closed, a wish for tab 2 lands on tab 1.
    const type = this.curType === this.GEM && !hasGems ? this.FUWEN : this.curType;
    // Used up by one showing: the next begins with equipment unless curType is set again.
    this.curType = this.EQUIP;
    this.hub.select(type);
  }

  private onType(type: number): void {
    this.lastType = type;
    if (type === this.GEM) Msg.CG_LIANBAO_GEM_HECHENG_QUERY_BASE();
  }
}

declare global {
  interface Features {
    SHeChenPanel: SHeChenPanel;
  }
}

features.SHeChenPanel = SHeChenPanel.instance;
