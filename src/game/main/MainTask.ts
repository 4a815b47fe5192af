import { timer } from '../../engine';
import { type MainTaskNet, Msg, type TaskGuide } from '../../net';
import { CenterBroadcast, ScaleButton, UIManager } from '../../ui';
import { BuildMapPanel } from '../city/map/BuildMapPanel';
import { features } from '../features';
import { claimTask } from './claimTask';
import type { MainView } from './mainView';
import { afterNews } from './NewsPanel';
import { TaskBox } from './TaskBox';
import { TaskItemPanel } from './TaskItemPanel';

/** Crowds wait on the city's map for the player to deal with them. */
const EVENT_TASK = 1006;
/** The task with which the city burns. */
const FIRE_TASK = 14;
const OPEN = 0;
const DONE = 1;

/** The main task of the main screen. What it puts off is to happen also when another screen has come meanwhile. */
export class MainTask {
  data: MainTaskNet | null = null;
  private isTapped = false;
  private readonly box: TaskBox;

  constructor(private readonly ui: MainView) {
    ui.boxTaskGuide.visible = false;
    ui.boxTaskGuide.addComponent(ScaleButton);
    this.box = new TaskBox(ui);
  }

  receive(task: MainTaskNet): void {
    const before = this.data;
    // The next task is the answer to a claim.
    if (before?.state === DONE && before.taskId !== task.taskId && before.item.cnt > 0) CenterBroadcast.show(before.item);
    this.data = task;
    const { taskId, type, state, skip, isConstrain, cusor } = task;
    const { boxTaskGuide } = this.ui;
    const isEvent = type === EVENT_TASK;
    if (features.GuideManager) features.GuideManager.taskData = task;
    if (isEvent && state === OPEN) BuildMapPanel.instance.showManyPeople(1);
    boxTaskGuide.visible = skip === 0 || isEvent;
    // An opponent whom the last task called may still stand there.
    if (before && before.taskId !== taskId) BuildMapPanel.instance.setNpcVisible(1, 0, false);
    const isForced = isConstrain === 1 || cusor === 1;
    if ((isForced || (skip === 1 && !isEvent)) && state === OPEN && !features.GuideManager?.stepList.length)
      timer.after(200, boxTaskGuide, () => guide(task, isForced));
    this.box.fill(task);
    timer.after(500, boxTaskGuide, () => TaskItemPanel.instance.GC_MAINTASK_QUERY(task));
    if (taskId === FIRE_TASK) timer.after(1000, boxTaskGuide, startFire);
    else if (taskId > FIRE_TASK) endFire();
  }

  click(): void {
    if (this.isTapped) return;
    this.isTapped = true;
    timer.after(300, this.ui.boxTaskGuide, () => {
      this.isTapped = false;
    });
    if (!this.data) return;
    const { state, guideList } = this.data;
    if (state !== OPEN) {
      claimTask();
      return;
    }
    if (!features.GuidePanel?.inStage()) features.GuideManager?.setData(guideList, false);
    Msg.CG_MAINTASK_GET();
    if (!features.GuideManager) showPlace(guideList);
  }
}

/** Without tutorials the city at least shows where the task is to be done. */
function showPlace([step]: readonly TaskGuide[]): void {
  const [action, [, id]] = step?.behavior ? JSON.parse(step.behavior) : ['', []];
  const map = BuildMapPanel.instance;
  const place = action === 'showBuild' && map.getBuildById(id);
  if (place) map.moveMapToTarget(place);
}

const inFeatureTutorial = () => !!features.SystemGuideManager?.list.length;

function guide({ guideList }: MainTaskNet, fromCity: boolean): void {
  if (inFeatureTutorial()) return;
  // He may look around where a tutorial has led him: the hand waits for him in the city.
  if (fromCity && !features.SystemGuideManager?.hasLed) UIManager.enterCity();
  afterNews(() => features.GuideManager?.setData(guideList, true));
}

function startFire(): void {
  if (!inFeatureTutorial()) return;
  BuildMapPanel.instance.showDefet();
  features.FirePanel?.show(true);
}

function endFire(): void {
  if (!features.FirePanel?.inStage()) return;
  const map = BuildMapPanel.instance;
  map.hideDefet();
  features.FirePanel.close();
  map.setNpcVisible(2, 0, false);
}
