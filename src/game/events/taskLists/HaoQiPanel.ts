/*
 * Shows the tasks that give a recruiting order for a level or for a day of login. The server's
 * list goes through `tell` to `render`, which sorts it into rows; a tap on a ready row takes the
 * reward, and the answer comes back through `claimed`, which marks that one task and tells the
 * list again.
 */
import { LangManager } from '../../../core';
import { view } from '../../../engine';
import type { haoQiChouTask } from '../../../net';
import {
  byClaim,
  ClaimState,
  PanelDefine,
  PanelManager,
  type RapidScrollView,
  rapidList,
  signals,
  writeProgress,
} from '../../../ui';
import { enterPage } from '../EventPage';
import { SingleEvent } from '../SingleEvent';

/** Tasks that ask for a level; all others ask for a day. */
const LEVEL = 1;

const order = byClaim<haoQiChouTask>(
  ({ state }) => state,
  ({ id }) => id,
);

/** Orders to recruit with, for levels and for the days on which the player comes. */
export class HaoQiPanel extends SingleEvent<readonly haoQiChouTask[]> {
  static readonly instance = new HaoQiPanel();
  uiClass = view('yuying/haoqi/HaoQiPanel');
  protected readonly group = PanelDefine.PANEL_ID_8091;
  private tasks!: RapidScrollView<haoQiChouTask>;

  override onFirst(): void {
    this.setDialog();
    this.tasks = rapidList(
      this.ui.panelTasks,
      { spacingY: 8 },
      {
        // The second day is worded as tomorrow and has no {1}, so its number goes unused; later
        // days show no progress text.
        ItemText: ({ txtDesc, txtProgress }, { taskType, needCnt, nowCnt }: haoQiChouTask) => {
          txtDesc.text = LangManager.getLangArg(textOf(taskType, needCnt), [needCnt]);
          if (taskType === LEVEL) {
            writeProgress(txtProgress, nowCnt, needCnt);
            return;
          }
          txtProgress.text = needCnt === 2 ? LangManager.getLang('(明日)') : '';
          txtProgress.color = signals().good;
        },
        ItemRewards: ({ rewards }, { reward, state }) => rewards.show([reward], state === ClaimState.TAKEN),
        ItemButton: ({ claim }, { id, state, panelID }) =>
          claim.show(
            state,
            () => this.take(id),
            () => PanelManager.open(panelID),
          ),
      },
    );
  }

  /**
   * Works on copies and leaves the told list as it was. Nothing happens before the first list or
   * while the panel is closed.
   */
  claimed(id: number): void {
    if (!this.told || !this.inStage()) return;
    this.tell(this.told.map(task => (task.id === id ? { ...task, state: ClaimState.TAKEN } : task)));
  }

  /**
   * A task has a single reward, but a claim expects a list.
   */
  protected override claims(tasks: readonly haoQiChouTask[]) {
    return tasks.map(({ id, state, reward }) => ({ id, state, items: [reward] }));
  }

  /**
   * `sort` works in place, so it gets a copy.
   */
  protected override render(tasks: readonly haoQiChouTask[]): void {
    this.tasks.updateView([...tasks].sort(order), 'top');
  }
}

function textOf(taskType: number, needCnt: number): string {
  if (taskType === LEVEL) return '达到{1}级可领取';
  return needCnt === 2 ? '次日登录霸王降临领取' : '第{1}日登录可领取';
}

const panel = HaoQiPanel.instance;
enterPage(
  panel,
  [PanelDefine.PANEL_ID_8091],
  {
    GC_HAOQICHOU_QUERY: ({ taskList }) => panel.tell(taskList),
    GC_HAOQICHOU_GET: ({ id }) => panel.claimed(id),
  },
  () => panel.show(),
);
