/*
 * Shows two tabs: the ranking of the guilds, with the first one on top and the player's own below,
 * and the player's goals with their rewards. Each opening empties both lists, and `showTab` asks
 * the server for a list that is empty or draws one that has come. The answers are stored by the
 * message handlers, which then redraw. Claiming a reward goes the same way round: the answer is a
 * new list of goals, and comparing it with the old one tells what was received.
 */
import { Hero, LangManager } from '../../core';
import { Event, Handler, type Label, type Picture, type Sprite, view } from '../../engine';
import { askOnce, DOUBLE_TAP, type LongxueBoardNet, type LongxueDabiaoNet, type LongxuePreviewNet, Msg } from '../../net';
import { byClaim, CenterBroadcast, ClaimState, Panel, type RapidScrollView, RewardPanel, rapidList, showClaimed } from '../../ui';
import { flagOf } from '../guild/flagOf';
import { DragonLairPreRewardPanel } from './DragonLairPreRewardPanel';

const BOARD = 0;
const REACHED = '#42b272';
const AHEAD = '#eb6453';
/** Bits of the red dots that mean a reached goal. */
const GOALS = 2 + 8;

interface GuildTexts {
  txtName: Label;
  txtServer: Label;
  txtMined: Label;
}

/** The guilds by what they have mined, and what the player gets for his own part. */
export class DragonLairRankPanel extends Panel {
  static readonly instance = new DragonLairRankPanel();
  uiClass = view('dragonlair/DragonLairRankPanel');
  override res = ['dragonlair', 'familyFlag', 'billboard'];

  /**
   * An empty list means that it must be asked for; the same holds for `list2`.
   */
  private list1: readonly LongxueBoardNet[] = [];
  private myRank: LongxueBoardNet | null = null;
  private preview: readonly LongxuePreviewNet[] = [];
  private list2: readonly LongxueDabiaoNet[] = [];
  /**
   * The player's own points, against which the goals are measured.
   */
  private jifen = 0;
  /** Number of the goal on top. */
  private id = 0;
  private flag = 0;
  private guilds!: RapidScrollView<LongxueBoardNet>;
  private goals!: RapidScrollView<LongxueDabiaoNet>;

  GC_LONGXUE_BOARD(list: readonly LongxueBoardNet[], myRank: LongxueBoardNet, preview: readonly LongxuePreviewNet[]): void {
    this.list1 = list;
    this.myRank = myRank;
    this.preview = preview;
    if (this.inStage()) this.setBoard();
  }

  GC_LONGXUE_DABIAO(list: readonly LongxueDabiaoNet[], jifen: number, id: number): void {
    // Must come before `list2` is replaced, because it needs the goals as they were to see which
    // have been claimed since.
    if (this.inStage()) showClaimed(this.list2, list, ({ status, items }) => [status, items]);
    this.list2 = list;
    this.jifen = jifen;
    this.id = id;
    if (this.inStage()) this.setGoals();
  }

  GC_LONGXUE_DOT(flag: number): void {
    this.flag = flag;
    if (this.inStage()) this.setRed();
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.tab.selectHandler = new Handler(this, this.showTab);
    // The only answer is a message across the screen.
    ui.btnWorship.on(Event.CLICK, this, () => askOnce('GC_CHAT_PAOMA', () => Msg.CG_LONGXUE_MOBAI(), DOUBLE_TAP));
    ui.btnPreview.on(Event.CLICK, this, () => DragonLairPreRewardPanel.instance.open());
    this.guilds = rapidList(
      ui.panelGuilds,
      { spacingY: 8 },
      {
        ItemHead: ({ medal, imgFlag }, guild: LongxueBoardNet) => {
          medal.setRank(guild.rank);
          showFlag(imgFlag, guild);
        },
        ItemText: ({ txtName, txtServer }, guild) => writeGuild({ txtName, txtServer }, guild),
        ItemButton: ({ txtMined, btnChest }, guild) => {
          writeMined(txtMined, guild);
          this.showChest(btnChest, guild);
        },
      },
    );
    this.goals = rapidList(
      ui.panelGoals,
      { spacingY: 8 },
      {
        ItemText: ({ txtDesc, txtProgress }, { jifen }: LongxueDabiaoNet) => {
          txtDesc.text = LangManager.getLangArg('获得{1}矿脉积分', [jifen]);
          txtProgress.text = `(${this.jifen}/${jifen})`;
          // Two values share one name here: `jifen` belongs to the goal, `this.jifen` to the
          // player. With 300 points a goal of 500 is still ahead; with exactly 500 it is reached.
          txtProgress.color = jifen <= this.jifen ? REACHED : AHEAD;
        },
        ItemRewards: ({ rewards }, { items }) => rewards.show(items),
        ItemButton: ({ claim }, { id, status }) => claim.show(status, () => this.take(id)),
      },
    );
  }

  override onShow(): void {
    const { tab } = this.ui;
    this.setRed();
    // Emptied so that `showTab` asks the server again at each opening and no old standing is
    // shown.
    this.list1 = [];
    this.list2 = [];
    // If the first tab is still selected, setting it again would be no change and would not call
    // `showTab`, so that is done directly.
    if (tab.selectedIndex === BOARD) this.showTab(BOARD);
    else tab.selectedIndex = BOARD;
  }

  /**
   * Either bit of `GOALS`, 2 or 8, is enough: a flag of 8 shows the dot, a flag of 4 does not.
   */
  private setRed(): void {
    this.ui.redGoals.visible = (this.flag & GOALS) !== 0;
  }

