/*
 * Asks in which channel a hero is to be shown and sends his index there. The index is kept from
 * the call of show until a button is tapped; both buttons lead to the same method, which tells
 * them apart by the channel number bound to them in onFirst.
 */
import { Hero } from '../../../core';
import { Event, view } from '../../../engine';
import { Msg } from '../../../net';
import { CenterBroadcast, Panel } from '../../../ui';
import { features } from '../../features';

/** As the chat numbers them. */
const WORLD = 1;
const GUILD = 4;

/** Shows one of the player's heroes to others, in a channel of the chat. */
export class HeroSharePanel extends Panel {
  static readonly instance = new HeroSharePanel();
  uiClass = view('heroSystem/HeroSharePanel');
  private heroIndex = 0;

  show(heroIndex: number): void {
    // Set before opening, so that a tap cannot send the hero of an earlier call.
    this.heroIndex = heroIndex;
    this.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.ui.txtMsg.text = '请选择你要分享的聊天频道';
    this.ui.btnWorld.on(Event.CLICK, this, this.share, [WORLD]);
    this.ui.btnGonghui.on(Event.CLICK, this, this.share, [GUILD]);
  }

  private share(channel: number): void {
    // Without a guild the player gets a notice and nothing is sent; the dialog closes either way.
    if (channel === GUILD && !Hero.unionName) CenterBroadcast.show('你还没有加入联盟');
    else Msg.CG_CHAT_HERO_SHARE(channel, this.heroIndex);
    this.close();
  }
}

declare global {
  interface Features {
    HeroSharePanel: HeroSharePanel;
  }
}

features.HeroSharePanel = HeroSharePanel.instance;
