/*
 * Fills the rows and labels that the arena panels have in common: rankings, opponents, past
 * fights, reward tiers and tickets. The list builders hand `rapidList` a panel and a writer for
 * each part of a row, and the writers share small helpers for heads, points and outcomes. What a
 * tap does is passed in by the panel, so nothing here decides where the player goes next. No state
 * is kept; the number of tickets is read from the bag each time it is needed.
 */
import { ItemDefine, LangManager, MySoundManager, Utils } from '../../core';
import { Event, Handler, type Label, type PanelOf, type Picture, type Row, type Sprite, type view } from '../../engine';
import { type JJC_MEMBER, type JJC_RECORD, Msg, type RoleBase } from '../../net';
import { BagData, CenterBroadcast, countdown, type Head, type MoneyItem2, type RapidScrollView, rapidList } from '../../ui';
import { PlayData } from '../playList/PlayData';

const { ITEM_JJC_TICKET_ID } = ItemDefine;
export const GAIN = '#42b272';
export const LOSS = '#de764d';
/**
 * These two colour the outline of the outcome, while `GAIN` and `LOSS` colour the change of
 * points.
 */
const WON = '#d57743';
const LOST = '#4e79bd';

type Ui = InstanceType<ReturnType<typeof view<'jingji/QunYingJJPanel'>>>;
type RankRow = Row<'jingji/QunYingJJPanel', 'itemParent'>;
type RecordRow = Row<'jingji/QunYingRecordPanel', 'itemParent'>;
type TierRow = Row<'jingji/QunYingRewardPanel', 'itemParent'>;
type Tap = (role: RoleBase) => void;

/** A tap opens the player's card, unless there is something else to do, or nothing: `null`. */
export function showHead(head: Head, role: RoleBase, tap?: Tap | null): void {
  head.showPlayer(role);
  // `undefined` and `null` differ: the first leaves the head as `showPlayer` has set it up, the
  // second goes on to take its click away and puts nothing in its place.
  if (tap === undefined) return;
  // Each call adds a new closure over its own `role`. Without this, a head that is shown again
  // would still answer for the earlier player as well.
  head.offAll(Event.CLICK);
  if (!tap) return;
  head.on(Event.CLICK, null, () => {
    MySoundManager.playOnClickSound();
    tap(role);
  });
}

const writePoints = (label: Label, points: number) => {
  label.text = LangManager.getLang('积分：') + points;
};

/** Between two seasons the server counts to the next one, but only the list of arenas says so: it has to come first. */
export function askSeason(jjcType: number): void {
  Msg.CG_JJC_ACT_LIST();
  Msg.CG_JJC_CROSS_QUERY(jjcType, 0);
}

/** How long the season lasts, or how long it is until the next one. */
export function showSeason(ui: { txtSeason: Label; txtTime: Label }, panelID: number, until: number, end: () => void): void {
  // The heading is chosen once in each call. When the season turns, this has to be called again,
  // or the old heading stays above the new time.
  ui.txtSeason.text = PlayData.isBetweenSeasons(panelID) ? '新赛季开始倒计时：' : '赛季结束倒计时：';
  countdown(ui.txtTime, until, { over: Utils.toDateTwo(0), end });
}

// The ranking of a season.

/** Who stands in a ranking by points. Across servers his server is told. */
export type Ranked = JJC_MEMBER & { svrName?: string };

/**
 * Rows of different panels fit, since `bg1` and `txtServer` are optional and are looked for before
 * they are written. Without `tap`, the heads keep the click they have from `showPlayer`.
 */
