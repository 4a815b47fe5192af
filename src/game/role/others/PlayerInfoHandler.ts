/*
 * Passes the server's messages about other players on to whoever draws or keeps them. The type
 * number of a player info message picks one window, which gets the part of the message it draws,
 * along with isEnd where its method takes it. The list of banned players goes into Hero instead.
 */
import { Hero } from '../../../core';
import { handle } from '../../../net';
import { RoleFengDiPanel } from './details/RoleFengDiPanel';
import { RoleHongYanPanel } from './details/RoleHongYanPanel';
import { RoleMuLiaoPanel } from './details/RoleMuLiaoPanel';
import { RoleShenXianPanel } from './details/RoleShenXianPanel';
import { RoleWuJiangPanel } from './details/RoleWuJiangPanel';
import { RoleZuoQiPanel } from './details/RoleZuoQiPanel';
import { HeroInfoDialog } from './HeroInfoDialog';

// What the server tells of other players.
handle('ChatHandler', {
  GC_CHAT_PLAYER_INFO(isEnd, type, data, heroList, loveList, petList, mountList, garden, isLocal, advisors): void {
    const D = HeroInfoDialog;
    // A type that matches no branch is dropped silently.
    if (type === D.INFOTYPE0) D.instance.GC_CHAT_PLAYER_INFO(isEnd, type, data, isLocal);
    else if (type === D.INFOTYPE2) RoleWuJiangPanel.instance.GC_CHAT_PLAYER_INFO(isEnd, heroList);
    else if (type === D.INFOTYPE3) RoleHongYanPanel.instance.GC_CHAT_PLAYER_INFO(isEnd, loveList);
    else if (type === D.INFOTYPE4) RoleShenXianPanel.instance.GC_CHAT_PLAYER_INFO(isEnd, petList);
    else if (type === D.INFOTYPE5) RoleZuoQiPanel.instance.GC_CHAT_PLAYER_INFO(mountList);
    else if (type === D.INFOTYPE6) RoleFengDiPanel.instance.GC_CHAT_PLAYER_INFO(garden);
    else if (type === D.INFOTYPE7) RoleMuLiaoPanel.instance.GC_CHAT_PLAYER_INFO(advisors);
  },

  GC_CHAT_BAN_LIST(list): void {
    // Copied, so Hero keeps an array of its own.
    Hero.banList = [...list];
  },
});
