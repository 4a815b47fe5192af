/*
 * Offers up to three gifts and sends the chosen one as a cheer for the contestant in `uuid`. The
 * guess panel sets `uuid` and asks for the gifts; their answer opens the dialog. A click on a gift
 * only moves the tick, and the confirm button sends.
 */
import { LangManager, MySoundManager, Utils } from '../../../../core';
import { Event, view } from '../../../../engine';
import { askOnce, type Handlers, Msg } from '../../../../net';
import { CenterBroadcast, Panel } from '../../../../ui';

type Gifts = Parameters<Handlers['KingWarHandler']['GC_KINGWAR_ZHUWEI_DO_QUERY']>[0];
/**
 * Counted from 1, as in the scene's names and in the type sent to the server; the arrays need
 * `kind - 1`.
 */
const kinds = [1, 2, 3] as const;

/** With what the player cheers a contestant. */
export class KWDFZhuweiDialog extends Panel {
  static readonly instance = new KWDFZhuweiDialog();
  uiClass = view('jingji/kingWar/KWDFZhuweiDialog');

  uuid = '';
  private list: Gifts = [];
  private add: readonly number[] = [];
  private preSelet = -1;

  GC_KINGWAR_ZHUWEI_DO_QUERY(list: Gifts, add: readonly number[]): void {
    this.list = list;
    this.add = add;
    this.showAnswer();
  }

  override onFirst(): void {
    this.setDialog();
    for (const kind of kinds) this.ui[`box${kind}`].on(Event.CLICK, this, this.choose, [kind]);
    this.ui.btnSure.on(Event.CLICK, this, this.cheer);
  }

  override onShow(): void {
    const { ui, list, add } = this;
    for (const kind of kinds) {
      const gift = list[kind - 1];
      // With fewer than three gifts, the spare boxes are hidden and skipped.
      ui[`box${kind}`].visible = gift !== undefined;
      if (!gift) continue;
      ui[`txtCost${kind}`].text = gift.cnt;
      Utils.loadImage(ui[`icon${kind}`], `res/image/com/equipment/${gift.icon}.png`);
      ui[`txtAdd${kind}`].text = `${LangManager.getLang('增益')}+${add[kind - 1]}`;
    }
    // The choice outlasts closing, so the tick is drawn again.
    this.mark();
  }

  private choose(kind: number): void {
    MySoundManager.playOnClickSound();
    // A second click on the same gift takes the choice back.
    this.preSelet = this.preSelet === kind ? -1 : kind;
    this.mark();
  }

  private mark(): void {
    for (const kind of kinds) this.ui[`imgTick${kind}`].visible = kind === this.preSelet;
  }

  private cheer(): void {
    if (this.preSelet === -1) {
      CenterBroadcast.show(LangManager.getLang('您还未选择助威类型'));
      return;
    }
    // The server answers a cheer with the whole board, so that is the message to wait for.
    askOnce('GC_KINGWAR_ZHUWEI_QUERY', () => Msg.CG_KINGWAR_ZHUWEI_DO(this.uuid, this.preSelet));
    this.close();
  }
}

KWDFZhuweiDialog.instance.answersTo('CG_KINGWAR_ZHUWEI_DO_QUERY');
