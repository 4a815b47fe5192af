/*
 * Base for the screens that end a match, built on the layout of the battle's own end screen. A
 * subclass hands the result to take, which stores it and draws at once if the panel is on stage;
 * otherwise onShow draws later. Drawing hides the parts of the layout not needed here, then plays
 * the title, offers the boxes and lets the subclass add its part through fill. Closing goes back
 * to the city and then, through leave, to the arena.
 */
import { Action, GameUnit, LangManager, type Magic, MySoundManager, Utils } from '../../core';
import { Event, type Label, Tween, timer, view } from '../../engine';
import type { ItemData } from '../../net';
import { Panel } from '../../ui';
import { BattleManager } from '../battle/BattleManager';
import { BattleBoxRewardDialog } from '../battle/result/BattleBoxRewardDialog';

const GAIN = '#63eb9d';
const LOSS = '#ffbb5a';
const WIDE = 720;
const BOXES = 400;

interface Score {
  name: string;
  points: number;
  change: number;
}

/** How a match ended of which the player has seen no bout. */
export abstract class ResultPanel extends Panel {
  uiClass = view('battle/BattleEnd');
  override res = ['fog', 'battleEnd', 'cn/battleEnd'];

  protected isVictory = false;
  /** Of these boxes the player may open one. */
  protected selectItems: readonly ItemData[] = [];
  /** That of the present match is there. */
  private isData = false;
  /**
   * Kept so that it can be disposed of: its autoDispose is switched off, so it does not go away by
   * itself.
   */
  private title: Magic | null = null;

  /** Back to the arena. */
  protected abstract leave(): void;
  /** What this arena shows besides. */
  protected abstract fill(): void;

  /**
   * A result of 1 is a victory, anything else a defeat. With bouts 0 the full result is drawn;
   * with 2, isData is false and draw stops after hiding the parts.
   */
  protected take(result: number, items: readonly ItemData[], bouts: number): void {
    this.isVictory = result === 1;
    this.selectItems = items;
    // Where there are bouts to see, they tell the result.
    this.isData = bouts === 0;
    if (this.inStage()) this.draw();
  }

  override onFirst(): void {
    this.setDialog(false, 0.8);
    this.setMaskEffect(false);
    this.ui.btnOK.on(Event.CLICK, this, this.onClose);
  }

  override onShow(): void {
    this.draw();
  }

  /**
   * Clears everything that belongs to this match, so that the next showing does not begin with an
   * old result or an old title.
   */
  override onHide(): void {
    this.selectItems = [];
    this.isData = false;
    this.title?.dispose();
    this.title = null;
    Tween.clearAll(this);
  }

  /**
   * The order counts: the panel closes first, then the city is entered, and only then does the
   * subclass open its arena there.
   */
  onClose(): void {
    this.close();
    BattleManager.enterCity();
    this.leave();
  }

  private draw(): void {
    const { ui, isVictory } = this;
    for (const part of [
      ...[ui.imgLine1, ui.imgLine2, ui.imgLine3, ui.imgLine4, ui.boxFail, ui.panel, ui.fontReward, ui.boxNext, ui.boxBtn],
      ...[ui.txtDes1, ui.txtDes2, ui.txtRewardDes, ui.fontNewRecord, ui.fontNowDamage, ui.txtDamage, ui.boxFog, ui.bgFog],
      ...[ui.fog, ui.spStar, ui.fontsxjl, ui.fontKill, ui.simple, ui.team, ui.btnClose, ui.perBox, ui.heroBox, ui.txtName],
    ])
      part.visible = false;
    if (!this.isData) return;
    // draw can run twice for one showing, from onShow and from take, so an earlier title is
    // removed before a new one starts.
    this.title?.dispose();
    this.title = this.playTitle();
    Utils.loadImage(ui.imgXia, `res/image/com/battleEnd/img_xiadi${isVictory ? 1 : 2}.png`);
    this.offerBoxes();
    MySoundManager.playUISound(isVictory ? 'victory' : 'fail');
    // Nothing stands between the title and the scores.
    for (const box of [ui.simple, ui.team]) box.y = 640;
    ui.btnOK.y = 810;
    ui.imgXia.height = 420;
    // Comes last, so that what the subclass shows or moves is not undone by the hiding and placing
    // above.
    this.fill();
  }

  private playTitle(): Magic {
    const name = this.isVictory ? 'Win' : 'Lose';
    const title = Utils.playMagic(this.ui.boxEff, WIDE / 2, 510, name, Action.ENTER, false, 1, 1, true, GameUnit.TYPE_LANG);
    title.autoDispose = false;
    // The entry animation runs once and then hands over to the idle one, which repeats.
    title.setEnd(this, () => title.play(Action.IDLE, true));
    return title;
  }

  private offerBoxes(): void {
    // Held in a local variable, because onHide may empty the field before the delay is over.
    const boxes = this.selectItems;
    if (boxes.length === 0) return;
    timer.after(BOXES, BattleBoxRewardDialog.instance, () => {
      BattleBoxRewardDialog.instance.show(boxes);
      // Clears the offer so that a later draw does not repeat it, but leaves the field alone if
      // another match has filled it in the meantime.
      if (this.selectItems === boxes) this.selectItems = [];
    });
  }

  /** The names, with the points and what they have changed by. */
  protected writeScores(own: Score, other: Score): void {
    // A change of 12 on 2012 points reads '2012（+12）' in the colour for gains. A change of 0 gets
    // no plus sign and the colour for losses.
    const { txtNameMy, txtScoreMy, txtNameEn, txtScoreEn } = this.ui;
    const write = (label: Label, { points, change }: Score) => {
      label.text = LangManager.getLangArg('{1}（{2}）', [points, `${change > 0 ? '+' : ''}${change}`]);
      label.color = change > 0 ? GAIN : LOSS;
    };
    txtNameMy.text = own.name;
    txtNameEn.text = other.name;
    write(txtScoreMy, own);
    write(txtScoreEn, other);
  }
}
