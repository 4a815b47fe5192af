/*
 * Lists the bonds of one grade with their progress, and on a second page sums up what the hall
 * improves. Choosing a grade tab sends a request; the answer is stored and both pages draw from
 * it. The summary joins the stored bonuses with the advisors seated in the hall, and a click on a
 * bond opens its details.
 */
import { ConfigManager, Hero } from '../../../core';
import { Event, Handler, type Picture, type Row, view } from '../../../engine';
import { type AdvisorBondStateNet, type Attr, Msg } from '../../../net';
import { Panel, showTabs } from '../../../ui';
import { Hall } from '../Hall';
import { bondOf } from '../looks';
import { ConsultantJiBanDetailPanel } from './ConsultantJiBanDetailPanel';
import { summarise } from './summary';

/**
 * The two pages are numbered by the order of the labels of tabMain in the scene.
 */
const BONDS = 0;
const SUMMARY = 1;

/** The bonds between advisors, and all that the hall improves. */
export class ConsultantJiBanPanel extends Panel {
  static readonly instance = new ConsultantJiBanPanel();
  uiClass = view('consultant/ConsultantJiBanPanel');

  private states: readonly AdvisorBondStateNet[] = [];
  private attr: readonly Attr[] = [];
  private buildAttrs: readonly Attr[] = [];
  private gradeList: readonly number[] = [];

  show(): void {
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    const { tabMain, tabGrade, list } = this.ui;
    tabMain.selectHandler = new Handler(this, this.onMainTypeChange);
    tabGrade.selectHandler = new Handler(this, this.onSubTypeChange);
    list.renderHandler = new Handler(this, this.draw);
    // The portraits of the four grades have consecutive numbers: for sex 2 the tabs get 810001 to
    // 810004, otherwise 800001 to 800004.
    const first = Hero.roleBase.sex === 2 ? 810001 : 800001;
    tabGrade.items.forEach((tab, i) => {
      (tab.childNamed('imgHead') as Picture).skin = `res/image/com/head/${first + i}.png`;
    });
  }

  override onShow(): void {
    const { tabMain } = this.ui;
    // Selecting a tab that is already selected would not run its handler, so the page is then
    // drawn by a direct call. The same is done for the grades in onMainTypeChange, and there it is
    // what sends the request.
    if (tabMain.selectedIndex === BONDS) this.onMainTypeChange(BONDS);
    else tabMain.selectedIndex = BONDS;
  }

  GC_BUSINESS_ADVISOR_BONDS(
    states: readonly AdvisorBondStateNet[],
    attr: readonly Attr[],
    gradeList: readonly number[],
    buildAttrs: readonly Attr[],
  ): void {
    // Stored even when the panel is off the stage, and before any drawing, since draw and
    // showSummary read these fields.
    this.states = states;
    this.attr = attr;
    this.gradeList = gradeList;
    this.buildAttrs = buildAttrs;
    if (!this.inStage()) return;
    this.showBonds();
    if (this.ui.boxSummary.visible) this.showSummary();
  }

  private onMainTypeChange(page: number): void {
    // A tab without a selection reports a negative index, which is no page.
    if (page < 0) return;
    const { ui } = this;
    ui.txtTitle.text = page === BONDS ? '幕僚羁绊' : '加成汇总';
    ui.boxBonds.visible = page === BONDS;
    ui.boxSummary.visible = page === SUMMARY;
    if (page === SUMMARY) this.showSummary();
    else if (ui.tabGrade.selectedIndex === 0) this.onSubTypeChange(0);
    else ui.tabGrade.selectedIndex = 0;
  }

  private onSubTypeChange(tab: number): void {
    // Grades count from 1 and tabs from 0: the first tab asks for grade 1.
    if (tab >= 0) Msg.CG_BUSINESS_ADVISOR_BONDS(tab + 1);
  }

  private showBonds(): void {
    const { tabGrade, list } = this.ui;
    showTabs(
      tabGrade,
      tabGrade.items.map((_, i) => i === 0 || this.gradeList.slice(1).includes(i + 1)),
    );
    // A bond's id is its place in the table plus one.
    const bonds = ConfigManager.staffBonds.map((_, i) => bondOf(i + 1));
    list.array = bonds.filter(({ grade }) => grade === tabGrade.selectedIndex + 1);
  }

  private draw(row: Row<'consultant/ConsultantJiBanPanel', 'list'>, index: number): void {
    const { id, name, quality, staff }: ReturnType<typeof bondOf> = this.ui.list.array[index];
    // A bond the server did not mention counts as having no members yet, so its row still shows
    // (0/3) and can be opened.
    const state = this.states.find(state => state.id === id) ?? { id, cnt: 0 };
    row.imgEmblem.skin = `res/image/com/consultant/jiban_bg${quality}.png`;
    row.txtName.text = name;
    row.txtCnt.text = `(${state.cnt}/${staff.length})`;
    row.imgDone.visible = state.cnt === staff.length;
    row.on(Event.CLICK, ConsultantJiBanDetailPanel.instance, ConsultantJiBanDetailPanel.instance.show, [state]);
  }

  private showSummary(): void {
    const [city, heroes] = summarise(Hall.list, this.attr, this.buildAttrs);
    this.ui.attrsCity.setLines(city);
    this.ui.attrsHeroes.setLines(heroes);
    this.ui.txtNoCity.visible = city.length === 0;
    this.ui.txtNoHeroes.visible = heroes.length === 0;
  }
}
