/*
 * Shows the daily ranking of payments on two tabs: the prizes for each place, and the players of
 * today. The board message fills podium, tiers and the player's own prizes through render; the
 * ranking message is asked for separately when its tab is opened, and tellRanking fills that list.
 * Both tabs share the row of the player at the foot, where prizes and sum take turns. Players who
 * hide are replaced by a stranger in both views, but never for themselves.
 */
import { Hero, LangManager, MySoundManager } from '../../../core';
import { Event, Handler, view } from '../../../engine';
import { type DailyTopUpBoardNet, type DTBRewardNet, Msg, type RoleBase, type ServerFields } from '../../../net';
import { CenterBroadcast, PanelDefine, PanelManager, type RapidScrollView, rapidList } from '../../../ui';
import { enterPage } from '../EventPage';
import { SingleEvent } from '../SingleEvent';

type Board = ServerFields['GC_DAILY_TOPUP_BOARD_QUERY'];
type Ranking = ServerFields['GC_DAILY_TOPUP_BOARD_RANK_QUERY'];

/**
 * Index of the first tab; it follows the order of the labels in the scene.
 */
const REWARDS = 0;
/** Who does not want to be known looks like this. */
const STRANGER = { head: 503009, body: '800001' };
/** What the pack costs that the board recommends, in tenths. */
const RECOMMENDED = 180;

/** Where money is not to be shown, experience stands for it. */
const isMoney = () => Hero.showPriceType === 0;
/**
 * Values come in tenths: 1285 is shown as 128.5 when it is money, and as 1285 when it is
 * experience.
 */
const amount = (value: number) => (isMoney() ? value / 10 : value);

/**
 * A player still sees his own entry openly, as his uuid is compared with that of the hero.
 */
const isHidden = ({ isAnonymous, roleBase: [role] }: DailyTopUpBoardNet) =>
  isAnonymous === 1 && role?.uuid !== Hero.roleBase.uuid;
/**
 * An entry that is not hidden must have a role. Callers deal with vacant places, whose roleBase is
 * empty, before they ask for a name.
 */
const nameOf = (entry: DailyTopUpBoardNet) => (isHidden(entry) ? LangManager.getLang('神秘玩家') : entry.roleBase[0].name);

/** Who has bought most today, and what the places bring. */
export class OpenActChargeEverydayPanel extends SingleEvent<Board> {
  static readonly instance = new OpenActChargeEverydayPanel();
  uiClass = view('yuying/fuli/OpenActChargeEverydayPanel');
  protected readonly group = PanelDefine.PANEL_ID_3040;
  /**
   * Kept because the rows of vacant places take their wording from it when they are drawn.
   */
  private ranking: Ranking | null = null;
  private tiers!: RapidScrollView<DTBRewardNet>;
  private ranks!: RapidScrollView<DailyTopUpBoardNet>;

  override onFirst(): void {
    const { ui } = this;
    this.setDialog();
    ui.tab.selectHandler = new Handler(this, this.onTab);
    ui.tab.on(Event.CLICK, this, () => MySoundManager.playUISound('page'));
    // Does nothing until the board has come, since the target page is told there.
    ui.btnTehui.on(Event.CLICK, this, () => this.told && PanelManager.open(this.told.panelID2, null, this.told.mainPanelID));
    // By the time of the click the tick has already turned, so this sends the new state as 1 or 0.
    ui.btnCryptonym.on(Event.CLICK, this, () => Msg.CG_DAILY_TOPUP_BOARD_ANONYMOUS(this.actID, Number(ui.btnCryptonym.selected)));
    this.tiers = rapidList(
      ui.panelTiers,
      { spacingY: 8 },
      {
        // A maxRank of -1 or equal to minRank is written as one place. Ranks 1 to 3 give
        // setRange(1, 3, ''), while 4 with -1 gives setRange(4, 4, '4'); a single place up to 3
        // gets no text.
        ItemText: ({ ranks }, { minRank, maxRank }: DTBRewardNet) => {
          const isSingle = maxRank === -1 || maxRank === minRank;
          ranks.visible = minRank > 0;
          ranks.setRange(minRank, isSingle ? minRank : maxRank, isSingle && minRank > 3 ? String(minRank) : '');
        },
        ItemRewards: ({ rewards }, { items }) => rewards.show(items),
        ItemButton: ({ txtNeed }, { needValue }) => void (txtNeed.text = needText(needValue)),
      },
    );
    this.ranks = rapidList(
      ui.panelRanks,
      { spacingY: 8 },
      {
        // A vacant place keeps its medal but shows no head. For a stranger a copy of the role is
        // made, so the entry in the ranking keeps its real head and level.
        ItemHead: ({ medal, head }, entry: DailyTopUpBoardNet) => {
          const [role] = entry.roleBase;
          medal.setRank(entry.rank);
          head.visible = role !== undefined;
          if (!role) return;
          const isUnknown = isHidden(entry);
          head.showPlayer(isUnknown ? ({ ...role, head: STRANGER.head, lv: 0 } as RoleBase) : role);
          if (!isUnknown) return;
          // Clears the click listeners before the new one is added; the other way round the new
          // one would go as well.
          head.offAll(Event.CLICK);
          head.on(Event.CLICK, this, () => CenterBroadcast.show(LangManager.getLang('无法查看匿名玩家信息')));
        },
        ItemText: ({ txtName }, entry) => {
          const { desc, descArg } = this.ranking!;
          // With the wording '{1}满{2}', the argument '充值' and a need of 300, a vacant place reads
          // '充值满30'.
          txtName.text = entry.roleBase[0] ? nameOf(entry) : LangManager.getLangArg(desc, [descArg, amount(entry.needValue)]);
        },
        ItemButton: ({ txtMoney }, { roleBase: [role], value }) => void (txtMoney.text = role ? amount(value) : ''),
      },
    );
  }

