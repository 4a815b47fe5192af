import { hear, Msg, type ServerFields, type YunYingFuncNet } from '../../net';
import { Panel, PanelManager } from '../../ui';

/** A page of timed events. Its container tells it all this before it opens it, and then asks for the event's details. */
export abstract class EventPage extends Panel {
  /** The event: questions and claims name it. */
  actID = 0;
  /** The group of events around it. */
  mainPanelID = 0;
  /** The number under which the page was chosen; some have several. */
  panelID = 0;
  /** Seconds that were left when the page opened. */
  leftTimeValue = 0;
  data: YunYingFuncNet | null = null;

  setPanelID?(panelID: number): void;
  /** Called before another page opens. If something is running here, ends it and returns true: then this page stays. */
  getRun?(): boolean;

  /** Back to where the player has seen it last: a page never stands alone. */
  show(): void {
    if (this.mainPanelID) Msg.CG_YUNYING_GROUP_LIST(this.mainPanelID);
  }
}

type Answers = { [Name in keyof ServerFields]?: (fields: ServerFields[Name]) => void };

/**
 * Enters a page under all its numbers, with the answers that it takes. Several pages may take the same one: where it says in
 * `panelID` for which page it is, the others never see it.
 */
export function enterPage(page: Panel, numbers: number[], answers: Answers): void {
  PanelManager.register(numbers, page);
  for (const [name, take] of Object.entries(answers) as [keyof ServerFields, (fields: object) => void][])
    hear(name, (fields: object) => {
      const { panelID } = fields as { panelID?: number };
      if (panelID === undefined || numbers.includes(panelID)) take(fields);
    });
}
