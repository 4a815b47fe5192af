/*
 * Sends gifts of flowers and draws the page from what the server tells. A tap on a gift button
 * sets isPlay and sends the request; the answer goes through the handler at the end to tell, and
 * render draws the boxes, bar and records from it. isPlay carries the gift from request to answer,
 * so that only news following a gift starts the celebration. Taps on the boxes, the reward list
 * and the held flowers do nothing until something has been told.
 */
import { HelpDefine, ItemDefine, LangManager, type Magic, Utils } from '../../../core';
import { Ease, Event, type Picture, pointer, type Sprite, Tween, view } from '../../../engine';
import { type AbsActScore, askOnce, DOUBLE_TAP, Msg, type ServerFields } from '../../../net';
import { BagData, ClaimState, CommonHelpPanel, countdown, RewardPanel } from '../../../ui';
import { showLines } from '../../summon/wheel/lines';
import { EventPage, enterPage } from '../EventPage';
import { toFestival } from '../homes';
import { ownPages } from '../numbers';
import { isOwnRecord, recordText } from '../records';

type Told = ServerFields['GC_ABS_ACT_ITEM_GIVE_QUERY'];

const BOXES = 4;
/**
 * Must match the bar's width in the scene. One of the four parts is 470 / 4 = 117.5 wide.
 */
const barWidth = 470;
const ALL = 1;
const MINE = 2;
const CONFETTI = 10510;
const LADY = 'confidant/6';
const NAME_COLOUR = '#a8328f';

/** Flowers are given to a lady. Each brings something, and all together fill a bar with boxes. */
export class NDPresentflowersPanel extends EventPage<Told> {
  static readonly instance = new NDPresentflowersPanel();
  uiClass = view('nationday/NDPresentflowersPanel');

  private recordType = ALL;
  /** Flowers have been given, and nobody has seen it yet. */
  private isPlay = false;
  private confetti: Magic | null = null;

  override onFirst(): void {
    const { ui } = this;
    ui.btnOnce.on(Event.CLICK, this, this.present, [1]);
    ui.btnTen.on(Event.CLICK, this, this.present, [10]);
    ui.btnRule.on(Event.CLICK, this, () => CommonHelpPanel.instance.show(HelpDefine.HELP_MISC_82));
    ui.btnReward.on(Event.CLICK, this, () => this.told && RewardPanel.instance.show(this.told.randomList));
    ui.boxCnt.on(Event.CLICK, this, () => this.told && ItemDefine.CG_ITEM_PATH(this.told.itemDel.id));
    ui.btnRecord.on(Event.CLICK, this, () => this.changeRecord(this.recordType === ALL ? MINE : ALL));
    for (let box = 0; box < BOXES; box++) this.part(`box${box + 1}`).on(Event.CLICK, this, this.onBox, [box]);
    ui.txtOnce.text = 1;
    ui.txtTen.text = 10;
    ui.lady.body = LADY;
  }

  override onShow(): void {
    // A gift still unanswered when the page was closed must not set off a celebration after it is
    // opened again.
    this.isPlay = false;
    super.onShow();
  }

  override onHide(): void {
    this.stopPlaying();
  }

  /**
   * The result is taken as present, so the scene has to contain every name built here.
   */
  private part(name: string): Sprite {
    return this.ui.find(name)!;
  }

  protected override claims({ absActScore }: Told) {
    return absActScore.map(({ id, status, item }) => ({ id, state: status, items: item }));
  }

  protected override render({ absActScore, itemDel, leftTime }: Told): void {
    const { ui } = this;
    // The old confetti goes first. celebrate overwrites the field, after which the old one could
    // no longer be disposed of.
    this.stopPlaying();
    if (this.isPlay) this.celebrate();
    // Cleared after use, or the next news, such as that of an opened box, would celebrate again.
    this.isPlay = false;
    for (const icon of [ui.icon1, ui.icon2, ui.icon3]) Utils.setItemIcon(icon, itemDel.icon);
    this.showHeld();
    // A fifth entry would look for a box5 that the scene lacks, hence the cut at BOXES.
    absActScore.slice(0, BOXES).forEach(({ status }, i) => {
      const isTaken = status === ClaimState.TAKEN;
      const box = this.part(`box${i + 1}`) as Picture;
      box.skin = `res/image/com/nationday_new/box${isTaken ? '02' : '01'}.png`;
      // Whoever taps twice to open a box isn't asking what was in it.
      if (isTaken) pointer.spendDoubleTap(box);
      this.part(`state${i + 1}`).visible = status === ClaimState.READY;
    });
    this.setBar(absActScore);
    // New news return to the records of all players. This has to come before showRecords, which
    // reads it.
    this.recordType = ALL;
    this.showRecords();
    countdown(ui.txtTime, this.deadline(leftTime), { words: '剩余时间：{1}', end: () => this.over() });
  }

