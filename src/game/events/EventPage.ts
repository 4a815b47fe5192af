import { Global } from '../../core';
import { askOnce, hear, type ItemData, Msg, type ServerFields, type YunYingFuncNet } from '../../net';
import { Panel, PanelManager, showClaimed } from '../../ui';
import { features } from '../features';
import { TIMED } from './numbers';

const SECOND = 1000;

/** The screen that holds the page, as far as pages use it. */
interface Container {
  /** The events of the group, one for each tab. */
  readonly list: readonly YunYingFuncNet[];
  close(): void;
  /** Opens the tab whose page has this number. Does nothing if the group has no such tab. */
  goToShop(panelID: number): void;
  /** Asks for the group again, and opens the screen at the page of this number. */
  showPage(group: number, panelID: number): void;
  /** Draws the tabs again after a change in `list`. */
  redraw(): void;
  /** Removes the tab of an event that has no rewards left. The screen closes when that was the last tab. */
  retire(actID: number): void;
}

/** Something that a page gives once. */
interface Claim {
  id: number | string;
  state: number;
  items: readonly ItemData[];
}

/** How answers name their event, if they do. */
export interface Named {
  panelID?: number;
  absActID?: number;
  absActId?: number;
}

/**
 * The page of a timed event. The screen around it (`EventContainer`) sets the fields below, opens the page and calls `ask`.
 * `Told` is the answer of the server that the page shows: pass it to `tell`, and draw it in `render`. README.md has an example.
 */
export abstract class EventPage<Told = unknown> extends Panel {
  /** The event: questions and claims name it. */
  actID = 0;
  /** The group of events around it. */
  mainPanelID = 0;
  /** The number under which the page was chosen; some have several. */
  panelID = 0;
  /** Seconds that were left when the page opened. */
  leftTimeValue = 0;
  data: YunYingFuncNet | null = null;
  container: Container | null = null;
  /** The messages that may answer a claim: not every server confirms it before it sends the details again. */
  answers: (keyof ServerFields)[] = ['GC_ABS_ACT_GET'];

  /** The last answer about this event. It may have come before the page was loaded. */
  protected told: Told | null = null;
  private toldAt = 0;
  /** Whether the answer has come since the page was last opened. */
  private isFresh = false;

  /** Called before another page opens. If something is running here, ends it and returns true: then this page stays. */
  getRun?(): boolean;
  /** Draws the answer. Called when it arrives, and whenever the page opens. The page is hidden until there is an answer. */
  protected render?(told: Told): void;

  /** What can be claimed, by an answer: the page then shows what a claim has brought. */
  protected claims(_told: Told): readonly Claim[] {
    return [];
  }

  /** Called by the container before it opens the page. */
  begin(event: YunYingFuncNet, group: number, container: Container | null): void {
    // A page may serve several events: the answer about another one must not show here.
    if (event.id !== this.actID) this.told = null;
    this.isFresh = false;
    this.actID = event.id;
    this.mainPanelID = group;
    this.leftTimeValue = event.leftTime;
    this.data = event;
    this.container = container;
    this.setPanelID(event.panelID);
  }

  /** Some pages look different under each of their numbers. */
  setPanelID(panelID: number): void {
    this.panelID = panelID;
  }

  /** Asks the server for the details. Called whenever the page opens; pages with a request of their own override it. */
  ask(): void {
    Msg.CG_ABS_ACT_DETAIL_QUERY(this.actID);
  }

  /** Keeps the answer, and draws it if the page is open. */
  tell(told: Told): void {
    // An answer from an earlier opening may be days old: what it had ready wasn't claimed just now.
    if (this.isFresh && this.told !== null)
      showClaimed(this.claims(this.told), this.claims(told), ({ state, items }) => [state, items]);
    this.told = told;
    this.toldAt = Global.now;
    this.isFresh = true;
    if (this.inStage()) this.showTold();
  }

  /** Claims a reward, or buys something for currency. The server then sends the details again, so change nothing here. */
  take(index = 0, subIndex = 0, count = 0): void {
    askOnce(this.answers, () => Msg.CG_ABS_ACT_GET(this.actID, index, subIndex, count));
  }

  /** When something ends that had so many seconds left in the answer, in ms. */
  protected deadline(seconds: number): number {
    return this.toldAt + seconds * SECOND;
  }

  /** Call it when the time of the event is over: closes the container, unless the deadline is from an earlier opening. */
  protected over(): void {
    if (this.isFresh) this.container?.close();
  }

  override onShow(): void {
    this.showTold();
  }

  /** It brings new gifts, packs and targets, also for who waits for it here. */
  protected override onNewDay(): void {
    this.ask();
  }

  /** Opens the container again, at this page. */
  show(): void {
    this.container?.showPage(this.mainPanelID, this.panelID);
  }

  /** Whether an answer is about an event of another tab, which the player has left before it came. */
  isLate({ panelID, absActId, absActID = absActId }: Named): boolean {
    const list = this.container?.list ?? [];
    const named = list.filter(({ id }) => id === absActID);
    const events = named.length > 0 ? named : list.filter(event => event.panelID === panelID);
    return events.length > 0 && events.every(({ id }) => id !== this.actID);
  }

  private showTold(): void {
    if (!this.render) return;
    this.ui.visible = this.told !== null;
    if (this.told !== null) this.render(this.told);
  }
}

type Answers = { [Name in keyof ServerFields]?: (fields: ServerFields[Name]) => void };

/**
 * Registers a page under all its numbers, with the answers that it takes. Several pages may take the same answer: if it has a
 * `panelID`, only the page with that number gets it. `home` opens the container at this page, when a link elsewhere names its
 * number. Without `home` that is the container in which the player saw the page under this number last, or else the one of
 * group 110.
 */
export function enterPage(page: EventPage<any>, numbers: number[], answers: Answers, home?: (panelID: number) => void): void {
  const lead = (panelID: number) => {
    if (page.container && page.panelID === panelID) page.show();
    else features.AbsActiviytPanel?.show(TIMED, panelID);
  };
  for (const number of numbers) PanelManager.register([number], page, () => (home ?? lead)(number));
  for (const [name, take] of Object.entries(answers) as [keyof ServerFields, (fields: object) => void][]) {
    page.answers.push(name);
    hear(name, (fields: object) => {
      const { panelID } = fields as Named;
      if ((panelID === undefined || numbers.includes(panelID)) && !page.isLate(fields)) take(fields);
    });
  }
}
