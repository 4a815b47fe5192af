/*
 * Runs a short debate between the player and a crowd. onShow resets time and points, gameBegin
 * starts the clock, and from then on each second costs the player points while each tap costs the
 * crowd some. Both ways write the bars and close the panel at their end, and neither is a defeat:
 * onHide goes on with the story whatever the points are.
 */
import { Action, Hero, type Magic, MySoundManager, Utils } from '../../core';
import { Event, type Sprite, view } from '../../engine';
import { Panel, PanelLogic, UIManager } from '../../ui';
import { BuildMapPanel } from '../city/map/BuildMapPanel';
import { features } from '../features';
import { ArgueWinPanel } from './ArgueWinPanel';

/**
 * Ten seconds of 1000 points each use up exactly the 10,000 that the player starts with, so his
 * points and the time reach 0 together.
 */
const SECONDS = 10;
const SECOND = 1000;
const FULL = 10_000;
const BAR = 146;
/** What each word of the crowd costs, and the least and the most of the player's. */
const BLOW = 1000;
const WEAKEST = 100;
const STRONGEST = 1000;

/** The player debates with a crowd, which he always convinces in the end. */
export class ArguePanel extends Panel {
  static readonly instance = new ArguePanel();
  uiClass = view('guide/ArguePanel');

  private time = 0;
  private selfHp = 0;
  private enemyHp = 0;
  private peopleAni: Magic | null = null;

  /**
   * An open guide is closed first, so that it doesn't stay in the way of the debate.
   */
  show(): void {
    UIManager.showMaskClick(false);
    if (features.GuidePanel?.inStage()) features.GuidePanel.close();
    this.open();
  }

  override onFirst(): void {
    this.setDialog(false);
    this.setBlackMask(0);
    this.ui.boxBegin.on(Event.CLICK, this, this.gameBegin);
    this.ui.boxAttack.on(Event.CLICK, this, this.selfAttak);
  }

  override onShow(): void {
    const { boxBegin, txtTime, boxEnemy, role } = this.ui;
    BuildMapPanel.instance.hideManyPeople();
    this.time = SECONDS;
    this.selfHp = FULL;
    this.enemyHp = FULL;
    this.write();
    txtTime.text = '';
    boxBegin.visible = true;
    role.body = Hero.roleBase.body;
    this.peopleAni = Utils.playMagic(boxEnemy, -100, 50, 'guide/renqun', Action.IDLE, true);
    features.MainPanel?.showMainPanelUI(false);
  }

  private write(): void {
    const { txtMy, txtEnemy, imgMy, imgEnemy } = this.ui;
    // The last blow can carry the points below 0, which would give a negative width. 2500 points
    // make 0.25 * 146 = 36.5.
    const [own, other] = [this.selfHp, this.enemyHp].map(points => Math.max(points, 0));
    txtMy.text = own;
    txtEnemy.text = other;
    imgMy.width = (own / FULL) * BAR;
    imgEnemy.width = (other / FULL) * BAR;
  }

  private gameBegin(): void {
    this.ui.boxBegin.visible = false;
    this.whileShown(SECOND, this.updateTime);
    // The first second is counted at once: the clock shows 9 on the tap, and reaches 0 nine
    // seconds later.
    this.updateTime();
  }

  private updateTime(): void {
    this.time--;
    this.selfHp -= BLOW;
    MySoundManager.playUISound('bianlun');
    this.speak(this.ui.boxEnemy, -150);
    this.write();
    this.ui.txtTime.text = this.time;
    if (this.time <= 0) this.close();
  }

  private selfAttak(): void {
    // The debate has not begun.
    if (this.ui.boxBegin.visible) return;
    this.speak(this.ui.boxMy, 250);
    // Even with the strongest words it takes ten taps to bring 10,000 points down.
    this.enemyHp -= Utils.random(WEAKEST, STRONGEST);
    this.write();
    if (this.enemyHp <= 0) this.close();
  }

  private speak(box: Sprite, x: number): void {
    Utils.playMagic(box, x, 50, 'cn/zifugongji');
  }

  override onHide(manualClose: boolean): void {
    // onShow starts a looping animation each time, so the old one has to go here or the crowds
    // would pile up.
    this.peopleAni?.dispose();
    this.peopleAni = null;
    if (manualClose) {
      ArgueWinPanel.instance.show();
      return;
    }
    // Another screen has taken its place: nobody would see the end, and it is not to come back.
    PanelLogic.remove(this);
    ArgueWinPanel.instance.goOn();
  }
}

declare global {
  interface Features {
    /** The debate of the opening story. */
    ArguePanel: ArguePanel;
  }
}

// Lets other code reach the panel through features without importing it.
features.ArguePanel = ArguePanel.instance;
