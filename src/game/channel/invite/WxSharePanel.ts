/*
 * Shows the rewards for sharing as a screen with four tabs, and the prizes of the ranking in a
 * dialog of their own. An answer goes from the handler given to enterPage to the screen's method
 * of the same name, and on to tell of the page, which keeps it for render. Clicks run the other
 * way: the pages share through the screen, and claims are sent with askOnce, naming the message
 * that will bring the new state.
 */
import { LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import {
  askOnce,
  hear,
  type ItemData,
  Msg,
  type ServerFields,
  type SharePlatformBoardNet,
  type SharePlatformBoardReward,
  type SharePlatformRewardNet,
} from '../../../net';
import { PlatformManager } from '../../../platform';
import {
  byClaim,
  ClaimState,
  countdown,
  Panel,
  PanelDefine,
  PanelManager,
  type RapidScrollView,
  rapidList,
  writeProgress,
} from '../../../ui';
import { EventDialog } from '../../events/EventContainer';
import { EventPage, enterPage } from '../../events/EventPage';
import { showGift } from '../gifts/showGift';

const { PANEL_ID_147, PANEL_ID_148, PANEL_ID_149, PANEL_ID_150, PANEL_ID_151 } = PanelDefine;

/** Rewards for sharing the game, and for the friends who come by that. Each tab has a page of its own, which gets its answer. */
export class WxSharePanel extends EventDialog {
  static readonly instance = new WxSharePanel();

  show(panelID = 0): void {
    this.showPage(PANEL_ID_147, panelID);
  }

  onTab(panelID: number): void {
    this.goToShop(panelID);
  }

  onShare(): void {
    PlatformManager.share();
  }

  onRankReward(): void {
    WxRankRewardPanel.instance.open();
  }

  /** Claims the reward for sharing with a group. */
  onGroup(): void {
    // The claim needs the id of the event, which may differ from the number of its panel, so it is
    // looked up in the screen's list. Without such an event it is 0.
    const id = this.list.find(({ panelID }) => panelID === PANEL_ID_151)?.id ?? 0;
    askOnce('GC_ABS_SHARE_PLATFORM_GROUP_QUERY', () => Msg.CG_ABS_SHARE_PLATFORM_GROUP_GET(id));
  }

  GC_ABS_SHARE_PLATFORM_FIRST_TIP(rewards: ItemData[]): void {
    FirstSharePage.instance.tell(rewards);
  }

  GC_ABS_SHARE_PLATFORM_REWARDS_QUERY(nowValue: number, list: SharePlatformRewardNet[]): void {
    InvitePage.instance.tell({ nowValue, list });
  }

  GC_ABS_SHARE_PLATFORM_BOARD_QUERY(leftTime: number, list: SharePlatformBoardNet[], myData: SharePlatformBoardNet): void {
    InviteBoardPage.instance.tell({ leftTime, list, myData });
  }

  GC_ABS_SHARE_PLATFORM_GROUP_QUERY(rewards: ItemData[], maxCnt: number, nowCnt: number, leftTime: number, state: number): void {
    GroupSharePage.instance.tell({ rewards, maxCnt, nowCnt, leftTime, state });
  }
}

const screen = WxSharePanel.instance;
/**
 * Needs no caller, so it can be given as a listener with null, as showGift and btnShare do.
 */
const share = () => screen.onShare();

export class FirstSharePage extends EventPage<ItemData[]> {
  static readonly instance = new FirstSharePage();
  uiClass = view('platform/GiftPage');

  protected override render(items: ItemData[]): void {
    const text = '首次把游戏分享给好友，即可获得以下奖励';
    showGift(this.ui, { picture: 'friends', text, items, label: '立即分享', act: share });
  }
}

/**
 * Taken from the message's own fields, so a change to the message shows up here as a type error.
 */
type Group = ServerFields['GC_ABS_SHARE_PLATFORM_GROUP_QUERY'];

export class GroupSharePage extends EventPage<Group> {
  static readonly instance = new GroupSharePage();
  uiClass = view('platform/GiftPage');

  protected override render({ rewards, state }: Group): void {
    // While open, the button shares; after a share it claims. Once taken, showGift hides the
    // button, and its label and act no longer matter. The arrow around onGroup keeps the screen as
    // this, which that method needs for its list.
    const isOpen = state === ClaimState.OPEN;
    showGift(this.ui, {
      picture: 'group',
      text: '每日把游戏分享到群聊，即可领取奖励',
      items: rewards,
      label: isOpen ? '分享到群' : '领取奖励',
      act: isOpen ? share : () => screen.onGroup(),
      isTaken: state === ClaimState.TAKEN,
    });
  }
}

type Invited = ServerFields['GC_ABS_SHARE_PLATFORM_REWARDS_QUERY'];

/**
 * What can be claimed comes first, then what is still open, then what is taken, and equals go by
 * id. States 2, 0, 1, 0 for the ids 1 to 4 give the order 3, 2, 4, 1.
 */
const order = byClaim<SharePlatformRewardNet>(
  ({ state }) => state,
  ({ id }) => id,
);

/** Rewards for so many friends. */
export class InvitePage extends EventPage<Invited> {
  static readonly instance = new InvitePage();
  uiClass = view('platform/wx/share/InvitePage');
  /**
   * Built in onFirst, which has to run before render uses it.
   */
  private rows!: RapidScrollView<SharePlatformRewardNet>;

  override onFirst(): void {
    this.ui.btnShare.on(Event.CLICK, null, share);
    this.rows = rapidList(
      this.ui.panelRows,
      { spacingY: 8 },
      {
        // A row knows only its own goal, so the count reached comes from the page's last answer.
        // Rows are filled by render, when there is one. With 3 friends, the row for 5 is given 3
        // against 5.
        ItemText: ({ txtDesc, txtProgress }, { needValue }: SharePlatformRewardNet) => {
          txtDesc.text = LangManager.getLangArg('邀请{1}人', [needValue]);
          writeProgress(txtProgress, this.told!.nowValue, needValue);
        },
        ItemRewards: ({ rewards: cells }, { rewards, state }) => cells.show(rewards, state === ClaimState.TAKEN),
        // The id travels with the row, because after sorting the position no longer tells it. Any
        // claim is answered by the whole list.
        ItemButton: ({ claim }, { id, state }) =>
          claim.show(state, () => askOnce('GC_ABS_SHARE_PLATFORM_REWARDS_QUERY', () => Msg.CG_SHARE_PLATFORM_REWARDS_GET(id))),
      },
    );
  }

  protected override render({ list }: Invited): void {
    // Sorts a copy, as sort works in place and the list belongs to the answer that the page keeps.
    this.rows.updateView([...list].sort(order), 'top');
  }
}

type Board = ServerFields['GC_ABS_SHARE_PLATFORM_BOARD_QUERY'];

const countText = (value: number) => LangManager.getLangArg('邀请人数:{1}', [value]);

/** Who has invited most. */
export class InviteBoardPage extends EventPage<Board> {
  static readonly instance = new InviteBoardPage();
  uiClass = view('platform/wx/share/InviteBoardPage');
  private ranks!: RapidScrollView<SharePlatformBoardNet>;

  override onFirst(): void {
    this.ui.btnReward.on(Event.CLICK, screen, screen.onRankReward);
    this.ranks = rapidList(
      this.ui.panelRanks,
      { spacingY: 8 },
      {
        ItemHead: ({ medal, head }, { rank, roleBase }: SharePlatformBoardNet) => {
          // The server sends rank 0 for somebody without a place.
          medal.setRank(rank);
          head.showPlayer(roleBase);
        },
        ItemText: ({ txtName, txtCount }, { roleBase, value }) => {
          txtName.text = roleBase.name;
          txtCount.text = countText(value);
        },
      },
    );
  }

  protected override render({ leftTime, list, myData }: Board): void {
    const { txtTime, medal, head, txtName, txtCount } = this.ui;
    countdown(txtTime, this.deadline(leftTime), { words: '剩余时间：{1}', over: '' });
    this.ranks.updateView(list, 'top');
    // The own line comes from myData and is not searched for in the list, which leaves out players
    // without a place and ends after twenty.
    medal.setRank(myData.rank);
    head.showPlayer(myData.roleBase);
    txtName.text = myData.roleBase.name;
    txtCount.text = countText(myData.value);
  }
}

/** What the places among those who invite bring. */
export class WxRankRewardPanel extends Panel {
  static readonly instance = new WxRankRewardPanel();
  uiClass = view('platform/wx/share/WxRankRewardPanel');
  private tiers!: RapidScrollView<SharePlatformBoardReward>;
  /**
   * The last answer, kept so that a later opening has something to show at once.
   */
  private list: SharePlatformBoardReward[] = [];

  override onFirst(): void {
    this.setDialog();
    this.tiers = rapidList(
      this.ui.panelTiers,
      { spacingY: 8 },
      {
        ItemText: ({ ranks }, { minRank, maxRank }: SharePlatformBoardReward) => ranks.setRange(minRank, maxRank),
        ItemRewards: ({ rewards: cells }, { rewards }) => cells.show(rewards),
      },
    );
  }

  /**
   * Asks anew at each opening and draws the kept list meanwhile; the first time that is empty,
   * until the answer arrives.
   */
  override onShow(): void {
    Msg.CG_ABS_SHARE_PLATFORM_BOARD_REWARD();
    this.tiers.updateView(this.list, 'top');
  }

  GC_ABS_SHARE_PLATFORM_BOARD_REWARD(list: SharePlatformBoardReward[]): void {
    this.list = list;
    // Tested because tiers exists only after the first opening. An answer that comes while the
    // dialog is closed is kept and drawn by the next onShow.
    if (this.inStage()) this.tiers.updateView(list, 'top');
  }
}

PanelManager.register([PANEL_ID_147], screen, () => screen.show());
// This dialog is no tab, so its answer is heard directly and not through enterPage.
hear('GC_ABS_SHARE_PLATFORM_BOARD_REWARD', ({ list }) => WxRankRewardPanel.instance.GC_ABS_SHARE_PLATFORM_BOARD_REWARD(list));

/**
 * Opening a page by its own number leads to the screen, turned to that tab.
 */
const home = (panelID: number) => screen.show(panelID);
enterPage(
  FirstSharePage.instance,
  [PANEL_ID_148],
  { GC_ABS_SHARE_PLATFORM_FIRST_TIP: ({ rewards }) => screen.GC_ABS_SHARE_PLATFORM_FIRST_TIP(rewards) },
  home,
);
enterPage(
  InvitePage.instance,
  [PANEL_ID_149],
  { GC_ABS_SHARE_PLATFORM_REWARDS_QUERY: ({ nowValue, list }) => screen.GC_ABS_SHARE_PLATFORM_REWARDS_QUERY(nowValue, list) },
  home,
);
enterPage(
  InviteBoardPage.instance,
  [PANEL_ID_150],
  {
    GC_ABS_SHARE_PLATFORM_BOARD_QUERY: ({ leftTime, list, myData }) =>
      screen.GC_ABS_SHARE_PLATFORM_BOARD_QUERY(leftTime, list, myData),
  },
  home,
);
enterPage(
  GroupSharePage.instance,
  [PANEL_ID_151],
  {
    GC_ABS_SHARE_PLATFORM_GROUP_QUERY: ({ rewards, maxCnt, nowCnt, leftTime, state }) =>
      screen.GC_ABS_SHARE_PLATFORM_GROUP_QUERY(rewards, maxCnt, nowCnt, leftTime, state),
  },
  home,
);
