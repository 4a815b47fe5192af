/*
 * Shows the question of a town and sends back the chosen answer. The query's answer is stored in
 * fields first, because `onShow` draws from them. A choice is held as a place on the screen, and
 * turned into the server's number for that answer only when it is sent.
 */
import { Utils } from '../../../core';
import { Event, view } from '../../../engine';
import { askOnce, type Handlers, Msg } from '../../../net';
import { Panel } from '../../../ui';

type Question = Parameters<Handlers['WorldWarHandler']['GC_WORLDWAR_QUESTION_QUERY']>;

const PLACES = [0, 1, 2, 3] as const;
const prefixes = ['A：', 'B：', 'C：', 'D：'];

/** The question of a town. */
export class ProblemPanel extends Panel {
  static readonly instance = new ProblemPanel();
  uiClass = view('worldwar/ProblemPanel');

  private id = 0;
  private question = '';
  private answers: Question[2] = [];
  /** The place of the chosen answer; -1 for none. */
  private value = -1;

  GC_WORLDWAR_QUESTION_QUERY(...[id, question, answers]: Question): void {
    this.id = id;
    this.question = question;
    this.answers = answers;
    this.showAnswer();
  }

  GC_WORLDWAR_QUESTION_ANSWER(_id: number): void {
    // The server sends this after a wrong answer too, so the dialog closes either way; the result
    // is told by an announcement.
    if (this.inStage()) this.close();
  }

  override onFirst(): void {
    this.setDialog();
    Utils.initScrolPanel(this.ui.panel);
    for (const place of PLACES) this.ui[`btnAnswer${place}`].on(Event.CLICK, this, this.choose, [place]);
    this.ui.btnSure.on(Event.CLICK, this, this.answer);
  }

  override onShow(): void {
    const { ui, answers } = this;
    ui.txtQuestion.text = this.question;
    for (const place of PLACES) {
      const entry = answers[place];
      ui[`btnAnswer${place}`].visible = entry !== undefined;
      // The letter belongs to the place, not to the answer, so the list reads A to D in whatever
      // order the server sent it. With fewer than four answers the spare buttons are hidden.
      ui[`txtAnswer${place}`].text = entry ? prefixes[place] + entry.answer : '';
    }
    ui.panel.scrollTo(0, 0);
    this.select(-1);
  }

  override onHide(): void {
    this.value = -1;
  }

  private choose(place: number): void {
    // A second tap on the chosen answer takes the choice back.
    this.select(this.value === place ? -1 : place);
  }

  private select(value: number): void {
    this.value = value;
    for (const place of PLACES) this.ui[`btnAnswer${place}`].selected = place === value;
    this.ui.btnSure.disabled = value < 0;
  }

  private answer(): void {
    // With nothing chosen the value is -1, the lookup gives undefined and nothing is sent.
    const chosen = this.answers[this.value];
    if (chosen) askOnce('GC_WORLDWAR_QUESTION_ANSWER', () => Msg.CG_WORLDWAR_QUESTION_ANSWER(this.id, chosen.index));
  }
}
