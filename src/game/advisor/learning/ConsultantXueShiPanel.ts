/*
 * Shows the chances of each class at the present learning beside those of the next, and what the
 * next level costs. Opening starts with a request: show only sends it, and the answer is kept in
 * state before the dialog is shown. Both onShow and draw read that state, so neither may run
 * before an answer has come.
 */
import { LangManager, Utils } from '../../../core';
import { Event, Handler, type Row, view } from '../../../engine';
import { askOnce, type Handlers, Msg } from '../../../net';
import { Panel, showCost, signals } from '../../../ui';
import { classAt } from '../looks';

type State = Parameters<Handlers['BusinessHandler']['GC_BUSINESS_ADVISOR_SU_QUERY']>;

const pictureOf = (id: number) => `res/image/com/consultant/xueshi_${classAt(id).picture}.png`;

/** The hall's learning: the more of it, the better those who come. */
export class ConsultantXueShiPanel extends Panel {
  static readonly instance = new ConsultantXueShiPanel();
  uiClass = view('consultant/ConsultantXueShiPanel');
  private state!: State;

  show(): void {
    Msg.CG_BUSINESS_ADVISOR_SU_QUERY();
  }

  GC_BUSINESS_ADVISOR_SU_QUERY(...state: State): void {
    this.state = state;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.btnUp.on(Event.CLICK, this, this.learn);
    this.ui.list.renderHandler = new Handler(this, this.draw);
  }

  override onShow(): void {
    const { ui } = this;
    // The fields go by position, in the order in which tellLearning in server.ts lists them; the
    // skipped second one is nextList, which draw uses.
    const [list, , techNum, techMaxNum, suLv, needItem] = this.state;
    const { good, bad } = signals();
    // Reaching the number is enough: 14 of 14 takes the good colour, 13 of 14 the bad one.
    const count = Utils.font(`(${techNum}/${techMaxNum})`, techNum >= techMaxNum ? good : bad, 24);
    ui.txtNeed.innerHTML = LangManager.getLangArg('研究{1}项科技{2}', [techMaxNum, count]);
    ui.txtNow.text = LangManager.getLangArg('当前学识{1}级', [suLv]);
    ui.txtNext.text = LangManager.getLangArg('下一等级{1}级', [suLv + 1]);
    ui.moneyItem.setType(needItem.id);
    Utils.setItemIcon(ui.imgCost, needItem.icon);
    showCost(ui.txtCost, needItem, { alone: true });
    ui.list.array = [...list];
  }

  private learn(): void {
    askOnce('GC_BUSINESS_ADVISOR_SU_LVUP', () => Msg.CG_BUSINESS_ADVISOR_SU_LVUP());
  }

  private draw(row: Row<'consultant/ConsultantXueShiPanel', 'list'>, index: number): void {
    // Both lists are matched by index, so row 0 sets the plainest class of now against the
    // plainest of the next level.
    const [list, nextList] = this.state;
    const now = list[index];
    const next = nextList[index];
    const { name, colour } = classAt(now.id);
    row.txtName.text = name;
    row.txtName.color = colour;
    row.imgNow.skin = pictureOf(now.id);
    row.txtShare.text = Utils.toPercent(now.value);
    // At the highest learning the server sends an empty nextList, and the right half of each row
    // is hidden instead of filled.
    row.boxNext.visible = next !== undefined;
    if (!next) return;
    row.imgNext.skin = pictureOf(next.id);
    row.txtNextName.text = classAt(next.id).name;
    row.txtNextName.color = classAt(next.id).colour;
    row.txtNextShare.text = Utils.toPercent(next.value);
  }
}

ConsultantXueShiPanel.instance.answersTo('CG_BUSINESS_ADVISOR_SU_QUERY');
