import { AbsActiviytPanel } from './AbsActiviytPanel';
import { FuliPanel } from './containers';

// Where links to a page lead, by its number, when it isn't among the usual timed events.

/** Plays are at the fair. */
export const toFair = (panelID: number): void => AbsActiviytPanel.instance.show(501, panelID);
export const toFestival = (panelID: number): void => FuliPanel.instance.show(3760, panelID);
