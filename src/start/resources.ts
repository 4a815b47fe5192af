import { Global, LangManager, type Load } from '../core';
import { PlatformManager } from '../platform';
import { startScenes } from './scenes';

/** What the login needs. */
export function firstPhase(): Load[] {
  const { serverData, GLOBAL_PLATEFORM, font } = Global;
  const choosesServer = (GLOBAL_PLATEFORM && serverData && !serverData.isNewAccount) || PlatformManager.isVarnelle();
  return [
    { url: 'unpack.json', type: 'json' },
    { url: 'res/image/com/common.atlas' },
    { url: 'res/image/com/ui.atlas' },
    { url: 'data.bytes', type: 'json' },
    { url: `${font}.ttf` },
    ...(LangManager.checkChinese() ? [] : [{ url: LangManager.tablePath(), type: 'json' as const }]),
    ...(choosesServer ? [{ url: inLanguage('res/image/cn/server.atlas') }, { url: 'res/image/com/server.atlas' }] : []),
  ];
}

/** What the city, cells and battles need; loaded while the player logs in. */
export function secondPhase(): Load[] {
  return [
    { url: inLanguage('res/image/cn/common.atlas') },
    { url: 'res/image/com/grid.atlas' },
    { url: 'res/image/com/fontclip.atlas' },
    { url: 'res/image/com/battle/firstBattle.atlas' },
    { url: inLanguage('res/image/cn/battle.atlas') },
    { url: 'res/image/com/buildMap.atlas' },
    { url: 'res/image/com/buildMap/bg.jpg' },
    ...startScenes.map((path): Load => ({ url: `res/image/com/config/${path}.json`, type: 'json' })),
  ];
}

/** The home of the game as the player first sees it; loaded in the background while he logs in. */
export const home = [
  ...['main/MainPanel', 'main/YunyingIcon', 'menu/MenuPanel', 'buildMap/BuildMapPanel'].map(
    path => `res/image/com/config/${path}.json`,
  ),
  'res/image/com/loading/load.jpg',
  'res/sound/bgm/main.mp3',
];

/** The build makes what the code names, so the addresses stand here in full. */
function inLanguage(address: string): string {
  return address.replace('/cn/', `/${LangManager.getAssetsLang()}/`);
}
