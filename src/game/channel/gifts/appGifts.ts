/*
 * Fills one shared layout, platform/GiftDialog, for several gifts and notices of the channels.
 * Each panel sets its title once in onFirst and gives picture, text and button action to showGift
 * whenever it is drawn. The first-share panel keeps what the server sends until show() is called.
 * The others are events: an answer stores actID and goes through tell() to render(), and later
 * claims rely on that actID.
 */
import { Global } from '../../../core';
import { pointer, view } from '../../../engine';
import { type AddDesktopNet, handle, type ItemData, Msg, whenLoggedIn, type YunYingFuncNet } from '../../../net';
import { askEntry, PlatformManager } from '../../../platform';
import { ClaimState, PanelDefine } from '../../../ui';
import { enterPage } from '../../events/EventPage';
import { SingleEvent } from '../../events/SingleEvent';
import { features } from '../../features';
import { NewsPanel } from '../../main/NewsPanel';
import { YunyingLogic } from '../../main/YunyingLogic';
import { showGift } from './showGift';

/**
 * Has to stand above the classes, whose static instances read these numbers for their group as
 * soon as each class is set up.
 */
const { PANEL_ID_520, PANEL_ID_522, PANEL_ID_700, PANEL_ID_5070 } = PanelDefine;

/** Invites the player to share the game for the first time. The server tells of it long before he has come into his city. */
export class WxFirstSharePanel extends NewsPanel {
  static readonly instance = new WxFirstSharePanel();
  uiClass = view('platform/GiftDialog');
  private rewards: ItemData[] = [];
  private needShow = false;

  /**
   * Only keeps the rewards and raises the flag; show() does the opening.
   */
  GC_SHARE_PLATFORM_FIRST_TIP(rewards: ItemData[]): void {
    this.rewards = rewards;
    this.needShow = true;
  }

  show(): void {
    if (this.needShow) this.openInQuiet();
    // Each tip opens the dialog once, and further calls of show() do nothing until another tip
    // comes.
    this.needShow = false;
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.txtTitle.text = '首次分享有礼';
  }

  override onShow(): void {
    super.onShow();
    // Closes without waiting to learn whether the share went through.
    const share = () => {
      PlatformManager.share();
      this.close();
    };
    const text = '首次把游戏分享给好友，即可获得以下奖励';
    showGift(this.ui, { picture: 'friends', text, items: this.rewards, label: '立即分享', act: share });
  }
}

/** What the entry server counts. */
const steps = { opened: 1, added: 2, claimed: 3 };

/** A reward for an icon of the game on the player's desktop, claimed when he comes by it. */
export class MTAddDesktopPanel extends SingleEvent<AddDesktopNet> {
  static readonly instance = new MTAddDesktopPanel();
  uiClass = view('platform/GiftDialog');
  protected readonly group = PANEL_ID_700;
  /** He has come by the icon, and is to see the dialog only if that has earned him the reward. */
  private isChecking = false;

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    this.ui.txtTitle.text = '添加桌面有礼';
  }

  override show(): void {
    // Goes before the request, since both the list and the data that come back are sifted by this
    // flag. After an earlier check it would still be true and could hold back the dialog the
    // player asked for.
    this.isChecking = false;
    report(steps.opened);
    super.show();
  }

  GC_ADD_DESKTOP_QUERY(absActID: number, data: AddDesktopNet): void {
    // Kept first, because the claim button and the callback of add() send it.
    this.actID = absActID;
    this.tell(data);
  }

  /** Asks whether the reward has been earned. */
  changeReward(): void {
    this.isChecking = true;
    // Calls the base method on purpose: the override would clear the flag again and report an
    // opening that the player never saw.
    super.show();
  }

  override GC_YUNYING_GROUP_LIST(group: number, list: readonly YunYingFuncNet[]): void {
    // With no event running there is no id to ask about, and list[0] would be undefined.
    if (this.isChecking && list.length === 0) return;
    // Tells the server that he came by the icon, before the base class deals with the list.
    if (this.isChecking) Msg.CG_ADD_DESKTOP_CANGET(list[0].id);
    super.GC_YUNYING_GROUP_LIST(group, list);
  }

  /**
   * Lets everything through when the player opened the dialog himself. During a check, a state of
   * OPEN or TAKEN is dropped unless the dialog is already on the stage, while READY passes and so
   * can bring it up.
   */
  override tell(told: AddDesktopNet): void {
    if (!this.isChecking || told.state === ClaimState.READY || this.inStage()) super.tell(told);
  }

  protected override render({ state, items }: AddDesktopNet): void {
    // The state decides what the one button does: OPEN adds the icon, any other state claims.
    // TAKEN is also passed on as isTaken.
    const isOpen = state === ClaimState.OPEN;
    showGift(this.ui, {
      picture: 'desktop',
      text: '把游戏添加到桌面，从桌面进入即可领取奖励',
      items,
      label: isOpen ? '添加到桌面' : '领取奖励',
      act: isOpen ? () => this.add() : () => this.claim(),
      isTaken: state === ClaimState.TAKEN,
    });
  }

  private add(): void {
    // The app would be asked for a second icon.
    pointer.spendDoubleTap();
    report(steps.added);
    // Nothing is asked until the app calls back and the login is done. actID is read at that
    // moment, not at the tap.
    PlatformManager.addDesktop(() => whenLoggedIn(() => Msg.CG_ADD_DESKTOP_CANGET(this.actID)));
  }

  private claim(): void {
    report(steps.claimed);
    this.take();
  }
}

