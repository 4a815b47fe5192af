import { Global, LangManager, type Load } from '../core';
import { PlatformManager } from '../platform';
import { startScenes } from './scenes';

/** Without these the client cannot go on. */
export function neededFiles(): string[] {
  return ['data.bytes', ...(LangManager.checkChinese() ? [] : [LangManager.tablePath()])];
}

/** What the login needs. */
export function firstPhase(): Load[] {
  const { serverData, GLOBAL_PLATEFORM } = Global;
  const choosesServer = (GLOBAL_PLATEFORM && serverData && !serverData.isNewAccount) || PlatformManager.isVarnelle();
  return [
    ...neededFiles().map((url): Load => ({ url, type: 'json' })),
    { url: `${Global.font}.ttf`, type: 'font' },
    ...(LangManager.checkTWCN() ? [{ url: 'NotoSansTC-Bold.ttf' }] : []),
    { url: 'res/image/com/common.atlas' },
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
    ...startScenes.map(path => ({ url: `res/image/com/config/${path}.json` })),
  ];
}

function inLanguage(address: string): string {
  return LangManager.getPath(address.replace('res/image/cn/', ''));
}
