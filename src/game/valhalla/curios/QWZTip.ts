/*
 * Shows the bonuses of one curio and switches between its first and its full star view. showTip
 * and the two buttons ask the server; the answer comes back through show(), which stores it and
 * draws. The id asked for is kept, so that a closed dialog reacts to the answer it expects.
 */
import { LangManager } from '../../../core';
import { Event, view } from '../../../engine';
import { Msg, type QiwuData } from '../../../net';
import { GridType, Panel } from '../../../ui';
import { features } from '../../features';
import { showBonuses } from './bonuses';

/**
 * Both values go to the server as the level asked for and also decide which button is offered.
 */
const FIRST = 0;
const FULL = 1;

/** What a curio gives with its first star, and with all of them. */
export class QWZTip extends Panel {
  static readonly instance = new QWZTip();
  uiClass = view('valhalla/QWZTip');

  private itemId = 0;
  private data: QiwuData | null = null;

  show(_type: number, data: QiwuData): void {
    this.data = data;
    // While on stage any answer is drawn; off stage it must match the id asked for. Another answer
    // is stored but brings nothing up.
    if (this.inStage() || data.qiwuSimple.id === this.itemId) this.showAnswer(() => this.draw());
  }

  /**
   * Notes the id without sending a request, so a later answer for it is accepted by show().
   */
  Actdata(_isGet: number, itemId: number): void {
    this.itemId = itemId;
  }

  showTip(id: number): void {
    // The id comes before the request, because show() compares the answer with it.
    this.itemId = id;
    this.request(() => Msg.CG_VALHALLA_QIWU_MAXSTAR_QUERY(id, FIRST));
  }

  override onFirst(): void {
    this.setDialog();
    const { btnMax, btnchuji, gridForHero } = this.ui;
    gridForHero.setType(GridType.HERO2);
    btnMax.on(Event.CLICK, this, this.ask, [FULL]);
    btnchuji.on(Event.CLICK, this, this.ask, [FIRST]);
  }

  override onShow(): void {
    // Opening starts with the first-star view, the level that showTip asks for.
    this.offer(FIRST);
    this.draw();
  }

  private ask(level: number): void {
    this.request(() => Msg.CG_VALHALLA_QIWU_MAXSTAR_QUERY(this.itemId, level));
    this.offer(level);
  }

  /** The button leads to the other view. */
  private offer(shown: number): void {
    this.ui.btnMax.visible = shown === FIRST;
    this.ui.btnchuji.visible = shown === FULL;
  }

  private draw(): void {
    // No answer has come yet, so there is nothing to draw.
    if (!this.data) return;
    const { itemIcon, spSpec, txtNote, gridForHero } = this.ui;
    const { qiwuSimple: curio, nowHero } = this.data;
    const [hero] = curio.forHero;
    // One that the player has can be raised from here.
    itemIcon.canClick = curio.isGet === 1;
    // setData greys a missing curio and shows its hero's head, so the two calls that undo this
    // must follow it.
    itemIcon.setData(curio);
    itemIcon.showHead(false);
    itemIcon.setGray(false);
    showBonuses(this.ui, this.data);
    spSpec.visible = hero !== undefined;
    if (!hero) return;
    txtNote.text = LangManager.getLangArg('{1}专属', [LangManager.getLang(hero.name)]);
    // Prefers the hero in nowHero; if that list is empty, the one the curio is meant for stands
    // in.
    gridForHero.setItemData(nowHero[0] ?? hero);
  }
}

declare global {
  interface Features {
    QWZTip: QWZTip;
  }
}

// Lets other modules reach the dialog through features without importing it.
features.QWZTip = QWZTip.instance;
