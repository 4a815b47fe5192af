import { Global, LangManager } from '../../core';
import { Event, view } from '../../engine';
import { OrderOpenLogic } from '../../ui';
import { SceneHandler } from '../city/SceneHandler';
import { features } from '../features';
import { NewsPanel } from '../main/NewsPanel';

const CITY = 53;
const MENU = 'MenuPanel';
/** Each with the way to it from the city. */
const kinds: readonly [title: string, paneId: number | string, targetName: string][] = [
  ['每日目标', CITY, 'btnChengJiu'],
  ['竞技场', MENU, 'btnCopy'],
  ['任务', CITY, 'btnChengJiu'],
  ['通天塔', MENU, 'btnCopy'],
  ['悬赏', CITY, 'btnChengJiu'],
  ['联盟', MENU, 'btnFamily'],
  ['登台拜将', MENU, 'btnHero'],
  ['封地', CITY, 'btnFengDi'],
  ['副本', MENU, 'btnCopy'],
];

/** Tells that a feature has been opened, and points at its entrance. */
export class SystemOpenPanel extends NewsPanel {
  static readonly instance = new SystemOpenPanel();
  uiClass = view('rolelvup/SystemOpenPanel');

  private readonly turn = { open: () => this.openInQuiet() };
  /** One after the other; the first may be on the stage. */
  private readonly news: [iconId: number, des: string][] = [];

  /** The icons count from 1, in the order of the titles. */
  show(iconId: number, des: string): void {
    this.news.push([iconId, des]);
    OrderOpenLogic.push(this.turn, OrderOpenLogic.SYSTEM);
  }

  /** Its turn may come when all has been read: without news it could not be closed. */
  override open(): void {
    if (this.news.length > 0) super.open();
  }

  override onFirst(): void {
    this.setDialog();
    this.setParent(Global.broadcastLayer);
    this.ui.box.on(Event.CLICK, this, this.leave);
    if (Global.isTessaly()) this.ui.txtDesc.color = '#ffffff';
  }

  override onShow(): void {
    super.onShow();
    const [iconId, des] = this.news[0];
    const { imgIcon, txtName, txtDesc } = this.ui;
    imgIcon.skin = LangManager.getPath(`rolelvup/${iconId}.png`);
    txtName.text = kinds[iconId - 1][0];
    txtDesc.text = des;
  }

  override onHide(): void {
    this.news.shift();
    if (this.news.length > 0) {
      // The next announcement waits until the city is open.
      OrderOpenLogic.handup(true);
      OrderOpenLogic.push(this.turn, OrderOpenLogic.SYSTEM);
    }
    SceneHandler.GC_ENTER_CITY();
  }

  protected override leave(): void {
    const [[iconId]] = this.news;
    super.leave();
    if (this.inStage()) return;
    const [, paneId, targetName] = kinds[iconId - 1];
    features.ClickGuidePanel?.show([{ paneId, targetName }]);
  }
}
