/*
 * Holds a container screen and its page with the gift for following an account. The server's
 * answer goes through the handler given to enterPage into tell, and render draws it as a gift
 * sheet. Opening 261 leads to the container with that page chosen, and opening 260 comes to the
 * same page by default.
 */
import { view } from '../../../engine';
import type { ItemData, ServerFields } from '../../../net';
import { PlatformManager } from '../../../platform';
import { PanelDefine, PanelManager } from '../../../ui';
import { EventScreen } from '../../events/EventContainer';
import { EventPage, enterPage } from '../../events/EventPage';
import { showGift } from '../gifts/showGift';

const { PANEL_ID_260, PANEL_ID_261 } = PanelDefine;

/** What a publisher gives in the apps, beside the welfare of the game itself. */
export class ZvMainPanel extends EventScreen {
  static readonly instance = new ZvMainPanel();
  protected override opensFirst = true;
  protected override group: number = PANEL_ID_260;

  show(panelID: number = PANEL_ID_261): void {
    this.showPage(PANEL_ID_260, panelID);
  }
}

PanelManager.register([PANEL_ID_260], ZvMainPanel.instance, () => ZvMainPanel.instance.show());

type Told = ServerFields['GC_ZV_GONGZHONGHAO_QUERY'];
/**
 * The server's feature uses the same number for a gift that has been taken, so the two must change
 * together.
 */
const TAKEN = 2;

/** A reward for who follows the publisher's account. In one app those give it out who serve the customers. */
export class ZvOrcPanel extends EventPage<Told> {
  static readonly instance = new ZvOrcPanel();
  uiClass = view('platform/GiftSheet');

  GC_ZV_GONGZHONGHAO_QUERY(items: ItemData[], status: number): void {
    this.tell({ items, status });
  }

  protected override render({ items, status }: Told): void {
    // The host decides what the button does: in this app it calls the platform and sends no claim,
    // elsewhere it takes the gift.
    const isServed = PlatformManager.isApp('ZV_APPID_PWX');
    showGift(this.ui, {
      picture: 'follow',
      text: '关注官方公众号，先知军情，还有好礼相赠',
      items,
      label: isServed ? '联系客服' : '领取奖励',
      act: isServed ? () => PlatformManager.platORCode() : () => this.take(),
      isTaken: status === TAKEN,
    });
  }
}

enterPage(
  ZvOrcPanel.instance,
  [PANEL_ID_261],
  { GC_ZV_GONGZHONGHAO_QUERY: ({ items, status }) => ZvOrcPanel.instance.GC_ZV_GONGZHONGHAO_QUERY(items, status) },
  panelID => ZvMainPanel.instance.show(panelID),
);
