import { LangManager, MySoundManager } from '../../../core';
import { type Box, Event, Handler, type Label, type Picture, view } from '../../../engine';
import { type KingWarRoleNet, Msg } from '../../../net';
import { Panel } from '../../../ui';
import { features } from '../../features';
import { KWDFVideoDialog } from './KWDFVideoDialog';

const line = 'res/image/com/jingji/kingWarSaicheng/line_guanjun_';
const NORMAL = `${line}norma2l.png`;
const LIT = `${line}down1.png`;
const letters = 'ABCDEFGHIJKLMNOP';

/** The groups of each tab, and the stage in which their first matches are played. */
const tabs = [
  { first: 1, last: 16, stage: 2 },
  { first: 17, last: 18, stage: 5 },
  { first: 19, last: 19, stage: 7 },
];
const FINALS = 2;

/** How many are left at each level of the two views, the winner last. */
const GROUP = [8, 4, 2, 1];
const FOUR = [4, 2, 1];
const groupBoxes = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14] as const;
const finalBoxes = [1, 2, 3, 4, 5, 6, 7] as const;
/** Each bears the number of the entry that comes out of its match. */
const groupMarks = [9, 10, 11, 12, 13, 14, 15] as const;
const finalMarks = [45, 46, 47] as const;
const TO_FINAL_MARK = 40;

/** Who goes on, as long as the next level is not decided or has him, too. */
export function standing(entries: readonly KingWarRoleNet[], sizes: readonly number[]): boolean[] {
  let start = 0;
  return sizes.flatMap(size => {
    const level = entries.slice(start, start + size);
    start += size;
    const next = entries.slice(start, start + size / 2).map(({ roleBase }) => roleBase.uuid);
    return level.map(({ roleBase }) => next.length === 0 || next.includes(roleBase.uuid));
  });
}

/** Without the server that may stand before it in brackets. */
const nameOf = ({ roleBase: { name } }: KingWarRoleNet) => name.slice(name.indexOf(']') + 1) || name;

/** The draw of the championship, one group at a time. */
export class KWDFProgressPanel extends Panel {
  static readonly instance = new KWDFProgressPanel();
  uiClass = view('jingji/kingWar/KWDFProgressPanel');

  private fenzuID = 1;
  private tabIndex = 0;
  private roles: readonly KingWarRoleNet[] = [];
  private pairsList: readonly number[] = [];

  /** The group that shows: another one would take its place. */
  ask(): void {
    Msg.CG_KINGWAR_GOD_MATCH_SCHEDULE_QUERY(this.fenzuID);
  }

  GC_KINGWAR_GOD_MATCH_SCHEDULE_QUERY(
    queryType: number,
    roles: readonly KingWarRoleNet[],
    _myZu: number,
    pairsList: readonly number[],
    state: number,
    leftTime: number,
    round: number,
  ): void {
    const main = features.KWDFMainPanel!;
    main.state = state;
    const { first, last } = tabs[this.tabIndex];
    // The player may have gone on to another tab.
    if (!this.inStage() || queryType < first || queryType > last) return;
    this.fenzuID = queryType;
    this.roles = roles;
    this.pairsList = pairsList;
    const isGroup = queryType < tabs[FINALS].first;
    this.ui.boxGroup.visible = this.ui.boxTurn.visible = isGroup;
    this.ui.boxFinal.visible = !isGroup;
    if (isGroup) this.drawGroup();
    else this.drawFinal();
    main.setState(state, round, leftTime);
    KWDFVideoDialog.instance.video_flag = false;
  }

  override onFirst(): void {
    const { ui } = this;
    ui.tabStage.selectHandler = new Handler(this, this.select);
    ui.btnLeft.on(Event.CLICK, this, this.turn, [-1]);
    ui.btnRight.on(Event.CLICK, this, this.turn, [1]);
    for (const mark of groupMarks) ui[`btnWatch${mark}`].on(Event.CLICK, this, this.watch, [mark]);
    for (const mark of finalMarks) ui[`btnWatch${mark}`].on(Event.CLICK, this, this.watch, [mark]);
  }

