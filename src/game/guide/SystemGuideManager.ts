import { Global, MySoundManager } from '../../core';
import { clock, timer } from '../../engine';
import { type GuideTask, handle, Msg } from '../../net';
import { RewardCommonPanel, UIManager } from '../../ui';
import { ProductManager } from '../city/ProductManager';
import { features } from '../features';
import { HeroData } from '../hero/HeroData';
import { Behavior, cancel } from './Behavior';
import { ClickGuidePanel } from './ClickGuidePanel';
import { failingAt } from './Conditions';
import { cover, isLoading } from './cover';
import { type GuideData, isAction, readStep } from './GuideData';
import { GuideManager } from './GuideManager';
import { GuidePanel } from './GuidePanel';

const POLL = 2;
/** So many polls a step waits for its conditions. */
const POLLS = 100;
/** It waits for a screen that takes long to come in. */
const SLOW_STEP = 134;
const SLOWNESS = 2000;
/** A step that shows nothing for so long has been forgotten by the player, or has lost its way. */
const FORGOTTEN = 120_000;
/** The main task is told anew within this time. */
const AFTERWARDS = 3000;
/** A screen to which a dialog has led is there by then. */
const WAY = 1000;

/** Leads the player through features that are new to him, one after another. He has no choice. */
export class SystemGuideManager {
  static list: readonly GuideTask[] = [];
  static curIndex = 0;
  static curStep = 0;
  static data: GuideData | null = null;
  /** Polls for the present step. */
  static delayTime = 0;
  private static ledAt = -AFTERWARDS;
  /** When a dialog, or a hand to which one has led, was seen last. */
  private static dialogAt = -WAY;

  /** The last tutorial has just ended with a tap that opened something. */
  static get hasLed(): boolean {
    return clock.now - SystemGuideManager.ledAt < AFTERWARDS;
  }

  static setData(list: readonly GuideTask[]): void {
    console.log('system task:', list);
    if (list.length === 0) return;
    if (GuideManager.stepList.length > 0) GuideManager.stopGuide();
    if (SystemGuideManager.list.length > 0) SystemGuideManager.stopGuide();
    SystemGuideManager.list = [...list].sort((a, b) => a.time - b.time);
    SystemGuideManager.begin(0);
  }

  private static begin(index: number): void {
    SystemGuideManager.curIndex = index;
    SystemGuideManager.go(0);
  }

  private static get steps() {
    return SystemGuideManager.list[SystemGuideManager.curIndex]?.guideList ?? [];
  }

  private static go(step: number): void {
    SystemGuideManager.curStep = step;
    if (step < SystemGuideManager.steps.length) {
      SystemGuideManager.setCurData();
      return;
    }
    const { list, curIndex } = SystemGuideManager;
    if (SystemGuideManager.data?.behavior[0] === 'showHand') SystemGuideManager.ledAt = clock.now;
    Msg.CG_GUIDETASK_FINISH(list[curIndex].id);
    if (curIndex + 1 < list.length) SystemGuideManager.begin(curIndex + 1);
    else SystemGuideManager.stopGuide();
  }

  private static setCurData(): void {
    cancel();
    timer.clearAll(SystemGuideManager);
    const data = readStep(SystemGuideManager.steps[SystemGuideManager.curStep], false, 1);
    SystemGuideManager.data = data;
    SystemGuideManager.delayTime = 0;
    if (!data) SystemGuideManager.go(SystemGuideManager.curStep + 1);
    else if (data.id === SLOW_STEP) timer.once(SLOWNESS, SystemGuideManager, SystemGuideManager.poll);
    else {
      SystemGuideManager.poll();
      SystemGuideManager.onTimer();
    }
  }

  private static poll(): void {
    timer.loop(POLL, SystemGuideManager, SystemGuideManager.onTimer);
  }

  static onTimer(): void {
    const { data } = SystemGuideManager;
    if (!data) return;
    if (data.state === 1) SystemGuideManager.actionBehavior();
    else if (!isLoading() && ++SystemGuideManager.delayTime >= POLLS) UIManager.stopGuide();
    else SystemGuideManager.checkConditions();
  }

  /** For a screen to close it waits as long as the player likes. */
  static checkConditions(): void {
    const data = SystemGuideManager.data!;
    const at = failingAt(data.conditions);
    if (Global.dialogLayer.childCount > 0 || ClickGuidePanel.instance.inStage()) SystemGuideManager.dialogAt = clock.now;
    const isInDialog = clock.now - SystemGuideManager.dialogAt < WAY;
    // Nobody begins to talk over a dialog that the player has still open, or over the screen to which it is leading him.
    const isEarly = SystemGuideManager.curStep === 0 && data.behavior[0] === 'showTalk' && isInDialog;
    if (at < 0 && isEarly) SystemGuideManager.delayTime = 0;
    else if (at < 0) data.state = 1;
    else if (data.conditions.slice(0, at + 1).some(([name]) => name === 'notInStage')) SystemGuideManager.delayTime = 0;
  }

