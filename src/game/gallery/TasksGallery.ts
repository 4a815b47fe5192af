/*
 * Shows tasks and reward boxes whose state changes on a click, without a server. A click on a task
 * goes through change, which sets the state and draws the list anew; the boxes redraw themselves
 * through their own callbacks. Each onShow starts again with new data.
 */
import { view } from '../../engine';
import { byClaim, ClaimState, type Milestone, Panel, type RapidScrollView, rapidList, writeProgress } from '../../ui';
import { rewards } from './records';

const { OPEN, READY, TAKEN } = ClaimState;
const texts = ['完成{1}次竞技', '升级任意建筑', '在江湖之中寻访一位隐居多年的高人', '领取俸禄', '征收税赋', '招募武将'];
/**
 * A function, because change writes into the tasks: each showing needs new objects. The state
 * follows the id and not the progress, so task 1 is READY at 2 of 6.
 */
const makeTasks = () =>
  texts.map((desc, id) => ({
    id,
    desc: desc.replace('{1}', '3'),
    now: id * 2,
    need: 6,
    state: [OPEN, READY, TAKEN, READY][id % 4],
    jump: id,
  }));
type Task = ReturnType<typeof makeTasks>[number];

/**
 * With the value 70, the needs 20, 40, 60, 80, 100 become TAKEN, READY, READY, OPEN, OPEN. A need
 * equal to the value counts as reached.
 */
const steps = (needs: number[], value: number): Milestone[] =>
  needs.map((need, i) => ({ need, items: rewards(3), state: need > value ? OPEN : i === 0 ? TAKEN : READY }));

/** What is done for rewards: rows with their state, and boxes along a bar. */
export class TasksGallery extends Panel {
  static readonly instance = new TasksGallery();
  uiClass = view('gallery/TasksGallery');

  private tasks: Task[] = [];
  private list!: RapidScrollView<Task>;

  override onFirst(): void {
    this.list = rapidList(
      this.ui.panelTasks,
      { spacingY: 8 },
      {
        ItemText: ({ txtDesc, txtProgress }, task: Task) => {
          txtDesc.text = task.desc;
          writeProgress(txtProgress, task.now, task.need);
        },
        ItemRewards: ({ rewards: row }, { id, state }) => row.show(rewards(id + 1), state === TAKEN),
        // Task 0 has jump 0, which is falsy, so it gets null in place of a second callback.
        ItemButton: ({ claim }, task) =>
          claim.show(task.state, () => this.change(task, TAKEN), task.jump ? () => this.change(task, READY) : null),
      },
    );
  }

  override onShow(): void {
    const { track, trackFar, box } = this.ui;
    this.tasks = makeTasks();
    this.draw();
    const value = 70;
    const five = steps([20, 40, 60, 80, 100], value);
    // Calls itself after a claim, so the changed state is seen and the next box can still be
    // claimed.
    const showTrack = () =>
      track.show(value, five, index => {
        five[index].state = TAKEN;
        showTrack();
      });
    showTrack();
    trackFar.show(value, steps([30, 50, 150], value), () => {});
    box.show({ state: READY, items: rewards(2) }, () => box.show({ state: TAKEN, items: [] }, () => {}));
  }

  private change(task: Task, state: number): void {
    task.state = state;
    this.draw();
  }

  private draw(): void {
    this.list.updateView(
      this.tasks.sort(
        byClaim(
          task => task.state,
          task => task.id,
        ),
      ),
    );
  }
}