export function rankList(panel: PanelOf<RankRow>, tap?: Tap): RapidScrollView<Ranked> {
  return rapidList(
    panel,
    { spacingY: 8 },
    {
      // Where rows are named, the first three have colours of their own.
      ItemBg: ({ bg1 }: Sprite & { bg1?: Picture }, { rank }: Ranked) => {
        // Rank 2 gives `billboard/bg_level2`, rank 4 the plain `ui/row`. The picture is set in
        // both cases, so a row that is filled again does not keep the colour of a former rank.
        if (bg1) bg1.skin = `res/image/com/${rank > 3 ? 'ui/row' : `billboard/bg_level${rank}`}.png`;
      },
      ItemHead: ({ medal, head }, { rank, roleBase }) => {
        medal.setRank(rank);
        showHead(head, roleBase, tap);
      },
      // The default matters: a member without a server name empties the label instead of leaving
      // the former text there.
      ItemText: (row: RankRow['ItemText'] & { txtServer?: Label }, { roleBase, svrName = '' }) => {
        row.txtName.text = roleBase.name;
        if (row.txtServer) row.txtServer.text = svrName;
      },
      ItemButton: ({ txtPower, txtPoints }, { roleBase, jifen }) => {
        txtPower.text = Utils.getZdlNum(roleBase.zhandouli);
        writePoints(txtPoints, jifen);
      },
    },
  );
}

/** The first of them as figures; places that nobody has are not there. */
export function showWinners(
  { podium }: Pick<Ui, 'podium'>,
  winners: readonly { name: string; points: number; body: string }[],
): void {
  podium.show(winners.map(({ name, points, body }) => ({ name, note: LangManager.getLang('积分：') + points, body })));
  // With two winners, `place1` and `place2` are shown and `place3`, with index 2, is hidden. The
  // winners therefore have to come in the order of their rank.
  [podium.place1, podium.place2, podium.place3].forEach((place, i) => {
    place.visible = i < winners.length;
  });
}

type OwnRow = Pick<Ui, 'medalOwn' | 'headOwn' | 'txtNameOwn' | 'txtPowerOwn' | 'txtPointsOwn'> & { txtServerOwn?: Label };

export function showOwn(ui: OwnRow, { rank, roleBase, jifen, svrName = '' }: Ranked, tap?: Tap): void {
  ui.medalOwn.setRank(rank);
  showHead(ui.headOwn, roleBase, tap);
  ui.txtNameOwn.text = roleBase.name;
  if (ui.txtServerOwn) ui.txtServerOwn.text = svrName;
  ui.txtPowerOwn.text = Utils.getZdlNum(roleBase.zhandouli);
  writePoints(ui.txtPointsOwn, jifen);
}

// Whom to fight.

type EnemyRow = Row<'jingji/ChooseEnemyPanel', 'itemParent'>;

/**
 * The least that a row needs. Any record with these two fields can be listed, whichever arena it
 * comes from.
 */
export interface Opponent {
  roleBase: RoleBase;
  jifen: number;
}

/**
 * `fight` belongs to the button and `card` to the head, where it follows the rules of `showHead`:
 * left out, the usual click stays.
 */
export const enemyList = (panel: PanelOf<EnemyRow>, fight: Tap, card?: Tap): RapidScrollView<Opponent> =>
  rapidList(
    panel,
    { spacingY: 10 },
    {
      ItemHead: ({ head }, { roleBase }: Opponent) => showHead(head, roleBase, card),
      ItemText: ({ txtName, txtPoints }, { roleBase, jifen }) => {
        txtName.text = roleBase.name;
        writePoints(txtPoints, jifen);
      },
      ItemButton: ({ txtPower, btnFight }, { roleBase }) => {
        txtPower.text = Utils.getZdlNum(roleBase.zhandouli);
        btnFight.on(Event.CLICK, null, fight, [roleBase]);
      },
    },
  );

// What has been fought.

interface RecordActs<Fight> {
  card?: Tap;
  /**
   * Gets the whole record, as the panel needs its own key to find the fight again; `revenge` needs
   * no more than the player.
   */
  replay(fight: Fight): void;
  revenge(role: RoleBase): void;
}

/**
 * `identity` is left out of the constraint because the rows never read it. Records with another
 * kind of key fit too, and `replay` gets them back with their full type.
 */
