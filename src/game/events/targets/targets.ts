/*
 * Shows the targets of events on five pages that share `TargetPage` and differ in their banners
 * and in where a target leads. Loading the module creates one instance of each page and registers
 * it with `enterPage` for its panels and for the message that fills it. A handler turns the
 * entries of the message into `Target`s, adds a `go` where there is a way to follow, and passes
 * them to `tell`. As one instance serves several panels, what depends on the panel is read from
 * `panelID` when it is needed.
 */
import { HelpDefine, LangManager } from '../../../core';
import { Event } from '../../../engine';
import type { SumWinScore } from '../../../net';
import { PanelDefine, PanelManager } from '../../../ui';
import { features } from '../../features';
import { openScreen } from '../../openScreen';
import { FuliPanel } from '../containers';
import { enterPage } from '../EventPage';
import { type Target, TargetPage } from './TargetPage';

const { PANEL_ID_120, PANEL_ID_121, PANEL_ID_278, PANEL_ID_3081, PANEL_ID_3083, PANEL_ID_3084, PANEL_ID_4304, PANEL_ID_4404 } =
  PanelDefine;
const { PANEL_ID_405, PANEL_ID_418, PANEL_ID_419 } = PanelDefine;
const { PANEL_ID_205, PANEL_ID_296, PANEL_ID_297, PANEL_ID_298 } = PanelDefine;
const { PANEL_ID_3762, PANEL_ID_3772, PANEL_ID_3782 } = PanelDefine;

/** The first kind of daily copies. */
const DAILY_COPY = 1;

/** The form in which most events send their targets. */
export const targetOf = ({ id, desc, reward, state, cur, max }: SumWinScore): Target => ({
  id,
  desc,
  items: reward,
  state,
  now: cur,
  need: max,
});

/** The tabs where the targets of an event are reached, by the event. */
const ways: Readonly<Record<number, number>> = {
  92: PANEL_ID_120,
  98: PANEL_ID_3081,
  120: PANEL_ID_120,
  126: PANEL_ID_120,
  525: PANEL_ID_278,
  535: PANEL_ID_278,
  545: PANEL_ID_278,
};

/** For what is done in another tab beside it. */
export class ArriveGiftPanel extends TargetPage {
  static readonly instance = new ArriveGiftPanel();
  protected readonly banner = 'targets';
  /**
   * The keys are event numbers here, the same ones that `ways` leads to PANEL_ID_278, while the
   * other pages of this module use panel numbers.
   */
  protected override readonly banners = { 525: 'treasureTargets', 535: 'treasureTargets', 545: 'treasureTargets' };
  protected override readonly atEnd = 'goes';

  /**
   * Gives no way at all for an event that is not in `ways`, so its targets carry an undefined
   * `go`. The container is looked up at the tap, and without one the tap does nothing.
   */
  wayOf(event: number): Target['go'] {
    return ways[event] ? () => this.container?.goToShop(ways[event]) : undefined;
  }
}

/** For what is done all over the game while a server is young. */
export class KFArriveGiftPanel extends TargetPage {
  static readonly instance = new KFArriveGiftPanel();
  protected readonly banner = 'marches';
  protected override readonly banners = { [PANEL_ID_418]: 'climbs', [PANEL_ID_419]: 'duelTargets' };
  protected override readonly atEnd = 'goes';
}

/** For summoning a hero who is there for a while only. */
export class AbsHeroUpgradePanel extends TargetPage {
  static readonly instance = new AbsHeroUpgradePanel();
  protected readonly banner = 'heroTargets';
  protected override readonly atEnd = 'goes';

  /**
   * An arrow function, because it is handed over as the `go` of the targets and must keep its
   * `this`.
   */
  readonly toSummon = () => this.container?.goToShop(PANEL_ID_120);
}

/** For all that is done during a festival. Each target knows the screen where it is reached. */
export class FestivalDabiaoPanel extends TargetPage {
  static readonly instance = new FestivalDabiaoPanel();
  protected readonly banner = 'festivalTargets';
  protected override readonly banners = { [PANEL_ID_3772]: 'festivalTargets2', [PANEL_ID_3782]: 'festivalTargets3' };
  protected override readonly atEnd = 'goes';

  /**
   * A getter, since the same instance shows all three festivals; 0 stands for no help.
   */
  protected override get help(): number {
    return this.panelID === PANEL_ID_3772 ? HelpDefine.HELP_MISC_114 : 0;
  }
}

interface Place {
  /** With {1} for the way there. */
  words: string;
  /**
   * Translated on its own and then put in the place of {1}.
   */
  name: string;
}

