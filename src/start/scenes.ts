/** Scenes loaded before the login: cells and the city must build without waiting. The build makes empty ones of those not drawn yet. */
export const startScenes = [
  'buildMap/BuildMapPanel',
  ...['grid/Grid', 'grid/GridBg', 'grid/GridIcon', 'grid/GridInfo', 'grid/GridLabel', 'grid/HeroGrid', 'grid/GridAnim'],
  'commonpanel/StageMaskPanel',
  'component/MoneyItem',
  // Nothing can be loaded any more when it is needed.
  'disconnect/DisconnectPanel',
];
