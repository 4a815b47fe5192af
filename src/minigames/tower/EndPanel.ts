import { GameUnit, LangManager, type Magic, Utils } from '../../core';
import { type Button, Event, type Label, type Picture, type Sprite, type View, view } from '../../engine';
import { features } from '../../game/features';
import type { ItemData } from '../../net';
import { GridType, type LineGrids, Panel } from '../../ui';
import { playSound } from '../playSound';

const ground = (isWon: boolean) => `res/image/com/battle/Bg_${isWon ? 'shengli' : 'shibai'}.jpg`;
/** Loaded before a stage: what came of it is to be seen at once. */
export const grounds = [ground(true), ground(false)];

interface EndView {
  bg: Picture;
  btnSure: Button;
  boxreward: Sprite;
  rewards: LineGrids;
  txtItemTitle: Label;
  txtAutoClose: Label;
  txtFail: Label;
}

/** What came of a stage. */
export abstract class EndPanel extends Panel {
  abstract override uiClass: new () => View & EndView;
  private list: readonly ItemData[] = [];
  private effect: Magic | null = null;

  show(rewards: readonly ItemData[]): void {
    this.list = rewards;
    if (!this.inStage()) this.open();
  }

  override onFirst(): void {
    this.setFull();
    this.ui.btnSure.on(Event.CLICK, this, () => this.close());
    this.ui.rewards.setGridType(GridType.ITEM1);
    this.ui.txtItemTitle.text = LangManager.getLang('获得奖励');
  }

  override onShow(): void {
    const { bg, boxreward, rewards, txtAutoClose, txtFail } = this.ui;
    const isWon = this.list.length > 0;
    txtAutoClose.visible = false;
    boxreward.visible = isWon;
    txtFail.visible = !isWon;
    Utils.loadImage(bg, ground(isWon));
    playSound(isWon ? 'win' : 'lose');
    this.effect?.dispose();
    const title = isWon ? '10100' : '10101';
    this.effect = Utils.playMagic(bg, 360, 545, title, 'animation', false, 1, 1, false, GameUnit.TYPE_LANG);
    this.effect.autoDispose = false;
    this.effect.zOrder = 99;
    if (!isWon) return;
    rewards.setCenterX(214);
    rewards.setDatas(this.list);
  }

  override onHide(): void {
    this.effect?.dispose();
    this.effect = null;
  }
}

export class ShenmoEnd extends EndPanel {
  static readonly instance = new ShenmoEnd();
  uiClass = view('zhengzhan/shenmohuanjing/ShenmoEnd');
}

export class GGEnd extends EndPanel {
  static readonly instance = new GGEnd();
  uiClass = view('zhengzhan/guoguanzhanjiang/GGEnd');
}

features.ShenmoEnd = ShenmoEnd.instance;
features.GGEnd = GGEnd.instance;
