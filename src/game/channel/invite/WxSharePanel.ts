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

const share = () => PlatformManager.share();

/** Rewards for sharing the game, and for the friends who come by that. */
export class WxSharePanel extends EventDialog {
  static readonly instance = new WxSharePanel();

  show(panelID = 0): void {
    this.showPage(PANEL_ID_147, panelID);
  }
}

export class FirstSharePage extends EventPage<ItemData[]> {
  static readonly instance = new FirstSharePage();
  uiClass = view('platform/GiftPage');

  protected override render(items: ItemData[]): void {
    const text = '首次把游戏分享给好友，即可获得以下奖励';
    showGift(this.ui, { picture: 'friends', text, items, label: '立即分享', act: share });
  }
}

type Group = ServerFields['GC_ABS_SHARE_PLATFORM_GROUP_QUERY'];

export class GroupSharePage extends EventPage<Group> {
  static readonly instance = new GroupSharePage();
  uiClass = view('platform/GiftPage');

  protected override render({ rewards, state }: Group): void {
    const claim = () => askOnce('GC_ABS_SHARE_PLATFORM_GROUP_QUERY', () => Msg.CG_ABS_SHARE_PLATFORM_GROUP_GET(this.actID));
    const isOpen = state === ClaimState.OPEN;
    showGift(this.ui, {
      picture: 'group',
      text: '每日把游戏分享到群聊，即可领取奖励',
      items: rewards,
      label: isOpen ? '分享到群' : '领取奖励',
      act: isOpen ? share : claim,
      isTaken: state === ClaimState.TAKEN,
    });
  }
}

type Invited = ServerFields['GC_ABS_SHARE_PLATFORM_REWARDS_QUERY'];

const order = byClaim<SharePlatformRewardNet>(
  ({ state }) => state,
  ({ id }) => id,
);

/** Rewards for so many friends. */
export class InvitePage extends EventPage<Invited> {
  static readonly instance = new InvitePage();
  uiClass = view('platform/wx/share/InvitePage');
  private rows!: RapidScrollView<SharePlatformRewardNet>;

  override onFirst(): void {
    this.ui.btnShare.on(Event.CLICK, null, share);
    this.rows = rapidList(
      this.ui.panelRows,
      { spacingY: 8 },
      {
        ItemText: ({ txtDesc, txtProgress }, { needValue }: SharePlatformRewardNet) => {
          txtDesc.text = LangManager.getLangArg('邀请{1}人', [needValue]);
          writeProgress(txtProgress, this.told!.nowValue, needValue);
        },
        ItemRewards: ({ rewards: cells }, { rewards, state }) => cells.show(rewards, state === ClaimState.TAKEN),
        ItemButton: ({ claim }, { id, state }) =>
          claim.show(state, () => askOnce('GC_ABS_SHARE_PLATFORM_REWARDS_QUERY', () => Msg.CG_SHARE_PLATFORM_REWARDS_GET(id))),
      },
    );
  }

  protected override render({ list }: Invited): void {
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
    this.ui.btnReward.on(Event.CLICK, null, () => WxRankRewardPanel.instance.open());
    this.ranks = rapidList(
      this.ui.panelRanks,
      { spacingY: 8 },
      {
        ItemHead: ({ medal, head }, { rank, roleBase }: SharePlatformBoardNet) => {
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

  override onShow(): void {
    Msg.CG_ABS_SHARE_PLATFORM_BOARD_REWARD();
    this.tiers.updateView(this.list, 'top');
  }

  tell(list: SharePlatformBoardReward[]): void {
    this.list = list;
    if (this.inStage()) this.tiers.updateView(list, 'top');
  }
}

PanelManager.register([PANEL_ID_147], WxSharePanel.instance, () => WxSharePanel.instance.show());
hear('GC_ABS_SHARE_PLATFORM_BOARD_REWARD', ({ list }) => WxRankRewardPanel.instance.tell(list));

const home = (panelID: number) => WxSharePanel.instance.show(panelID);
enterPage(
  FirstSharePage.instance,
  [PANEL_ID_148],
  { GC_ABS_SHARE_PLATFORM_FIRST_TIP: ({ rewards }) => FirstSharePage.instance.tell(rewards) },
  home,
);
enterPage(
  InvitePage.instance,
  [PANEL_ID_149],
  { GC_ABS_SHARE_PLATFORM_REWARDS_QUERY: told => InvitePage.instance.tell(told) },
  home,
);
enterPage(
  InviteBoardPage.instance,
  [PANEL_ID_150],
  { GC_ABS_SHARE_PLATFORM_BOARD_QUERY: told => InviteBoardPage.instance.tell(told) },
  home,
);
enterPage(
  GroupSharePage.instance,
  [PANEL_ID_151],
  { GC_ABS_SHARE_PLATFORM_GROUP_QUERY: told => GroupSharePage.instance.tell(told) },
  home,
);
