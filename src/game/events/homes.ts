import { AbsActiviytPanel } from './AbsActiviytPanel';
import { FuliPanel } from './containers';
import { FAIR, FESTIVAL } from './numbers';

// Where links to a page lead, by its number, when it isn't among the usual timed events.

export const toFair = (panelID: number): void => AbsActiviytPanel.instance.show(FAIR, panelID);
export const toFestival = (panelID: number): void => FuliPanel.instance.show(FESTIVAL, panelID);
