/*
 * Shows a single hero as a timed sequence: light and figure first, then the voice, then name and
 * camp. The caller hands the hero to show, which stores it before opening, because onShow reads
 * it. Each step starts the next through a tween or a timer, and onHide has to stop whatever is
 * still running, as a tap may close the panel at any moment. Closing also lets a waiting
 * RewardSuccessPanel go on.
 */
import { Action, type Magic, MySoundManager, ResManager, Utils } from '../../../core';
import { Ease, Event, Tween, timer, view } from '../../../engine';
import type { HeroNiceNet } from '../../../net';
import { Panel } from '../../../ui';
import { features } from '../../features';

const ENTRANCE = 10214;
const SHINE = 10215;
const SIZE = 1.8;
const GROW = 300;
const WAIT = 300;
const SHRINK = 150;
const LARGE = 2.5;

/** Presents one hero in full size, with his voice. */
export class NiceHeroPanel extends Panel {
  static readonly instance = new NiceHeroPanel();
  uiClass = view('commonpanel/NiceHeroPanel');
  override showLoading = false;

  private data!: HeroNiceNet;
  private background: Magic[] = [];

  show(hero: HeroNiceNet): void {
    this.data = hero;
    this.open();
  }

  override onInit(): void {
    for (const effect of [ENTRANCE, SHINE]) ResManager.getRes(`res/spine/${effect}.sk`);
  }

  override onFirst(): void {
    this.setDialog(true, 0.6, 0);
    this.ui.box.on(Event.CLICK, this, () => this.close());
  }

  /**
   * The one instance serves every hero, so scale, alpha and visibility are set back here;
   * otherwise the next figure would start at 1.8 instead of 1.
   */
  override onShow(): void {
    const { role, txtName, boxCamp, txtCamp, imgCamp } = this.ui;
    const { name, camp } = this.data.heroSimple[0];
    MySoundManager.playUISound('heroAdd');
    txtName.text = name;
    imgCamp.skin = `res/image/com/grid/camp${camp}.png`;
    txtCamp.text = Utils.getCampStr(camp);
    txtCamp.strokeColor = Utils.getCampTextOutlineColor(camp) ?? '';
    for (const node of [txtName, boxCamp]) {
      node.visible = false;
      node.scaleX = LARGE;
      node.scaleY = LARGE;
    }

    role.body = this.body;
    role.play(Action.SHOW, false);
    this.shine();
    role.alpha = 0;
    role.scaleX = 1;
    role.scaleY = 1;
    Tween.to(role, { alpha: 1, scaleX: SIZE, scaleY: SIZE }, GROW, Ease.quadOut, () => this.speak());
  }

  /** Whoever waits for this hero to be seen goes on. */
  override onHide(): void {
    const { role, txtName, boxCamp } = this.ui;
    MySoundManager.stopCvSound();
    for (const effect of this.background) effect.dispose();
    this.background = [];
    role.body = null;
    timer.clearAll(this);
    // A tween left running would still call speak, and the voice would sound after the panel has
    // closed.
    for (const node of [role, txtName, boxCamp]) Tween.clearAll(node);
    features.RewardSuccessPanel?.doContinue();
  }

  /**
   * A hero with an empty body uses his id: 105002 becomes '105002'. The same string picks both
   * figure and voice.
   */
  private get body(): string {
    const { body, id } = this.data.heroSimple[0];
    return body || String(id);
  }

  /** Behind all else: a blow of light, and what is left of it. */
  private shine(): void {
    const { box } = this.ui;
    const [entrance, shine] = [ENTRANCE, SHINE].map((id, i) => Utils.playMagic(box, 360, 640, id, undefined, i === 1));
    // Indices 0 and 1 put both effects beneath the nodes of the scene.
    box.addChildAt(entrance, 0);
    box.addChildAt(shine, 1);
    shine.visible = false;
    entrance.setEnd(this, () => {
      shine.visible = true;
    });
    this.background = [entrance, shine];
  }

  private speak(): void {
    MySoundManager.playCvSound(this.body);
    timer.once(WAIT, this, this.showName);
  }

  private showName(): void {
    const { txtName, boxCamp } = this.ui;
    txtName.visible = boxCamp.visible = true;
    Tween.to(txtName, { scaleX: 1, scaleY: 1 }, SHRINK, Ease.quadIn);
    Tween.to(boxCamp, { scaleX: 1.1, scaleY: 1.1 }, SHRINK, Ease.quadIn);
  }
}

declare global {
  interface Features {
    NiceHeroPanel: NiceHeroPanel;
  }
}

features.NiceHeroPanel = NiceHeroPanel.instance;
