import { Global, LangManager, type Magic, Utils } from '../../core';
import { Event, pool, timer, view } from '../../engine';
import { Msg } from '../../net';
import { PlatformManager } from '../../platform';
import { PanelDefine, Widget } from '../../ui';
import { features } from '../features';
import type { YunyingData } from './YunyingData';
import { YunyingLogic } from './YunyingLogic';

const { PANEL_ID_288, PANEL_ID_4000, PANEL_ID_4200, PANEL_ID_7004 } = PanelDefine;

/** Screens whose icon bears a mark while such a cross-server event runs. */
const marked: Record<number, number> = { 2: PANEL_ID_4000, 4: PANEL_ID_4200 };
/** The red dot of this picture is gone with the first look. */
const SEEN_ONCE = 103200;

/** One event icon: its name below it, and on it the time that is left. */
export class YunyingIcon extends view('main/YunyingIcon', Widget) {
  static readonly WIDTH = 84;
  static readonly HEIGHT = 108;

  private data: YunyingData | null = null;
  private actType = 0;
  /** What draws the eye to an event that ends. */
  private effects: Magic[] = [];

  constructor() {
    super();
    this.on(Event.CLICK, this, this.onClick);
  }

  static getInstance(): YunyingIcon {
    return pool.take('YunyingIcon', () => new YunyingIcon());
  }

  setData(data: YunyingData, actType: number): void {
    this.data = data;
    this.actType = actType;
    const { name, icon, leftTime } = data;
    // Stays in memory while the player is elsewhere: the city is not to come back without its icons.
    this.image.skin = `res/image/com/yunying/main/${icon}.png`;
    this.txtName.text = name;
    this.plate.width = name ? this.txtName.textWidth + 16 : 0;
    this.red.visible = isRed(data);
    this.badge.skin = marked[actType] === data.panelID ? LangManager.getPath('common/scdj_jiaobiao.png') : '';
    this.showEffects(leftTime > 0);
    this.clock.visible = leftTime > 0;
    timer.clear(this, this.countDown);
    if (leftTime <= 0) return;
    timer.loop(1000, this, this.countDown);
    this.countDown();
  }

  refresh(): void {
    if (this.data) this.setData(this.data, this.actType);
  }

  getData(): YunyingData | null {
    return this.data;
  }

  /** The same on both sides of the screen. */
  getIconWidth(_pos: number): number {
    return YunyingIcon.WIDTH;
  }

  dispose(): void {
    timer.clear(this, this.countDown);
    this.data = null;
    this.image.skin = '';
    this.visible = true;
    for (const effect of this.effects) effect.dispose();
    this.effects = [];
    pool.give('YunyingIcon', this);
  }

  private countDown(): void {
    const data = this.data!;
    const left = data.leftTime - Global.now;
    if (left > 0) {
      this.txtTime.text = Utils.toDateTwo(Math.floor(left / 1000));
      return;
    }
    timer.clear(this, this.countDown);
    this.clock.visible = false;
    // The icon is drawn again and again before the server's answer is there.
    if (data.askedAfter === data.leftTime) return;
    data.askedAfter = data.leftTime;
    Msg.CG_YUNYING_UPDATE(data.id);
  }

  private showEffects(visible: boolean): void {
    if (visible && this.effects.length === 0)
      this.effects = [
        Utils.playMagic(this.boxAni, 5, 5, 'main/saoguang2', undefined, true),
        Utils.playMagic(this.boxAni, 10, -8, 'main/lizi', undefined, true),
      ];
    for (const effect of this.effects) effect.visible = visible;
  }

  private onClick(): void {
    const { data } = this;
    if (!data) return;
    YunyingLogic.open(data);
    if (data.icon !== SEEN_ONCE) return;
    data.red = 0;
    YunyingLogic.refreshRed();
  }
}

/** The ladder invites everybody who has not been there since the start. */
function isRed({ panelID, red }: YunyingData): boolean {
  if (panelID === PANEL_ID_288 && !PlatformManager.isInCloseList(PANEL_ID_7004) && !features.KingWarMainPanel?.init_enter)
    return true;
  return red === 1;
}
