/*
 * Lists the standing heroes, filtered by the selected tab. Opening empties the list and asks the
 * server for the squad; the drawing waits for `CHANGE` from `CaveSquad` or a tab selection.
 */
import { Event, Handler, view } from '../../engine';
import { Msg } from '../../net';
import { type DataHero, Panel, type RapidScrollView } from '../../ui';
import { byWorth, CaveSquad, squadList, stands } from './CaveSquad';

const ALL = 0;

/** Who still stands, and how much life each has left. */
export class CaveTeamDialog extends Panel {
  static readonly instance = new CaveTeamDialog();
  uiClass = view('cave/CaveTeamDialog');

  private mapID = 0;
  private list!: RapidScrollView<DataHero>;

  show(mapID: number): void {
    this.mapID = mapID;
    this.openAnew();
  }

  override onFirst(): void {
    this.setDialog();
    this.list = squadList(this.ui.scroll);
    this.ui.tabJob.selectHandler = new Handler(this, this.draw);
    CaveSquad.on(Event.CHANGE, this, this.onSquad);
  }

  override onShow(): void {
    this.list.updateView([]);
    Msg.CG_CAVE_HERO_LIST(this.mapID);
  }

  private onSquad(): void {
    if (!this.inStage()) return;
    // Setting the index it already has would not count as a selection, so the first tab is drawn
    // directly. From another tab, the change itself calls `draw` through the handler.
    if (this.ui.tabJob.selectedIndex === ALL) this.draw();
    else this.ui.tabJob.selectedIndex = ALL;
  }

  /** The tabs after the first one are the troop types. */
  private draw(): void {
    const job = this.ui.tabJob.selectedIndex;
    // Tab 2 keeps heroes whose `job` is 2; tab 0 keeps every job.
    const heroes = CaveSquad.all.filter(hero => stands(hero) && (job === ALL || hero.job === job));
    this.list.updateView(heroes.sort(byWorth), 'top');
  }
}
