/*
 * Asks the entry server which service card the player gets and shows the picture named by the
 * returned code. show() sends the request, and answer() removes the shortcut, opens the card for a
 * player who asked, or adds the shortcut and lets the card come by itself the first time.
 * GC_SUPER_VIP also serves a message from the game server. ewmId must be set before the card
 * opens, because onShow builds the picture's path from it.
 */
import { Global } from '../../../core';
import { view } from '../../../engine';
import { handle } from '../../../net';
import { askEntry } from '../../../platform';
import { PanelDefine, PanelManager } from '../../../ui';
import { features } from '../../features';
import { NewsPanel } from '../../main/NewsPanel';
import { YunyingLogic } from '../../main/YunyingLogic';

const { PANEL_ID_510 } = PanelDefine;
/**
 * Text, because show() turns the code into a string before it is compared.
 */
const NOBODY = '-1';
/**
 * The code is added to this to get the shortcut's icon: code 2 gives 900002.
 */
const ICONS = 900_000;

/** The card of the one who serves an important customer. The entry server says who that is, if anybody. */
export class PlatKFPanel extends NewsPanel {
  static readonly instance = new PlatKFPanel();
  uiClass = view('platform/vjkf/VjKFPanel');
  private ewmId = '1';
  /**
   * Turns false at the first answer that names somebody when the player did not ask. Cards opened
   * by hand leave it as it is.
   */
  private bAutoShow = true;

  /** `bHand`: the player asks. Else the card comes by itself, but only once; later a red dot tells of it. */
  show(bHand = true): void {
    const values = { account_name: Global.getAccount(), app_id: Global.GLOBAL_APPID };
    // A reply without a code changes nothing: the shortcut and the card stay as they were.
    askEntry(
      'api/vipConfig.php',
      { values, method: 'post' },
      ({ code }) => code !== undefined && this.answer(String(code), bHand),
    );
  }

  GC_SUPER_VIP(code: string): void {
    this.ewmId = code;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
  }

  override onShow(): void {
    super.onShow();
    this.ui.imgCard.skin = `res/image/cn/vjkf/${this.ewmId}.png`;
    // Seeing the card clears the dot, whichever way it was opened.
    YunyingLogic.updateRed(PANEL_ID_510, 0);
  }

  private answer(code: string, bHand: boolean): void {
    if (code === NOBODY) {
      YunyingLogic.delSpecialData(PANEL_ID_510);
      return;
    }
    if (bHand) {
      this.GC_SUPER_VIP(code);
      return;
    }
    YunyingLogic.addSpecialData(PANEL_ID_510, ICONS + Number(code), 'VIP客服');
    this.ewmId = code;
    if (this.bAutoShow) this.openInQuiet();
    else YunyingLogic.updateRed(PANEL_ID_510, 1);
    this.bAutoShow = false;
  }
}

// Opening the panel by its number goes through show(), so the server is asked again and the card
// opens only after its answer.
PanelManager.register([PANEL_ID_510], PlatKFPanel.instance, () => PlatKFPanel.instance.show());

handle('PresentHandler', { GC_SUPER_VIP: code => PlatKFPanel.instance.GC_SUPER_VIP(code) });

declare global {
  interface Features {
    PlatKFPanel: PlatKFPanel;
  }
}

features.PlatKFPanel = PlatKFPanel.instance;
