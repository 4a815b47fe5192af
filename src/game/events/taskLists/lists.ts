/*
 * Shows the tasks of the month and the login gifts on two pages built on `TargetPage`. Each is
 * registered with `enterPage` for its panels, its message and the container in which it opens. The
 * handlers only rename fields, since progress and states come from the server.
 */
import type { MonthData } from '../../../net';
import { byClaim, PanelDefine } from '../../../ui';
import { FuliPanel, WonderfulWelfarePanel } from '../containers';
import { enterPage } from '../EventPage';
import { TargetPage } from '../targets/TargetPage';

const { PANEL_ID_65, PANEL_ID_3760, PANEL_ID_3761, PANEL_ID_3771, PANEL_ID_3781 } = PanelDefine;

/** What to do in a month. */
export class MonthlyTaskPanel extends TargetPage {
  static readonly instance = new MonthlyTaskPanel();
  /** The order of its tasks, for other lists of the month. */
  static readonly sortFn = byClaim<Pick<MonthData, 'id' | 'state'>>(
    ({ state }) => state,
    ({ id }) => id,
  );
  protected readonly banner = 'monthTasks';
  protected override readonly atEnd = 'goes';
}

/** Gifts for coming on several days. */
export class VNLoginPanel extends TargetPage {
  static readonly instance = new VNLoginPanel();
  protected readonly banner = 'welcome1';
  /**
   * The first of the three panels has no entry and keeps `banner`.
   */
  protected override readonly banners = { [PANEL_ID_3771]: 'welcome2', [PANEL_ID_3781]: 'welcome3' };
  protected override readonly atEnd = 'goes';
}

const month = MonthlyTaskPanel.instance;
enterPage(
  month,
  [PANEL_ID_65],
  {
    // Here `cur` and `max` become `now` and `need`, so 12 of 15 logins arrive as now 12 and need
    // 15.
    GC_MONTHACT_DRUNK_QUERY: ({ leftTime, list }) =>
      month.tell({
        leftTime,
        list: list.map(({ id, desc, cur, max, reward, state }) => ({ id, desc, items: reward, state, now: cur, need: max })),
      }),
  },
  panelID => WonderfulWelfarePanel.instance.show(panelID),
);

const logins = VNLoginPanel.instance;
enterPage(
  logins,
  [PANEL_ID_3761, PANEL_ID_3771, PANEL_ID_3781],
  {
    // The entries pass as they are, with the day added as `place`.
    GC_VNLOGIN_QUERY: ({ leftTime, list }) =>
      logins.tell({ leftTime, list: list.map(entry => ({ ...entry, place: entry.day })) }),
  },
  panelID => FuliPanel.instance.show(PANEL_ID_3760, panelID),
);
