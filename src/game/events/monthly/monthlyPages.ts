/*
 * Shows three pages of monthly targets that share their list and layout and differ in title,
 * banner, unit or order. A server message reaches its page through the table given to enterPage,
 * and the method of the same name packs the arguments into one object for tell. onFirst builds the
 * list and render refills it, so onFirst has to run before render does.
 */
import { view } from '../../../engine';
import type { MonthData, SumWinScore } from '../../../net';
import { byClaim, countdown, PanelDefine, type RapidScrollView, rapidList, writeProgress } from '../../../ui';
import { MonthlyPanel } from '../containers';
import { EventPage, enterPage } from '../EventPage';

type Target = MonthData | SumWinScore;

interface Told {
  leftTime: number;
  list: readonly Target[];
}

/**
 * Meeting the target exactly counts, so 200 of 200 is reached.
 */
const isReached = ({ cur, max }: Target) => cur >= max;

/** Targets of the month. There is nothing to claim: the rewards of those that are reached come by mail. */
abstract class MonthlyPage extends EventPage<Told> {
  uiClass = view('yuying/monthly/MonthlyTemplate');
  protected abstract readonly title: string;
  protected abstract readonly banner: string;
  /** The words around the progress. */
  protected readonly unit: string = '{1}积分';
  /**
   * A page that wants another order overrides this field. It is read at render, when the subclass
   * has long set its own.
   */
  protected readonly order: (a: Target, b: Target) => number = byClaim(
    ({ state }) => state,
    ({ id }) => id,
  );
  /**
   * Set in onFirst; render uses it without a check.
   */
  private targets!: RapidScrollView<Target>;

  override onFirst(): void {
    const { ui, title, banner, unit } = this;
    ui.txtTitle.text = title;
    ui.imgBanner.skin = `res/image/com/events/${banner}.jpg`;
    this.targets = rapidList(
      ui.panelTargets,
      { spacingY: 8 },
      {
        ItemText: ({ txtDesc }, { desc }: Target) => void (txtDesc.text = desc),
        ItemRewards: ({ rewards }, target) => rewards.show(target.reward, isReached(target)),
        ItemButton: ({ txtProgress, imgSend }, target) => {
          // The stamp and the progress exclude each other, so a row shows one of the two.
          imgSend.visible = isReached(target);
          txtProgress.visible = !isReached(target);
          writeProgress(txtProgress, target.cur, target.max, unit);
        },
      },
    );
  }

  protected override render({ leftTime, list }: Told): void {
    const { txtTime, boxTime } = this.ui;
    countdown(txtTime, this.deadline(leftTime), { words: '剩余时间:{1}', box: boxTime });
    // The list is sorted in a copy, because sort works in place and the told list is read-only.
    this.targets.updateView([...list].sort(this.order), 'top');
  }
}

/** For summoning heroes. */
export class MonthlySummonPanel extends MonthlyPage {
  static readonly instance = new MonthlySummonPanel();
  protected readonly title = '招募积分';
  protected readonly banner = 'summons';
  /**
   * Goes by the numbers alone, without state or id: what is still to be reached comes first, then
   * the smaller target. With 500 points, targets of 200, 500, 1000 and 2000 stand as 1000, 2000,
   * 200, 500.
   */
  protected override readonly order = (a: Target, b: Target) => Number(isReached(a)) - Number(isReached(b)) || a.max - b.max;

  /**
   * The last two arguments are not used, and their defaults let the handler below leave them out.
   */
  GC_MONTHACT_SUMMON_WIN_SCORE_QUERY(leftTime: number, list: SumWinScore[], _curCnt = 0, _cnt = 0): void {
    this.tell({ leftTime, list });
  }
}

/** For fights in the arena. */
export class MonthlyJingjiPanel extends MonthlyPage {
  static readonly instance = new MonthlyJingjiPanel();
  protected readonly title = '竞技积分';
  protected readonly banner = 'duels';

  GC_MONTHACT_HZZ_QUERY(leftTime: number, list: MonthData[]): void {
    this.tell({ leftTime, list });
  }
}

/** For awakening heroes. */
export class MonthlyAwakePanel extends MonthlyPage {
  static readonly instance = new MonthlyAwakePanel();
  protected readonly title = '武将觉醒';
  protected readonly banner = 'awakenings';
  protected override readonly unit = '{1}次';

  GC_MONTHACT_HCJX_QUERY(leftTime: number, list: MonthData[]): void {
    this.tell({ leftTime, list });
  }
}

const { PANEL_ID_8061, PANEL_ID_8062, PANEL_ID_8063 } = PanelDefine;
const home = (panelID: number) => MonthlyPanel.instance.showPage(PanelDefine.PANEL_ID_42, panelID);

enterPage(
  MonthlySummonPanel.instance,
  [PANEL_ID_8061],
  {
    // This message carries its list as sunWinScoreMsg, while the other two call it list.
    GC_MONTHACT_SUMMON_WIN_SCORE_QUERY: ({ leftTime, sunWinScoreMsg }) =>
      MonthlySummonPanel.instance.GC_MONTHACT_SUMMON_WIN_SCORE_QUERY(leftTime, sunWinScoreMsg),
  },
  home,
);
enterPage(
  MonthlyJingjiPanel.instance,
  [PANEL_ID_8062],
  { GC_MONTHACT_HZZ_QUERY: ({ leftTime, list }) => MonthlyJingjiPanel.instance.GC_MONTHACT_HZZ_QUERY(leftTime, list) },
  home,
);
enterPage(
  MonthlyAwakePanel.instance,
  [PANEL_ID_8063],
  { GC_MONTHACT_HCJX_QUERY: ({ leftTime, list }) => MonthlyAwakePanel.instance.GC_MONTHACT_HCJX_QUERY(leftTime, list) },
  home,
);
