export { DisconnectDefine } from './DisconnectDefine';
export { DisconnectPanel } from './DisconnectPanel';
export * from './dialogs';
export * from './effects';
export { FcmPanel } from './FcmPanel';
export {
  type Cell,
  cellList,
  GridAnim,
  GridBase,
  GridBg,
  GridIcon,
  GridInfo,
  GridLabel,
  GridsManager,
  GridType,
  LineGrids,
  Rewards,
  weightPicture,
} from './grids';
export { signals } from './grids/inks';
export * from './items';
export { LoadingPanel } from './LoadingPanel';
export { LoadPanel } from './LoadPanel';
export * from './list';
export * from './notices';
export { OrderOpenLogic } from './OrderOpenLogic';
export { isComingIn } from './openEffect';
export { opened } from './opened';
export { Panel } from './Panel';
export { PanelDefine } from './PanelDefine';
export { PanelLogic } from './PanelLogic';
export { PanelManager } from './PanelManager';
export { StageMaskPanel } from './StageMaskPanel';
export { loadFiles, loadInBackground } from './screenFiles';
export { showTabs, TabHub, type TabPage } from './TabHub';
export { UIManager } from './UIManager';
export * from './units';
export * from './widgets';