/**
 * Posts the step with the account to the entry server; no result is handled here.
 */
function report(step: number): void {
  askEntry('api/add_desktop_step.php', { values: { account: Global.GLOBAL_ACCOUNT, step }, method: 'post' });
}

/** Tells players that the game moves to another app. */
export class ConvertTiktokPanel extends SingleEvent<number> {
  static readonly instance = new ConvertTiktokPanel();
  uiClass = view('platform/GiftDialog');
  protected readonly group = PANEL_ID_5070;

  override onFirst(): void {
    this.setDialog(true, 0.8, 2);
    this.ui.txtTitle.text = '迁移公告';
  }

  GC_METASTASIS_PF_QUERY(absActID: number, ad: number): void {
    this.actID = absActID;
    this.tell(ad);
  }

  protected override render(ad: number): void {
    const text = '游戏将迁往新平台，主公的一切都会保留';
    // The number from the server picks the picture: 2 gives move2.
    showGift(this.ui, { picture: `move${ad}`, text, label: '知道了', act: () => this.close() });
    // Drawing the notice counts as having read it, so its red mark goes out here.
    YunyingLogic.updateRed(PANEL_ID_5070, 0);
  }
}

/** A gift for what the player has done elsewhere, or for how far he has come. */
abstract class Thanks extends SingleEvent<readonly ItemData[]> {
  uiClass = view('platform/GiftDialog');
  /**
   * Subclasses supply these as fields, which are set only after the base constructor has run. They
   * may be read in onFirst and render, but not in a constructor here.
   */
  protected abstract readonly title: string;
  protected abstract readonly words: { picture: string; text: string; label: string };

  override onFirst(): void {
    this.setDialog();
    this.ui.txtTitle.text = this.title;
  }

  /**
   * The same message also serves the notice above, which reads ad from it; this one reads reward
   * and takes a missing one as an empty list.
   */
  GC_METASTASIS_PF_QUERY(absActID: number, reward: readonly ItemData[] = []): void {
    this.actID = absActID;
    this.tell(reward);
  }

  protected override render(reward: readonly ItemData[]): void {
    // Sends the claim for the current actID and closes at once, without waiting for the answer.
    const take = () => {
      Msg.CG_METASTASIS_PF_CLIENT_GET(this.actID);
      this.close();
    };
    showGift(this.ui, { ...this.words, items: reward, act: take });
  }
}

export class JoinShequnPanel extends Thanks {
  static readonly instance = new JoinShequnPanel();
  protected readonly group = PANEL_ID_520;
  protected readonly title = '社群有礼';
  protected readonly words = { picture: 'friends', text: '欢迎加入官方社群，与众主公共商大计', label: '加入并领取' };
}

export class AchieveLevelPanel extends Thanks {
  static readonly instance = new AchieveLevelPanel();
  protected readonly group = PANEL_ID_522;
  protected readonly title = '升级贺礼';
  protected readonly words = { picture: 'praise', text: '恭喜主公更上一层，特备贺礼一份', label: '领取贺礼' };
}

enterPage(
  MTAddDesktopPanel.instance,
  [PANEL_ID_700],
  { GC_ADD_DESKTOP_QUERY: ({ absActID, data }) => MTAddDesktopPanel.instance.GC_ADD_DESKTOP_QUERY(absActID, data) },
  () => MTAddDesktopPanel.instance.show(),
);

enterPage(
  ConvertTiktokPanel.instance,
  [PANEL_ID_5070],
  { GC_METASTASIS_PF_QUERY: ({ absActID, ad }) => ConvertTiktokPanel.instance.GC_METASTASIS_PF_QUERY(absActID, ad) },
  () => ConvertTiktokPanel.instance.show(),
);

/**
 * These two differ only in number and words, so one loop enters them both. The list has to come
 * after the classes whose instances it holds.
 */
const thanks: [number, Thanks][] = [
  [PANEL_ID_520, JoinShequnPanel.instance],
  [PANEL_ID_522, AchieveLevelPanel.instance],
];
for (const [number, panel] of thanks)
  enterPage(
    panel,
    [number],
    { GC_METASTASIS_PF_QUERY: ({ absActID, reward }) => panel.GC_METASTASIS_PF_QUERY(absActID, reward) },
    () => panel.show(),
  );

handle('ChannelHandler', {
  GC_SHARE_PLATFORM_FIRST_TIP: rewards => WxFirstSharePanel.instance.GC_SHARE_PLATFORM_FIRST_TIP(rewards),
});

declare global {
  interface Features {
    WxFirstSharePanel: WxFirstSharePanel;
    MTAddDesktopPanel: MTAddDesktopPanel;
  }
}

features.WxFirstSharePanel = WxFirstSharePanel.instance;
features.MTAddDesktopPanel = MTAddDesktopPanel.instance;
