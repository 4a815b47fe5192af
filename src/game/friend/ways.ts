import { Hero } from '../../core';
import { opened } from '../../ui';
import { FriendBossDialog } from './boss/FriendBossDialog';
import { FriendDamageRankDialog } from './boss/FriendDamageRankDialog';
import { FriendPanel } from './FriendPanel';

const friends = FriendPanel.instance;
const boss = FriendBossDialog.instance;

export default {
  FriendPanel: () => friends.show(FriendPanel.TYPE_FRIEND),
  'FriendPanel:requests': () => friends.show(FriendPanel.TYPE_SHENQING),
  'FriendPanel:add': () => friends.show(FriendPanel.TYPE_ADD),
  'FriendPanel:search': () => friends.show(FriendPanel.TYPE_SEARCH),
  /** Of a friend who has one; the server tells by his row. */
  FriendBossDialog: async () => {
    const owner = Hero.friendList.find(({ isHaveBoss }) => isHaveBoss === 1) ?? Hero.friendList[0];
    boss.show(owner.roleBase.uuid);
    await opened(boss);
  },
  FriendDamageRankDialog: () => FriendDamageRankDialog.instance.show(FriendDamageRankDialog.RANKING),
};