  override onShow(): void {
    const { tab, head, txtName } = this.ui;
    // Setting the index it already has brings no change, so the boxes are arranged directly.
    // Coming from the other tab, the change runs onTab, which arranges them and asks for the
    // board.
    if (tab.selectedIndex === REWARDS) this.showTab();
    else tab.selectedIndex = REWARDS;
    head.showPlayer(Hero.roleBase as RoleBase);
    txtName.text = Hero.roleBase.name;
    super.onShow();
  }

  tellRanking(ranking: Ranking): void {
    // Stored even while the panel is closed; the view is touched only when it is on stage.
    this.ranking = ranking;
    if (!this.inStage()) return;
    const { ui } = this;
    const { list, myData } = ranking;
    this.ranks.updateView(list, 'top');
    // The tick follows the answer of the server, also after a click.
    ui.btnCryptonym.selected = myData.isAnonymous === 1;
    ui.txtMoney.text = amount(myData.value);
  }

  protected override render({ top3, reward, myRank }: Board): void {
    const { ui } = this;
    ui.podium.show(
      top3.slice(0, 3).map(entry => {
        const [role] = entry.roleBase;
        return role && { name: nameOf(entry), body: isHidden(entry) ? STRANGER.body : role.body };
      }),
    );
    this.tiers.updateView(reward, 'top');
    // A maxRank of -1 has no end here: rank 40 falls into a tier from 4 on. Rank 0, which means no
    // place, is below a tier starting at 1 and gets an empty row. Where tiers overlap, the last
    // one counts.
    const own = reward.findLast(({ minRank, maxRank }) => minRank <= myRank && (maxRank === -1 || maxRank >= myRank));
    ui.medal.setRank(myRank);
    ui.rewards.show(own?.items ?? []);
  }

  protected override onNewDay(): void {
    super.onNewDay();
    // The ranking is a message of its own, so an open ranking tab must ask for it anew when the
    // day turns.
    if (this.ui.tab.selectedIndex !== REWARDS) this.askRanking();
  }

  private askRanking(): void {
    Msg.CG_DAILY_TOPUP_BOARD_RANK_QUERY(this.actID);
  }

  private onTab(): void {
    this.showTab();
    if (this.ui.tab.selectedIndex === REWARDS) this.ask();
    else this.askRanking();
  }

  /**
   * Prizes and sum lie in the same spot of the player's row, so they are switched along with the
   * boxes.
   */
  private showTab(): void {
    const { ui } = this;
    const isReward = ui.tab.selectedIndex === REWARDS;
    ui.boxReward.visible = ui.rewards.visible = isReward;
    ui.boxRank.visible = ui.txtMoney.visible = !isReward;
  }
}

/**
 * The raw value in tenths is compared, not the amount shown: 180 reads as 18 in money and gets the
 * second line that recommends the pack.
 */
function needText(value: number): string {
  const need = LangManager.getLangArg(isMoney() ? '上榜需本日充值≥{1}' : '上榜需本日获得VIP经验≥{1}', [amount(value)]);
  if (value !== RECOMMENDED) return need;
  return `${need}\n${LangManager.getLang(isMoney() ? '18元特惠礼包助力上榜' : '特惠礼包助力上榜')}`;
}

const panel = OpenActChargeEverydayPanel.instance;
// The two messages take separate ways in, as the ranking must not replace the board kept in told.
enterPage(
  panel,
  [PanelDefine.PANEL_ID_3040],
  {
    GC_DAILY_TOPUP_BOARD_QUERY: told => panel.tell(told),
    GC_DAILY_TOPUP_BOARD_RANK_QUERY: ranking => panel.tellRanking(ranking),
  },
  () => panel.show(),
);
