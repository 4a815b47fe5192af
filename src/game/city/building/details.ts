import { view } from '../../../engine';
import { PanelDefine } from '../../../ui';
import { YunyingLogic } from '../../main/YunyingLogic';

/** The view of the screen, which the boxes for the kinds of buildings share. */
export const DetailsView = view('build/BuildInfoPanel');
export type Details = InstanceType<typeof DetailsView>;

export const assetIcon = (icon: string) => `res/image/com/build/assetsIcon/${icon}.png`;

/** How much of a bar is filled. */
export const shareOf = (count: number, most: number): number => (most > 0 ? Math.min(count / most, 1) : 0);

/** Whether cards with privileges are for sale at present. */
export const isOnOffer = (): boolean => YunyingLogic.getDataByPanel(PanelDefine.PANEL_ID_45) !== null;
