import { Global, ItemDefine, LangManager, Utils } from '../../../core';
import { Event, timer, view } from '../../../engine';
import { askOnce, type ItemData, isAsked, Msg } from '../../../net';
import { Alert, Panel } from '../../../ui';
import { linesOf, showCrystal, unknownLines } from './crystals';

const { ITEM_GOLD, ITEM_SHUIJING_UPLEVEL_ID } = ItemDefine;

/** From this rarity on the player is asked first. */
const RARE = 4;
const answers = ['GC_SHUIJING_TRANS_DO', 'GC_SHUIJING_TRANS_SAVE'] as const;
/** Until the new attributes are seen, in ms. */
const REVEAL = 1300;

/** Gives a hero's crystal other attributes, which the player may keep or not. */
export class ShuiJingChange extends Panel {
  static readonly instance = new ShuiJingChange();
  uiClass = view('heroSystem/ShuiJingChange');

  private oldData!: ItemData;
  /** What the last transformation has made. */
  private newData: ItemData | null = null;
  private heroId = 0;
  private heroIndex = 0;
  /** Until the player has had enough of the question. */
  private alert = true;

  show(oldData: ItemData, heroId: number, heroIndex: number): void {
    this.oldData = oldData;
    this.heroId = heroId;
    this.heroIndex = heroIndex;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog(false);
    const { btnChange, btnChange2, btnKeep } = this.ui;
    for (const button of [btnChange, btnChange2]) button.on(Event.CLICK, this, this.onChange);
    btnKeep.on(Event.CLICK, this, this.keep);
  }

  override onShow(): void {
    this.newData = null;
    this.ui.costs.visible = false;
    this.draw();
    Msg.CG_SHUIJING_TRANS_QUERY(this.heroId, this.heroIndex);
  }

  override onHide(): void {
    timer.clearAll(this);
    this.newData = null;
  }

  GC_SHUIJING_TRANS_QUERY(heroId: number, heroIndex: number, gold: number, items: number): void {
    if (!this.inStage() || heroId !== this.heroId || heroIndex !== this.heroIndex) return;
    this.ui.costs.visible = true;
    this.ui.costs.setCosts([
      { id: ITEM_GOLD, cnt: gold },
      { id: ITEM_SHUIJING_UPLEVEL_ID, cnt: items },
    ]);
  }

  /** The bag has more or fewer of what it takes. */
  updateCnt(): void {
    if (this.inStage()) this.ui.costs.update();
  }

  private draw(): void {
    const { ui, oldData, newData } = this;
    ui.btnChange2.visible = !newData;
    ui.btnChange.visible = ui.btnKeep.visible = newData !== null;
    showCrystal(ui.cellOld, ui.txtNameOld, ui.attrsOld, oldData);
    const next = newData ?? oldData;
    showCrystal(ui.cellNew, ui.txtNameNew, ui.attrsNew, next, newData ? linesOf(next) : unknownLines(next));
  }

  private onChange(): void {
    // Nobody pays a price that he hasn't seen, or is asked again before he has seen what the last one has brought.
    if (!this.ui.costs.visible || answers.some(isAsked)) return;
    if (this.oldData.rare < RARE || !this.alert) {
      this.change();
      return;
    }
    const question = LangManager.getLang(Global.isTessaly() ? '确定要转换通行证吗？' : '确定要转换饰品吗？');
    const answered = (answer: number, isTicked: boolean) => {
      this.alert = !isTicked;
      if (answer === Alert.CONFIRM) this.change();
    };
    Alert.show(question, answered, Alert.TWO, true);
  }

  private change(): void {
    askOnce(answers, () => Msg.CG_SHUIJING_TRANS_DO(this.heroId, this.heroIndex), REVEAL);
  }

  private keep(): void {
    askOnce(answers, () => Msg.CG_SHUIJING_TRANS_SAVE(this.heroId, this.heroIndex));
  }

  GC_SHUIJING_TRANS_DO(heroId: number, heroIndex: number, crystal: ItemData): void {
    if (!this.inStage() || heroId !== this.heroId || heroIndex !== this.heroIndex) return;
    const { cellOld, cellNew } = this.ui;
    Utils.playMagicOnce(cellOld, 55, 55, 10171, undefined, false, 0.5);
    timer.once(300, this, () => Utils.playMagicOnce(cellNew, 55, 55, 10172, undefined, false, 0.35));
    timer.once(REVEAL, this, () => {
      this.newData = crystal;
      this.draw();
    });
  }

  GC_SHUIJING_TRANS_SAVE(): void {
    // The hero screen still shows the crystal as it was.
    Msg.CG_HERO_EQUIP_QUERY(this.heroId, this.heroIndex);
    if (!this.inStage() || !this.newData) return;
    this.oldData = this.newData;
    this.onShow();
  }
}