  /**
   * Runs apart from render too, when the bag changes, and then there may be no news yet.
   */
  override showHeld(): void {
    if (this.told) this.ui.txtCnt.text = BagData.getCountByID(this.told.itemDel.id);
  }

  private setBar(scores: readonly AbsActScore[]): void {
    const { txtJinDu, jindu } = this.ui;
    const [text, width] = barOf(scores);
    txtJinDu.text = text;
    jindu.width = width;
  }

  private present(count: number): void {
    // isPlay is set in here and not in present, so a tap that askOnce swallows leaves no trace.
    const give = () => {
      this.isPlay = true;
      this.ui.recordText.text = '全部记录';
      Msg.CG_ABS_ACT_ITEM_GIVE_DO(this.actID, count);
    };
    // A second tap before the answer sends nothing. For ten flowers DOUBLE_TAP also holds back a
    // tap that comes right after the answer.
    askOnce('GC_ABS_ACT_ITEM_GIVE_QUERY', give, count > 1 ? DOUBLE_TAP : 0);
  }

  private onBox(box: number): void {
    const entry = this.told?.absActScore[box];
    if (!entry) return;
    // A ready box is claimed by its entry's id, not by its place. A closed or taken one only shows
    // what it holds.
    if (entry.status === ClaimState.READY) this.take(entry.id);
    else RewardPanel.instance.show(entry.item);
  }

  private changeRecord(type: number): void {
    if (type === this.recordType) return;
    this.recordType = type;
    this.showRecords();
  }

  private showRecords(): void {
    const record = this.told?.record ?? [];
    // The button's label names the records that are shown now, not those that a tap would bring.
    const isAll = this.recordType === ALL;
    const look = { player: isAll ? NAME_COLOUR : undefined, times: 'x', onPaper: true } as const;
    this.ui.recordText.text = LangManager.getLang(isAll ? '全部记录' : '我的记录');
    showLines(
      this.ui.list,
      (isAll ? record : record.filter(isOwnRecord)).map(each => recordText(each, look)),
    );
  }

  /** A bouquet flies to the lady, and petals rain. */
  private celebrate(): void {
    const { lihua, bouquet } = this.ui;
    this.confetti = Utils.playMagic(lihua, 0, 0, CONFETTI, 'animation', false, 1, 1.55);
    bouquet.visible = true;
    bouquet.alpha = 1;
    bouquet.y = 560;
    // Stops the flight or fade of an earlier gift, which would otherwise go on changing y and
    // alpha. The bouquet then rises from 560 to 262 and fades once it has landed.
    Tween.clearAll(bouquet);
    Tween.to(bouquet, { y: 262 }, 450, Ease.backOut, () => Tween.to(bouquet, { alpha: 0 }, 500, null, null, 900));
  }

  private stopPlaying(): void {
    this.confetti?.dispose();
    this.confetti = null;
  }
}

/** What the bar says, and how wide it is. Its four parts are as long as each other, whatever their boxes need. */
export function barOf(scores: readonly Pick<AbsActScore, 'needScore' | 'nowScore'>[]): readonly [text: string, width: number] {
  const score = scores[0]?.nowScore ?? 0;
  // The first box not yet passed marks the part being filled. A score of 450 with needs of 100,
  // 300, 600 and 1000 gives part 2. Equality counts, so 300 fills part 1 to its end and the bar is
  // 235 wide.
  const found = scores.findIndex(({ needScore }) => needScore >= score);
  // Beyond the last need the last part stays chosen.
  const part = found < 0 ? scores.length - 1 : found;
  const from = scores[part - 1]?.needScore ?? 0;
  const to = scores[part]?.needScore ?? 0;
  // 450 lies halfway from 300 to 600, so the share is 0.5 and the width 117.5 * 2.5 = 293.75. The
  // limit of 1 keeps 1200 of 1000 at 470.
  const share = to > from ? Math.min((score - from) / (to - from), 1) : 0;
  return [`${score}/${to}`, (barWidth / BOXES) * (part + share)];
}

const page = NDPresentflowersPanel.instance;
// Runs on import, so loading this module is enough to make the page and its message known.
enterPage(page, [ownPages.flowers], { GC_ABS_ACT_ITEM_GIVE_QUERY: told => page.tell(told) }, toFestival);
