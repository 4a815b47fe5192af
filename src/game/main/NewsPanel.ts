import { GameEvent, GameEventManager, Global } from '../../core';
import { clock, Event, type Press, stage, timer } from '../../engine';
import { LoadingPanel, Panel, PanelLogic } from '../../ui';
import { features } from '../features';
import { passOn } from '../passOn';

const LOOK = 200;
/**
 * The player is at nothing else when he has tapped nothing for so long. Who comes from another screen looks for the next one,
 * and between two bouts the city only shows up in passing.
 */
const REST = 2000;
/** A tap that comes earlier was meant for what lay there before. */
const SURPRISE = 600;

let lastPress = 0;
stage.on(Event.MOUSE_DOWN, null, () => {
  lastPress = clock.now;
});

const waiting = new Set<NewsPanel>();
/** They are being read, or the player is shown where they lead. */
const areShown = () =>
  features.ClickGuidePanel?.inStage() || Panel.all.some(panel => panel instanceof NewsPanel && panel.inStage());

/** Nothing lies above the screens or is on its way there: no battle, no result, and no dialog but these. */
function isFree(...but: (Panel | undefined)[]): boolean {
  const { BattleManager, RecruitPanel } = features;
  if (BattleManager?.isFighting || RecruitPanel?.isDrawing) return false;
  if (LoadingPanel.instance.inStage() || Global.maskLayer.childCount > 0) return false;
  return !Panel.all.some(panel => panel.loading || (panel.getDialog() && panel.inStage() && !but.includes(panel)));
}

function isQuiet(): boolean {
  const { MainPanel, GuidePanel } = features;
  if (!MainPanel?.inStage() || GuidePanel?.inStage() || areShown() || !isFree()) return false;
  const shownAt = Global.ui2time.get(MainPanel.ui) ?? 0;
  return Global.dialogLayer.childCount === 0 && clock.now - lastPress > REST && Global.now - shownAt > REST;
}

/** Tells what nobody has asked for: it comes to a player who looks at his city, and no tap that he was about to make closes it. */
export abstract class NewsPanel extends Panel {
  private shownAt = 0;

  /** A full screen has put it away: it comes again, but not in the moment in which the player is back. */
  protected openAgain(): void {
    PanelLogic.remove(this);
    this.openInQuiet();
  }

  protected openInQuiet(): void {
    waiting.add(this);
    timer.loop(LOOK, this, this.look);
  }

  private look(): void {
    const [next] = waiting;
    if (!this.inStage() && (next !== this || !isQuiet())) return;
    timer.clear(this, this.look);
    // A waiting cover that nobody has asked for would take the player's next tap.
    this.loadAhead(() => {
      if (!this.inStage() && !isQuiet()) {
        this.openInQuiet();
        return;
      }
      waiting.delete(this);
      this.open();
    });
  }

  override initBefore(): void {
    this.ui.on(Event.MOUSE_DOWN, this, this.letThrough);
  }

  override onShow(): void {
    this.shownAt = clock.now;
  }

  private get isSurprise(): boolean {
    return clock.now - this.shownAt < SURPRISE;
  }

  /** The news stay, below what the tap opens, and what lay there before gets the whole tap. */
  private letThrough(press: Press): void {
    if (!this.isSurprise) return;
    const { ui } = this;
    ui.mouseEnabled = false;
    passOn(press);
    stage.once(Event.MOUSE_UP, this, () => {
      ui.mouseEnabled = true;
    });
  }

  protected leave(): void {
    if (this.isSurprise) return;
    GameEventManager.event(GameEvent.CLOSE_WINDOW);
    this.close();
  }

  protected override onMaskPress(): void {
    this.leave();
  }
}

/** For an offer that nobody has asked for: it comes after the news, and covers nothing that is being read. */
export function inQuiet(act: () => void): void {
  timer.after(LOOK, NewsPanel, () => {
    if (waiting.size === 0 && isQuiet()) act();
    else inQuiet(act);
  });
}

/** For an offer that belongs to what the player does just now, in one of these dialogs or a screen: he sees the result first. */
export function afterResult(act: () => void, places: () => (Panel | undefined)[]): void {
  if (isFree(...places())) act();
  else timer.after(LOOK, NewsPanel, () => afterResult(act, places));
}

/** Tutorials begin when the news have been read; of several the last one does. */
export function afterNews(act: () => void): void {
  timer.clear(NewsPanel, lookAgain);
  if (waiting.size === 0 && !areShown()) act();
  else timer.once(LOOK, NewsPanel, lookAgain, [act]);
}

function lookAgain(act: () => void): void {
  afterNews(act);
}
