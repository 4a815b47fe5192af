/*
 * Lists the player's friends and begins the fight against the chief with the one who is picked.
 * `onShow` draws the friends already known and asks for the list; the listener at the end draws
 * again when the answer comes.
 */
import { CombatDefine, Global, Hero } from '../../../core';
import { view } from '../../../engine';
import { askOnce, type FriendNet, listen, Msg, type RoleBase } from '../../../net';
import { Panel, type RapidScrollView } from '../../../ui';
import { features } from '../../features';
import { playerList } from '../playerList';
import { hasOrders } from './orders';

/** Friends who may fight the chief beside the player. */
export class FiefHelpPanel extends Panel {
  static readonly instance = new FiefHelpPanel();
  uiClass = view('fief/FiefHelpPanel');

  private list!: RapidScrollView<RoleBase>;

  override onFirst(): void {
    this.setDialog();
    this.list = playerList(this.ui.panelPlayers, role => this.fight(role));
  }

  override onShow(): void {
    this.draw();
    Msg.CG_FRIEND_LIST();
  }

  draw(): void {
    // The answer may also come while the panel is closed, or before `onFirst` has made `list`.
    if (this.inStage()) this.list.updateView(Hero.friendList.map(({ roleBase }: FriendNet) => roleBase));
  }

  private fight({ uuid }: RoleBase): void {
    if (!hasOrders('fight')) return;
    askOnce('GC_COMBAT_BEGIN', () => {
      Global.IsQuickBattle = false;
      this.close();
      features.FiefBossPanel?.close();
      Msg.CG_TIPS_SEND();
      // The friend's uuid is the parameter of the fight, by which `helpedHunt` on the server finds
      // him.
      Msg.CG_COMBAT_BEGIN(uuid, CombatDefine.COMBAT_TYPE21);
    });
  }
}

listen('FriendHandler', { GC_FRIEND_LIST: () => FiefHelpPanel.instance.draw() });
