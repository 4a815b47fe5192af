import { GameEvent, GameEventManager, LangManager } from '../../core';
import { Event, Handler, type Sprite, type TabBar, type View, view } from '../../engine';
import { features } from '../../game/features';
import { askOnce, Msg, type ServerFields } from '../../net';
import { CenterBroadcast, Panel } from '../../ui';
import { RodaRozeVovuvir } from '../hub/RodaRozeVovuvir';
import { Sky } from './Sky';
import { CLEARED, CURRENT, type GGItem, LOCKED, type ShenmoSignItem } from './signs';

type Told<Name extends keyof ServerFields> = ServerFields[Name];

const numbers = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;
type Signs = Record<`sign${(typeof numbers)[number]}`, ShenmoSignItem | GGItem>;

/** The maps of a tower, each with up to ten stages that are won one after another. */
abstract class TowerPanel extends Panel {
  abstract override uiClass: new () => View & Signs & { bg: Sprite; tab: TabBar };
  private tablist: Told<'GC_SHENMOHUANJING_MAIN'>['list'] = [];
  private mapID = 0;
  private nowCopy = 0;

  GC_SHENMOHUANJING_MAIN(list: Told<'GC_SHENMOHUANJING_MAIN'>['list']): void {
    this.tablist = list;
    if (!this.inStage()) this.open();
  }

  GC_SHENMOHUANJING_QUERY(mapID: number, _back: number, maxCopy: number, nowCopy: number): void {
    this.mapID = mapID;
    this.nowCopy = nowCopy;
    if (!this.inStage()) return;
    for (const number of numbers) {
      const sign = this.ui[`sign${number}`];
      sign.visible = number <= maxCopy;
      sign.setData(number > nowCopy ? LOCKED : number === nowCopy ? CURRENT : CLEARED, number);
    }
  }

  override onFirst(): void {
    this.setFull();
    this.ui.tab.selectHandler = new Handler(this, this.onTab);
    for (const number of numbers) this.ui[`sign${number}`].on(Event.CLICK, this, this.onEnter, [number]);
  }

  override onShow(): void {
    GameEventManager.event(GameEvent.OPEN_HEAD, this);
    for (const number of numbers) this.ui[`sign${number}`].visible = false;
    // It asks for the first map also when that was chosen last.
    this.ui.tab.selectedIndex = -1;
    this.ui.tab.selectedIndex = 0;
    RodaRozeVovuvir.recordEnterGame();
  }

  onTab(index: number): void {
    const map = this.tablist[index];
    if (map) Msg.CG_SHENMOHUANJING_QUERY(map.mapID);
  }

  onEnter(number: number): void {
    if (number < this.nowCopy) CenterBroadcast.show(LangManager.getLang('已通关'));
    else if (number > this.nowCopy) CenterBroadcast.show(LangManager.getLang('先通关前置关卡'));
    else askOnce('GC_SHENMOHUANJING_COPY_DO', () => Msg.CG_SHENMOHUANJING_COPY_DO(this.mapID));
  }
}

export class ShenmoPanel extends TowerPanel {
  static readonly instance = new ShenmoPanel();
  uiClass = view('zhengzhan/shenmohuanjing/ShenmoPanel');
}

export class GGPanel extends TowerPanel {
  static readonly instance = new GGPanel();
  uiClass = view('zhengzhan/guoguanzhanjiang/GGPanel');
  private readonly sky = new Sky();

  override onShow(): void {
    super.onShow();
    this.sky.show(this.ui.bg);
  }

  override onHide(): void {
    this.sky.hide();
  }
}

features.ShenmoPanel = ShenmoPanel.instance;
features.GGPanel = GGPanel.instance;