/** Where the targets of a page are worked on. */
const places: Record<number, Place> = {
  [PANEL_ID_296]: { words: '在{1}购买宝物，即可达成目标', name: '折扣商店' },
  [PANEL_ID_297]: { words: '挑战{1}，即可达成目标', name: '日常副本' },
  [PANEL_ID_298]: { words: '转动{1}，即可达成目标', name: '夺宝转盘' },
};

/** For one of three pastimes, to which the words below the title lead as well. */
export class SGdabiaoPanel extends TargetPage {
  static readonly instance = new SGdabiaoPanel();
  protected readonly banner = 'shopTargets';
  protected override readonly banners = { [PANEL_ID_297]: 'copyTargets', [PANEL_ID_298]: 'treasureTargets' };
  protected override readonly atEnd = 'goes';

  /**
   * Serves the link in the note and the buttons of all rows alike, so both lead to the same place.
   * It goes by the panel shown at the moment of the tap.
   */
  readonly onLink = () => {
    if (this.panelID === PANEL_ID_296) {
      openScreen(features.ExchangeShopPanel);
      // The purchases are made in another panel. Waiting for it lets the page ask for its targets
      // again when the shop closes.
      this.waitFor(features.ExchangeShopPanel);
    } else if (this.panelID === PANEL_ID_297) PanelManager.open(PanelDefine.PANEL_ID_8051, [DAILY_COPY]);
    else if (this.panelID === PANEL_ID_298) this.container?.goToShop(PANEL_ID_205);
  };

  override onFirst(): void {
    super.onFirst();
    this.ui.txtNote.on(Event.LINK, this, this.onLink);
  }

  /**
   * Takes only the panels that have an entry in `places`, which are the three registered for this
   * page; another number would throw. For 298 the words become 转动夺宝转盘，即可达成目标, with the name of the
   * wheel as the link that `onLink` answers.
   */
  noteOf(panelID: number): string {
    const { words, name } = places[panelID];
    return LangManager.getLangArg(words, [`<a href='go' color='#ffe27a'><u>${LangManager.getLang(name)}</u></a>`]);
  }
}

const arrive = ArriveGiftPanel.instance;
enterPage(arrive, [PANEL_ID_3084], {
  // The way depends on the event and not on the panel: 92 leads to PANEL_ID_120, but 525 leads to
  // PANEL_ID_278, though both arrive here.
  GC_ABS_ACT_SUMMON_WIN_SCORE_QUERY: ({ leftTime, absActId, sunWinScoreMsg }) =>
    arrive.tell({ leftTime, list: sunWinScoreMsg.map(target => ({ ...targetOf(target), go: arrive.wayOf(absActId) })) }),
});

const young = KFArriveGiftPanel.instance;
enterPage(young, [PANEL_ID_405, PANEL_ID_418, PANEL_ID_419], {
  // These targets get no `go`, as the message does not say where they are reached.
  GC_ABS_ACT_SUMMON_WIN_SCORE_QUERY: ({ leftTime, sunWinScoreMsg }) =>
    young.tell({ leftTime, list: sunWinScoreMsg.map(targetOf) }),
});

const heroes = AbsHeroUpgradePanel.instance;
enterPage(heroes, [PANEL_ID_121, PANEL_ID_3083, PANEL_ID_4304, PANEL_ID_4404], {
  GC_ABS_ACT_SUMMON_WIN_SCORE_QUERY: ({ leftTime, sunWinScoreMsg }) =>
    heroes.tell({ leftTime, list: sunWinScoreMsg.map(target => ({ ...targetOf(target), go: heroes.toSummon })) }),
});

const pastimes = SGdabiaoPanel.instance;
enterPage(pastimes, [PANEL_ID_296, PANEL_ID_297, PANEL_ID_298], {
  // The note follows the panel named in the message, whereas `onLink` follows the one the page
  // shows.
  GC_ABS_ACT_SUMMON_WIN_SCORE_QUERY: ({ leftTime, panelID, sunWinScoreMsg }) =>
    pastimes.tell({
      leftTime,
      list: sunWinScoreMsg.map(target => ({ ...targetOf(target), go: pastimes.onLink })),
      note: pastimes.noteOf(panelID),
    }),
});

const festival = FestivalDabiaoPanel.instance;
enterPage(
  festival,
  [PANEL_ID_3762, PANEL_ID_3772, PANEL_ID_3782],
  {
    // Names its numbers differently from the other message, so `targetOf` does not fit, and it
    // brings a screen for each task.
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
          // Opens the screen within its main panel first and then waits for it, so that progress
          // made there can show on return.
          go: () => {
            PanelManager.open(panelID, null, mainPanelID);
            festival.waitFor(PanelManager.getPanel(panelID));
          },
        })),
      }),
  },
  panelID => FuliPanel.instance.show(PanelDefine.PANEL_ID_3760, panelID),
);
