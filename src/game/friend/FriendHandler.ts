/*
 * Passes the server's messages about friends on to the screens that show them. The friend list is
 * also kept in Hero, where it stays current while the panel is closed, since the panel drops much
 * of what arrives when it is not on the stage. Messages about the boss are shared between the
 * panel and the boss dialog.
 */
import { Hero } from '../../core';
import { handle } from '../../net';
import { RewardCommonPanel } from '../../ui';
import { FriendBossDialog } from './boss/FriendBossDialog';
import { FriendDamageRankDialog } from './boss/FriendDamageRankDialog';
import { FriendJifenRewardDialog } from './boss/FriendJifenRewardDialog';
import { FriendPanel } from './FriendPanel';
import { WishPanel } from './wish/WishPanel';

const screen = FriendPanel.instance;
const boss = FriendBossDialog.instance;

handle('FriendHandler', {
  GC_FRIEND_LIST(friends): void {
    // The panel makes a copy of its own too. With one shared array, a new friend would be entered
    // twice, as both sides push him.
    Hero.friendList = [...friends];
    screen.GC_FRIEND_LIST(friends);
  },

  GC_FRIEND_ADD(friend): void {
    Hero.friendList.push(friend);
    screen.GC_FRIEND_ADD(friend);
  },

  GC_FRIEND_DEL_NOTIFY(uuid): void {
    // Builds a new array, so whoever still holds the old one does not see the friend vanish from
    // it.
    Hero.friendList = Hero.friendList.filter(({ roleBase }) => roleBase.uuid !== uuid);
    screen.GC_FRIEND_DEL_NOTIFY(uuid);
  },

  GC_FRIEND_UPDATE: friend => screen.GC_FRIEND_UPDATE(friend),
  GC_FRIEND_REQUEST_LIST: friends => screen.GC_FRIEND_REQUEST_LIST(friends),
  GC_FRIEND_REQUEST_DEL: uuid => screen.GC_FRIEND_REQUEST_DEL(uuid),
  GC_FRIEND_FIND: friends => screen.GC_FRIEND_FIND(friends),
  GC_FRIEND_RECOMMEND_LIST: friends => screen.GC_FRIEND_RECOMMEND_LIST(friends),

  // The lists tell all that there is to show of these.
  GC_FRIEND_ADD_NOTIFY(): void {},
  GC_FRIEND_ADD_OK(): void {},
  GC_FRIEND_GET_ALL_HEART(): void {},

  GC_FRIEND_SEARCHR_ITEM: item => screen.GC_FRIEND_SEARCHR_ITEM(item),

  GC_FRIEND_BOSS_QUERY(tili, refreshTiliTime, searchTime): void {
    screen.GC_FRIEND_BOSS_QUERY(tili, refreshTiliTime, searchTime);
    boss.GC_FRIEND_BOSS_QUERY(tili, refreshTiliTime);
  },

  // Several bosses may be asked for at a time.
  GC_FRIEND_BOSS_STATUS(owner, reward, units, fightLv): void {
    // The panel shows the player's own boss only, while the dialog gets the status of any owner
    // and is told whose it is.
    if (owner === Hero.uuid) screen.GC_FRIEND_BOSS_STATUS(reward, units);
    boss.GC_FRIEND_BOSS_STATUS(reward, units, fightLv, owner);
  },

  GC_FRIEND_BOSS_SWEEP_RES: items => RewardCommonPanel.instance.show([...items]),
  GC_FRIEND_BOSS_REWARD_QUERY: (giveTime, bands) => FriendJifenRewardDialog.instance.GC_FRIEND_BOSS_REWARD_QUERY(giveTime, bands),
  GC_FRIEND_BOSS_BOARD: (...damage) => FriendDamageRankDialog.instance.GC_FRIEND_BOSS_BOARD(...damage),

  GC_FRIEND_WISH_QUERY: (isEnd, list) => WishPanel.instance.GC_FRIEND_WISH_QUERY(isEnd, list),
  GC_FRIEND_WISH_REFRESH: (...state) => WishPanel.instance.GC_FRIEND_WISH_REFRESH(...state),
});
