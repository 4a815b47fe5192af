import { Hero } from '../../../core';
import { handle } from '../../../net';
import { HeroInfoDialog } from './HeroInfoDialog';

// What the server tells of other players.
handle('ChatHandler', {
  GC_CHAT_PLAYER_INFO(isEnd, type, data, _heroList, _loveList, _petList, _mountList, _garden, isLocal): void {
    if (type === HeroInfoDialog.INFOTYPE0) HeroInfoDialog.instance.GC_CHAT_PLAYER_INFO(isEnd, type, data, isLocal);
  },

  GC_CHAT_BAN_LIST(list): void {
    Hero.banList = [...list];
  },
});
