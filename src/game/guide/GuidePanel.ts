import { Global, Hero, LangManager } from '../../core';
import { Box, Event, type Press, pointer, Skeleton, type Sprite, stage, timer, view } from '../../engine';
import { Panel, UIManager } from '../../ui';
import { BuildItem } from '../city/map/BuildItem';
import { PromotionUpEpochPanel } from '../epoch/PromotionUpEpochPanel';
import { features } from '../features';
import { passOn } from '../passOn';
import { failingAt } from './Conditions';
import type { GuideData } from './GuideData';
import { Spotlight } from './Spotlight';

const HAND = 0;
const TALK = 1;
const SPEECH = 2;
const TICK = 50;
/** Two taps within it are one. */
const REPEAT = 50;
/** A finger that has gone farther, in design px, meant to move something. */
const STROKE = 20;
/** How dark it gets around the control for whoever has tapped elsewhere. */
const SHADE = 0.4;
/** How long it keeps the player from tapping between two steps. */
const PAUSE = 1000;
const NARRATOR = '405010';
const LOWEST_TIP = 95;
const TIP_LEFT = 10;
const TIP_RIGHT = 377;

/** What the tutorials show: a hand that points at a control, somebody who talks, or words in a bubble. */
export class GuidePanel extends Panel {
  static readonly instance = new GuidePanel();
  static readonly TYPE0 = HAND;
  static readonly TYPE1 = TALK;
  static readonly TYPE2 = SPEECH;

  uiClass = view('guide/GuidePanel');
  override showLoading = false;

  private type = HAND;
  private step!: GuideData;
  private target: Sprite | null = null;
  private isInDialog = false;
  private light!: Spotlight;
  private waitStep = false;
  private pressed = { x: 0, y: 0 };
  /** Pieces of the talk that is being written, one a tick. */
  private words: string[] = [];
  private written = 0;

  get isWaitStep(): boolean {
    return this.waitStep;
  }

  show(type: number, step: GuideData, target: Sprite | null = null): void {
    this.type = type;
    this.step = step;
    this.target = target;
    this.waitStep = false;
    this.openAnew();
  }

  override onFirst(): void {
    this.setParent(Global.broadcastLayer);
    this.light = new Spotlight(this.ui.boxContent);
    this.ui.boxContent.on(Event.MOUSE_DOWN, this, this.onPress);
    this.ui.boxContent.on(Event.CLICK, this, this.onTouch);
  }

  override onShow(): void {
    const { ui, type, step, target } = this;
    const { content } = step;
    this.light.putBack();
    this.light.hideHand();
    this.words = [];
    ui.boxTalk.visible = type === TALK;
    ui.boxSpeak.visible = type === SPEECH;
    ui.boxTips.visible = ui.boxNo.visible = false;
    ui.bg.alpha = [0.1, 0.5, 0][type];
    this.whileShown(TICK, this.onTimer);
    UIManager.showMaskClick(false);
    if (type === HAND) this.pointAt(target);
    else if (content && type === TALK) this.setTalk();
    else if (content) this.setSpeak();
  }

  /** It may have gone while the overlay was loaded. */
  private pointAt(target: Sprite | null): void {
    if (!target?.onStage) {
      this.next();
      return;
    }
    if (isCovered(target)) {
      this.standAside(target);
      return;
    }
    if (target instanceof Box) target.visible = true;
    this.isInDialog = Global.dialogLayer.contains(target);
    this.light.lift(target);
    // A tap now would be the control's, but not the tutorial's.
    this.ui.boxNo.visible = true;
    const isRepeated = this.step.isTask && Number(this.step.behavior[2]) === 1;
    this.light.point(this.light.middle, isRepeated ? 0 : 100, () => {
      this.ui.boxNo.visible = false;
      this.showHandTips();
    });
  }

  /** Something covers the control: hides the hand until that is gone. */
  private standAside(target: Sprite): void {
    const { type, step } = this;
    this.close();
    timer.loop(TICK, this, this.comeBack, [type, step, target]);
  }

  private comeBack(type: number, step: GuideData, target: Sprite): void {
    const manager = step.isTask ? features.GuideManager : features.SystemGuideManager;
    const isDue = manager?.data?.id === step.id && !this.inStage();
    if (isDue && target.onStage && isCovered(target)) return;
    timer.clear(this, this.comeBack);
    if (isDue) this.show(type, step, target);
  }

  /** Above the hand; below it where there is no room, where a dialog tells above its button what it costs, or somebody stands. */
  private showHandTips(): void {
    const { boxTips, imgBoxTips, txtTips } = this.ui;
    const { content } = this.step;
    boxTips.visible = content !== '';
    if (!content) return;
    txtTips.innerHTML = LangManager.getLang(content);
    const height = Math.max(txtTips.contentHeight + 30, LOWEST_TIP);
    const { x, y } = this.light.middle;
    imgBoxTips.height = boxTips.height = height;
    boxTips.x = Math.min(Math.max(x - 150, TIP_LEFT), TIP_RIGHT);
    const above = y - 170 - (height - LOWEST_TIP);
    const isFree = !this.isInDialog && !this.light.node!.children.some(child => child instanceof Skeleton);
    const below = y + 110;
    const hasRoomBelow = below + height <= stage.height - stage.y;
    boxTips.y = above > -stage.y && (isFree || !hasRoomBelow) ? above : below;
  }

