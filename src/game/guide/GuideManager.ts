import { MySoundManager } from '../../core';
import { timer } from '../../engine';
import { type MainTaskNet, Msg, type TaskGuide } from '../../net';
import { PanelDefine, UIManager } from '../../ui';
import { BuildMapPanel } from '../city/map/BuildMapPanel';
import { features } from '../features';
import { Behavior, cancel } from './Behavior';
import { failingAt } from './Conditions';
import { cover } from './cover';
import { type GuideData, readStep } from './GuideData';
import { GuidePanel } from './GuidePanel';

const POLL = 2;
const EVENT = 1006;
const { PANEL_ID_53 } = PanelDefine;

/** Points at the main task, before its own steps. */
const firstStep = {
  id: 0,
  sound: 0,
  role: 0,
  dialog: 0,
  content: '',
  item: [],
  behavior: JSON.stringify(['showHand', [PANEL_ID_53, 'boxTaskGuide']]),
  conditions: JSON.stringify([['inStage', [PANEL_ID_53]]]),
} satisfies TaskGuide;

let taskData: MainTaskNet | null = null;

/** Leads the player through the steps of his main task. */
export class GuideManager {
  static stepList: readonly TaskGuide[] = [];
  static curStep = 0;
  static data: GuideData | null = null;
  /** How much a repeated step has still to do. */
  static leftCnt = 0;
  /** The later steps that could be taken already when this one began. */
  private static ahead: number[] = [];
  /** How long the hand waits for a screen to come in, in ms. */
  static tweenTime = 0;

  static get taskData(): MainTaskNet | null {
    return taskData;
  }

  /** With another task the steps of the last one are over. */
  static set taskData(task: MainTaskNet | null) {
    if (task?.taskId !== taskData?.taskId && GuideManager.stepList.length > 0) GuideManager.stopGuide();
    taskData = task;
  }

  static isEventTask(type: number): boolean {
    return type === EVENT;
  }

  static setData(steps: readonly TaskGuide[], isAuto = true): void {
    if (steps.length === 0 || features.SystemGuideManager?.list.length) return;
    const isPointed = taskData?.cusor === 1 && isAuto && taskData.isConstrain === 0;
    GuideManager.stepList = isPointed ? [firstStep, ...steps] : steps;
    GuideManager.leftCnt = 0;
    GuideManager.go(0);
  }

  private static go(step: number): void {
    GuideManager.curStep = step;
    if (step >= GuideManager.stepList.length) GuideManager.finish();
    else GuideManager.setCurData();
  }

  private static finish(): void {
    GuideManager.stopGuide();
    if (taskData?.skip) Msg.CG_MAINTASK_FINISH();
  }

  private static setCurData(): void {
    cancel();
    GuideManager.data = readStep(GuideManager.stepList[GuideManager.curStep], true, taskData?.isConstrain ?? 0);
    if (!GuideManager.data) {
      GuideManager.skipStep();
      return;
    }
    if (GuideManager.isReplayGuideType()) {
      if (GuideManager.leftCnt <= 0) GuideManager.leftCnt = GuideManager.getReplayGuideLeftCnt();
      if (GuideManager.leftCnt <= 0) {
        GuideManager.skipStep();
        return;
      }
    }
    GuideManager.ahead = GuideManager.stepsAhead();
    cover(GuideManager.onPatienceEnd);
    timer.loop(POLL, GuideManager, GuideManager.onTimer);
    GuideManager.onTimer();
  }

  /** One that only waits may go on waiting. */
  private static onPatienceEnd(): void {
    if (!GuideManager.data?.state) return;
    console.warn(`Step ${GuideManager.data.id} of the main task has shown nothing`);
    GuideManager.skipStep();
  }

  static onTimer(): void {
    if (GuideManager.data?.state === 0) GuideManager.checkConditions();
    else if (GuideManager.data) GuideManager.actionBehavior();
  }

  /** The player has to find a screen by himself, if need be. */
  static checkConditions(): void {
    const data = GuideManager.data!;
    const at = failingAt(data.conditions);
    if (at < 0) data.state = 1;
    else if (data.conditions[at][0] === 'inStage') {
      UIManager.showMaskClick(false);
      GuideManager.catchUp();
    }
  }

  /**
   * A later step can be taken since this one began: the player knows the way, or it was shorter for him. What somebody says on
   * it is not missed.
   */
  private static catchUp(): void {
    const next = GuideManager.stepsAhead().find(step => !GuideManager.ahead.includes(step));
    if (next) GuideManager.go(next);
  }

  /** Later steps whose screens are there, as far as the next one that needs none. */
  private static stepsAhead(): number[] {
    const steps: number[] = [];
    for (let step = GuideManager.curStep + 1; step < GuideManager.stepList.length; step++) {
      const { conditions = [] } = readStep(GuideManager.stepList[step], true, 0) ?? {};
      if (!conditions.some(([name]) => name === 'inStage')) break;
      if (failingAt(conditions) < 0) steps.push(step);
    }
    return steps;
  }

  static actionBehavior(): void {
    const data = GuideManager.data!;
    const [action, args] = data.behavior;
    console.log('条件成立，执行行为 === ', action, args);
    timer.clearAll(GuideManager);
    if (!GuideManager.isReplayGuideType() || GuideManager.leftCnt >= taskData!.need) GuideManager.playSound(data.sound);
    Behavior[action](data, args ?? []);
  }

  static playSound(id: number): void {
    MySoundManager.playGuideSound(id);
  }

  /** The step is done. */
  static nextStep(): void {
    const { data } = GuideManager;
    if (!data) return;
    console.log('finish  Step  ', data.id);
    if (!GuideManager.isReplayGuideType() || GuideManager.getReplayGuideLeftCnt() <= 0) {
      GuideManager.skipStep();
      return;
    }
    GuideManager.leftCnt -= GuideManager.getReplayGuideBuildSpeed();
    GuideManager.go(GuideManager.curStep + Number(GuideManager.leftCnt === 0));
  }

  /** Goes on, be the step done or not. */
  static skipStep(): void {
    GuideManager.go(GuideManager.curStep + 1);
  }

  static isReplayGuideType(): boolean {
    return Number(GuideManager.data?.behavior[2]) === 1;
  }

  static getReplayGuideLeftCnt(): number {
    return taskData ? taskData.need - taskData.nowCnt : 0;
  }

  static getBuildIdByTaskType(): number {
    return GuideManager.data?.behavior[1]?.[1] ?? 0;
  }

  /** How much one tap counts. */
  static getReplayGuideBuildSpeed(): number {
    const id = GuideManager.getBuildIdByTaskType();
    const map = BuildMapPanel.instance;
    const place = map.getBuildById(id);
    const building = place && map.getBuilding(place);
    return id !== BuildMapPanel.peopleBuildId && building && 'speed' in building ? building.speed || 1 : 1;
  }

  static stopGuide(): void {
    timer.clearAll(GuideManager);
    cancel();
    GuideManager.stepList = [];
    GuideManager.curStep = 0;
    GuideManager.leftCnt = 0;
    GuideManager.data = null;
    UIManager.showMaskClick(false);
    if (GuidePanel.instance.inStage()) GuidePanel.instance.close();
  }
}

declare global {
  interface Features {
    /** The tutorial of the main task. */
    GuideManager: typeof GuideManager;
  }
}

features.GuideManager = GuideManager;
