/*
 * Drives a dialog with three pages: the ranking, the rewards for captured cities and the rewards
 * by rank. The tab leads to turn, which shows one page and either draws it from the stored list or
 * asks the server. Answers come in through the GC_ methods, which draw only while the panel is on
 * stage. Closing the panel or a new day empties the lists, so that the next turn asks again.
 * Claiming and worshipping change the screen only when their answers arrive.
 */
import { LangManager } from '../../core';
import { Event, Handler, view } from '../../engine';
import {
  askOnce,
  type Handlers,
  type ItemData,
  Msg,
  type WorldWarBoardNet,
  type WorldWarLastTopNet,
  type WorldWarRewardNet,
} from '../../net';
import { byClaim, CenterBroadcast, ClaimState, Panel, type RapidScrollView, RewardPanel, rapidList } from '../../ui';
import { features } from '../features';
import { WorldWarLogic } from './WorldWarLogic';

/**
 * Taken from the signature of the handler, so the row type follows the message.
 */
type Band = Parameters<Handlers['WorldWarHandler']['GC_WORLDWAR_BOARD_REWARD_LIST']>[0][number];

const REACHED = '#1ebe09';
const OPEN = '#d45647';

/** The ranking of the week, and what it and the towns that were taken bring. */
export class WarRewardPanel extends Panel {
  static readonly instance = new WarRewardPanel();
  uiClass = view('worldwar/WarRewardPanel');

  readonly TYPE0 = 0;
  readonly TYPE1 = 1;
  readonly TYPE2 = 2;

  /**
   * The tab that show asked for; changing tabs by hand does not touch it.
   */
  private type = this.TYPE0;
  private list1: WorldWarBoardNet[] = [];
  private lastTop: readonly WorldWarLastTopNet[] = [];
  /**
   * Null until the first ranking has come; a rank of 0 means that the player is not ranked.
   */
  private mydata: WorldWarBoardNet | null = null;
  private list2: WorldWarRewardNet[] = [];
  private nowCnt = 0;
  private cityItems: readonly ItemData[] = [];
  private cityHadGet = 0;

  private board!: RapidScrollView<WorldWarBoardNet>;
  private captures!: RapidScrollView<WorldWarRewardNet>;
  private bands!: RapidScrollView<Band>;

  show(type: number): void {
    this.type = type;
    this.openAnew();
  }

  GC_WORLDWAR_BOARD_LIST(list: WorldWarBoardNet[], lastTop: readonly WorldWarLastTopNet[], mydata: WorldWarBoardNet): void {
    this.list1 = list;
    this.lastTop = lastTop;
    this.mydata = mydata;
    // The page is filled whichever tab is open, but not brought up: visibility is left to turn.
    if (this.inStage()) this.showBoard();
  }

  GC_WORLDWAR_REWARD_LIST(list: WorldWarRewardNet[], nowCnt: number, cityItems: readonly ItemData[], cityHadGet: number): void {
    this.list2 = list;
    this.nowCnt = nowCnt;
    this.cityItems = cityItems;
    this.cityHadGet = cityHadGet;
    if (this.inStage()) this.showCaptures();
  }

  GC_WORLDWAR_BOARD_REWARD_LIST(list: Band[]): void {
    // The bands are not stored, so turn asks for them each time their tab is chosen.
    if (this.inStage()) this.bands.updateView(list, 'top');
  }

  GC_WORLDWAR_REWARD_GET(id: number): void {
    const claimed = this.list2.find(reward => reward.id === id);
    if (!this.inStage() || !claimed) return;
    // The stored record itself is changed, so the claim also holds when the page is drawn again
    // from list2. An unknown id is ignored.
    claimed.state = ClaimState.TAKEN;
    this.showCaptures();
  }

  /** Whoever has worshipped cannot do so again. */
  GC_WORLDWAR_BOARD_MOBAI(mobaiRed: number): void {
    const [top] = this.lastTop;
    // A mark of 1 means that worship is still due, so nothing is closed off then.
    if (!top || mobaiRed === 1) return;
    // Kept on the record, because showLastTop sets the button from it at each later drawing.
    top.hasMobai = 1;
    if (this.inStage()) this.ui.btnWorship.disabled = true;
  }

  upDateRedPoint(): void {
    if (!this.inStage()) return;
    // As long as there is no info, the comparison fails and both dots stay hidden.
    this.ui.redBoard.visible = WorldWarLogic.info?.mobaiRed === 1;
    this.ui.redCapture.visible = WorldWarLogic.info?.rewardRed === 1;
  }