export function recordList<Fight extends Omit<JJC_RECORD, 'identity'>>(
  panel: PanelOf<RecordRow>,
  { card, replay, revenge }: RecordActs<Fight>,
): RapidScrollView<Fight> {
  return rapidList(
    panel,
    { spacingY: 6 },
    {
      ItemBg: ({ imgResult }, { result }: Fight) => void (imgResult.skin = outcomePicture(result === 1)),
      ItemHead: ({ head }, { roleBase }) => showHead(head, roleBase, card),
      ItemText: (row, { roleBase, result, jifenChange, time }) => {
        writeOutcome(row.txtResult, result === 1);
        row.txtName.text = roleBase.name;
        // A time of 0 or less is raised to 1, so that `toClockHMSBefore` never gets a zero.
        row.txtTime.text = Utils.toClockHMSBefore(Math.max(time, 1));
        writeChange(row.txtChange, jifenChange);
        // The ticket and the button for revenge go together: both are shown unless the fight was
        // won. They are set either way, so a row that is filled again does not keep the state of
        // another fight.
        row.boxTicket.visible = result !== 1;
      },
      ItemButton: ({ btnVideo, btnFight }, fight) => {
        btnVideo.on(Event.CLICK, null, replay, [fight]);
        btnFight.visible = fight.result !== 1;
        btnFight.on(Event.CLICK, null, revenge, [fight.roleBase]);
      },
    },
  );
}

export const outcomePicture = (isWon: boolean): string => `res/image/com/jingji/image_${isWon ? 'win' : 'lose'}.png`;

export function writeChange(label: Label, change: number): void {
  // Only a gain needs its sign written: 12 becomes "+12", while -8 brings its own minus. A change
  // of 0 is written as it is and has the colour of a loss.
  label.text = change > 0 ? `+${change}` : change;
  label.color = change > 0 ? GAIN : LOSS;
}

export function writeOutcome(label: Label, isWon: boolean): void {
  label.text = isWon ? '胜' : '败';
  label.strokeColor = isWon ? WON : LOST;
}

// Rewards by rank.

export const rankText = (rank: number): string =>
  rank > 0 ? LangManager.getLangArg('第{1}名', [rank]) : LangManager.getLang('未上榜');

export interface Tier {
  minRank: number;
  /**
   * Belongs to the range itself. `tierRecords` on the server gives 4 and 10 for the tier after
   * rank 3, and the next one begins with 11.
   */
  maxRank: number;
  /** In place of "4-10". */
  words?: string;
  items: readonly object[];
}

export const tierList = (panel: PanelOf<TierRow>): RapidScrollView<Tier> =>
  rapidList(
    panel,
    { spacingY: 10 },
    {
      ItemText: ({ ranks }, { minRank, maxRank, words }: Tier) => ranks.setRange(minRank, maxRank, words),
      ItemRewards: ({ rewards }, { items }) => rewards.show(items),
    },
  );

// Tickets.

export const tickets = (): number => BagData.getCountByID(ITEM_JJC_TICKET_ID);

export function initTickets(bar: MoneyItem2): void {
  bar.init(
    new Handler(null, () => ItemDefine.CG_ITEM_PATH(ITEM_JJC_TICKET_ID)),
    new Handler(null, () => Msg.CG_ITEM_COMMON_BUY_QUERY(ITEM_JJC_TICKET_ID)),
    `res/image/com/equipment/${ITEM_JJC_TICKET_ID}.png`,
  );
}

/**
 * Writes the count of this moment; call it again when the bag has changed.
 */
export const showTickets = (bar: MoneyItem2): void => bar.updateMoney(tickets());

/** Says so when the player can neither pay for a fight nor has one free. */
export function mayFight(price: number, free: number, refusal: string): boolean {
  // One of the two is enough: 2 tickets at a price of 3 still pass with one free fight left, but
  // are refused with none. Nothing is taken from the bag here.
  if (tickets() >= price || free > 0) return true;
  CenterBroadcast.show(LangManager.getLang(refusal));
  return false;
}
