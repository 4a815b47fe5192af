import { GameEvent, GameEventManager } from '../../../core';
import { Handler, view } from '../../../engine';
import { Msg } from '../../../net';
import { Panel, PanelDefine, PanelManager, TabHub, type WonderfulWelfareItem } from '../../../ui';
import { dropTabs } from '../EventContainer';
import { ownPages } from '../numbers';

const { PANEL_ID_4101, PANEL_ID_4102, PANEL_ID_4103 } = PanelDefine;

const toggles: readonly (readonly [panelID: number, name: string])[] = [
  [PANEL_ID_4101, '跨服大奖赛'],
  [PANEL_ID_4102, '排行榜'],
  [PANEL_ID_4103, '跨服充值'],
];

/** The crown, for which the players of all servers compete: the way there, and its two rankings. */
export class KFCrownEnterPanel extends Panel {
  static readonly instance = new KFCrownEnterPanel();
  uiClass = view('yuying/AbsActiviytPanel');
  private hub!: TabHub;
  private first = 0;

  /** Opens with one of the pages, by its number. */
  showPage(panelID: number): void {
    this.first = toggles.findIndex(([id]) => id === panelID);
    this.openAnew();
  }

  override onFirst(): void {
    this.setFull();
    const { list, boxPage: box, boxNone } = this.ui;
    boxNone.visible = false;
    list.renderHandler = new Handler(this, this.drawTab);
    this.hub = new TabHub(this, { bar: list, box, page: index => PanelManager.getPanel(toggles[index][0]) });
  }

  override onShow(): void {
    GameEventManager.event(GameEvent.OPEN_HEAD, this);
    GameEventManager.event(GameEvent.OPEN_MENU, [this]);
    const { list } = this.ui;
    list.array = [...toggles];
    // The rankings name no event: they are those of the one that was asked for last. The first page asks by itself.
    if (this.first > 0) Msg.CG_KFEXTACT_QUERY();
    this.hub.select(this.first);
    this.first = 0;
    dropTabs(list);
  }

  private drawTab(tab: WonderfulWelfareItem, index: number): void {
    tab.setData('', toggles[index][1], index === this.ui.list.selectedIndex);
  }
}

PanelManager.register([ownPages.crown], KFCrownEnterPanel.instance, () => KFCrownEnterPanel.instance.open());