  /** Who speaks: 1 the narrator, 2 the player himself, 3 a hero and 4 a confidant, whom the text names. */
  private setTalk(): void {
    const { role, content } = this.step;
    const [words, body = '', name = ''] = role > 2 ? content.split('|') : [content];
    const speaker =
      { 1: [NARRATOR, '铁无衣'], 2: [Hero.roleBase.body, Hero.roleBase.name], 3: [body, name] }[role] ??
      (role === 4 ? [`confidant/${body}`, name] : ['', '']);
    const isPlayer = role === 2;
    const { npc, boxHero, txtName } = this.ui;
    npc.mirrored = isPlayer;
    npc.body = null;
    npc.body = speaker[0];
    boxHero.x = isPlayer ? 400 : 0;
    txtName.text = speaker[1];
    // Marks are written with the letter that follows them. Latin letters come by threes: one says less than a Chinese one.
    this.words = LangManager.getLang(words).match(/(?:<[^>]*>)*(?:&\w+;|[a-z ]{1,3}|[^<]|$)/giu) ?? [];
    this.written = 0;
    this.write();
  }

  private get isShowTalkContent(): boolean {
    return this.written < this.words.length;
  }

  private write(): void {
    this.ui.txtContent.innerHTML = this.words.slice(0, this.written).join('');
  }

  private setSpeak(): void {
    const { boxSpeak, imgLeft, imgRight, txtSpeak } = this.ui;
    const { dialog, content } = this.step;
    imgLeft.visible = dialog === 1;
    imgRight.visible = dialog === 2;
    boxSpeak.x = [0, 80, 300][dialog] ?? 0;
    txtSpeak.innerHTML = LangManager.getLang(content);
  }

  private onTimer(): void {
    if (this.isShowTalkContent) {
      this.written++;
      this.write();
    }
    if (this.type !== HAND || this.waitStep) return;
    const { node, home } = this.light;
    if (!this.isStillDue()) this.next();
    else if (isCovered(home!)) this.standAside(node!);
    else this.light.follow();
  }

  /** The player may have gone another way, or the control is none that he could tap. */
  private isStillDue(): boolean {
    const { node } = this.light;
    const isThere = node !== null && !node.disabled && node.visible && node.parent === this.ui.boxContent;
    return isThere && failingAt(this.step.conditions) < 0;
  }

  /** Where the player has a choice, a press beside the control ends the tutorial, and counts where it was. */
  private onPress(press: Press): void {
    this.pressed = { x: press.stageX, y: press.stageY };
    if (this.waitStep || this.step.isConstrain > 0 || !this.light.isBeside(press)) return;
    const isDone = this.isOnBuilding(press);
    if (!isDone && this.light.isNear(press) && !this.isMeantElsewhere(press)) return;
    this.close();
    if (isDone) this.next();
    else features.GuideManager?.stopGuide();
    passOn(press);
  }

  /** The player wants something else than the control that is pointed out. */
  private isMeantElsewhere(press: Press): boolean {
    const meant = pointer.meantBelow(this.ui, press.stageX, press.stageY);
    if (!meant) return false;
    // What the control stands on may react as well.
    return !(meant.contains(this.light.home!) && this.light.isNear(press));
  }

  /** A building does the same as the sign over it. */
  private isOnBuilding(press: Press): boolean {
    const place = this.light.home;
    if (!place?.getComponent(BuildItem)) return false;
    const { x, y } = press.placeOn(place);
    return x >= 0 && y >= 0 && x < place.width && y < place.height;
  }

  private onTouch(press: Press): void {
    if (this.waitStep) return;
    this.ui.boxNo.visible = true;
    timer.once(REPEAT, this, this.takeTaps);
    if (PromotionUpEpochPanel.instance.inStage()) PromotionUpEpochPanel.instance.close();
    if (this.isShowTalkContent) {
      this.written = this.words.length;
      this.write();
      return;
    }
    if (this.light.isBeside(press)) {
      const { x, y } = this.pressed;
      if (Math.hypot(press.stageX - x, press.stageY - y) > STROKE) return;
      if (!this.isOnBuilding(press) && this.isMeantElsewhere(press)) {
        this.ui.bg.alpha = SHADE;
        this.light.beckon(press);
        return;
      }
      this.light.node!.click();
    }
    this.next();
  }

  private takeTaps(): void {
    this.ui.boxNo.visible = false;
  }

  /** The step is done. Scenes of the story call it too, whose steps show nothing here. */
  next(isNext = true): void {
    if (this.initFlag) {
      this.light.putBack();
      this.light.hideHand();
      this.ui.boxTips.visible = false;
    }
    this.waitStep = true;
    timer.once(PAUSE, this, this.closeIdle);
    const { SystemGuideManager, GuideManager } = features;
    if (isNext) (SystemGuideManager?.list.length ? SystemGuideManager : GuideManager)?.nextStep();
  }

  /** The next step may need the player to go somewhere first. */
  private closeIdle(): void {
    if (this.waitStep && this.inStage()) this.close();
  }

  override onResize(): void {
    super.onResize();
    if (!this.initFlag) return;
    const { bg } = this.ui;
    bg.drawing.clear().rect(0, -stage.y, Global.STAGE_WIGTH, stage.height, '#000000');
    this.light?.renew();
  }

  override onHide(): void {
    this.light.end();
    this.target = null;
    this.ui.npc.body = null;
  }
}

/** A dialog lies over the screen to which the control belongs. */
function isCovered(target: Sprite): boolean {
  const dialogs = Global.dialogLayer.children;
  return dialogs.findIndex(dialog => dialog.contains(target)) < dialogs.length - 1;
}

declare global {
  interface Features {
    /** The tutorial's overlay. */
    GuidePanel: GuidePanel;
  }
}

features.GuidePanel = GuidePanel.instance;
