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
    const isHeard = channel !== GUILD || Hero.unionName !== '';
    if (isHeard) Msg.CG_CHAT_HERO_SHARE(channel, this.heroIndex);
    // The chat, where he appears, is seldom open here.
    CenterBroadcast.show(isHeard ? '已分享到聊天' : '你还没有加入联盟');
    this.close();
  }
}

declare global {
  interface Features {
    HeroSharePanel: HeroSharePanel;
  }
}

features.HeroSharePanel = HeroSharePanel.instance;