  override onShow(): void {
    const state = features.KWDFMainPanel?.state ?? -1;
    // So that the same tab asks anew.
    this.ui.tabStage.selectedIndex = -1;
    this.ui.tabStage.selectedIndex = state < tabs[1].stage ? 0 : state < tabs[FINALS].stage ? 1 : FINALS;
  }

  override onHide(): void {
    this.fenzuID = 1;
  }

  private select(index: number): void {
    if (index < 0) return;
    this.tabIndex = index;
    this.fenzuID = tabs[index].first;
    this.ask();
  }

  private turn(by: number): void {
    const { first, last } = tabs[this.tabIndex];
    const group = this.fenzuID + by;
    this.fenzuID = group > last ? first : group < first ? last : group;
    this.ask();
  }

  /** The bouts of the match out of which this entry comes. */
  private watch(mark: number): void {
    MySoundManager.playOnClickSound();
    const { stage } = tabs[this.tabIndex];
    const isFinals = this.tabIndex === FINALS;
    const match = isFinals ? mark - finalMarks[0] : mark - groupMarks[0];
    const sizes = isFinals ? [2, 3] : [4, 6, 7];
    KWDFVideoDialog.instance.show(stage + sizes.findIndex(size => match < size), this.pairsList[match]);
  }

  private drawGroup(): void {
    const { ui, fenzuID } = this;
    const { first } = tabs.find(({ last }) => fenzuID <= last)!;
    ui.txtGroup.text = LangManager.getLangArg('{1}组', [letters[fenzuID - first]]);
    const stands = standing(this.roles, GROUP);
    for (const n of groupBoxes)
      this.drawPlace(n, stands, ui[`box${n}`], ui[`txtName${n}`], ui[`txtServer${n}`], [ui[`lineA${n}`], ui[`lineB${n}`]]);
    for (const mark of groupMarks) this.drawMark(mark, mark);
    // These groups end with two winners.
    const hasFinal = first === 1;
    ui.mark15.visible = hasFinal;
    for (const each of [ui.lineA13, ui.lineB13, ui.lineA14, ui.lineB14]) each.visible = hasFinal;
  }

  private drawFinal(): void {
    const { ui } = this;
    const stands = standing(this.roles, FOUR);
    for (const n of finalBoxes) {
      const lines = [ui[`lineFinalA${n}`], ui[`lineFinalB${n}`]];
      this.drawPlace(n, stands, ui[`final${n}`], ui[`txtFinalName${n}`], ui[`txtFinalServer${n}`], lines);
    }
    ui.txtFinalServer7.text = '';
    for (const mark of finalMarks) this.drawMark(mark, mark - TO_FINAL_MARK);
  }

  private drawPlace(
    entry: number,
    stands: readonly boolean[],
    box: Box,
    name: Label,
    server: Label,
    lines: readonly Picture[],
  ): void {
    const role = this.roles[entry - 1];
    const isUp = stands[entry - 1] === true;
    box.gray = !isUp;
    name.text = role ? nameOf(role) : '虚位以待';
    server.text = role?.svrName ?? '';
    light(lines, isUp);
  }

  /** The match out of which an entry comes, if it is there already. */
  private drawMark(mark: (typeof groupMarks | typeof finalMarks)[number], entry: number): void {
    const { ui } = this;
    const isDecided = this.roles.length >= entry;
    ui[`imgVS${mark}`].visible = !isDecided;
    ui[`btnWatch${mark}`].visible = isDecided;
    light([ui[`lineOut${mark}`]], isDecided);
  }
}

function light(lines: readonly Picture[], isLit: boolean): void {
  for (const each of lines) each.skin = isLit ? LIT : NORMAL;
}
