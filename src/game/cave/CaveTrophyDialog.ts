/*
 * Lets the player pick a trophy: it fills the cards from the server's list, marks the heroes whom
 * the picked trophy would help, and sends the choice back. The list is stored before the panel
 * opens, because onShow fills the cards from it. A click on a card stores its index, which the
 * hero cells read when they are redrawn and which the button turns into the trophy to send.
 */
import { LangManager } from '../../core';
import { Event, Tween, view } from '../../engine';
import { type CaveBufferNet, Msg } from '../../net';
import { CenterBroadcast, type DataHero, Panel, type RapidScrollView } from '../../ui';
import { CavePanel } from './CavePanel';
import { byWorth, CaveSquad, squadList, stands } from './CaveSquad';
import { helps } from './CaveTrophyItem';

/**
 * No card has this index, so list[NONE] is undefined and the choice needs no check of its own.
 */
const NONE = -1;
/** Where the cards lie. */
const places = [115, 332, 546];
const CARDS_Y = 298;
/** Where the chosen one flies: to the button that shows all trophies. */
const GOAL = { x: 315, y: 890, alpha: 0.2, scaleX: 0.2, scaleY: 0.2 };

/** The player has to take one of three trophies. */
export class CaveTrophyDialog extends Panel {
  static readonly instance = new CaveTrophyDialog();
  uiClass = view('cave/CaveTrophyDialog');
  override res = ['cave'];

  private caveID = 0;
  private list: readonly CaveBufferNet[] = [];
  private seletIndex = NONE;
  private heroes!: RapidScrollView<DataHero>;

  GC_CAVE_BUFFER_SELECT_LIST(id: number, list: readonly CaveBufferNet[]): void {
    this.caveID = id;
    this.list = list;
    Msg.CG_CAVE_HERO_LIST(CavePanel.instance.mapID);
    this.openAnew();
  }

  private get cards() {
    return [this.ui.trophy1, this.ui.trophy2, this.ui.trophy3];
  }

  override onFirst(): void {
    this.setDialog(false);
    this.heroes = squadList(this.ui.scroll, {
      GridAnim: (cell, hero) => {
        const trophy = this.list[this.seletIndex];
        cell.setSelect(trophy !== undefined && helps(trophy, hero));
      },
    });
    this.cards.forEach((card, index) => {
      card.on(Event.CLICK, this, this.select, [index]);
    });
    this.ui.btnChoose.on(Event.CLICK, this, this.confirm);
    CaveSquad.on(Event.CHANGE, this, () => {
      if (this.inStage()) this.drawHeroes();
    });
  }

  override onShow(): void {
    this.seletIndex = NONE;
    this.showRest(true);
    this.cards.forEach((card, index) => {
      // A flight that is still running would move the card again after the reset below, which
      // undoes the shrinking and fading of the last choice.
      Tween.clearAll(card);
      card.visible = this.list[index] !== undefined;
      card.alpha = 1;
      card.scaleX = 1;
      card.scaleY = 1;
      card.x = places[index];
      card.y = CARDS_Y;
      if (card.visible) card.setData(this.list[index]);
    });
    this.drawHeroes();
  }

  private showRest(on: boolean): void {
    const { btnChoose, boxBg, boxLine, scroll } = this.ui;
    for (const node of [btnChoose, boxBg, boxLine, scroll]) node.visible = on;
  }

  private drawHeroes(): void {
    // filter makes a new array, so sorting it leaves the order of CaveSquad.own alone.
    this.heroes.updateView(CaveSquad.own.filter(stands).sort(byWorth), 'top');
  }

  private select(index: number): void {
    this.seletIndex = index;
    this.cards.forEach((card, i) => card.isSelect(i === index));
    this.heroes.updateItem();
  }

  private confirm(): void {
    const trophy = this.list[this.seletIndex];
    if (!trophy) {
      CenterBroadcast.show(LangManager.getLang('您还未选择'));
      return;
    }
    Msg.CG_CAVE_BUFFER_SELECT(this.caveID, trophy.bufferID);
    // With the button gone, no second click can send the choice again during the 300 ms of the
    // flight.
    this.showRest(false);
    this.cards.forEach((card, index) => {
      if (index !== this.seletIndex) card.visible = false;
    });
    const chosen = this.cards[this.seletIndex];
    Tween.to(chosen, GOAL, 300, null, () => {
      chosen.alpha = 0;
      this.close();
    });
  }
}
