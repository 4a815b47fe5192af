import { view } from '../../../engine';
import { PanelDefine } from '../../../ui';
import { YunyingLogic } from '../../main/YunyingLogic';

/** The view of the screen, which the boxes for the kinds of buildings share. */
export const DetailsView = view('build/BuildInfoPanel');
export type Details = InstanceType<typeof DetailsView>;

export const assetIcon = (icon: string) => `res/image/com/build/assetsIcon/${icon}.png`;

/** What there is more room for at each level, by the kind of building. */
export const capacities: Record<number, string> = { 2: '居住容量', 3: '屯兵数量' };

/** Whether cards with privileges are for sale at present. */
export const isOnOffer = (): boolean => YunyingLogic.getDataByPanel(PanelDefine.PANEL_ID_45) !== null;