  static actionBehavior(): void {
    const data = SystemGuideManager.data!;
    const [action, args, second, secondArgs] = data.behavior;
    console.log('条件成立，执行行为 === ', action, args);
    cover(SystemGuideManager.skipStep);
    timer.clearAll(SystemGuideManager);
    timer.loop(FORGOTTEN, SystemGuideManager, SystemGuideManager.checkForgotten);
    if (!SystemGuideManager.isAddPeopleGuide()) SystemGuideManager.playSound(data.sound);
    Behavior[action](data, args ?? []);
    if (isAction(second) && SystemGuideManager.data === data) Behavior[second](data, secondArgs ?? []);
  }

  private static checkForgotten(): void {
    // In a dialog of the story the player may take his time.
    if (!GuidePanel.instance.inStage() && Global.dialogLayer.childCount === 0) SystemGuideManager.skipStep();
  }

  static playSound(id: number): void {
    MySoundManager.playGuideSound(id);
  }

  /** The step is done, at least once. */
  static nextStep(): void {
    const { data } = SystemGuideManager;
    if (!data) return;
    console.log('finish  Step  ', data.id);
    SystemGuideManager.showReward();
    const isOver = SystemGuideManager.isAddPeopleGuide()
      ? SystemGuideManager.isAddOver()
      : !SystemGuideManager.isHeroLevelUpGuide() || SystemGuideManager.isHeroLevelUpOver();
    SystemGuideManager.go(SystemGuideManager.curStep + Number(isOver));
  }

  private static showReward(): void {
    // A step may have passed over the last one.
    const item = SystemGuideManager.steps[SystemGuideManager.curStep]?.item ?? [];
    if (item.length > 0) RewardCommonPanel.instance.show(item);
  }

  /** Goes on, be the step done or not. */
  static skipStep(): void {
    if (!SystemGuideManager.data) return;
    if (GuidePanel.instance.inStage()) GuidePanel.instance.close();
    SystemGuideManager.showReward();
    SystemGuideManager.go(SystemGuideManager.curStep + 1);
  }

  /** The player has closed what the step before had led him to: it does so again. */
  static goBack(): void {
    const { data, curStep } = SystemGuideManager;
    if (data?.state === 0 && curStep > 0) SystemGuideManager.go(curStep - 1);
  }

  static isAddPeopleGuide(): boolean {
    return SystemGuideManager.data?.behavior[0] === 'addPeople';
  }

  static isHeroLevelUpGuide(): boolean {
    return SystemGuideManager.data?.behavior[0] === 'heroLevelUp';
  }

  private static get target(): number {
    return SystemGuideManager.data?.behavior[2]?.[0] ?? 0;
  }

  private static get workers(): number {
    return features.BuildInfoPanel?.buildingInfo?.pop ?? 0;
  }

  private static get heroLevel(): number {
    return HeroData.curDynamicData?.lv ?? 0;
  }

  /** Also when nobody is left who could work there. */
  static isAddOver(): boolean {
    const { target, workers } = SystemGuideManager;
    return (ProductManager.getValueById(ProductManager.RENKOU) ?? 0) < target - workers || workers >= target - 1;
  }

  static isHeroLevelUpOver(): boolean {
    return SystemGuideManager.heroLevel >= SystemGuideManager.target - 1;
  }

  static getAddCnt(): number {
    return SystemGuideManager.target && SystemGuideManager.target - SystemGuideManager.workers;
  }

  static getHeroLevelUpCnt(): number {
    return SystemGuideManager.target && SystemGuideManager.target - SystemGuideManager.heroLevel;
  }

  static stopGuide(): void {
    timer.clearAll(SystemGuideManager);
    cancel();
    SystemGuideManager.list = [];
    SystemGuideManager.curIndex = 0;
    SystemGuideManager.curStep = 0;
    SystemGuideManager.data = null;
    UIManager.showMaskClick(false);
    if (GuidePanel.instance.inStage()) GuidePanel.instance.close();
  }
}

declare global {
  interface Features {
    /** The tutorials of single features. */
    SystemGuideManager: typeof SystemGuideManager;
  }
}

features.SystemGuideManager = SystemGuideManager;
handle('TaskHandler', { GC_GUIDETASK_LIST: list => SystemGuideManager.setData(list) });
