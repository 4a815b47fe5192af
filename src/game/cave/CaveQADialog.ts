/*
 * Serves two kinds of request in one window: a quiz with up to four answers, and a demand for an
 * item. Each server message stores its data and sets `openType` before opening, and `onShow` and
 * `answer` branch on that value. The two kinds keep separate ids, `id` for the quiz and `caveid`
 * for the item. A reply closes the window, while a missing choice or too few items only raises a
 * notice and leaves it open.
 */
import { LangManager } from '../../core';
import { Event, timer, view } from '../../engine';
import { type Handlers, type ItemData, Msg } from '../../net';
import { CenterBroadcast, GridType, Panel } from '../../ui';

/**
 * One element of the fourth argument of the quiz message, so the type follows the protocol's
 * declaration.
 */
type Answer = Parameters<Handlers['CaveHandler']['GC_CAVE_DATI_QUERY']>[3][number];

const NOTHING = 0;
const QUIZ = 1;
const FIND_ITEM = 2;
const NO_ANSWER = -1;
const letters = ['A：', 'B：', 'C：', 'D：'];

/** Somebody asks the player a question, or for something that he looks for. */
export class CaveQADialog extends Panel {
  static readonly instance = new CaveQADialog();
  uiClass = view('cave/CaveQADialog');
  override res = ['cave'];

  private openType = NOTHING;
  private id = 0;
  private question = '';
  private answers: readonly Answer[] = [];
  private value = NO_ANSWER;
  private caveid = 0;
  private content = '';
  private need: readonly ItemData[] = [];
  private nowCnt: readonly number[] = [];

  GC_CAVE_DATI_QUERY(id: number, question: string, _body: number, answers: readonly Answer[]): void {
    this.id = id;
    this.question = question;
    this.answers = answers;
    this.openType = QUIZ;
    this.openAnew();
  }

  GC_CAVE_FIND_ITEM_QUERY(
    id: number,
    _body: number,
    content: string,
    need: readonly ItemData[],
    nowCnt: readonly number[],
  ): void {
    this.caveid = id;
    this.content = content;
    this.need = need;
    this.nowCnt = nowCnt;
    this.openType = FIND_ITEM;
    this.openAnew();
  }

  /**
   * The position in this array ties everything together: it is also the index into `answers` and
   * `letters`, and the number kept in `value`.
   */
  private get choices() {
    const { btnSelect1, txtDes1, btnSelect2, txtDes2, btnSelect3, txtDes3, btnSelect4, txtDes4 } = this.ui;
    return [
      { button: btnSelect1, text: txtDes1 },
      { button: btnSelect2, text: txtDes2 },
      { button: btnSelect3, text: txtDes3 },
      { button: btnSelect4, text: txtDes4 },
    ];
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.item.setType(GridType.ITEM1);
    this.choices.forEach(({ button, text }, index) => {
      // A tap on the text counts like one on its button; both pass the same index.
      for (const node of [button, text]) node.on(Event.CLICK, this, this.choose, [index]);
    });
    this.ui.btnAnswer.on(Event.CLICK, this, this.answer);
  }

  override onShow(): void {
    const { boxQA, boxItem, txtTitle, btnAnswer } = this.ui;
    const isQuiz = this.openType === QUIZ;
    boxQA.visible = isQuiz;
    boxItem.visible = !isQuiz;
    txtTitle.text = isQuiz ? '问答事件' : '寻找物品';
    btnAnswer.label = isQuiz ? '确定' : '提交';
    if (isQuiz) this.showQuiz();
    else this.showItem();
    timer.frameOnce(1, this, this.fitText);
  }

  override onHide(): void {
    this.value = NO_ANSWER;
    this.openType = NOTHING;
  }

  private showQuiz(): void {
    this.value = NO_ANSWER;
    this.ui.txtDesc.innerHTML = this.question;
    this.choices.forEach(({ button, text }, index) => {
      // With three answers, index 3 yields undefined and the fourth row is hidden. Answers past
      // the fourth have no row.
      const answer = this.answers[index];
      button.visible = answer !== undefined;
      text.visible = answer !== undefined;
      if (answer) text.text = letters[index] + answer.answer;
    });
    this.mark();
  }

  private showItem(): void {
    const { txtDesc, item } = this.ui;
    txtDesc.innerHTML = this.content;
    item.setItemData(this.need[0]);
    // Holding 3 of 5 shows "3/5" in red; from 5 of 5 on it is green.
    item.setName(`${this.held}/${this.needed}`, this.held >= this.needed ? '#449b15' : '#dc1715');
  }

  private get held(): number {
    // Only the first entry of `nowCnt` and `need` is looked at. An empty list counts as 0.
    return this.nowCnt[0] ?? 0;
  }

  private get needed(): number {
    return this.need[0]?.cnt ?? 0;
  }

  /** The height of the text is known when it has been laid out. */
  private fitText(): void {
    const { descBox, txtDesc, descPanel } = this.ui;
    descBox.height = txtDesc.contentHeight;
    descPanel.scrollTo(0, 0);
  }

  private choose(index: number): void {
    // Tapping the chosen answer again takes the choice back.
    this.value = this.value === index ? NO_ANSWER : index;
    this.mark();
  }

  private mark(): void {
    this.choices.forEach(({ button }, index) => {
      button.selected = index === this.value;
    });
  }

  private answer(): void {
    if (this.openType === QUIZ) {
      // With nothing chosen the index is -1, which finds no answer and so leads to the notice.
      const answer = this.answers[this.value];
      if (!answer) {
        CenterBroadcast.show(LangManager.getLang('您还未选择回复'));
        return;
      }
      // The server is told the answer's own `aid`, not its place on screen.
      Msg.CG_CAVE_DATI(this.id, answer.aid);
    } else {
      // `needed` is above 0 only if `need[0]` exists, so its name can be read below.
      if (this.held < this.needed) {
        CenterBroadcast.show(LangManager.getLangArg('{1}不足', [this.need[0].name]));
        return;
      }
      Msg.CG_CAVE_FIND_ITEM_GET(this.caveid);
    }
    this.close();
  }
}
