import { Global, LangManager } from '../../core';
import { Event, view } from '../../engine';
import { OrderOpenLogic, Panel } from '../../ui';
import { SceneHandler } from '../city/SceneHandler';

const titles = ['每日目标', '竞技场', '任务', '通天塔', '悬赏', '联盟', '登台拜将', '封地', '副本'];

/** Tells that a feature has been opened, and leads back to the city, where its entrance is. */
export class SystemOpenPanel extends Panel {
  static readonly instance = new SystemOpenPanel();
  uiClass = view('rolelvup/SystemOpenPanel');

  private iconId = 1;
  private des = '';

  /** The icons count from 1, in the order of the titles. */
  show(iconId: number, des: string): void {
    this.iconId = iconId;
    this.des = des;
    OrderOpenLogic.push(this, OrderOpenLogic.SYSTEM);
  }

  override onFirst(): void {
    this.setDialog();
    this.setParent(Global.broadcastLayer);
    this.ui.box.on(Event.CLICK, this, () => this.close());
    if (Global.isTessaly()) this.ui.txtDesc.color = '#ffffff';
  }

  override onShow(): void {
    const { imgIcon, txtName, txtDesc } = this.ui;
    imgIcon.skin = LangManager.getPath(`rolelvup/${this.iconId}.png`);
    txtName.text = titles[this.iconId - 1];
    txtDesc.text = this.des;
  }

  override onHide(): void {
    SceneHandler.GC_ENTER_CITY();
  }
}