  override onFirst(): void {
    this.setDialog();
    const { ui } = this;
    ui.tab.selectHandler = new Handler(this, this.turn);
    ui.btnWorship.on(Event.CLICK, this, this.worship);
    // Reads mydata at the click, so it follows later answers.
    ui.btnBoxOwn.on(Event.CLICK, this, () => this.preview(this.mydata?.rewards));
    this.board = rapidList(
      ui.panelBoard,
      { spacingY: 6 },
      {
        ItemHead: ({ medal, head }, { rank, roleBase }: WorldWarBoardNet) => {
          medal.setRank(rank);
          head.showPlayer(roleBase);
        },
        ItemText: ({ txtName, txtMerit }, { roleBase, gongxun }) => {
          txtName.text = roleBase.name;
          txtMerit.text = meritText(gongxun);
        },
        ItemButton: ({ btnBox }, { rewards }) => void btnBox.on(Event.CLICK, this, this.preview, [rewards]),
      },
    );
    this.captures = rapidList(
      ui.panelCapture,
      { spacingY: 8 },
      {
        ItemText: ({ txtDesc, txtProgress }, { cnt }: WorldWarRewardNet) => {
          txtDesc.text = LangManager.getLangArg('攻占{1}座城池', [cnt]);
          txtProgress.text = LangManager.getLangArg('（{1}）', [`${this.nowCnt}/${cnt}`]);
          // With 3 cities taken, a goal of 3 reads 3/3 in green and a goal of 5 reads 3/5 in red.
          txtProgress.color = cnt <= this.nowCnt ? REACHED : OPEN;
          // Must come after the description is set, since its width decides where the progress
          // begins.
          txtProgress.x = txtDesc.x + txtDesc.width;
        },
        ItemRewards: ({ rewards }, reward) => rewards.show(reward.rewards),
        ItemButton: ({ claim }, { id, state }) => claim.show(state, () => this.claim(id)),
      },
    );
    this.bands = rapidList(
      ui.panelBands,
      { spacingY: 8 },
      {
        // A band of one rank passes an empty label; ranks 4 to 10 pass 4~10.
        ItemText: ({ ranks }, { rankMin, rankMax }: Band) =>
          ranks.setRange(rankMin, rankMax, rankMin === rankMax ? '' : `${rankMin}~${rankMax}`),
        ItemRewards: ({ rewards }, band) => rewards.show(band.rewards),
      },
    );
  }

  override onShow(): void {
    // If the tab already stands right, turn is called directly; otherwise the new index leads to
    // it through selectHandler.
    if (this.ui.tab.selectedIndex === this.type) this.turn(this.type);
    else this.ui.tab.selectedIndex = this.type;
    this.upDateRedPoint();
  }

  override onHide(): void {
    this.list1 = [];
    this.list2 = [];
  }

  /** With a new week, ranking and rewards begin anew. */
  protected override onNewDay(): void {
    // The lists are emptied before turn, which would otherwise draw the old week from them.
    this.list1 = [];
    this.list2 = [];
    this.turn(this.ui.tab.selectedIndex);
  }

  private turn(type: number): void {
    const { ui } = this;
    [ui.boxBoard, ui.boxCapture, ui.panelBands].forEach((page, i) => {
      page.visible = i === type;
    });
    // An empty list counts as not loaded, so an empty ranking is asked for again at each visit.
    if (type === this.TYPE0 && this.list1.length > 0) this.showBoard();
    else if (type === this.TYPE0) Msg.CG_WORLDWAR_BOARD_LIST();
    else if (type === this.TYPE1 && this.list2.length > 0) this.showCaptures();
    else if (type === this.TYPE1) Msg.CG_WORLDWAR_REWARD_LIST();
    else if (type === this.TYPE2) Msg.CG_WORLDWAR_BOARD_REWARD_LIST();
  }

  private showBoard(): void {
    const { ui, mydata } = this;
    this.board.updateView([...this.list1], 'top');
    // Null and rank 0 both give the text for the unranked, in a smaller size that fits the longer
    // words.
    const isRanked = mydata !== null && mydata.rank > 0;
    ui.txtRankOwn.text = isRanked ? mydata.rank : LangManager.getLang('未上榜');
    ui.txtRankOwn.fontSize = isRanked ? 36 : 24;
    if (mydata) {
      ui.headOwn.showPlayer(mydata.roleBase);
      ui.txtNameOwn.text = mydata.roleBase.name;
      ui.txtMeritOwn.text = meritText(mydata.gongxun);
    }
    this.showLastTop();
  }

  /** Who was first last week. */
  private showLastTop(): void {
    const { headTop, txtTop, btnWorship } = this.ui;
    const [top] = this.lastTop;
    headTop.visible = top !== undefined;
    txtTop.text = top?.name ?? LangManager.getLang('虚位以待');
    txtTop.color = top ? '#ffffff' : '#6a5853';
    txtTop.stroke = top ? 3 : 0;
    btnWorship.visible = top !== undefined;
    if (!top) return;
    headTop.setHead(top.head);
    headTop.setHeadBg(top.headFrame);
    headTop.setTopLeftLv1(top.lv);
    btnWorship.disabled = top.hasMobai === 1;
  }

  private showCaptures(): void {
    const { ui } = this;
    // Sorts a copy, as sort would reorder the stored list itself.
    const sorted = [...this.list2].sort(
      byClaim(
        ({ state }) => state,
        ({ id }) => id,
      ),
    );
    this.captures.updateView(sorted, 'top');
    ui.rewardsCity.show(this.cityItems);
    ui.imgCityTaken.visible = this.cityHadGet === 1;
    // The hint and the mark for a reward already taken exclude each other.
    ui.txtCity.visible = !ui.imgCityTaken.visible;
  }

  private claim(id: number): void {
    askOnce('GC_WORLDWAR_REWARD_GET', () => Msg.CG_WORLDWAR_REWARD_GET(id));
  }

  private worship(): void {
    askOnce('GC_WORLDWAR_BOARD_MOBAI', () => Msg.CG_WORLDWAR_BOARD_MOBAI());
  }

  /**
   * The default covers a click on the own box before mydata has come: undefined becomes an empty
   * list, and the message appears.
   */
  private preview(rewards: readonly ItemData[] = []): void {
    if (rewards.length > 0) RewardPanel.instance.show(rewards);
    else CenterBroadcast.show(LangManager.getLang('暂无奖励'));
  }
}

const meritText = (merit: number) => `${LangManager.getLang('本周战绩:')}${merit} `;

declare global {
  interface Features {
    WarRewardPanel: WarRewardPanel;
  }
}

features.WarRewardPanel = WarRewardPanel.instance;
