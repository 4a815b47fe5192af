/*
 * Maps names to functions that open the friend panel on a given tab, the boss dialog or the damage
 * ranking. Names with a colon lead to one tab of the same panel.
 */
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
  /** His own: those of friends come and go. */
  FriendBossDialog: async () => {
    // Shown first and then awaited, so the returned promise settles only after opened does.
    boss.show(Hero.uuid);
    await opened(boss);
  },
  FriendDamageRankDialog: () => FriendDamageRankDialog.instance.show(FriendDamageRankDialog.RANKING),
};