  private showTab(index: number): void {
    const { ui, list1, list2 } = this;
    const isBoard = index === BOARD;
    ui.boxBoard.visible = isBoard;
    ui.boxGoals.visible = !isBoard;
    ui.txtTitle.text = LangManager.getLang(isBoard ? '联盟排行' : '达标奖励');
    // Only asks here; `GC_LONGXUE_BOARD` draws when the answer comes. As the handler does not pass
    // through `showTab`, an empty answer does not lead to another question.
    if (isBoard && list1.length === 0) Msg.CG_LONGXUE_BOARD();
    else if (isBoard) this.setBoard();
    else if (list2.length === 0) Msg.CG_LONGXUE_DABIAO();
    else this.setGoals();
  }

  // The guilds.

  private setBoard(): void {
    const { ui, list1 } = this;
    // Found by its rank, so the order in which the server sends the guilds does not matter.
    // Without a first guild the texts are emptied and `txtVacant` is shown.
    const first = list1.find(({ rank }) => rank === 1);
    ui.imgFlagTop.visible = first !== undefined && first.bannerID !== 0;
    if (ui.imgFlagTop.visible) ui.imgFlagTop.skin = flagOf(first!.bannerID);
    ui.txtNameTop.text = first?.name ?? '';
    ui.txtServerTop.text = first?.svrName ?? '';
    ui.txtVacant.visible = first === undefined;
    this.guilds.updateView([...list1], 'top');
    this.showOwn();
  }

  private showOwn(): void {
    const { ui, myRank } = this;
    // Nothing to show until the first board has come.
    if (!myRank) return;
    const isRanked = myRank.rank > 0;
    // For a guild without a rank, the flag and the name are filled in from the player's own data.
    // This changes the stored object, and it must happen before the drawing below, which leaves
    // the name empty if `bannerID` is 0.
    if (!isRanked) {
      myRank.bannerID = Hero.bannerID;
      myRank.name = Hero.unionName;
    }
    ui.txtRankOwn.text = isRanked ? myRank.rank : LangManager.getLang('未上榜');
    ui.txtRankOwn.fontSize = isRanked ? 36 : 30;
    showFlag(ui.imgFlagOwn, myRank);
    writeGuild({ txtName: ui.txtNameOwn, txtServer: ui.txtServerOwn }, myRank);
    writeMined(ui.txtMinedOwn, myRank);
    this.showChest(ui.btnChestOwn, myRank);
  }

  /**
   * The first place has a chest picture of its own, all others share the third. The rank goes
   * along with the click, so `showPrize` can look up the prize later.
   */
  private showChest(chest: Picture, { rank }: LongxueBoardNet): void {
    chest.skin = `res/image/com/dragonlair/baoxiang${rank === 1 ? 1 : 3}.png`;
    chest.on(Event.CLICK, this, this.showPrize, [rank]);
  }

  private showPrize(rank: number): void {
    // Both bounds belong to the range: rank 5 finds the entry from 4 to 10. A rank outside all
    // ranges gives an empty list and so the message instead of the reward panel.
    const { items = [] } = this.preview.find(({ rank1, rank2 }) => rank1 <= rank && rank <= rank2) ?? {};
    if (items.length > 0) RewardPanel.instance.show(items);
    else CenterBroadcast.show(LangManager.getLang('暂未奖励'));
  }

  // The goals.

  private setGoals(): void {
    const { ui } = this;
    // Sorts a copy, by claim status and then by id, so `list2` keeps the server's order.
    const goals = [...this.list2].sort(
      byClaim(
        ({ status }) => status,
        ({ id }) => id,
      ),
    );
    this.goals.updateView(goals, 'top');
    // The goal on top is the one whose number the server sent. If it is not in the list, the whole
    // box is hidden.
    const goal = goals.find(({ id }) => id === this.id);
    ui.boxGoal.visible = goal !== undefined;
    if (!goal) return;
    ui.rewardsGoal.show(goal.items);
    ui.txtGoal.text = LangManager.getLangArg('获得{1}矿脉积分', [goal.jifen]);
    // Text and button exclude each other: while the goal is `OPEN` only the text is seen, in any
    // other state the button.
    ui.txtOpen.visible = goal.status === ClaimState.OPEN;
    ui.claimGoal.visible = goal.status !== ClaimState.OPEN;
    ui.claimGoal.show(goal.status, () => this.take(goal.id));
  }

  /**
   * The answer is the full list of goals again, so `GC_LONGXUE_DABIAO` both shows what was
   * received and redraws the rows.
   */
  private take(id: number): void {
    askOnce('GC_LONGXUE_DABIAO', () => Msg.CG_LONGXUE_DABIAO_GET(id));
  }
}

/**
 * A `bannerID` of 0 means no flag. The picture is then hidden and keeps its old skin, so no image
 * is looked up for 0.
 */
function showFlag(picture: Sprite & { skin: string }, { bannerID }: LongxueBoardNet): void {
  picture.visible = bannerID !== 0;
  if (bannerID !== 0) picture.skin = flagOf(bannerID);
}

/**
 * Without a flag both texts are emptied, even if the guild has a name, which also clears what a
 * reused row showed before.
 */
function writeGuild({ txtName, txtServer }: Pick<GuildTexts, 'txtName' | 'txtServer'>, guild: LongxueBoardNet): void {
  txtName.text = guild.bannerID !== 0 ? guild.name : '';
  txtServer.text = guild.bannerID !== 0 ? guild.svrName : '';
}

const writeMined = (label: Label, { jifen }: LongxueBoardNet) => {
  label.text = LangManager.getLang('开采量：') + jifen;
};
