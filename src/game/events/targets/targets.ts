import { HelpDefine } from '../../../core';
import type { SumWinScore } from '../../../net';
import { PanelDefine, PanelManager } from '../../../ui';
import { FuliPanel } from '../containers';
import { enterPage } from '../EventPage';
import { type Target, TargetPage } from './TargetPage';

const { PANEL_ID_120, PANEL_ID_121, PANEL_ID_3083, PANEL_ID_4304, PANEL_ID_4404 } = PanelDefine;
const { PANEL_ID_3762, PANEL_ID_3772, PANEL_ID_3782 } = PanelDefine;

/** The form in which most events send their targets. */
export const targetOf = ({ id, desc, reward, state, cur, max }: SumWinScore): Target => ({
  id,
  desc,
  items: reward,
  state,
  now: cur,
  need: max,
});

/** For summoning a hero who is there for a while only. */
export class AbsHeroUpgradePanel extends TargetPage {
  static readonly instance = new AbsHeroUpgradePanel();
  protected readonly banner = 'heroTargets';
  protected override readonly atEnd = 'goes';

  readonly toSummon = () => this.container?.goToShop(PANEL_ID_120);
}

/** For all that is done during a festival. Each target knows the screen where it is reached. */
export class FestivalDabiaoPanel extends TargetPage {
  static readonly instance = new FestivalDabiaoPanel();
  protected readonly banner = 'festivalTargets';
  protected override readonly banners = { [PANEL_ID_3772]: 'festivalTargets2', [PANEL_ID_3782]: 'festivalTargets3' };
  protected override readonly atEnd = 'goes';

  protected override get help(): number {
    return this.panelID === PANEL_ID_3772 ? HelpDefine.HELP_MISC_114 : 0;
  }
}

const heroes = AbsHeroUpgradePanel.instance;
enterPage(heroes, [PANEL_ID_121, PANEL_ID_3083, PANEL_ID_4304, PANEL_ID_4404], {
  GC_ABS_ACT_SUMMON_WIN_SCORE_QUERY: ({ leftTime, sunWinScoreMsg }) =>
    heroes.tell({ leftTime, list: sunWinScoreMsg.map(target => ({ ...targetOf(target), go: heroes.toSummon })) }),
});

const festival = FestivalDabiaoPanel.instance;
enterPage(
  festival,
  [PANEL_ID_3762, PANEL_ID_3772, PANEL_ID_3782],
  {
    GC_ABS_DABIAO_QUERY: ({ leftTime, tasks }) =>
      festival.tell({
        leftTime,
        list: tasks.map(({ id, desc, items, state, nowValue, maxValue, panelID, mainPanelID }) => ({
          id,
          desc,
          items,
          state,
          now: nowValue,
          need: maxValue,
          go: () => PanelManager.open(panelID, null, mainPanelID),
        })),
      }),
  },
  panelID => FuliPanel.instance.show(PanelDefine.PANEL_ID_3760, panelID),
);
