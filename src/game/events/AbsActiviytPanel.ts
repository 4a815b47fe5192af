import type { AbsActMsg, YunYingFuncNet } from '../../net';
import { PanelManager } from '../../ui';
import { features } from '../features';
import { EventScreen } from './EventContainer';

/** The group whose chosen tab glows, and how. */
const GLOWING = 110;
const GLOW = 10504;
const LIFT = 25;

/** The group that has a picture for each of its events. */
const LAIRS = 410;
const lairs: Record<number, string> = { 521: 'huodong_longlingbg', 531: 'huodong_shangbg', 541: 'huodong_guigubg' };

/** Holds the pages of all groups of timed events that have no screen of their own. */
export class AbsActiviytPanel extends EventScreen {
  static readonly instance = new AbsActiviytPanel();

  /** The events themselves, in their order, where the server has listed them. */
  absActMsg: readonly AbsActMsg[] = [];

  /** Opens a group at the page of this number, or at the first page. */
  show(group: number, panelID = 0): void {
    this.showPage(group, panelID);
  }

  GC_ABS_ACT_QUERY(panelID: number, list: readonly AbsActMsg[]): void {
    this.absActMsg = [...list].sort((a, b) => a.order - b.order);
    this.listed = panelID;
    if (this.inStage()) this.updatePanel();
    else this.open();
  }

  GC_ABS_ACT_UINON_ZHULI_BUY(_id: number, _count: number, panelID: number, isRed: number): void {
    const event = this.list.findLast(event => event.panelID === panelID);
    if (!this.inStage() || !event) return;
    event.red = isRed;
    this.redraw();
  }

  /** This screen has no such button. */
  hideBtnBack(_flag: boolean): void {}

  protected override get header(): string | undefined {
    return this.nowPanelID === LAIRS ? lairs[this.list[0]?.id] : super.header;
  }

  protected override effectOf(_event: YunYingFuncNet, isChosen: boolean): readonly [effect: number, lift: number] {
    return [isChosen && this.nowPanelID === GLOWING ? GLOW : 0, LIFT];
  }
}

declare global {
  interface Features {
    AbsActiviytPanel: AbsActiviytPanel;
  }
}

features.AbsActiviytPanel = AbsActiviytPanel.instance;
for (const group of [110, 410, 501])
  PanelManager.register([group], AbsActiviytPanel.instance, () => AbsActiviytPanel.instance.show(group));
